/*
 * Builds the pictures for a game about moving house: things to carry, the flat, the lift, the
 * stairs, the street and some signs and lights. Small helpers return SVG strings, which are joined
 * in paint order, back to front, and then wrapped by drawn with a width and a height. Pieces that
 * must fit together take their sizes from shared constants: WIDE and GAP for the flat, FLIGHT for
 * the stairs, STREET for the house fronts. The pictures are made once, while the module loads, so
 * a constant must stand above the first picture that uses it.
 */
import { type BeastPart, beastParts, beasts, drawBeast, joints, standing } from '../animals/beasts';
import { bush, grass, lamp, pavement, road, tree } from '../gen/city';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { furniture } from '../scenes/furniture';

/**
 * A flat shadow at 20% opacity. Callers put it first in their string, so that the object is
 * painted over it.
 */
const shade = (x: number, y: number, rx: number, ry: number): string => oval(x, y, rx, ry, C.shade, 'opacity=".2"');

// ——— furniture at half size, standing on the lower edge

const FOOT = 6;
/**
 * Puts the origin of the svg in the middle, FOOT above the lower edge, so pieces are drawn upwards
 * with negative y. Width and height are final sizes, after scaling: the piano is 210 high, which
 * gives 105 and fits in 118 - 6 = 112.
 */
const thing = (width: number, height: number, svg: string, scale = 0.5): Drawing =>
  drawn(width, height, g(width / 2, height - FOOT, svg, 0, scale), [4, 4, 4, 4]);

/** Draws a closed carton. The word on it is added later. */
const carton = (c: string, more = ''): Drawing =>
  drawn(
    70,
    46,
    shade(36, 43, 34, 4) +
      rect(2, 4, 66, 40, dark(c, 0.26), 4) +
      rect(2, 2, 66, 40, c, 4) +
      rect(2, 2, 66, 8, light(c, 0.4), 4) +
      rect(29, 2, 12, 40, '#fff0d0', 0, 'opacity=".75"') +
      rect(10, 14, 50, 21, '#fffaf0', 3) +
      more,
  );
/**
 * The tie comes after the body, because its lower edge has to cover the top of the sack.
 */
const sack = drawn(
  66,
  52,
  shade(34, 48, 30, 4) +
    path('M8 46C-2 30 6 14 18 10Q33 4 48 10C60 14 68 30 58 46Q33 52 8 46Z', '#8fb4e0') +
    path('M46 9C62 16 66 32 58 46Q52 49 46 49C56 36 54 20 46 9Z', dark('#8fb4e0', 0.2)) +
    path('M22 12L17 2L27 7L33 1L39 7L49 2L44 12Q33 15 22 12Z', light('#8fb4e0', 0.4)) +
    rect(10, 20, 46, 20, '#fffaf0', 6),
);
/**
 * The black keys leave out i = 2, 6, 9 and 13, which gives groups of two and three as on a real
 * keyboard. The last one, i = 14, ends at x = 152, inside the white strip that ends at 164.
 */
const piano =
  shade(6, 2, 170, 12) +
  rect(-160, -210, 320, 210, '#4a3346', 10) +
  rect(-160, -210, 320, 22, '#6b4d66', 8) +
  rect(-176, -110, 352, 30, '#33222f', 6) +
  rect(-164, -104, 328, 18, '#fffaf0', 3) +
  Array.from({ length: 15 }, (_, i) => (i % 7 === 2 || i % 7 === 6 ? '' : rect(-152 + i * 21, -104, 10, 11, '#33222f', 2))).join('') +
  rect(-44, -182, 88, 52, '#f4e7c4', 4) +
  line('M-32-170H32M-32-160H32M-32-150H14', '#a8896a', 3) +
  rect(-150, -80, 20, 80, '#33222f', 4) +
  rect(130, -80, 20, 80, '#33222f', 4);
/**
 * Stays a plain string because it is used twice, at scale 0.5 as a thing to carry and at 0.56 in
 * the stairwell. The stairwell writes a word on the pale label, so moving the label means moving
 * that text too.
 */
const jar =
  shade(4, 2, 62, 9) +
  rect(-52, -130, 104, 130, '#a8583f', 36) +
  rect(-44, -124, 20, 100, light('#a8583f', 0.24), 10) +
  rect(-42, -152, 84, 28, '#6b4238', 12) +
  rect(-36, -92, 72, 46, '#f6ecd8', 6);
/**
 * The water starts 20 below the top of the glass. The pale strip comes last with opacity .4, so
 * that it lies over water and plants like a reflection.
 */
