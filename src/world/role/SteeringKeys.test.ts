import { expect, it } from 'vitest';
import { SteeringKeys } from './SteeringKeys';

const SLANT = Math.SQRT1_2;

it.each([
  { keys: 'a w', x: -SLANT, y: SLANT },
  { keys: 'a w w w', x: -SLANT, y: SLANT },
  { keys: 'a d', x: 1, y: 0 },
  { keys: 'a d -d', x: -1, y: 0 },
  { keys: 'arrowup d -arrowup', x: 1, y: 0 },
  { keys: 'w -w', x: 0, y: 0 },
])('the keys $keys steer to $x, $y', ({ keys, x, y }) => {
  const held = new SteeringKeys();
  const turns = keys.split(' ').map((key) => held.turn(key.replace('-', ''), !key.startsWith('-')));
  expect(turns.at(-1)).toEqual({ x: expect.closeTo(x, 5), y: expect.closeTo(y, 5) });
  expect(held.turn('ctrl_a', true)).toBeUndefined();
});
