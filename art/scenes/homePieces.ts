/*
 * Holds the furniture of a house as finished SVG strings, built once when the module loads. Small
 * helpers draw single parts, makers such as `bed`, `sofa`, `table` and `cupboard` join them into a
 * front view and often a side view, and `homePieces` collects the results by name. `coverings`
 * holds repeating tiles, which also become framed samples in that record. Since the record is
 * filled during loading, the constants and helpers that it uses must stay above it. Heights are
 * kept apart, under the same names, and are read through `heightOf`.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { emoji } from '../things/emoji';
import { clayWorker, relics } from '../things/relics';

/** Side of a square of the floor, on which furniture is placed. People are three squares high. */
export const CELL = 40;

/**
 * Counts squares, not drawing units. One square is `CELL` units wide, and a side view swaps the
 * two numbers of its front view.
 */
type Size = readonly [width: number, depth: number];
/**
 * In the drawings y stands for both height and depth: a part moves towards negative y when it is
 * higher up or further back. That is why the order of the shapes matters, with far parts first.
 * `cover` uses the same coordinates as `draw`, so it can be painted again at the same spot, on top
 * of a sleeper.
 */
export interface HomePiece {
  /** Squares of the floor that the piece covers when its back is at the upper wall. */
  front: Size;
  /** The piece seen from the front. */
  draw: string;
  /** The piece when it is turned to the left. Without `side` it looks the same from all directions. */
  side?: { size: Size; draw: string };
  /** The blanket drawn over a sleeper, from the front and from the side. */
  cover?: readonly [front: string, side: string];
}

/**
 * Highlights and shadows are derived from these base colours with `light` and `dark`. The wardrobe
 * writes this same value out for its body but takes its doors from the constant, so both need to
 * change together.
 */
const wood = '#c98d5c';
/**
 * Shared by beds, tables, cupboards, lamps and frames, so a new value recolours pieces in almost
 * every group below.
 */
const deep = '#a8683a';
const steel = '#8a98b8';
/**
 * Slightly darker than pure white, so that the '#ffffff' lid and rim of the toilet still stand out
 * against it.
 */
const white = '#f6f1ea';

// ——— basic shapes, seen from above at a slant: front and top

const shadow = (w: number, d = 10): string => rect(-w / 2 + 2, -d, w + 5, d + 4, C.shade, 7, 'opacity=".15"');
/** Draws a box on the floor, `d` deep and `h` high. */
const box = (w: number, d: number, h: number, c: string): string =>
  shadow(w, d) +
  rect(-w / 2, -h - 3, w, h + 3, c, 4) +
  rect(w / 2 - 6, -h, 6, h, dark(c, 0.14), 3) +
  rect(-w / 2 - 2, -h - d, w + 4, d + 1, light(c, 0.36), 5) +
  rect(-w / 2 - 2, -h - 2, w + 4, 3, light(c, 0.12), 1);
/** Draws a board on four legs. */
const board = (w: number, d: number, h: number, c: string): string =>
  shadow(w, d) +
  [-w / 2 + 3, w / 2 - 10].map((x) => rect(x, -h - d + 8, 7, h, dark(c, 0.34), 2) + rect(x, -h, 7, h, dark(c, 0.18), 2)).join('') +
  rect(-w / 2, -h - d, w, d + 5, c, 6) +
  rect(-w / 2, -h - d, w, d, light(c, 0.3), 6);
/** Draws an icon as a thing, its foot at x | y. */
const thing = (name: string, x: number, y: number, size: number): string => g(x - 16 * size, y - 31 * size, emoji(name) ?? '', 0, size);
/**
 * Takes the middle of the knob, not its corner, unlike the `rect` calls around it.
 */
const knob = (x: number, y: number): string => oval(x, y, 2.4, 2.4, '#ffe08a');
/**
 * The path writes the minus before `h` itself, so `h` has to be positive. A negative one would
 * give two minus signs and a broken path. With the default size it reads M-12-20H12L8 0H-8Z, a pot
 * that is 4 narrower on each side at the foot. The plants draw it last, so that it hides the lower
 * ends of their stems.
 */
const pot = (c: string, w = 24, h = 20): string =>
  shadow(w) + path(`M${-w / 2}-${h}H${w / 2}L${w / 2 - 4} 0H${4 - w / 2}Z`, c) + rect(-w / 2 - 2, -h - 5, w + 4, 7, light(c, 0.3), 3);
/**
 * A small round table on one leg, with `r` as the radius of its top. The top is drawn twice, 3
 * apart, the darker one below, which gives it an edge. With r = 16 and h = 34 the upper oval
 * reaches from y = -45 to -29, so a thing whose foot is at -34 stands on it.
 */
const round = (r: number, h: number, c: string): string =>
  oval(2, -4, r, 7, C.shade, 'opacity=".15"') +
  rect(-3, -h, 6, h - 3, dark(c, 0.24), 2) +
  oval(0, -4, r * 0.5, 4, dark(c, 0.2)) +
  oval(0, -h, r, r * 0.5, dark(c, 0.12)) +
  oval(0, -h - 3, r, r * 0.5, light(c, 0.28));
/**
 * Half transparent light around the point 0 | y. The lamps add it before their shade, since light
 * painted afterwards would tint the shade too.
 */
const glow = (y: number, r: number): string => oval(0, y, r, r * 0.8, '#fff0b0', 'opacity=".28"');

// ——— beds

const pillow = (x: number, y: number, w: number, h: number): string => rect(x, y + 2, w, h, '#e4dcea', 9) + rect(x, y, w, h, '#ffffff', 9);
/**
 * Makes a bed that is `wide` squares across and three squares long. The blanket is drawn
 * separately for each view, because it is used twice: as a part of the bed and as its `cover`. The
 * headboard reaches up to 142 at each width, which is the figure that the list of heights repeats
 * for all beds.
 */
