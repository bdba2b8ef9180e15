/*
 * Draws the art for a quarrel between the player and one of three women: four rooms, the weather
 * over her head, her portrait and name, and the signs that answer the player's words. A room is
 * assembled from a wall and floor colour, a ready-made group of furniture and a neighbour at the
 * window. Small helpers return SVG strings, and the larger ones wrap them into finished drawings.
 * The numbers 4, 11 and 18 in the names tie a woman's cloud, head and name together.
 */
import { beastParts, beasts, drawBeast, joints, standing } from '../animals/beasts';
import { dark, g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Feeling, who } from '../people/closeUp';
import { type Drawing, drawn } from '../picture';
import { icon } from '../things/emoji';
import { pot, umbrella } from '../things/keepsakes';

const [WIDTH, HEIGHT] = [1440, 576] as const;
const MIDDLE = WIDTH / 2;

// ——— the room: a cool half for the player, a warm one for the woman

function cat(x: number, y: number, size: number): string {
  // A beast comes as separate parts, which are moved to their joints and painted in the order of
  // beastParts. Raising the whole by standing(it) lets callers give the line the cat stands on as
  // y.
  const it = beasts.cat!;
  const art = drawBeast(it);
  const at = joints(it);
  return g(x, y, g(0, -standing(it), beastParts.map((part) => g(at[part][0], at[part][1], art[part])).join('')), 0, size);
}
/**
 * Three layers: the sofa, then the cat, then the yellow cushion, which has to come last to lie in
 * front of the cat.
 */
const sofa = (x: number, y: number): string =>
  g(x, y, rect(-130, -118, 250, 100, '#5fa39a', 24) + rect(-118, -72, 226, 46, '#86c4b8', 14) + rect(86, -86, 38, 82, '#4f8f88', 16)) +
  cat(x + 44, y - 108, 0.74) +
  g(x, y, rect(-40, -106, 52, 46, '#ffe08a', 10));
const shelf = (x: number, y: number): string =>
  rect(x - 120, y - 150, 240, 12, '#a8683a', 4) +
  rect(x - 120, y - 64, 240, 12, '#a8683a', 4) +
  [-84, -28, 28, 84].map((dx, i) => pot(x + dx, y - 150, ['#6fb6e8', '#e0795c', '#6fbf4f', '#ffd98a'][i]!, 0.62)).join('') +
  [-70, 0, 70].map((dx, i) => pot(x + dx, y - 64, ['#e8f0fb', '#b89ae0', '#e89a5c'][i]!, 0.7)).join('') +
  cat(x + 20, y + 8, 0.7);
/**
 * The plants stand 62 apart, and odd ones sit 14 lower. The pot follows its plant so that it
 * covers the lower end of the stem.
 */
const flowers = (x: number, y: number): string =>
  ['tulip', 'sunflower', 'hibiscus', 'tulip']
    .map((name, i) => icon(name, x - 130 + i * 62, y - 112 + (i % 2) * 14, 58) + rect(x - 120 + i * 62, y - 58 + (i % 2) * 14, 38, 36, '#d2704a', 6))
    .join('') + cat(x + 10, y + 20, 0.7);
const umbrellas = (x: number, y: number): string =>
  g(x - 70, y - 20, umbrella('#38a8a0'), -14, 0.74) + g(x + 46, y - 6, umbrella('#ffb03a'), 12, 0.74) + cat(x - 8, y + 24, 0.7);

interface Place {
  wall: string;
  /**
   * Also the source of the lighter skirting line and the darker joints between the boards.
   */
  floor: string;
  /**
   * Finished SVG in the coordinates of the whole room. It is painted last, in front of wall, floor
   * and window.
   */
  stands: string;
  /** The neighbour who listens at the window. */
  gossip: string;
  feels: Feeling;
}
/**
 * Counts the rooms so that their clip paths get different ids, listens0 to listens3. With one
 * shared id, rooms placed in the same document would all refer to the first window.
 */
