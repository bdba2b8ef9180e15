/*
 * Draws vehicles, animals, hats, hair, crops and other things, and builds the skeletons and
 * animations that show them. `draw` files a picture in one of the module's records and returns the
 * attachment that points to it; many figures then pass such attachments to `built`, which gives
 * each piece its own bone and slot. The table `figures` is filled while the module loads, and that
 * is what fills the records, so `makeThings` only has to group them into sheets. Paths share one
 * prefix in all records, so different drawings need different names.
 */
import { birdParts, birds } from '#art/animals/birds';
import { moodThings } from '#art/animals/faces';
import { sway as toAndFro } from '#art/animals/moodMotions';
import * as city from '#art/gen/city';
import { moods } from '#art/gen/face';
import { hats, trinkets } from '#art/gen/hats';
import { dark, g, oval } from '#art/gen/svg';
import { hairPiece, playerDyes, playerStyles } from '#art/people/hairdresser';
import type { Drawing } from '#art/picture';
import { blindBox } from '#art/things/blindBox';
import { bud, caterpillar, crops, growing, ripe, withered } from '#art/things/crops';
import { saveStar } from '#art/things/saveStar';
import { cockroach, magnet, ribbons, signs, wind } from '#art/vehicles/creatures';
import { type DragonBoatPart, dragonBoat, vessels } from '#art/vehicles/dragonBoat';
import { type Ride, rides, wheel } from '#art/vehicles/rides';
import { scanGate, scanGates } from '#art/vehicles/scanGate';
import { standers } from '#art/vehicles/standers';
import { seaFigures } from '#content/goods/seaCreatures';
import type { Key } from '@/engine/curve';
import type { Attachment, BoneTrack, SkeletonAnimation, SkeletonData, SkeletonLook } from '@/engine/skeletonData';
import { around } from './figures';
import { findIcon } from './icons';
import type { Drawn } from './makePeople';

/**
 * Takes what `draw` gets no other record for. It has to be declared before `figures`, whose
 * builders write to it while the module loads.
 */
const drawings: Record<string, Drawing> = {};
const hatDrawings: Record<string, Drawing> = {};
/** One sheet for each hairstyle, because few are looked at on one day. */
const hairDrawings: Record<string, Record<string, Drawing>> = {};
const cropDrawings: Record<string, Drawing> = {};
const seaDrawings: Record<string, Drawing> = {};
/** Boats of the dragon boat race. They load with it. */
const boatDrawings: Record<string, Drawing> = {};

/** Draws something round the point by which it hangs, and returns how a figure shows it. */
function draw(name: string, svg: string, reach = 150, into = drawings): Attachment {
  // A name that is drawn twice is simply written again, as with wheels of equal radius and look or
  // the shared shadow of sea creatures, so equal names must mean equal pictures. A reach of 150
  // gives a square of 300 units whose centre lies on the bone.
  into[`figures/${name}`] = around(svg, reach);
  return { picture: `figures/${name}`, x: 0, y: 0, width: 2 * reach, height: 2 * reach };
}

interface Piece {
  /**
   * Serves as the name of the bone, the slot and the attachment, so it must be unique in a figure
   * and neither `root` nor `body`.
   */
  name: string;
  at?: readonly [x: number, y: number];
  attachment: Attachment;
  /** Only shown while an animation says so. */
  hidden?: boolean;
}
/** Builds a figure of pieces that each hang on a bone of their own. Like everybody they are drawn to the right. */
function built(height: number, pieces: readonly Piece[], animations: Record<string, SkeletonAnimation>): SkeletonData {
  // Pieces are listed from back to front, because the slots keep their order. Each hangs directly
  // on `body`, so a track for `body` moves the whole figure, while a track for one piece leaves
  // the others where they are.
  return {
    height,
    bones: [
      { name: 'root', x: 0, y: 0, scaleX: -1 },
      { name: 'body', parent: 'root', x: 0, y: 0 },
      ...pieces.map(({ name, at: [x, y] = [0, 0] }) => ({ name, parent: 'body', x, y })),
    ],
    slots: pieces.map(({ name, hidden }) => ({ name, bone: name, attachment: hidden ? '' : name })),
    attachments: Object.fromEntries(pieces.map(({ name, attachment }) => [name, { [name]: attachment }])),
    animations,
  };
}
const still = (seconds = 1): SkeletonAnimation => ({ duration: seconds, bones: {} });

/** Draws the shadow of a vehicle on the ground, from the first wheel to the last. */
function shadowOf(wheels: NonNullable<Ride['wheels']>): string {
  // Wheels of radius 20 at -40 and 40 reach from -60 to 60, which gives an oval centred on 4 with
  // a half-width of 66. The list must not be empty, since the smallest and largest of nothing are
  // infinite.
  const ends = wheels.flatMap(({ x, r }) => [x - r, x + r]);
  const [from, to] = [Math.min(...ends), Math.max(...ends)];
  return oval((from + to) / 2 + 4, 0, (to - from) / 2 + 6, 10, '#3b2a6b', 'opacity=".2"');
}

