/*
 * Draws a restaurant with a serving belt, its furniture, the dishes, and the pictures that explain
 * the job. Most pieces are SVG strings built around their own foot or middle; `on` puts them into
 * the room, and `drawn` gives a finished piece its size for the export. Dishes live in one array
 * and are known by their index, so stacks, single pictures and explaining scenes stay alike.
 * Strings are painted in the order in which they are added, and much of the depth in the scenes
 * depends on that order.
 */
import { lesson } from '../gen/lesson';
import { type Face, type Look, type Pose, person } from '../gen/person';
import { dark, g, line, oval, path, rect, text } from '../gen/svg';
import { cast } from '../people/cast';
import { wardrobe } from '../people/wardrobe';
import { type Drawing, drawn } from '../picture';

/**
 * Colour of the soft shadows under plates and furniture. It is used with a low opacity, so the
 * ground shows through.
 */
const shade = '#3b2a6b';
const red = '#c8422f';
const wood = '#8a5a3c';

// ——— plates of food, 46 wide around the foot, stacked every 10

const plate = (rim: string): string =>
  oval(0, 1, 23, 6.5, shade, 'opacity=".16"') +
  oval(0, -1, 23, 6.5, dark('#ffffff', 0.2)) +
  oval(0, -3, 23, 6.5, '#ffffff') +
  oval(0, -3, 17, 4.4, rim);
/**
 * Places listed later are painted over earlier ones, so an upper row of food has to follow the row
 * it lies on.
 */
const each = (places: readonly (readonly [number, number])[], draw: (x: number, y: number) => string): string =>
  places.map(([x, y]) => draw(x, y)).join('');

/** Dishes by their number; 0 is leftovers. */
const dishes = [
  plate('#efe8f4') + oval(-7, -3, 3, 1.3, '#e0a070') + oval(4, -2, 2, 1, '#8fbf5a') + oval(9, -4, 1.6, 0.9, '#e0a070'),
  // 炒青菜
  plate('#d9edbc') +
    [-10, -3, 4, 11].map((x, i) => oval(x, -8 - (i % 2) * 3, 7.5, 5.5, i % 2 ? '#57a34a' : '#7cc75a')).join('') +
    line('M-8-8q4-3 7-1M3-10q4-3 7 0', '#c8e8a0', 1.6),
  // 麻婆豆腐
  plate('#f2a06a') +
    each(
      [
        [-11, -6],
        [1, -6],
        [-5, -12],
        [9, -10],
      ],
      (x, y) => rect(x - 4, y - 5, 9, 8, '#fff6e4', 2) + rect(x - 4, y + 0.5, 9, 2.5, '#ead9bd', 1),
    ) +
    line('M-6-6h3M6-7h3M0-13h3', '#d8432f', 2),
  // 饺子
  plate('#f4e6cc') +
    each(
      [
        [-10, -5],
        [0, -4],
        [10, -5],
        [-5, -11],
        [5, -11],
      ],
      (x, y) =>
        path(`M${x - 6} ${y + 2}C${x - 6} ${y - 7} ${x + 6} ${y - 7} ${x + 6} ${y + 2}Z`, '#fffaf0') +
        line(`M${x - 4} ${y - 1}q4-3 8 0`, '#e0cba4', 1.5),
    ),
  // 汤面
  path('M-19-12H19C19-2 12 3 6 3H-6C-12 3-19-2-19-12Z', '#d8432f') +
    path('M8-12H19C19-2 12 3 6 3H2C7-1 9-6 8-12Z', '#b53321') +
    oval(0, -12, 19, 5.5, '#ffe9bd') +
    line('M-11-13q5-4 10 0t10 0M-8-11q5-3 9 0', '#f0b34a', 2.2) +
    oval(8, -14, 4, 2.4, '#57a34a') +
    oval(-9, -14, 3.5, 2.6, '#fffaf0') +
    oval(-9, -14, 1.6, 1.3, '#ffa32e'),
  // 红烧鱼
  plate('#f7c9a0') +
    path('M-17-6C-10-15 6-15 13-7L20-12L19-3L13-5C5 0-11 0-17-6Z', '#d8643c') +
    line('M-6-10q3 3 0 6M0-11q3 3 0 7M6-10q2 3 0 5', '#f09a6a', 1.8) +
    oval(-11, -8, 1.5, 1.5, '#fff') +
    rect(-2, -13, 7, 2, '#57a34a', 1),
  // 烧鸡
  plate('#f7d9a0') +
    oval(0, -10, 14, 9, '#c8703a') +
    oval(-3, -13, 9, 5, '#e09a5a') +
    path('M9-11L19-17L21-14L13-7Z', '#c8703a') +
    oval(21, -17, 2.6, 2.2, '#fff') +
    oval(-10, -4, 5, 2.4, '#57a34a'),
] as const;
/**
 * The first number is the lowest plate. Each next one sits 10 higher, and its sideways shift grows
 * with the square of its position, so a stack bends instead of merely slanting. With a lean of 1.4
 * the third plate is moved by 1.4 * 4 * 0.3 = 1.68 and turned by 1.4. A negative lean bends it to
 * the other side, and an empty list gives an empty string.
 */
