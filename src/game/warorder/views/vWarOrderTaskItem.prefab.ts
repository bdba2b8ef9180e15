/*
 * A wide card with the task's text on the left, then its count and its experience.
 */
import { area, bubble, text } from '@/kit/words';

const SIZE = { width: 642, height: 70 } as const;

export default area(SIZE, [
  bubble('card', [], { ...SIZE, x: 0, y: 0 }),
  text('labelDesc', 'title', { width: 360, x: -112, y: 0 }),
  text('labelCount', 'number', { x: 150, y: 0 }),
  text('labelExp', 'label', { x: 256, y: 0 }),
]);
