import { dark, g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { frames } from '../things/frames';
import { thing } from '../things/thing';

// ——— rooms: the screen of 1024 × 576 lies in their middle
const [WIDTH, HEIGHT, LEFT] = [1440, 576, 208];
const WOOD = '#8a5236';
const shelf = (x: number, y: number, w: number, things: readonly string[]): string =>
  things.map((name, i) => thing(name, x + 34 + i * ((w - 40) / things.length), y - 22, 46)).join('') +
  rect(x, y, w, 11, WOOD, 3) +
  rect(x, y, w, 4, '#b97a50', 2);
const table = (y: number, top: string, front: string): string =>
  rect(0, y, WIDTH, HEIGHT - y, front) + rect(0, y, WIDTH, 20, top, 4) + rect(0, y, WIDTH, 6, light(top, 0.35), 3);

/** Where 七月 looks at things: a round window, and cases in which each thing has room. */
const moonWindow = (x: number, y: number, r: number): string =>
  oval(x, y, r + 16, r + 16, WOOD) +
  oval(x, y, r + 8, r + 8, '#b97a50') +
  oval(x, y, r, r, '#cfeaf2') +
  oval(x + r * 0.34, y - r * 0.4, r * 0.2, r * 0.2, '#fff6d8') +
  `<clipPath id="moon">${oval(x, y, r, r, '#000')}</clipPath><g clip-path="url(#moon)">${
    path(`M${x - r} ${y + r * 0.42}l36-30l36 30Z`, '#7f93a8') +
    path(`M${x - r + 50} ${y + r * 0.5}l60-46l60 46Z`, '#6b7f98') +
    path(`M${x + r * 0.1} ${y + r * 0.46}l50-38l50 38Z`, '#7f93a8') +
    rect(x - r, y + r * 0.44, 2 * r, r, '#e6d3ae') +
    line(`M${x - r} ${y - r * 0.9}Q${x - 10} ${y - r * 0.7} ${x + 26} ${y - r * 0.2}M${x - r * 0.4} ${y - r * 0.72}q30 26 22 56`, '#7a4a3a', 6) +
    many(9, (i) => oval(x - r * 0.8 + i * 15, y - r * 0.86 + ((i * 37) % 44), 6, 6, i % 2 ? '#ffb6cc' : '#ff8fa8'))
  }</g>`;
const cabinet = (x: number, things: readonly string[]): string =>
  rect(x, 92, 168, 276, dark(WOOD, 0.12), 8) +
  many(6, (i) => {
    const [left, top] = [x + 10 + (i % 2) * 76, 102 + Math.floor(i / 2) * 88];
    return rect(left, top, 72, 80, '#f6e6c6', 4) + rect(left, top, 72, 12, '#e2cba0', 4) + thing(things[i]!, left + 36, top + 46, 44);
  });
const pavilion = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, 400, '#dfe6cf') +
    many(16, (i) => rect(i * 92, 66, 46, 334, '#e8edda')) +
    cabinet(28, ['porcelain-vase', 'camera', 'hourglass-done', 'bronze-tripod', 'nesting-dolls', 'clay-teapot']) +
    cabinet(1246, ['amphora', 'compass', 'old-key', 'violin', 'seal', 'crown']) +
    moonWindow(LEFT + 894, 210, 104) +
    line(`M${LEFT + 652} 60V90`, '#5a4256', 5) +
    g(LEFT + 652, 44, lampOver(0)) +
    table(362, '#c98d5c', '#9c5f42') +
    many(8, (i) => rect(i * 184 + 6, 392, 172, 200, i % 2 ? '#a3664a' : '#96593d', 6)) +
    cloth(LEFT + 652, 364, 236),
);
/** What is looked at lies on it. */
function cloth(x: number, y: number, w: number): string {
  return (
    path(`M${x - w / 2 + 10} ${y}H${x + w / 2 - 10}L${x + w / 2} ${y + 40}H${x - w / 2}Z`, '#b0445a') +
    path(`M${x - w / 2 + 10} ${y}H${x + w / 2 - 10}L${x + w / 2 - 8} ${y + 7}H${x - w / 2 + 8}Z`, '#d9708a') +
    line(`M${x - w / 2 + 6} ${y + 33}H${x + w / 2 - 6}`, '#ffc53a', 4)
  );
}
/** Where 白先生 sits: shelves up to the ceiling, one lamp. */
const shop = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, 430, '#5a4256') +
    many(12, (i) => rect(i * 120, 0, 116, 430, i % 2 ? '#604860' : '#57405a')) +
    shelf(18, 128, 190, ['amphora', 'old-key', 'bell']) +
    shelf(18, 250, 190, ['violin', 'compass', 'crown']) +
    shelf(LEFT + 18, 178, 236, ['bronze-mirror', 'wooden-fish', 'clay-teapot', 'seal']) +
    shelf(LEFT + 560, 120, 180, ['clay-teapot', 'home-gramophone', 'old-coin']) +
    shelf(LEFT + 846, 210, 170, ['porcelain-vase', 'hourglass-done', 'abacus']) +
    shelf(1246, 140, 178, ['nesting-dolls', 'camera', 'bronze-tripod']) +
    line(`M${LEFT + 410} 0V44`, '#33304a', 5) +
    g(LEFT, 0, lampOver(410)) +
    table(412, '#b5694c', '#7a3f36') +
    oval(LEFT + 404, 428, 216, 22, '#3f2a3c', 'opacity=".35"') +
    g(LEFT, 0, path('M232 430H580L600 470H210Z', '#b0445a') + path('M232 430H580L583 437H228Z', '#d9708a') + line('M218 462H594', '#ffc53a', 4)),
);
function lampOver(x: number): string {
  return (
    path(`M${x - 60} 84Q${x - 54} 42 ${x} 40T${x + 60} 84Z`, '#3f9a7a') +
    path(`M${x - 60} 84Q${x - 54} 42 ${x} 40Q${x - 30} 52 ${x - 36} 84Z`, '#6fc09f') +
    oval(x, 86, 34, 8, '#fff3b0') +
    path(`M${x - 38} 88L${x - 190} 440H${x + 190}L${x + 38} 88Z`, '#ffe9a0', 'opacity=".2"')
  );
}