const pile = (all: readonly number[], lean = 0): string =>
  all.map((dish, i) => g(lean * i * i * 0.3, -i * 10, dishes[dish]!, lean * i * 0.5)).join('');
/**
 * The foot is placed 30 below the upper edge, which leaves room for the tallest food. The 10
 * beneath it hold the plate's shadow.
 */
const dish = (which: number): Drawing => drawn(52, 40, g(26, 30, dishes[which]!));

// ——— the room, 1500 wide; the wall is 116 above the middle

const WIDTH = 1500;
const HEIGHT = 900;
/**
 * The wall ends at 450 - 116 = 334 from the top. A piece set with `on` at y = 116 therefore stands
 * exactly where wall and floor meet.
 */
const FLOOR = HEIGHT / 2 - 116;
/** Draws something at a place of the restaurant. x and y count from the middle, y upward. */
const on = (x: number, y: number, svg: string, scale: number | string = 1): string => g(WIDTH / 2 + x, HEIGHT / 2 - y, svg, 0, scale);

/**
 * One running index covers 12 rows of 23 tiles. Only every second tile is drawn, as on a
 * chessboard; the others stay empty and show the floor colour beneath.
 */
const tiles = Array.from({ length: 12 * 23 }, (_, i) => {
  const [row, col] = [Math.floor(i / 23), i % 23];
  return (row + col) % 2 ? rect(col * 70 - 40, FLOOR + row * 46, 70, 46, '#edc097') : '';
}).join('');
/**
 * Stripes are painted before the skirting, which covers their lower ends. Its upper ledge starts 4
 * higher and overlaps it, so no gap appears.
 */
const wall =
  rect(0, 0, WIDTH, FLOOR, '#ffdcc0') +
  Array.from({ length: 21 }, (_, i) => rect(i * 72 + 10, 0, 34, FLOOR, '#ffe7d0', 0, 'opacity=".7"')).join('') +
  rect(0, FLOOR - 34, WIDTH, 34, '#c8694a') +
  rect(0, FLOOR - 38, WIDTH, 7, '#e8906a');
/**
 * The origin is the middle of the body, and the string goes up from there. Three ovals of equal
 * height and shrinking width give the ribs.
 */
const lantern =
  line('M0-190V-18', '#8a4a3a', 3) +
  oval(0, 0, 19, 16, '#c8322f') +
  oval(0, 0, 12, 16, '#e8492f') +
  oval(-2, 0, 5, 16, '#ff8063') +
  rect(-9, -19, 18, 5, '#ffc53a', 2) +
  rect(-9, 14, 18, 5, '#ffc53a', 2) +
  line('M0 20V31', '#ffc53a', 3);
