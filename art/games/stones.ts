/*
 * Draws uncut and cut stones, the marks and cracks on them, and the labels for a verdict or a
 * quality. The kinds, mark names and outlines come from other modules, and the export makes one
 * drawing or more for each entry, with names built from the data. Skin, rim and face share one
 * size and centre, so they can be laid over each other, and marks, splits and cracks are drawn
 * around 0 0 to be placed on top.
 */
import { type Mark, markNames, stoneKinds } from '#content/goods/stones';
import { face, outlines, rim, skin } from '../gen/stones';
import { dark, g, light, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing } from '../picture';

const [WIDTH, HEIGHT] = [224, 204];

// ——— marks on stones
const scatter = (seed: number, count: number, spread: number, one: (x: number, y: number, r: () => number, i: number) => string): string => {
  // One generator serves both the places and the callback, which may draw sizes from it. If a
  // callback takes one number more, all marks after it in that scatter move.
  const r = rng(seed);
  return many(count, (i) => {
    // The square root spreads the marks evenly over the area; without it they would crowd in the
    // middle. With a spread of 20, a draw of 0.25 gives a distance of 10, and that half of the
    // radius holds a quarter of the area.
    const [a, far] = [r() * Math.PI * 2, Math.sqrt(r()) * spread];
    // The height is pressed to 0.8, so a spread of 20 reaches only 16 up and down.
    return one(Math.round(Math.cos(a) * far), Math.round(Math.sin(a) * far * 0.8), r, i);
  });
};
/** The edge of dark marks on a stone. It is pale, so that the marks can be seen on black stones too. */
const EDGE = '#d8c8ba';
/**
 * The record type demands a drawing for every Mark, so a new mark name fails to compile until it
 * has one here. Each is drawn around 0 0 for a picture of 56 by 50.
 */
const marks: Record<Mark, string> = {
  band:
    line('M-22 12C-14-12 6-14 22-6', '#3f3a3c', 15, 'opacity=".4"') +
    line('M-22 10C-14-14 6-16 22-8', '#e8dcb0', 11) +
    line('M-16 2l5 4M-9-6l4 6M0-11l2 7M9-12l0 7M17-11l-2 6', '#8f7a4a', 2.5),
  moss:
    scatter(3, 16, 20, (x, y, r) => oval(x, y, 3 + r() * 4, 2.5 + r() * 3, '#3f8f4c')) +
    scatter(8, 10, 17, (x, y, r) => oval(x, y, 1.5 + r() * 2.5, 1.5 + r() * 2, '#8fd05a')),
  silk: oval(0, 0, 23, 18, '#fff6d8', 'opacity=".5"') + scatter(5, 44, 21, (x, y) => oval(x, y, 1.3, 1.3, '#fffdf2')),
  ringworm:
    path('M-20-2C-22-14-8-18-2-12S14-20 19-8S16 14 6 12S-18 14-20-2Z', '#26302f', `stroke="${EDGE}" stroke-width="2.5" stroke-opacity=".6"`) +
    path('M-12-4C-12-10-4-10 0-6S10-10 12-4S6 6 0 4S-12 4-12-4Z', '#3c5048') +
    oval(17, 15, 4, 3, '#26302f') +
    oval(-18, 15, 3, 2.5, '#26302f'),
  rust:
    path('M-19 0C-20-12-6-17 4-13S21-4 16 7S2 17-6 14S-18 10-19 0Z', '#c9662a') +
    path('M-11-2C-12-9-2-11 3-7S10 2 5 6S-10 6-11-2Z', '#eb9a4c') +
    scatter(4, 8, 22, (x, y) => oval(x, y, 1.6, 1.6, '#8f3f1c')),
  pores: scatter(12, 15, 21, (x, y, r) => {
    const size = 2.5 + r() * 2.5;
    // The pale oval is 1.4 larger all round and is painted first, so only a thin ring of it
    // remains.
    const edge = oval(x, y, size + 1.4, size * 0.85 + 1.4, EDGE, 'opacity=".6"');
    return edge + oval(x, y, size, size * 0.85, '#3a3040') + oval(x + 1, y + 1.5, size * 0.7, size * 0.5, '#6a5c66');
  }),
  pit:
    oval(0, 1, 20, 15, '#3a3040', 'opacity=".75"') +
    path('M-17 4C-12 16 12 17 18 3C12 10-8 11-17 4Z', '#fff1d0', 'opacity=".8"') +
    oval(-2, -3, 12, 7, '#241c30', 'opacity=".7"'),
  mist:
    oval(-6, 2, 15, 11, '#ffffff', 'opacity=".55"') + oval(7, -4, 14, 10, '#ffffff', 'opacity=".5"') + oval(2, 5, 17, 8, '#ffffff', 'opacity=".5"'),
};
/**
 * The pale line is 3 wider than the dark one and leaves 1.5 on each side: at the usual width of 5
 * it is 8.
 */
