/*
 * Draws an underground station and its security check as SVG: the hall with its glass wall, the
 * tunnel and train behind it, the door detector, the belt with its machine and screen, and the
 * bags. Pictures are built once at load and exported by name, while the combined scene stacks
 * tunnel, train and hall in that order because the glass lets the first two show through. Bags
 * seen from inside are derived from the passengers' data: each thing they hold is drawn in its
 * usual colours, then recoloured by material and brightness.
 */
import { dark, g, light, line, mix, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Passenger, type PassengerName, passengers } from '../people/passengers';
import { type Drawing, drawn } from '../picture';
import { drawnThings } from '../things/drawn';
import { emoji } from '../things/emoji';

/**
 * Base colour of the detector, the belt's frame and the screen's foot. Their lit and shaded sides
 * are all computed from it, so one change recolours them together.
 */
const iron = '#7a86ac';

// ——— the hall; the wall is 52 above the middle of the screen

const [WIDTH, HEIGHT] = [1640, 672] as const;
/**
 * The y where the wall ends and the floor begins. Floor tiles are measured from here, but panes,
 * posters and the gate have fixed heights and don't follow a change.
 */
const FOOT = 284;
/** x of the gate that leads to the trains. */
const GATE = 1226;

/**
 * As wide as the hall. In the combined scene it lies 96 lower than the hall's top, so that it
 * fills the gap behind the panes.
 */
const tunnel = drawn(
  WIDTH,
  220,
  rect(0, 0, WIDTH, 220, '#3f4a78') +
    Array.from({ length: 20 }, (_, i) => rect(i * 92, 176, 60, 6, '#59659a')).join('') +
    Array.from({ length: 9 }, (_, i) => rect(60 + i * 190, 44, 70, 26, '#4d5990', 4)).join(''),
);
/**
 * Windows and doors share a step of 122: 74 of window, a gap of 10, 30 of door, a gap of 8. Doors
 * are painted after the green band, so the band stops at each of them.
 */
const train = drawn(
  640,
  118,
  rect(0, 4, 640, 110, '#f4f1fa', 18) +
    rect(0, 76, 640, 14, '#2f9c80') +
    rect(0, 96, 640, 18, '#cfc8dc') +
    [24, 146, 268, 390, 512]
      .map((x) => rect(x, 20, 74, 44, '#a8d8ee', 8) + path(`M${x + 16} 64L${x + 36} 20H${x + 50}L${x + 30} 64Z`, '#ffffff', 'opacity=".5"'))
      .join('') +
    [108, 230, 352, 474].map((x) => rect(x, 16, 30, 94, '#dcd8e8', 3) + rect(x + 14, 16, 2, 94, '#a9a6c0')).join(''),
);

/**
 * Draws a bar of 8 and then glass of 120, together the 128 by which the hall steps its panes, so
 * they join without a gap. The hall paints nothing solid behind the glass. A background there
 * would hide tunnel and train.
 */
const pane = (x: number): string =>
  rect(x - 14, 110, 8, 164, '#8fa0c4') +
  rect(x - 6, 118, 120, 146, '#d8f0f8', 0, 'opacity=".24"') +
  path(`M${x + 14} 264L${x + 54} 118H${x + 74}L${x + 34} 264Z`, '#ffffff', 'opacity=".2"');
/**
 * The origin is at the foot, so y says where it stands on the floor. The hall puts a pair 92 to
 * each side of the gate.
 */
const turnstile = (x: number, y: number): string =>
  g(
    x,
    y,
    oval(6, 2, 30, 7, C.shade, 'opacity=".2"') +
      rect(-18, -62, 36, 64, '#a9b4cc', 7) +
      rect(8, -62, 10, 64, '#8a96b4', 5) +
      rect(-20, -66, 40, 12, '#dce4f2', 6) +
      oval(-2, -40, 8, 8, '#6fe07a') +
      line('M-6-40H0M-3-43L0-40L-3-37', '#ffffff', 2),
  );
