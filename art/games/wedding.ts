/*
 * Draws the pictures of a wedding: the registry hall, the studio with the guests, a print for each
 * of three brides, and loose pieces such as the camera's flash. Most constants are SVG text that
 * already stands in its place, and a finished picture is a room with such texts added from back to
 * front. The NPC id of the bride runs through the studio pictures, where it decides what the
 * guests hold up and whether that lies behind or in front of them. All of it runs while the module
 * loads, so a guest who is absent from the cast stops the import with an error.
 */
import { dark, g, line, many, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Feeling, who } from '../people/closeUp';
import { wardrobe } from '../people/wardrobe';
import { type Drawing, drawn } from '../picture';
import { icon } from '../things/emoji';
import { pot, umbrella } from '../things/keepsakes';

const [HALL, ROOM, HEIGHT] = [1840, 1440, 576] as const;
/**
 * The height follows from the width, so shadows of different sizes look flat in the same way.
 */
const shadow = (x: number, y: number, wide: number): string => oval(x, y, wide, wide * 0.16, C.shade, 'opacity=".2"');

/** Draws a room with a striped wall, wooden panels below it, and a floor of boards. */
const room = (width: number, floor: number): string =>
  rect(0, 0, width, floor, '#f8dcc4') +
  many(Math.ceil(width / 92), (i) => rect(i * 92, 0, 42, floor, '#fbe6d2')) +
  rect(0, floor - 80, width, 92, '#a8683a') +
  rect(0, floor - 84, width, 12, '#dc9a62', 3) +
  many(Math.ceil(width / 110), (i) => rect(40 + i * 110, floor - 68, 6, 72, '#8a5230', 3)) +
  rect(0, floor, width, HEIGHT - floor, '#c98f72') +
  rect(0, floor, width, 8, '#3b2a6b', 0, 'opacity=".14"') +
  [36, 78, 130, 190].map((y) => rect(0, floor + y, width, 3, '#b47a5e')).join('') +
  many(Math.ceil(width / 170), (i) => rect(80 + i * 170, floor + (i % 2 ? 78 : 36), 3, i % 2 ? 52 : 42, '#b47a5e'));

// ——— the registry

const FLOOR = 388;
/**
 * The plate grows by 30 for each character and is centred on x: two characters give a width of 88,
 * five give 178. It counts with length, so a character outside the basic Unicode plane would count
 * as two.
 */
const plate = (x: number, y: number, words: string, color: string = C.plate): string =>
  g(
    x,
    y,
    rect(-14 - words.length * 15, -24, 28 + words.length * 30, 48, dark(color, 0.2), 12) +
      rect(-14 - words.length * 15, -26, 28 + words.length * 30, 46, color, 12) +
      text(0, 8, words, 27, '#fff'),
  );
/**
 * As in the other furniture, y 0 is the line where wall and floor meet. Negative values go up the
 * wall, positive ones lie on the floor.
 */
const numbers = g(
  256,
  FLOOR,
  shadow(4, 24, 62) +
    rect(-46, -156, 92, 180, '#4f7fc0', 14) +
    rect(22, -156, 24, 180, '#3d66a0', 12) +
    rect(-34, -142, 68, 52, '#dcecfb', 8) +
    text(0, -106, '38', 34, C.tomato) +
    rect(-22, -74, 44, 10, '#2f4a78', 5) +
    path('M-14-70H14V-30L8-35L2-30L-4-35L-10-30L-14-34Z', '#fffaf0') +
    oval(0, -6, 13, 13, C.sun),
);
const sofa = g(
  580,
  FLOOR,
  shadow(0, 30, 170) +
    rect(-160, -106, 320, 110, '#c8586a', 28) +
    rect(-150, -50, 300, 58, '#e07a8a', 16) +
    rect(-2, -50, 4, 56, '#c8586a') +
    rect(-176, -70, 44, 92, '#b5485a', 18) +
    rect(132, -70, 44, 92, '#b5485a', 18),
);
/** The job agent behind her counter: she found the player's first job. */
const counter = g(
  960,
  FLOOR,
  g(0, 10, who(cast.TalentMarket!, { armF: [40, 60], armB: [46, 54] }, 'soft', { noLegs: true }), 0, 0.78) +
    shadow(0, 34, 200) +
    rect(-180, -66, 360, 98, '#a8683a', 10) +
    rect(-190, -76, 380, 20, '#dc9a62', 8) +
    many(5, (i) => rect(-164 + i * 68, -44, 56, 62, '#8f552c', 6)) +
    rect(-150, -112, 44, 36, '#c8322f', 4) +
    rect(-144, -106, 32, 5, '#ffd98a', 2) +
    g(96, -78, rect(-15, -30, 30, 30, '#7a3a24', 6) + rect(-7, -54, 14, 28, '#c8322f', 7)) +
    icon('bouquet', 126, -128, 52),
);
const photoDoor = g(
  1330,
  FLOOR,
  rect(-74, -252, 148, 256, '#8a4a30', 10) +
    rect(-60, -238, 120, 242, '#ffe9b8') +
    path('M-60-238L-6-214V28L-60 4Z', '#c8744a') +
    oval(-16, -98, 6, 6, C.sun) +
    rect(-90, 2, 180, 12, '#dc9a62', 5),
);
/**
 * The path goes up the outer curve and back along the inner one, which leaves a band 30 wide and
 * open at the bottom. Its middle is 109 from the centre, where the flowers sit.
 */