/** Builds one figure of several vehicles, of which an animation shows one: `bike_idle`, `bike_walk`. */
function fleet(names: readonly string[], layer: 'behind' | 'before'): SkeletonData {
  // Every piece starts hidden, and each animation turns on the pieces of one vehicle. A vehicle
  // that has no drawing for this layer adds neither pieces nor animations.
  const pieces: Piece[] = [];
  const animations: Record<string, SkeletonAnimation> = {};
  for (const name of names) {
    const { behind, before, wheels = [], shakes, rattles } = rides[name]!;
    const trunk = layer === 'behind' ? behind : before;
    if (!trunk) continue;
    const own = wheels.filter((one) => (one.before ?? false) === (layer === 'before'));
    const rims = own.map(
      ({ x, r, look }, i): Piece => ({
        name: `${name}Wheel${i}`,
        at: [x, r],
        attachment: draw(`wheel${r}${look ?? ''}`, wheel(r, look), 40),
        hidden: true,
      }),
    );
    const body: Piece = { name, attachment: draw(`${name}-${layer}`, trunk, 380), hidden: true };
    const shadow: Piece = { name: `${name}Shadow`, attachment: draw(`${name}-shadow`, shadowOf(wheels), 380), hidden: true };
    // Only the back layer gets the shadow, so that the front layer doesn't lay it over the vehicle
    // a second time.
    const ground = layer === 'behind' ? [shadow] : [];
    // Spokes are seen behind a frame, tyres before the body.
    pieces.push(...ground, ...(own[0]?.look === 'spokes' ? [...rims, body] : [body, ...rims]));
    // Shown from the first moment. As no animation names the pieces of another vehicle, those keep
    // their empty slots.
    const slots = Object.fromEntries([...ground, body, ...rims].map((piece): [string, [number, string][]] => [piece.name, [[0, piece.name]]]));
    // Taken from all wheels, not only those of this layer, so that the back and front layers of a
    // vehicle have the same duration and stay in step.
    const largest = Math.max(...wheels.map(({ r }) => r));
    // At 100 map units a second the wheels turn as fast as on a real road.
    const duration = Math.round(2 * Math.PI * largest * 0.31 * 10) / 1000;
    // Each wheel makes whole turns, so the loop closes without a jump. If the largest radius is
    // 20, the loop lasts 0.39 seconds; a wheel of radius 10 turns twice in it, and one of 15 once,
    // because 1.33 is rounded. `linear` keeps the speed even.
    const turning = Object.fromEntries(
      own.map(({ r }, i): [string, BoneTrack] => [
        `${name}Wheel${i}`,
        {
          rotate: [
            [0, 0, 'linear'],
            [duration, -360 * Math.round(largest / r)],
          ],
        },
      ]),
    );
    const bounce = (height: number): Key[] => [
      [0, 0],
      [duration / 2, height],
      [duration, 0],
    ];
    animations[`${name}_idle`] = { duration: 1, bones: {}, slots };
    animations[`${name}_walk`] = { duration, bones: { ...turning, ...(shakes && { [name]: { y: bounce(2.5) } }) }, slots };
    // A run exists only for vehicles that rattle, with a higher bounce over the same duration as
    // the walk.
    if (rattles) animations[`${name}_run`] = { duration, bones: { ...turning, [name]: { y: bounce(4) } }, slots };
  }
  return built(180, pieces, animations);
}
/** Builds the figure of one vehicle: with `idle`, `run`, and the names that its own feature uses. */
function vehicle(name: string): SkeletonData {
  // Builds the back layer only, then adds the plain names beside the prefixed ones. `run` plays
  // the walk, even where the vehicle has a prefixed run of its own. The ride needs a `behind`
  // drawing, or both animations are undefined.
  const data = fleet([name], 'behind');
  const [idle, walk] = [data.animations[`${name}_idle`]!, data.animations[`${name}_walk`]!];
  return { ...data, animations: { ...data.animations, idle, run: walk, walk } };
}

/** Builds a figure from which others take pictures, with a slot for every piece. */
const source = (pieces: readonly { slot: string; name: string; attachment: Attachment }[]): SkeletonData => {
  // Several pictures can belong to one slot: the first makes the slot's table, the others join it.
  // All slots start empty and hang on the root, as the figure only holds pictures.
  const attachments: SkeletonData['attachments'] = {};
  for (const { slot, name, attachment } of pieces) (attachments[slot] ??= {})[name] = attachment;
  return {
    height: 0,
    bones: [{ name: 'root', x: 0, y: 0 }],
    slots: Object.keys(attachments).map((name) => ({ name, bone: 'root', attachment: '' })),
    attachments,
    animations: { idle: still() },
  };
};

/**
 * The keys end up in attachment and picture names, as in `<hat>-red`, so changing one changes what
 * others have to ask for.
 */
const hatColors: Record<string, string> = {
  red: '#e8604a',
  blue: '#4a86d0',
  yellow: '#ffc53a',
  green: '#57a36a',
  violet: '#9a6ad0',
  white: '#f8f4ee',
  black: '#4a4560',
  brown: '#a8744a',
};

function hairSource(): SkeletonData {
  return source(
    playerStyles.flatMap((style) =>
      Object.entries(playerDyes).flatMap(([dye, color]) => {
        const name = `${style}-${dye}`;
        // Where a style has hair behind the head, it goes to a second slot ending in `_02`, so
        // that it can be layered apart from the front.
        const [behind, front] = hairPiece(style, color);
        // All dyes of a style share one record, made with the first dye, and each record becomes a
        // sheet.
        const sheet = (hairDrawings[style] ??= {});
        return [
          { slot: name, name, attachment: draw(`hair/${name}`, front, 150, sheet) },
          ...(behind ? [{ slot: `${name}_02`, name: `${name}_02`, attachment: draw(`hair/${name}_02`, behind, 150, sheet) }] : []),
        ];
      }),
    ),
  );
}