const bed = (wide: number, frame: string, c: string): HomePiece => {
  // Leaves room for the frame, which sticks out by 3 on each side. Two squares give 72, so the
  // frame is 78 wide and fits into 80.
  const w = wide * CELL - 8;
  // Left edges of the pillows: two for a bed of more than two squares, otherwise one.
  const pillows = wide > 2 ? [-w / 2 + 8, 4] : [-w / 2 + 9];
  // Fits the edges above so that the pillows lie evenly around the middle. For three squares w is
  // 112 and pw is 44, which puts them at -48 to -4 and 4 to 48. For two squares a single pillow
  // reaches from -27 to 27.
  const pw = wide > 2 ? w / 2 - 12 : w - 18;
  // The blanket from the front. It starts at -84, below the pillows, which end near -87, so a
  // strip of the sheet stays visible between them.
  const front =
    rect(-w / 2 - 2, -84, w + 4, 76, c, 9) +
    rect(-w / 2 - 2, -84, w + 4, 13, light(c, 0.5), 7) +
    line(`M${-w / 4}-58V-14M${w / 4}-58V-14`, dark(c, 0.1), 3);
  // Depth of the mattress in the side view. Each further square adds 26 instead of 40, as depth is
  // drawn shortened: 46 for two squares and 72 for three. The frame, sheet, pillows and blanket of
  // that view all take their upper edges from it.
  const deepSide = (wide - 1) * 26 + 20;
  // The blanket from the side, with the head of the bed on the left. It begins at x = -4, which
  // leaves the pillow at -47 to -9 free, and its light fold is therefore a strip at the left edge.
  const side =
    rect(-4, -18 - deepSide, 62, deepSide + 6, c, 9) +
    rect(-4, -18 - deepSide, 12, deepSide + 6, light(c, 0.5), 6) +
    line(`M20 ${-14 - deepSide}V-20M40 ${-14 - deepSide}V-20`, dark(c, 0.1), 3);
  // The property `front` is a size, while the constant `front` in `draw` and `cover` is the
  // blanket. The same goes for `side`, a view here and a blanket above. From the front, the foot
  // of the frame comes after the blanket and hides its lower edge. From the side, two pillows lie
  // one behind the other: for three squares they start at -86 and -50 and are 32 high, so a gap of
  // 4 stays between them.
  return {
    front: [wide, 3],
    draw:
      shadow(w, 116) +
      rect(-w / 2 - 3, -142, w + 6, 40, frame, 8) +
      rect(-w / 2 + 4, -136, w - 8, 20, light(frame, 0.22), 5) +
      rect(-w / 2, -122, w, 116, '#fff8ea', 8) +
      pillows.map((x) => pillow(x, -116, pw, 27)).join('') +
      front +
      rect(-w / 2 - 3, -17, w + 6, 17, frame, 6) +
      rect(-w / 2 - 3, -17, w + 6, 5, light(frame, 0.3), 3),
    side: {
      size: [3, wide],
      draw:
        shadow(118, deepSide + 12) +
        rect(-60, -40 - deepSide, 12, 40 + deepSide, frame, 5) +
        rect(-52, -22, 110, 20, frame, 5) +
        rect(-50, -18 - deepSide, 108, deepSide + 4, '#fff8ea', 7) +
        (wide > 2 ? [-14 - deepSide, 2 - deepSide / 2 - 16] : [-13 - deepSide])
          .map((y) => pillow(-47, y, 38, wide > 2 ? deepSide / 2 - 4 : deepSide - 8))
          .join('') +
        side +
        rect(56, -22 - deepSide / 2, 7, 22 + deepSide / 2, dark(frame, 0.12), 4),
    },
    cover: [front, side],
  };
};

// ——— seats

const chair = (c: string, cushion: string): HomePiece => ({
  front: [1, 1],
  draw:
    shadow(30, 20) +
    rect(-15, -58, 30, 44, dark(c, 0.1), 6) +
    rect(-10, -53, 20, 20, light(c, 0.24), 4) +
    [-15, 10].map((x) => rect(x, -18, 5, 18, dark(c, 0.24), 2)).join('') +
    rect(-17, -33, 34, 18, c, 5) +
    rect(-14, -32, 28, 12, cushion, 5),
  side: {
    size: [1, 1],
    draw:
      shadow(30, 20) +
      [-13, 9].map((x) => rect(x, -18, 5, 18, dark(c, 0.24), 2)).join('') +
      rect(-17, -33, 34, 18, c, 5) +
      rect(-15, -32, 26, 12, cushion, 5) +
      rect(9, -62, 8, 48, dark(c, 0.08), 4),
  },
});
/**
 * Makes a sofa with one cushion fewer than it has squares, as the arms take up the rest. `cells`
 * has to be at least 2, which gives the armchair its single cushion. With 1 there would be two
 * arms and no seat.
 */
const sofa = (cells: number, c: string, cushion: string): HomePiece => {
  // Stays 2 short of the squares at each end: 76 for two squares, 116 for three.
  const w = cells * CELL - 4;
  // Left edges of the seat cushions, spread evenly between margins of 13. For three squares the
  // space is 90 wide, so the cushions start at -45 and 0.
  const seats = Array.from({ length: cells - 1 }, (_, i) => -w / 2 + 13 + (i * (w - 26)) / (cells - 1));
  // The step between two cushions less a gap of 2, so 43 for three squares. The left arm is 15
  // wide and covers the first 2 units of its cushion, and the right arm begins where the last
  // cushion ends.
  const sw = (w - 26) / (cells - 1) - 2;
  // The arms follow the seats so that they overlap them, and the loose cushion lies on top of
  // everything. In the side view the backrest is on the right, and the far arm is painted before
  // the near one. The lines between seats number `cells - 2`, so the armchair has none and a sofa
  // of three squares has one, at y = -48.
  return {
    front: [cells, 1],
    draw:
      shadow(w, 22) +
      rect(-w / 2 + 3, -62, w - 6, 50, dark(c, 0.08), 14) +
      rect(-w / 2 + 10, -57, w - 20, 8, light(c, 0.2), 4) +
      rect(-w / 2 + 8, -20, w - 16, 17, dark(c, 0.16), 5) +
      seats.map((x) => rect(x, -37, sw, 22, light(c, 0.22), 7)).join('') +
      rect(-w / 2, -44, 15, 42, c, 7) +
      rect(w / 2 - 15, -44, 15, 42, dark(c, 0.1), 7) +
      g(-w / 4, -42, rect(-10, -10, 20, 19, cushion, 5), -10),
    side: {
      size: [1, cells],
      draw:
        shadow(36, cells * CELL - 10) +
        rect(2, -cells * CELL - 14, 17, cells * CELL + 4, dark(c, 0.08), 8) +
        rect(4, -cells * CELL - 14, 8, cells * CELL, light(c, 0.2), 4) +
        rect(-17, -cells * CELL + 2, 24, cells * CELL - 14, light(c, 0.22), 7) +
        Array.from({ length: cells - 2 }, (_, i) => rect(-17, -(i + 1) * CELL - 8, 24, 3, dark(c, 0.1), 1)).join('') +
        rect(-18, -cells * CELL - 10, 34, 14, c, 6) +
        rect(-18, -30, 36, 28, c, 7) +
        rect(-18, -30, 36, 10, light(c, 0.24), 5),
    },
  };
};