/**
 * Joints run from a step of 76 at the wall to 122 at the lower edge, both counted from the middle
 * at 820, which gives depth. The 24 pale patches are scattered by remainders instead of random
 * numbers, so the floor is the same on every load: patch 12 lands at x 44, y 472.
 */
const tiles =
  rect(0, FOOT, WIDTH, HEIGHT - FOOT, '#ecdcc4') +
  Array.from({ length: 9 }, (_, i) => rect(0, FOOT + 8 + i * 44, WIDTH, 2, '#d8c4a6')).join('') +
  Array.from({ length: 23 }, (_, i) => line(`M${820 + (i - 11) * 76} ${FOOT}L${820 + (i - 11) * 122} ${HEIGHT}`, '#d8c4a6', 2)).join('') +
  Array.from({ length: 24 }, (_, i) => path(`M${(i * 137) % 1600} ${FOOT + 56 + ((i * 88) % 308)}h46l3 38h-50Z`, '#f4e8d4')).join('') +
  // Ribbed tiles that guide blind people
  rect(0, 594, WIDTH, 18, C.sun) +
  Array.from({ length: 82 }, (_, i) => oval(10 + i * 20, 603, 3.4, 3, '#dd9322')).join('');
/**
 * Here x is the middle of the sheet, while the height on the wall is fixed. The exclamation mark
 * checks nothing at run time, so icon must be a name that emoji knows.
 */
const poster = (x: number, color: string, icon: string, words: string): string =>
  rect(x - 34, 138, 68, 92, '#ffffff', 6) +
  rect(x - 29, 143, 58, 60, color, 4) +
  g(x - 20, 152, emoji(icon)!, 0, 1.25) +
  text(x, 222, words, 15, C.ink);
/** The hall of the underground station. The tunnel is seen through its glass wall. */
const hall = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, 112, '#e8e2f2') +
    rect(0, 106, WIDTH, 8, '#bdb4d2') +
    [130, 410, 690, 970, 1250, 1530].map((x) => rect(x - 54, 96, 108, 7, '#fff8d8', 3.5)).join('') +
    Array.from({ length: 14 }, (_, i) => pane(i * 128)).join('') +
    rect(0, 262, WIDTH, 26, '#a9b4cc') +
    rect(0, 262, WIDTH, 6, '#dce4f2') +
    tiles +
    // The gate that leads to the trains
    rect(GATE - 66, 106, 132, 180, '#5b6c9c', 8) +
    rect(GATE - 54, 124, 108, 164, '#f4f1fa', 4) +
    [GATE - 50, GATE + 3]
      .map(
        (x) =>
          rect(x, 146, 47, 140, '#dcd8e8', 4) +
          rect(x + 8, 160, 31, 54, '#a8d8ee', 6) +
          path(`M${x + 14} 214L${x + 28} 160H${x + 36}L${x + 22} 214Z`, '#ffffff', 'opacity=".5"'),
      )
      .join('') +
    rect(GATE - 54, 232, 108, 14, '#2f9c80') +
    path(`M${GATE - 54} 288H${GATE + 54}L${GATE + 70} 304H${GATE - 70}Z`, '#d8ccb8') +
    rect(GATE - 58, 112, 116, 30, C.plateDark, 8) +
    rect(GATE - 58, 110, 116, 29, C.plate, 8) +
    text(GATE, 132, '往列车', 20, '#ffffff') +
    turnstile(GATE - 92, 318) +
    turnstile(GATE + 92, 318) +
    poster(1076, '#ffe3a0', 'goose', '它也买票') +
    poster(470, '#c8e8f4', 'scissors', '请走路') +
    // The stairs from the street
    rect(170, 112, 112, 172, '#8a96b4', 6) +
    Array.from({ length: 8 }, (_, i) => rect(182, 262 - i * 19, 88, 17, i % 2 ? '#a9b4cc' : '#bcc6dc')).join('') +
    text(226, 136, '入口', 20, '#ffffff'),
);
/** `scene/underground`: the same hall, with a train behind the glass. */
export const underground: Drawing = {
  width: 1440,
  height: 576,
  svg: g(0, -14, g(0, 96, tunnel.svg) + g(430, 168, train.svg) + hall.svg, 0, 1440 / WIDTH),
};
const pillar = drawn(
  76,
  400,
  oval(42, 392, 48, 10, C.shade, 'opacity=".2"') +
    rect(4, 0, 68, 392, '#cfc8dc', 8) +
    rect(4, 0, 20, 392, '#e8e2f2', 8) +
    rect(56, 0, 16, 392, '#b0a6c8', 6) +
    rect(0, 372, 76, 22, '#8a96b4', 6) +
    rect(12, 196, 46, 46, C.plate, 8) +
    text(35, 229, '1', 30, '#ffffff'),
  [8, 0, 18, 10],
);