const arch = g(
  1640,
  FLOOR,
  shadow(0, 30, 140) +
    path('M-124 24V-130C-124-290 124-290 124-130V24H94V-126C94-248-94-248-94-126V24Z', '#fff6ea') +
    many(19, (i) => {
      // Eighteen steps for nineteen flowers, so that both ends of the half circle get one.
      const turn = Math.PI * (i / 18);
      // It starts on the left at -109, -130, reaches the top at 0, -244 with i = 9, and ends on
      // the right at 109, -130.
      const [x, y] = [-109 * Math.cos(turn), -130 - 114 * Math.sin(turn)];
      return g(x, y, oval(0, 0, 20, 18, ['#ff8fa8', '#ffffff', '#ffc53a', '#7cc98a'][i % 4]!) + oval(0, 0, 7, 7, C.sun));
    }) +
    many(6, (i) => oval(i % 2 ? 109 : -109, -100 + Math.floor(i / 2) * 46, 17, 16, ['#ff8fa8', '#7cc98a', '#ffffff'][i % 3]!)) +
    path('M0-70C-80-130-52-190 0-150C52-190 80-130 0-70Z', '#e0394a') +
    text(0, -108, '喜', 44, '#ffe9b8'),
);
/**
 * The plates use the same x as the things below them: 256, 580, 960 and 1330. Whoever moves one of
 * those things has to move its plate too.
 */
const hall = drawn(
  HALL,
  HEIGHT,
  room(HALL, FLOOR) +
    plate(256, 150, '取号') +
    plate(580, 150, '等候区') +
    plate(960, 84, '婚姻登记处', '#d8402f') +
    plate(1330, 96, '照相') +
    [400, 740, 1130, 1490].map((x, i) => icon('balloon', x, 50 + (i % 2) * 50, 54)).join('') +
    numbers +
    sofa +
    counter +
    photoDoor +
    arch,
);

// ——— the wedding photograph with all guests

type Guest = readonly [name: string, x: number, y: number, size: number, feels?: Feeling | 'happy' | 'cry' | 'smile'];
/**
 * x counts from the middle of the room, and y is where the feet stand. On either side the back row
 * comes first, because later guests cover earlier ones. Nobody stands nearer to the middle than
 * 240, which leaves room for the cloth. The place in the list also picks the color or the flower a
 * guest holds.
 */