// ——— tables, and furniture for walls

const table = (w: Size, c: string, onTop: string, sideTop: string): HomePiece => ({
  front: w,
  draw: board(w[0] * CELL - 8, w[1] * 30 - 6, 24, c) + onTop,
  ...(w[0] !== w[1] && { side: { size: [w[1], w[0]] as const, draw: board(w[1] * CELL - 8, w[0] * 34 - 10, 24, c) + sideTop } }),
});
/** Returns a cupboard. Its front has a drawing of its own. Its side is plain, apart from the things on top. */
const cupboard = (cells: number, h: number, c: string, front: string, on = '', onSide = on): HomePiece => ({
  front: [cells, 1],
  draw: box(cells * CELL - 6, 12, h, c) + front + on,
  ...(cells > 1 && {
    side: {
      size: [1, cells] as const,
      draw:
        box(30, cells * CELL - 16, h, c) + rect(-15, -h + 4, 5, h - 8, light(c, 0.14), 2) + (onSide && g(0, 26 - cells * CELL * 0.5, onSide, 0, 0.9)),
    },
  }),
});
/**
 * For pieces with a single drawing. As `side` is left out, the same picture serves for all
 * directions. For things on a wall the two numbers are the width and height on the wall.
 */
const plain = (draw: string, front: Size = [1, 1]): HomePiece => ({ front, draw });
/**
 * Draws a television set whose foot is at `y`. The slanted reflection runs from y - 38 to y - 5,
 * exactly the upper and lower edge of the picture, so it doesn't spill onto the case.
 */
const screenOf = (y: number): string =>
  rect(-30, y - 42, 60, 42, '#33304a', 5) +
  rect(-26, y - 38, 52, 33, '#6fb6e8', 3) +
  path(`M-26 ${y - 5}L2 ${y - 38}H16L-12 ${y - 5}Z`, '#ffffff', 'opacity=".25"');
/**
 * Draws `n` books that stand on `y`, from `x` to the right. Eight of them take 56.6 units, which
 * fits the shelves of the bookcase, 62 wide. Nothing is random: `seed` only shifts the pattern, so
 * shelves differ from each other but look the same after each start.
 */
const books = (x: number, y: number, n: number, seed: number): string =>
  Array.from({ length: n }, (_, i) => {
    // Gives heights from 15 to 20. With seed 0 the row runs 15, 20, 19, 18, 17, 16 and then
    // repeats. The tallest book still leaves 2 units free below the upper edge of its shelf.
    const h = 15 + ((i * 5 + seed * 3) % 6);
    // Steps through the five colours by two, so neighbours differ and all five are used before one
    // returns. With seed 0 the order is 0, 2, 4, 1, 3. For whole numbers from zero up the index
    // stays within the list, which the `!` relies on.
    return rect(x + i * 7.2, y - h, 6.2, h, ['#c8503a', '#3f74c8', '#57a34a', '#e0a94a', '#8a5ac0'][(i * 2 + seed) % 5]!, 1);
  }).join('');
/**
 * Gets the side view by turning the front drawing by 90 degrees. The inner group first moves the
 * shape down by half its depth, so that it turns around its own middle. The outer group then lifts
 * it by half its width, so that it ends at y = 0 again. For 4 by 3 squares these moves are 60 down
 * and 80 up. A square rug gets no side view.
 */
const rug = (size: Size, shape: string): HomePiece => ({
  front: size,
  draw: shape,
  ...(size[0] !== size[1] && {
    side: { size: [size[1], size[0]] as const, draw: g(0, (-size[0] * CELL) / 2, g(0, (size[1] * CELL) / 2, shape), 90) },
  }),
});
/**
 * Draws a woven carpet with fringes at its left and right ends. `c` colours the body and, made
 * lighter, the fringes and the inner field. `line1` is for the border and the diamond.
 */
const carpet = ([w, d]: Size, c: string, line1: string): string => {
  // Small letters count squares, capitals are drawing units. 4 by 3 squares give 154 by 114, which
  // leaves a margin of 3 around the carpet.
  const [W, D] = [w * CELL - 6, d * CELL - 6];
  // The fringes are strips across the full width, 8 apart. The body is painted over them and is 4
  // shorter at each end, so only their tips show. The inner field lies 4 inside the border colour
  // on all sides and leaves it visible as a frame. For a depth of 114 the diamond reaches from
  // -101 to -19, around the middle of the carpet at -60.
  return (
    Array.from({ length: Math.floor(D / 8) }, (_, i) => rect(-W / 2 - 2, -D - 1 + i * 8, W + 4, 3, light(c, 0.55), 1)).join('') +
    rect(-W / 2 + 2, -D - 3, W - 4, D, c, 5) +
    rect(-W / 2 + 9, -D + 4, W - 18, D - 14, line1, 4) +
    rect(-W / 2 + 13, -D + 8, W - 26, D - 22, light(c, 0.12), 3) +
    path(`M0 ${-D + 13}L${W / 4} ${-D / 2 - 3}L0 ${-19}L${-W / 4} ${-D / 2 - 3}Z`, line1, 'opacity=".7"')
  );
};

/**
 * Unlike furniture, a tile starts at 0 | 0 and grows to the right and downwards. Width and height
 * are the distance at which it repeats, so they must match what is drawn, or seams appear.
 */
type Covering = readonly [width: number, height: number, tile: string];
/**
 * Four rows of planks, each 20 high. Every row has two joints 120 apart, half of the tile, so
 * planks keep the same length across its edge. The step of 74 shifts the joints from row to row:
 * 30 and 150, 104 and 224, 178 and 58, then 12 and 132. The remainder brings those past 240 back
 * into the tile, and none of them lies across its edge.
 */
