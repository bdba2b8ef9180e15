/*
 * Lays out the card of a past winner: name and dates on the upper line, the description below.
 */
import { area, bubble, text } from '@/kit/words';

const SIZE = { width: 568, height: 92 } as const;

export default area(SIZE, [
  bubble('card', [], { ...SIZE, x: 0, y: 0 }),
  text('labelTurnBatch', 'note', { width: 220, textAlign: 'right', x: 156, y: 20 }),
  text('labelName', 'name', { width: 260, x: -134, y: 18 }),
  text('labelDesc', 'label', { width: 530, x: 0, y: -18 }),
]);