/** The door, with its origin in the middle of the threshold. */
const door =
  rect(-62, -128, 124, 128, '#fff3dc', 6) +
  rect(-53, -119, 106, 119, '#bfe6f7') +
  oval(-16, -14, 34, 24, '#8fcf7a') +
  oval(30, -10, 24, 22, '#7cc06a') +
  path('M-53-119H-1V-68Q-28-55-53-65Z', '#c8322f') +
  path('M1-119H53V-68Q28-57 1-62Z', '#d9402f') +
  text(-27, -78, '吃', 28, '#ffe9bd') +
  text(27, -78, '饱', 28, '#ffe9bd') +
  path('M-62 0H62L76 22H-76Z', '#57a34a') +
  text(0, 17, '里 边 请', 15, '#f4fbe4');
const notice = (head: string, says: string): string =>
  rect(-48, -30, 96, 62, '#a87a4a', 5) + rect(-42, -24, 84, 50, '#fffaf0', 3) + text(0, -3, head, 17, '#b53321') + text(0, 17, says, 15, '#4a3346');

/**
 * The work clothes come after the person's own look and so replace them. The conversion to `Look`
 * also hides a name that is not in `cast`: spreading nothing raises no error, and the figure would
 * lack its own features. A `side` of -1 mirrors the figure through a negative horizontal scale.
 */
const cook = (who: string, face: Face, pose: Pose, side: 1 | -1 = 1): string =>
  g(
    0,
    0,
    person({ ...cast[who], hat: 'chef', hatColor: '#ffffff', topStyle: 'apron', top: '#ffffff', under: '#c8d8e8' } as Look, pose, face),
    0,
    `${0.56 * side} 0.56`,
  );
/** The sink for used plates. It is so high that the word on it can be read above the belt. */
const sink =
  path('M-6-72V-102Q-6-114 8-114T20-104V-96', 'none', 'stroke="#8a98b8" stroke-width="7" stroke-linecap="round"') +
  rect(-52, -68, 108, 68, '#a9b8cc', 8) +
  rect(-56, -76, 116, 14, '#dce6f2', 7) +
  oval(2, -70, 44, 8, '#6fb6e8') +
  [-24, -8, 10, 26].map((x, i) => oval(x, -74 - (i % 2) * 6, 9, 8, '#fff')).join('') +
  rect(-36, -54, 76, 27, '#2f74c0', 6) +
  text(2, -34, '洗碗池', 18, '#fff');
/** The opening to the kitchen, through which the cooks hand out dishes. */
const pass =
  on(
    75,
    116,
    rect(-370, -146, 740, 146, wood, 8) +
      rect(-360, -136, 720, 132, '#5f4a5c', 4) +
      rect(-360, -136, 720, 132, '#ffb35a', 4, 'opacity=".28"') +
      [-330, -285, -60, -15, 30, 280, 325]
        .map((x, i) => line(`M${x}-136V-98`, '#8a98b8', 3) + oval(x, -88, 13 - (i % 2) * 3, 11, '#8a98b8') + oval(x - 3, -91, 5, 3, '#dce6f2'))
        .join(''),
  ) +
  on(55, 112, sink) +
  on(-110, 62, cook('FastFoodShop', 'talk', { armB: [120, 20], armF: [-30, 30] })) +
  on(220, 62, cook('p14', 'tired', { armB: [40, 70], armF: [30, 60] }, -1));
/** The belt with the dishes. It runs along the whole opening to the kitchen. */
const BELT = { x: 75, length: 780 };
/**
 * Belt and red light share these counts and the same spacing. The light's coordinates are those of
 * the belt plus 390 and 18: the first arrow at -364 and -7 becomes 26 and 11. Laid with its corner
 * on the belt's corner, it covers arrow with arrow and roll with roll, so move them in both
 * drawings.
 */