const boards = (c: string): Covering => [
  240,
  80,
  rect(0, 0, 240, 80, c) +
    [0, 20, 40, 60]
      .map(
        (y, i) =>
          rect(0, y, 240, 1.6, dark(c, 0.2)) +
          rect((i * 74 + 30) % 240, y, 1.6, 20, dark(c, 0.2)) +
          rect((i * 74 + 150) % 240, y, 1.6, 20, dark(c, 0.2)),
      )
      .join(''),
];
/** Floors and wallpapers: one piece of each. Pieces follow each other without a seam. */
export const coverings: Record<string, Covering> = {
  floorOak: boards('#e0b078'),
  floorWalnut: boards('#9a6a4c'),
  floorTiles: [80, 80, rect(0, 0, 80, 80, '#f2eee8') + rect(0, 0, 40, 40, '#9fc4cc') + rect(40, 40, 40, 40, '#9fc4cc')],
  floorTatami: [
    160,
    80,
    rect(0, 0, 160, 80, '#cfd890') +
      Array.from({ length: 20 }, (_, i) => rect(0, i * 4, 160, 1, '#b4c070')).join('') +
      rect(0, 0, 160, 5, '#5f7a4a') +
      rect(0, 0, 5, 80, '#5f7a4a'),
  ],
  paperMint: [48, 40, rect(0, 0, 48, 40, '#cdeedd') + rect(0, 0, 22, 40, '#e4f8ee')],
  paperFlowers: [
    60,
    60,
    rect(0, 0, 60, 60, '#fff0e4') +
      [
        [15, 15],
        [45, 45],
      ]
        .map(
          ([x, y]) =>
            [0, 72, 144, 216, 288].map((turn) => g(x!, y!, oval(0, -5, 3.4, 4.4, '#ff9fb0'), turn)).join('') + oval(x!, y!, 2.6, 2.6, '#ffc53a'),
        )
        .join('') +
      oval(45, 15, 2, 2, '#8fcf9a') +
      oval(15, 45, 2, 2, '#8fcf9a'),
  ],
  paperBricks: [
    60,
    40,
    rect(0, 0, 60, 40, '#e8c8b0') +
      [
        [0, 0],
        [31, 0],
        [-15, 20],
        [16, 20],
        [47, 20],
      ]
        .map(([x, y]) => rect(x! + 1, y! + 1, 29, 18, '#d0785a', 2))
        .join(''),
  ],
  paperStars: [
    80,
    80,
    rect(0, 0, 80, 80, '#46508a') +
      [
        [14, 18, 3],
        [52, 10, 2],
        [66, 48, 3],
        [30, 60, 2],
        [44, 36, 1.6],
      ]
        .map(([x, y, r]) => oval(x!, y!, r!, r!, '#ffe9a0'))
        .join(''),
  ],
};
/**
 * Shows a part of a tile in a frame of 66 by 62. The inner `svg` cuts off what lies outside, and
 * "slice" fills the frame without empty bands, even when the proportions differ. The view is at
 * most 100 by 94, so a plank tile of 240 by 80 shows only a piece from its left part. The frame
 * comes last and covers the cut edges. Samples join `homePieces` at its end under the names of
 * their coverings, so a covering named like a piece of furniture would replace that piece.
 */
const sample = (width: number, height: number, tile: string): HomePiece =>
  plain(
    shadow(66, 8) +
      `<svg x="-33" y="-66" width="66" height="62" viewBox="0 0 ${Math.min(width, 100)} ${Math.min(height, 94)}" preserveAspectRatio="xMidYMid slice">${tile}</svg>` +
      rect(-33, -66, 66, 62, 'none', 4, 'stroke="#fff8ea" stroke-width="4"'),
    [2, 2],
  );

/** Draws a framed photograph of four people, 72 × 54. For each person: place of the head, colours of hair and clothes. */
export const photoOfFour = (heads: readonly (readonly [x: number, y: number, hair: string, top: string])[]): string =>
  rect(-36, -62, 72, 54, '#8a5230', 4) +
  rect(-31, -57, 62, 44, '#fff3dc', 2) +
  heads.map(([x, y, hair, top]) => rect(x - 6, y + 6, 12, 14, top, 4) + oval(x, y - 2, 8, 8, hair) + oval(x, y + 1, 6.5, 6, '#ffd2a6')).join('');