/**
 * A hat is one slot with a picture for each color, and its second color is mixed from the first. A
 * trinket has one picture, named like its slot.
 */
const headwearSource = (): SkeletonData =>
  source([
    ...Object.entries(hats).flatMap(([slot, hat]) =>
      Object.entries(hatColors).map(([color, value]) => ({
        slot,
        name: `${slot}-${color}`,
        attachment: draw(`hat/${slot}-${color}`, hat(value, dark(value, 0.22)), 190, hatDrawings),
      })),
    ),
    ...Object.entries(trinkets).map(([name, svg]) => ({ slot: name, name, attachment: draw(`hat/${name}`, svg, 190, hatDrawings) })),
  ]);

/**
 * Draws nothing: it points to the brown face pictures filed under `people/face`. The names keep
 * the form `normal/<mood>`, except that `smile` is found as `normal/fadai`.
 */
const faceSource = (): SkeletonData =>
  source(
    Object.keys(moods).map((mood) => ({
      slot: 'biaoqing',
      name: `normal/${mood === 'smile' ? 'fadai' : mood}`,
      attachment: { picture: `people/face/brown/${mood}`, x: 0, y: 0, width: 300, height: 300 },
    })),
  );

/** Places of the five plants in a bed, those at the back first. */
const bed = [
  [-27, 16],
  [27, 16],
  [0, -16],
  [-28, -50],
  [28, -50],
] as const;
/** Builds the crops of a field: `carrot_bud`, `carrot_grow`, `carrot_ripe`, and `withered` for all. */
function field(): SkeletonData {
  // Three stages for each crop; the ripe one is drawn from the crop's icon, so `findIcon` has to
  // know every key of `crops`.
  const pictures = Object.keys(crops).flatMap((crop): [string, string][] => [
    [`${crop}_bud`, bud(crop)],
    [`${crop}_grow`, growing(crop)],
    [`${crop}_ripe`, ripe(crop, findIcon(crop)!.body)],
  ]);
  pictures.push(['withered', withered]);
  const attachments = Object.fromEntries(pictures.map(([name, svg]) => [name, draw(`crop/${name}`, svg, 80, cropDrawings)]));
  const plants = bed.map((_, i) => `crop${i}`);
  // The wind reaches one plant after the other. Withered ones stand still.
  const sway = (i: number, most: number): Key[] =>
    [0, 0.75, 1.5, 2.25, 3].map((at) => [at, Math.round(most * 10 * Math.sin((at / 3 + i * 0.23) * 2 * Math.PI)) / 10]);
  // Each plant follows one sine wave in 3 seconds, 0.23 of a cycle ahead of the one before it. The
  // first ripe plant goes through 0, 4, 0, -4 and 0 degrees; the stages before ripeness swing 2.5.
  // Start and end are equal, so the loop closes.
  const stage = (name: string): SkeletonAnimation => ({
    duration: 3,
    bones: name === 'withered' ? {} : Object.fromEntries(plants.map((plant, i) => [plant, { rotate: sway(i, name.endsWith('_ripe') ? 4 : 2.5) }])),
    slots: Object.fromEntries(plants.map((plant) => [plant, [[0, name]]])),
  });
  // The slots follow `bed`, so plants in front cover those behind. They stay empty until an
  // animation named after a stage fills all five.
  return {
    height: 70,
    bones: [{ name: 'root', x: 0, y: 0 }, ...bed.map(([x, y], i) => ({ name: plants[i]!, parent: 'root', x, y, scaleX: 0.72, scaleY: 0.72 }))],
    slots: plants.map((name) => ({ name, bone: name, attachment: '' })),
    attachments: Object.fromEntries(plants.map((name) => [name, attachments])),
    animations: Object.fromEntries(pictures.map(([name]) => [name, stage(name)])),
  };
}

/** A thing that moves with a player's hands, on bones that move like the player's. */
const overlay = (slot: string, bone: string, attachment: Attachment): SkeletonLook => ({
  rig: 'spine/person',
  slots: [{ name: slot, bone, attachment: slot }],
  attachments: { [slot]: { [slot]: attachment } },
});

const popping = (name: string): SkeletonAnimation => ({
  duration: 1.2,
  bones: {
    [name]: {
      y: [
        [0, 0],
        [0.6, 6],
        [1.2, 0],
      ],
      rotate: [
        [0, -4],
        [0.6, 4],
        [1.2, -4],
      ],
    },
  },
  slots: { [name]: [[0, name]] },
});
const feelings = (names: Record<string, string>): SkeletonData => {
  // The set keeps a sign that several animations share from being given two pieces of the same
  // name.
  const signsShown = [...new Set(Object.values(names))];
  return built(
    60,
    signsShown.map((name) => ({ name, attachment: draw(`sign-${name}`, signs[name]!, 60), hidden: true })),
    Object.fromEntries(Object.entries(names).map(([animation, name]) => [animation, popping(name)])),
  );
};

