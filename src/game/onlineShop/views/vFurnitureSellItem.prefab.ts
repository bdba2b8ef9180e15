/*
 * Lays out a thing on a sales counter as one touchable card. The highlighted card has the size and
 * place of the plain one and starts hidden.
 */
import { area, bubble, group, image, text, touchable } from '@/kit/words';

const size = { width: 112, height: 120 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    group('nodeSelect', bubble('cardOn', [], { ...size, x: 0, y: 0 }), { hidden: true }),
    image('spriteIcon', 64, { x: 0, y: 14 }),
    text('labelName', 'note', { width: 102, textAlign: 'center', overflow: 'shrink', x: 0, y: -40 }),
    text('labelAmount', 'number', { x: 34, y: -16 }),
  ]),
);
