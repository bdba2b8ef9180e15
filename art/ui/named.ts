/*
 * Two tables of ready drawings are built here, keyed by the full path under which a picture is
 * loaded. The small helpers above them each produce one recurring form, such as a badge, a bar or
 * a face on a disc, and the table entries call them with colours, words and sizes. Everything is
 * computed once, while the module loads, so a helper or colour list must stand above the table
 * that uses it. The list `ranks` is shared by the quality badges and the car part tiles, so a
 * change of one colour there shows in several features.
 */
import { blankGrid, giftGrid } from '../games/anniversary';
import { type MoodName, mood } from '../gen/face';
import { person } from '../gen/person';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import * as ui from '../gen/ui';
import { cast } from '../people/cast';
import { photo } from '../people/photo';
import { undercover } from '../people/residents';
import type { Drawing, Sides } from '../picture';
import { drawnThings } from '../things/drawn';
import { emoji } from '../things/emoji';

/**
 * Leaves out `slice`, which suits pictures with words, faces or icons in them: they have no middle
 * part that could be stretched alone.
 */
const fixed = (width: number, height: number, svg: string): Drawing => ({ width, height, svg });
/**
 * The four numbers of `slice` are the borders on the left, top, right and bottom. Left and right
 * together must stay below the width, and top and bottom below the height, so that a middle
 * remains to be stretched.
 */
const sliced = (width: number, height: number, svg: string, slice: Sides): Drawing => ({ width, height, svg, slice });
/** Draws an icon on a square of this size. */
const thing = (name: string, size = 60): Drawing => fixed(size, size, g(0, 0, drawnThings[name] ?? emoji(name)!, 0, size / 32));
/**
 * The darker shape is 26 high and the face over it only 23, so 3 units stay visible below as a
 * thick lower edge. The width isn't measured from the words; the caller must choose it. The worker
 * states use 18 for each character plus 16, so a word of two characters gets 2 * 18 + 16 = 52.
 */
const badge = (width: number, words: string, face: string, ink = '#ffffff'): Drawing =>
  fixed(width, 26, rect(0, 0, width, 26, dark(face, 0.3), 9) + rect(0, 0, width, 23, face, 9) + text(width / 2, 18, words, 16, ink));
/** Draws the print of a rubber stamp, slightly turned. */
const rubberStamp = (words: string, ink: string): Drawing =>
  fixed(
    90,
    90,
    g(45, 45, rect(-40, -22, 80, 44, 'none', 9, `stroke="${ink}" stroke-width="4"`) + text(0, 8, words, words.length > 2 ? 22 : 26, ink), -14),
  );
/**
 * The ends are half circles of radius 6, and the side borders of 8 keep them out of the stretched
 * part. The highlight runs from x 5 to 15, across the middle part (8 to 16), so it grows longer
 * with the bar. It ends at y 5, exactly at the upper border, and therefore keeps its thickness.
 */
const bar = (color: string): Drawing =>
  sliced(24, 12, rect(0, 0, 24, 12, color, 6) + rect(5, 2.5, 10, 2.5, '#ffffff', 1.2, 'opacity=".55"'), [8, 5, 8, 5]);
/**
 * The inner radius is the outer one less the width of the border, 14 - 3 = 11, which keeps the
 * border equally thick round the corners. The slices of 18 are larger than the radius of 14, so
 * stretching doesn't distort a corner.
 */
const tile = (face: string, rim: string): Drawing => sliced(60, 60, rect(0, 0, 60, 60, rim, 14) + rect(3, 3, 54, 54, face, 11), [18, 18, 18, 18]);
/**
 * Draws everything round the point 0,0 on a disc of radius 22, then moves it to the centre and
 * scales it by size / 44. The white disc shows as a ring 3 wide round the coloured one. The offset
 * -4, 15.5 and the factor 0.38 fit the features from `mood` onto the disc; they depend on the
 * coordinates that `mood` draws in and must change together with them.
 */
const feeling = (name: MoodName, color: string, size = 44): Drawing =>
  fixed(
    size,
    size,
    g(size / 2, size / 2, oval(0, 0, 22, 22, '#ffffff') + oval(0, 0, 19, 19, color) + g(-4, 15.5, mood(name, '#5a3a30'), 0, 0.38), 0, size / 44),
  );
