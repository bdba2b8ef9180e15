/*
 * Checks blending and holding of the light: 12 is halfway from 6 to 18, so red is 150; 3 keeps the
 * evening's 200.
 */
import { expect, it } from 'vitest';
import { ambientAt } from './ambientAt';

const grey = (value: number) => ({ x: value, y: value, z: value, w: 255 });

it.each([
  { hour: 12, red: 150 },
  { hour: 6, red: 100 },
  { hour: 20, red: 200 },
  { hour: 3, red: 200 },
])("at $hour o'clock the red part of the town's light is $red", ({ hour, red }) => {
  expect(ambientAt({ time: [6, 18], colors: [grey(100), grey(200)] }, hour)[0]).toBe(red);
});
