/*
 * Describes birds by colours and ready-made SVG pieces, and draws from such an entry the parts of
 * a bird that looks to the right. `birdParts` returns trunk, two heads, wing and leg as separate
 * fragments, each in its own coordinates. Optional fields fall back to a shade of the coat or to
 * nothing.
 */
import { dark, light, line, oval, path } from '../gen/svg';

interface Bird {
  color: string;
  /**
   * Without it, the wing is a darker shade of `color`.
   */
  wing?: string;
  beak: string;
  /** Pictures of a comb, crest or curl on the head, and of the tail. */
  head?: string;
  tail: string;
  /**
   * Not used by `birdParts`, which draws a chick as large as a rooster.
   */
  size?: number;
}
const comb = path('M-8-20C-12-36 0-38 2-30C6-40 16-36 14-26C20-30 24-20 16-16Z', '#e8492f');
const crest = path('M-6-22C-10-40 2-50 8-52C4-42 10-36 16-40C14-30 12-24 8-20Z', '#ffc53a');

export const birds: Record<string, Bird> = {
  bird: {
    color: '#57b8e0',
    wing: '#2f8fc0',
    beak: '#ffb03a',
    head: crest,
    tail: path('M0 0C-30-4-46-16-60-34C-44-2-30 14-4 14Z', '#2f8fc0'),
    size: 0.8,
  },
  chicken: { color: '#fff4e4', beak: '#ffb03a', head: comb, tail: path('M0 6C-16-6-30-30-26-52C-12-44-2-34 4-20Z', '#e8d4c0') },
  chickenSpeckled: {
    color: '#d8d4e0',
    wing: '#8f8aa4',
    beak: '#ffb03a',
    head: comb,
    tail: path('M0 6C-16-6-30-30-26-52C-12-44-2-34 4-20Z', '#6f6a88'),
  },
  rooster: {
    color: '#e0843a',
    wing: '#b8562a',
    beak: '#ffc53a',
    head: comb,
    tail: path('M0 10C-30 0-52-30-40-66C-30-40-14-36-2-20Z', '#3f7a5a') + path('M2 6C-16-10-26-40-14-64C-8-44 2-30 8-14Z', '#57a36a'),
    size: 1.1,
  },
  chick: { color: '#ffe066', beak: '#ff9f3a', tail: path('M2 4C-8 0-14-6-14-14C-6-12 2-8 6-4Z', '#f4c840'), size: 0.5 },
  dove: {
    color: '#fffdf8',
    wing: '#e2dcec',
    beak: '#ff9fb0',
    tail: path('M0 4C-24 6-44 0-58-12C-50 8-34 18-6 16Z', '#e2dcec'),
    size: 0.7,
  },
  duck: { color: '#ffffff', beak: '#ff9f3a', tail: path('M0 4C-16 0-26-12-26-26C-14-24-2-14 4-6Z', '#e4dcea') },
};

export const birdParts = (bird: Bird): { trunk: string; head: string; headShut: string; wing: string; leg: string } => {
  const { color, wing = dark(color, 0.14), beak, head: top = '', tail } = bird;
  // The comb or crest comes first, so that the skull covers its lower edge. Both heads differ in
  // the eye alone, so swapping them reads as a blink.
  const skull = (shut: boolean) =>
    top +
    oval(4, -12, 24, 23, color) +
    path('M24-16L44-9L24-2Z', beak) +
    path('M24-8L42-8L24-2Z', dark(beak, 0.2)) +
    (shut ? line('M6-16Q11-11 16-16', '#43261f', 3) : oval(11, -17, 4.6, 5.6, '#43261f') + oval(12.6, -19, 1.7, 1.9, '#ffffff')) +
    oval(2, -6, 4.5, 3.2, '#ff7a5c', 'opacity=".4"');
  // The tail is drawn around its root, hence the shift to the rear of the trunk. It precedes the
  // ovals, which hide where it joins.
  return {
    trunk:
      `<g transform="translate(-30 -8)">${tail}</g>` +
      oval(0, 2, 40, 32, dark(color, 0.14)) +
      oval(0, -1, 40, 30, color) +
      oval(14, 10, 20, 14, light(color, 0.5)),
    head: skull(false),
    headShut: skull(true),
    wing: path('M14-12C-4-20-30-10-34 8C-20 16 6 14 16 0Z', wing) + line('M-24 6Q-8 8 6 2', dark(wing, 0.2), 3),
    leg: line('M0 0V20M0 20H10M0 20L8 25', beak, 5),
  };
};