const seats: readonly Guest[] = [
  ['NPCGuokui', -482, 256, 0.6],
  ['NPCTangRen', -360, 248, 0.6, 'smile'],
  ['Maimaiti', -242, 256, 0.6],
  ['NPCHotel', -434, 366, 0.72, 'laughing'],
  ['NPCRecycle', -240, 370, 0.7, 'smile'],
  ['NPCGongtou', -330, 378, 0.74, 'cry'],
  ['NPCNoodles', 488, 256, 0.6],
  ['NPCYiSheng', 254, 252, 0.6, 'smile'],
  ['NPCSweetPotate', 378, 246, 0.6],
  ['NPCFather', 250, 368, 0.7, 'moved'],
  ['NPCBaozi', 454, 366, 0.72],
  ['NPCMother', 352, 380, 0.74, 'cry'],
];
const colors = ['#ff8fa8', '#57a34a', '#ff9a3d', '#4a86d0', '#ffc53a', '#8a5ac0'] as const;
const flowers = ['sunflower', 'tulip', 'hibiscus', 'rose', 'cherry-blossom', 'blossom'] as const;
const tag = (words: string): string => rect(-13, -1, 26, 28, '#e8d4b4', 3) + rect(-13, -2, 26, 27, '#fffaf0', 3) + text(0, 19, words, 19, C.tomato);
/** Things that the wedding guests hold over their heads, by the NPC id of the bride. */
const brought: Readonly<Record<number, (i: number) => string>> = {
  4: (i) => pot(0, -6, colors[i % 6]!, 0.9) + g(30, -30, tag('真'), 6),
  11: (i) => icon(flowers[i % 6]!, -36, -96, 72) + rect(-20, -34, 40, 34, '#d2704a', 6),
  18: (i) => g(0, 66, umbrella(colors[i % 6]!)) + g(46, -46, tag('还'), 6),
};
/**
 * The id must be one that has an entry above (4, 11 or 18). For another one the lookup gives
 * undefined, and calling it throws. With 18 the umbrella is drawn before its guest, so it lies
 * behind, and it sits lower and a little further out. The other things come after the guest and
 * lie in front of the hands.
 */
const guests = (npcId: number): string =>
  seats
    .map(([name, x, y, size, feels = 'happy'], i) => {
      // Guests on the right are mirrored, and the tilt of what they hold is mirrored with them.
      const turn = x > 0 ? -1 : 1;
      // The height at which a thing is held follows the guest's own size, but the thing itself
      // only the size of the seat. With a seat of 0.6 and a cast size of 1, it is held 150 above
      // the feet.
      const own = size * (cast[name]!.size ?? 1);
      return (
        shadow(ROOM / 2 + x, y, 52 * size) +
        (npcId === 18 ? g(ROOM / 2 + x - 8 * turn, y - 198 * own, brought[npcId]!(i), -6 * turn, size) : '') +
        g(ROOM / 2 + x, y, who(cast[name]!, { armF: [150, 20], armB: [150, 20] }, feels), 0, `${own * turn} ${own}`) +
        (npcId === 18 ? '' : g(ROOM / 2 + x, y - 250 * own, brought[npcId]!(i), -4 * turn, size))
      );
    })
    .join('');
/**
 * Drawn for a screen of 1024 and moved by 208 to the middle of the room. The cloth hangs 364 wide
 * and spreads to 516 on the floor. It comes after the guests, so it covers whatever reaches into
 * it.
 */
const cloth = g(
  ROOM / 2 - 512,
  0,
  rect(318, 44, 388, 12, '#8a5a3c', 6) +
    path('M330 54H694V404C694 440 740 470 770 492H254C284 470 330 440 330 404Z', '#c8322f') +
    path('M330 54H372V410C372 446 320 474 300 492H254C284 470 330 440 330 404Z', '#b3242c') +
    path('M470 54H520V492H430C462 460 470 440 470 410Z', '#d8463c', 'opacity=".7"') +
    path('M620 54H650V404C650 440 690 470 712 492H668C640 470 620 440 620 404Z', '#b3242c', 'opacity=".6"'),
);
const studio = (npcId: number): Drawing => drawn(ROOM, HEIGHT, room(ROOM, 336) + guests(npcId) + cloth);
/**
 * Draws one right angle, opening to the lower right. `turn` is a scale: "-1 1" mirrors it for the
 * right side, "1 -1" for the bottom.
 */
const corner = (x: number, y: number, turn: string): string => g(x, y, line('M0 38V0H38', '#ffffff', 6), 0, turn);
/**
 * The person's feet are at y 420 in a picture 300 high, so only the upper part of the body is in
 * view. The tripod comes before the camera, which hides where its legs meet.
 */