/** Builds an animal of the beach out of its icon. On guard it swells. */
function seaCreature(icon: string): SkeletonData {
  // The icon is scaled, moved and then mirrored, in that order, since transforms apply from right
  // to left. Its point (16, 29.44) becomes (50, 92) and so lands on the origin, where the bone
  // sits.
  const body = `<g transform="scale(-1 1) translate(-50 -92) scale(3.125)">${findIcon(icon)!.body}</g>`;
  // Rocks once and hops twice in a loop. `swell` sets the width and the base of the height, which
  // breathes by 5 percent: on guard at 1.4 the height goes up to 1.47 and back.
  const wobble = (seconds: number, turn: number, hop: number, swell = 1): SkeletonAnimation => ({
    duration: seconds,
    bones: {
      trunk: {
        rotate: [
          [0, -turn],
          [seconds / 2, turn],
          [seconds, -turn],
        ],
        y: [
          [0, 0],
          [seconds / 4, hop],
          [seconds / 2, 0],
          [(seconds * 3) / 4, hop],
          [seconds, 0],
        ],
        scaleX: [[0, swell]],
        scaleY: [
          [0, swell],
          [seconds / 2, swell * 1.05],
          [seconds, swell],
        ],
      },
    },
  });
  // The shadow is a piece apart from `trunk`, so it stays on the ground while the body hops.
  return built(
    100,
    [
      { name: 'shadow', attachment: draw('sea-shadow', oval(0, 2, 40, 9, '#3b2a6b', 'opacity=".2"'), 60, seaDrawings) },
      { name: 'trunk', attachment: draw(`sea-${icon}`, body, 110, seaDrawings) },
    ],
    { idle: wobble(1.8, 1.5, 0), run: wobble(0.24, 7, 6), idle2: wobble(0.3, 3, 0, 1.4) },
  );
}

function roach(): SkeletonData {
  const leg = draw('roach-leg', cockroach.leg, 30);
  const legs = [-26, -4, 18].map((x, i): Piece => ({ name: `leg${i}`, at: [x, 14], attachment: leg }));
  // The middle leg swings against the outer two: it starts at 26 degrees while they start at -26,
  // and they change over at half time.
  const run = (duration: number): SkeletonAnimation => ({
    duration,
    bones: Object.fromEntries(
      legs.map(({ name }, i): [string, BoneTrack] => [
        name,
        {
          rotate: [
            [0, i % 2 ? 26 : -26],
            [duration / 2, i % 2 ? -26 : 26],
            [duration, i % 2 ? 26 : -26],
          ],
        },
      ]),
    ),
  });
  // Dying turns `body`, so the legs go along. The turn is about the ground point, which would
  // leave the trunk 16 below it; the final lift of 34 brings it to 18 above.
  return built(40, [...legs, { name: 'trunk', at: [0, 16], attachment: draw('roach', cockroach.body, 90) }], {
    idle: {
      duration: 1.6,
      bones: {
        trunk: {
          rotate: [
            [0, 0],
            [0.8, 3],
            [1.6, 0],
          ],
        },
      },
    },
    walk: run(0.22),
    die: {
      duration: 0.5,
      bones: {
        body: {
          rotate: [
            [0, 0],
            [0.5, 180],
          ],
          y: [
            [0, 0],
            [0.25, 60],
            [0.5, 34],
          ],
        },
      },
    },
  });
}