/**
 * Places the whole person so that just the head falls into the square. At size 76 the scale is 76
 * / 154, about 0.49, and the person's origin lies at y 138, far below the lower edge. The square
 * thus shows a window 154 units wide, from about 280 to 126 units above that origin. Both factors
 * grow with `size`, so the same part is seen at every size.
 */
const head = (who: string, size = 76): Drawing => fixed(size, size, g(size / 2, size * 1.82, person(cast[who], {}, 'smile'), 0, size / 154));
/** Colours of an item's quality, from 1 (plain) to 5 (precious). */
const ranks = ['#948b84', '#57a34a', '#2f74c0', '#9a5ad0', '#e8902a'];
/**
 * The names count from 1, but `draw` receives the index from 0: the second of the level words
 * becomes `levelWord2` and takes its colour from `ranks[1]`. The order of a list is therefore part
 * of the paths, and an entry put in the middle renames all that follow. Since `draw` is also
 * handed the index, a helper with an optional second parameter must be wrapped, as `head` is;
 * passed directly, it would take the index as its size.
 */
const numbered = <T>(path: string, list: readonly T[], draw: (value: T, i: number) => Drawing): Record<string, Drawing> =>
  Object.fromEntries(list.map((value, i) => [`${path}${i + 1}`, draw(value, i)]));
/**
 * The tip of the triangle lies at y 13, half of the height. Its body reaches from x 11 to 22, a
 * little right of the middle, because the heavy side on the left would otherwise make it look off
 * centre.
 */
const adSign = (face: string): Drawing => fixed(30, 26, rect(0, 0, 30, 26, face, 7) + path('M11 6L22 13L11 20Z', '#ffffff'));

/** Pictures of the first screens that the code loads by a full path. */
export const earlyPictures: Record<string, Drawing> = {
  '2d/ui/_common/money': fixed(38, 30, g(11, 8, emoji('coin')!, 0, 0.68) + g(0, 0, emoji('coin')!, 0, 0.78)),
  '2d/ui/ad/a01': adSign(C.tomato),
  '2d/ui/ad/a03': adSign(C.plate),
  ...numbered('2d/ui/game/v_30/season', ['cherry-blossom', 'sun', 'maple-leaf', 'snowflake'], (name) => thing(name, 30)),
  // One to five stars, which fly out of a completed task
  ...numbered('2d/ui/game/e', [1, 2, 3, 4, 5], (count) =>
    fixed(56, 25, Array.from({ length: count }, (_, i) => g(28 + (i - (count - 1) / 2) * 11 - 9, 3, emoji('star')!, 0, 0.56)).join('')),
  ),
};

/** States of a worker: the face and the colour of the sign over the head, and the word on it. */
const workerStates: [MoodName, string, string][] = [
  ['tired', '#c8b8d0', '没劲'],
  ['sleep', '#a8d8ee', '休息'],
  ['happy', '#ffb03a', '起劲'],
  ['smile', '#ffd45e', '还行'],
  ['sad', '#b8b0a8', '发呆'],
  ['talk', '#ffd98a', '顺手'],
  ['dizzy', '#ff9a7a', '中暑'],
  ['hurt', '#9cc8f0', '着凉'],
];
/**
 * Pressing moves the face, the grooves and the word down by 12, while the shadow and the dark edge
 * stay. Released, the face ends at y 112 and the edge shows below it as far as 124. Pressed, the
 * face ends at 124 and covers that strip. Both states have the same outer size, so one can replace
 * the other without a jump on the screen. Anything added to the face needs the same shift.
 */
const pedal = (color: string, down: boolean, words: string): Drawing =>
  fixed(
    96,
    130,
    rect(6, 8, 84, 120, C.shade, 18, 'opacity=".22"') +
      rect(6, 4, 84, 120, dark(color, 0.35), 18) +
      rect(6, down ? 12 : 0, 84, 112, color, 18) +
      [30, 48, 66].map((y) => rect(20, y + (down ? 12 : 0), 56, 8, light(color, 0.35), 4)).join('') +
      text(48, 104 + (down ? 12 : 0), words, 22, '#ffffff'),
  );
/**
 * The words are part of the picture, so it has a fixed size and isn't sliced; stretching would
 * distort the letters. Both states share size and text position, and differ only in the kind of
 * button and the colour of the words.
 */
const tab = (words: string, on: boolean): Drawing =>
  fixed(110, 44, ui.button(110, 44, on ? 'blue' : 'plain', false, 14) + text(55, 28, words, 19, on ? '#ffffff' : C.ink));

