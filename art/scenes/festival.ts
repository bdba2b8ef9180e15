/*
 * Returns props for a given width and height as SVG strings, with x = 0 in the middle, the floor
 * at y = 0 and heights in negative y. Later shapes cover earlier ones, so signs come last, and a
 * prop without a sign gets no board. The lit table repeats two keys of the main table and must use
 * the same places, or the light would miss the lanterns. The lantern string gets them from one
 * shared function, whose sag matches the curve of the cord, so lanterns hang about 37 below it.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import type { Prop } from './props';
import { board, shadow } from './signs';

const RED = '#d9402f';
const GOLD = '#ffc53a';

/**
 * The origin is the middle of the red body, not the point where it hangs: the cord reaches up to
 * -26 and the tassel down to 28, both times k. Whoever places a lantern under a beam has to leave
 * that room.
 */
const lantern = (x: number, y: number, k = 1): string =>
  g(
    x,
    y,
    line('M0-26V-14', GOLD, 3) +
      oval(0, 0, 17, 15, RED) +
      oval(-5, 0, 5, 14, light(RED, 0.25)) +
      rect(-9, -17, 18, 5, GOLD, 2) +
      rect(-9, 12, 18, 5, GOLD, 2) +
      line('M0 17V28', GOLD, 4),
    0,
    k,
  );

/** Draws a wall with its front and its upper side. */
const wall: Prop = (w, h) => {
  // One stone for each full 90 of width: a wall 400 wide gets four, at x = -200, -98, -20 and 82,
  // and one under 90 gets none. Their tops lie at 0.3 or 0.52 of the height, so they stay below
  // the lighter upper side, which begins at 0.7.
  const stones = Array.from({ length: Math.floor(w / 90) }, (_, i) =>
    rect(-w / 2 + i * 90 + (i % 2) * 12, -h * (i % 3 ? 0.52 : 0.3), 54, h * 0.16, '#8d7f95', 5),
  ).join('');
  // The stones follow the front and the upper side so that neither hides them, and the dark band
  // at the foot comes last to cover the joint with the floor.
  return rect(-w / 2, -h, w, h, '#7d6f86') + rect(-w / 2, -h, w, h * 0.3, '#a79aae') + stones + rect(-w / 2, -8, w, 8, '#5f536b');
};

/** Returns places and sizes of the lanterns on a string between two roofs. */
const hung = (w: number, h: number): [x: number, y: number, k: number][] =>
  [-0.36, -0.12, 0.12, 0.36].map((at, i) => [w * at, -h + 52 + 44 * (1 - (2 * at) ** 2), i % 2 ? 0.95 : 1.15]);
/**
 * Takes the same middle and the same k as the lantern it lights. At 15 by 13 it stays inside the
 * lantern's body of 17 by 15, so the red rim remains visible around the light.
 */
const glow = (x: number, y: number, k = 1): string => oval(x, y, 15 * k, 13 * k, '#ff9a5a') + oval(x - 3 * k, y, 6 * k, 12 * k, '#ffe0a0');

/** The parts of the things in `festival` that shine at night. */
export const festivalLit: Record<string, Prop> = {
  'lantern string': (w, h) =>
    hung(w, h)
      .map(([x, y, k]) => glow(x, y, k))
      .join(''),
  'lamp post': (w, h) => glow(-w * 0.34, -h + 46) + glow(w * 0.34, -h + 46),
};