const fishTank =
  shade(6, 2, 112, 10) +
  rect(-104, -40, 208, 40, '#8a6a4c', 6) +
  rect(-100, -154, 200, 118, '#a8dcf2', 8) +
  rect(-100, -134, 200, 98, '#6fbfe6', 6) +
  oval(-40, -44, 46, 9, '#f0d8a0') +
  oval(44, -44, 50, 11, '#e6c88a') +
  path('M30-50Q20-84 36-104Q28-76 42-50Z', '#57a34a') +
  path('M46-50Q56-76 46-92Q62-74 58-50Z', '#79c25c') +
  path('M-62-86C-44-106-14-104-4-86C-14-68-44-68-62-86L-82-74V-98Z', '#ff8a3a') +
  oval(-18, -89, 5, 5, '#fffaf0') +
  oval(-17, -89, 2.6, 2.6, '#33222f') +
  oval(8, -110, 4, 4, '#ffffff', 'opacity=".8"') +
  oval(14, -124, 3, 3, '#ffffff', 'opacity=".8"') +
  rect(-90, -148, 12, 104, '#ffffff', 5, 'opacity=".4"');
/**
 * Each plank lies 17 higher, starts 5 further right and is 6 shorter than the one below, so the
 * right ends shift by only 1. The top plank, i = 3, runs from x = -85 to 93 at y = -71, just under
 * the upper end of the straps at -76.
 */
const boards =
  shade(4, 2, 110, 9) +
  [0, 1, 2, 3].map((i) => rect(-100 + i * 5, -20 - i * 17, 196 - i * 6, 15, i % 2 ? '#c98d5c' : '#dba672', 4)).join('') +
  rect(-54, -76, 10, 76, '#5a8ad0', 3) +
  rect(44, -76, 10, 76, '#5a8ad0', 3);
/**
 * The lighter strip shares its left edge with the lampshade, so both paths have to change
 * together. The top at -244 becomes 122 at half size and fits in the 128 above the foot.
 */
const floorLamp =
  shade(4, 2, 46, 8) +
  oval(0, -4, 34, 9, '#5b6c9c') +
  line('M0-6V-190', '#8a98b8', 8) +
  path('M-46-176L-26-244H26L46-176Z', '#ffd76a') +
  path('M-46-176L-26-244H-8L-22-176Z', light('#ffd76a', 0.5)) +
  line('M26-176v34', '#7a6070', 3) +
  oval(26, -140, 4, 4, '#e8492f');
/**
 * The glass is inset by 10 on all four sides of the frame, and its corner radius is smaller too,
 * 42 against 50, to keep the border even round the curves.
 */
const mirror =
  shade(4, 2, 62, 8) +
  rect(-54, -220, 108, 214, '#c98d5c', 50) +
  rect(-44, -210, 88, 194, '#cdeef8', 42) +
  path('M-30-60L24-180L38-150L-16-34Z', '#ffffff', 'opacity=".6"');
/**
 * Turns in degrees for the legs that are off their resting position. Parts that aren't listed get
 * 0.
 */
const swing: Partial<Record<BeastPart, number>> = { legBackB: 18, legFrontF: -14 };
/** The cat that sits on top of the things that the player carries. */
const cat = (() => {
  // The lookup happens while the module loads, so renaming this beast breaks the whole set of
  // pictures and not just the cat.
  const beast = beasts.catBlack!;
  // Both results are indexed by the same part names: art holds the markup of a part, at the point
  // where it is attached.
  const [art, at] = [drawBeast(beast), joints(beast)];
  // Parts are painted in the order of beastParts, so that order decides which leg is in front of
  // the body. Each part is moved to its joint and turns there.
  const body = beastParts.map((part) => g(at[part][0], at[part][1], art[part], swing[part] ?? 0)).join('');
  // The inner group lifts the body by its standing height, which brings the feet to y = 0, and the
  // outer one puts them at y = 48. The negative x scale mirrors the cat, so a positive swing looks
  // reversed in the picture.
  return drawn(60, 52, g(28, 48, g(0, -standing(beast), body), 0, '-0.36 0.36'), [6, 6, 6, 6]);
})();

// ——— the flat: floor, and the low wall towards the hall

const [WIDE, DEEP, WALL, GAP] = [1440, 380, 136, 116] as const;
/**
 * Each entry returns bare markup for the full WIDE by DEEP area. It becomes a Drawing only in the
 * export below.
 */