// ——— the door detector: one post behind the people, one in front

const doorBack = drawn(
  130,
  206,
  oval(70, 196, 66, 12, C.shade, 'opacity=".18"') +
    rect(6, 4, 24, 190, dark(iron, 0.12), 6) +
    rect(6, 4, 9, 190, light(iron, 0.3), 5) +
    Array.from({ length: 6 }, (_, i) => rect(20, 20 + i * 28, 7, 18, '#5b6c9c', 3)).join(''),
  [4, 0, 10, 4],
);
/** Draws the front of the scanner for bags. Its lamps show whether it is free, in use, or has found something. */
const doorFront = (says: string, glow: string, lamp: readonly [string, string]): Drawing =>
  drawn(
    184,
    268,
    path('M6 26H116L160 60V82H46L6 46Z', dark(iron, 0.2)) +
      path('M6 22H116L160 56H46Z', light(iron, 0.35)) +
      path('M46 56H160V82H46Z', iron) +
      rect(58, 60, 88, 19, '#33304a', 5) +
      text(102, 75, says, 15, glow) +
      rect(130, 80, 30, 178, dark(iron, 0.05), 7) +
      rect(130, 80, 11, 178, light(iron, 0.35), 5) +
      rect(146, 80, 14, 178, dark(iron, 0.18), 6) +
      Array.from({ length: 6 }, (_, i) => rect(143, 98 + i * 26, 9, 17, glow, 3)).join('') +
      rect(124, 250, 42, 12, dark(iron, 0.35), 5) +
      oval(78, 26, 17, 15, lamp[0]) +
      oval(78, 22, 15, 14, lamp[1]) +
      oval(73, 17, 5, 4, '#ffffff', 'opacity=".8"'),
    [0, 0, 4, 4],
  );
const rays = drawn(
  140,
  140,
  line(
    Array.from({ length: 18 }, (_, i) => {
      // Eighteen rays lie 20 degrees apart. The half step starts them at 10 degrees, so none is
      // exactly horizontal.
      const a = (Math.PI * (i + 0.5)) / 9;
      // Subtracting from the centre at 70 makes the turn begin on the left and go up first. One
      // decimal keeps the path short.
      const point = (r: number): string => `${(70 - Math.cos(a) * r).toFixed(1)} ${(70 - Math.sin(a) * r).toFixed(1)}`;
      // Even rays reach 66 and odd ones 50. The first becomes M42.4 65.1L5.0 58.5. With half the
      // stroke added, 68.5 still fits the 70 from centre to edge.
      return `M${point(28)}L${point(i % 2 ? 50 : 66)}`;
    }).join(''),
    '#ff8a70',
    5,
  ),
);

// ——— the belt, and the machine that looks into bags

const BELT = 400;
/**
 * Sixteen ribs with a step of 25 fill the 400 exactly. A second copy set 400 further on continues
 * the pattern, and a shift of 25 looks like none at all. Keep the width a multiple of the step.
 */