const gap = (d: string, wide = 5): string => line(d, light('#8a7a78', 0.4), wide + 3, 'opacity=".6"') + line(d, '#2e2438', wide);
/**
 * Each side branch starts on a corner of the main line, such as -4 -10 in the first, so that no
 * gap appears where they meet.
 */
const splits = [gap('M-40 34L-22 12L-26 0L-4-10L2-26L26-38M-4-10L14 0'), gap('M-36-32L-18-20L-14-4L6 4L10 20L34 36M6 4L24-8')];
/** Draws a crack inside the jade, with light beside it. A thinner line would look like dots on a small picture. */
const inside = (d: string): string => line(d, '#ffffff', 8, 'opacity=".5"') + line(d, '#3a4a44', 3.6, 'opacity=".75"');

/** Draws a seal with the expert's verdict: ink on paper, or paper on ink for the best. */
const seal = (words: string, ink: string, bFull = true): Drawing =>
  centred(
    92,
    92,
    g(
      0,
      0,
      oval(0, 0, 43, 43, bFull ? ink : '#fffaf0') +
        oval(0, 0, 37, 37, 'none', `stroke="${bFull ? '#fff' : ink}" stroke-width="3"`) +
        text(0, words.length > 2 ? 8 : 10, words, words.length > 2 ? 23 : 29, bFull ? '#fff' : ink),
      -12,
    ),
  );
/**
 * Both plates start at y -20, but the upper one is 4 shorter, so the darker paper shows as an edge
 * below.
 */
const grade = (words: string, paper: string, ink: string): Drawing =>
  centred(96, 44, rect(-46, -20, 92, 40, dark(paper, 0.25), 12) + rect(-46, -20, 92, 36, paper, 12) + text(0, 7, words, 24, ink));

/**
 * Skin and rim of a kind get the same outline, so the rim fits. The number i + 1 depends on the
 * place in stoneKinds, so a kind inserted early changes it for all later ones. Names that occur
 * twice replace each other without an error, the later one winning, so a picture in stoneKinds
 * must not be called point or hole, for example.
 */
export default {
  ...Object.fromEntries(
    stoneKinds.flatMap(({ kind: [, color, outline], picture }, i): [string, Drawing][] => [
      [picture, centred(WIDTH, HEIGHT, skin(color, outline, i + 1))],
      [`${picture}rim`, centred(WIDTH, HEIGHT, rim(color, outline))],
    ]),
  ),
  ...Object.fromEntries(outlines.map((_, i) => [`face${i}`, centred(WIDTH, HEIGHT, face(i))])),
  ...Object.fromEntries(markNames.map((mark) => [`mark-${mark}`, centred(56, 50, marks[mark])])),
  ...Object.fromEntries(splits.map((split, i) => [`split${i}`, centred(96, 92, split)])),
  crack1: centred(150, 130, inside('M-50 18L-26 8L-8 14L16-4')),
  crack2: centred(150, 130, inside('M-62-30L-34-14L-18 6L12 10L30 30L60 38')),
  crack3: centred(150, 130, inside('M-64-20L-30-10L-6 8L30 4L64 22M-6 8L-20 40L-8 58M-30-10L-14-44M30 4L44-34M30 4L22 44')),
  point: centred(26, 26, oval(0, 0, 12, 12, '#eafff0', 'opacity=".5"') + oval(0, 0, 7, 7, '#fbfff4')),
  hole: centred(26, 26, oval(0, 0, 12, 12, '#fff')),
  lens: centred(32, 32, oval(0, 0, 13.5, 13.5, 'none', 'stroke="#fffdf0" stroke-width="4"') + oval(-4, -5, 3.5, 2.5, '#fff', 'opacity=".9"')),
  rate1: seal('学费', C.ink2, false),
  rate2: seal('小亏', C.plate, false),
  rate3: seal('保本', C.leaf),
  rate4: seal('小赚', C.sunDark),
  rate5: seal('大赚', C.tomato),
  rate6: seal('要不起', '#b53321'),
  quality1: grade('石头', '#d8cfc4', C.ink),
  quality2: grade('将就', '#dcecfb', C.plateDark),
  quality3: grade('耐看', '#d8f2d0', C.leafDark),
  quality4: grade('上品', '#ffe08a', '#7a4a10'),
  quality5: grade('极品', '#e8492f', '#fff'),
} satisfies Record<string, Drawing>;