const floors: Record<string, (c: string) => string> = {
  // Nine rows of 44 make 396, a little more than DEEP, so no strip stays without boards. The short
  // joints are spread by arithmetic and not by chance: joint 9 is back in row 0 at 9 * 173 - 1440
  // = 117, so the floor looks the same on every load.
  planks: (c) =>
    rect(0, 0, WIDE, DEEP, c) +
    Array.from({ length: 9 }, (_, i) => rect(0, i * 44, WIDE, 3, dark(c, 0.14))).join('') +
    Array.from({ length: 46 }, (_, i) => rect((i * 173) % WIDE, (i % 9) * 44, 3, 44, dark(c, 0.14))).join(''),
  tiles: (c) =>
    rect(0, 0, WIDE, DEEP, c) +
    Array.from({ length: 7 }, (_, i) => rect(0, i * 58, WIDE, 3, dark(c, 0.1))).join('') +
    Array.from({ length: 19 }, (_, i) => line(`M${i * 96 - 140} ${DEEP}L${i * 78 + 18} 0`, dark(c, 0.1), 3)).join(''),
};
/** Places on the wall where pictures hung: the wallpaper hasn't faded there. */
const traces: readonly (readonly [x: number, y: number, w: number, h: number])[] = [
  [96, 30, 74, 54],
  [214, 22, 46, 62],
  [448, 34, 90, 50],
  [866, 24, 54, 66],
  [1010, 36, 112, 44],
  [1236, 26, 60, 60],
];
/**
 * Draws the wall in two pieces with a doorway between them, from x = 662 to 778. Nothing is
 * painted in the doorway, so whatever lies behind it shows through.
 */
function partition(c: string, trim: string, pattern: 'stripes' | 'dots' | 'plain'): Drawing {
  const [left, right] = [(WIDE - GAP) / 2, (WIDE + GAP) / 2];
  // Papers one piece of wall. The count is rounded down so that the pattern stays inside: 662 / 40
  // gives 16 stripes, the last ending at 626, and 662 / 22 gives 30 dots, the last centred at 652.
  // The top strip and the skirting come afterwards and cover the pattern's ends.
  const paper = (from: number, to: number) =>
    rect(from, 0, to - from, WALL, c) +
    (pattern === 'stripes'
      ? Array.from({ length: Math.floor((to - from) / 40) }, (_, i) => rect(from + 14 + i * 40, 8, 12, WALL - 26, light(c, 0.4))).join('')
      : '') +
    (pattern === 'dots'
      ? Array.from({ length: Math.floor((to - from) / 22) }, (_, i) => oval(from + 14 + i * 22, 28 + (i % 3) * 30, 4, 4, light(c, 0.5))).join('')
      : '') +
    rect(from, 0, to - from, 9, light(c, 0.6)) +
    rect(from, WALL - 16, to - from, 16, trim);
  // The traces lie over the pattern, and their places must keep clear of the doorway: the nearest
  // ones end at 538 and start at 866. The two door posts stand on the wall side of the opening, so
  // its full GAP stays free.
  return drawn(
    WIDE,
    WALL,
    paper(0, left) +
      paper(right, WIDE) +
      traces.map(([x, y, w, h]) => rect(x, y, w, h, light(c, 0.5), 3) + oval(x + w / 2, y - 4, 2.4, 2.4, '#7a6070')).join('') +
      [left - 12, right].map((x) => rect(x, 0, 12, WALL, trim) + rect(x, 0, 4, WALL, light(trim, 0.35))).join(''),
  );
}
/** Colours of the landing in front of the flat: white above, green below. */
const [PAINT, GREEN] = ['#f6ecd8', '#8cc2a2'] as const;
/**
 * As wide as the flat, so x positions match between the two. The two notices use the same words
 * and colours as those in the stairwell and end above the green paint, which starts at y = 116.
 */
const hall = drawn(
  WIDE,
  264,
  rect(0, 0, WIDE, 264, PAINT) +
    rect(0, 118, WIDE, 92, GREEN) +
    rect(0, 116, WIDE, 5, dark(GREEN, 0.22)) +
    rect(0, 208, WIDE, 56, '#cfc8bb') +
    rect(0, 208, WIDE, 5, '#a49e94') +
    g(636, 84, rect(-44, -17, 88, 34, '#ffe27a', 2) + text(0, 7, '通下水道', 18, C.tomatoDark), -4) +
    g(806, 72, rect(-36, -14, 72, 28, '#b9d8f4', 2) + text(0, 6, '开锁快', 17, C.plateDark), 4) +
    // The door to the stairs
    rect(1010, 26, 132, 184, dark(GREEN, 0.42), 4) +
    path('M1020 210V150H1046V166H1072V182H1098V198H1124V210Z', '#b8b2a8') +
    line('M1018 126L1134 196', '#d9824a', 7) +
    rect(1004, 20, 144, 10, dark(PAINT, 0.2), 3) +
    rect(1036, -2, 80, 24, '#2f8a4a', 5) +
    text(1076, 16, '楼 梯', 18, '#ffffff'),
);
/**
 * Exactly GAP wide, to fill the doorway of the partition. The path narrows from 76 at the bottom
 * to 24 at the horizon, which gives depth.
 */
