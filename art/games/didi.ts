/*
 * Draws the pictures of a taxi game: street signs and lights, houses, rental cars, umbrellas, and
 * the pins and frames of a panel. Small functions draw one shape in a given colour or state, and
 * their results are gathered in a record for each group. The last line spreads these groups into a
 * single record, where a later group would silently replace an equal key of an earlier one, so
 * keys must differ across groups.
 */
import { building, KINDS } from '../gen/city';
import { outlineText } from '../gen/outline';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { centred, type Drawing, drawn } from '../picture';
import { SCALE, shining } from '../scenes/places';

const words = (x: number, y: number, says: string, size: number, color: string): string => outlineText(text(x, y, says, size, color));

// ——— on the street

/** Draws a traffic light over its stop line, seen from above and a little from the front. */
const lamp = (color: string, lit: boolean): Drawing =>
  centred(
    48,
    62,
    (lit ? oval(0, -4, 23, 23, color, 'opacity=".28"') : '') +
      rect(-3, 8, 6, 20, '#5b6c9c', 3) +
      rect(-16, -21, 32, 36, '#33294a', 11) +
      oval(0, -3, 11, 11, color) +
      (lit ? oval(-3, -7, 4, 3, '#ffffff', 'opacity=".8"') : ''),
  );
/**
 * Everything scales with size around the middle at 0 | 0. With 40 the square runs from -20 to 20
 * with corners of 10, and the letter is 32.8 high with its baseline at 12.
 */
const P = (size: number): string => rect(-size / 2, -size / 2, size, size, C.plate, size / 4) + words(0, size * 0.3, 'P', size * 0.82, '#ffffff');
const roadArrow = (color: string): Drawing => {
  const shape = 'M-34-34H-6L28 0L-6 34H-34L0 0Z';
  // The same shape is drawn twice: the white one has a stroke of 12, half of which lies outside,
  // so a rim of 6 shows round the coloured one. Without a turn the arrow points right.
  return centred(84, 88, path(shape, '#ffffff', 'stroke="#ffffff" stroke-width="12" stroke-linejoin="round"') + path(shape, color));
};
/**
 * Both bay pictures have the same size and the same frame, so one can replace the other in place.
 * The corner is not centred: its 0 | 0 is the upper left, and its asphalt reaches 2 past the left
 * and lower edges to overlap what lies next to it.
 */
const street = {
  greenLight: lamp('#4fd06a', true),
  greenDark: lamp('#4a5568', false),
  redLight: lamp('#ff5a42', true),
  // The bay where the taxi stops. A blue light lies in it while a passenger waits
  bay: centred(
    648,
    244,
    `<rect x="-318" y="-116" width="636" height="232" rx="26" fill="none" stroke="#e4f2ff" stroke-width="5" stroke-dasharray="26 18" opacity=".5"/>` +
      g(-262, 64, P(40), 0, 1) +
      g(262, -64, P(40), 0, 1),
  ),
  bayWanted: centred(
    648,
    244,
    rect(-318, -116, 636, 232, '#3f9dff', 26, 'opacity=".5"') +
      `<rect x="-318" y="-116" width="636" height="232" rx="26" fill="none" stroke="#ffffff" stroke-width="8" stroke-dasharray="26 18"/>`,
  ),
  // Arrows on the road: to a waiting passenger, to the passenger's destination, and back to the car rental
  roadStart: roadArrow('#3f9dff'),
  roadEnd: roadArrow('#ff6a4d'),
  roadHome: roadArrow('#ffc53a'),
  // A corner of the road: asphalt at its lower left, with the kerb around it
  corner: {
    width: 110,
    height: 110,
    svg: path('M-2 112V0A110 110 0 0 0 110 110V112Z', '#8f90ad') + line('M0 0A110 110 0 0 0 110 110', '#fff4dc', 7),
  },
  parkingSign: centred(52, 96, rect(-3, -4, 6, 50, '#5b6c9c', 3) + rect(-23, -46, 46, 46, '#ffffff', 12) + g(0, -23, P(37))),
};

/** Draws a house in which people live. It has no shop, so no name over its door. */
const home = (kind: string, seed: number, lit: boolean): Drawing => {
  const { w, floors } = KINDS[kind]!;
  const svg = building(kind, seed, lit, '');
  // The height is 118 for the ground floor and roof together plus 62 for each of the floors, so 3
  // floors give 304 before scaling. The shift down by this same height puts the building's y 0 on
  // the picture's lower edge, so both expressions must stay equal.
  return drawn(w * SCALE, (118 + 62 * floors) * SCALE, g(0, (118 + 62 * floors) * SCALE, lit ? shining(svg) : svg, 0, SCALE), [20, 70, 50, 10]);
};
/**
 * The place in the list sets both name and seed: the first entry becomes home1 with seed 11, the
 * last home8 with 18. Each pair shares kind and seed, so the lit picture shows the same house. A
 * new order would change which house a name stands for.
 */
const homes = Object.fromEntries(
  (['flats', 'store', 'phones', 'noodles', 'express', 'flats', 'phones', 'store'] as const).flatMap((kind, i) => [
    [`home${i + 1}`, home(kind, 11 + i, false)],
    [`home${i + 1}@lit`, home(kind, 11 + i, true)],
  ]),
);

// ——— cars at the rental, from the side

