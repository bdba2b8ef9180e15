/*
 * Turns a width and a height into SVG text for single pieces of scenery, picked by name from one
 * record. Drawings are centred on x = 0 and rise from the ground at y = 0 towards negative y.
 * Shapes are joined in painting order, so a later one covers an earlier one. Sizes given as shares
 * of `w` and `h` follow the request, while plain numbers stay the same at every size.
 */
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import type { Prop } from './props';
import { shadow } from './signs';

const note: Prop = (w, h) =>
  g(
    0,
    0,
    oval(2, -2, w * 0.5, 5, '#3b2a6b', 'opacity=".16"') +
      rect(-w / 2, -h, w, h * 0.9, '#fffaf0', 3) +
      rect(-w / 2, -h, w, 7, '#ff7fa0', 3) +
      line(`M${-w * 0.3} ${-h * 0.56}h${w * 0.6}M${-w * 0.3} ${-h * 0.34}h${w * 0.4}`, '#b9a3a0', 2.5),
    -8,
  );

/** Draws a ring on the ground that marks a place where the player can do something. */
const spot =
  (color: string): Prop =>
  (w, h) =>
    oval(0, -h / 2, w / 2, h * 0.36, color, 'opacity=".28"') +
    oval(0, -h / 2, w * 0.44, h * 0.3, 'none', `stroke="${color}" stroke-width="4" stroke-dasharray="13 8"`);