const daylight = drawn(
  GAP,
  200,
  rect(0, 0, GAP, 200, '#bfe6f7') + rect(0, 96, GAP, 104, '#a4d86e') + path(`M20 200L46 96H70L96 200Z`, '#f1e1c6') + oval(92, 92, 26, 20, '#6fbf4f'),
);

// ——— the lift: frame and inside, two doors

const liftFrame = drawn(
  156,
  186,
  rect(0, 0, 156, 186, '#7d8cb8', 8) +
    rect(0, 0, 156, 6, '#a9b6d8', 4) +
    rect(14, 38, 128, 148, '#fff0c8') +
    rect(14, 38, 128, 10, '#ffffff') +
    line('M14 120H142', '#d8c79a', 4) +
    rect(40, 7, 76, 25, '#2a2342', 6),
);
/**
 * Two of these fill the opening of the frame, which is 128 by 148. Changing either size means
 * changing the other picture.
 */
const liftDoor = drawn(
  64,
  148,
  rect(0, 0, 64, 148, '#a9b6d8') +
    rect(0, 0, 8, 148, '#c4cee8') +
    rect(58, 0, 6, 148, '#8a98c0') +
    rect(16, 20, 32, 66, '#dff0f8', 4, 'opacity=".55"'),
);

// ——— the stairwell: a flight and the landing below it

const FLIGHT = { landing: 300, run: 370, rise: 210, steps: 10, above: 420, height: 940 } as const;
/**
 * Draws step i, counted from the top. The flight goes down to the right.
 */
const step = (i: number): string => {
  // With the present numbers a step is 37 wide and 21 high.
  const [w, h] = [FLIGHT.run / FLIGHT.steps, FLIGHT.rise / FLIGHT.steps];
  // The i + 1 is there because the landing itself is the level above step 0. Step 0 lies at y =
  // 441 and step 9 at 630, which is exactly above + rise.
  const [x, y] = [FLIGHT.landing + w * i, FLIGHT.above + h * (i + 1)];
  // Each block is 2 wider than its step, so no gap shows between neighbours, and 60 high, so it
  // reaches below the slope; the clip in the stairwell trims it. The narrow dark piece is the
  // riser up to the previous level.
  return rect(x, y, w + 2, 60, '#b8b2a8') + rect(x, y, w + 2, 8, '#ddd6c8') + rect(x, y - h, 5, h + 2, dark('#ddd6c8', 0.16));
};
/**
 * Shared by the stairwell and the exit, so that the wall below the landing has one colour in both.
 */
const under = dark(GREEN, 0.3);
/**
 * The landing is at the upper left, the flight falls to the right, and the space beneath is filled
 * with old things.
 */