function bird(name: string): SkeletonData {
  const { trunk, head, headShut, wing, leg } = birdParts(birds[name]!);
  const part = (piece: string, svg: string) => draw(`${name}-${piece}`, svg, 110);
  // The legs swing against each other, and the trunk rises once for each step, so twice in a loop.
  // With a `flap` of 0 the wing gets no track at all.
  const steps = (duration: number, swing: number, flap: number): SkeletonAnimation => ({
    duration,
    bones: {
      legB: {
        rotate: [
          [0, swing],
          [duration / 2, -swing],
          [duration, swing],
        ],
      },
      legF: {
        rotate: [
          [0, -swing],
          [duration / 2, swing],
          [duration, -swing],
        ],
      },
      trunk: {
        y: [
          [0, 0],
          [duration / 4, 4],
          [duration / 2, 0],
          [(duration * 3) / 4, 4],
          [duration, 0],
        ],
      },
      ...(flap > 0 && {
        wing: {
          rotate: [
            [0, 0],
            [duration / 2, flap],
            [duration, 0],
          ],
        },
      }),
    },
  });
  const { size = 1 } = birds[name]!;
  // Legs are listed before the trunk, so that it covers them where they meet, and head and wing
  // after it. Bowl and hearts stay hidden until `hungry` and `love` fill their slots. `wo` empties
  // both leg slots and lowers the body by about 20 instead.
  const data = built(
    Math.round(110 * size),
    [
      { name: 'shadow', attachment: { picture: 'people/shadow', x: 0, y: 0, width: 260, height: 260 } },
      { name: 'legB', at: [8, 26], attachment: part('leg', leg) },
      { name: 'legF', at: [-6, 26], attachment: part('leg', leg) },
      { name: 'trunk', at: [0, 50], attachment: part('trunk', trunk) },
      { name: 'head', at: [26, 76], attachment: part('head', head) },
      { name: 'wing', at: [4, 54], attachment: part('wing', wing) },
      // A hungry bird wears the bowl upside down on its head.
      { name: 'bowl', at: [30, 104], attachment: draw('bird-bowl', g(0, 0, moodThings.bowl, 0, 0.8), 60), hidden: true },
      { name: 'hearts', at: [34, 150], attachment: draw('bird-hearts', g(0, 0, moodThings.hearts, 0, 0.8), 80), hidden: true },
    ],
    {
      idle: {
        duration: 2.4,
        bones: {
          head: {
            rotate: [
              [0, 0],
              [0.3, 8],
              [1.2, 8],
              [1.4, -6],
              [2.4, 0],
            ],
          },
        },
        slots: {
          head: [
            [0, 'head'],
            [1.9, 'headShut'],
            [2.05, 'head'],
          ],
        },
      },
      walk: steps(0.5, 30, 0),
      run: steps(0.26, 44, 40),
      eat: {
        duration: 0.7,
        bones: {
          head: {
            rotate: [
              [0, -30],
              [0.25, -64],
              [0.45, -64],
              [0.7, -30],
            ],
            y: [
              [0, -14],
              [0.25, -46],
              [0.45, -46],
              [0.7, -14],
            ],
          },
        },
      },
      wo: {
        duration: 2,
        bones: {
          body: {
            y: [
              [0, -20],
              [1, -18],
              [2, -20],
            ],
          },
        },
        slots: { head: [[0, 'headShut']], legF: [[0, '']], legB: [[0, '']] },
      },
      // A happy bird hops and beats its wings.
      happy: { duration: 0.4, bones: { body: { y: toAndFro(0.4, 0, 26) }, wing: { rotate: toAndFro(0.4, 0, 52) } } },
      hungry: { duration: 1.6, bones: { head: { rotate: toAndFro(1.6, -12, 10) } }, slots: { bowl: [[0, 'bowl']] } },
      love: {
        duration: 0.8,
        bones: { head: { rotate: toAndFro(0.8, -6, 12) }, wing: { rotate: toAndFro(0.8, 0, 20) }, hearts: { y: toAndFro(0.8, 0, 8) } },
        slots: { hearts: [[0, 'hearts']] },
      },
      wash: {
        duration: 0.7,
        bones: { head: { rotate: toAndFro(0.7, 118, 96) }, wing: { rotate: toAndFro(0.7, 24, 34) } },
        slots: { head: [[0, 'headShut']] },
      },
    },
  );
  // `built` gives a slot one picture only. The head needs this second one because `idle`, `wo` and
  // `wash` switch to it by name.
  data.attachments.head!.headShut = part('headShut', headShut);
  // Replaces the root that `built` always puts first. The minus sign keeps the mirroring: a size
  // of 1.2 gives scales of -1.2 and 1.2, and a height of 132.
  data.bones[0] = { name: 'root', x: 0, y: 0, scaleX: -size, scaleY: size };
  return data;
}

/** Builds a figure that doesn't move, drawn at the scale of the map. */
const standing = (name: string, svg: string): SkeletonData =>
  built(120, [{ name, attachment: draw(name, `<g transform="scale(3.2)">${svg}</g>`, 380) }], { idle: still(), walk: still(), run: still() });

/**
 * Tracks are added to the magnet's place. At the start of `citie_pao` it is therefore at 228 - 184
 * = 44 and 14 + 46 = 60, near the player, and both offsets end at 0, in the water.
 */
function haul(): SkeletonData {
  // The magnet lies in the water, at the end of the rope that the player holds.
  const at: readonly [number, number] = [228, 14];
  // The throw ends at -444 degrees, which is this -84 after one more full turn, so the magnet
  // lands the way it lies here.
  const lying: BoneTrack = { rotate: [[0, -84]] };
  return built(60, [{ name: 'magnet', at, attachment: draw('magnet', magnet, 70) }], {
    citie_idle: { duration: 1, bones: { magnet: lying } },
    citie_walk: {
      duration: 0.9,
      bones: {
        magnet: {
          rotate: [
            [0, -88],
            [0.45, -78],
            [0.9, -88],
          ],
          y: [
            [0, 0],
            [0.45, 5],
            [0.9, 0],
          ],
        },
      },
    },
    // The magnet follows the hand that swings it, and then flies over the water.
    citie_pao: {
      duration: 1,
      bones: {
        magnet: {
          rotate: [
            [0, 0],
            [0.14, 24],
            [0.26, -40],
            [0.42, 46],
            [0.55, -120],
            [0.9, -444],
            [1, -444],
          ],
          x: [
            [0, -184],
            [0.14, -226],
            [0.26, -146],
            [0.42, -250],
            [0.55, -140],
            [0.9, 0],
            [1, 0],
          ],
          y: [
            [0, 46],
            [0.14, 50],
            [0.26, 76],
            [0.42, 62],
            [0.55, 146],
            [0.72, 130],
            [0.9, -4],
            [1, 0],
          ],
        },
      },
    },
  });
}

