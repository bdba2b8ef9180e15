import { beasts, drawBeast } from '../animals/beasts';
import { moodThings } from '../animals/faces';
import { dark, g, line, oval, path, rect } from '../gen/svg';

/** Draws the head of a pig, for telling the pigs apart. Sows wear a bow. */
const head = (name: keyof typeof beasts, bSow: boolean): string =>
  g(
    12.6,
    21.6,
    drawBeast(beasts[name]!).head + (bSow ? g(0, 0, moodThings.bow, 0, 1.45) : oval(20, 9, 6, 5, 'none', 'stroke="#ffc53a" stroke-width="3.4"')),
    0,
    0.24,
  );

const sack = (color: string, inside: string): string =>
  path('M6 12Q3 29 8 30H24Q29 29 26 12Z', color) +
  path('M20 12Q27 29 22 30H24Q29 29 26 12Z', dark(color, 0.16)) +
  oval(16, 11.5, 10.5, 4, dark(color, 0.3)) +
  inside;
const bucket = (soup: string, inside: string): string =>
  line('M6 12Q16-4 26 12', '#8f8eb4', 1.6) +
  path('M5 12L8 29Q16 31.500 24 29L27 12Z', '#a9b0cc') +
  path('M20 13L19 30Q23 29.600 24 29L27 12Z', '#8289ac') +
  oval(16, 12, 11.4, 4.4, '#c8cee4') +
  oval(16, 12, 9.6, 3.4, soup) +
  inside;
const steam = line('M12 8q2-2 0-4M17 7q2-2.500 0-5M22 8q2-2 0-4', '#ffffff', 1.5);

export const pigsty: Record<string, string> = {
  'feed-corn': sack(
    '#d9b27c',
    [10, 14, 18, 22].map((x, i) => oval(x, 10 - (i % 2) * 2, 3, 2.6, '#ffc53a') + oval(x - 0.6, 9.4 - (i % 2) * 2, 1, 0.8, '#fff0a0')).join(''),
  ),
  silage:
    rect(5, 10, 22, 18, '#8cc05a', 5) +
    rect(5, 20, 22, 8, '#6fa844', 5) +
    line('M11 10V28M21 10V28', '#e3b681', 2) +
    line('M8 9l3-4M15 9l1-5M22 9l4-4', '#a8d878', 2),
  'feed-bran': sack(
    '#e8dcc4',
    path('M7 11Q10 4 16 5T25 11Q16 14 7 11Z', '#c98d52') + [10, 15, 20].map((x, i) => oval(x, 9 - (i % 2) * 2, 1.4, 0.9, '#f0c890')).join(''),
  ),
  'slop-golden': bucket(
    '#ffc53a',
    oval(12, 11.5, 2, 1, '#fff3b0') + oval(19, 12.6, 2.4, 1.1, '#fff3b0') + steam + path('M27 3L28 6L31 7L28 8L27 11L26 8L23 7L26 6Z', '#fff6c8'),
  ),
  'slop-tasty': bucket('#f0a45a', oval(12, 11.5, 2, 1, '#ffd95e') + oval(19, 12.6, 2.4, 1.1, '#8cc05a') + steam),
  'slop-plain': bucket('#d8b078', oval(12, 11.5, 2, 1, '#8cc05a') + oval(19, 12.6, 2, 1, '#c98d52')),
  'slop-mush': bucket('#a9966c', oval(13, 12, 2.4, 1.3, '#c4b48c') + oval(20, 11.4, 1.4, 0.8, '#c4b48c')),
  truffle:
    path('M5 19C3 10 10 6 15 8C19 4 28 8 27 16C30 22 25 28 18 26C12 30 5 26 5 19Z', '#4f4350') +
    path('M17 27C25 28 30 22 27 16C27 22 22 26 17 27Z', '#3a3040') +
    [
      [10, 15],
      [15, 12],
      [20, 14],
      [13, 20],
      [19, 20],
      [24, 18],
    ]
      .map(([x, y]) => oval(x!, y!, 1.8, 1.4, '#6f6070'))
      .join(''),
  'pig-white': head('pig', true),
  'pig-white-boar': head('pig', false),
  'pig-spotted': head('pigSpotted', true),
  'pig-spotted-boar': head('pigSpotted', false),
  'pig-black': head('pigBlack', true),
  'pig-black-boar': head('pigBlack', false),
  'pig-wild': head('pigWild', true),
  'pig-wild-boar': head('pigWild', false),
};