const well = (() => {
  const { landing, run, rise, above, height } = FLIGHT;
  // The right edge is 670, and the foot of the flight is at y = 630.
  const [right, foot] = [landing + run, above + rise];
  // The things are prepared here but painted late. They stand around foot + 160, just below the
  // floor's upper edge at foot + 158, so they must come after the floor.
  const [name, things] = [
    (x: number, y: number, words: string, c: string, ink: string, turn: number) =>
      g(x, y, rect(-44, -17, 88, 34, c, 2) + text(0, 7, words, 18, ink), turn),
    [
      g(70, foot + 160, furniture.boxes!('', ''), 0, 0.5),
      g(196, foot + 160, jar + text(0, -60, '酸菜', 30, '#5c3510'), 0, 0.56),
      g(292, foot + 162, furniture.stool!('#d9824a', ''), 0, 0.6),
      line(`M350 ${foot + 160}L326 ${foot + 44}`, '#d9a86c', 6),
      path(`M338 ${foot + 162}H362L370 ${foot + 136}H334Z`, '#8fb4d8'),
    ],
  ];
  // The wall goes first, then window and notices, then the space under the stairs, then the steps.
  // The clip cuts the step blocks along a line from y = 448 at the landing to 660 at the right
  // edge, which turns their jagged undersides into one slope. Its id has to match the url that
  // refers to it. The lower floor and the old things follow, with the warning sign last.
  return drawn(
    right,
    height,
    rect(0, 0, right, height, PAINT) +
      path(`M0 ${above - 92}H${landing}L${right} ${foot - 92}V${height}H0Z`, GREEN) +
      line(`M0 ${above - 92}H${landing}L${right} ${foot - 92}`, dark(GREEN, 0.22), 5) +
      rect(404, 186, 128, 104, '#fffaf0', 6) +
      rect(413, 195, 110, 86, '#a8dcf2', 4) +
      oval(450, 270, 34, 16, '#8fcf7a') +
      oval(496, 274, 34, 20, '#7cc06a') +
      rect(465, 195, 6, 86, '#fffaf0') +
      rect(394, 286, 148, 10, dark(PAINT, 0.12), 4) +
      path('M413 290L523 290L660 540L520 520Z', '#fff3b8', 'opacity=".3"') +
      name(590, 262, '通下水道', '#ffe27a', C.tomatoDark, -5) +
      name(612, 312, '开锁快', '#b9d8f4', C.plateDark, 4) +
      line('M250 160l16 22l-8 18l16 20M640 120l-14 26l12 20', '#dccdb4', 4) +
      path(`M0 ${above + 26}H${landing - 6}L${right} ${foot + 30}V${height}H0Z`, under) +
      path(`M0 ${above + 26}H${landing - 6}L${right} ${foot + 30}V${foot + 44}L${landing - 12} ${above + 42}H0Z`, dark(GREEN, 0.44)) +
      rect(0, above, landing, 8, '#ddd6c8') +
      rect(0, above + 8, landing, 20, '#b8b2a8') +
      `<clipPath id="underTheSteps"><path d="M${landing - 4} 0H${right}V${foot + 30}L${landing - 4} ${above + 28}Z"/></clipPath><g clip-path="url(#underTheSteps)">${Array.from({ length: FLIGHT.steps }, (_, i) => step(i)).join('')}</g>` +
      // Old things under the stairs
      line(`M150 ${above + 42}V${above + 86}`, '#4a5f66', 4) +
      oval(150, above + 98, 12, 14, '#ffe9a8') +
      oval(150, above + 112, 84, 64, '#fff3b0', 'opacity=".14"') +
      rect(0, foot + 158, right, height - foot - 158, dark(GREEN, 0.46)) +
      things.join('') +
      g(
        476,
        foot + 108,
        rect(-68, -26, 132, 46, '#fffaf0', 5) +
          rect(-64, -22, 124, 38, 'none', 3, `stroke="${C.tomato}" stroke-width="2.5"`) +
          text(-2, 6, '请勿堆放', 25, C.tomato),
        -3,
      ),
  );
})();
/**
 * The handrail is a picture of its own, with the same run and rise as the flight, so it can be
 * laid over the steps.
 */
const rail = (() => {
  const { run, rise, steps } = FLIGHT;
  // The level of the landing within this picture, and so the room above it for the rail.
  const high = 52;
  const posts = Array.from({ length: 6 }, (_, i) => {
    // Posts stand 1.92 steps apart and not 2, because the sixth has to fit: it lands at x = 367,
    // inside the run of 370, while 2 would put it at 382. The 0.6 sets the feet a little below the
    // edge of the step.
    const [x, y] = [12 + (run / steps) * i * 1.92, high + (rise / steps) * (i * 1.92 + 0.6)];
    return line(`M${x} ${y}V${y - high + 6}`, '#5b6c9c', 5);
  }).join('');
  // Runs close to the tops of the posts: the first post ends at about y = 19 and the last at about
  // 220.
  const d = `M6 14L${run - 2} ${rise + 8}`;
  // The rail covers the post tops. The same line is drawn twice, 11 wide in dark and 7 wide in
  // light, which leaves an edge of 2 on both sides.
  return drawn(run, rise + high + 12, posts + line(d, dark('#c8703a', 0.3), 11) + line(d, '#d9824a', 7));
})();
/**
 * The floor at y = 420 and the green paint from 328 match the landing in the stairwell, because
 * both pictures use FLIGHT. The letterboxes end at x = 198, clear of the door frame at 248.
 */
