import * as city from '../gen/city';
import { lesson } from '../gen/lesson';
import { type Face, type Look, type Pose, person } from '../gen/person';
import { dark, g, light, line, oval, path, pick, rect, rng, text } from '../gen/svg';
import { cast } from '../people/cast';
import { wardrobe } from '../people/wardrobe';
import { type Drawing, drawn } from '../picture';

/** Draws a brick seen from the front and a little from above. */
const brick = (color: string, mark = ''): Drawing =>
  drawn(34, 18, rect(0, 0, 34, 18, dark(color, 0.28), 3) + rect(0, 0, 34, 15, color, 3) + rect(0, 0, 34, 5, light(color, 0.35), 2.5) + mark);

const bricks = {
  brick1: brick('#d9694f', [9, 21].map((x) => rect(x, 7.5, 4, 4, '#b9523c', 2)).join('')),
  brick2: brick('#a3aabb', rect(15, 5, 3, 10, '#848da3', 1)),
  brick3: brick('#3f9fc0', path('M17 6L22 10L17 14L12 10Z', '#d8f0f6')),
};

// ——— the site, 1640 wide; the fence is 96 above the middle

const WIDTH = 1640;
const HEIGHT = 900;
/** Converts a height on the stage to y in the picture, which counts downward. */
const at = (y: number): number => HEIGHT / 2 - y;
const FENCE = 96;
const PIT = -196;

const sand = '#ecca94';
const plank = '#dca05f';

interface Weather {
  /** Colours of the sky: at the top, and above the roofs. */
  sky: [string, string];
  sand: string;
  /** Colour of the towers in the distance. */
  far: string;
  slogans: [string, string, string];
  /** Height of the line that the flood left on every wall. */
  flood?: number;
}
const fair: Weather = { sky: ['#8fd6f5', '#d8f1f4'], sand, far: '#a7d3e6', slogans: ['安全第一', '人等砖 砖不等人', '戴好安全帽'] };
const afterFlood: Weather = {
  sky: ['#b3c8d8', '#efe3c8'],
  sand: '#cfa97c',
  far: '#b4c4cc',
  slogans: ['水退了', '一块砖 一个家', '重建永兴'],
  flood: 74,
};

/** Draws a way of boards on the sand, between the belts and the baskets. */
function boards(y: number, from: number, to: number): string {
  let s = rect(from, y - 16, to - from, 38, dark(plank, 0.22), 5) + rect(from, y - 20, to - from, 36, plank, 5);
  for (let x = from + 118; x < to - 30; x += 126) s += line(`M${x} ${y - 18}L${x - 6} ${y + 14}`, dark(plank, 0.2), 2.5);
  s += rect(from + 6, y - 17, to - from - 12, 3, light(plank, 0.4), 1.5, 'opacity=".6"');
  return s;
}
/** Draws hollows in the sand; after rain they hold water. */
const hollows = (ground: string, wet: boolean): string =>
  Array.from({ length: 11 }, (_, i) => {
    const [x, y] = [90 + i * 146, i % 2 ? -155 + ((i * 17) % 22) : 60 + ((i * 13) % 18)];
    const width = 34 + (i % 3) * 14;
    return oval(x, at(y), width, 6, dark(ground, 0.09)) + (wet && i % 3 === 0 ? oval(x, at(y), width - 4, 4.5, '#b9d3dc') : '');
  }).join('');

/** The pit for bricks that are thrown away. */
const pit = (() => {
  const top = at(PIT);
  let s = rect(0, top - 4, WIDTH, 12, '#4a3a50') + rect(0, top, WIDTH, HEIGHT - top, '#b98a5c') + rect(0, top + 6, WIDTH, 26, '#8f6547');
  for (let x = -10; x < WIDTH; x += 44) s += path(`M${x} ${top + 8}l12-12h20l-12 12Z`, '#ffc53a');
  const r = rng(5);
  for (let i = 0; i < 46; i++)
    s += g(r() * WIDTH, top + 46 + r() * r() * 190, rect(-11, -5, 22, 10, pick(r, ['#c9644f', '#b3583f', '#9aa0ad']), 2), r() * 70 - 35);
  return s;
})();

const scenery = ({ sky: [high, low], sand: ground, far, slogans, flood = 0 }: Weather): Drawing => {
  const line = at(FENCE);
  return drawn(
    WIDTH,
    HEIGHT,
    `<linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="${high}"/><stop offset="1" stop-color="${low}"/></linearGradient>` +
      rect(0, 0, WIDTH, line + 10, 'url(#sky)') +
      city.cloud(230, 120) +
      city.cloud(690, 70, 1.2) +
      city.cloud(1150, 150) +
      city.cloud(1500, 60, 0.9) +
      g(-20, line, city.skyline(WIDTH + 40, 21, far, '#e8f6f8', 270)) +
      g(1120, line + 4, city.site(330, 4, 0.8)) +
      g(470, line + 4, city.site(220, 2, 1)) +
      g(1050, line + 4, city.crane(372, 300)) +
      (flood
        ? rect(0, line - flood, WIDTH, flood, '#a8834a', 0, 'opacity=".38"') + rect(0, line - flood, WIDTH, 4, '#8a6a38', 0, 'opacity=".55"')
        : '') +
      rect(0, line, WIDTH, HEIGHT, ground) +
      rect(0, line, WIDTH, 14, dark(ground, 0.12)) +
      g(0, line + 6, city.fence(430, slogans[0])) +
      g(560, line + 6, city.fence(460, slogans[1])) +
      g(1180, line + 6, city.fence(460, slogans[2])) +
      hollows(ground, flood > 0) +
      boards(at(12), 130, 1510) +
      boards(at(-112), 130, 1510) +
      pit,
  );
};