/** Builds a box that springs open: with something simple, with something good, and after some shaking with a luxury. */
function opening(): SkeletonData {
  const shut: Key[] = [[0, 0]];
  const closed: SkeletonAnimation = { duration: 1, bones: { rays: { scaleX: shut, scaleY: shut }, stars: { scaleX: shut, scaleY: shut } } };
  // Shakes the box for `shakes` seconds, then opens it in half a second. The third opening lasts
  // 0.8 + 0.5 = 1.3 seconds; the first two start at once.
  const open = (shakes: number, glow: boolean, sparks: boolean): SkeletonAnimation => {
    const duration = shakes + 0.5;
    const shaking: Key[] = [];
    // The sum of tenths drifts a little, so the step is rounded before odd or even picks the side.
    // With no shaking the list stays empty and the box gets only the upright key.
    for (let at = 0; at < shakes; at += 0.1) shaking.push([at, Math.round(at * 10) % 2 ? 7 : -7]);
    const flash = (most: number): Key[] => [
      [shakes, 0],
      [shakes + 0.2, most],
      [duration, most],
    ];
    return {
      duration,
      bones: {
        body: { rotate: [...shaking, [shakes, 0]] },
        lid: {
          y: [
            [shakes, 0],
            [shakes + 0.25, 70],
            [duration, 44],
          ],
          x: [
            [shakes, 0],
            [duration, 66],
          ],
          rotate: [
            [shakes, 0],
            [duration, -130],
          ],
        },
        rays: {
          rotate: [
            [0, 0],
            [duration, 90],
          ],
          scaleX: glow ? flash(1) : shut,
          scaleY: glow ? flash(1) : shut,
        },
        stars: { scaleX: sparks ? flash(1.15) : shut, scaleY: sparks ? flash(1.15) : shut },
      },
    };
  };
  // The rays come first and so shine from behind the box, and the stars last. Of the three
  // openings, the second adds the rays and the third both.
  return built(
    90,
    [
      { name: 'rays', at: [0, 50], attachment: draw('manghe-rays', blindBox.rays) },
      { name: 'box', attachment: draw('manghe-box', blindBox.body, 80) },
      { name: 'lid', at: [0, 54], attachment: draw('manghe-lid', blindBox.lid, 60) },
      { name: 'stars', at: [0, 50], attachment: draw('manghe-stars', blindBox.stars) },
    ],
    { idle: closed, dianji01: open(0, false, false), dianji02: open(0, true, false), dianji03: open(0.8, true, true) },
  );
}

/** Builds the star of a save point. It lies on the pavement, springs over the head of a player who steps on it, and comes down again afterwards. */
function star(): SkeletonData {
  // The star's piece hangs at 0, so these are its real heights. `idle01` hovers at the low one and
  // `idle02` at the high one, and `bianda` and `bianxiao` lead from one to the other.
  const [low, high] = [14, 260];
  const SMALL = 0.9;
  const breath = (at: number, seconds: number, by: number, size: number): SkeletonAnimation => ({
    duration: seconds,
    bones: { star: { y: toAndFro(seconds, at, at + by), rotate: toAndFro(seconds, -4, 4), scaleX: [[0, size]], scaleY: [[0, size]] } },
  });
  // Going up turns the star by a full 360 degrees, going down by -360, so in both cases it ends
  // upright. The size keys have to end with `duration`, as the two lists below do at 0.7 and 0.4.
  const way = (duration: number, from: number, to: number, size: Key[]): SkeletonAnimation => ({
    duration,
    bones: {
      star: {
        y: [
          [0, from, 'backOut'],
          [duration, to],
        ],
        rotate: [
          [0, 0, 'quadOut'],
          [duration, to > from ? 360 : -360],
        ],
        scaleX: size,
        scaleY: size,
      },
    },
  });
  // Swells past its final size on the way up. It begins at `SMALL` and ends at 1, the sizes of the
  // idle animations on either side, so the size doesn't jump.
  const grown: Key[] = [
    [0, SMALL],
    [0.3, 1.5],
    [0.7, 1],
  ];
  const shrunk: Key[] = [
    [0, 1],
    [0.4, SMALL],
  ];
  return built(60, [{ name: 'star', attachment: draw('save-star', g(0, 0, saveStar.star, 0, 2), 80) }], {
    idle01: breath(low, 2.4, 6, SMALL),
    bianda: way(0.7, low, high, grown),
    idle02: breath(high, 1.8, 14, 1),
    bianxiao: way(0.4, high, low, shrunk),
  });
}
/**
 * Builds the ring behind the star of a save point, and the light that rises from the ring. The animations have the same names as those of the star,
 * with "_b".
 */
function starLight(): SkeletonData {
  // The ring lies under the player's feet, because this figure stands behind the player.
  const DOWN = -44;
  // Light and glitter fade together. The ring has no alpha track, so it stays visible, even in
  // `idle01_b`, where the other two are at 0.
  const shine = (duration: number, light: Key[]): SkeletonAnimation => ({
    duration,
    bones: { glitter: { y: toAndFro(duration, 0, 24) } },
    alpha: { light, glitter: light },
  });
  const size = (svg: string) => g(0, 0, svg, 0, 2);
  return built(
    300,
    [
      { name: 'ring', at: [0, DOWN], attachment: draw('save-ring', size(saveStar.ring), 110) },
      { name: 'light', at: [0, DOWN], attachment: draw('save-light', size(saveStar.light), 320) },
      { name: 'glitter', at: [0, DOWN], attachment: draw('save-glitter', size(saveStar.glitter), 280) },
    ],
    {
      idle01_b: shine(1, [[0, 0]]),
      bianda_b: shine(0.7, [
        [0, 0],
        [0.7, 1],
      ]),
      idle02_b: shine(1.8, [
        [0, 1],
        [0.9, 0.65],
        [1.8, 1],
      ]),
      bianxiao_b: shine(0.4, [
        [0, 1],
        [0.4, 0],
      ]),
    },
  );
}

