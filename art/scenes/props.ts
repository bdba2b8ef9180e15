import type { Place } from '#content/city/plan';
import { trims, walls } from '#content/city/plan';
import * as city from '../gen/city';
import { dark, g, line, oval, path, rect, text } from '../gen/svg';
import { drawnThings } from '../things/drawn';
import { emoji } from '../things/emoji';
import { lyingStar } from '../things/saveStar';
import { parked } from '../vehicles/rides';
import { board, shadow } from './signs';

/** Draws a thing on the map that isn't a house, `w` wide and `h` high. It stands on y = 0, with its middle at x = 0. */
export type Prop = (w: number, h: number, place: Pick<Place, 'sign' | 'look'>) => string;

export const props: Record<string, Prop> = {
  'clock tower': (w, h, p) => {
    const b = '#e9a48c',
      t = '#8a5a3c';
    return (
      shadow(w) +
      rect(-w * 0.42, -h * 0.62, w * 0.84, h * 0.62, '#f3cfae', 4) +
      rect(w * 0.3, -h * 0.62, w * 0.12, h * 0.62, dark('#f3cfae', 0.2)) +
      rect(-w * 0.5, -22, w, 22, dark(b, 0.2), 4) +
      path(`M-24 0V-58Q0-86 24-58V0Z`, t) +
      [0.2, 0.36].map((q) => rect(-10, -h * q - 40, 20, 34, '#a8d8ee', 9)).join('') +
      rect(-w * 0.5, -h * 0.66, w, 16, t, 4) +
      rect(-w * 0.4, -h * 0.88, w * 0.8, h * 0.24, b, 5) +
      oval(0, -h * 0.76, w * 0.27, w * 0.27, '#fff8e6') +
      oval(0, -h * 0.76, w * 0.27, w * 0.27, 'none', `stroke="${t}" stroke-width="6"`) +
      line(`M0 ${-h * 0.76 - 36}v3m0 66v3M-36 ${-h * 0.76}h3m66 0h3`, t, 4) +
      path(`M${-w * 0.5} ${-h * 0.87}L0 ${-h}L${w * 0.5} ${-h * 0.87}Z`, '#5b6c9c') +
      board(0, -h * 0.52, p.sign!, '#c8422f', 19)
    );
  },
  fountain: (w, h) =>
    shadow(w) +
    oval(0, -h * 0.42, w * 0.5, h * 0.42, '#d9d5e0') +
    oval(0, -h * 0.48, w * 0.45, h * 0.35, '#79c6e6') +
    oval(0, -h * 0.55, w * 0.2, h * 0.16, '#e6e0ee') +
    rect(-9, -h * 0.95, 18, h * 0.42, '#cfc8dc', 5) +
    oval(0, -h * 0.95, 34, 12, '#e6e0ee') +
    [-1, 1].map((d) => line(`M0 ${-h}Q${d * 40} ${-h - 30} ${d * 62} ${-h * 0.5}`, '#e8f8ff', 5, 'opacity=".9"')).join('') +
    oval(-w * 0.3, -h * 0.5, 16, 5, '#e8f8ff') +
    oval(w * 0.28, -h * 0.42, 20, 5, '#e8f8ff'),
  'notice board': (w, h, p) =>
    shadow(w) +
    rect(-w / 2 + 10, -h, 9, h, '#8a5a3c', 3) +
    rect(w / 2 - 19, -h, 9, h, '#8a5a3c', 3) +
    rect(-w / 2, -h + 4, w, h * 0.66, '#2f74c0', 7) +
    rect(-w / 2 + 8, -h + 12, w - 16, h * 0.5, '#fffaf0', 4) +
    [0, 1, 2, 3].map((i) => rect(-w / 2 + 16 + i * 36, -h + 20 + (i % 2) * 7, 26, 30, ['#ffe08a', '#ffb3a7', '#b8e6c9', '#b9cdf0'][i]!, 2)).join('') +
    path(`M${-w / 2 - 8} ${-h + 6}L0 ${-h - 20}L${w / 2 + 8} ${-h + 6}Z`, '#c8422f') +
    text(0, -h + 2, p.sign ?? '', 15, '#fff'),
  postbox: (w, h) =>
    oval(4, 0, w * 0.6, 7, '#3b2a6b', 'opacity=".2"') +
    rect(-w / 2, -h, w, h, '#2f9c62', 14) +
    rect(-w / 2 + 6, -h + 22, w - 12, 9, '#1e6b43', 4) +
    text(0, -h + 52, '邮', 22, '#ffe08a'),
  'bus shelter': (w, h, p) =>
    shadow(w) +
    rect(-w / 2 + 8, -h + 14, 7, h - 14, '#5b6c9c') +
    rect(w / 2 - 15, -h + 14, 7, h - 14, '#5b6c9c') +
    rect(-w / 2 + 15, -h + 24, w - 30, h - 44, '#bfe6f2', 3, 'opacity=".7"') +
    g(-34, -4, city.bench()) +
    rect(-w / 2 - 6, -h + 8, w + 12, 16, '#2f74c0', 6) +
    board(0, -h + 26, p.sign ?? '', '#1d5293', 17),
  pavilion: (w, h, p) =>
    shadow(w) +
    rect(-w * 0.45, -20, w * 0.9, 20, '#e6dcc8', 4) +
    [-0.36, -0.12, 0.12, 0.36].map((q) => rect(w * q - 6, -h * 0.6, 12, h * 0.6 - 18, '#c8422f', 3)).join('') +
    path(
      `M${-w * 0.56} ${-h * 0.56}Q${-w * 0.3} ${-h * 0.72} ${-w * 0.14} ${-h * 0.96}H${w * 0.14}Q${w * 0.3} ${-h * 0.72} ${w * 0.56} ${-h * 0.56}Z`,
      '#5b8f6a',
    ) +
    rect(-w * 0.5, -h * 0.6, w, 9, '#3f6f52', 4) +
    oval(0, -h, 10, 12, '#e0a94a') +
    board(0, -h * 0.46, p.sign ?? '', '#8a5a3c', 17),
  'save point': () => lyingStar,
  'umbrella stand': () => {
    const folded = (x: number, lean: number, color: string) =>
      g(
        x,
        -20,
        line('M0 0V-58C0-68 12-68 12-58', '#8a5a3c', 4) +
          path('M-8-46C-9-24-4-8 0 0C4-8 9-24 8-46C4-50-4-50-8-46Z', color) +
          line('M0-44V-8', dark(color, 0.2), 2.5) +
          rect(-8, -30, 16, 5, '#fff6d8', 2),
        lean,
      );
    return (
      oval(0, 0, 24, 6, '#3b2a6b', 'opacity=".2"') +
      folded(-9, -10, '#f0563f') +
      folded(10, 9, '#ffc53a') +
      folded(0, 0, '#4a86d0') +
      rect(-18, -32, 36, 32, '#5a74c4', 6) +
      rect(-18, -32, 36, 7, '#8fa6e0', 3) +
      text(0, -9, '伞', 17, '#ffffff')
    );
  },
  'shared motorbike': () => oval(0, 0, 44, 7, '#3b2a6b', 'opacity=".2"') + parked('scooter', 0.46),
  'shared bike': () => oval(0, 0, 40, 6, '#3b2a6b', 'opacity=".2"') + parked('bike', 0.42),
  'litter bin': () =>
    oval(2, 0, 17, 4, '#3b2a6b', 'opacity=".2"') +
    rect(-14, -36, 28, 36, '#4fae7a', 5) +
    rect(-16, -42, 32, 9, '#2f7d58', 4) +
    rect(-7, -26, 14, 9, '#e8f5e0', 2),
};
props.archway = (w, h, p) =>
  shadow(w) +
  [-0.46, -0.2, 0.14, 0.4].map((q) => rect(w * q, -h * 0.72, 18, h * 0.72, '#c8422f', 3) + rect(w * q - 5, -16, 28, 16, '#d9d5e0', 3)).join('') +
  rect(-w * 0.5, -h * 0.78, w, 34, '#2f7d78', 4) +
  path(`M${-w * 0.54} ${-h * 0.74}Q0 ${-h * 0.86} ${w * 0.54} ${-h * 0.74}L${w * 0.44} ${-h * 0.9}H${-w * 0.44}Z`, '#5b6c9c') +
  path(`M${-w * 0.24} ${-h * 0.9}L${-w * 0.16} ${-h}H${w * 0.16}L${w * 0.24} ${-h * 0.9}Z`, '#5b6c9c') +
  board(0, -h * 0.5, p.sign ?? '', '#8a2f2a', 26);