/** Draws the machine that makes bricks, with its belt to the right or to the left: 250 wide, its foot in the middle of the lower edge. */
const belt = (side: 1 | -1): Drawing =>
  drawn(
    250,
    96,
    g(
      125,
      96,
      oval(4 * side, -3, 122, 12, '#3b2a6b', 'opacity=".2"') +
        g(
          0,
          0,
          [-62, 10, 92].map((x) => rect(x, -22, 9, 20, '#5b6c9c', 2)).join('') +
            rect(-60, -34, 176, 14, '#45405f', 7) +
            rect(-60, -38, 176, 12, '#6d6890', 6) +
            Array.from({ length: 8 }, (_, i) => oval(-50 + i * 22, -26, 4.5, 4.5, '#c9c6dc')).join('') +
            rect(-122, -92, 70, 90, dark('#ffc53a', 0.22), 9) +
            rect(-122, -94, 70, 84, '#ffc53a', 9) +
            rect(-122, -94, 70, 12, light('#ffc53a', 0.5), 6) +
            rect(-66, -54, 16, 24, '#45405f', 4) +
            oval(-98, -62, 9, 9, '#4fc07a') +
            rect(-115, -43, 46, 24, '#fffaf0', 4),
          0,
          `${side} 1`,
        ) +
        text(-92 * side, -24, '砖机', 20, '#5c3510'),
    ),
  );

const steel = '#5b6c9c';
const hurry = '#e8762f';
/**
 * Draws the back of the crane's basket. Back and front are two pictures, so that bricks can lie between them. 150 wide; `rope`: length of the rope
 * above it.
 */
const basketBack = (color: string, rope: number): Drawing =>
  drawn(
    150,
    96,
    g(
      75,
      96,
      oval(6, 4, 74, 12, '#3b2a6b', 'opacity=".2"') +
        line('M-66-14L0-96L66-14', '#5d5577', 3.5) +
        line(`M0-96V${-96 - rope}`, '#5d5577', 4) +
        path('M-9-108H9V-92Q0-80-9-92Z', '#ffc53a') +
        rect(-72, -34, 144, 32, dark(color, 0.42), 6) +
        rect(-66, -28, 132, 20, dark(color, 0.55), 4),
    ),
    [10, rope, 10, 12],
  );
const basketFront = (color: string): Drawing =>
  drawn(
    150,
    30,
    rect(1, 4, 148, 26, dark(color, 0.24), 7) +
      rect(1, 2, 148, 22, color, 7) +
      rect(6, 5, 138, 3, light(color, 0.5), 1.5) +
      [28, 75, 122].map((x) => rect(x - 3, 3, 6, 22, dark(color, 0.14), 2)).join(''),
  );
/** A ring on the ground around a basket or a belt: the player can reach it from inside the ring. */
const reach = drawn(
  240,
  112,
  oval(120, 56, 117, 53, '#fffaf0', 'opacity=".22"') + oval(120, 56, 116, 52, 'none', 'stroke="#fffaf0" stroke-width="4" stroke-dasharray="16 9"'),
);
/** Length of the rope above a basket: more than any screen is high. */
const ROPE = 800;

// ——— the job explained in three pictures

const reds = (count: number, x: number, y: number): string =>
  Array.from({ length: count }, (_, i) => g(x - 17, y - 18 - i * 16, bricks.brick1.svg)).join('');
const carrying: Pose = { armF: [50, 46], armB: [44, 50], torso: -5 };
const outdoors = (n: number, says: string, scene: string): string =>
  lesson(n, says, rect(0, 0, 240, 300, '#bfe6f7') + rect(0, 178, 240, 70, sand) + scene);

/** Explains the job in three pictures, with the player's own figure. */
function explain(player: 'role' | 'role2'): Drawing {
  const worker = (x: number, pose: Pose, face: Face, side: 1 | -1 = 1): string =>
    g(x, 214, person({ ...cast[player], ...wardrobe.normal3 } as Look, pose, face), 0, `${0.56 * side} 0.56`);
  const fetching = g(14, 124, belt(1).svg, 0, 0.82) + reds(1, 168, 174) + reds(1, 138, 174) + worker(196, { armB: [58, 30] }, 'smile', -1);
  const hanging = (color: string) =>
    g(104, 118, basketBack(color, 90).svg, 0, 0.84) + reds(2, 166, 202) + g(104, 184, basketFront(color).svg, 0, 0.84);
  const bringing = hanging(steel) + worker(58, carrying, 'happy') + reds(3, 92, 168);
  const hurrying = hanging(hurry) + worker(48, { ...carrying, torso: 8, legF: [30, -8], legB: [-26, -30] }, 'wow') + reds(3, 90, 170);
  return drawn(
    752,
    300,
    outdoors(1, '点哪儿走哪儿, 去拿砖', fetching) + outdoors(2, '看牌子, 送进吊篮', bringing) + outdoors(3, '橙色是急篮, 钱翻倍', hurrying),
  );
}

/** Pictures of the building site where the player carries bricks: `game/bricks/<name>`. */
export default {
  ground: scenery(fair),
  groundFlooded: scenery(afterFlood),
  belt: belt(1),
  beltLeft: belt(-1),
  basketBack: basketBack(steel, ROPE),
  basketFront: basketFront(steel),
  hurriedBack: basketBack(hurry, ROPE),
  hurriedFront: basketFront(hurry),
  reach,
  ...bricks,
  explain: explain('role'),
  explain2: explain('role2'),
} satisfies Record<string, Drawing>;
