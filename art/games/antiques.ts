/*
 * Draws what the antique business shows: two rooms, the signs of an appraisal, the antiques in
 * large from the front and from behind, and the marks on them. Fronts and backs are derived from
 * `antiqueLooks`, so a new look there gets its pictures without a change here, while a new key in
 * `MARKS` needs a drawing in `marks`. All of it runs once at load, from top to bottom, so
 * constants must stand before the pictures that use them. The end joins everything into one flat
 * record, with prefixes and numbers as names.
 */
import { antiqueLooks, type MARKS } from '#content/goods/antiques';
import { dark, g, light, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { drawnThings } from '../things/drawn';
import { emoji } from '../things/emoji';
import { frames } from '../things/frames';
import { thing } from '../things/thing';

// ——— rooms; the screen of 1024 × 576 is in their middle
const [WIDTH, HEIGHT, LEFT] = [1440, 576, 208];
/**
 * Shared by the shelves, the cabinets, the window frame and the dealer's plaques. It has to stay
 * above the rooms, which read it while the module loads.
 */
const WOOD = '#8a5236';
/**
 * `y` is the upper edge of the board. The things stand (w - 40) / count apart: three on a board of
 * 190 at x = 18 have their middles at 68 - 16 = 52, 102 and 152. With a size of 46 and middles 22
 * above the board, they reach 1 below its edge, and the board, drawn afterwards, covers that.
 */
const shelf = (x: number, y: number, w: number, things: readonly string[]): string =>
  things.map((name, i) => thing(name, x + 34 + i * ((w - 40) / things.length), y - 22, 46)).join('') +
  rect(x, y, w, 11, WOOD, 3) +
  rect(x, y, w, 4, '#b97a50', 2);
/**
 * Fills the full width from `y` down to the lower edge of the room. It hides whatever was drawn
 * there before, so call it after the wall and the furniture, but before the things that lie on the
 * table.
 */
const table = (y: number, top: string, front: string): string =>
  rect(0, y, WIDTH, HEIGHT - y, front) + rect(0, y, WIDTH, 20, top, 4) + rect(0, y, WIDTH, 6, light(top, 0.35), 3);

/** The round window of the pavilion where 七月, an expert, examines antiques. */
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
/**
 * Needs six names, one for each compartment. The `!` below only silences the compiler, so a
 * shorter list would hand undefined to `thing`.
 */
const cabinet = (x: number, things: readonly string[]): string =>
  rect(x, 92, 168, 276, dark(WOOD, 0.12), 8) +
  many(6, (i) => {
    // Fills two columns, 76 apart, and three rows, 88 apart, from left to right. The fourth thing,
    // i = 3, is in the right column of the second row: left = x + 86, top = 102 + 88 = 190.
    const [left, top] = [x + 10 + (i % 2) * 76, 102 + Math.floor(i / 2) * 88];
    // The middle of the thing is 46 below the top of a compartment of 80. At a size of 44 it
    // begins at 24 and stays clear of the dark band, which is 12 high.
    return rect(left, top, 72, 80, '#f6e6c6', 4) + rect(left, top, 72, 12, '#e2cba0', 4) + thing(things[i]!, left + 36, top + 46, 44);
  });
/**
 * LEFT is (1440 - 1024) / 2 = 208, so `LEFT + 652` means 652 on the visible screen. The lamp's own
 * numbers begin at a height of 40; moved down by 44, its top is at 84, and the cord, which ends at
 * 90, reaches into it. The table follows after the lamp and covers the lower part of the light,
 * and the cloth comes last, on top of the table.
 */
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
/** Draws the cloth on which an examined thing lies. */
function cloth(x: number, y: number, w: number): string {
  // `x` is the middle and `w` the width of the front edge. The back edge is 10 shorter at each
  // end, which makes the cloth seem to lie flat: with x = 860 and w = 236 it runs from 752 to 968
  // behind and from 742 to 978 in front.
  return (
    path(`M${x - w / 2 + 10} ${y}H${x + w / 2 - 10}L${x + w / 2} ${y + 40}H${x - w / 2}Z`, '#b0445a') +
    path(`M${x - w / 2 + 10} ${y}H${x + w / 2 - 10}L${x + w / 2 - 8} ${y + 7}H${x - w / 2 + 8}Z`, '#d9708a') +
    line(`M${x - w / 2 + 6} ${y + 33}H${x + w / 2 - 6}`, '#ffc53a', 4)
  );
}
/** The shop of 白先生, the antique dealer: shelves up to the ceiling, and one lamp. */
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
/**
 * Has to stay a function declaration, like `cloth`: the rooms above call both while the module
 * loads, and a `const` arrow function wouldn't exist yet at that point.
 */
function lampOver(x: number): string {
  // Only x can be chosen; the heights are fixed, with the shade from 40 to 84 and the light down
  // to 440. To hang the lamp lower, wrap it in `g`, as the pavilion does. The light widens from 38
  // to 190 on each side and is nearly transparent, so the wall still shows through.
  return (
    path(`M${x - 60} 84Q${x - 54} 42 ${x} 40T${x + 60} 84Z`, '#3f9a7a') +
    path(`M${x - 60} 84Q${x - 54} 42 ${x} 40Q${x - 30} 52 ${x - 36} 84Z`, '#6fc09f') +
    oval(x, 86, 34, 8, '#fff3b0') +
    path(`M${x - 38} 88L${x - 190} 440H${x + 190}L${x + 38} 88Z`, '#ffe9a0', 'opacity=".2"')
  );
}

// ——— signs of the appraisal
const SEAL = '#c8422f';
/**
 * Everything grows with `size`: the signs measure 0.36 of it, so two of them take up 72 percent of
 * the width. At 84 that is about 60, inside a frame of 76. The margin of 12 makes room for the
 * turn by 6 degrees, which lets the card reach about 46 from the middle, where 48 are available.
 */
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
/**
 * The position gives the name, `level1` to `level6`, so a word put in between would renumber those
 * after it. The words climb from 凑数 (makeshift) to 传家 (heirloom); the last, 仿的 (imitation), stands
 * outside this climb.
 */
const levels = ['凑数', '将就', '规矩', '难得', '传家', '仿的'];
/**
 * Goes with `levels` by position, so both lists need the same length and order.
 */
const inks = ['#7a6070', '#8a6a4a', '#2f74c0', '#2f7d28', SEAL, '#8a5ab0'];

/** A magnifying glass with 七月's eye behind it. */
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
/** The light from the lamp down to the table. */
const lamplight = centred(
  300,
  300,
  path('M-36-126L-122 112H122L36-126Z', '#fff6d8', 'opacity=".5"') +
    path('M-28-126L-84 112H84L28-126Z', '#fff6d8', 'opacity=".5"') +
    oval(0, 112, 122, 17, '#fff3b0', 'opacity=".7"'),
);
/** A heap of worthless things. */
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
/**
 * The white circle is 2 wider than the coloured one and leaves a rim that sets the small sign off
 * from its background. `inside` is drawn last, around 0, 0.
 */
const disc = (ink: string, inside: string): Drawing => centred(24, 24, oval(0, 0, 12, 12, '#fff') + oval(0, 0, 10, 10, ink) + inside);

// ——— old things in large
const SIZE = 390;
/**
 * Paints the stripes of the vase on both sides and on its shards, and also several marks, so a
 * change here reaches all of them.
 */
const BLUE = '#2f5fa8';
/** The vase lies on its side, with its bottom to the left. Its back shows it mirrored, with the mouth to the left. */
const vaseBody =
  path('M40-124C130-150 210-104 222-34C232 30 190 84 118 92C80 96 40 112 10 118Z', '#e4ecf6') +
  path('M206-74C226-84 246-74 252-58L262 6C262 24 246 34 222 36Z', '#f4f8fc') +
  oval(254, -20, 14, 44, '#c9d6ea', 'transform="rotate(-6 254 -20)"') +
  oval(256, -20, 9, 35, '#5a6a94', 'transform="rotate(-6 256 -20)"') +
  path('M118 92C190 84 232 30 222-34C220-52 212-70 200-84C214-20 176 44 96 64Z', '#c4d2e8') +
  line('M64-132C112-70 116 30 72 104M196-104C222-60 218 10 178 62', BLUE, 7) +
  line('M82-136C130-70 134 26 92 102', BLUE, 3);
/**
 * Shows the underside of a thing as four ovals, each painted over the one before: the dark outer
 * edge, the lit foot ring, the shadow inside the ring and the pale base. All four shades come from
 * `tint`, so one colour is enough for a new bottom.
 */
const footOf = (tint: string, x = 0): string =>
  g(
    x,
    0,
    oval(0, 0, 128, 134, dark(tint, 0.22)) +
      oval(-4, -2, 125, 131, light(tint, 0.12)) +
      oval(-4, -2, 108, 113, dark(tint, 0.16)) +
      oval(0, 3, 103, 108, light(tint, 0.3)),
  );
/**
 * Here the mouth is on the left, at -172, while in `vaseBody` it is on the right, at 254, so the
 * neck changes sides when the vase is turned over. The neck makes the drawing longer on the left,
 * from about -189 to 128; the shift by 24 brings it closer to the middle of the canvas.
 */
const vaseFront = g(
  24,
  6,
  path('M-128-8C-128-78-64-124 18-124C86-124 128-84 128-14C128 58 82 104 14 104C-66 104-128 62-128-8Z', '#e4ecf6') +
    path('M14 104C82 104 128 58 128-14C128-44 120-70 104-90C118-20 70 66-58 84Q-26 104 14 104Z', '#c4d2e8') +
    path('M-112-58L-168-66L-172 46L-112 42Z', '#e4ecf6') +
    path('M-112 42L-172 46L-171 24L-108 18Z', '#c4d2e8') +
    oval(-172, -10, 17, 60, '#f4f8fc') +
    oval(-174, -10, 11, 49, '#5a6a94') +
    line('M-98-74C-72-30-74 34-100 62M96-92C124-40 120 26 90 74', BLUE, 7) +
    line('M-82-86C-54-34-56 36-84 74', BLUE, 3),
  0,
  1,
);
/** Draws an antique by the name of its icon, which may begin with a colour, such as `brown-violin`. */
function thingOf(icon: string): string {
  // Splits at each hyphen: `brown-violin` gives the tint `brown` and the name `violin`. A name
  // without a hyphen leaves `name` empty.
  const [tint = '', ...name] = icon.split('-');
  // The first part counts as a colour only if nothing is known under the full name. Without this
  // test, the first word of an ordinary name with a hyphen could be taken for a colour. If
  // `frames` has no entry for the word, `stain` is undefined too.
  const stain = name.length > 0 && !emoji(icon) && !drawnThings[icon] ? frames[tint] : undefined;
  // With a stain, the thing is looked up without its colour and then handed to the frame. In all
  // other cases the full name is used, so `thing` decides what an unknown icon looks like.
  const drawing = stain ? stain(thing(name.join('-'), 0, 0, 280)) : thing(icon, 0, 0, 280);
  // The shadow comes first, so that the thing stands on it and isn't darkened by it.
  return oval(0, 128, 118, 14, C.shade, 'opacity=".22"') + drawing;
}
/**
 * The key is the plain icon name. The vase is drawn by hand because its front has to match its
 * back and its shards.
 */
const fronts = antiqueLooks.map(({ icon }): [string, Drawing] => [icon, centred(SIZE, SIZE, icon === 'porcelain-vase' ? vaseFront : thingOf(icon))]);
/**
 * `flatMap` lets a look give one entry or none. A look without `bottom` has no `-back` picture, so
 * whoever asks for one must expect that it doesn't exist. The vase gets its back in any case, put
 * together from body and foot. Its mouth reaches to about 268 × 0.96 - 64 = 193, just inside the
 * 195 from the middle to the edge, so there is hardly room to move it further right.
 */
const backs = antiqueLooks.flatMap(({ icon, bottom }): [string, Drawing][] =>
  icon === 'porcelain-vase'
    ? [[`${icon}-back`, centred(SIZE, SIZE, g(-64, 0, vaseBody + footOf('#f4f0e6'), 0, 0.96))]]
    : bottom
      ? [[`${icon}-back`, centred(SIZE, SIZE, footOf(bottom))]]
      : [],
);

// ——— marks on old things
const INK = '#33304a';
/**
 * The type demands exactly one drawing for each key of `MARKS`, so a forgotten or misspelt mark
 * doesn't compile. Each is drawn around 0, 0 and gets a canvas of 68, so it should stay within 34
 * of the middle. The poem is written in the old way, in columns from right to left, at x = 15, 0
 * and -15, with 19 from sign to sign. The beads of `gilt` follow a sine: their heights are 8,
 * about 0.2, -3, about 0.2 and 8.
 */
const marks: Record<keyof typeof MARKS, string> = {
  seal:
    rect(-25, -25, 50, 50, 'none', 4, `stroke="${SEAL}" stroke-width="4"`) +
    text(-11, -2, '永', 21, SEAL) +
    text(12, -2, '兴', 21, SEAL) +
    text(-11, 20, '年', 21, SEAL) +
    text(12, 20, '制', 21, SEAL),
  sheen:
    path('M-26-4Q-8-32 24-24Q-2-18-16 8Z', '#b8cfe0') +
    path('M-22-6Q-8-28 18-22Q-4-18-14 2Z', '#ffffff') +
    path('M2-8L7 7L22 12L7 17L2 32L-3 17L-18 12L-3 7Z', '#e8a92a') +
    path('M2-2L5 9L16 12L5 15L2 26L-1 15L-12 12L-1 9Z', '#fff3b0'),
  mend:
    line('M-26-20L-10-8L-14 4L6 8L2 22L24 26M-10-8L8-22M6 8L26-2', '#b87a14', 8) +
    line('M-26-20L-10-8L-14 4L6 8L2 22L24 26M-10-8L8-22M6 8L26-2', '#ffd75e', 4.5),
  poem:
    rect(-26, -27, 52, 54, '#fffaf0', 3, 'opacity=".8"') +
    [
      [15, '人生'],
      [0, '若只'],
      [-15, '如……'],
    ]
      .map(([x, words]) => [...String(words)].map((sign, i) => text(Number(x), -6 + i * 19, sign, 15, INK)).join(''))
      .join(''),
  gilt:
    line('M-28 14Q0-18 28 14', '#b87a14', 12) +
    line('M-28 14Q0-18 28 14', '#ffd75e', 7) +
    many(5, (i) => oval(-20 + i * 10, 8 - Math.sin((i * Math.PI) / 4) * 11, 2.2, 2.2, '#fff6d8')),
  glaze:
    path('M-26-18Q0-30 26-16V4Q22 14 17 4Q12 26 5 8Q-2 30-8 6Q-14 20-19 4Q-24 8-26 0Z', '#7a4ab0') +
    path('M-26-18Q0-30 26-16V-6Q10-14-4-6T-26-8Z', '#4ab0c8') +
    path('M-14-4Q-6-10 2-2Q-2 6-8 2Z', '#e8604a'),
  pawn: g(
    0,
    0,
    rect(-20, -26, 40, 52, '#f2dfae', 3) + rect(-16, -22, 32, 44, 'none', 2, `stroke="${SEAL}" stroke-width="2"`) + text(0, 12, '当', 30, INK),
    -8,
  ),
  net: line('M-28-16L-12-10L-4-26M-12-10L-8 6L-28 12M-8 6L10 2L6-14L24-22M6-14L-12-10M10 2L28 8M10 2L8 18L-8 24L-8 6M8 18L24 26', '#8a7a6a', 2.6),
  sign:
    `<ellipse cx="0" cy="0" rx="23" ry="19" fill="none" stroke="${INK}" stroke-width="5" stroke-dasharray="104 14" stroke-linecap="round" transform="rotate(-16)"/>` +
    line('M-10 6Q-2-12 4 2T16-6', INK, 3.5),
  oven:
    rect(-30, -17, 60, 34, '#dcecfb', 9) +
    rect(-25, -10, 22, 19, BLUE, 4) +
    rect(-22, -7, 12, 13, '#dcecfb', 2) +
    oval(-7, -3, 1.6, 1.6, '#fff') +
    oval(-7, 3, 1.6, 1.6, '#fff') +
    text(13, 7, '可用', 15, BLUE),
  chip:
    path('M-26-14L-8-24L12-18L26-4L16 14L-6 20L-22 8Z', '#6a5a70') +
    path('M-20-10L-6-18L10-13L20-2L12 9L-6 13L-17 5Z', '#463a56') +
    line('M26-4L34-10M-22 8L-30 14', '#6a5a70', 3),
  glue:
    line('M-28-6Q-18-18-8-6T12-6T28-8', '#d8b858', 12) +
    line('M-28-9Q-18-21-8-9T12-9T28-11', '#f4e08a', 5) +
    path('M-3-4q5 16 0 22q-6-6 0-22M15-6q4 11 0 16q-5-5 0-16', '#d8b858'),
  price: g(0, 0, rect(-28, -18, 56, 36, '#ffd23a', 5) + rect(-28, -18, 56, 10, '#e8492f', 5) + text(0, 13, '9.9元', 21, '#b53321'), 9),
  duck:
    path('M-24 8Q-18-8-2-4Q0-24 14-22Q26-20 24-8L34-4L23 0Q20 18-2 20Q-20 20-24 8Z', '#eef4fb') +
    line('M-24 8Q-18-8-2-4Q0-24 14-22Q26-20 24-8L34-4L23 0Q20 18-2 20Q-20 20-24 8Z', BLUE, 4) +
    oval(15, -12, 2.6, 2.6, BLUE) +
    line('M10-22Q8-30 2-30M18-22Q20-30 26-28M-12 6q6 6 14 2M-14 14q8 4 16 0', BLUE, 3),
  code:
    rect(-24, -24, 48, 48, '#fffaf0', 4) +
    [
      [-19, -19],
      [5, -19],
      [-19, 5],
    ]
      .map(([x, y]) => rect(x!, y!, 14, 14, INK, 2) + rect(x! + 3, y! + 3, 8, 8, '#fffaf0', 1) + rect(x! + 5, y! + 5, 4, 4, INK))
      .join('') +
    many(12, (i) => rect(4 + ((i * 7) % 16), 4 + ((i * 5) % 16), 4, 4, INK)),
  abroad: g(0, 0, rect(-30, -14, 60, 28, '#fffaf0', 4, 'opacity=".85"') + text(0, -1, 'MADE', 14, INK) + text(0, 11, 'WITH LOVE', 10, INK), -5),
  tea:
    `<ellipse cx="0" cy="0" rx="24" ry="22" fill="none" stroke="#a8763a" stroke-width="6" stroke-dasharray="116 30" opacity=".75"/>` +
    oval(20, 20, 4, 3, '#a8763a', 'opacity=".7"') +
    oval(26, 10, 2.5, 2, '#a8763a', 'opacity=".7"'),
  socket:
    rect(-24, -24, 48, 48, '#d8d4dc', 9) +
    rect(-22, -24, 44, 44, '#fffaf0', 8) +
    rect(-11, -10, 5, 14, INK, 2) +
    rect(6, -10, 5, 14, INK, 2) +
    oval(0, 12, 4, 3, INK),
};

// ——— the dealer's words in wood and red
const plaque = (words: string): Drawing =>
  centred(
    184,
    50,
    rect(-90, -21, 180, 44, dark(WOOD, 0.3), 9) +
      rect(-90, -24, 180, 43, '#b97a50', 9) +
      rect(-84, -19, 168, 33, 'none', 6, 'stroke="#ffd75e" stroke-width="2.5"') +
      text(0, 6, words, 24, '#fff3d0'),
  );
/**
 * Made for two signs. At a size of 44 they are about 88 wide, and their corners lie some 49 from
 * the middle, still inside the inner ring of radius 53. A third sign would cross both rings.
 */
const roundSeal = (words: string, ink: string): Drawing =>
  centred(
    150,
    150,
    g(
      0,
      0,
      oval(0, 0, 68, 68, '#fffaf0', 'opacity=".92"') +
        `<circle r="62" fill="none" stroke="${ink}" stroke-width="6"/><circle r="53" fill="none" stroke="${ink}" stroke-width="2"/>` +
        text(0, 16, words, 44, ink),
      -10,
    ),
  );
/**
 * Without `filled`, the result is an empty pale circle and `good` makes no difference; `open`
 * passes true only because something has to be passed.
 */
const tick = (good: boolean, filled: boolean): Drawing =>
  centred(
    28,
    28,
    oval(0, 0, 12.5, 12.5, filled ? (good ? C.leaf : C.tomato) : '#ecdcc0') +
      (filled ? line(good ? 'M-5 0l4 4l7-8' : 'M-4-4l8 8m0-8l-8 8', '#fff', 3.6) : ''),
  );

/** The scroll on which the price is written. */
const [SCROLL_WIDTH, SCROLL_HEIGHT] = [234, 196];
/**
 * The paper covers the upper rod from 6 downwards, while the lower rod is drawn last and covers
 * the end of the paper. The pale hills are 216 wide like the paper and end at 60 + 124 = 184, just
 * above the lower rod at 185. The number itself isn't part of the drawing.
 */
const scroll = drawn(
  SCROLL_WIDTH,
  SCROLL_HEIGHT,
  rect(0, 0, SCROLL_WIDTH, 11, '#7a3f36', 5) +
    rect(9, 6, SCROLL_WIDTH - 18, SCROLL_HEIGHT - 12, '#fbf1da') +
    oval(186, 42, 16, 16, '#e8694a', 'opacity=".85"') +
    g(9, 60, path('M0 124V96L30 56L66 84L112 34L150 80L190 48L216 76V124Z', '#c9cfd4', 'opacity=".5"')) +
    rect(0, SCROLL_HEIGHT - 11, SCROLL_WIDTH, 11, '#7a3f36', 5),
);
/**
 * Uses the canvas size and the two body colours of the vase, so the pieces can take its place and
 * be recognised as its remains.
 */
const shards = centred(
  SIZE,
  SIZE,
  many(16, (i) => {
    // Scatters the pieces by remainders instead of chance, so the heap looks the same each time.
    // For i = 5, x is 335 % 260 - 130 = -55 and y is 60 + 185 % 76 = 93. All of them lie in the
    // lower part, with y from 60 to 135.
    const [x, y] = [((i * 67) % 260) - 130, 60 + ((i * 37) % 76)];
    // Steps of 71 degrees keep neighbours from lying parallel, and the scale goes through 0.8, 1
    // and 1.2, so that one path passes for many different pieces.
    return g(
      x,
      y,
      path('M-24 12L-12-20L14-14L26 10L4 18Z', i % 2 ? '#c4d2e8' : '#e4ecf6') + line('M-10-16L12-10', BLUE, 4),
      i * 71,
      0.8 + (i % 3) * 0.2,
    );
  }),
);

/** Draws a small flag that says how far a thing has been repaired. */
const flag = (words: string, ink: string): Drawing => centred(48, 24, path('M-22-11H22L17 0L22 11H-22Z', ink) + text(-2, 5, words, 15, '#fff'));

/**
 * In an object the later of two equal keys wins. The antiques are spread in under their plain icon
 * names, after the fixed ones, so an icon called `scroll` would replace the price scroll. Flags,
 * titles, deals and levels are numbered from 1 by their position in the list: `deal1` is 捡漏 and
 * `deal5` is 打眼. Reordering a list therefore changes what its numbers show.
 */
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
  'stamp-mended': chop('修好', C.leafDark, 130),
  'stamp-broken': chop('碎了', C.tomatoDark, 130),
  ...Object.fromEntries(
    ['待修', '修过', '快好', '完好'].map((words, i) => [`flag${i + 1}`, flag(words, ['#7a6070', '#dd9322', '#2f74c0', C.leafDark][i]!)]),
  ),
  'stamp-bought': chop('归你', SEAL, 120),
  scroll,
  shards,
  good: tick(true, true),
  bad: tick(false, true),
  open: tick(true, false),
  ...Object.fromEntries(['柜面上的', '柜子里的', '柜子后的', '里屋的', '不给人看的'].map((words, i) => [`title${i + 1}`, plaque(words)])),
  ...Object.fromEntries(
    [
      ['捡漏', SEAL],
      ['划算', SEAL],
      ['公道', '#2f74c0'],
      ['学费', '#7a6070'],
      ['打眼', '#4a3346'],
    ].map(([words, ink], i) => [`deal${i + 1}`, roundSeal(words!, ink!)]),
  ),
  ...Object.fromEntries([...fronts, ...backs]),
  ...Object.fromEntries(Object.entries(marks).map(([name, svg]) => [`mark-${name}`, centred(68, 68, svg)])),
  ...Object.fromEntries(levels.map((words, i) => [`level${i + 1}`, chop(words, inks[i]!)])),
} satisfies Record<string, Drawing>;