props.sunshade = () =>
  oval(0, 0, 54, 10, '#3b2a6b', 'opacity=".16"') +
  rect(-40, -12, 76, 9, '#fff8e9', 4) +
  rect(-3, -84, 6, 84, '#d9a86c', 3) +
  path('M-58-70Q-40-112 0-114Q40-112 58-70Z', '#f0563f') +
  path('M-20-70Q-16-110 0-114Q16-110 20-70Z', '#fff8e9');
props['boat on the sand'] = (w) =>
  shadow(w) +
  path(`M${-w / 2}-52H${w / 2}L${w * 0.36} 0H${-w * 0.36}Z`, '#2f74c0') +
  rect(-w / 2, -58, w, 10, '#fff8e9', 4) +
  rect(-4, -100, 7, 46, '#8a5a3c', 3);
export const palm = () =>
  oval(10, 0, 34, 8, '#3b2a6b', 'opacity=".18"') +
  path('M-7 0Q-2-50 8-98L18-96Q10-48 9 0Z', '#b98a5c') +
  [-70, -35, 0, 35, 70, 110, -110].map((q) => g(12, -98, path('M0 0Q26-22 62 4Q28-6 0 8Z', q % 2 ? '#5fae4a' : '#79c25c'), q - 90)).join('') +
  oval(12, -92, 8, 7, '#8a5a3c');