/** Pictures of single features that the code loads by a full path. */
export const latePictures: Record<string, Drawing> = {
  '2d/ui/bagDialog/art12': bar(C.leaf),
  '2d/ui/bagDialog/art13': bar(C.tomato),
  '2d/treeItemIcon/lotteryBox': thing('wrapped-gift', 64),
  '2d/ui/game/shootBalloon/a6': fixed(20, 20, oval(10, 10, 9, 9, '#5b6c9c') + oval(7, 7, 3, 2.4, '#b8c4d8')),
  '2d/ui/mobile/bgMi': ui.phoneBody('new', '#8a4a2f'),
  '2d/ui/phoneDialog/newPhone/miOld': ui.phoneBody('old', '#8a4a2f'),
  '2d/ui/phoneDialog/newPhone/miNew': ui.phoneBody('new', '#8a4a2f'),
  '2d/ui/phoneDialog/houseMoving/art6': head('role'),
  ...numbered('2d/ui/phoneDialog/stall/item_level', ranks.slice(0, 4), (face) => badge(48, '', face)),
  ...numbered('2d/ui/chessDialog/role', ['role', 'role2'], (who) => head(who)),
  '2d/ui/securityIconHead/security_normal': photo(undercover),
  '2d/ui/securityIconHead/security_captain': photo(cast.GuardChief!),

  // The wheel of fortune
  '2d/ui/turntable/art13': fixed(64, 64, g(6, 0, emoji('dollar-banknote')!, 0, 1.6) + text(32, 60, '20块', 20, C.ink)),
  '2d/ui/turntable/art14': fixed(64, 64, g(6, 0, emoji('money-with-wings')!, 0, 1.6) + text(32, 60, '50块', 20, C.ink)),
  '2d/ui/turntable/b04': thing('bullseye', 64),
  '2d/ui/turntable/b05': thing('smiling-face-with-smiling-eyes', 64),
  '2d/ui/turntable/fragment1': thing('puzzle-piece', 64),

  // Building sites, parcels, house moves
  ...numbered('2d/ui/engineeringMoveBrick/state', workerStates, ([face, color]) => feeling(face, color)),
  ...numbered('2d/ui/engineeringMoveBrick/stateWord', workerStates, ([, color, words]) =>
    badge(words.length * 18 + 16, words, dark(color, 0.1), C.ink),
  ),
  '2d/ui/expressStaff1/f02': badge(48, '很少', ranks[0]!),
  '2d/ui/expressStaff1/f03': badge(48, '偶尔', ranks[1]!),
  '2d/ui/expressStaff1/f04': badge(48, '常常', ranks[4]!),
  '2d/ui/express/b11': fixed(22, 42, line('M11 9V28', '#f0563f', 15) + oval(11, 32, 8, 8, '#ffd2a6')),
  '2d/ui/express/g01': thing('rolled-up-newspaper', 40),
  '2d/ui/express/g02': thing('page-with-curl', 40),
  '2d/ui/express/g03': thing('cardboard', 40),
  '2d/ui/express/g04': thing('open-file-folder', 40),
  '2d/ui/express/h01': tile(C.plateLight, C.plate),
  '2d/ui/expressLogistics/a01': thing('inbox-tray', 44),
  '2d/ui/expressLogistics/a02': thing('outbox-tray', 44),
  '2d/ui/expressLogistics/a03': thing('magnifying-glass-tilted-left', 44),
  '2d/ui/expressLogistics/a05': thing('cross-mark', 44),
  '2d/ui/expressComment/a01': tab('评价', true),
  '2d/ui/expressComment/a02': tab('评价', false),
  '2d/ui/expressComment/b01': tab('物流', true),
  '2d/ui/expressComment/b02': tab('物流', false),
  '2d/ui/expressComment/d01': tile('#eef7e4', '#b9dba0'),
  '2d/ui/expressComment/d02': tile('#fdeae4', '#f0b8a8'),
  '2d/ui/expressComment/e02': sliced(12, 4, rect(0, 1, 12, 2, C.line, 1), [3, 1, 3, 1]),
  '2d/ui/expressComment/e05': sliced(12, 4, rect(0, 0, 12, 4, C.plate, 2), [3, 1, 3, 1]),
  '2d/ui/expressComment/moodIcon1': feeling('happy', '#ffd45e'),
  '2d/ui/expressComment/moodIcon2': feeling('angry', '#ff8a5a'),
  '2d/ui/expressComment/goodComment': badge(48, '好评', C.leaf),
  '2d/ui/expressComment/badComment': badge(48, '差评', C.tomato),

  // Food stalls: bars for patience and cooking
  ...numbered('2d/ui/nightBBQ/customer/progress', [C.leaf, C.sun, C.tomato], bar),
  '2d/ui/breakfast/art10': bar(C.leaf),
  '2d/ui/breakfast/art16': bar(C.sun),
  '2d/ui/breakfast/art15': bar(C.tomato),
  // A folded pancake. Its filling can be seen at the upper edge.
  '2d/ui/breakfast/finishIconMianShang': fixed(
    100,
    100,
    g(
      50,
      54,
      path('M-21-6C-14-11 14-11 21-6L18 12C10 16-10 16-18 12Z', dark('#f2bd62', 0.14)) +
        path('M-21-7C-14-11 14-11 21-7L18 9C10 13-10 13-18 9Z', '#f7c870') +
        oval(-8, 1, 4, 2.6, '#e09a3f') +
        oval(6, 4, 5, 2.8, '#e09a3f') +
        oval(10, -3, 3, 2, '#e09a3f'),
      0,
      2.1,
    ),
  ),
  '2d/ui/plate/ditu/dish0': fixed(70, 40, oval(35, 23, 34, 15, '#cfc8dc') + oval(35, 20, 34, 15, '#ffffff') + oval(35, 20, 22, 9, '#eef0f8')),
  '2d/ui/materialTileWorkshop/tile0': fixed(
    90,
    90,
    rect(0, 0, 90, 90, dark('#f4ead4', 0.25), 8) + rect(0, 0, 90, 84, '#f4ead4', 8) + rect(8, 8, 74, 68, '#fffaf0', 5),
  ),
  '2d/ui/materialTileWorkshop/art16': fixed(90, 90, line('M20 12l16 20l-8 14l20 16l-6 18M36 32l20-6M28 46l-16 6', '#7a5a4a', 4)),

  // Cars and fuel
  '2d/ui/drivingTest2/ui/art14': pedal(C.leaf, false, '油门'),
  '2d/ui/drivingTest2/ui/art24': pedal(C.leaf, true, '油门'),
  '2d/ui/drivingTest2/ui/art11': pedal(C.tomato, false, '刹车'),
  '2d/ui/drivingTest2/ui/art25': pedal(C.tomato, true, '刹车'),
  '2d/ui/didi/art34': bar(C.leaf),
  '2d/ui/didi/art40': bar(C.tomato),
  ...numbered('2d/ui/carAssemble/compound/levelBg', ranks, (color) => tile(light(color, 0.7), color)),
  ...numbered('2d/ui/carAssemble/compound/smallLevelBg', ranks, (color) => tile(light(color, 0.8), light(color, 0.2))),
  ...numbered('2d/ui/carAssemble/handbook/level', ranks, (color) => tile(light(color, 0.75), color)),
  ...numbered('2d/ui/carAssemble/compound/levelWord', ['普通', '不错', '精良', '稀有', '传说'], (words, i) => badge(48, words, ranks[i]!)),

  // Courses, stones, quarrels, board games
  '2d/ui/learn/art06': rubberStamp('不合格', C.tomato),
  '2d/ui/learn/art07': rubberStamp('合格', C.leaf),
  '2d/ui/inertialClick/art_02': fixed(60, 60, oval(30, 32, 27, 24, '#6b6470') + oval(28, 29, 25, 22, '#8f8a92') + text(30, 40, '?', 30, '#ffffff')),
  '2d/ui/producer/review/a05': fixed(
    36,
    36,
    oval(18, 18, 17, 17, C.leafDark) + oval(18, 17, 16, 16, C.leaf) + line('M10 17L16 23L26 11', '#ffffff', 5),
  ),
  '2d/ui/mapBuildHub/rect': sliced(
    40,
    40,
    rect(1, 1, 38, 38, '#ffffff', 4, 'opacity=".35"') + rect(2, 2, 36, 36, 'none', 4, 'stroke="#ffffff" stroke-width="2.5" stroke-dasharray="7 5"'),
    [12, 12, 12, 12],
  ),
  '2d/farmRewardIcon/orders': thing('clipboard', 64),
  '2d/farmRewardIcon/field': thing('seedling', 64),
  '2d/ui/anniversaryActivity/millionaire/art4': blankGrid,
  '2d/ui/anniversaryActivity/millionaire/art5': giftGrid,
};
