/*
 * Draws rideable things as icon strings: a shrunken parked tricycle and two skateboards that share
 * one board shape and differ in colours and decoration.
 */
import { g, line, oval, rect } from '../gen/svg';
import { parked } from '../vehicles/rides';

/** Draws a skateboard from above. Its wheels stand out at the sides. */
const board = (rim: string, face: string, drawing: string): string => {
  const axle = (x: number) => rect(x - 2.5, -6.6, 5, 13.2, '#45405f', 2);
  // The wheels are 13.2 long and the deck is 10 wide, so 1.6 stands out at both sides. They have
  // to be painted before the deck.
  return g(16, 16, axle(-8) + axle(8) + rect(-15, -5, 30, 10, rim, 5) + rect(-13, -3.4, 26, 6.8, face, 3.4) + drawing, -36);
};
const seeds = [-9, -4, 1, 6, 10].map((x, i) => oval(x, i % 2 ? 1.2 : -1.2, 0.7, 1.1, '#33304a')).join('');
const lion =
  oval(7, 0, 4.6, 4.4, '#ffc53a') +
  oval(8.4, -1.6, 1.1, 1.1, '#33304a') +
  oval(8.4, 1.6, 1.1, 1.1, '#33304a') +
  line('M-9-1.600H0M-9 1.600H0', '#ffc53a', 1.2);

export const vehicles: Record<string, string> = {
  'cargo-tricycle': g(20.4, 24, parked('zxz', 0.106)),
  'melon-skateboard': board('#3f9a4a', '#f0563f', seeds),
  'lion-skateboard': board('#b53321', '#e8492f', lion),
};
