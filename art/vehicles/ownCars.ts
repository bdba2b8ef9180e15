/*
 * Draws the player's cars from above and from the side, for any pairing of shape and paint. A
 * paint name is first turned into a colour, and the shape name then picks a drawing function from
 * a table, one table for each view. From above, all shapes share the body from `carAbove` and
 * differ only in what is laid on top. From the side, each shape has its own bodywork, and the
 * wheels are added afterwards at fixed places.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { body as bodyAbove } from './carAbove';

/** Colours of a car, by the names in the tables. */
export const PAINTS = {
  pepper: '#f0563f',
  custard: '#ffc53a',
  matcha: '#57a34a',
  sea: '#3f8fd0',
  peach: '#f48fb1',
  night: '#6a55b8',
} as const;
/**
 * The name of a paint, not its colour. In the tables and helpers below, `paint` is the colour
 * string itself, so look a name up in `PAINTS` before passing it on.
 */
export type Paint = keyof typeof PAINTS;

/** Shapes of the player's cars. */
export const SHAPES = ['sedan', 'jeep', 'racer', 'bun', 'legend'] as const;
/**
 * Comes from the list, so a new name there fails to compile until both `topping` and `side` have
 * an entry for it.
 */
export type Shape = (typeof SHAPES)[number];

/**
 * Glass for the side view only. From above, the windows are coloured in `carAbove`.
 */
const GLASS = '#bfe8f4';
/**
 * Used for the strips on the sedan and the racer. The bun's dough has the same value written out
 * separately and does not follow a change here.
 */
const CREAM = '#fff6e4';

// ——— from above, driving to the right

const pleats = [0, 45, 90, 135, 180, 225, 270, 315].map((turn) => g(-8, 0, line('M4 0Q11-3 17 1', dark('#fff0d8', 0.16), 2.4), turn)).join('');
/**
 * What each shape adds to the common body. `body` appends it last, so it covers the roof and
 * windows, and its coordinates must fit that car, which runs from -60 to 60.
 */
const topping: Record<Shape, (paint: string) => string> = {
  sedan: () => '',
  // The spare wheel reaches back to -66, 6 beyond the body.
  jeep: (paint) =>
    line('M-24-13H8M-24 13H8M-16-13V13M-4-13V13', dark(paint, 0.4), 3) + oval(-59, 0, 7, 13, '#45405f') + oval(-60, 0, 3.5, 7, '#8f8da6'),
  // The two stripes run the full length with a gap of 4 between them. The spoiler follows so that
  // it covers their rear ends.
  racer: (paint) =>
    rect(-60, -9, 120, 7, CREAM) +
    rect(-60, 2, 120, 7, CREAM) +
    rect(-64, -25, 9, 50, dark(paint, 0.35), 3) +
    rect(-62, -25, 3, 50, light(paint, 0.5), 1.5),
  // The pleats turn about -8 0, the middle of the dome, so the three must move together. The small
  // oval closes the ring in the centre.
  bun: () => oval(-8, 0, 26, 21, dark('#fff0d8', 0.1)) + oval(-8, -1, 25, 20, '#fff6e4') + pleats + oval(-8, 0, 4, 4, dark('#fff0d8', 0.25)),
  legend: () =>
    path('M-8-15L-4-5L7-5L-2 2L2 13L-8 6L-18 13L-14 2L-23-5L-12-5Z', '#ffe27a') +
    path('M-62-24L-40-20L-62-14ZM-62 24L-40 20L-62 14Z', '#ffe27a') +
    line('M34-17Q52-12 54 0Q52 12 34 17', '#fff6d8', 2.6),
};
export const above = (shape: Shape, paint: Paint): string => bodyAbove(PAINTS[paint], topping[shape](PAINTS[paint]));

// ——— from the side, 400 long, wheels on y = 0, looking to the right

const wheel = (x: number, r: number): string =>
  oval(x, -r, r, r, '#45405f') +
  oval(x, -r, r * 0.62, r * 0.62, '#dcdbe6') +
  [0, 1, 2, 3, 4].map((i) => g(x, -r, rect(-3, -r * 0.5, 6, r * 0.42, '#a9a6bf', 3), i * 72)).join('') +
  oval(x, -r, r * 0.16, r * 0.16, '#6d6890');

/**
 * Covers the bottom of the bodywork, so it has to come after it. The racer and the legend draw
 * their own, since their bodies reach further forward.
 */