// ——— what a close look brings
const SEAL = '#c8422f';
const chop = (words: string, ink: string = SEAL, size = 84): Drawing =>
  centred(
    size + 12,
    size + 12,
    g(
      0,
      0,
      rect(-size / 2, -size / 2, size, size, '#fffaf0', 12, 'opacity=".9"') +
        rect(-size / 2 + 4, -size / 2 + 4, size - 8, size - 8, 'none', 10, `stroke="${ink}" stroke-width="5"`) +
        text(0, size * 0.14, words, size * 0.36, ink),
      -6,
    ),
  );
const levels = ['凑数', '将就', '规矩', '难得', '传家', '仿的'];
const inks = ['#7a6070', '#8a6a4a', '#2f74c0', '#2f7d28', SEAL, '#8a5ab0'];

/** Through it one sees her eye. */
const glass = centred(
  190,
  190,
  line('M44 44L80 80', '#5a3326', 18) +
    line('M46 42L78 74', '#8a5a3c', 6) +
    oval(0, 0, 62, 62, '#c8842a') +
    oval(0, 0, 54, 54, '#e8f6fb', 'opacity=".82"') +
    path('M-44 4Q0-40 44 4Q0 34-44 4Z', '#ffffff') +
    oval(2, 0, 18, 18, '#6a4434') +
    oval(2, 0, 9, 9, '#33242c') +
    oval(9, -7, 5, 5, '#ffffff') +
    line('M-44 4Q0-40 44 4M-38-12L-46-22M-16-24L-20-36M10-26L12-38M32-15L42-25', '#4a3346', 5) +
    line('M-36-34Q-20-50 0-50', '#ffffff', 5),
);
/** From the lamp down to the table. */
const lamplight = centred(
  300,
  300,
  path('M-36-126L-122 112H122L36-126Z', '#fff6d8', 'opacity=".5"') +
    path('M-28-126L-84 112H84L28-126Z', '#fff6d8', 'opacity=".5"') +
    oval(0, 112, 122, 17, '#fff3b0', 'opacity=".7"'),
);
/** What is poor lies together. */
const heap = centred(
  230,
  190,
  frames.brown!(
    [
      ['bell', -64, 44, 84, -30],
      ['abacus', 52, 48, 92, 16],
      ['amphora', -6, 20, 106, -96],
      ['watch', -34, -28, 74, 24],
      ['old-key', 46, -22, 72, 60],
      ['nesting-dolls', 8, -58, 66, -8],
    ]
      .map(([name, x, y, size, turn]) => thing(String(name), Number(x), Number(y), Number(size), Number(turn)))
      .join(''),
  ),
);
const disc = (ink: string, inside: string): Drawing => centred(24, 24, oval(0, 0, 12, 12, '#fff') + oval(0, 0, 10, 10, ink) + inside);

export default {
  pavilion,
  shop,
  lamplight,
  glass,
  heap,
  known: disc(C.leaf, line('M-4 0l3 3.500l6-7', '#fff', 3)),
  called: disc(C.sunDark, rect(-5, -5, 8, 5, '#fff', 1) + line('M1-1L5 4', '#fff', 2.5)),
  unknown: centred(84, 84, oval(0, 0, 36, 36, '#fffaf0', 'opacity=".9"') + text(0, 16, '?', 46, C.ink2)),
  'stamp-known': chop('已鉴', SEAL, 130),
  ...Object.fromEntries(levels.map((words, i) => [`level${i + 1}`, chop(words, inks[i]!)])),
} satisfies Record<string, Drawing>;