const belt = drawn(BELT, 20, rect(0, 0, BELT, 20, '#45405f') + Array.from({ length: 16 }, (_, i) => rect(i * 25 + 8, 1, 3, 18, '#5d5777')).join(''));
/**
 * Twice as long as one belt. The beam comes after the legs and covers their tops.
 */
const beltFrame = drawn(
  800,
  54,
  oval(404, 48, 396, 9, C.shade, 'opacity=".16"') +
    [16, 196, 376, 596, 770].map((x) => rect(x, 14, 13, 36, dark(iron, 0.35), 3)).join('') +
    rect(0, 2, 800, 22, dark(iron, 0.25), 8),
  [2, 0, 4, 6],
);
/**
 * The dark openings at both ends are 20 wide and hang full of three strips each, at a step of 6.
 */
const machine = drawn(
  190,
  120,
  rect(0, 8, 190, 112, dark('#2f9c80', 0.22), 14) +
    rect(0, 0, 190, 112, '#2f9c80', 14) +
    rect(10, 7, 170, 8, '#7fd8bc', 4) +
    rect(0, 58, 20, 56, '#33304a', 3) +
    rect(170, 58, 20, 56, '#33304a', 3) +
    [0, 1, 2].map((i) => rect(2 + i * 6, 60, 4, 52, '#57506f', 1) + rect(172 + i * 6, 60, 4, 52, '#57506f', 1)).join('') +
    text(95, 58, '行李过机', 25, '#e8fff4') +
    oval(62, 84, 6, 6, '#6fe07a') +
    oval(82, 84, 6, 6, '#ffc53a') +
    rect(100, 78, 34, 12, '#1f7560', 6),
  [0, 0, 0, 4],
);
/**
 * The blue field measures 226 × 120. A bag seen from inside, 190 × 104, fits at full size with 18
 * to spare on each side and 8 above and below.
 */
const screen = drawn(
  250,
  158,
  rect(110, 140, 30, 18, dark(iron, 0.3)) +
    rect(0, 6, 250, 142, dark('#33304a', 0.1), 15) +
    rect(0, 0, 250, 142, '#4a4668', 15) +
    rect(12, 11, 226, 120, '#0f2f5a', 8) +
    Array.from({ length: 7 }, (_, i) => rect(12, 26 + i * 16, 226, 1, '#1f4a80')).join(''),
);

// ——— bags from outside

const suitcase = (color: string): Drawing =>
  drawn(
    56,
    54,
    line('M19 14V4H37V14', '#5b6c9c', 4) +
      rect(2, 14, 52, 38, dark(color, 0.2), 7) +
      rect(2, 14, 52, 34, color, 7) +
      line('M16 18V44M40 18V44', dark(color, 0.2), 4) +
      rect(8, 18, 40, 3, light(color, 0.5), 1.5),
  );
/**
 * Has the same frame and the same lower edge at y 52 as the suitcase, so either can stand on the
 * belt at the same height.
 */
const rucksack = (color: string): Drawing =>
  drawn(
    56,
    54,
    line('M20 10Q28 0 36 10', dark(color, 0.35), 4) +
      path('M8 52V24Q8 6 28 6Q48 6 48 24V52Z', dark(color, 0.2)) +
      path('M8 48V24Q8 6 28 6Q48 6 48 24V48Z', color) +
      rect(14, 28, 28, 16, light(color, 0.25), 5) +
      rect(26, 30, 4, 7, dark(color, 0.35), 2),
  );

// ——— bags from inside: metal blue, organic things orange, others green

const matter = { iron: ['#1c46b8', '#b4dcff'], soft: ['#c4500c', '#ffd696'], hard: ['#15724a', '#b4f4b4'] } as const;
/**
 * Gives the brightness of a colour from 0 for black to 1 for white. It needs all six digits: a
 * short colour such as #fff would leave the last pair empty and the result would be NaN.
 */