/** Furniture for the player's own house, by name. Each piece stands on y = 0, with its middle at x = 0. */
export const homePieces: Record<string, HomePiece> = {
  // Beds
  plankBed: bed(2, wood, '#8fb4d8'),
  springBed: bed(2, '#d8a0a8', '#ff9fb0'),
  doubleBed: bed(3, deep, '#7cc0a8'),
  campBed: bed(2, steel, '#c8b890'),

  // Seats
  stool: plain(
    shadow(28, 14) +
      [-12, 7].map((x) => rect(x, -16, 5, 16, dark(wood, 0.22), 2)).join('') +
      rect(-16, -28, 32, 16, wood, 5) +
      rect(-16, -28, 32, 11, light(wood, 0.3), 5),
  ),
  chair: chair('#e0a060', '#e8705a'),
  armchair: sofa(2, '#e8a05a', '#fff3dc'),
  sofa: sofa(3, '#5f9ad0', '#ffe08a'),
  foldingSofa: sofa(3, '#8fae6a', '#ff9f8a'),
  rockingChair: {
    front: [1, 1],
    draw:
      path('M-20-4Q0 6 20-4', 'none', `stroke="${dark(deep, 0.2)}" stroke-width="5" stroke-linecap="round"`) +
      rect(-15, -64, 30, 48, deep, 8) +
      [-10, -3, 4].map((x) => rect(x, -58, 5, 26, light(deep, 0.3), 2)).join('') +
      rect(-17, -32, 34, 18, light(deep, 0.16), 6) +
      rect(-13, -31, 26, 11, '#ffc53a', 5),
    side: {
      size: [1, 1],
      draw:
        path('M-21-6Q0 8 22-8', 'none', `stroke="${dark(deep, 0.2)}" stroke-width="5" stroke-linecap="round"`) +
        rect(-17, -32, 34, 18, light(deep, 0.16), 6) +
        rect(-14, -31, 26, 11, '#ffc53a', 5) +
        g(12, -16, rect(-4, -50, 9, 52, deep, 5), 12),
    },
  },
  toilet: {
    front: [1, 1],
    draw:
      shadow(28, 16) +
      rect(-15, -54, 30, 26, white, 5) +
      rect(-15, -54, 30, 7, '#ffffff', 4) +
      path('M-15-28H15C15-8 8 0 0 0S-15-8-15-28Z', '#e6e2ee') +
      oval(0, -27, 16, 9, '#ffffff') +
      oval(0, -26, 10, 5.5, '#a8d8ee') +
      knob(9, -45),
    side: {
      size: [1, 1],
      draw:
        shadow(30, 14) +
        rect(5, -56, 13, 54, white, 4) +
        path('M-18-28H8V0H-4C-14-4-18-14-18-28Z', '#e6e2ee') +
        oval(-5, -28, 14, 7, '#ffffff') +
        oval(-6, -27, 8.5, 4, '#a8d8ee'),
    },
  },
  bathtub: {
    front: [3, 2],
    draw:
      shadow(114, 50) +
      path('M-58-54H58L50-3H-50Z', '#dce8ec') +
      oval(0, -54, 58, 19, '#ffffff') +
      oval(0, -52, 50, 14, '#8fd4e8') +
      [-26, -6, 20].map((x, i) => oval(x, -54 + (i % 2) * 5, 8 - i, 5, '#ffffff', 'opacity=".9"')).join('') +
      rect(46, -84, 5, 32, steel, 2) +
      rect(32, -86, 18, 5, steel, 2) +
      thing('duck', 4, -46, 0.55),
  },

  // Tables
  diningTable: table(
    [3, 2],
    deep,
    rect(-57, -64, 114, 26, '#fff3dc') +
      line('M-57-58H57M-57-44H57', '#e8705a', 2.5) +
      thing('pot-of-food', -4, -44, 0.9) +
      thing('steaming-bowl', -36, -36, 0.55) +
      thing('steaming-bowl', 34, -38, 0.55),
    rect(-14, -116, 28, 92, '#fff3dc') +
      line('M-9-116V-24M9-116V-24', '#e8705a', 2.5) +
      thing('pot-of-food', 0, -66, 0.9) +
      thing('steaming-bowl', 0, -34, 0.55),
  ),
  squareTable: table([1, 1], '#d9a86c', thing('teacup-without-handle', 0, -34, 0.5), ''),
  teaTable: table([2, 1], deep, thing('teapot', -10, -32, 0.6) + thing('teacup-without-handle', 18, -32, 0.4), thing('teapot', 0, -46, 0.6)),
  mahjongTable: table(
    [2, 2],
    deep,
    rect(-30, -73, 60, 42, '#3f9a5f', 4) +
      [-22, -11, 0, 11].map((x, i) => rect(x, -62 + (i % 2) * 12, 9, 12, '#fff8ea', 2) + rect(x, -53 + (i % 2) * 12, 9, 3, '#57b34a', 1)).join(''),
    '',
  ),
  desk: cupboard(
    2,
    30,
    '#d9a86c',
    rect(-33, -26, 24, 11, dark('#d9a86c', 0.12), 2) +
      rect(-33, -13, 24, 11, dark('#d9a86c', 0.12), 2) +
      knob(-21, -20) +
      knob(-21, -7) +
      rect(-4, -27, 34, 27, dark('#d9a86c', 0.34), 3),
    thing('open-book', -10, -30, 0.6) + rect(16, -52, 4, 20, steel, 1) + path('M8-50H28L24-62H12Z', '#ffc53a'),
  ),
  computer: cupboard(
    2,
    30,
    '#b9c6dc',
    rect(-33, -26, 22, 24, dark('#b9c6dc', 0.16), 3) + rect(-6, -27, 36, 27, dark('#b9c6dc', 0.42), 3),
    g(-2, -32, rect(-21, -36, 42, 30, '#33304a', 4) + rect(-17.5, -32.5, 35, 22, '#8fd4f5', 2) + rect(-4, -7, 8, 6, '#33304a')) +
      rect(-12, -33, 22, 4, '#ffffff', 1),
    rect(2, -66, 8, 32, '#33304a', 3) + rect(0, -63, 3, 25, '#8fd4f5', 1) + rect(-11, -48, 6, 16, '#ffffff', 1),
  ),
  sewingMachine: cupboard(
    2,
    32,
    deep,
    rect(-31, -28, 16, 28, dark(deep, 0.3), 3) + line('M-8-4L20-26M20-4L-8-26', '#5b5470', 3.5),
    g(
      0,
      -34,
      rect(-22, -4, 46, 5, '#33304a', 2) +
        path('M-20-4V-24H20V-4H12V-16H-10V-4Z', '#3f4a6b') +
        oval(21, -16, 7, 7, '#ffc53a') +
        rect(-12, -30, 5, 7, '#e8492f', 1),
    ),
  ),

  // Along the walls
  wardrobe: cupboard(
    2,
    92,
    '#c98d5c',
    line('M0-88V-4', dark(wood, 0.26), 2.5) +
      [-32, 4].map((x) => rect(x, -85, 27, 46, light(wood, 0.18), 3) + rect(x, -35, 27, 30, light(wood, 0.1), 3)).join('') +
      knob(-4, -44) +
      knob(4, -44),
  ),
  bookcase: cupboard(2, 84, deep, [-58, -32, -6].map((y, i) => rect(-32, y - 22, 62, 23, dark(deep, 0.34), 2) + books(-30, y, 8, i)).join('')),
  sideboard: cupboard(
    2,
    40,
    '#e0b078',
    [-31, 2].map((x) => rect(x, -36, 28, 32, light('#e0b078', 0.3), 3)).join('') + knob(-6, -20) + knob(6, -20),
    rect(-24, -50, 14, 12, '#7cc0d8', 3) + rect(-6, -54, 10, 16, '#e8705a', 3) + rect(10, -48, 16, 10, '#fff8ea', 3),
  ),
  shoeCabinet: cupboard(
    1,
    34,
    '#b9a08a',
    [-28, -14].map((y) => rect(-13, y - 3, 26, 12, dark('#b9a08a', 0.2), 2)).join(''),
    thing('running-shoe', -2, -36, 0.6),
  ),
  screen: {
    front: [2, 1],
    draw:
      shadow(74, 10) +
      [-36, -12, 12]
        .map((x, i) =>
          g(
            x,
            0,
            rect(0, -82 + (i % 2) * 4, 24, 80, deep, 3) +
              rect(3, -78 + (i % 2) * 4, 18, 66, '#fff3dc', 2) +
              path(`M6 ${-22 + (i % 2) * 4}Q12-50 17-64`, 'none', 'stroke="#57a34a" stroke-width="2.5" stroke-linecap="round"') +
              oval(13, -58, 4, 3, '#ff8fa8') +
              oval(8, -42, 3, 2.5, '#ff8fa8'),
          ),
        )
        .join(''),
    side: { size: [1, 2], draw: shadow(12, 66) + rect(-5, -148, 10, 146, deep, 3) + rect(-5, -148, 4, 142, light(deep, 0.35), 2) },
  },
  piano: {
    front: [3, 1],
    draw:
      box(114, 10, 74, '#8a3f3a') +
      rect(-47, -68, 92, 22, dark('#8a3f3a', 0.14), 3) +
      rect(-17, -74, 32, 28, '#fffaf0', 2) +
      line('M-13-67H10M-13-61H10M-13-55H6', '#c8b8c0', 1.2) +
      rect(-60, -42, 120, 7, dark('#8a3f3a', 0.3), 2) +
      rect(-56, -46, 112, 8, '#fffdf6', 2) +
      Array.from({ length: 20 }, (_, i) => ([2, 6].includes(i % 7) ? '' : rect(-53 + i * 5.3, -46, 3.2, 5, '#33304a', 0.6))).join('') +
      [-53, 47].map((x) => rect(x, -36, 6, 36, dark('#8a3f3a', 0.24), 2)).join('') +
      [-6, 3].map((x) => rect(x, -7, 5, 3, '#ffc53a', 1.5)).join(''),
    side: {
      size: [1, 3],
      draw:
        box(30, 104, 56, '#8a3f3a') +
        rect(-20, -146, 12, 100, '#fffdf6', 2) +
        Array.from({ length: 17 }, (_, i) => ([2, 6].includes(i % 7) ? '' : rect(-15, -143 + i * 5.7, 7, 3.2, '#33304a', 0.6))).join(''),
    },
  },
  mirror: {
    front: [1, 1],
    draw:
      shadow(30, 8) +
      line('M-12 0L-8-12M12 0L8-12', deep, 5) +
      rect(-16, -88, 32, 80, deep, 12) +
      rect(-12, -84, 24, 70, '#cdeef8', 9) +
      path('M-8-20L6-82H12L-2-20Z', '#ffffff', 'opacity=".6"'),
    side: {
      size: [1, 1],
      draw: shadow(16, 8) + g(0, 0, rect(-4, -88, 8, 86, deep, 4) + rect(-5, -84, 3, 74, '#cdeef8', 1), 6) + line('M4-40L14 0', dark(deep, 0.2), 4),
    },
  },
  grandfatherClock: plain(
    box(26, 8, 84, deep) +
      path('M-16-90Q0-106 16-90Z', dark(deep, 0.14)) +
      oval(0, -74, 10, 10, '#fffaf0') +
      line('M0-74V-81M0-74L5-72', C.ink, 1.8) +
      rect(-7, -58, 14, 46, dark(deep, 0.4), 3) +
      line('M0-56V-30', '#ffc53a', 2) +
      oval(0, -27, 5, 5, '#ffc53a'),
  ),

  // Kitchen and bath
  stove: cupboard(
    3,
    38,
    '#c8d2e0',
    rect(-52, -33, 36, 29, dark('#c8d2e0', 0.3), 4) +
      rect(-48, -29, 28, 14, '#5b5470', 3) +
      [0, 12, 24].map((x) => oval(x, -26, 3.4, 3.4, steel)).join('') +
      rect(36, -34, 18, 32, light('#c8d2e0', 0.4), 3),
    thing('cooking', -34, -38, 0.9) +
      g(12, -42, rect(-12, -18, 26, 17, '#9aa8c4', 4) + rect(-13, -20, 28, 4, '#dce4f0', 2) + line('M-4-24q-3-5 0-9M5-24q-3-5 0-9', '#ffffff', 2)),
    oval(0, -50, 11, 6, '#5b5470') +
      oval(0, -51, 8, 4, '#8a84a0') +
      g(0, -72, rect(-10, -14, 20, 14, '#9aa8c4', 4) + rect(-11, -16, 22, 4, '#dce4f0', 2)),
  ),
  fridge: plain(
    box(34, 10, 88, '#dfe8f0') +
      line('M-16-56H16', dark('#dfe8f0', 0.2), 2.5) +
      rect(-13, -78, 3, 14, steel, 1.5) +
      rect(-13, -50, 3, 20, steel, 1.5) +
      rect(2, -46, 9, 11, '#ffe08a', 1) +
      oval(6, -74, 3, 3, '#e8492f'),
  ),
  washer: plain(
    box(34, 10, 42, white) +
      oval(0, -20, 13, 13, steel) +
      oval(0, -20, 9.5, 9.5, '#8fd4e8') +
      path('M-8-18Q0-26 8-18Q4-10-2-11Z', '#ffffff', 'opacity=".7"') +
      rect(-13, -40, 12, 4, steel, 2) +
      knob(10, -38),
  ),
  shower: plain(
    rect(-18, -6, 38, 9, '#c8dce4', 4) +
      rect(-18, -92, 38, 88, '#cdeef8', 4, 'opacity=".55"') +
      rect(12, -98, 4, 94, steel, 2) +
      rect(-6, -98, 20, 4, steel, 2) +
      path('M-13-90H3L0-97H-10Z', steel) +
      line('M-10-86V-60M-5-86V-52M0-86V-62', '#6fb6e8', 2, 'stroke-dasharray="5 4"'),
  ),
  pickleJar: plain(
    oval(2, -3, 17, 5, C.shade, 'opacity=".15"') +
      path('M-11-40C-26-26-20 0-10 0H10C20 0 26-26 11-40Z', '#9a6a4c') +
      path('M-11-40C-26-26-20 0-10 0H-3C-14-8-14-28-4-40Z', light('#9a6a4c', 0.25)) +
      rect(-13, -46, 26, 9, '#7a4a34', 4) +
      rect(-9, -26, 18, 14, '#e8492f', 1),
  ),
  coalStove: plain(
    pot('#6b6078', 28, 26) +
      oval(0, -30, 11, 4, '#ff8a3a') +
      rect(-6, -13, 12, 7, '#ff8a3a', 2) +
      thing('teapot', 0, -30, 0.75) +
      line('M-4-56q-3-6 0-11M5-56q-3-6 0-11', '#ffffff', 2.4, 'opacity=".8"'),
  ),

  // Lamps
  floorLamp: plain(
    oval(2, -3, 14, 4.5, C.shade, 'opacity=".18"') +
      rect(-2, -84, 4, 82, deep, 2) +
      oval(0, -3, 11, 4, dark(deep, 0.12)) +
      glow(-92, 38) +
      path('M-13-108H13L20-84H-20Z', '#ffe9a8') +
      rect(-20, -86, 40, 4, '#ffc53a', 2),
  ),
  bedside: plain(
    box(30, 12, 24, wood) +
      rect(-11, -19, 22, 9, dark(wood, 0.1), 2) +
      knob(0, -14) +
      rect(-2, -42, 4, 12, deep, 1) +
      glow(-48, 26) +
      path('M-8-56H8L13-40H-13Z', '#ffe9a8'),
  ),
  lantern: plain(
    oval(2, -3, 13, 4, C.shade, 'opacity=".18"') +
      rect(-12, -88, 4, 86, deep, 2) +
      oval(-10, -3, 10, 3.5, dark(deep, 0.12)) +
      rect(-12, -89, 24, 4, deep, 2) +
      glow(-62, 26) +
      thing('red-paper-lantern', 8, -42, 1.2),
  ),

  // For leisure and decoration
  television: cupboard(
    2,
    28,
    deep,
    rect(-32, -24, 28, 20, light(deep, 0.14), 3) + rect(2, -24, 28, 20, light(deep, 0.14), 3),
    g(0, -30, screenOf(0)) + rect(-8, -33, 16, 4, '#33304a', 1),
    rect(-5, -82, 12, 52, '#33304a', 4) + rect(-6, -78, 4, 42, '#6fb6e8', 2),
  ),
  aquarium: cupboard(
    2,
    32,
    '#b9794a',
    line('M0-28V-4', dark('#b9794a', 0.25), 2),
    rect(-32, -76, 64, 40, '#8fdcf0', 4) +
      rect(-32, -46, 64, 10, '#ffe0a0', 3) +
      path('M-22-46q-5-10 0-18q5 10 0 18ZM20-46q-5-8-1-16q6 8 1 16Z', '#4fae62') +
      thing('tropical-fish', -8, -50, 0.6) +
      thing('fish', 14, -56, 0.4) +
      rect(-33, -79, 66, 5, steel, 2),
    rect(-14, -92, 28, 58, '#8fdcf0', 4) +
      rect(-14, -46, 28, 12, '#ffe0a0', 3) +
      thing('tropical-fish', 0, -56, 0.5) +
      rect(-15, -95, 30, 5, steel, 2),
  ),
  telephone: plain(round(16, 34, deep) + thing('telephone', 0, -34, 0.8)),
  radio: plain(box(30, 12, 26, '#e0b078') + thing('radio', 0, -28, 0.95)),
  gramophone: plain(
    box(30, 12, 30, deep) +
      rect(-12, -40, 24, 9, dark(deep, 0.2), 2) +
      path('M2-42C4-54 16-58 20-70L-10-72C-8-58-4-52-2-42Z', '#ffc53a') +
      oval(5, -71, 16, 7, '#ffe08a') +
      oval(5, -70, 10, 4, '#c8842a'),
  ),
  fan: plain(
    oval(2, -3, 14, 4.5, C.shade, 'opacity=".18"') +
      oval(0, -3, 12, 4, steel) +
      rect(-2, -52, 4, 50, steel, 2) +
      oval(0, -62, 20, 20, '#dff2f8') +
      [0, 120, 240].map((turn) => g(0, -62, path('M0 0C-9-5-9-16 0-18C6-14 5-5 0 0Z', '#6fb6e8'), turn)).join('') +
      oval(0, -62, 4, 4, '#e8492f'),
  ),
  globe: plain(round(15, 32, wood) + thing('globe-showing-asia-australia', 0, -34, 0.85)),
  plant: plain(
    [-40, -16, 12, 38].map((turn, i) => g(0, -22, path('M0 0C-9-16-6-40 0-52C7-40 9-16 0 0Z', i % 2 ? '#57a34a' : '#6fbf4f'), turn)).join('') +
      pot('#e8604a'),
  ),
  cactus: plain(
    rect(-8, -56, 16, 38, '#57a34a', 8) +
      rect(-8, -56, 6, 36, '#7cc06a', 4) +
      path('M8-34H16V-46', 'none', 'stroke="#57a34a" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"') +
      oval(0, -57, 5, 4, '#ff8fa8') +
      pot('#c98d5c'),
  ),
  vase: plain(round(15, 30, '#d9a86c') + thing('amphora', 0, -30, 1) + thing('blossom', -5, -56, 0.5) + thing('cherry-blossom', 6, -58, 0.5)),
  yearPicture: plain(
    line('M-13 0L-2-66M13 0L2-66', deep, 4.5) +
      rect(-19, -84, 38, 58, '#c8422f', 3) +
      rect(-15, -80, 30, 50, '#ffe9a8', 2) +
      thing('baby', 0, -46, 0.8) +
      thing('fish', 0, -32, 0.55),
  ),
  catBed: plain(
    oval(0, -11, 19, 11, '#c8845a') +
      oval(0, -14, 18, 9, '#e8b078') +
      oval(0, -13, 14, 6.5, '#fff3dc') +
      path('M-12-13C-14-24 10-28 13-13Z', '#ff9f4a') +
      path('M-14-18L-13-27L-6-21ZM-4-22L2-28L3-20Z', '#ff9f4a') +
      oval(-5, -16, 8, 6.5, '#ff9f4a') +
      line('M-10-16q2 2 4 0M-3-16q2 2 4 0', C.ink, 1.2),
  ),
  bear: plain(
    shadow(30, 10) +
      oval(0, -15, 16, 15, '#c98d5c') +
      oval(0, -13, 9, 9, '#f0cfa0') +
      [-11, 11].map((x) => oval(x, -5, 7, 5.5, '#b97a4a') + oval(x, -50, 6, 6, '#c98d5c') + oval(x, -50, 3, 3, '#f0cfa0')).join('') +
      oval(0, -40, 15, 13, '#c98d5c') +
      oval(0, -36, 6.5, 5, '#f0cfa0') +
      [-5, 5].map((x) => oval(x, -42, 1.8, 2.2, C.ink)).join('') +
      oval(0, -38, 2.2, 1.6, C.ink) +
      path('M-7-28L0-25L7-28V-20L0-23L-7-20Z', '#e8492f'),
  ),
  // Copies from the museum's shop
  clayWorker: plain(shadow(34, 10) + rect(-17, -9, 34, 9, '#e2d4bc', 3) + rect(-19, -12, 38, 5, '#fffaf0', 2) + g(-4, -11, clayWorker, 0, 0.27)),
  clayDog: plain(shadow(36, 10) + g(-22, -41, relics['relic-dog']!, 0, 1.38)),
  coatStand: plain(
    oval(2, -3, 14, 4, C.shade, 'opacity=".18"') +
      line('M0-6V-94M0-92L-12-100M0-92L12-100M0-78L-11-86M0-78L11-86M-10 0L0-8L10 0', deep, 4) +
      path('M-20-84C-22-60-20-44-17-36H-4V-82L-10-88Z', '#7a8ac0') +
      path('M5-94C6-100 18-100 19-94Z', '#e8c08a') +
      rect(2, -95, 20, 3, '#e8c08a', 1.5),
  ),
  treadmill: {
    front: [2, 1],
    draw:
      shadow(76, 18) +
      rect(-38, -18, 74, 14, '#45405f', 5) +
      rect(-32, -18, 56, 7, '#6b6588', 3) +
      line('M30-12L24-66M24-66H8', steel, 5) +
      rect(4, -74, 22, 10, '#33304a', 3) +
      path('M4-64H14V-42H4Z', '#ff8fa8') +
      path('M17-64H24L22-50H15Z', '#8fd4f5'),
    side: {
      size: [1, 2],
      draw:
        shadow(32, 66) +
        rect(-15, -68, 30, 64, '#45405f', 5) +
        rect(-10, -66, 20, 52, '#6b6588', 3) +
        line('M-13-60V-108M13-60V-108M-13-108H13', steel, 4) +
        path('M-11-106H0V-84H-11Z', '#ff8fa8') +
        path('M3-106H11V-90H3Z', '#8fd4f5'),
    },
  },

  // Carpets
  redCarpet: rug([4, 3], carpet([4, 3], '#c8503a', '#f0a070')),
  blueCarpet: rug([3, 2], carpet([3, 2], '#4a7ab8', '#a8cdf0')),
  roundCarpet: rug(
    [3, 3],
    oval(0, -60, 57, 56, '#e8b04a') + oval(0, -60, 48, 47, '#fff0c8') + oval(0, -60, 40, 39, '#f0c060') + oval(0, -60, 16, 15, '#fff0c8'),
  ),
  doormat: rug(
    [2, 1],
    rect(-36, -35, 72, 30, '#9a7a4a', 4) + rect(-31, -31, 62, 22, '#c8a468', 3) + line('M-22-20H-14M-6-20H6M14-20H22', '#7a5a34', 4),
  ),
  // Things on a wall. They cover squares of the wall, not of the floor
  painting: plain(
    rect(-35, -60, 70, 52, deep, 4) +
      rect(-30, -55, 60, 42, '#bfe6f7', 2) +
      path('M-30-13V-28Q-12-44 4-26T30-30V-13Z', '#8fcf7a') +
      oval(18, -45, 5, 5, '#ffe08a'),
    [2, 2],
  ),
  wallClock: plain(oval(0, -20, 17, 17, '#5b6c9c') + oval(0, -20, 13.5, 13.5, '#fffaf0') + line('M0-20V-29M0-20L6-17', C.ink, 2.4)),
  certificate: plain(
    rect(-18, -34, 36, 28, '#ffc53a', 3) +
      rect(-15, -31, 30, 22, '#fff3d8', 2) +
      line('M-9-26H9M-11-20H11', '#c8422f', 2) +
      oval(8, -14, 4, 4, '#e8492f'),
  ),
  paperCut: plain(
    oval(0, -20, 17, 17, '#e8492f') +
      [0, 60, 120, 180, 240, 300].map((turn) => g(0, -20, oval(0, -10, 3, 5, '#fff3dc'), turn)).join('') +
      oval(0, -20, 4, 4, '#fff3dc'),
  ),
  guitar: plain(
    g(
      0,
      -36,
      oval(0, 16, 14, 13, '#d99a5b') +
        oval(0, 0, 10, 9, '#d99a5b') +
        oval(0, 10, 4.5, 4.5, '#6b3b2a') +
        rect(-2.5, -32, 5, 38, '#6b3b2a', 2) +
        rect(-5, -38, 10, 9, '#8a5230', 2),
      8,
    ),
    [1, 2],
  ),
  familyPhoto: plain(
    photoOfFour([
      [-19, -30, '#b8b0a8', '#8fa6bf'],
      [-6, -32, '#4a3a36', '#a0405a'],
      [8, -28, '#4a2f2a', '#8fd0e0'],
      [20, -30, '#4a2f2a', '#f0563f'],
    ]),
    [2, 2],
  ),
  wallLamp: plain(rect(-3, -22, 6, 14, deep, 2) + glow(-26, 22) + path('M-8-36H8L13-20H-13Z', '#ffe9a8') + rect(-13, -22, 26, 3, '#ffc53a', 1.5)),

  // Samples of floors and wallpapers
  ...Object.fromEntries(Object.entries(coverings).map(([name, [width, height, tile]]) => [name, sample(width, height, tile)])),
};