const exit = drawn(
  560,
  FLIGHT.height,
  rect(0, 0, 560, FLIGHT.height, PAINT) +
    rect(0, FLIGHT.above - 92, 560, 700, GREEN) +
    rect(0, FLIGHT.above - 94, 560, 5, dark(GREEN, 0.22)) +
    rect(0, FLIGHT.above, 560, 8, '#ddd6c8') +
    rect(0, FLIGHT.above + 8, 560, 90, '#b8b2a8') +
    rect(0, FLIGHT.above + 98, 560, 500, under) +
    // The way out to the street
    rect(248, FLIGHT.above - 178, 122, 178, '#fff3dc', 5) +
    rect(258, FLIGHT.above - 168, 102, 168, '#bfe6f7') +
    rect(258, FLIGHT.above - 60, 102, 60, '#f1e1c6') +
    oval(334, FLIGHT.above - 70, 30, 22, '#6fbf4f') +
    rect(270, FLIGHT.above - 212, 78, 25, '#2f8a4a', 5) +
    text(309, FLIGHT.above - 193, '出 口', 18, '#ffffff') +
    // Letterboxes, with letters to people who have moved out
    [0, 1, 2]
      .flatMap((r) =>
        [0, 1, 2, 3].map(
          (c) =>
            rect(50 + c * 38, FLIGHT.above - 168 + r * 30, 34, 26, '#5b8f78', 3) +
            rect(57 + c * 38, FLIGHT.above - 162 + r * 30, 20, 4, '#33463e', 2),
        ),
      )
      .join('') +
    path(`M112 ${FLIGHT.above - 176}l26 6l-4 14l-26-6Z`, '#fffaf0'),
);
/**
 * Has the same size and frame as the open door, so one can replace the other without a jump. The
 * sign is turned by 180 because 福 is traditionally hung upside down.
 */
const doorClose = drawn(
  84,
  150,
  rect(0, 0, 84, 150, '#fff3dc', 5) +
    rect(8, 8, 68, 142, '#c8533a') +
    rect(16, 18, 52, 52, dark('#c8533a', 0.14), 3) +
    rect(16, 82, 52, 56, dark('#c8533a', 0.14), 3) +
    g(42, 46, rect(-15, -15, 30, 30, '#e8492f', 2) + text(0, 8, '福', 22, '#ffe9a0'), 180) +
    oval(68, 80, 4, 4, '#ffe08a'),
);
/**
 * The leaf is seen at an angle: its free edge is 126 high, against 142 at the hinge.
 */
const doorOpen = drawn(
  84,
  150,
  rect(0, 0, 84, 150, '#fff3dc', 5) +
    rect(8, 8, 68, 142, '#ffe2a0') +
    rect(8, 112, 68, 38, '#d0a070') +
    path('M8 8L26 18V144L8 150Z', '#c8533a') +
    rect(20, 76, 4, 9, '#ffe08a', 2),
);

// ——— the street in front of the house

const STREET = { width: 1640, height: 640, foot: 300 } as const;
/**
 * Draws a whole street scene; the houses differ only in wall colour, trim colour and number.
 */
function front(wall: string, trim: string, number: string): Drawing {
  const { width, height, foot } = STREET;
  // The index picks what hangs below the window: 0 laundry, 1 flowers, 2 a box with a fan, then
  // again from the start. With an index of 0 or more, i % 3 stays within the list.
  const window = (x: number, y: number, i: number): string =>
    rect(x, y, 70, 62, light(wall, 0.7), 4) +
    rect(x + 5, y + 5, 60, 52, '#a8d8ee', 2) +
    path(`M${x + 14} ${y + 57}L${x + 34} ${y + 5}H${x + 48}L${x + 28} ${y + 57}Z`, '#ffffff', 'opacity=".4"') +
    rect(x - 6, y + 62, 82, 6, dark(wall, 0.2), 2) +
    [
      line(`M${x - 6} ${y + 76}H${x + 76}`, '#8a7a9a', 2) +
        rect(x, y + 76, 18, 22, '#ff8fa8', 2) +
        rect(x + 24, y + 76, 15, 18, '#ffffff', 2) +
        rect(x + 46, y + 76, 20, 24, '#7cc0e8', 2),
      [6, 22, 38, 54].map((dx, k) => oval(x + dx, y + 61, 9, 8, k % 2 ? '#5fb04e' : '#79c25c')).join('') +
        oval(x + 14, y + 56, 4, 4, '#ff6f7d') +
        oval(x + 46, y + 56, 4, 4, '#ffd23f'),
      rect(x + 10, y + 70, 48, 28, '#e9e4ee', 4) + oval(x + 26, y + 84, 10, 10, '#b9b3c8'),
    ][i % 3]!;
  // Left edges of the window columns. The gap between 280 and 520 is for the door, whose canopy
  // reaches from 370 to 510; a sill sticks out by 6 on both sides, so a column at 520 starts at
  // 514.
  const bays = [160, 280, 520, 640, 900, 1020, 1140];
  // The lower windows use i + 1, so that a window never has the same decoration as the one above
  // it. Pavement and road fill the rest exactly: 300 + 262 = 562 and 562 + 78 = 640. The dashed
  // frame, x 712 to 992 and y 432 to 530, lies wholly on the pavement.
  return drawn(
    width,
    height,
    rect(0, 0, width, foot, '#bfe6f7') +
      grass(0, 220, width, 90, 3) +
      rect(90, 0, 1160, foot, wall) +
      rect(1230, 0, 20, foot, dark(wall, 0.16)) +
      rect(90, foot - 18, 1160, 18, dark(wall, 0.24)) +
      bays.map((x, i) => window(x, 18, i) + window(x, 158, i + 1)).join('') +
      // The door, one step above the street. The clock of the job never covers its number
      rect(386, 108, 108, 192, trim, 6) +
      rect(396, 118, 88, 182, dark(trim, 0.4), 3) +
      rect(439, 118, 2, 182, trim) +
      rect(370, 96, 140, 14, light(trim, 0.3), 5) +
      rect(406, 196, 68, 28, C.plate, 7) +
      text(440, 217, number, 20, '#ffffff') +
      rect(378, 292, 124, 12, '#cfc8bb', 3) +
      pavement(0, foot, width, 262, 'b', 7) +
      road(0, 562, width, 78, 5) +
      g(1330, 312, tree(3), 0, 1.1) +
      g(1480, 306, bush()) +
      g(40, 310, tree(5), 0, 0.9) +
      g(1560, 316, lamp()) +
      // The place in the street where the player puts the things down
      `<path d="M712 432H992V530H712Z" fill="none" stroke="${C.sun}" stroke-width="6" stroke-dasharray="26 14" opacity=".9"/>` +
      text(852, 520, '放 这 儿', 24, '#dd9322', 'opacity=".8"'),
  );
}
const bell = drawn(
  34,
  58,
  rect(0, 0, 34, 58, '#5b6c9c', 6) +
    rect(3, 3, 28, 52, '#c4cee8', 4) +
    [0, 1, 2].map((i) => oval(17, 14 + i * 15, 5, 5, i === 1 ? '#ffc53a' : '#5b6c9c')).join(''),
);
/**
 * The axle is 26 above the ground line and the tyre has radius 27, so the wheel sinks in by 1 and
 * doesn't seem to float.
 */
