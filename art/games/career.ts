/*
 * Builds, once when the module loads, the fixed pictures of a sports day and a set of small
 * photographs. Helpers fix the size and origin of each kind of picture, so the tables mostly
 * supply colours, names and things with their places. Within a picture, strings joined later are
 * painted over earlier ones, so their order runs from back to front. All tables end in one flat
 * record whose keys name the pictures.
 */
import * as city from '../gen/city';
import { type Face, type Pose, person, walk } from '../gen/person';
import { dark, g, light, line, many, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

// ——— sports day: five lanes, with the player in each

const LANE = { width: 580, height: 88 };
/** x at which the name of a lane ends and its track begins. */
const START = 112;
/**
 * The chequered finish is 8 rows of 11, exactly the lane's height of 88, and starts at x 550, just
 * after the dashed lines end at 548. These numbers don't follow `LANE`, so a new size needs new
 * ones. The shadow ends at 92, and the last margin of 6 leaves room for it.
 */
const lane = (cinder: string): Drawing =>
  drawn(
    LANE.width,
    LANE.height,
    rect(0, 4, LANE.width, LANE.height, dark(cinder, 0.3), 12) +
      rect(0, 0, LANE.width, LANE.height, cinder, 12) +
      line(`M${START} 30H548M${START} 58H548`, light(cinder, 0.3), 2, 'stroke-dasharray="26 18" opacity=".55"') +
      path(`M12 0H${START}V${LANE.height}H12Q0 ${LANE.height} 0 ${LANE.height - 12}V12Q0 0 12 0Z`, C.paper) +
      rect(START, 0, 4, LANE.height, '#fff') +
      many(8, (i) => [0, 1].map((k) => rect(550 + k * 9, i * 11, 9, 11, (i + k) % 2 ? C.ink : '#fff')).join('')),
    [0, 0, 0, 6],
  );

/**
 * The position in this list gives the number in the picture's name: the first is `behind1` and
 * `ahead1`, so a new order puts other people under the same names. It also shifts the phase of
 * each stride, so that the runners aren't all in step, and gives numbers 1, 4 and 7 the hurt face.
 * Each name must be a key of `cast`.
 */
const townspeople = ['NPCBaozi', 'NPCGongtou', 'NPCTony', 'NPCSinger', 'NPCHotel', 'NPCRecycle', 'NPCFishMan', 'NPCTangRen'];
const SMALL = 0.2;
const runner = (who: string, pose: Pose, face: Face): Drawing => drawn(56, 62, g(28, 58, person(cast[who]!, pose, face), 0, SMALL), [8, 8, 8, 8]);
/** Townspeople who run in the lanes: those behind the player are out of breath, those ahead aren't. */
const crowd = Object.fromEntries(
  townspeople.flatMap((who, i) => [
    [`behind${i + 1}`, runner(who, { ...walk(0.1 * i, 16), torso: 15, armF: [40, 60], armB: [-20, 50] }, i % 3 ? 'tired' : 'hurt')],
    [`ahead${i + 1}`, runner(who, { ...walk(0.17 * i, 34), torso: 6, armF: [44, 70], armB: [-40, 60] }, 'smile')],
  ]),
);

/** Size of the pictures of things that run with the player, one kind in each lane. The player's feet are at 100, 88. */
const WITH = { width: 200, height: 100 };
/**
 * Places things relative to the player's feet: positive x is to the right and negative y is up.
 * The water in `with5` reaches x 100 + 84 + 24 = 208, beyond the width of 200, so it needs the
 * margin of 20.
 */
const along = (things: string): Drawing => drawn(WITH.width, WITH.height, g(100, 88, things), [20, 20, 20, 20]);
const gear = {
  with1: along(thing('purse', 34, -42, 28, 12) + thing('coin', 50, -62, 13) + thing('coin', 66, -48, 12) + thing('coin', 80, -62, 11)),
  with2: along(thing('shopping-bags', 36, -24, 38, 6)),
  with3: along(thing('bouquet', 27, -34, 32, 14)),
  with4: along(many(4, (i) => thing('brick', 36 + (i % 2) * 3, -30 - i * 12, 22))),
  with5: along(
    oval(84, -2, 24, 7, '#6fc3e0') + line('M16 -26L82 -62', '#7a4a2a', 3.5) + line('M82 -62V-6', '#fff', 1.6) + oval(82, -5, 4, 4, C.tomato),
  ),
  stool: drawn(36, 26, rect(2, 0, 32, 8, '#c98a54', 3) + rect(5, 8, 5, 18, '#9a6a4c', 2) + rect(26, 8, 5, 18, '#9a6a4c', 2)),
} satisfies Record<string, Drawing>;

// ——— photographs

const PHOTO = { width: 240, height: 124 };
/** Draws a photograph. Things are cut off at its edges. */
const photo = (sky: string, ground: string, things: string): Drawing =>
  drawn(
    PHOTO.width,
    PHOTO.height,
    `<svg width="${PHOTO.width}" height="${PHOTO.height}" viewBox="0 0 ${PHOTO.width} ${PHOTO.height}">` +
      rect(0, 0, 240, 124, sky) +
      rect(0, 92, 240, 32, ground) +
      rect(0, 92, 240, 3, light(ground, 0.35)) +
      things +
      '</svg>',
  );
/**
 * Draws a pale disc in the sky as well as the hills. The hills end at y 92, where the ground
 * begins. Put this first among the things of a photograph, or it covers them.
 */
const hills = (color: string): string => oval(196, 26, 15, 15, '#fff0c8') + path('M0 92V74Q50 44 104 72Q160 48 240 66V92Z', color);
/**
 * A y below the photograph's height of 124 cuts off the feet, as with the figure at 128 in
 * `steam`.
 */
const somebody = (who: string, x: number, y: number, size: number, pose: Pose = {}, face: Face = 'smile'): string =>
  g(x, y, person(cast[who]!, pose, face), 0, size);

const photos = {
  arrival: photo(
    '#ffcf9e',
    '#8f90ad',
    hills('#b98fb8') + thing('minibus', 60, 78, 74) + thing('luggage', 150, 90, 38) + thing('running-shoe', 190, 102, 26),
  ),
  wall: photo(
    '#a9dcf2',
    '#ecca94',
    many(5, (row) =>
      many(7, (i) => {
        // Rows count upward from the ground, so the one pale brick lies in the fourth row, at x 26
        // + 56 - 13 = 69 and y 92 - 42 = 50.
        const odd = row === 3 && i === 2;
        // Odd rows move left by 13, half a brick, which gives the bond of a wall. Steps of 28 and
        // 14 leave joints of 2.
        return rect(26 + i * 28 - (row % 2) * 13, 92 - row * 14, 26, 12, odd ? '#ffb08a' : i % 2 ? '#d9694f' : '#cf5f48', 2);
      }),
    ) + thing('brick', 216, 98, 22, 14),
  ),
  steam: photo(
    '#ffe0b0',
    '#c98a54',
    somebody('NPCBaozi', 168, 128, 0.42, { armF: [70, 40] }, 'happy') +
      many(3, (i) => thing('baozi', 42 + i * 34, 88, 36)) +
      thing('baozi', 59, 66, 36) +
      thing('baozi', 93, 66, 36) +
      many(4, (i) => oval(40 + i * 26, 34 - (i % 2) * 12, 24, 15, '#fff', 'opacity=".6"')),
  ),
  cat: photo(
    '#ffd7c8',
    '#b98a6a',
    hills('#f0b49c') + thing('cat', 92, 72, 72) + thing('running-shoe', 156, 94, 40) + thing('heart', 134, 32, 18, 10),
  ),
  window: photo(
    '#2f3566',
    '#23264a',
    rect(30, 14, 180, 80, '#454b82') +
      many(3, (row) =>
        many(6, (i) => {
          // Just one of the 18 windows is lit. Its glow has a fixed y of 54, the middle of row 1
          // (22 + 24 + 8), so another row would need another y.
          const lit = row === 1 && i === 3;
          return (
            (lit ? oval(56 + i * 28, 54, 30, 26, '#ffd76a', 'opacity=".3"') : '') +
            rect(46 + i * 28, 22 + row * 24, 18, 16, lit ? '#ffe08a' : '#30366a', 2)
          );
        }),
      ) +
      many(5, (i) => oval(14 + i * 50, 8, 1.6, 1.6, '#fff')),
  ),
  receipt: photo(
    '#bfe6d0',
    '#a8784e',
    hills('#8fcfae') + thing('receipt', 84, 66, 66, -8) + thing('purse', 152, 82, 44, 6) + thing('coin', 196, 100, 22),
  ),
  bottles: photo(
    '#c8ecf6',
    '#a4b89a',
    hills('#9fd08a') +
      thing('sake', 52, 74, 48) +
      thing('baby-bottle', 92, 82, 36) +
      thing('wine-glass', 126, 82, 36) +
      thing('bottle-with-popping-cork', 162, 76, 46) +
      thing('broom', 206, 74, 52, 12),
  ),
  river: photo(
    '#ffd9a8',
    '#6fc3e0',
    hills('#8fc08a') +
      rect(0, 84, 240, 40, '#6fc3e0') +
      oval(150, 104, 30, 7, '#fff', 'opacity=".6"') +
      oval(172, 101, 18, 6, '#fff', 'opacity=".6"') +
      rect(0, 82, 76, 10, '#b0784a', 3) +
      line('M46 80L128 34', '#7a4a2a', 4) +
      line('M128 34V96', '#fff', 1.6) +
      oval(128, 98, 4, 4, C.tomato) +
      thing('bucket', 22, 68, 28),
  ),
  favour: photo(
    '#ffe9b8',
    '#c9a27a',
    hills('#c8d88a') + thing('package', 82, 74, 62) + thing('leafy-green', 148, 76, 46, 18) + thing('handshake', 200, 44, 30),
  ),
  song: photo(
    '#6a5aa8',
    '#4a3f7c',
    path('M120-10L56 112H184Z', '#ffe9a8', 'opacity=".35"') +
      somebody('NPCSinger', 120, 112, 0.34, { armF: [120, 40], armB: [-70, 20] }, 'happy') +
      thing('musical-note', 62, 40, 24, -12) +
      thing('musical-notes', 186, 50, 26, 10) +
      thing('chair', 40, 100, 30),
  ),
  month: photo(
    '#bfe3f5',
    '#9ccf7a',
    hills('#86c07a') +
      g(86, 104, city.bench(), 0, 0.9) +
      thing('running-shoe', 150, 96, 36, -6) +
      thing('running-shoe', 186, 102, 36, 8) +
      thing('calendar', 40, 34, 32, -8),
  ),
  glance: photo(
    '#ffd0c0',
    '#b0704e',
    rect(16, 14, 84, 52, '#c98a54', 4) +
      many(3, (i) => rect(23 + i * 25, 22 + (i % 2) * 6, 20, 26, '#fff8e9', 2)) +
      somebody('TalentMarket', 150, 162, 0.56, { armF: [30, 90] }, 'smile') +
      thing('memo', 206, 96, 34, 8),
  ),
} satisfies Record<string, Drawing>;

/**
 * Names must differ between the groups, because a later spread replaces an equal key without a
 * warning.
 */
export default { laneA: lane('#e08a6c'), laneB: lane('#d9785c'), ...crowd, ...gear, ...photos } satisfies Record<string, Drawing>;
