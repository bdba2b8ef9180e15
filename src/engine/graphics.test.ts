import { expect, it } from 'vitest';
import { Graphics } from './graphics';
import { Node } from './node';

it('`fill` and `stroke` paint the same shapes, and the next shape begins a new list', () => {
  const pen = new Node().addComponent(Graphics);
  pen.lineWidth = 4;
  pen.circle(0, 0, 2).fill();
  pen.moveTo(0, 0).lineTo(5, 5).lineTo(9, 0).close().fill().stroke();
  const triangle = { corners: [0, 0, 5, 5, 9, 0], closed: true };
  expect(pen.painted.map(({ shapes, lineWidth }) => [shapes, lineWidth])).toEqual([
    [[{ x: 0, y: 0, radius: 2 }], 0],
    [[triangle], 0],
    [[triangle], 4],
  ]);
  expect(pen.clear().painted).toEqual([]);
});