/** Things in the New Year street and in the rooms of the museum. */
export const festival: Record<string, Prop> = {
  'launch frame': (w, h) =>
    shadow(w) +
    rect(-w / 2, -24, w, 24, '#8a5a3c', 5) +
    [-0.36, -0.18, 0, 0.18, 0.36]
      .map(
        (at, i) => rect(w * at - 13, -h * (0.7 + 0.08 * (i % 2)), 26, h * 0.7, i % 2 ? RED : '#2f74c0', 5) + rect(w * at - 13, -h * 0.5, 26, 8, GOLD),
      )
      .join('') +
    rect(-w / 2, -h * 0.36, w, 10, '#a9764a', 3),
  'wish pool': (w, h, { sign }) =>
    shadow(w) +
    oval(0, -h * 0.42, w / 2, h * 0.42, '#d9d5e0') +
    oval(0, -h * 0.48, w * 0.45, h * 0.34, '#79c6e6') +
    [-0.3, -0.12, 0.1, 0.26, 0.34]
      .map((at, i) => oval(w * at, -h * (0.3 + 0.09 * i), 9, 6, GOLD) + oval(w * at - 2, -h * (0.3 + 0.09 * i) - 1, 4, 2, '#fff3b0'))
      .join('') +
    oval(0, -h * 0.56, w * 0.13, h * 0.1, '#e6e0ee') +
    path(`M-26 ${-h * 0.56}Q0 ${-h * 1.05} 26 ${-h * 0.56}Z`, '#ff9fbd') +
    (sign ? board(0, 2, sign, RED, 24) : ''),
  'lantern string': (w, h) =>
    line(`M${-w / 2} ${-h + 14}Q0 ${-h + 104} ${w / 2} ${-h + 14}`, '#8a2f2a', 4) +
    hung(w, h)
      .map(([x, y, k]) => lantern(x, y, k))
      .join(''),
  'lamp post': (w, h) =>
    oval(3, 0, 24, 6, '#3b2a6b', 'opacity=".2"') +
    rect(-6, -h, 12, h, '#8a2f2a', 4) +
    line(`M${-w * 0.36} ${-h + 10}H${w * 0.36}`, '#8a2f2a', 8) +
    lantern(-w * 0.34, -h + 46) +
    lantern(w * 0.34, -h + 46),
  'dragon lantern': (w, h, { sign }) => {
    // One curve serves for three strokes: 76 wide in dark gold, 64 in gold, which leaves an edge
    // of 6 on both sides, and a dashed red one for the stripes. It ends close to the head, which
    // is drawn afterwards and covers the end. Places follow w and h, but the strokes and the head
    // keep their size, so a much smaller dragon would look swollen.
    const body = `M${-w * 0.42} ${-h * 0.2}C${-w * 0.5} ${-h * 0.72} ${-w * 0.12} ${-h * 0.76} ${-w * 0.08} ${-h * 0.4}S${w * 0.3} ${-h * 0.1} ${w * 0.26} ${-h * 0.62}`;
    return (
      shadow(w) +
      rect(-w * 0.46, -34, w * 0.92, 34, '#8a2f2a', 8) +
      line(body, dark(GOLD, 0.2), 76) +
      line(body, GOLD, 64) +
      line(body, RED, 30, 'stroke-dasharray="2 42"') +
      oval(w * 0.27, -h * 0.76, 72, 58, RED) +
      oval(w * 0.38, -h * 0.7, 44, 30, light(RED, 0.2)) +
      oval(w * 0.26, -h * 0.82, 15, 17, '#fff') +
      oval(w * 0.27, -h * 0.82, 8, 10, '#4a3346') +
      line(`M${w * 0.2} ${-h * 0.88}q-26-30-60-24M${w * 0.3} ${-h * 0.9}q-4-34-36-42`, GOLD, 11) +
      line(`M${w * 0.44} ${-h * 0.68}q34 6 40 34`, GOLD, 6) +
      (sign ? board(0, -2, sign, RED, 26) : '')
    );
  },
  // The curtains are one shape mirrored by side, which multiplies every x: at a width of 400 the
  // inner edge runs from 88 at the top to 144 at the bottom. The floor begins at 0.22 of the
  // height and comes later, so it overlaps the curtain ends at 0.2.
  stage: (w, h, { sign }) =>
    shadow(w) +
    rect(-w * 0.46, -h * 0.84, w * 0.92, h * 0.7, '#8a2f2a', 10) +
    rect(-w * 0.4, -h * 0.78, w * 0.8, h * 0.58, '#c8422f', 8) +
    [-1, 1]
      .map((side) =>
        path(
          `M${side * w * 0.46} ${-h * 0.84}H${side * w * 0.22}Q${side * w * 0.36} ${-h * 0.5} ${side * w * 0.36} ${-h * 0.2}H${side * w * 0.46}Z`,
          '#e8654b',
        ),
      )
      .join('') +
    path(`M${-w / 2} 0L${-w * 0.44} ${-h * 0.22}H${w * 0.44}L${w / 2} 0Z`, '#e3b681') +
    rect(-w / 2, -18, w, 18, '#a9764a', 4) +
    path(`M${-w / 2} ${-h * 0.82}Q0 ${-h * 1.06} ${w / 2} ${-h * 0.82}V${-h * 0.76}H${-w / 2}Z`, GOLD) +
    [-0.38, -0.2, 0.2, 0.38].map((at) => lantern(w * at, -h * 0.66, 1.5)).join('') +
    (sign ? board(0, -h * 0.76, sign, RED, 44) : ''),
  'stage under construction': (w, h) =>
    shadow(w) +
    [-0.46, -0.2, 0.2, 0.44].map((at) => rect(w * at, -h * 0.9, 12, h * 0.9, '#f2b13a', 3)).join('') +
    [0.3, 0.6, 0.88].map((at) => rect(-w * 0.47, -h * at, w * 0.94, 10, '#dd9322', 3)).join('') +
    rect(-w / 2, -h * 0.22, w, h * 0.22, '#a9764a', 6) +
    rect(-w * 0.3, -h * 0.58, w * 0.5, h * 0.26, '#57b98a', 4, 'opacity=".8"'),
  // The light strip lies 0.06 of the height above the seat and is 7 thick. At a height of 100 the
  // two overlap by 1; above about 117 a gap would open between them.
  seat: (w, h) =>
    oval(1, 0, w * 0.46, 5, '#3b2a6b', 'opacity=".2"') +
    rect(-w * 0.3, -h * 0.4, 6, h * 0.4, '#8a2f2a') +
    rect(w * 0.2, -h * 0.4, 6, h * 0.4, '#8a2f2a') +
    rect(-w * 0.42, -h * 0.5, w * 0.84, 11, RED, 5) +
    rect(-w * 0.42, -h * 0.56, w * 0.84, 7, light(RED, 0.3), 4),
  wall,
  'display stand': (w, h) =>
    shadow(w * 0.9) +
    rect(-w * 0.42, -h * 0.42, w * 0.84, h * 0.42, '#8a5a3c', 5) +
    rect(-w * 0.46, -h * 0.46, w * 0.92, 12, '#a9764a', 4) +
    rect(-w * 0.38, -h, w * 0.76, h * 0.56, '#d8f2f6', 5, 'opacity=".72"') +
    path(`M${-w * 0.28} ${-h * 0.5}L${-w * 0.08} ${-h * 0.96}H${w * 0.06}L${-w * 0.14} ${-h * 0.5}Z`, '#fff', 'opacity=".5"') +
    rect(-w * 0.4, -h - 4, w * 0.8, 9, '#e0a94a', 3) +
    rect(-w * 0.2, -h * 0.3, w * 0.4, 14, GOLD, 3),
  'hole in the floor': (w, h) =>
    path(
      `M${-w / 2} ${-h * 0.5}L${-w * 0.3} ${-h * 0.92}L${-w * 0.02} ${-h * 0.84}L${w * 0.24} ${-h}L${w / 2} ${-h * 0.54}L${w * 0.34} ${-h * 0.1}L${w * 0.04} ${-h * 0.2}L${-w * 0.26} 0Z`,
      '#b9a58f',
    ) +
    path(
      `M${-w * 0.42} ${-h * 0.48}L${-w * 0.26} ${-h * 0.78}L0 ${-h * 0.72}L${w * 0.22} ${-h * 0.84}L${w * 0.4} ${-h * 0.5}L${w * 0.28} ${-h * 0.22}L0 ${-h * 0.32}L${-w * 0.22} ${-h * 0.16}Z`,
      '#4a3f57',
    ),
  // Rungs lie 22 apart, starting 14 below the top. A height of 200 gives eight, the last at y =
  // -32. Taking 10 off the height first keeps the lowest rung at least 11 above the floor, and a
  // ladder under 32 high has no rungs.
  ladder: (w, h) =>
    [-1, 1].map((side) => rect(side * w * 0.3 - 4, -h, 8, h, '#a9764a', 3)).join('') +
    Array.from({ length: Math.floor((h - 10) / 22) }, (_, i) => rect(-w * 0.3, -h + 14 + i * 22, w * 0.6, 7, '#c79a6c', 3)).join(''),
};
