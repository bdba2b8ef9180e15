/*
 * Describes the vehicles of people on foot or at work as data: pictures for the layers behind and
 * in front of a rider, and a separate list of wheels. Small functions build the kinds that come in
 * several versions, and `rides` collects them all by name. `wheel` draws a wheel around its own
 * centre, so whoever uses a ride has to move it into place. `parked` shows how the pieces fit
 * together when nobody is riding.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { minibus } from './minibus';

/**
 * A vehicle that a person rides, pushes or pulls, drawn to the right. Its wheels stand on y = 0, and it has the scale of people, who are 262 high.
 */
export interface Ride {
  /** `behind`: the part drawn behind the rider. `before`: the part in front, which covers the rider's legs. */
  behind: string;
  /**
   * Left out where nothing has to cover the rider. `parked` then takes an empty string.
   */
  before?: string;
  /**
   * `x` is the axle. Its height is not stored, because a wheel that stands on y = 0 has its centre
   * at -r. Without a `look` the wheel is a disc. `parked` does not read a wheel's `before`.
   */
  wheels?: readonly { x: number; r: number; before?: boolean; look?: 'spokes' | 'disc' }[];
  /** Whether the vehicle bounces a little while it moves. */
  shakes?: boolean;
  /** Whether the vehicle can go so fast that everything on it rattles. */
  rattles?: boolean;
}

/**
 * Draws around 0 0, which lets a wheel turn without wandering and lets the inner `rotate` calls
 * work without a centre. The caller moves it to its axle.
 */
export function wheel(r: number, look: 'spokes' | 'disc' = 'disc'): string {
  // The rim's stroke is 6 wide, so a circle of r - 3 puts its outer edge exactly at r. This needs
  // r above 3. Four lines through the hub make eight spokes; for r = 34 they run from -30 to 30
  // and end inside the rim, which begins at 28. Nothing is filled between them, so things behind
  // show through.
  if (look === 'spokes')
    return (
      `<circle r="${r - 3}" fill="none" stroke="#45405f" stroke-width="6"/>` +
      [0, 45, 90, 135].map((a) => `<path d="M0 ${4 - r}V${r - 4}" transform="rotate(${a})" stroke="#b8b4cc" stroke-width="2"/>`).join('') +
      oval(0, 0, 5, 5, '#8f8da6')
    );
  // All sizes are shares of r, so the same drawing serves a skateboard's wheel of 8 and a lorry's
  // of 36. The five bolts are one oval turned in steps of 72 degrees.
  return (
    oval(0, 0, r, r, '#45405f') +
    oval(0, 0, r * 0.54, r * 0.54, '#dcdbe6') +
    [0, 72, 144, 216, 288].map((a) => oval(0, -r * 0.3, r * 0.1, r * 0.1, '#8f8da6', `transform="rotate(${a})"`)).join('') +
    oval(0, 0, r * 0.14, r * 0.14, '#8f8da6')
  );
}

/**
 * Draws the frame only. The fork and the rear tubes end at 70 -34 and -62 -34, so the wheels
 * listed with it must have those x values and a radius of 34.
 */
const bicycle = (c: string): string =>
  line('M70-34L50-106M50-106H64', dark(c, 0.3), 7) +
  line('M-62-34L-14-66L46-86L8-34Z', c, 8) +
  line('M-14-66L8-34', c, 8) +
  line('M-62-34L8-34', dark(c, 0.2), 6) +
  path('M-36-76C-30-82 0-82 6-76L-2-68H-28Z', '#4a3346') +
  oval(8, -34, 11, 11, '#8f8da6') +
  oval(8, -34, 4, 4, '#45405f') +
  path('M-98-40C-96-74-66-84-44-70L-48-66C-66-76-88-66-92-40Z', dark(c, 0.2));

/**
 * Split into two layers: seat, rear and handlebar lie behind the rider, while the footboard and
 * front shield cover the legs. The front wheel is marked to go in front as well.
 */
const scooter = (c: string): Ride => ({
  behind:
    line('M74-26L52-112M46-116L66-112', '#5b6c9c', 8) +
    path('M-96-34C-96-66-60-76-30-72H6L10-36H-10L-14-26H-92Z', c) +
    path('M-96-34H-12L-14-26H-92Z', dark(c, 0.22)) +
    path('M-72-76C-70-86-4-86 6-76L4-68H-66Z', '#4a3346') +
    rect(-96, -58, 12, 10, '#ffd9a0', 4),
  before:
    path('M-14-36H40L52-96C56-104 70-100 70-92L74-46C74-34 62-24 46-24H-10Z', c) +
    path('M-12-32H50C62-34 70-40 74-48C74-34 62-24 46-24H-10Z', dark(c, 0.22)) +
    path('M54-92C60-98 66-94 66-88L68-66H50Z', light(c, 0.4)) +
    oval(70, -84, 8, 9, '#fff3b0'),
  wheels: [
    { x: -66, r: 26 },
    { x: 76, r: 26, before: true },
  ],
  shakes: true,
});

