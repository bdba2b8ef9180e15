import { building, skyline, tree } from '../gen/city';
import { dark, g, light, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

const [WIDTH, HEIGHT] = [1440, 576] as const;

/** An evening over the rebuilt town, with wind for a kite. */
const puffs = rng(5);
const houses = ['noodles', 'flats', 'store', 'express', 'flats', 'phones', 'store', 'noodles'];
const sky = drawn(
  WIDTH,
  HEIGHT,
  '<linearGradient id="evening" x2="0" y2="1"><stop offset="0" stop-color="#5aa8e0"/><stop offset=".62" stop-color="#bfe2f0"/><stop offset="1" stop-color="#ffe3b0"/></linearGradient>' +
    rect(0, 0, WIDTH, HEIGHT, 'url(#evening)') +
    many(9, (i) => {
      const [x, y, k] = [40 + i * 168, 40 + puffs() * 190, 0.5 + puffs() * 0.6];
      return g(x, y, oval(0, 0, 78, 20, '#ffffff') + oval(-24, -14, 38, 22, '#ffffff') + oval(26, -18, 44, 26, '#ffffff'), 0, k);
    }) +
    g(0, 396, skyline(WIDTH, 11, '#9ac4d4', '#b8dae2', 90)) +
    houses.map((kind, i) => g(-20 + i * 186, 560, building(kind, 3 + i), 0, 0.66)).join('') +
    [150, 520, 900, 1270].map((x, i) => g(x, 566, tree(i + 2), 0, 0.6)).join('') +
    // The line that the flood left
    line(`M0 508H${WIDTH}`, '#c9a05a', 4, 'opacity=".5"') +
    rect(0, 558, WIDTH, 18, '#e8d3b0'),
);

const KITE = 150;
const corner = (k: number, r: number): readonly [number, number] => {
  const turn = ((90 + 72 * k) * Math.PI) / 180;
  return [r * Math.cos(turn), -r * Math.sin(turn)];
};
const five = (r: number): string =>
  `M${[0, 1, 2, 3, 4]
    .map((k) =>
      corner(k, r)
        .map((at) => at.toFixed(1))
        .join(' '),
    )
    .join('L')}Z`;
const fields = ['#fff0b8', '#ffd9a0', '#ffe7c2', '#ffd9a0', '#ffe7c2'];
/** A kite with five ribs, one for each source of the player's influence in the town. It hangs lower on the side with more influence. */
const kite = drawn(
  2 * KITE,
  2 * KITE,
  g(
    KITE,
    KITE,
    path(five(140), '#e8604a') +
      fields
        .map((fill, k) => {
          const [[x, y], [x2, y2]] = [corner(k, 130), corner(k + 1, 130)];
          return path(`M0 0L${x.toFixed(1)} ${y.toFixed(1)}L${x2.toFixed(1)} ${y2.toFixed(1)}Z`, fill);
        })
        .join('') +
      [0.33, 0.66, 1]
        .map((part) => path(five(122.4 * part), 'none', `stroke="#c98d5c" stroke-width="2" opacity="${part === 1 ? 0.8 : 0.4}"`))
        .join('') +
      [0, 1, 2, 3, 4]
        .map((k) =>
          line(
            `M0 0L${corner(k, 134)
              .map((at) => at.toFixed(1))
              .join(' ')}`,
            '#a8683a',
            4,
          ),
        )
        .join('') +
      oval(0, 0, 6, 6, '#a8683a'),
  ),
);
/** The kite's tail, and the string down to the street. */
const tail = drawn(
  120,
  150,
  line('M60 0Q86 34 56 70T66 146', '#ffffff', 2.5, 'opacity=".9"') +
    [
      [72, 30, '#e8604a', 20],
      [62, 62, '#ffc53a', -14],
      [56, 94, '#4a86d0', 18],
      [64, 126, '#57a36a', -10],
    ]
      .map(([x, y, c, turn]) => g(Number(x), Number(y), path('M0 0L-16-8V8ZM0 0L16-8V8Z', String(c)), Number(turn)))
      .join(''),
);

/** A list on red paper. Each of its strokes stands for a name. */
const LIST = [232, 300] as const;
const names = rng(12);
const list = drawn(
  ...LIST,
  rect(4, 6, 226, 294, C.shade, 6, 'opacity=".2"') +
    rect(0, 0, 226, 294, '#d8433a', 6) +
    rect(6, 6, 214, 282, '#e2564a', 4) +
    text(113, 44, '影响之星', 30, '#ffe9a8') +
    line('M22 58H204', '#ffd27a', 2.5, 'opacity=".8"') +
    many(12, (i) => {
      const [y, w] = [80 + i * 17, 50 + names() * 60];
      return (
        oval(30, y, 4, 4, '#ffd27a') +
        line(`M44 ${y}q${w * 0.25}-5 ${w * 0.5} 0t${w * 0.5} 0`, dark('#d8433a', 0.45), 4) +
        line(`M168 ${y}h${18 + names() * 14}`, '#ffd27a', 4, 'opacity=".7"')
      );
    }) +
    [
      [10, 10],
      [216, 10],
      [10, 284],
      [216, 284],
    ]
      .map(([x = 0, y = 0]) => oval(x, y, 4, 4, '#ffe9a8'))
      .join(''),
);

/** A strip of a work jacket, on which badges of thanks are sewn. A thread hangs where a badge is missing. */
const jacket = drawn(
  620,
  112,
  rect(0, 0, 620, 112, '#3f6a9a', 12) +
    many(26, (i) => line(`M${i * 24 + 8} 0V112`, '#ffffff', 1.2, 'opacity=".07"')) +
    line('M0 11H620M0 101H620', '#ffd27a', 2.5, 'stroke-dasharray="9 7" opacity=".85"') +
    path('M424 22H604V72Q514 104 424 72Z', dark('#3f6a9a', 0.12)) +
    path('M424 22H604V72Q514 104 424 72Z', 'none', 'stroke="#ffd27a" stroke-width="2.5" stroke-dasharray="9 7" opacity=".85"') +
    oval(514, 50, 8, 8, '#e8b04a') +
    oval(512, 48, 3, 3, light('#e8b04a')),
);
const missing = drawn(
  60,
  60,
  oval(30, 30, 25, 25, '#5f89b8') +
    '<circle cx="30" cy="30" r="21" fill="none" stroke="#dce8f6" stroke-width="2" stroke-dasharray="5 6" opacity=".8"/>' +
    line('M44 14q8 4 5 12', '#ffd27a', 2),
);

/** A shelf with goods that only this shop sells. */
const shelf = drawn(
  250,
  70,
  rect(0, 44, 250, 14, '#b9743e', 4) +
    rect(0, 44, 250, 5, '#e0a066', 3) +
    thing('trophy', 40, 24, 40) +
    thing('teacup-without-handle', 96, 28, 32) +
    thing('kite', 156, 20, 46, 12) +
    thing('potted-plant', 212, 22, 42),
);

/** The sky has a sheet of its own, because only players who open this screen see it. */
export const apart: Record<string, Record<string, Drawing>> = { influence: { sky } };

export default {
  kite,
  tail,
  list,
  jacket,
  missing,
  shelf,
} satisfies Record<string, Drawing>;