/** Heights of pieces whose drawing is higher than the squares that they cover. */
const heights: Record<string, number> = {
  plankBed: 142,
  clayWorker: 84,
  clayDog: 44,
  springBed: 142,
  doubleBed: 142,
  campBed: 142,
  stool: 30,
  pickleJar: 48,
  bathtub: 90,
  diningTable: 80,
  squareTable: 54,
  teaTable: 54,
  mahjongTable: 80,
  desk: 66,
  computer: 74,
  sewingMachine: 68,
  wardrobe: 106,
  bookcase: 98,
  screen: 84,
  piano: 88,
  mirror: 90,
  grandfatherClock: 108,
  fridge: 100,
  shower: 100,
  floorLamp: 110,
  lantern: 90,
  television: 76,
  aquarium: 82,
  gramophone: 82,
  fan: 84,
  plant: 78,
  vase: 74,
  yearPicture: 86,
  catBed: 32,
  coatStand: 104,
  treadmill: 76,
  redCarpet: 114,
  blueCarpet: 76,
  roundCarpet: 114,
  doormat: 36,
  wallClock: 40,
  certificate: 38,
  paperCut: 40,
  guitar: 78,
  wallLamp: 44,
  painting: 64,
  familyPhoto: 66,
};
/**
 * Height of a piece in drawing units, 62 for a name without an entry. A name that doesn't exist
 * gives 62 as well, with no error. The list is written by hand and isn't measured from the
 * drawings, so a new piece that rises above 62 needs its own entry, and a changed drawing may need
 * a new figure. The figures go with the front view: the screen has 84, while its side view reaches
 * up to 148.
 */
export const heightOf = (name: string): number => heights[name] ?? 62;