const sill = (paint: string): string => path('M-197-62H200V-40H-196C-198-48-198-56-197-62Z', dark(paint, 0.22));
const bumpers = rect(176, -52, 32, 12, '#dcdbe6', 6) + rect(-206, -52, 32, 12, '#dcdbe6', 6);
/**
 * `y` is the middle of the headlamp. The rear light hangs from the same value: for -84 it spans
 * -98 to -74.
 */
const lamps = (y: number): string => oval(186, y, 12, 15, '#fff3b0') + oval(183, y - 4, 5, 6, '#fff') + rect(-199, y - 14, 14, 24, '#e2483a', 6);
/**
 * `top` is where the front seam begins, and the rear seam starts 6 lower: -112 for the default.
 * The handle stays at the same height whatever `top` is.
 */
const doors = (paint: string, top = -118): string =>
  line(`M-5 ${top}V-50M-108 ${top + 6}C-112-90-108-66-100-50`, dark(paint, 0.22), 3.5) + rect(8, -106, 26, 8, dark(paint, 0.22), 4);

/**
 * The light path follows the upper outline of the body and returns about 12 lower, which makes the
 * shine along the roof. A change to the outline therefore has to be made in both paths.
 */
const roundCabin = (paint: string): string =>
  path('M-196-40C-202-92-190-112-152-116L-112-120C-88-168-58-190-10-190H26C72-190 96-164 118-124C164-118 198-106 200-66V-40Z', paint) +
  path(
    'M-190-92C-184-108-174-114-152-116L-112-120C-88-168-58-190-10-190H26C72-190 96-164 118-124C150-120 174-114 188-102C160-110 128-112 112-112C92-154 70-178 26-178H-10C-54-178-80-158-102-110C-140-108-172-104-190-92Z',
    light(paint, 0.42),
  ) +
  path('M-96-120C-76-160-50-174-12-174V-120Z', GLASS) +
  path('M2-174H24C62-174 80-154 98-120H2Z', GLASS) +
  path('M-78-120L-44-166H-26L-58-120ZM26-120L52-164L64-156L42-120Z', '#fff', 'opacity=".5"');

/**
 * Bodywork without wheels. Bodies end at -40, and `fromSide` puts wheels at -112 and 116 for all
 * shapes, so a new shape must leave room for them there.
 */
