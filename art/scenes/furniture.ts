/*
 * Draws furniture of fixed size as SVG strings from a colour and a word. Standing pieces have the
 * floor at y = 0 and begin with a shadow; pieces for the wall start far up in negative y. Each
 * piece is painted from back to front, so the order of the joined strings decides what hides what.
 * Some pieces call others through the table itself, which works because the lookup happens when a
 * piece is drawn, after the table is complete. Variation in books, notes and keys is worked out
 * from the index, so a piece looks the same on each drawing.
 */
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { drawnThings } from '../things/drawn';
import { emoji } from '../things/emoji';
import { beast, curled } from './company';

/**
 * These three materials do not follow the colour given to a piece: a bed keeps its wooden frame
 * whatever its blanket looks like.
 */
const wood = '#c98d5c';
const steel = '#8a98b8';
const gilt = '#dba53a';
/**
 * Puts the middle of an icon's lower edge at x, y. Here size is a factor, not a width: the teapot
 * at 10, -88 with 1.4 gets its corner at -12.4, -132.8 and is 44.8 high. If both lookups yield
 * nothing, an empty group is drawn instead of failing.
 */
const thing = (name: string, x: number, y: number, size: number): string =>
  g(x - 16 * size, y - 32 * size, drawnThings[name] ?? emoji(name) ?? '', 0, size);
/**
 * Slightly wider than the piece and moved to the right: for 200 it reaches 108 to each side of x =
 * 6. It has to be the first string of a piece, or it would darken the feet.
 */
const shadow = (w: number): string => oval(w * 0.03, 2, w * 0.54, 9, '#3b2a6b', 'opacity=".16"');
/** Draws a box seen from the front: face, top, and a darker right side. */
const box = (w: number, h: number, c: string, y = 0): string =>
  rect(-w / 2, y - h, w, h, c, 6) + rect(w / 2 - 14, y - h, 14, h, dark(c, 0.16), 5) + rect(-w / 2 - 4, y - h - 6, w + 8, 12, light(c, 0.35), 5);

/**
 * The word matters to the counter, door, blackboard, board, screen and banner; the other pieces
 * ignore it, and callers inside the table pass an empty one.
 */
type Piece = (color: string, word: string) => string;