/**
 * Builds a gate that reads cards, lets people through, breaks down and starts anew. "shaoma2" is the beam alone, for a layer in front of the person.
 */
function gate(figure: string, [color, shade]: readonly [string, string]): SkeletonData {
  const parts = Object.entries(scanGate(color, shade));
  // Being listed here also gives a part the small reach of 60 instead of 170. Parts without a
  // place hang at the foot of the gate.
  const place = { beam: [0, 66], spark: [30, 120] } as Record<string, readonly [number, number]>;
  const pieces = parts.map(
    ([name, svg]): Piece => ({
      name,
      at: place[name] ?? [0, 0],
      attachment: draw(`${figure}-${name}`, svg, name in place ? 60 : 170),
      hidden: name !== 'frame' && name !== 'ready',
    }),
  );
  // Sets every part, shown or not, at time 0, so that an animation doesn't depend on what the one
  // before it left in the slots.
  const shows = (...names: string[]): SkeletonAnimation['slots'] =>
    Object.fromEntries(parts.map(([name]) => [name, [[0, names.includes(name) ? name : '']]]));
  // Changes between the two parts in five equal steps. Over 2 seconds the keys are at 0, 0.4, 0.8,
  // 1.2 and 1.6; `one` is shown in the first, third and fifth step, so it is also the last. These
  // slots come after `shows` and replace its entries.
  const blinks = (duration: number, one: string, other: string): SkeletonAnimation => ({
    duration,
    slots: {
      ...shows('frame'),
      [one]: [0, 1, 2, 3, 4].map((i) => [(i * duration) / 5, i % 2 ? '' : one]),
      [other]: [0, 1, 2, 3, 4].map((i) => [(i * duration) / 5, i % 2 ? other : '']),
    },
    bones: {},
  });
  const shake: Key[] = [0, 1, 2, 3, 4, 5, 6].map((i) => [i * 0.09, i === 6 ? 0 : i % 2 ? 3 : -3]);
  // In `shaoma2` even the frame is off. The beam hangs at 66 and sweeps from 116 down to 22 and
  // back.
  return built(150, pieces, {
    idle: { ...still(), slots: shows('frame', 'ready') },
    idle2: { ...still(), slots: shows('frame', 'broken') },
    shaoma: { ...still(), slots: shows('frame', 'ready', 'curtain') },
    shaoma2: {
      duration: 0.66,
      slots: shows('beam'),
      bones: {
        beam: {
          y: [
            [0, 50],
            [0.33, -44],
            [0.66, 50],
          ],
        },
      },
    },
    tongguo: blinks(0.66, 'curtain', 'ready'),
    huaile: { ...blinks(2, 'spark', 'broken'), bones: { body: { rotate: shake } } },
    chongqi: blinks(2, 'ready', 'broken'),
  });
}

/**
 * Builds a dragon boat whose dragon stretches after the bait before its nose: `longzou_walk1` calmly, `longzou_walk2` with all its might. People sit
 * behind the hull.
 */
function longzhou(): SkeletonData {
  const order: readonly DragonBoatPart[] = ['tail', 'head', 'tongue', 'whiskers', 'rod', 'hull', 'wave', 'spray', 'bait'];
  const data = built(
    260,
    order.map((name) => ({ name, at: dragonBoat[name].at, attachment: draw(`longzhou-${name}`, dragonBoat[name].svg, 400, boatDrawings) })),
    {},
  );
  // `zeal` widens the movements: at 2 the pull reaches 1.5 instead of 1.25, and the spray is fully
  // visible instead of half. The tongue's turn is the same at any zeal.
  const rows = (seconds: number, zeal: number): SkeletonAnimation => {
    const pull: Key[] = [
      [0, 1],
      [seconds / 2, 1 + 0.25 * zeal],
      [seconds, 1],
    ];
    return {
      duration: seconds,
      bones: {
        body: { y: toAndFro(seconds, 0, -4 * zeal), rotate: toAndFro(seconds, 0.8 * zeal, -0.8 * zeal) },
        head: { rotate: toAndFro(seconds, 2, -4 * zeal), x: toAndFro(seconds, 0, 6 * zeal) },
        tongue: { scaleX: pull, rotate: toAndFro(seconds, 4, -8) },
        whiskers: { rotate: toAndFro(seconds, -6, 8 * zeal) },
        tail: { rotate: toAndFro(seconds, -5 * zeal, 5 * zeal) },
        bait: { rotate: toAndFro(seconds, -7 * zeal, 7 * zeal) },
        wave: { x: toAndFro(seconds, -6 * zeal, 6 * zeal) },
        spray: { scaleX: pull, scaleY: pull },
      },
      alpha: { spray: [[0, zeal > 1 ? 1 : 0.5]] },
    };
  };
  // These two hang on the head, so they follow when it turns and stretches, and their `at` counts
  // from the head instead of the body.
  const riding = new Set(['tongue', 'whiskers']);
  return {
    ...data,
    bones: data.bones.map((bone) => (riding.has(bone.name) ? { ...bone, parent: 'head' } : bone)),
    animations: { longzou_walk1: rows(1.8, 1), longzou_walk2: rows(0.7, 2) },
  };
}
/** Builds the boat of people who come alongside the dragon boat. */
const vessel = (name: string): SkeletonData =>
  built(120, [{ name, attachment: draw(name, vessels[name]!, 240, boatDrawings) }], {
    longzou_walk1: { duration: 2.2, bones: { body: { y: toAndFro(2.2, 0, -4), rotate: toAndFro(2.2, -1.6, 1.6) } } },
    longzou_walk2: { duration: 0.8, bones: { body: { y: toAndFro(0.8, 0, 7), rotate: toAndFro(0.8, -3, 3) } } },
  });