const [ARROWS, ROLLS] = [16, 11];
/**
 * The -390 is half of the belt's length written out, and the arrows and rolls are spaced for 780.
 * A new length needs new values for them too.
 */
const belt = on(
  BELT.x,
  116,
  rect(-390, 12, BELT.length, 32, dark('#5b6c9c', 0.3), 10) +
    rect(-390, -18, BELT.length, 50, '#5b6c9c', 10) +
    rect(-384, -13, BELT.length - 12, 28, '#454263', 8) +
    Array.from({ length: ARROWS }, (_, i) => path(`M${-364 + i * 48}-7l8 8l-8 8`, 'none', 'stroke="#6d6890" stroke-width="4"')).join('') +
    Array.from({ length: ROLLS }, (_, i) => oval(-350 + i * 70, 24, 5, 5, '#c9c6dc')).join(''),
);

/**
 * Marks on the floor from which a waiter reaches the belt. They lie where no guest sits in front of them. The sink has none, because a waiter would
 * hide the word on it.
 */
const loading = [-130, 160]
  .map((x) =>
    on(
      x,
      52,
      rect(-52, -18, 104, 36, '#fffaf0', 12, 'opacity=".5"') +
        rect(-52, -18, 104, 36, 'none', 12, 'stroke="#d9804a" stroke-width="3" stroke-dasharray="14 10"') +
        text(0, 7, '端菜 还盘', 20, '#8f3f1f'),
    ),
  )
  .join('');

/** A red light laid over the belt when the shift ends. */
const alarm = drawn(
  BELT.length,
  62,
  rect(0, 0, BELT.length, 62, '#e8492f', 10, 'opacity=".35"') +
    rect(6, 5, BELT.length - 12, 28, '#8c2236', 8) +
    Array.from({ length: ARROWS }, (_, i) => path(`M${26 + i * 48} 11l8 8l-8 8`, 'none', 'stroke="#ff8063" stroke-width="4"')).join('') +
    Array.from({ length: ROLLS }, (_, i) => oval(40 + i * 70, 42, 6, 6, '#ff5a3a') + oval(38 + i * 70, 40, 2, 2, '#ffe9bd')).join(''),
);

/**
 * The order matters here. The floor is painted after the kitchen opening because the cooks stand
 * 54 below the edge of the wall, and the floor has to hide their legs. The door follows the floor
 * since its mat lies on it, and the belt comes last, in front of the cooks and the opening.
 */
const ground = drawn(
  WIDTH,
  HEIGHT,
  wall +
    on(-365, 196, notice('今日', '不许剩饭')) +
    on(520, 190, lantern, 1.1) +
    on(620, 200, lantern, 1.1) +
    pass +
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, '#f3cfa4') +
    tiles +
    rect(0, FLOOR, WIDTH, 10, shade, 0, 'opacity=".14"') +
    on(-490, 114, door) +
    loading +
    belt,
);

// ——— furniture, each drawn around its foot

const stool = drawn(40, 34, g(20, 30, oval(0, 1, 18, 6, shade, 'opacity=".2"') + rect(-3, -20, 6, 20, wood) + rect(-17, -27, 34, 10, red, 5)));
/**
 * The foot lies at 56, 56 and the middle of the top 38 above it. The second explaining scene
 * places this picture by its corner and sets plates on it with numbers worked out from that, so a
 * change here moves the table away from its plates.
 */
const table = drawn(
  112,
  66,
  g(
    56,
    56,
    oval(4, 3, 46, 8, shade, 'opacity=".2"') +
      rect(-7, -32, 14, 32, wood, 3) +
      oval(0, 0, 22, 6, wood) +
      path('M-50-38C-48-14 48-14 50-38Z', red) +
      oval(0, -38, 50, 15, '#fff3dc') +
      oval(0, -39, 44, 12, '#fffaf0'),
  ),
);
/**
 * The bin for leftovers, with its foot at 38, 66. The food is drawn over the dark opening, and the
 * word comes last so that nothing covers it.
 */