const photographer = drawn(
  300,
  300,
  g(96, 420, who(cast.NPChunsha!, { armF: [70, 40], armB: [112, 20], torso: 4, head: 4 }, 'back'), 0, 1.22) +
    g(
      226,
      150,
      line('M0 10L-46 140M0 10L46 140M0 10V140', '#3d3a50', 9) +
        rect(-46, -42, 92, 64, '#2f2a3d', 10) +
        rect(-46, -42, 92, 16, '#4a4a68', 8) +
        rect(-20, -58, 40, 20, '#4a4a68', 6) +
        rect(-34, -18, 68, 34, '#c8322f', 4) +
        oval(-8, 2, 7, 8, '#ffd2a6') +
        oval(9, 2, 7, 8, '#ffd2a6') +
        path('M-18 16C-16 8 0 8 0 16ZM1 16C2 8 18 8 18 16Z', '#ffffff'),
    ),
);
/**
 * The rays are 20 degrees apart and start at 7, so none is exactly upright. They are 440 long and
 * run past the upper and lower edges, while the glow ends inside them.
 */
const flash = drawn(
  900,
  560,
  '<radialGradient id="flash"><stop offset="0" stop-color="#ffffff" stop-opacity=".98"/><stop offset=".4" stop-color="#fffbe0" stop-opacity=".7"/>' +
    '<stop offset="1" stop-color="#fffbe0" stop-opacity="0"/></radialGradient>' +
    many(18, (i) => g(450, 280, path('M-7 0L0-440L7 0Z', '#ffffff', 'opacity=".3"'), i * 20 + 7)) +
    oval(450, 280, 440, 270, 'url(#flash)'),
);
const star = drawn(
  96,
  96,
  g(
    48,
    48,
    many(12, (i) => g(0, 0, rect(-2, -46, 4, 12, i % 2 ? C.sun : '#fff', 2), i * 30)) +
      path('M0-30L9-10L30-8L14 7L19 28L0 17L-19 28L-14 7L-30-8L-9-10Z', C.sun) +
      path('M0-30L9-10L30-8L0 0Z', '#fff0b0'),
  ),
);

/** Draws the only photograph of the wedding. The groom's eyes are shut, and 小禾, his little sister, has got into the picture. */
const print = (bride: string): Drawing => {
  // The clothes come second and replace the same fields of the role. This makes a new object, so
  // the cast stays as it is. An absent entry would add nothing here and raise no error.
  const groom = { ...cast.role!, ...wardrobe.normal008! };
  // The name of the bride is part of the clip's id, so the three prints can stand on one page. The
  // clip ends at y 64 while the couple's feet are at 130, which makes it a portrait. The sister is
  // drawn last and so stands in front.
  return drawn(
    236,
    280,
    `<clipPath id="print${bride}">${rect(-92, -116, 184, 180, '#000', 3)}</clipPath>` +
      g(
        118,
        140,
        rect(-102, -122, 214, 254, C.shade, 8, 'opacity=".3"') +
          rect(-108, -130, 214, 254, '#fffaf0', 6) +
          `<g clip-path="url(#print${bride})">${rect(-92, -116, 184, 180, '#d8403a')}${g(-42, 130, who(cast[bride]!, { head: 4, torso: 3 }, 'laughing'), 0, 0.8)}${g(48, 130, who(groom, { head: 4, torso: 3 }, 'blink'), 0, '-0.8 0.8')}${g(8, 170, who(cast.NPCSister!, { armF: [150, 10], armB: [150, 10], head: 4 }, 'happy'), -5, 0.66)}</g>` +
          text(0, 106, '我们俩和小禾', 25, C.ink),
        5,
      ),
  );
};

/**
 * The numbers in the names of the prints and studios are the NPC ids of the brides, the same as
 * the keys of what the guests bring.
 */
export default {
  hall,
  print4: print('NPCqiaoqiyueBride'),
  print11: print('NPCTingErBride'),
  print18: print('NPCGuDaVuzBride'),
  studio4: studio(4),
  studio11: studio(11),
  studio18: studio(18),
  frame: drawn(340, 440, corner(4, 4, '1 1') + corner(336, 4, '-1 1') + corner(4, 436, '1 -1') + corner(336, 436, '-1 -1')),
  shared: drawn(260, 290, g(130, 284, umbrella(), 0, 1.3), [0, 0, 0, 13]),
  photographer,
  flash,
  star,
} satisfies Record<string, Drawing>;