const side: Record<Shape, (paint: string) => string> = {
  sedan: (paint) => roundCabin(paint) + rect(-197, -84, 396, 10, CREAM) + sill(paint) + doors(paint) + lamps(-84) + bumpers,
  // The spare wheel is drawn first, and the body hides all but its rear 18. The luggage stands on
  // the rack's bar at -212.
  jeep: (paint) =>
    rect(-214, -128, 26, 66, '#45405f', 12) +
    path('M-196-40V-112C-196-124-190-128-180-128H-150L-134-200H62L96-128H176C192-128 200-120 200-104V-40Z', paint) +
    path(
      'M-196-112C-196-124-190-128-180-128H-150L-134-200H62L96-128H176C192-128 200-120 200-110C196-116 190-118 176-118H88L54-190H-126L-142-118H-180C-190-118-194-116-196-112Z',
      light(paint, 0.42),
    ) +
    path('M-122-124L-108-186H-38V-124ZM-26-124V-186H48L78-124Z', GLASS) +
    path('M-104-124L-90-180H-72L-86-124ZM4-124L20-180H34L20-124Z', '#fff', 'opacity=".5"') +
    line('M-128-212H54M-112-212V-200M38-212V-200M-36-212V-200', '#5b6c9c', 8) +
    rect(-92, -238, 64, 26, '#b98354', 5) +
    rect(-22, -232, 46, 20, '#4fae7a', 5) +
    sill(paint) +
    doors(paint, -120) +
    lamps(-90) +
    bumpers,
  // The spoiler comes before the body, which covers the foot of its strut. The stroke on the round
  // badge uses the paint, so it changes with the car.
  racer: (paint) =>
    line('M-176-118L-168-96', dark(paint, 0.4), 9) +
    path('M-206-134H-140L-146-120H-206Z', dark(paint, 0.35)) +
    path('M-198-40C-204-76-196-96-166-100L-96-104C-64-138-40-150 4-150H20C56-150 82-132 104-104C158-98 206-82 212-52V-40Z', paint) +
    path(
      'M-190-88C-184-98-176-100-166-100L-96-104C-64-138-40-150 4-150H20C56-150 82-132 104-104C140-100 172-92 194-78C164-88 130-94 98-94C74-122 52-138 18-138H4C-34-138-60-124-88-94C-130-94-166-94-190-88Z',
      light(paint, 0.42),
    ) +
    path('M-76-104C-54-128-34-138-2-138V-104ZM10-138H20C50-138 68-124 86-104H10Z', GLASS) +
    path('M-50-104L-26-134H-12L-32-104Z', '#fff', 'opacity=".5"') +
    path('M-198-72L210-66V-58L-198-62Z', CREAM) +
    path('M-197-54H211V-40H-196Z', dark(paint, 0.22)) +
    line('M2-102V-56', dark(paint, 0.22), 3.5) +
    `<circle cx="-40" cy="-78" r="19" fill="${CREAM}"/>` +
    line('M-46-70L-36-88L-40-88', paint, 5) +
    oval(192, -70, 16, 9, '#fff3b0') +
    rect(-200, -88, 14, 18, '#e2483a', 6),
  // The creases start at a fifth of their final x, so the outermost begins at 19.6. That is within
  // the knot's half width of 20, and the knot, drawn afterwards, hides where they meet.
  bun: (paint) =>
    path('M-190-40C-206-96-190-112-160-114C-160-196-70-226 0-226S150-196 152-114C184-110 204-92 198-40Z', paint) +
    path('M-150-118C-150-186-66-214 0-214S142-186 142-118C70-104-80-104-150-118Z', '#fff6e4') +
    path('M-150-118C-150-186-66-214 0-214C-60-196-110-166-118-112Z', '#ffffff') +
    [-96, -62, -30, 0, 32, 64, 98].map((x) => line(`M${x * 0.2}-212Q${x * 0.7}-196 ${x}-166`, dark('#fff0d8', 0.18), 5)).join('') +
    oval(0, -214, 20, 11, dark('#fff0d8', 0.14)) +
    path('M-112-122C-108-150-84-162-58-166V-118ZM-44-168C0-174 0-174 18-170V-118H-44ZM32-168C70-162 96-148 104-122L32-118Z', GLASS) +
    path('M-36-118L-22-168H-6L-18-118Z', '#fff', 'opacity=".6"') +
    sill(paint) +
    line('M-4-112V-50', dark(paint, 0.22), 3.5) +
    lamps(-84) +
    bumpers,
  legend: (paint) =>
    path('M-212-150L-150-110H-206Z', '#ffe27a') +
    path('M-200-40C-214-84-196-112-150-116C-110-168-46-186 10-184C66-182 104-152 130-116C176-106 206-84 208-52V-40Z', paint) +
    path(
      'M-194-92C-186-108-172-114-150-116C-110-168-46-186 10-184C66-182 104-152 130-116C160-110 182-98 194-84C166-96 140-102 120-104C96-142 62-170 10-172C-42-174-98-158-140-106C-160-104-180-100-194-92Z',
      light(paint, 0.5),
    ) +
    path('M-116-116C-84-152-42-166-8-168V-116ZM4-168C56-166 84-146 106-116H4Z', GLASS) +
    path('M-80-116L-42-158H-26L-58-116Z', '#fff', 'opacity=".5"') +
    path('M-198-78C-80-92 100-92 206-68V-58C100-78-80-78-200-66Z', '#ffe27a') +
    path('M-197-54H208V-40H-198Z', dark(paint, 0.22)) +
    path('M-52-104L-46-92L-33-91L-43-82L-40-69L-52-76L-64-69L-61-82L-71-91L-58-92Z', '#ffe27a') +
    oval(190, -76, 14, 12, '#fff3b0') +
    rect(-204, -98, 14, 24, '#e2483a', 6),
};
/**
 * The order matters: bodywork, dark arches, then wheels. A wheel of 37 in an arch 47 wide and 44
 * high leaves 10 of shadow at either side and 8 above.
 */
export function fromSide(shape: Shape, paint: Paint): string {
  const color = PAINTS[paint];
  // The same shade as the sill, so the arches run into it without an edge.
  const deep = dark(color, 0.22);
  return side[shape](color) + oval(-112, -38, 47, 44, deep) + oval(116, -38, 47, 44, deep) + wheel(-112, 37) + wheel(116, 37);
}