/** Small things of the streets, the park and the water. */
export const harbour: Record<string, Prop> = {
  note,
  // Only the shadow follows the width. The glasses stay 38 wide from rim to rim, whatever is asked
  // for.
  sunglasses: (w) =>
    oval(1, 0, w * 0.5, 4, '#3b2a6b', 'opacity=".2"') +
    oval(-10, -9, 9, 7, '#4a3346') +
    oval(10, -9, 9, 7, '#4a3346') +
    line('M-2-10h4M-19-11l-3-5M19-11l3-5', '#4a3346', 3) +
    oval(-12, -11, 3, 2, '#b9cdf0'),
  'stall mat': (w, h) =>
    rect(-w / 2, -h, w, h, '#c8422f', 6) +
    rect(-w / 2 + 6, -h + 6, w - 12, h - 12, 'none', 4, 'stroke="#ffd98a" stroke-width="3"') +
    [-0.28, 0, 0.28].map((at, i) => oval(w * at, -h / 2, 10, 7, ['#ffd23f', '#a9dccf', '#f6c3cf'][i]!)).join(''),
  'fishing spot': spot('#2f74c0'),
  'salvage spot': spot('#dd9322'),
  'decoration grid': (w, h) =>
    rect(-w / 2, -h, w, h, '#fff4dc', 14, 'opacity=".5"') +
    rect(-w / 2 + 5, -h + 5, w - 10, h - 10, 'none', 11, 'stroke="#fffaf0" stroke-width="4" stroke-dasharray="14 10"'),
  swing: (w, h) =>
    shadow(w) +
    [-1, 1]
      .map((side) => line(`M${side * w * 0.42} 0L${side * w * 0.34} ${-h}M${side * w * 0.24} 0L${side * w * 0.34} ${-h}`, '#c8422f', 8))
      .join('') +
    line(`M${-w * 0.36} ${-h}H${w * 0.36}`, '#e8654b', 10),
  lighthouse: (w, h) => {
    // Half the width of the tower at a share `at` of its height. For w = 100 it is 36 at the
    // ground and 24.8 at 0.8, where the coloured bands end.
    const side = (at: number) => w * (0.36 - 0.14 * at);
    // Both edges come from `side`, so bands that meet at the same height also meet in width and
    // the wall has no steps.
    const band = (from: number, to: number, fill: string) =>
      path(`M${-side(from)} ${-h * from}L${-side(to)} ${-h * to}H${side(to)}L${side(from)} ${-h * from}Z`, fill);
    return (
      shadow(w) +
      [0, 0.16, 0.32, 0.48, 0.64].map((from, i) => band(from, from + 0.16, i % 2 ? '#f0563f' : '#fffaf0')).join('') +
      path(`M${side(0) * 0.5} 0L${side(0.8) * 0.5} ${-h * 0.8}H${side(0.8)}L${side(0)} 0Z`, '#3b2a6b', 'opacity=".1"') +
      rect(-w * 0.3, -h * 0.82, w * 0.6, 10, '#5b6c9c', 4) +
      rect(-w * 0.17, -h * 0.93, w * 0.34, h * 0.11, '#ffe9a0', 4) +
      path(`M${-w * 0.24} ${-h * 0.92}L0 ${-h}L${w * 0.24} ${-h * 0.92}Z`, '#c8422f') +
      path('M-15 0V-36Q0-52 15-36V0Z', '#5b6c9c')
    );
  },
  banner: (w, h) =>
    oval(2, 0, 20, 5, '#3b2a6b', 'opacity=".2"') +
    rect(-w / 2, -h, 6, h, '#5b6c9c', 3) +
    path(`M${-w / 2 + 6} ${-h + 4}H${w / 2}V${-h * 0.24}L${w * 0.05} ${-h * 0.34}L${-w / 2 + 6} ${-h * 0.24}Z`, '#2f74c0') +
    [0.78, 0.6].map((at, i) => text(w * 0.05, -h * at, '新区'[i]!, 24, '#fff')).join(''),
  'road block': (w, h) => {
    // Six leaning stripes, one for each sixth of the width. For w = 120 they start at -60, -40 and
    // so on up to 40, each 10 wide and leaning 10 to the right, so the last one ends at 60, the
    // edge of the board.
    const stripes = Array.from({ length: 6 }, (_, i) =>
      path(`M${-w / 2 + (i * w) / 6} ${-h * 0.5}l${w / 12} ${-h * 0.32}h${w / 12}l${-w / 12} ${h * 0.32}Z`, '#f0563f'),
    ).join('');
    return (
      shadow(w) +
      [-1, 1].map((side) => rect(side * w * 0.36 - 6, -h * 0.6, 12, h * 0.6, '#5b6c9c', 3)).join('') +
      rect(-w / 2, -h * 0.82, w, h * 0.32, '#fff4dc', 6) +
      stripes +
      [-1, 1].map((side) => oval(side * w * 0.36, -h * 0.92, 10, 10, '#ffc53a')).join('')
    );
  },
  'water pit': (w, h) =>
    oval(0, -h / 2, w / 2, h / 2, '#8f7f78') + oval(0, -h / 2 + 2, w * 0.45, h * 0.42, '#8aa7b8') + oval(-w * 0.14, -h * 0.6, w * 0.12, 4, '#c4dbe4'),
  // The seven windows are 48 apart at every size, but the cabin wall is at 0.2 of the width. The
  // last window stays inside it only from a width of 650 upwards.
  ship: (w, h) => {
    const hull = '#2f74c0';
    return (
      oval(0, 4, w * 0.52, 16, '#fff', 'opacity=".5"') +
      path(`M${-w / 2} ${-h * 0.42}H${w / 2}L${w * 0.4} 0H${-w * 0.38}Z`, hull) +
      path(`M${-w * 0.42} ${-h * 0.14}H${w * 0.435}L${w * 0.4} 0H${-w * 0.38}Z`, dark(hull, 0.25)) +
      rect(-w * 0.49, -h * 0.46, w * 0.98, 14, '#fff8e9', 5) +
      rect(-w * 0.3, -h * 0.68, w * 0.5, h * 0.22, '#fffaf0', 8) +
      rect(-w * 0.22, -h * 0.86, w * 0.32, h * 0.19, light(hull, 0.65), 8) +
      Array.from({ length: 7 }, (_, i) => oval(-w * 0.26 + i * 48, -h * 0.57, 11, 11, '#79c6e6')).join('') +
      rect(-w * 0.14, -h, w * 0.1, h * 0.16, '#f0563f', 5) +
      rect(-w * 0.14, -h * 0.95, w * 0.1, 10, '#fff8e9') +
      text(w * 0.24, -h * 0.22, '永兴号', 40, '#fff')
    );
  },
};