const slops = drawn(
  76,
  76,
  g(
    38,
    66,
    oval(2, 0, 34, 8, shade, 'opacity=".2"') +
      path('M-30-56H30L24 0H-24Z', '#57a34a') +
      path('M10-56H30L24 0H8Z', '#3f8a3a') +
      oval(0, -56, 31, 8, '#2f6b2f') +
      oval(-6, -58, 12, 5, '#e8b07a') +
      oval(9, -58, 9, 4, '#d8643c') +
      text(0, -18, '剩菜', 17, '#f4fbe4'),
  ),
);
/** A robot that serves guests by itself, as long as the player pays for its electricity. */
const robot = drawn(
  60,
  128,
  g(
    30,
    118,
    oval(2, 0, 26, 7, shade, 'opacity=".2"') +
      rect(-22, -14, 44, 12, '#5a6b94', 6) +
      [-14, 14].map((x) => oval(x, -2, 5, 5, '#454263')).join('') +
      rect(-18, -62, 36, 50, dark('#dce6f2', 0.16), 9) +
      rect(-18, -62, 30, 50, '#f4f7fb', 9) +
      rect(-26, -40, 52, 6, '#ffb03a', 3) +
      rect(-26, -22, 52, 6, '#ffb03a', 3) +
      rect(-21, -96, 42, 32, '#f4f7fb', 13) +
      rect(-16, -91, 32, 21, '#33304a', 8) +
      line('M-9-79q3-5 6 0M3-79q3-5 6 0', '#7dffd0', 3) +
      line('M0-96V-106', '#8a98b8', 3) +
      oval(0, -108, 4.5, 4.5, '#e8492f') +
      path('M-14-64L0-58L14-64V-54L0-58L-14-54Z', '#e8492f'),
  ),
);
/** Draws a ring for a guest's patience. The game shows the part of it that is left. */
const ring = (color: string): Drawing => drawn(34, 34, `<circle cx="17" cy="17" r="13" fill="none" stroke="${color}" stroke-width="6"/>`);

// ——— the job explained in three pictures

