/*
 * Draws a classroom in separate pieces: the wide room with its blackboard and lamps, a window by
 * day and by night, a bell, and a desk in two widths. Parts of the room are plain strings that
 * `room` joins from back to front. Windows, bell and desks are not in that picture and are
 * exported as drawings of their own.
 */
import { dark, g, line, many, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

// ——— 永兴学校 after work: small benches, large pupils

const [WIDTH, HEIGHT] = [1440, 576] as const;
const WOOD = '#e0a873';
const tube = (x: number): string =>
  line(`M${x - 50} 0V22M${x + 50} 0V22`, '#b8a890', 3) + rect(x - 84, 20, 168, 9, '#fffdf0', 4.5) + oval(x, 38, 190, 60, '#fff3c4', 'opacity=".28"');
const board =
  rect(206, 62, 558, 262, '#a87850', 10) +
  rect(216, 72, 538, 238, '#2f6b58', 5) +
  path('M216 72H400L300 310H216Z', '#fff', 'opacity=".05"') +
  rect(200, 316, 570, 12, '#c59468', 5) +
  rect(650, 310, 34, 8, '#fff', 3) +
  rect(694, 311, 20, 7, '#ffd1d6', 3) +
  line('M236 318L330 298', '#b5764a', 6);
const wall =
  rect(0, 0, WIDTH, 400, '#f6e3b8') +
  rect(0, 288, WIDTH, 112, '#8dbf9a') +
  rect(0, 284, WIDTH, 6, '#6fa57f') +
  rect(0, 392, WIDTH, 184, '#c08a5e') +
  many(13, (i) => line(`M${i * 140 - 200} 396L${i * 170 - 420} 576`, '#ab7850', 4));
/** Things at both sides of the classroom, seen only on wide screens. */
const aside =
  g(
    1250,
    120,
    rect(0, 0, 150, 100, '#c98a54', 6) + many(3, (i) => rect(12 + i * 45, 14 + (i % 2) * 8, 34, 44, ['#fff8e9', '#dcecfb', '#ffe3da'][i]!, 3)),
  ) + g(30, 150, rect(0, 0, 130, 12, WOOD, 5) + thing('globe-showing-asia-australia', 34, -26, 48) + thing('books', 94, -22, 44));
/**
 * The shift of 208 centres a middle part 1024 wide, which ends at 1232. `aside` is placed without
 * it, in the strips left and right of that part. The board follows the lamps because it must cover
 * their glow.
 */
const room = drawn(WIDTH, HEIGHT, wall + g(208, 0, tube(330) + tube(820) + board) + aside);

const WINDOW = { width: 124, height: 136 } as const;
/**
 * The bars cross at (62, 64), the middle of the opening that `pane` cuts from 12 to 112 and from 6
 * to 122. `pane` paints them last, over the view.
 */
const frame = line('M62 6V122M12 64H112', '#a87850', 6);
const roofs = (color: string): string => path('M13 122V76H30V58H54V86H70V66H96V122Z', color);
const pane = (sky: string, outside: string): Drawing =>
  drawn(WINDOW.width, WINDOW.height, rect(6, 0, 112, 128, '#a87850', 8) + rect(12, 6, 100, 116, sky, 4) + outside + frame);

const bell = drawn(
  68,
  52,
  g(
    34,
    44,
    oval(0, 2, 30, 7, C.shade, 'opacity=".25"') +
      rect(-28, -8, 56, 9, '#8a5a3c', 4) +
      path('M-24-8C-24-36 24-36 24-8Z', C.sunDark) +
      path('M-24-8C-24-34 18-34 20-8Z', C.sun) +
      path('M-16-12C-15-24-6-28 0-28', 'none', 'stroke="#fff3c4" stroke-width="4" stroke-linecap="round"') +
      rect(-3, -37, 6, 9, C.sunDark, 2) +
      oval(0, -38, 8, 5, C.sun),
  ),
);
/**
 * The top sticks out by 6 on both sides, so the picture is 12 wider than `width`: `desk(172)`
 * measures 184.
 */
const desk = (width: number): Drawing =>
  drawn(
    width + 12,
    104,
    g(
      width / 2 + 6,
      2,
      oval(0, 94, width * 0.5, 8, C.shade, 'opacity=".22"') +
        [-width / 2 + 12, width / 2 - 12].map((x) => rect(x - 6, 14, 12, 80, '#7d89a2', 4)).join('') +
        rect(-width / 2, 6, width, 78, dark(WOOD, 0.2), 6) +
        rect(-width / 2 + 12, 22, width - 24, 50, dark(WOOD, 0.1), 5) +
        rect(-width / 2 - 6, -2, width + 12, 17, WOOD, 7) +
        rect(-width / 2 + 4, 0, width - 8, 4, '#f2c798', 2),
    ),
  );

/**
 * The moon at night is a crescent because a second circle in the colour of the sky covers part of
 * it, so both colours must change together. The lists for the lit windows hold one entry for each
 * of the six.
 */
export default {
  room,
  day: pane('#a9dcf5', oval(86, 30, 10, 10, '#fff3c4') + roofs('#8fb4d8')),
  night: pane(
    '#3d4788',
    roofs('#2f3670') +
      many(6, (i) => rect([20, 38, 43, 74, 80, 88][i]!, [88, 68, 96, 78, 96, 74][i]!, 6, 8, '#ffdf7e', 1)) +
      oval(88, 28, 9, 9, '#fff3c4') +
      oval(92, 25, 8, 8, '#3d4788'),
  ),
  bell,
  desk: desk(172),
  deskWide: desk(232),
} satisfies Record<string, Drawing>;
