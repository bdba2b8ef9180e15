import { person } from '../gen/person';
import { dark, g, halo, lightDefs, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { centred, type Drawing, drawn } from '../picture';

const WIDE = 1440;
const HIGH = 576;
/** Converts x on a screen of 1024 to x in this wider picture. */
const at = (x: number): number => WIDE / 2 - 512 + x;
const cut = (id: string, x: number, y: number, w: number, h: number, svg: string, r = 0): string =>
  `<clipPath id="${id}">${rect(x, y, w, h, '#000', r)}</clipPath><g clip-path="url(#${id})">${svg}</g>`;

// ——— the club room

const FLOOR = 400;
const BEAM = '#583428';
const walls =
  rect(0, 0, WIDE, FLOOR, '#8a5a44') +
  many(18, (i) => rect(i * 82, 0, 78, FLOOR, i % 2 ? '#8f5f48' : '#865640')) +
  rect(0, 0, WIDE, 58, '#6b4234') +
  rect(0, 56, WIDE, 8, BEAM) +
  rect(0, FLOOR, WIDE, 180, '#c89468') +
  many(5, (i) => rect(0, FLOOR + i * 38, WIDE, 3, '#b07d54')) +
  rect(0, FLOOR - 6, WIDE, 12, BEAM);
const lantern = (x: number, y: number): string =>
  halo(x, y + 20, 120, 100, 0.8) +
  g(
    x,
    y,
    line('M0-60V0', '#43261f', 3) +
      rect(-15, -5, 30, 8, '#7a3a2a', 3) +
      path('M-28 4Q-38 28-28 52H28Q38 28 28 4Z', '#e8492f') +
      path('M-11 4Q-17 28-11 52H4Q0 28 4 4Z', '#ff8a5a') +
      rect(-15, 50, 30, 7, '#7a3a2a', 3) +
      line('M-5 58v14M0 58v18M5 58v14', C.sun, 3),
  );
const scroll = (x: number, above: string, below: string): string =>
  g(
    x,
    66,
    rect(-44, -4, 88, 10, '#43261f', 5) +
      rect(-37, 4, 74, 150, '#fff4dc') +
      rect(-31, 10, 62, 138, '#fffaf0') +
      text(0, 62, above, 42, '#33304a') +
      text(0, 114, below, 42, '#33304a') +
      rect(12, 126, 14, 14, '#c8392b', 2) +
      rect(-44, 150, 88, 10, '#43261f', 5),
  );
/** Draws shelves for the club. */
const shelf = (x: number): string =>
  g(
    x,
    150,
    many(2, (row) => rect(0, row * 92 + 60, 190, 12, '#6b4234', 3) + rect(0, row * 92 + 60, 190, 4, '#a9714a', 2)) +
      [18, 58, 104, 150]
        .map((left, i) => rect(left, 60 - 30 - (i % 2) * 8, 26, 30 + (i % 2) * 8, ['#4fae7a', '#d8b078', '#5b6c9c', '#c8422f'][i]!, 4))
        .join('') +
      [14, 70, 126]
        .map((left, i) => oval(left + 18, 138, 19, 14, ['#f7e3bd', '#e8d2f0', '#f7e3bd'][i]!) + oval(left + 18, 132, 13, 5, '#a9714a'))
        .join(''),
  );
const WIFE = { ...cast.p17!, hairStyle: 'curls', hair: '#8a3f2a', topStyle: 'apron', top: '#4fae7a', under: '#fff3dc' } as const;
/** Draws the window of the club. Behind it the wife of 王老板, a player, looks for her husband. */
const window = (x: number, y: number): string =>
  rect(x - 10, y - 8, 176, 166, '#43261f', 8) +
  rect(x, y, 156, 146, '#9ad6ee', 4) +
  cut(
    'pane',
    x,
    y,
    156,
    146,
    rect(x, y + 96, 156, 60, '#a4d86e') +
      g(x + 94, y + 228, `<g transform="scale(-1 1)">${person(WIFE, { armB: [30, 20], armF: [-30, 130], head: 3 }, 'angry')}</g>`, 0, 0.98),
  ) +
  line(`M${x + 30} ${y}V${y + 146}`, '#43261f', 5) +
  path(`M${x + 60} ${y}h22l-60 146h-22Z`, '#fff', 'opacity=".18"');
const ends = shelf(-30) + shelf(WIDE - 172);

/** `scene/club`, the background of talks in the club. */
export const club: Drawing = {
  width: WIDE,
  height: HIGH,
  svg: lightDefs('day') + walls + ends + scroll(at(708), '聚', '贤') + window(at(838), 76) + lantern(at(222), 92) + lantern(at(610), 84),
};

// ——— the board on its stand, with beaten players around it

const watching = (who: string, x: number, face: 'cry' | 'tired' | 'wow' | 'smile', bLeft = false): string => {
  const one = person(cast[who]!, { armF: [40, 90], head: bLeft ? 4 : 6 }, face);
  return g(at(x), 404, bLeft ? `<g transform="scale(-1 1)">${one}</g>` : one, 0, 0.8);
};
const stand =
  rect(at(512) - 266, 4, 532, 572, dark('#8f5f45', 0.2), 18) +
  rect(at(512) - 260, 4, 520, 560, '#a9714a', 16) +
  line(`M${at(262)} 570V20M${at(762)} 570V20`, '#7a4a2e', 16);

// ——— the bench on which the player sets up boards

const SHAVINGS = [
  [40, 560],
  [150, 470],
  [220, 556],
  [852, 470],
  [800, 560],
  [986, 470],
  [-120, 520],
  [1130, 540],
] as const;
const bench =
  rect(0, 0, WIDE, HIGH, '#f6dcb4') +
  many(13, (i) => rect(i * 118, 0, 114, 430, i % 2 ? '#f3d5a8' : '#f7dfb9')) +
  path(`M${at(0)} 0H${at(300)}L${at(120)} 430H${at(-140)}Z`, '#fff3d0', 'opacity=".45"') +
  rect(0, 424, WIDE, 160, '#c98f5c') +
  rect(0, 424, WIDE, 10, '#a8683a') +
  SHAVINGS.map(([x, y], i) => line(`M${at(x)} ${y}c14-16 30 4 16 12s-22-8-6-16`, i % 2 ? '#f7e3bd' : '#ecc98f', 5)).join('');

const RIVER_WORDS = [
  [81, '楚 河'],
  [351, '汉 界'],
] as const;
/** The river between the two halves of a chessboard, drawn with water. */
const river =
  cut(
    'wet',
    0,
    0,
    432,
    48,
    rect(0, 0, 432, 48, '#7fd0ee') +
      many(4, (i) => line(`M${-28 + i * 9} ${7 + i * 12}${'q14-8 28 0t28 0'.repeat(9)}`, i % 2 ? '#a8e4f6' : '#5fb8de', 3.5)),
  ) + RIVER_WORDS.map(([x, words]) => text(x, 36, words, 30, '#4a9cc4') + text(x, 34, words, 30, '#ffffff')).join('');

/**
 * An elephant in the river, for the rule that the chess piece 象 (elephant) can't cross it. It has two parts; between them its piece is drawn as the
 * face.
 */
const GREY = '#a9a4c4';
const elephantBehind =
  rect(-20, 14, 14, 26, dark(GREY, 0.15), 6) +
  rect(6, 12, 14, 22, dark(GREY, 0.15), 6) +
  [-31, 31].map((x) => oval(x, -6, 17, 22, GREY) + oval(x * 0.97, -4, 10, 15, '#ffb9c4')).join('');
const elephantBefore =
  line('M0 14C2 34 24 36 30 22S44 0 50 8', dark(GREY, 0.2), 12) +
  line('M0 13C2 33 24 35 30 21S44-1 50 7', GREY, 9) +
  oval(-12, -21, 3.4, 4.2, '#43261f') +
  oval(12, -21, 3.4, 4.2, '#43261f') +
  line('M-19-30Q-13-34-8-30M19-30Q13-34 8-30', '#5a5470', 3);

const tray =
  rect(3, 10, 72, 486, C.shade, 14, 'opacity=".25"') +
  rect(3, 3, 72, 486, '#8f5f45', 14) +
  rect(9, 9, 60, 474, dark('#d9a86c', 0.12), 9) +
  many(7, (i) => oval(39, 41 + i * 67, 25, 25, dark('#d9a86c', 0.32)));

// ——— a small board for lists: lines, and dots for the pieces

const SMALL = 10;
const small = ((): Drawing => {
  const to = (i: number) => SMALL * (i + 0.5);
  const [w, h] = [9 * SMALL, 10 * SMALL];
  const lines =
    many(10, (row) => `M${to(0)} ${to(row)}H${to(8)}`) +
    many(9, (column) => `M${to(column)} ${to(0)}V${to(4)}M${to(column)} ${to(5)}V${to(9)}`) +
    [0, 7].map((top) => `M${to(3)} ${to(top)}L${to(5)} ${to(top + 2)}M${to(5)} ${to(top)}L${to(3)} ${to(top + 2)}`).join('');
  return drawn(w + 8, h + 8, rect(0, 0, w + 8, h + 8, '#b98354', 8) + g(4, 4, rect(0, 0, w, h, '#f0cf97', 4) + line(lines, '#a9714a', 1)));
})();
const dot = (color: string): Drawing =>
  centred(12, 14, oval(0, 1, 4.8, 4.8, dark('#d9a86c', 0.25)) + oval(0, 0, 4.8, 4.8, color) + oval(0, 0, 2.1, 2.1, '#f7e3bd'));
const [dotRed, dotBlack] = [dot('#c8392b'), dot('#33304a')];

// ——— the fence with the boards of all players

const fence =
  rect(0, 0, WIDE, 300, '#bfe6f4') +
  rect(0, 250, WIDE, 330, '#a4d86e') +
  many(25, (i) => path(`M${i * 60 + 4} 576V84L${i * 60 + 30} 58L${i * 60 + 56} 84V576Z`, i % 2 ? '#c99a6a' : '#c18f5f')) +
  [150, 480].map((y) => rect(0, y, WIDE, 26, '#a9714a') + rect(0, y, WIDE, 6, '#bd8759')).join('');

/** Draws a small chessboard. Each piece: its column, its row, and whether it is red. */
const laidOut = (pieces: readonly (readonly [column: number, row: number, bRed: 0 | 1])[]): string =>
  small.svg +
  pieces.map(([column, row, bRed]) => g(4 + SMALL * (column + 0.5) - 6, 4 + SMALL * (row + 0.5) - 7, (bRed ? dotRed : dotBlack).svg)).join('');
const TRAPS = [
  laidOut([
    [4, 0, 0],
    [4, 1, 0],
    [6, 2, 0],
    [2, 3, 1],
    [5, 5, 1],
    [7, 6, 1],
    [4, 9, 1],
  ]),
  laidOut([
    [3, 0, 0],
    [5, 0, 0],
    [1, 2, 1],
    [4, 4, 0],
    [6, 7, 1],
    [3, 9, 1],
  ]),
  laidOut([
    [4, 0, 0],
    [2, 2, 0],
    [7, 3, 1],
    [3, 6, 1],
    [5, 8, 1],
    [5, 9, 1],
  ]),
] as const;

/**
 * Size of the pictures of two doors, between which the player chooses: behind one is the player's own bench, behind the other a fence with other
 * people's boards.
 */
const W = 340;
const H = 190;
const hung = (x: number, y: number, k: number, turn: number, board: string): string =>
  g(x, y, line('M-28 0L0-22L28 0', '#a8683a', 2.5) + oval(0, -23, 4, 4, '#7a4a2e') + g(-49, 0, board), turn, k);
const doorOwn =
  cut('own', 0, 0, W, H, g(-at(250), -250, bench) + rect(30, 142, 280, 20, '#a8683a', 5) + rect(30, 142, 280, 7, '#c98f5c', 4), 16) +
  g(118, 42, TRAPS[1], 0, 1) +
  g(262, 118, elephantBehind + oval(0, 0, 23, 23, '#f7e3bd') + text(0, 9, '象', 26, '#33304a') + elephantBefore, 6, 1) +
  g(58, 124, rect(-6, -26, 12, 44, '#e8a13a', 3) + path('M-6-26L0-42L6-26Z', '#f7e3bd') + rect(-6, 12, 12, 8, '#ff8f9f', 3), 30);
const doorOthers =
  cut('others', 0, 0, W, H, g(-at(380), -120, fence), 16) +
  hung(70, 62, 0.86, -4, TRAPS[0]) +
  hung(170, 58, 0.92, 2, TRAPS[1]) +
  hung(272, 64, 0.86, 5, TRAPS[2]);

/** The black wall on which 段老师, the teacher of the chess club, writes names and wipes them off. */
const wall =
  rect(0, 0, WIDE, HIGH, '#8a5a44') +
  many(18, (i) => rect(i * 82, 0, 78, HIGH, i % 2 ? '#8f5f48' : '#865640')) +
  rect(0, 500, WIDE, 80, '#c89468') +
  rect(0, 494, WIDE, 10, BEAM) +
  rect(at(20), 74, 984, 410, '#a9714a', 16) +
  rect(at(32), 86, 960, 386, '#3f5a52', 8) +
  many(7, (i) => line(`M${at(70 + i * 140)} ${150 + ((i * 83) % 250)}q60-14 110 4`, '#ffffff', 16, 'opacity=".05"')) +
  rect(at(420), 476, 180, 12, '#7a4a2e', 4) +
  rect(at(440), 468, 26, 8, '#ffffff', 3) +
  rect(at(474), 469, 18, 7, '#ffd6e2', 3);

/** A stool on wheels, on which a player rolls from one table to the next. */
const stool =
  oval(0, 62, 52, 9, C.shade, 'opacity=".25"') +
  line('M0-10V36M-36 50L0 34L36 50', '#5b6c9c', 8) +
  [-36, 0, 36].map((x) => oval(x, 56, 8, 8, '#33304a')).join('') +
  rect(-46, -26, 92, 18, '#c8422f', 9) +
  rect(-46, -26, 92, 7, '#e8604a', 4);

const mark = (color: string, sign: string): Drawing =>
  centred(
    60,
    60,
    oval(0, 0, 25, 25, color, 'opacity=".35"') + oval(0, 0, 25, 25, 'none', `stroke="${color}" stroke-width="5"`) + line(sign, color, 6),
  );

/** The chess club 聚贤棋社, as `game/chessClub/<name>`. */
export default {
  hall: {
    width: WIDE,
    height: HIGH,
    svg:
      lightDefs('day') +
      walls +
      ends +
      lantern(at(70), 96) +
      lantern(at(950), 96) +
      watching('p4', 206, 'wow') +
      watching('p19', 818, 'smile', true) +
      stand,
  },
  wall: { width: WIDE, height: HIGH, svg: wall },
  bench: { width: WIDE, height: HIGH, svg: bench },
  fence: { width: WIDE, height: HIGH, svg: fence },
  doorOwn: drawn(W, H, doorOwn),
  doorOthers: drawn(W, H, doorOthers),
  table: drawn(
    196,
    214,
    oval(98, 210, 98, 8, C.shade, 'opacity=".25"') +
      rect(3, 6, 190, 202, dark('#a9714a', 0.25), 16) +
      rect(3, 0, 190, 202, '#b98354', 16) +
      rect(10, 7, 176, 188, C.paper, 11),
  ),
  stool: centred(110, 142, stool),
  small,
  dotRed,
  dotBlack,
  river: drawn(432, 48, river),
  tray: drawn(78, 498, tray),
  elephantBehind: centred(110, 92, elephantBehind),
  elephantBefore: centred(110, 92, elephantBefore),
  right: mark(C.leaf, 'M-10 0L-3 8L11-8'),
  wrong: mark(C.tomato, 'M-9-9L9 9M9-9L-9 9'),
  /** The trace of a name that was wiped off. */
  wiped: centred(
    46,
    46,
    oval(0, 0, 20, 20, 'none', 'stroke="#ffffff" stroke-width="2.5" stroke-dasharray="5 6" opacity=".4"') +
      line('M-13 4Q0-8 13-2', '#ffffff', 9, 'opacity=".16"'),
  ),
} satisfies Record<string, Drawing>;