/** Goods of a cart, by the words on its board. */
const sold: Record<string, string> = {
  包子: 'baozi',
  锅盔: 'guokui',
  糖人: 'sugar-figure',
  烤红薯: 'roasted-sweet-potato',
  爆米花: 'popcorn',
  面条: 'noodle-soup',
  烧烤: 'lamb-skewer',
  奶茶: 'bubble-tea',
  海鲜: 'scallop',
  糖葫芦: 'tanghulu',
};
const goods = (sign = ''): string => {
  const thing = sold[sign] ?? 'mantou';
  const picture = drawnThings[thing] ?? emoji(thing) ?? '';
  return [-30, 0, 30].map((x) => g(x - 14, -76, picture, 0, 0.88)).join('');
};
/** Draws a food cart: wheels, counter, striped roof, and steaming goods. */
export const cart: Prop = (w, h, p) => {
  const [, wallName = 'cream', trimName = 'red'] = /(\w+)\/(\w+)/.exec(p.look ?? '') ?? [];
  const wall = walls[wallName as keyof typeof walls],
    trim = trims[trimName as keyof typeof trims],
    n = 6,
    sw = (w + 12) / n;
  return (
    shadow(w) +
    oval(-w * 0.3, -9, 9, 9, '#45405f') +
    oval(w * 0.3, -9, 9, 9, '#45405f') +
    rect(-w / 2 + 4, -h + 20, 5, h - 30, '#8a5a3c') +
    rect(w / 2 - 9, -h + 20, 5, h - 30, '#8a5a3c') +
    rect(-w / 2, -46, w, 34, wall, 4) +
    rect(-w / 2, -50, w, 7, '#fff8e9', 3) +
    goods(p.sign) +
    Array.from({ length: n }, (_, i) => path(`M${-w / 2 - 6 + i * sw} ${-h + 6}h${sw}v16a${sw / 2} 7 0 0 1${-sw} 0Z`, i % 2 ? '#fff8e9' : trim)).join(
      '',
    ) +
    text(0, -22, p.sign ?? '', Math.min(20, 78 / (p.sign ?? 'a').length), dark(trim, 0.3))
  );
};