/** Furniture that stands on a floor with its middle at x = 0, or hangs on the wall above. It has the scale of people, who are 262 high. */
export const furniture: Record<string, Piece> = {
  // The blanket starts at x = -58, right of the pillow, and its light band repeats the upper curve
  // so that it looks turned down. The bed with a canopy draws this whole bed and sets gilt posts
  // over the wooden ends, so moving an end here shows there too.
  bed: (c) =>
    shadow(330) +
    rect(-164, -104, 16, 104, wood, 6) +
    rect(148, -74, 16, 74, dark(wood, 0.1), 6) +
    rect(-160, -52, 320, 28, dark(wood, 0.1), 6) +
    rect(-148, -82, 298, 36, '#fffaf0', 12) +
    rect(-140, -104, 76, 32, '#ffffff', 14) +
    path('M-58-86C-40-98 130-98 150-86V-40H-58Z', c) +
    path('M-58-86C-40-98 130-98 150-86V-72H-58Z', light(c, 0.45)) +
    line('M-20-60H120', light(c, 0.3), 4),
  /** A bed between four posts, under a canopy. */
  canopyBed: (c) =>
    rect(-158, -296, 316, 200, light(c, 0.55), 6) +
    furniture.bed!(c, '') +
    [-166, 152].map((x) => rect(x, -318, 14, 318, gilt, 5)).join('') +
    [-1, 1]
      .map((side) => path(`M${160 * side}-306H${92 * side}C${100 * side}-236 ${124 * side}-196 ${152 * side}-176V-90H${166 * side}V-306Z`, c))
      .join('') +
    [-1, 1].map((side) => rect(side > 0 ? 140 : -168, -184, 28, 10, gilt, 4)).join('') +
    Array.from({ length: 8 }, (_, i) => oval(-143 + i * 41, -300, 21, 22, i % 2 ? c : light(c, 0.2))).join('') +
    rect(-174, -326, 348, 24, gilt, 8) +
    rect(-174, -326, 348, 8, light(gilt, 0.45), 5),
  // Candles stand at the ends of the two arms, x = ±58 and ±28, with one more on the hub. The arms
  // and the list of candles have to change together.
  chandelier: () =>
    oval(0, -372, 120, 52, '#fff3b0', 'opacity=".25"') +
    line('M0-430V-396', gilt, 4) +
    path('M-58-384C-44-360 44-360 58-384', 'none', `stroke="${gilt}" stroke-width="5" stroke-linecap="round"`) +
    path('M-28-384C-20-370 20-370 28-384', 'none', `stroke="${gilt}" stroke-width="4" stroke-linecap="round"`) +
    oval(0, -392, 9, 8, light(gilt, 0.3)) +
    [-58, -28, 0, 28, 58].map((x) => rect(x - 3, -396, 6, 14, '#fffaf0', 2) + oval(x, -402, 5, 8, '#ffd45e')).join('') +
    [-36, -12, 12, 36].map((x) => path(`M${x}-364l4 7l-4 8l-4-8Z`, '#dff2fb')).join(''),
  planks: (c) =>
    shadow(300) +
    rect(-150, -44, 300, 18, wood, 4) +
    rect(-136, -28, 14, 28, dark(wood, 0.2)) +
    rect(122, -28, 14, 28, dark(wood, 0.2)) +
    rect(-140, -60, 280, 18, c, 8) +
    rect(-134, -74, 62, 20, '#f4ead4', 9),
  // Both beds are the same drawing, the second moved up by 150. Posts and ladder follow, so they
  // stand in front of both.
  bunk: (c) =>
    shadow(300) +
    [0, -150]
      .map((y) => rect(-150, y - 66, 300, 18, steel, 4) + rect(-142, y - 88, 284, 26, c, 9) + rect(-134, y - 104, 60, 24, '#ffffff', 10))
      .join('') +
    rect(-156, -270, 12, 270, steel, 4) +
    rect(144, -270, 12, 270, dark(steel, 0.1), 4) +
    line('M118-240V-20M142-240V-20M118-60H142M118-100H142M118-140H142M118-180H142', dark(steel, 0.1), 6),
  // A box carries a lid that rises 6 above its height, so this one ends at y = -70. The foot of
  // the lamp goes down to -68 and comes after the box, which makes it stand on the lid without a
  // gap.
  bedside: (c) =>
    shadow(80) +
    box(74, 64, c) +
    rect(-24, -48, 48, 18, dark(c, 0.1), 4) +
    oval(0, -39, 4, 4, '#ffe08a') +
    path('M-22-112H22L32-82H-32Z', '#ffe9a8') +
    rect(-3, -84, 6, 16, '#a87a4a'),
  table: (c) =>
    shadow(200) +
    rect(-92, -78, 12, 78, dark(c, 0.2)) +
    rect(80, -78, 12, 78, dark(c, 0.2)) +
    rect(-106, -92, 212, 18, c, 7) +
    rect(-106, -92, 212, 7, light(c, 0.35), 4),
  // The table's upper edge is at -92 and the dishes stand at -88, a little inside the top, so they
  // do not float. A new table height has to be carried over to these numbers.
  dinner: (c) => furniture.table!(c, '') + thing('noodle-soup', -50, -88, 1.5) + thing('teapot', 10, -88, 1.4) + thing('baozi', 62, -88, 1.4),
  stool: (c) => shadow(60) + line('M-16-44L-22-2M16-44L22-2', dark(c, 0.2), 8) + rect(-28, -54, 56, 14, c, 6),
  chair: (c) =>
    shadow(74) +
    rect(-30, -50, 9, 50, dark(c, 0.2)) +
    rect(22, -50, 9, 50, dark(c, 0.2)) +
    rect(-34, -60, 68, 14, c, 6) +
    rect(-34, -134, 12, 80, c, 5) +
    rect(-34, -134, 62, 40, light(c, 0.15), 8),
  sofa: (c) =>
    shadow(260) +
    rect(-130, -120, 260, 100, dark(c, 0.08), 24) +
    rect(-118, -72, 236, 44, light(c, 0.2), 14) +
    rect(-142, -86, 36, 80, c, 16) +
    rect(106, -86, 36, 80, dark(c, 0.12), 16) +
    line('M0-70V-32', dark(c, 0.14), 4) +
    rect(-70, -104, 50, 44, '#ffe08a', 10),
  wardrobe: (c) =>
    shadow(150) +
    box(150, 250, c) +
    line('M0-238V-10', dark(c, 0.25), 4) +
    rect(-16, -140, 7, 30, '#ffe08a', 3) +
    rect(9, -140, 7, 30, '#ffe08a', 3) +
    rect(-62, -232, 46, 90, light(c, 0.16), 5) +
    rect(14, -232, 46, 90, light(c, 0.1), 5),
  // Each book is 30 + n high and starts at y - 24 - n, so its foot is at y + 6, the bottom of the
  // compartment, whatever n is. In the first row, book 1 has n = 7: it starts at y - 31 and is 37
  // high. Changing one of the two numbers alone would lift books off the shelf or sink them.
  shelf: (c) =>
    shadow(190) +
    box(190, 250, dark(c, 0.12)) +
    [-196, -136, -76]
      .map(
        (y, row) =>
          rect(-84, y - 46, 156, 52, dark(c, 0.4), 3) +
          Array.from({ length: 8 }, (_, i) =>
            rect(
              -80 + i * 19,
              y - 24 - ((i * 7 + row * 5) % 16),
              15,
              30 + ((i * 7 + row * 5) % 16),
              ['#ff8f6b', '#ffc53a', '#7ccf8e', '#6fb6e8', '#f48fb1'][(i + row) % 5]!,
              3,
            ),
          ).join(''),
      )
      .join('') +
    rect(-84, -58, 156, 50, light(c, 0.1), 4),
  // The same balance of start and height as in the shelf keeps all feet at y + 6. Nine books 14.5
  // apart end at x = 58, just inside the compartment, which ends at 62, so a tenth would not fit.
  books: (c) =>
    shadow(170) +
    box(170, 250, c) +
    [-190, -130, -70]
      .map(
        (y, row) =>
          rect(-74, y - 46, 136, 52, dark(c, 0.35), 3) +
          Array.from({ length: 9 }, (_, i) =>
            rect(
              -70 + i * 14.5,
              y - 30 - ((i * 5 + row * 3) % 14),
              12,
              36 + ((i * 5 + row * 3) % 14),
              ['#c8503a', '#3f74c8', '#57a34a', '#e0a94a', '#8a5ac0'][(i * 2 + row) % 5]!,
              2,
            ),
          ).join(''),
      )
      .join(''),
  counter: (c, word) =>
    shadow(420) +
    rect(-205, -112, 410, 112, c, 10) +
    rect(-190, -94, 380, 76, light(c, 0.2), 8) +
    rect(-218, -126, 436, 20, '#fff3dc', 8) +
    rect(-218, -112, 436, 7, dark(c, 0.25), 3) +
    text(0, -42, word, 34, dark(c, 0.45)),
  // The right hill reaches x = 96, past the pane, which ends at 82. The sill and the curtain hide
  // nearly all of that overhang, so they have to come after the hills.
  window: (c) =>
    rect(-94, -360, 188, 150, '#fff6e4', 10) +
    rect(-82, -348, 164, 126, '#a8dcf2', 5) +
    oval(-30, -250, 40, 26, '#8fcf7a') +
    oval(40, -244, 56, 30, '#7cc06a') +
    rect(-88, -222, 176, 12, '#fff6e4', 5) +
    path('M-60-222L0-348H30L-30-222Z', '#ffffff', 'opacity=".4"') +
    rect(-4, -348, 8, 126, '#fff6e4') +
    rect(-82, -290, 164, 7, '#fff6e4') +
    path('M-100-366H-50C-54-300-70-250-94-206H-104Z', c) +
    path('M100-366H50C54-300 70-250 94-206H104Z', dark(c, 0.1)) +
    rect(-112, -374, 224, 12, '#a87a4a', 6),
  // The crescent is a pale circle with a smaller one in the colour of the sky laid over it, 8 to
  // the right and 6 up. A new sky colour must be given to that second circle as well.
  night: (c) =>
    rect(-94, -360, 188, 150, '#fff6e4', 10) +
    rect(-82, -348, 164, 126, '#3f4a8a', 5) +
    oval(36, -314, 17, 17, '#fff3c4') +
    oval(44, -320, 14, 14, '#3f4a8a') +
    [
      [-60, -330],
      [-34, -300],
      [-8, -326],
      [-56, -270],
    ]
      .map(([x, y]) => oval(x!, y!, 2.5, 2.5, '#ffffff'))
      .join('') +
    path('M-82-222V-256H-56V-270H-30V-246H0V-262H28V-240H56V-256H82V-222Z', '#2a3060') +
    rect(-4, -348, 8, 126, '#fff6e4') +
    path('M-100-366H-50C-54-300-70-250-94-206H-104Z', c) +
    path('M100-366H50C54-300 70-250 94-206H104Z', dark(c, 0.1)) +
    rect(-112, -374, 224, 12, '#a87a4a', 6),
  // An empty word gives no plate. The brackets around the last term are needed because + binds
  // tighter than &&: without them the whole door would become the condition, and the plate alone
  // would be returned.
  door: (c, word) =>
    rect(-66, -268, 132, 268, '#fff3dc', 8) +
    rect(-54, -256, 108, 256, c, 6) +
    rect(-40, -238, 80, 90, dark(c, 0.1), 6) +
    rect(-40, -128, 80, 104, dark(c, 0.1), 6) +
    oval(38, -130, 7, 7, '#ffe08a') +
    (word && rect(-27, -212, 54, 34, '#fff3dc', 5) + text(0, -187, word, 24, '#5c3510')),
  lamp: (c) =>
    line('M0-576V-470', '#6b6078', 4) +
    path('M-44-440C-40-474 40-474 44-440Z', c) +
    oval(0, -438, 18, 10, '#fff3b0') +
    oval(0, -430, 90, 40, '#fff3b0', 'opacity=".2"'),
  bulb: () =>
    line('M0-440V-390', '#6b6078', 4) +
    rect(-8, -394, 16, 14, '#8a8498', 3) +
    oval(0, -366, 15, 17, '#ffe9a8') +
    oval(0, -360, 70, 50, '#fff3b0', 'opacity=".22"'),
  // All leaves share one shape and turn about a point at y = -58, which lies behind the rim of the
  // pot. The pot is drawn later and hides where they meet.
  plant: (c) =>
    shadow(70) +
    [-36, -14, 10, 32].map((turn, i) => g(0, -58, path('M0 0C-16-30-10-70 0-90C12-68 16-30 0 0Z', i % 2 ? '#57a34a' : '#6fbf4f'), turn)).join('') +
    path('M-30-62H30L22 0H-22Z', c) +
    rect(-34, -68, 68, 14, light(c, 0.3), 5),
  // Lies at y = 40, below the floor line of the other pieces, so it seems nearer to the viewer.
  rug: (c) => oval(0, 40, 230, 44, c) + oval(0, 38, 196, 35, light(c, 0.4)) + oval(0, 38, 150, 25, c),
  blackboard: (_, word) =>
    rect(-220, -380, 440, 170, '#a87a4a', 8) +
    rect(-208, -368, 416, 146, '#3f7a5f', 4) +
    text(0, -288, word, 44, '#eef8ec') +
    line('M-170-250H-60M-20-250H40M80-250H170', '#b8d8c4', 4) +
    rect(-60, -214, 34, 8, '#ffffff', 3),
  // Four notes to a row, 70 apart, and rows 62 apart. Note 5 falls in column 1 of row 1, at -36,
  // -268, with a tilt of 1. The second row holds two notes, which leaves its right side free for
  // the word.
  board: (_, word) =>
    rect(-150, -372, 300, 156, '#a87a4a', 8) +
    rect(-140, -362, 280, 136, '#e8c890', 5) +
    [0, 1, 2, 3, 4, 5]
      .map((i) =>
        g(
          -106 + (i % 4) * 70,
          -330 + Math.floor(i / 4) * 62,
          rect(-26, -22, 52, 48, ['#fffaf0', '#ffe08a', '#ffb3a7', '#b8e6c9', '#b9cdf0', '#fffaf0'][i]!, 2) +
            line('M-18-8H18M-18 2H14M-18 12H8', '#a89a88', 3),
          ((i * 37) % 9) - 4,
        ),
      )
      .join('') +
    text(74, -246, word, 26, '#6b4a3a'),
  // Each picture is set in by 7 on all sides, so a frame must be larger than 14 both ways; the
  // third, 44 high, keeps 30. The green hill belongs to the first frame and follows the join so
  // that it lies over that picture.
  frames: (c) =>
    [
      [-60, -340, 70, 84],
      [20, -330, 58, 58],
      [34, -262, 74, 44],
    ]
      .map(
        ([x, y, w, h], i) =>
          rect(x!, y!, w!, h!, i % 2 ? c : wood, 5) + rect(x! + 7, y! + 7, w! - 14, h! - 14, ['#bfe6f7', '#ffd9c2', '#c8e8b0'][i]!, 3),
      )
      .join('') + path('M-48-270C-40-300-20-300-8-270Z', '#8fcf7a'),
  /** Keys on three rows of nails. The nail in the middle is empty, and shines because its key is used so often. */
  keys: () =>
    Array.from({ length: 21 }, (_, i) => {
      // Seven columns and three rows from one index: 10 gives column 3 and row 1, so 0, -304, the
      // middle of the grid. If the grid changes, the index tested next has to change with it.
      const [x, y] = [(i % 7) * 46 - 138, Math.floor(i / 7) * 62 - 366];
      if (i === 10) return oval(x, y, 15, 15, '#ffffff', 'opacity=".6"') + oval(x, y, 6, 6, gilt) + oval(x - 2, y - 2, 2, 2, '#ffffff');
      // The metals run gilt, wood, steel. Since seven columns are no multiple of three, each row
      // starts with another metal and no column has a single one.
      const metal = [gilt, steel, wood][(i * 5) % 3]!;
      const key = oval(0, 9, 8, 8, 'none', `stroke="${metal}" stroke-width="5"`) + line('M0 18V40M0 32H8M0 39H8', metal, 5);
      // The key is drawn around the nail as its origin, so the tilt of -4 to 4 swings it from
      // there. The nail comes afterwards to lie over the ring.
      return g(x, y, key, ((i * 7) % 9) - 4) + oval(x, y, 3.5, 3.5, '#6b6078');
    }).join(''),
  // Both hands start at the middle of the face, the longer one pointing straight up and the other
  // to the lower right: about four o'clock.
  clock: () => oval(0, -364, 34, 34, '#5b6c9c') + oval(0, -364, 27, 27, '#fffaf0') + line('M0-364V-380M0-364L12-358', '#4a3346', 5),
  calendar: () => rect(-30, -350, 60, 78, '#fffaf0', 4) + rect(-30, -350, 60, 22, '#e8492f', 4) + text(0, -290, '福', 32, '#e8492f'),
  crack: () => line('M0-420l14 30l-10 26l18 30l-8 24M18-334l22 12', '#b9a08a', 5),
  // The corners of the glare lie on the upper and lower edges of the screen, so it needs no
  // clipping; a resized screen needs new corners.
  tv: (c) =>
    shadow(190) +
    box(190, 56, c) +
    rect(-76, -168, 152, 104, '#33304a', 8) +
    rect(-68, -160, 136, 88, '#6fb6e8', 4) +
    path('M-68-72L10-160H44L-34-72Z', '#ffffff', 'opacity=".25"') +
    rect(-14, -66, 28, 8, '#33304a'),
  // The foot of the monitor overlaps both the monitor and the desk top by 2, so no line of
  // background shows between them.
  desk: (c) =>
    shadow(230) +
    rect(-110, -88, 220, 16, c, 6) +
    rect(-104, -74, 70, 74, dark(c, 0.12), 4) +
    rect(92, -74, 12, 74, dark(c, 0.2)) +
    line('M-92-50H-46M-92-26H-46', dark(c, 0.35), 4) +
    rect(-34, -168, 104, 70, '#33304a', 7) +
    rect(-27, -161, 90, 55, '#8fd4f5', 3) +
    rect(8, -100, 18, 14, '#33304a') +
    rect(-20, -92, 66, 6, '#dcdbe6', 3),
  stove: (c) =>
    shadow(230) +
    box(230, 104, c) +
    rect(-100, -86, 92, 66, dark(c, 0.16), 6) +
    [40, 66, 92].map((x) => oval(x, -78, 8, 8, '#5b6c9c')).join('') +
    path('M-86-118H-20C-20-134-30-142-53-142S-86-134-86-118Z', '#5f5a78') +
    rect(-22, -132, 50, 8, '#a87a4a', 4) +
    rect(46, -150, 50, 36, '#c8d2e4', 6) +
    line('M60-162Q56-172 64-180M80-162Q76-172 84-180', '#ffffff', 4),
  fridge: (c) =>
    shadow(110) +
    box(110, 230, c) +
    line('M-50-140H40', dark(c, 0.2), 5) +
    rect(-42, -212, 8, 44, dark(c, 0.3), 4) +
    rect(-42, -126, 8, 60, dark(c, 0.3), 4),
  // Start and height of each bottle add up to -152, the top of the shelf: -190 + 38, -182 + 30 and
  // -178 + 26.
  mirror: (c) =>
    rect(-66, -360, 132, 176, c, 14) +
    rect(-55, -349, 110, 154, '#cdeef8', 8) +
    path('M-40-195L20-349H48L-12-195Z', '#ffffff', 'opacity=".5"') +
    rect(-84, -152, 168, 14, wood, 5) +
    rect(-60, -190, 14, 38, '#ff8fa8', 4) +
    rect(-38, -182, 14, 30, '#8fd4f5', 4) +
    rect(30, -178, 20, 26, '#ffc53a', 4),
  salonChair: (c) =>
    shadow(90) +
    rect(-5, -40, 10, 40, steel) +
    oval(0, -2, 34, 7, steel) +
    rect(-44, -64, 88, 28, c, 12) +
    rect(-52, -142, 30, 96, dark(c, 0.08), 12) +
    rect(-10, -88, 56, 12, dark(c, 0.2), 6),
  massageBed: (c) =>
    shadow(300) +
    line('M-120-60L-96 0M-96-60L-120 0M96-60L120 0M120-60L96 0', wood, 9) +
    rect(-150, -86, 300, 30, c, 12) +
    rect(-158, -104, 60, 28, '#ffffff', 12) +
    rect(-60, -92, 190, 14, light(c, 0.5), 7),
  hospitalBed: () =>
    shadow(320) +
    rect(-158, -128, 12, 128, steel, 5) +
    rect(146, -100, 12, 100, steel, 5) +
    rect(-150, -66, 300, 14, steel, 4) +
    rect(-146, -90, 292, 30, '#ffffff', 10) +
    rect(-138, -112, 70, 30, '#dcecfb', 13) +
    path('M-60-92C-40-102 130-102 146-92V-56H-60Z', '#8fd0c4') +
    line('M-190 0V-230H-160', steel, 6) +
    rect(-172, -226, 24, 40, '#cdeef8', 6) +
    line('M-160-186V-120L-130-96', '#a8d8ee', 3),
  // Bottles alternate between y = -170 and -116, above and below the bar at -140. Both strokes of
  // the red cross are centred on 0, -55.
  medicine: () =>
    shadow(130) +
    box(130, 210, '#f4f7fb') +
    rect(-54, -196, 98, 120, '#cdeef8', 5) +
    line('M-54-140H44M-5-196V-76', '#f4f7fb', 6) +
    [-44, -26, 8, 26].map((x, i) => rect(x, -170 + (i % 2) * 54, 14, 28, ['#e8604a', '#ffc53a', '#57a34a', '#6fb6e8'][i]!, 3)).join('') +
    rect(-10, -58, 20, 6, '#e8492f') +
    rect(-3, -65, 6, 20, '#e8492f'),
  // The upper box stands at -84, the top of the left box's lid: 78 high plus 6. The tape strips
  // are drawn last in outer coordinates, each centred on its box at x = -46, 50 or -6, so a moved
  // box needs its strip moved too.
  boxes: () =>
    shadow(190) +
    g(-46, 0, box(92, 78, '#d9a86c')) +
    g(50, 0, box(84, 64, '#e0b47c')) +
    g(-6, -84, box(80, 60, '#d9a86c')) +
    rect(-52, -78, 12, 78, '#fff0d0') +
    rect(44, -64, 12, 64, '#fff0d0') +
    rect(-12, -144, 12, 60, '#fff0d0'),
  // Loads are 46, 38, 30 and 46 high, and their start drops by the same 0, 8 or 16, so each rests
  // on its board.
  racks: (c) =>
    shadow(300) +
    [-230, -154, -78]
      .map(
        (y) =>
          rect(-146, y, 292, 12, steel, 3) +
          [-110, -40, 30, 96].map((x, i) => rect(x - 26, y - 46 + (i % 3) * 8, 54, 46 - (i % 3) * 8, i % 2 ? '#d9a86c' : c, 4)).join(''),
      )
      .join('') +
    rect(-152, -280, 12, 280, dark(steel, 0.1), 3) +
    rect(140, -280, 12, 280, dark(steel, 0.1), 3),
  screen: (_, word) => rect(-170, -372, 340, 170, '#33304a', 12) + rect(-158, -360, 316, 146, '#3f74c8', 6) + text(0, -272, word, 46, '#ffffff'),
  banner: (c, word) => rect(-230, -408, 460, 60, dark(c, 0.3), 8) + rect(-230, -412, 460, 60, c, 8) + text(0, -369, word, 38, '#fff3c4'),
  stage: (c) => path('M-330 30L-290-34H290L330 30Z', light(c, 0.2)) + rect(-330, 30, 660, 30, dark(c, 0.2), 5),
  // The flower heights are matched to the curve by hand and paired with x by index. The curve
  // peaks at -360 and the middle flower sits at -362; a new curve needs new heights.
  arch: (c) =>
    line('M-150 0V-240C-150-400 150-400 150-240V0', c, 20) +
    [-150, -128, -70, 0, 70, 128, 150]
      .map((x, i) => oval(x, [-200, -292, -346, -362, -346, -292, -200][i]!, 26, 24, i % 2 ? '#ff8fa8' : '#fff3dc'))
      .join(''),
  softbox: () =>
    shadow(80) +
    line('M0-200V-70M0-70L-34 0M0-70L34 0M0-70V0', '#4a4a68', 7) +
    rect(-44, -290, 88, 96, '#33304a', 8) +
    rect(-36, -282, 72, 80, '#fffbe8', 5) +
    oval(0, -240, 90, 80, '#fff3b0', 'opacity=".18"'),
  arcade: (c) =>
    shadow(120) +
    path('M-56 0V-190L-40-240H52V0Z', c) +
    path('M34-240H52V0H34Z', dark(c, 0.2)) +
    rect(-40, -212, 68, 66, '#33304a', 6) +
    rect(-33, -205, 54, 50, '#7dffa8', 3) +
    path('M-56-120H30V-100H-56Z', light(c, 0.4)) +
    oval(-30, -124, 6, 6, '#e8492f') +
    oval(-8, -124, 6, 6, '#ffc53a') +
    text(-6, -222, 'GO', 18, '#ffffff'),
  // T mirrors the control point before it, so each wisp of steam bends left up to -156 and then
  // right up to -188.
  tub: (c) =>
    shadow(330) +
    path('M-165-90H165L140-8H-140Z', c) +
    oval(0, -90, 165, 26, light(c, 0.4)) +
    oval(0, -88, 148, 20, '#8fd4e8') +
    [-60, 0, 60].map((x) => line(`M${x}-120Q${x - 10}-140 ${x} -156T${x}-188`, '#ffffff', 6, 'opacity=".7"')).join(''),
  // The box with its lid is 116 high and the vase starts at -112, slightly inside the lid, so that
  // it stands firmly. The factor 2.6 makes the icon 83.2 wide, more than the 64 of the stand.
  vase: () => shadow(80) + box(64, 110, '#f4ead4') + thing('porcelain-vase', 0, -112, 2.6),
  tripod: () => shadow(90) + box(80, 90, '#f4ead4') + thing('bronze-tripod', 0, -94, 2.6),
  /** A tree for cats to climb, scratch and sleep on. */
  cats: (c) =>
    shadow(210) +
    rect(-50, -250, 20, 250, '#e8d4b4', 6) +
    rect(44, -130, 20, 130, '#e8d4b4', 6) +
    line('M-50-30h20M-50-56h20M-50-82h20M44-30h20M44-56h20M44-82h20', '#cdb48c', 4) +
    rect(-100, -262, 130, 18, c, 8) +
    rect(-8, -142, 124, 18, dark(c, 0.1), 8) +
    curled('cat', -36, -262, 0.8) +
    beast('catWhite', 54, -142, 0.8, { left: true }) +
    beast('catGrey', -70, 8, 0.9),
  // Each bale is 74 high, so the third, moved up by 74, rests exactly on the lower two. These are
  // 108 wide at x = ±56, which leaves a gap of 4 between them.
  hay: () =>
    shadow(230) +
    [
      [-56, 0],
      [56, 0],
      [0, -74],
    ]
      .map(([x, y]) =>
        g(x!, y!, rect(-54, -74, 108, 74, '#e8c060', 12) + line('M-54-50H54M-54-26H54', '#cfa245', 3) + line('M-24-74V0M24-74V0', '#b8603a', 5)),
      )
      .join(''),
  /** Two cows behind their rail. */
  stall: (c) =>
    beast('cow', -90, 0, 1.15) +
    beast('calf', 120, 0, 1.15, { left: true }) +
    [-210, 0, 210].map((x) => rect(x - 9, -120, 18, 126, dark(c, 0.15), 5)).join('') +
    rect(-220, -96, 440, 16, c, 5) +
    rect(-220, -48, 440, 16, c, 5),
};
