/*
 * Builds the pictures of a farm game as SVG strings, once, when the module loads. Helpers return
 * fragments of markup, later fragments are painted over earlier ones, and drawn wraps the joined
 * string with its width and height. The landscapes go through clip, because their hills and ridges
 * are drawn larger than the frame. The figure of the scarecrow comes from person and a changed
 * cast look. The default export gathers the finished drawings by name.
 */
import * as city from '../gen/city';
import { type Look, person } from '../gen/person';
import { dark, g, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';

/**
 * The rectangle in the clip path gives just the shape, so its black fill is not seen. An id must
 * be unique within an SVG document, so give a new picture an id of its own, or the reference may
 * find another picture's outline.
 */
const clip = (id: string, x: number, y: number, width: number, height: number, radius: number, inner: string): string =>
  `<clipPath id="${id}">${rect(x, y, width, height, '#000', radius)}</clipPath><g clip-path="url(#${id})">${inner}</g>`;

/**
 * Shared by the landscapes below, so that field, shadyPlace and welcome change colour together.
 * HILL, SOIL and RIDGE are used in field and welcome.
 */
const [SKY, HILL, GRASS, SOIL, RIDGE] = ['#bfe6f7', '#b4dd84', '#a4d86e', '#c08a5e', '#a87450'] as const;

/** A field seen from its fence: sky, hills, and three ridges in front. */
const [W, H] = [636, 164];
/**
 * The shadow starts 5 lower than the card and ends at 169, beyond H, which is why the last
 * argument leaves 6 at the bottom. The clip runs from 5 to 154 and the paper ends at 159, so a
 * border of 5 stays on the four sides.
 */
const field = drawn(
  W,
  H,
  rect(0, 5, W, H, C.shade, 20, 'opacity=".26"') +
    rect(0, 0, W, H, C.edge, 20) +
    rect(0, 0, W, H - 5, C.paper, 20) +
    clip(
      'field',
      5,
      5,
      W - 10,
      H - 15,
      16,
      rect(0, 0, W, 100, SKY) +
        oval(480, 34, 44, 11, '#ffffff', 'opacity=".8"') +
        oval(150, 24, 36, 9, '#ffffff', 'opacity=".8"') +
        oval(90, 98, 190, 36, HILL) +
        oval(400, 102, 260, 42, '#9fd36e') +
        rect(0, 92, W, 90, GRASS) +
        rect(0, 108, W, 70, SOIL) +
        [112, 130, 148].map((y) => rect(-6, y, W + 12, 10, RIDGE, 5)).join(''),
    ),
  [0, 0, 0, 6],
);

/**
 * The spread must come first, because the later keys replace those of farmhand1. In the scarecrow,
 * the clip ends at y -64, so the legs of this figure are cut off and the pole, which reaches up to
 * -70, takes their place.
 */
const straw: Look = {
  ...cast.farmhand1,
  skin: '#f2dca0',
  hair: '#d9a84a',
  topStyle: 'shirt',
  top: '#b08ad0',
  gloves: '#e8c878',
  hat: 'straw',
  hatColor: '#e8b858',
  wears: [],
};
/** A scarecrow with a sign, for a field on which nobody works. */
const scarecrow = drawn(
  110,
  124,
  g(
    55,
    122,
    rect(-5, -70, 10, 70, '#9a6a4c', 3) +
      clip('crow', -160, -300, 320, 236, 0, person(straw, { armF: [-84, 0], armB: [84, 0] }, 'smile')) +
      line('M-52-128L-44-96M52-128L44-96', '#9a6a4c', 3) +
      rect(-50, -100, 100, 44, dark('#e8b878', 0.25), 6) +
      rect(-50, -103, 100, 42, '#e8b878', 6) +
      text(0, -71, '招人', 30, '#5c3510'),
    -3,
    0.42,
  ),
);

/**
 * Has the same size, roof and walls as barnOpen, so one can replace the other without a jump.
 * Change those parts in both.
 */
const barn = drawn(
  58,
  46,
  path('M1 22L29 1L57 22Z', '#c8422f') +
    path('M29 1L57 22H44L29 11Z', dark('#c8422f', 0.2)) +
    rect(8, 21, 42, 25, '#e3b681', 2) +
    rect(20, 27, 18, 19, '#8a5a3c', 2) +
    rect(20, 27, 18, 3, dark('#8a5a3c', 0.3)),
);
/** The barn with an open door, shown while the player can put something in. */
const barnOpen = drawn(
  58,
  46,
  path('M1 22L29 1L57 22Z', '#c8422f') +
    path('M29 1L57 22H44L29 11Z', dark('#c8422f', 0.2)) +
    rect(8, 21, 42, 25, '#e3b681', 2) +
    rect(16, 25, 26, 21, '#4a3346', 2) +
    rect(12, 25, 5, 21, '#a8683a', 1) +
    rect(41, 25, 5, 21, '#a8683a', 1) +
    oval(29, 44, 10, 5, C.sun),
);

const letters = (color: string, more = ''): string => text(12, 37, 'Z', 24, color, more) + text(31, 21, 'Z', 17, color, more);
/**
 * The letters are painted twice. The thick stroke must come first, or it would cover the white
 * ones; it leaves an outline about 2.5 wide around them.
 */
const asleep = drawn(44, 42, letters(C.plate, `stroke="${C.plate}" stroke-width="5" stroke-linejoin="round"`) + letters('#ffffff'));

/** The place in the shade beside the fields, with a chair for the manager of the farmhands. */
const [SHADE_W, SHADE_H] = [326, 172];
/**
 * The origin is on the ground between the legs, and the back leans to the left as far as -62,
 * -130. Whoever places the chair gives the point where it stands.
 */
const chair =
  oval(0, 2, 66, 12, C.shade, 'opacity=".22"') +
  line('M-34-44L-44 0M26-44L38 0', '#a87a4a', 7) +
  rect(-44, -54, 84, 13, '#d9a45c', 6) +
  line('M-40-52L-62-130', '#d9a45c', 12) +
  line('M-48-76L-20-82M-54-98L-26-104', '#c08a48', 4);
/**
 * Sky, hill and grass run past the frame, and the clip cuts them to the rounded corners. The tree
 * comes before chair and table, which stand nearer.
 */
const shadyPlace = drawn(
  SHADE_W,
  SHADE_H,
  clip(
    'shade',
    0,
    0,
    SHADE_W,
    SHADE_H,
    17,
    rect(0, 0, SHADE_W, 190, SKY) +
      oval(64, 34, 46, 12, '#ffffff', 'opacity=".85"') +
      oval(274, 144, 150, 50, '#9fd36e') +
      rect(0, 132, SHADE_W, 60, GRASS) +
      g(286, 144, city.tree(3, '#7cc75a', 0.9)) +
      g(122, 162, chair) +
      g(230, 166, rect(-26, -40, 52, 9, '#e8b878', 4) + line('M-18-32L-22 0M18-32L22 0', '#a87a4a', 5)),
  ),
);

/** The background behind a farmhand: a day on the land. */
const welcome = drawn(
  300,
  270,
  clip(
    'welcome',
    0,
    0,
    300,
    270,
    18,
    rect(0, 0, 300, 270, SKY) +
      oval(60, 50, 46, 12, '#ffffff', 'opacity=".85"') +
      oval(240, 84, 40, 10, '#ffffff', 'opacity=".85"') +
      oval(80, 190, 190, 44, HILL) +
      rect(0, 184, 300, 90, GRASS) +
      rect(0, 214, 300, 60, SOIL) +
      [220, 240, 260].map((y) => rect(-6, y, 312, 11, RIDGE, 5)).join(''),
  ),
);

/**
 * The satisfies check makes sure that the values are drawings, and still keeps the exact names for
 * importers.
 */
export default { field, scarecrow, barn, barnOpen, asleep, shadyPlace, welcome } satisfies Record<string, Drawing>;