/** Explains the job in three pictures, with the player's own figure. */
function explain(player: 'role' | 'role2'): Drawing {
  // Wall, skirting and floor are painted before the scene, in coordinates 240 wide that start anew
  // for each picture. The floor ends at 252.
  const indoors = (n: number, says: string, scene: string): string =>
    lesson(n, says, rect(0, 0, 240, 300, '#ffdcc0') + rect(0, 130, 240, 12, '#c8694a') + rect(0, 142, 240, 110, '#f3cfa4') + scene);
  // Inside this function the name means the small figure, not the function `waiter` further down.
  // The wardrobe is spread after the player's own look, so its clothes win while the remaining
  // features stay.
  const waiter = (x: number, pose: Pose, face: Face, side: 1 | -1 = 1): string =>
    g(x, 232, person({ ...cast[player], ...wardrobe.normal102 } as Look, pose, face), 0, `${0.56 * side} 0.56`);
  // The upper arms have opposite signs, so they stretch out to both sides and leave room for a
  // stack on each hand.
  const both: Pose = { armB: [92, 16], armF: [-92, -14], legF: [30, -10], legB: [-20, -40] };
  const strip = rect(0, 96, 240, 30, '#5b6c9c') + rect(0, 100, 240, 18, '#454263') + rect(0, 126, 240, 8, dark('#5b6c9c', 0.3));
  // The figure stands before the belt, and the stacks are added after it so that they lie over the
  // hands. They lean in opposite directions, away from the body.
  const taking =
    strip +
    [34, 100, 206].map((x, i) => g(x, 114, dishes[[5, 1, 3][i]!]!, 0, 1.1)).join('') +
    waiter(120, both, 'happy') +
    g(170, 156, pile([5, 1, 4], 1.4)) +
    g(70, 158, pile([2, 3], -1.4));
  // The bent legs and the negative lift make the figure sit. The guest must be drawn before the
  // table, which then hides the lap.
  const guest = (x: number, who: string, face: Face, side: 1 | -1): string =>
    g(x, 226, person(cast[who]!, { legF: [80, -78], legB: [72, -74], lift: -36, armF: [52, 50], armB: [58, 62] }, face), 0, `${0.42 * side} 0.42`);
  // The bubble shows dishes 5 and 1, both ticked, and the same two stand on the table, so the
  // picture tells of an order just fulfilled. The plates still in the waiter's hand are others.
  // The table's corner at 130, 168 puts its top at about 186, 186, where the stack is set.
  const serving =
    guest(152, 'p2', 'happy', 1) +
    g(130, 168, table.svg) +
    g(186, 188, pile([5, 1])) +
    rect(108, 62, 118, 40, '#fffaf0', 14) +
    path('M176 100L184 114L192 100Z', '#fffaf0') +
    g(126, 82, '<circle r="9" fill="none" stroke="#48a338" stroke-width="6"/>') +
    g(164, 92, dishes[5], 0, 0.8) +
    g(202, 92, dishes[1], 0, 0.8) +
    [176, 216].map((x) => oval(x, 68, 8, 8, '#48a338') + line(`M${x - 4} 68l3 3l5-6`, '#fff', 2.5)).join('') +
    waiter(62, { armB: [80, 30], armF: [-40, -20] }, 'smile') +
    g(114, 162, pile([3, 4], 1));
  // All plates here are number 0, the leftovers. The middle one of the three on the belt is 26
  // higher, and each is turned 8 further than the one before, as if they were tumbling.
  const returning =
    strip +
    [0, 0, 0].map((empty, i) => g(132 + 34 * i, 104 - 26 * (i % 2), dishes[empty]!, 8 * i, 0.9)).join('') +
    waiter(64, { armB: [70, 40], armF: [-30, -20] }, 'smile') +
    g(112, 178, pile([0, 0, 0, 0], 1.2));
  // The width holds three pictures of 240 and 32 for the gaps between them. Nothing here shifts
  // them sideways, so their places must come from the number given to `lesson`.
  return drawn(
    752,
    300,
    indoors(1, '点哪儿走哪儿, 去端菜', taking) + indoors(2, '菜打了勾, 端给这桌', serving) + indoors(3, '空盘送回, 才坐新客人', returning),
  );
}

/** Draws the player in an apron with both hands full, for the dialogs before and after the shift. */
function waiter(player: 'role' | 'role2'): Drawing {
  // The arms are held as in the first explaining picture, but the legs are closer together, for a
  // calmer stance.
  const pose: Pose = { armB: [92, 16], armF: [-92, -14], legF: [20, -10], legB: [-14, -30] };
  // Both stacks are added after the figure so that they cover the hands. They bend outward, to the
  // right with four plates and to the left with five, which keeps the face free.
  return drawn(
    170,
    196,
    g(85, 206, person({ ...cast[player], ...wardrobe.normal102 } as Look, pose, 'happy'), 0, 0.72) +
      g(138, 106, pile([5, 1, 3, 6], 1.4), 0, 0.86) +
      g(30, 108, pile([2, 4, 1, 2, 5], -1.2), 0, 0.86),
    [0, 0, 0, 14],
  );
}

/** Pictures of the restaurant, as `game/restaurant/<name>`. */
export default {
  ground,
  alarm,
  stool,
  table,
  slops,
  robot,
  ringGreen: ring('#48a338'),
  ringRed: ring('#e8492f'),
  ringBack: ring('#ecd6ab'),
  dish0: dish(0),
  dish1: dish(1),
  dish2: dish(2),
  dish3: dish(3),
  dish4: dish(4),
  dish5: dish(5),
  dish6: dish(6),
  waiter: waiter('role'),
  waiter2: waiter('role2'),
  explain: explain('role'),
  explain2: explain('role2'),
} satisfies Record<string, Drawing>;