const bright = (color: string): number => {
  const [r, g, b] = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16) / 255) as [number, number, number];
  // The weights add up to 1, and green counts most because the eye sees it as brightest. Pure red
  // gives 0.3.
  return 0.3 * r + 0.59 * g + 0.11 * b;
};
/**
 * Doubles each digit of a short colour, so #fa0 becomes #ffaa00. Longer ones pass unchanged.
 */
const whole = (color: string): string => (color.length === 4 ? `#${[...color.slice(1)].map((c) => c + c).join('')}` : color);
/** Draws a thing as X-rays show it: only light and dark, in the colour of its material. */
function rayed(one: Passenger['holds'][number]): string {
  // An entry has the form material/name. The cast isn't checked at run time: a material that
  // matter lacks makes the next line throw while the module loads.
  const [what, name] = one.split('/') as [keyof typeof matter, string];
  const [deep, pale] = matter[what];
  // Own drawings win over emoji of the same name. Black turns into a share of 0.12 and white into
  // 1, so dark parts keep some light. Only hex colours are replaced, so named colours would stay
  // as they are, and an id that reads like hex, such as #bed, would be changed too.
  return (drawnThings[name] ?? emoji(name)!).replace(/#[\da-fA-F]{6}\b|#[\da-fA-F]{3}\b/g, (color) =>
    mix(deep, pale, 0.12 + 0.88 * bright(whole(color))),
  );
}
const BAG = { width: 190, height: 104 } as const;
/** Places of the smaller things in a bag. The first thing is large and lies in the middle. */
const beside = [
  [136, 54, 1.15],
  [10, 56, 1.05],
] as const;
/**
 * Small things are painted first, so the large one lies over them. There are places for two of
 * them, so a passenger may hold one to three things. A fourth would find no place, and an empty
 * list no first thing, and both would throw at load.
 */
const inside = ({ holds: [first, ...others] }: Passenger): Drawing =>
  drawn(
    BAG.width,
    BAG.height,
    line('M74 14V5H116V14', '#7fc4ff', 4) +
      rect(3, 14, 184, 87, '#3f7fd0', 14, 'opacity=".38"') +
      rect(3, 14, 184, 87, 'none', 14, 'stroke="#7fc4ff" stroke-width="3"') +
      others.map((other, i) => g(beside[i]![0], beside[i]![1], rayed(other), i ? -14 : 12, beside[i]![2])).join('') +
      g(56, 18, rayed(first), 0, 2.5),
  );
/**
 * Object.fromEntries forgets which keys it got, so the cast restores them. The export spreads
 * these last, so a passenger named like another picture would replace it.
 */
const bags = Object.fromEntries((Object.keys(passengers) as PassengerName[]).map((name) => [name, inside(passengers[name])])) as Record<
  PassengerName,
  Drawing
>;

const spoon = drawn(16, 40, line('M8 16V37', '#c8d4ec', 4) + oval(8, 9, 6, 8, '#e4ecfa') + oval(6.5, 7, 2, 3, '#ffffff'));

/** The hall of the underground, as `game/subway/<name>`. The picture of a bag is named after its owner. */
export default {
  tunnel,
  train,
  hall,
  pillar,
  doorBack,
  doorIdle: doorFront('请通过', '#5b6c9c', ['#5b6c9c', '#8fa0c4']),
  doorGreen: doorFront('请通过', '#7ce08a', ['#2f7d28', '#6fe07a']),
  doorRed: doorFront('嘀嘀嘀', '#ff6a52', ['#b53321', '#ff5a40']),
  rays,
  belt,
  beltFrame,
  machine,
  screen,
  bag1: suitcase('#8a5ac0'),
  bag2: rucksack('#3f9a5f'),
  bag3: suitcase('#d9694f'),
  bag4: rucksack('#3b6ad0'),
  spoon,
  ...bags,
} satisfies Record<string, Drawing>;