let windows = 0;
function room({ wall, floor, stands, gossip, feels }: Place): Drawing {
  const id = `listens${windows++}`;
  // Top left corner of the window frame, at 1084, 142. The glass lies 12 further in and measures
  // 126 by 152.
  const [x, y] = [MIDDLE + 364, 142];
  // The cool tint ends in a slanted edge from x 638 at the top to x 802 at the bottom, which
  // crosses the middle of the room at half height. The neighbour is placed at y + 266, below the
  // glass that ends at y + 164, so the clip path leaves just the upper part visible. The window
  // bar and sill come after the neighbour and thus stand in front. Remainders such as (i * 37) %
  // 108 scatter the raindrops without random numbers.
  return drawn(
    WIDTH,
    HEIGHT,
    rect(0, 0, WIDTH, 420, wall) +
      many(21, (i) => path(`M${MIDDLE} 300L${i * 140 - 720} -40h70Z`, '#ffffff', 'opacity=".2"')) +
      path(`M0 0H${MIDDLE - 82}L${MIDDLE + 82} 576H0Z`, '#8fbfe8', 'opacity=".32"') +
      rect(0, 404, WIDTH, 180, floor) +
      rect(0, 398, WIDTH, 9, light(floor, 0.8)) +
      [430, 462, 506].map((line) => rect(0, line, WIDTH, 3, dark(floor, 0.1))).join('') +
      many(9, (i) => rect(60 + i * 170, 407 + (i % 2) * 55, 3, 46, dark(floor, 0.1))) +
      rect(x, y, 150, 176, '#fff6ec', 10) +
      `<clipPath id="${id}">${rect(x + 12, y + 12, 126, 152, '#000', 4)}</clipPath><g clip-path="url(#${id})">` +
      rect(x + 12, y + 12, 126, 152, '#7a86b8') +
      many(6, (i) => line(`M${x + 24 + ((i * 37) % 108)} ${y + 28 + ((i * 43) % 100)}l-6 18`, '#c8dcf4', 3)) +
      `${g(x + 82, y + 266, who(cast[gossip]!, { armF: [150, 20], armB: [150, 20], head: -7 }, feels), 0, '-0.8 0.8')}</g>` +
      rect(x + 70, y + 12, 6, 152, '#fff6ec') +
      rect(x - 8, y + 170, 166, 14, '#f4dccb', 5) +
      stands,
  );
}
/**
 * The foot of the furniture, at 254, 440, well inside the player's half. It is spread into the x
 * and y of the four furniture functions.
 */
const corner = [MIDDLE - 466, 440] as const;

// ——— weather over the woman's head

const fluffy = (color: string): string =>
  [
    [-44, 6, 24],
    [-18, -12, 30],
    [18, -14, 32],
    [46, 4, 26],
    [2, 8, 34],
  ]
    .map(([x, y, r]) => oval(x!, y! + 4, r!, r! * 0.8, dark(color, 0.24)) + oval(x!, y!, r! - 3, r! * 0.74, color))
    .join('') + oval(-20, -20, 12, 6, light(color, 0.4));
/**
 * What falls is painted before the cloud, which hides the upper ends of drops and lightning.
 */
const weather = (color: string, falls: string): Drawing => drawn(150, 140, g(75, 50, falls + fluffy(color)));
const drops = many(7, (i) => line(`M${-46 + i * 15} ${38 + (i % 3) * 13}l-4 13`, '#6fc4f0', 4.5));
const frost = many(6, (i) => g(-44 + i * 18, 44 + (i % 3) * 14, line('M0-6V6M-5-3L5 3M-5 3L5-3', '#bfe6ff', 3)));
const lightning = path('M-6 22H14L4 44H18L-12 82L-2 52H-16Z', C.sun) + path('M-2 26H8L-1 47H9L-4 66L2 48H-8Z', '#fff0b0');

// ——— effects of an answer

/** Draws words on a burst of their colour, like a shout. */
const shout = (words: string, color: string, size = 34): Drawing =>
  drawn(
    220,
    96,
    g(
      110,
      48,
      path(
        Array.from({ length: 24 }, (_, i) => {
          // Twenty-four points, 15 degrees apart, alternate between full reach and 0.8 of it,
          // which gives twelve spikes. The outline starts "M106.0 0.0L81.9 9.5".
          const [far, turn] = [i % 2 ? 0.8 : 1, (Math.PI * i) / 12];
          return `${i ? 'L' : 'M'}${(106 * far * Math.cos(turn)).toFixed(1)} ${(46 * far * Math.sin(turn)).toFixed(1)}`;
        }).join('') + 'Z',
        color,
      ) + text(0, size * 0.36, words, size, '#fff'),
      -4,
    ),
  );