const side = (color: string, bFine: boolean): Drawing => {
  const deep = dark(color, 0.22);
  const wheel = (x: number) => oval(x, 22, 17, 17, '#3a3450') + oval(x, 22, 8, 8, '#cfd4e4');
  // The car faces right, with its pale lamp at 78 and the red one at -91. The wheels come after
  // the body to cover its lower edge. The sign's top at -56 passes the picture's edge at -52, and
  // the 5 in the last list leaves room for it.
  return centred(
    206,
    104,
    oval(0, 40, 94, 8, C.shade, 'opacity=".22"') +
      path(bFine ? 'M-54-8C-40-40-20-44 6-44C34-44 48-28 58-8Z' : 'M-50-8C-42-38-28-46 0-46C28-46 40-32 50-8Z', deep) +
      path('M-40-10C-32-34-22-38-4-38V-10Z', '#a8dcee') +
      path('M4-10V-38C24-38 34-28 42-10Z', '#a8dcee') +
      path('M-92 8C-92-6-84-10-60-11H58C82-8 92-2 92 12C92 22 88 24 80 24H-82C-90 24-92 20-92 8Z', color) +
      path('M-90 2C-88-6-80-9-60-10H58C74-8 84-5 89 2Z', light(color, 0.35)) +
      rect(78, 0, 12, 9, '#fff6c8', 4) +
      rect(-91, 0, 9, 9, '#e8492f', 3) +
      line('M0-8V20', deep, 2.4) +
      (bFine ? line('M-80 12H78', '#ffe08a', 3) : '') +
      wheel(-54) +
      wheel(56) +
      rect(-13, -56, 26, 12, C.paper, 5) +
      path('M0-55C3-51 4-50 4-48.500A4 4 0 0 1-4-48.500C-4-50-3-51 0-55Z', '#38b0c8'),
    [0, 5, 0, 0],
  );
};
const rental = { rentTeal: side('#38b0c8', false), rentViolet: side('#8f7ad0', true) };

// ——— people in the rain

const canopy = (color: string): Drawing =>
  centred(
    124,
    66,
    g(
      0,
      16,
      path('M-56 10C-52-46 52-46 56 10C43 0 31 0 19 8C8 0-8 0-19 8C-31 0-43 0-56 10Z', color) +
        path('M-19 8C-14-26-4-33 0-33C4-33 14-26 19 8C8 0-8 0-19 8Z', light(color, 0.3)) +
        line('M0-32V-42', '#8a5a3c', 4),
    ),
  );
/** Draws the beam of a headlight, for a car that drives upward. */
const beam = (x: number): string => path(`M${x - 5} 146L${x - 52}-140Q${x}-156 ${x + 52}-140L${x + 5} 146Z`, 'url(#beam)');
const glow =
  '<linearGradient id="beam" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#ffeeb0" stop-opacity=".62"/><stop offset="1" stop-color="#ffeeb0" stop-opacity="0"/></linearGradient>';
/**
 * The gradient is defined once, ahead of the two beams that refer to it by its id. It is brightest
 * at the car and fades out towards the top, where each beam has widened from 10 to 104.
 */
const lights = { beams: centred(200, 300, glow + beam(-18) + beam(18)) };

const umbrellas = { umbrella1: canopy('#ff8fa8'), umbrella2: canopy('#38a8a0'), umbrella3: canopy('#5a86c0'), umbrella4: canopy('#ffc53a') };

// ——— the panel and the maps

const pin = (color: string): Drawing =>
  centred(
    44,
    58,
    path('M-9 10L0 28L9 10Z', color) + oval(0, -8, 20, 20, color) + oval(0, -8, 16.5, 16.5, '#fff3dc') + oval(0, 27, 6, 2.4, C.shade, 'opacity=".3"'),
  );
const pointer = (color: string): Drawing =>
  centred(
    30,
    30,
    path('M13 0L-9-11L-4 0L-9 11Z', '#ffffff', 'stroke="#ffffff" stroke-width="7" stroke-linejoin="round"') + path('M13 0L-9-11L-4 0L-9 11Z', color),
  );

/**
 * Pins and pointers share their colours in pairs, one for the start and one for the end. A pin's
 * tip is near its picture's lower edge, not in the middle.
 */
const panel = {
  holder: centred(
    232,
    160,
    rect(-114, -70, 228, 150, C.shade, 21, 'opacity=".35"') + rect(-114, -78, 228, 154, '#1f7f96', 21) + rect(-108, -72, 216, 142, C.paper, 16),
  ),
  tank: centred(108, 40, rect(-54, -20, 108, 40, '#33294a', 14) + rect(-49, -15, 98, 30, '#2a2342', 10)),
  seat: centred(
    84,
    90,
    rect(-39, -38, 78, 80, C.shade, 19, 'opacity=".25"') + rect(-39, -42, 78, 80, C.paper, 19, `stroke="${C.line}" stroke-width="2"`),
  ),
  seatEmpty: centred(
    40,
    50,
    g(
      0,
      4,
      path('M-15-24C-16-30-3-30-2-24L4 6H16C20 6 20 16 16 16H-2C-6 16-8 14-9 10Z', '#7fb6d8') +
        path('M-13-22L-6 10', 'none', `stroke="${light('#7fb6d8', 0.5)}" stroke-width="3"`) +
        rect(-2, 16, 4, 6, dark('#7fb6d8', 0.3)) +
        rect(-10, 21, 22, 4, dark('#7fb6d8', 0.3), 2),
    ),
    [0, 0, 0, 5],
  ),
  pinStart: pin(C.plate),
  pinEnd: pin(C.tomato),
  pointerStart: pointer(C.plate),
  pointerEnd: pointer(C.tomato),
  car: centred(
    30,
    30,
    oval(0, 0, 13, 13, '#ffffff') + oval(0, 0, 10, 10, '#38b0c8') + path('M0-6C4-1 5 1 5 3A5 5 0 0 1-5 3C-5 1-4-1 0-6Z', '#ffffff'),
  ),
};

export default { ...street, ...homes, ...rental, ...lights, ...umbrellas, ...panel } satisfies Record<string, Drawing>;