/**
 * A skateboard. `more` is painted over the board, whose flat part lies between -18 and -12. The
 * wheels reach up to -16 and so overlap its lower edge.
 */
const deck = (face: string, more = ''): Ride => ({
  behind: path('M-66-30C-58-16-52-18-44-18H44C52-18 58-16 66-30L70-26C62-10 54-12 44-12H-44C-54-12-62-10-70-26Z', face) + more,
  wheels: [
    { x: -34, r: 8 },
    { x: 34, r: 8 },
  ],
});

/**
 * Has the front of the bicycle, but a box from -190 to -52 behind the saddle. Its rear axle is at
 * -118, under the box, so it goes with `threeWheels` and not with the bicycle's list.
 */
const tricycle = (c: string): string =>
  line('M70-34L50-106M50-106H64', dark(c, 0.3), 7) +
  line('M-62-34L-14-66L46-86L8-34Z', c, 8) +
  path('M-36-76C-30-82 0-82 6-76L-2-68H-28Z', '#4a3346') +
  oval(8, -34, 11, 11, '#8f8da6') +
  path('M-190-96H-52L-58-44H-184Z', c) +
  path('M-190-96H-52L-53-88H-189Z', light(c, 0.4)) +
  line('M-150-88V-46M-110-88V-46M-76-88V-46', dark(c, 0.18), 3);
/**
 * Two entries are enough, because from the side the rear pair falls together. `as const` keeps
 * 'spokes' from widening to a plain string, which `Ride` would not accept.
 */
const threeWheels = [
  { x: -118, r: 34, look: 'spokes' },
  { x: 70, r: 34, look: 'spokes' },
] as const;

/**
 * Drawn between 104 and 208 and then moved by -272, which brings it to -168 to -64, within the box
 * of the tricycle. The carton's bottom lands at -94, just below the box's rim at -96, so the load
 * must be drawn before the tricycle for the wall to hide its lower edge.
 */
const scrap = g(
  -272,
  4,
  rect(104, -138, 36, 40, '#d9a86c', 3) +
    line('M122-138V-98', '#b98450', 3) +
    path('M140-132L176-140L182-100H142Z', '#a8d8ee') +
    oval(192, -112, 16, 18, '#8f8aa0') +
    rect(112, -158, 30, 22, '#e8c08a', 3),
);