/**
 * The dark plate ends at y 170 and the coloured one at 162, so 8 units show below as a thick edge.
 * The x of the icon is (420 - 88) / 2, which centres it above the words.
 */
const result = (words: string, color: string, what: string): Drawing =>
  drawn(
    420,
    190,
    rect(10, 62, 400, 118, C.shade, 30, 'opacity=".25"') +
      rect(10, 52, 400, 118, dark(color, 0.2), 30) +
      rect(10, 50, 400, 112, color, 30) +
      rect(18, 58, 384, 96, 'none', 24, 'stroke="#fff" stroke-width="3" opacity=".7"') +
      icon(what, 166, -6, 88) +
      text(210, 134, words, 46, '#fff'),
  );
/** Draws a woman's head for her panel in the quarrel, with a plain expression. */
const head = (person: string, feels: Feeling): Drawing =>
  drawn(
    116,
    116,
    `<clipPath id="cross${person}">${rect(0, 0, 116, 116, '#000', 24)}</clipPath><g clip-path="url(#cross${person})">` +
      rect(0, 0, 116, 116, '#ffe0b8') +
      `${g(50, 172, who(cast[person]!, {}, feels), 0, 0.72)}</g>`,
  );
const name = (words: string): Drawing => drawn(66, 30, text(33, 24, words, 24, C.ink));

/**
 * The names used for gossip and head are keys of cast, so renaming a person there has to be
 * repeated here. The woman's number also matches the pictures 4, 11 and 18 of the puzzle art.
 */
export default {
  '2d/ui/loversQuarrel/bg1': room({ wall: '#ffc4cf', floor: '#e29a94', stands: sofa(...corner), gossip: 'Toilet', feels: 'shocked' }),
  '2d/ui/loversQuarrel/bg2': room({ wall: '#d8cbf0', floor: '#a98fc0', stands: shelf(...corner), gossip: 'NPCHotel', feels: 'aside' }),
  '2d/ui/loversQuarrel/bg3': room({ wall: '#cdebc0', floor: '#94b878', stands: flowers(...corner), gossip: 'NPCRecycleWife', feels: 'shocked' }),
  '2d/ui/loversQuarrel/bg4': room({ wall: '#bfe4ea', floor: '#7fb0b8', stands: umbrellas(...corner), gossip: 'NPCNoodles', feels: 'aside' }),
  cloud4: weather('#8fa6d0', frost),
  cloud11: weather('#6f6f9e', lightning + drops),
  cloud18: weather('#7a90b8', drops),
  head4: head('NPCqiaoqiyue', 'appraising'),
  head11: head('NPCTingEr', 'pout'),
  head18: head('NPCGuDaVuz', 'furious'),
  name4: name('七月'),
  name11: name('婷儿'),
  name18: name('雨烟'),
  state1: shout('说对了', C.leaf),
  state2: shout('说错了', C.tomato),
  state3: shout('不算数', C.ink2),
  /** Lightning that strikes the player. */
  strike: drawn(120, 190, path('M66 4H110L74 74H104L22 186L50 100H14Z', '#dd9322') + path('M70 10H100L66 80H92L36 160L60 94H24Z', C.sun)),
  /** Shown when the player's words hurt the other person. */
  hit: drawn(
    140,
    140,
    g(
      70,
      70,
      many(10, (i) => g(0, 0, rect(-4, -66, 8, 26, i % 2 ? C.sun : '#fff', 4), i * 36)),
    ),
  ),
  /** Shown when the player's words soften the other person. */
  thaw: drawn(
    150,
    130,
    [
      [46, 84, 1.5, C.mood],
      [96, 56, 2, '#ff9fb6'],
      [66, 30, 1, C.mood],
    ]
      .map(([x, y, size, color]) => g(Number(x), Number(y), path('M0 12C-22-4-13-18 0-8C13-18 22-4 0 12Z', String(color)), 0, Number(size)))
      .join(''),
  ),
  result1: result('哄好了', C.leaf, 'sun'),
  result2: result('越哄越气', C.tomato, 'cloud-with-lightning-and-rain'),
  result3: result('背对背吃面', C.plate, 'steaming-bowl'),
} satisfies Record<string, Drawing>;