/**
 * Building this table also draws everything, so the helpers and records above must exist before
 * it. Where two spreads give the same name, the later one wins. The scooter stands in both vehicle
 * figures, so that its parts can be layered behind and before.
 */
const figures: Record<string, SkeletonData | SkeletonLook> = {
  vehicleBack: fleet(['bike', 'scooter', 'balance', 'skate', 'melonSkate', 'lionSkate', 'zxz', 'shuiche'], 'behind'),
  vehicleFront: fleet(['scooter'], 'before'),
  ...Object.fromEntries(['slc', 'tuiche', 'gouwuche', 'mianbaoche', 'lajiche'].map((name) => [name, vehicle(name)])),
  ...Object.fromEntries(Object.keys(birds).map((name) => [name, bird(name)])),
  // Without text, because the picture is mirrored for the other direction.
  ...Object.fromEntries(
    Object.keys(city.CARS).map((kind) => [
      `car-${kind}`,
      standing(`car-${kind}`, `<g transform="translate(-68 0)">${city.car(kind).replace(/<text.*?<\/text>/g, '')}</g>`),
    ]),
  ),
  ...Object.fromEntries(Object.entries(standers).map(([name, svg]) => [name, standing(name, svg)])),
  hair: hairSource(),
  headwear: headwearSource(),
  face: faceSource(),
  fishRod: overlay('rod', 'handB', { picture: 'people/tool/rod', x: 0, y: 0, width: 500, height: 500 }),
  magnet: haul(),
  nongzuowu: field(),
  chongzi: built(40, [{ name: 'bug', attachment: draw('caterpillar', caterpillar, 50) }], {
    idle: {
      duration: 1.6,
      bones: {
        bug: {
          scaleY: [
            [0, 1],
            [0.8, 1.06],
            [1.6, 1],
          ],
        },
      },
    },
    run: {
      duration: 0.6,
      bones: {
        bug: {
          scaleX: [
            [0, 1],
            [0.3, 0.78],
            [0.6, 1],
          ],
          scaleY: [
            [0, 1],
            [0.3, 1.3],
            [0.6, 1],
          ],
        },
      },
    },
  }),
  zhanglang: roach(),
  ...Object.fromEntries(seaFigures.map((icon) => [`sea-${icon}`, seaCreature(icon)])),
  ...Object.fromEntries(Object.entries(scanGates).map(([name, colors]) => [name, gate(name, colors)])),
  longzhou: longzhou(),
  ...Object.fromEntries(Object.keys(vessels).map((name) => [name, vessel(name)])),
  manghe: opening(),
  savePoint: star(),
  savePointBack: starLight(),
  anmo_bq: feelings({ shufu: 'shufu', shengqi: 'shengqi', bushuang: 'bushuang' }),
  bq_xinqing: feelings({ ty_tf_idle: 'gloom', hungry: 'hungry', ill: 'ill', aixin: 'heart', zzz: 'sleep' }),
  cj_feng: built(
    0,
    [...['wind', 'ribbons'].map((name): Piece => ({ name, attachment: draw(name, { wind, ribbons }[name]!, 220), hidden: name === 'ribbons' }))],
    {
      idle: still(),
      ribbons: {
        duration: 0.5,
        slots: { wind: [[0, '']], ribbons: [[0, 'ribbons']] },
        bones: {
          ribbons: {
            rotate: [
              [0, -5],
              [0.25, 6],
              [0.5, -5],
            ],
            scaleY: [
              [0, 1],
              [0.25, 0.4],
              [0.5, 1],
            ],
          },
        },
      },
      // Wind behind a player who is faster than usual.
      behind: {
        duration: 0.6,
        bones: {
          wind: {
            x: [
              [0, -190, 'linear'],
              [0.6, -420],
            ],
          },
        },
        alpha: {
          wind: [
            [0, 0],
            [0.15, 1],
            [0.4, 1],
            [0.6, 0],
          ],
        },
      },
      idle2: {
        duration: 1.2,
        bones: {
          wind: {
            x: [
              [0, -500, 'linear'],
              [1.2, 500],
            ],
          },
        },
        alpha: {
          wind: [
            [0, 0],
            [0.3, 1],
            [0.9, 1],
            [1.2, 0],
          ],
        },
      },
    },
  ),
};

/** Draws what people ride, push, wear and hold, and small things that move by themselves. */
export const makeThings = (): Drawn => ({
  sheets: [
    { name: 'figures', drawings, scale: 0.8, quality: 88, effort: 5 },
    { name: 'hats', drawings: hatDrawings, scale: 0.8 },
    ...Object.entries(hairDrawings).map(([style, drawings]) => ({ name: `hair/${style}`, drawings, scale: 1.5, quality: 84 })),
    { name: 'crops', drawings: cropDrawings, scale: 1.5 },
    { name: 'seaCreatures', drawings: seaDrawings, scale: 1.5 },
    { name: 'dragonBoats', drawings: boatDrawings, scale: 1.3 },
  ],
  figures,
});