/** Vehicles that people ride, push or pull. */
export const rides: Record<string, Ride> = {
  bike: {
    behind: bicycle('#f5436b'),
    wheels: [
      { x: -62, r: 34, look: 'spokes' },
      { x: 70, r: 34, look: 'spokes' },
    ],
  },
  scooter: scooter('#f0563f'),
  balance: {
    behind: line('M22-20L62-124M50-126H74', '#5b6c9c', 8) + rect(-42, -24, 84, 10, '#45405f', 5) + rect(-42, -24, 84, 4, '#4fc0d0', 2),
    wheels: [{ x: 0, r: 22 }],
  },
  skate: deck('#4fae7a'),
  melonSkate: deck('#3f9a4a', path('M-44-18H44V-14H-44Z', '#e8492f') + [-30, -10, 10, 30].map((x) => oval(x, -16, 2, 2.4, '#33304a')).join('')),
  lionSkate: deck(
    '#e8492f',
    oval(70, -38, 22, 20, '#ffc53a') +
      oval(76, -34, 14, 11, '#e8492f') +
      oval(64, -46, 5, 6, '#ffffff') +
      oval(80, -47, 5, 6, '#ffffff') +
      oval(65, -45, 2.4, 3, '#33304a') +
      oval(81, -46, 2.4, 3, '#33304a') +
      line('M68-30H84', '#ffffff', 4),
  ),
  // A tricycle with a box for goods
  zxz: { behind: tricycle('#4a86c0'), wheels: threeWheels, rattles: true },
  shuiche: {
    behind:
      path('M-330-210C-350-210-354-196-354-170V-84H-70V-210Z', '#58b8c8') +
      path('M-354-120H-70V-84H-354Z', '#3f97a8') +
      rect(-330, -196, 200, 12, '#a8e4ee', 6) +
      line('M-250-208V-86M-160-208V-86', '#3f97a8', 5) +
      path('M-66-318H46C84-318 104-260 112-190L118-60H-66Z', '#ffffff') +
      path('M-50-300H40C66-300 82-262 90-196V-116H-50Z', '#bfe6f2') +
      path('M-66-112H116L118-60H-66Z', '#58b8c8') +
      rect(-360, -84, 484, 26, '#5b6c9c', 6) +
      rect(104, -104, 16, 16, '#fff3b0', 5) +
      oval(-342, -66, 9, 9, '#8fd4f5'),
    wheels: [
      { x: -286, r: 36 },
      { x: -196, r: 36 },
      { x: 56, r: 36 },
    ],
    shakes: true,
  },
  mianbaoche: {
    behind: g(-200, 0, minibus, 0, 1.7),
    wheels: [
      { x: -112, r: 29 },
      { x: 116, r: 29 },
    ],
    shakes: true,
  },
  lajiche: {
    behind:
      path('M-330-226H-84V-84H-330C-356-84-360-226-330-226Z', '#57a36a') +
      path('M-346-130H-84V-84H-340Z', '#3f8052') +
      line('M-270-222V-88M-210-222V-88M-150-222V-88', '#3f8052', 6) +
      path('M-340-200L-372-120V-84H-340Z', '#8f8da6') +
      path('M-76-300H44C84-300 104-250 112-184L118-60H-76Z', '#ffffff') +
      path('M-58-282H38C70-282 84-240 90-190V-124H-58Z', '#bfe6f2') +
      path('M-30-124L10-282H36L-4-124Z', '#ffffff', 'opacity=".5"') +
      path('M-76-112H116L118-60H-76Z', '#57a36a') +
      rect(-360, -84, 484, 26, '#5b6c9c', 6) +
      rect(104, -104, 16, 16, '#fff3b0', 5) +
      rect(-36, -320, 40, 20, '#ffb03a', 8),
    wheels: [
      { x: -286, r: 36 },
      { x: -196, r: 36 },
      { x: 56, r: 36 },
    ],
    shakes: true,
  },
  // The same tricycle, full of old things that the neighbours have given away
  slc: { behind: scrap + tricycle('#57a34a'), wheels: threeWheels },
  // A shopping trolley without the person who pushes it. Goods from the shelves are laid on it
  tuiche: {
    behind: line('M-124-46L-157-163H-183', '#5b6c9c', 13) + rect(-135, -53, 270, 20, '#f0563f', 8),
    wheels: [
      { x: -87, r: 19 },
      { x: 87, r: 19 },
    ],
    shakes: true,
  },
  gouwuche: {
    behind:
      line('M60-124L92-118', '#e8492f', 9) +
      [oval(120, -122, 15, 15, '#e8492f'), rect(138, -146, 26, 40, '#57a34a', 4), oval(184, -124, 17, 13, '#ffc53a')].join('') +
      path('M88-118H222L204-52H104Z', '#c9d2e4', 'opacity=".65"') +
      line('M88-118H222L204-52H104ZM112-118L118-52M138-118L140-52M164-118L162-52M190-118L184-52M93-98H216M98-76H210', '#8a98b0', 4) +
      line('M104-52L98-28H210', '#8a98b0', 6),
    wheels: [
      { x: 108, r: 13 },
      { x: 200, r: 13 },
    ],
  },
};

/** Draws a parked vehicle, without a rider. */
export function parked(name: string, scale: number): string {
  // `name` must be a key of `rides`; taking an unknown entry apart throws. The defaults let a ride
  // without a front layer or wheels pass through the same code.
  const { behind, before = '', wheels = [] } = rides[name]!;
  // Lifts each wheel by its radius so that it touches the ground: the bicycle's front wheel goes
  // to 70 -34.
  const rims = wheels.map(({ x, r, look }) => g(x, -r, wheel(r, look))).join('');
  // The first wheel decides for the whole vehicle. Spoked wheels go behind, so that the frame or
  // box covers them; discs go on top of the bodywork. The spoked branch relies on such rides
  // having no `before`, which holds for those above. Scaling is about 0 0, so the wheels still
  // stand on y = 0 at any size.
  return g(0, 0, wheels[0]?.look === 'spokes' ? rims + behind : behind + before + rims, 0, scale);
}
