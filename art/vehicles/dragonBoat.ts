/*
 * Draws a dragon boat in separately placed parts and several small boats as single pictures. A
 * part's `svg` is drawn around its own origin, and its `at` says where that origin goes, with y
 * counted upwards although y in the drawing itself grows downwards. The small boats are finished
 * strings, closed by a waterline that is painted last, over the hull. The head with its tongue and
 * whiskers is also joined into one picture of the face.
 */
import { birdParts, birds } from '../animals/birds';
import { dark, g, line, many, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { thing } from '../things/thing';

const RED = '#d9382f';
/**
 * The names depend on the order of the array. The tail and the shade under the head use a green of
 * their own, so changing `SCALES` recolours only the top of the head.
 */
const [SCALES, DEEP, BELLY] = ['#5fb653', '#3f8a3c', '#8fcf5a'];
/**
 * Comes from the shared tokens, so a change there also recolours the hull's stripe, the horns, the
 * whiskers and the knob of the door boat.
 */
const GOLD = C.sun;
/**
 * Used for waterlines only. The drops have a slightly darker blue of their own.
 */
const FOAM = '#e8f8ff';

/** Draws the white line where something touches the water. `x`: its left end. */
const waterline = (x: number, y: number, width: number, w: number): string =>
  line(`M${x} ${y}q13-8 26 0${'t26 0'.repeat(Math.round(width / 26) - 1)}`, FOAM, w);
/**
 * Draws a splash of five drops around x, y, scaled by `k`. Each row holds an offset and a turn,
 * and the turns grow from -50 to 56 so that the tips fan outwards from the middle. `i % 3` varies
 * the sizes: 0.8, 1.1, 1.4, 0.8, 1.1. As `k` scales the whole group, it spreads the drops as well
 * as enlarging them.
 */
const drops = (x: number, y: number, k: number): string =>
  g(
    x,
    y,
    [
      [-24, -8, -50],
      [-12, -20, -24],
      [3, -26, 4],
      [17, -18, 28],
      [27, -6, 56],
    ]
      .map(([dx, dy, turn], i) => g(dx!, dy!, path('M0-9Q8 3 0 8Q-8 3 0-9Z', '#d8f4ff'), turn, 0.8 + (i % 3) * 0.3))
      .join(''),
    0,
    k,
  );

/**
 * The dragon boat, driving to the right, in parts that can move. `at`: the point from which a part hangs, counted from the middle of the boat at the
 * water.
 */
export const dragonBoat = {
  tail: {
    at: [-246, 46] as const,
    svg: g(
      246,
      46,
      path('M-254-40Q-322-70-314-132Q-292-118-284-140Q-272-116-250-122Q-262-90-232-50Z', '#4fa34a') +
        path('M-262-48Q-306-76-302-112Q-288-84-246-56Z', BELLY),
    ),
  },
  hull: {
    at: [0, 0] as const,
    svg:
      oval(0, 44, 290, 20, '#1d5f98', 'opacity=".4"') +
      path('M-262-44Q-150 6 60 4Q206 2 268-62Q262 34 180 50H-166Q-236 40-262-44Z', dark(RED, 0.25)) +
      path('M-262-50Q-150 0 60-2Q206-4 268-68Q260 24 180 40H-166Q-236 32-262-50Z', RED) +
      many(13, (i) => path(`M${-178 + i * 28} 6q14-13 28 0q-14 20-28 0Z`, i % 2 ? GOLD : '#ffe08a')) +
      line('M-254-48Q-150 2 60 0Q206-2 264-64', GOLD, 8),
  },
  head: {
    at: [260, 12] as const,
    svg: g(
      40,
      -100,
      path('M-64 40L22 54Q22 92-30 134L-90 106Z', DEEP) +
        many(3, (i) => line(`M${-44 + i * 4} ${72 + i * 15}q26 6 50-${6 + i * 3}`, BELLY, 5)) +
        path('M-60 62Q-78-14-28-52Q20-84 66-54L120-34Q148-24 140 0L128 16Q96 30 60 24Q32 34 22 66Z', dark('#4fa34a', 0.15)) +
        path('M-60 58Q-78-18-28-56Q20-88 66-58L118-38Q146-28 138-4Q100 4 64 4Q28 10 18 62Z', SCALES) +
        path('M48 8Q92 12 134 0L120 22Q88 34 52 24Z', '#a8231f') +
        [60, 80, 100, 118].map((x) => path(`M${x} 4l6 11l6-12Z`, '#fff')).join('') +
        oval(20, -42, 21, 24, '#fff') +
        oval(62, -44, 18, 21, '#fff') +
        oval(28, -38, 10, 13, C.ink) +
        oval(69, -40, 9, 12, C.ink) +
        oval(31, -43, 3.5, 4, '#fff') +
        oval(72, -45, 3, 3.5, '#fff') +
        line('M-4-68Q14-80 34-72M54-72Q70-78 84-66', GOLD, 8) +
        path('M-18-58Q-44-104-24-128Q-20-100 2-96Q-8-78 4-66Z', GOLD) +
        path('M30-76Q20-112 42-130Q42-106 58-96Q46-86 50-74Z', GOLD) +
        oval(124, -26, 5, 4, '#2f7d28') +
        path('M-56 52Q-92 36-96 2Q-78 8-74-14Q-64 0-52-6Z', '#ff9f3d') +
        path('M-50 16Q-78-4-74-34Q-62-22-54-40Q-46-26-36-30Z', GOLD) +
        oval(-4, -4, 15, 10, '#ff8d80', 'opacity=".5"'),
    ),
  },
  /** The `at` of the tongue counts from the dragon's head. */
  tongue: {
    at: [102, 82] as const,
    svg:
      path('M-2-2Q34-12 60 14Q46 32 28 14Q14 14-2-2Z', '#ff8d80') +
      line('M8 2Q30 0 44 14', '#f0706a', 3) +
      path('M56 6Q54 20 59 25Q65 20 56 6Z', '#bfe6ff'),
  },
  whiskers: { at: [160, 108] as const, svg: line('M6 0Q42 4 46 34M0 10Q26 30 20 52', GOLD, 5) },
  rod: { at: [138, 60] as const, svg: line('M0 0Q70-206 384-176', '#8a5a3c', 6) },
  /** The bait that hangs from the rod. */
  bait: {
    at: [522, 236] as const,
    svg:
      line('M0 0V92', '#fff', 2.5) +
      oval(0, 122, 62, 56, '#fff3b0', 'opacity=".28"') +
      oval(0, 122, 48, 44, '#fff3b0', 'opacity=".3"') +
      line('M-36 100q-8-8 0-16M36 100q8-8 0-16', '#fff', 4, 'opacity=".8"') +
      thing('zongzi', 0, 124, 84, 8),
  },
  wave: { at: [0, 0] as const, svg: waterline(-300, 48, 624, 6) + drops(-150, 50, 0.8) + drops(130, 52, 0.8) },
  spray: { at: [262, -46] as const, svg: drops(-14, 2, 1.25) + drops(20, 4, 0.9) },
};
/**
 * Follows the keys of the object above, so a new part joins the type by itself. This works because
 * `dragonBoat` has no wider type written on it, such as a record with string keys.
 */
export type DragonBoatPart = keyof typeof dragonBoat;

/**
 * Puts a swimming bird together in one string. `name` must be a key of `birds`, because the `!`
 * turns off the check for a missing entry. The tub's waterline starts at -222 so that it also runs
 * under the last chick at -198.
 */
const duckling = (name: string, x: number, k: number): string => {
  const { trunk, head, wing } = birdParts(birds[name]!);
  // The wing comes last, to lie over the trunk. `k` scales the offsets too: at 0.5 the head sits
  // 13 to the right of the trunk's origin and 11 above it.
  return g(x, 4, trunk + g(26, -22, head) + g(-6, -6, wing), 0, k);
};

/** Boats of the neighbours, driving to the right. The origin is the middle of the boat at the water. */
export const vessels: Record<string, string> = {
  // The washtub in which 鲁伯, the fisherman, goes to sea. A duck swims behind it
  boatTub:
    oval(0, 22, 84, 13, '#1d5f98', 'opacity=".4"') +
    path('M-70-26H70L58 22Q0 36-58 22Z', '#a9764a') +
    path('M-70-26H70L68-14H-68Z', '#c98d52') +
    line('M-66 0Q0 14 66 0', '#5b6c9c', 5) +
    line('M-40-14V20M-14-14V26M14-14V26M40-14V20', '#8a5a3c', 2.5) +
    duckling('duck', -118, 0.5) +
    duckling('chick', -164, 0.62) +
    duckling('chick', -198, 0.62) +
    waterline(-222, 26, 312, 4),
  boatBath:
    oval(0, 24, 100, 14, '#1d5f98', 'opacity=".4"') +
    path('M-88-34H90Q92 10 58 26H-52Q-84 16-88-34Z', '#cfdcec') +
    path('M-88-34H90Q90 0 62 14H-50Q-80 6-88-34Z', '#ffffff') +
    rect(-96, -40, 194, 12, '#e8f0fa', 6) +
    [-62, -40, -20, 48, 68].map((x, i) => oval(x, -44 - (i % 2) * 7, 13, 12, '#ffffff') + oval(x - 4, -48 - (i % 2) * 7, 4, 3, '#bfe6f7')).join('') +
    line('M84-40V-62H70V-52', '#9aa8c4', 6) +
    waterline(-112, 28, 234, 4),
  boatDoor:
    oval(0, 16, 112, 11, '#1d5f98', 'opacity=".4"') +
    path('M-104-8H98L112 12H-92Z', '#b5332f') +
    path('M-92 12H112V22H-92Z', '#8a2432') +
    line('M-70-3H-8L2 7H-58ZM14-3H76L86 7H24Z', '#e0604a', 3) +
    oval(92, 3, 5, 4, GOLD) +
    waterline(-116, 24, 234, 4),
  boatPot:
    oval(0, 26, 92, 13, '#1d5f98', 'opacity=".4"') +
    path('M-78-36H78Q76 20 34 30H-34Q-76 20-78-36Z', '#4a4668') +
    path('M-78-36H78Q77-6 62 10Q0 20-62 10Q-77-6-78-36Z', '#625e88') +
    rect(-86, -44, 172, 12, '#7a769e', 6) +
    line('M-84-22H-98V-6H-82M84-22H98V-6H82', '#7a769e', 7) +
    thing('scallion', 46, -48, 26, 30) +
    line('M-56-52q8-9 0-18M-40-54q8-9 0-18', '#ffffff', 4, 'opacity=".6"') +
    waterline(-110, 30, 234, 4),
};
/**
 * Places a part whose `at` counts from the head. `at` counts upwards and SVG downwards, so y
 * changes its sign: the tongue's [102, 82] lands at 102 -82. The head's own `at` is not added, so
 * the face keeps the head's origin.
 */
const onHead = ({ at: [x, y], svg }: { at: readonly [number, number]; svg: string }): string => g(x, -y, svg);
/** The dragon's head alone. */
export const dragonFace = dragonBoat.head.svg + onHead(dragonBoat.tongue) + onHead(dragonBoat.whiskers);