const wheel = (x: number): string => oval(x, -26, 27, 27, '#45405f') + oval(x, -26, 16, 16, '#dcdbe6') + oval(x, -26, 5, 5, '#6d6890');
/**
 * The wheels come last, to cover the chassis. The two boxes in the open back have the colours of
 * carton1 and carton2.
 */
const truck = drawn(
  350,
  200,
  g(
    160,
    194,
    shade(10, 0, 178, 12) +
      rect(-150, -180, 234, 150, '#4fae7a', 8) +
      rect(-150, -180, 234, 16, light('#4fae7a', 0.4), 8) +
      rect(-150, -172, 40, 134, '#2a4a40', 4) +
      rect(-146, -74, 32, 36, '#d9a86c', 3) +
      rect(-142, -108, 26, 32, '#e0b47c', 3) +
      path('M-150-38L-184-4H-174L-140-38Z', '#8a98b8') +
      path('M90-140H134Q150-140 156-124L172-84V-30H90Z', '#fff0c8') +
      path('M104-128H132Q140-128 144-118L156-86H104Z', '#a8d8ee') +
      rect(90, -44, 84, 16, dark('#fff0c8', 0.16), 4) +
      oval(168, -60, 7, 9, '#ffe27a') +
      rect(-154, -36, 330, 12, '#5b6c9c', 4) +
      text(-8, -104, '稳稳搬家', 38, '#ffffff') +
      text(-8, -72, '东西稳，人不一定', 17, '#e4ffe8') +
      wheel(-78) +
      wheel(126),
  ),
  [26, 4, 4, 8],
);
/**
 * The wheels touch y = 70, the middle of the shadow.
 */
const cart = drawn(
  150,
  74,
  shade(74, 70, 66, 5) +
    rect(14, 44, 112, 9, '#5a8ad0', 4) +
    line('M124 46L142 6', '#8a98b8', 6) +
    line('M136 6H148', '#e8492f', 7) +
    oval(34, 60, 10, 10, '#45405f') +
    oval(106, 60, 10, 10, '#45405f'),
);
const spotlight = drawn(
  130,
  44,
  oval(65, 22, 63, 20, '#ffe27a', 'opacity=".45"') + oval(65, 22, 46, 14, '#fff6c8', 'opacity=".7"') + path('M65 8L84 22H73V33H57V22H46Z', '#dd9322'),
);

/** The light under a thing in the flat, which shows whether the player may take it. White, because the game gives it a colour. */
const glow = drawn(120, 34, oval(60, 17, 58, 15, '#ffffff', 'opacity=".75"') + oval(60, 17, 44, 10, '#ffffff'));
/**
 * Twelve rays at 30 degrees make a full circle. They start at 44, inside the disc of radius 50, so
 * no gap shows, and end at 63, within the half width of 65.
 */
