/*
 * Draws balloons with faces, the shreds they leave and two small marks, all as SVG strings. A
 * balloon is put together from a colour, a face chosen by mood, a string and either a hanging
 * thing or extra markup. The shreds take their colour from the same table as the balloons, so a
 * balloon and its shreds match by number.
 */
import { dark, g, light, line, many, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing } from '../picture';
import { thing } from '../things/thing';

type Mood = 'fear' | 'calm' | 'bad' | 'glee';
/**
 * The faces use the balloon's own coordinates, whose origin lies 44 above the picture's middle.
 * Whites come before pupils, or they would hide them. In `fear` the pupils sit low in the eyes, so
 * the balloon looks down at what hangs from it.
 */
const faces: Record<Mood, string> = {
  calm: line('M-22-4q7-8 14 0M10-4q7-8 14 0', C.ink, 4) + line('M-6 12q7 7 14 0', C.ink, 3.6),
  bad:
    oval(-15, -2, 6, 7, '#fff') +
    oval(17, -2, 6, 7, '#fff') +
    oval(-13, 0, 3, 4, C.ink) +
    oval(15, 0, 3, 4, C.ink) +
    line('M-27-15L-7-9M29-15L9-9', C.ink, 5) +
    line('M-8 18q9-9 18 0', '#fff', 4),
  glee:
    oval(-15, -3, 9, 10, '#fff') +
    oval(17, -3, 9, 10, '#fff') +
    oval(-13, -2, 4, 5, C.ink) +
    oval(15, -2, 4, 5, C.ink) +
    path('M-16 12H20Q18 30 2 30Q-14 30-16 12Z', '#7a2430') +
    rect(-12, 12, 28, 6, '#fff', 2),
  fear:
    oval(-15, -3, 10, 13, '#fff') +
    oval(17, -3, 10, 13, '#fff') +
    oval(-17, 3, 3.6, 4.6, C.ink) +
    oval(15, 3, 3.6, 4.6, C.ink) +
    line('M-27-22Q-17-27-8-20M29-22Q19-27 10-20', C.ink, 3.6) +
    line('M-8 20q4-5 8 0t8 0', C.ink, 3.6),
};
/**
 * `as const` makes this a tuple of two, which TypeScript needs to accept the spread as the width
 * and height of `centred`.
 */
const SIZE = [112, 240] as const;
/** Draws a balloon in the middle of the picture. `hangs`: the thing on its string. */
const balloon = (color: string, mood: Mood, hangs = '', more = ''): Drawing =>
  centred(
    ...SIZE,
    g(
      0,
      -44,
      path('M-48-10C-48-76 50-76 50-10C50 26 18 50 1 56C-16 50-48 26-48-10Z', dark(color, 0.12)) +
        path('M-48-12C-48-76 48-76 48-12C48 22 16 46 0 52C-16 46-48 22-48-12Z', color) +
        oval(-22, -38, 11, 15, light(color, 0.6), 'transform="rotate(28 -22 -38)"') +
        path('M-8 60L0 50L9 60Z', dark(color, 0.2)) +
        faces[mood] +
        line('M0 60Q-7 74 2 88', '#7a6070', 2.6) +
        (hangs && thing(hangs, 3, 114, 50)) +
        more,
    ),
  );
/**
 * The strokes start at 9 degrees and the scraps at 0, so the two rings do not line up everywhere.
 * The strokes reach 84 from the centre, within the 95 that the picture has on each side.
 */
const shreds = (color: string): Drawing =>
  centred(
    190,
    190,
    many(12, (i) => g(0, 0, line('M0-58V-84', '#fff', 6), i * 30 + 9)) +
      many(8, (i) => g(0, 0, path('M26-8Q42-14 50-2Q38 8 28 6Z', i % 2 ? color : light(color, 0.35)), i * 45)) +
      oval(0, 0, 26, 26, '#fff', 'opacity=".85"'),
  );
/**
 * The keys are the numbers in the exported names and have gaps; with `as const`, asking for a
 * missing one such as 2 is a type error.
 */
const colors = { 1: '#47b8e6', 4: '#ffc53a', 5: '#ff8fb0', 6: '#6a6088', 7: '#e8492f' } as const;

/**
 * Balloon 7 passes an empty string for `hangs`, which skips the call to `thing`, and brings its
 * fuse as `more`. That markup is drawn last, so its cap at y = -62 covers the balloon's top at
 * about -60.
 */
export default {
  balloon1: balloon(colors[1], 'fear', 'wrapped-gift'),
  balloon4: balloon(colors[4], 'fear', 'kimono'),
  balloon5: balloon(colors[5], 'calm', 'admission-tickets'),
  balloon6: balloon(colors[6], 'bad', 'cactus'),
  balloon7: balloon(
    colors[7],
    'glee',
    '',
    line('M-2-58Q-6-70 8-72', '#5a3a30', 4) + oval(10, -71, 6, 6, '#ffe08a') + oval(10, -71, 3, 3, '#fff') + rect(-22, -62, 40, 9, '#7a2430', 4),
  ),
  shreds1: shreds(colors[1]),
  shreds4: shreds(colors[4]),
  shreds5: shreds(colors[5]),
  shreds6: shreds(colors[6]),
  shreds7: shreds(colors[7]),
  shadow: centred(60, 18, oval(0, 0, 28, 7, C.shade, 'opacity=".24"')),
  aim: centred(14, 14, oval(0, 0, 6.5, 6.5, C.shade, 'opacity=".45"') + oval(0, 0, 4.6, 4.6, '#ffffff')),
} satisfies Record<string, Drawing>;