const rays = drawn(
  130,
  130,
  g(
    65,
    65,
    oval(0, 0, 50, 50, '#ffe27a', 'opacity=".55"') +
      Array.from({ length: 12 }, (_, i) => g(0, 0, path('M-6-44L0-63L6-44Z', '#ffd23f'), i * 30)).join(''),
  ),
);

/** Draws a line of the bill. It looks like a carton, with tape at both ends. */
const frame = (edge: string, face: string): Drawing =>
  drawn(
    400,
    68,
    rect(0, 0, 400, 68, edge, 16) + rect(3, 3, 394, 60, face, 13) + [12, 372].map((x) => rect(x, 3, 16, 60, '#ffffff', 0, 'opacity=".5"')).join(''),
  );

/**
 * Pairs of wall and floor. The wall is already a Drawing, while the floor is still markup, so the
 * order within a pair matters to the export.
 */
const rooms = {
  cream: [partition('#f3d9a8', '#c98d5c', 'stripes'), floors.planks!('#dba672')],
  mint: [partition('#a9dccf', '#fffaf0', 'dots'), floors.tiles!('#f1e6d2')],
  rose: [partition('#f4b8b0', '#fffaf0', 'plain'), floors.planks!('#c98d5c')],
  blue: [partition('#b9cdf0', '#5a74c4', 'stripes'), floors.tiles!('#e4e2ee')],
  violet: [partition('#c8b8e8', '#7a5ab0', 'dots'), floors.planks!('#b98a66')],
} as const;

/**
 * The names of the rooms are put together here: cream becomes creamWall and creamFloor, so a
 * search for the full name won't find it. A furniture name that doesn't exist would throw while
 * the module loads.
 */
export default {
  carton1: carton('#d9a86c'),
  carton2: carton('#e0b47c'),
  carton3: carton('#d9a86c', path('M46 18l4 8h-8Z', C.tomato) + rect(2, 36, 66, 6, C.tomato, 2, 'opacity=".8"')),
  sack,
  boards: thing(116, 50, boards),
  chair: thing(72, 92, furniture.chair!('#e0a060', '')),
  lamp: thing(60, 134, floorLamp),
  plant: thing(84, 100, furniture.plant!('#6fb6e8', '')),
  tv: thing(130, 104, furniture.tv!('#a8683a', '')),
  vase: thing(70, 112, furniture.vase!('', '')),
  sofa: thing(200, 84, furniture.sofa!('#e8885a', '')),
  piano: thing(190, 118, piano),
  wardrobe: thing(140, 160, furniture.wardrobe!('#c98d5c', '')),
  bed: thing(190, 70, furniture.bed!('#8fb4e0', '')),
  shelf: thing(150, 160, furniture.books!('#c98d5c', '')),
  fridge: thing(88, 142, furniture.fridge!('#e4f0f4', '')),
  bedside: thing(76, 62, furniture.bedside!('#c98d5c', '')),
  desk: thing(170, 110, furniture.table!('#dba672', '')),
  mirror: thing(70, 122, mirror),
  jar: thing(64, 86, jar),
  fishTank: thing(122, 92, fishTank),
  carpet: drawn(176, 46, oval(88, 23, 86, 21, '#c8503a') + oval(88, 23, 70, 16, '#ffd98a') + oval(88, 23, 52, 11, '#c8503a')),
  carpetRolled: drawn(
    96,
    34,
    shade(48, 31, 44, 4) +
      rect(4, 6, 86, 24, '#c8503a', 12) +
      rect(4, 6, 86, 8, light('#c8503a', 0.3), 6) +
      oval(86, 18, 8, 12, '#ffd98a') +
      oval(86, 18, 4, 7, '#c8503a'),
  ),
  cat,
  cart,

  hall,
  daylight,
  ...Object.fromEntries(
    Object.entries(rooms).flatMap(([name, [wall, floor]]) => [
      [`${name}Wall`, wall],
      [`${name}Floor`, drawn(WIDE, DEEP, floor)],
    ]),
  ),
  liftFrame,
  liftDoor,
  well,
  rail,
  exit,
  doorClose,
  doorOpen,
  brick: front('#f4c7a0', '#b8603a', '3栋'),
  plaster: front('#b9cdf0', '#3f5a9c', '7栋'),
  garden: front('#f7dfa4', '#3f8f6a', '2栋'),
  bell,
  truck,
  spotlight,
  glow,
  rays,
  frameOwn: frame('#e9b43a', '#ffedb0'),
  frameMate: frame('#d9c6a0', '#fbeed2'),
} satisfies Record<string, Drawing>;
