/*
 * Builds the pictures of a journey while the module loads: wide scenes, and smaller pieces such as
 * a table, a house and a tower. The scenes combine ready parts from `upriver`, furniture and
 * umbrellas with shapes drawn here, joined from the farthest to the nearest. Pictures that use
 * those parts begin with `defs`. A missing chair is simply left out of its scene, but a missing
 * bed or clock tower makes the module fail to load.
 */
import { g, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { furniture } from '../scenes/furniture';
import { props } from '../scenes/props';
import { bed, boatTree, defs, farmhouse, glow, HEIGHT, land, rainFlower, shed, signpost, sky, sofaWithDuck, WIDTH } from '../scenes/upriver';
import { icon } from '../things/emoji';
import { umbrella } from '../things/keepsakes';

/**
 * The rooms place their windows and furniture relative to this, so these stay centred if the
 * scenes get another width.
 */
const MIDDLE = WIDTH / 2;
/**
 * A veil that darkens a scene towards its borders. It is clear up to 45% of the gradient's radius
 * and reaches an opacity of 0.6 at the end. Add it last, as `emptyChair` does, because it only
 * darkens what is already painted. It carries its own gradient, so it doesn't depend on `defs`.
 */
const edge =
  '<radialGradient id="edge" cx=".5" cy=".46" r=".72"><stop offset=".45" stop-color="#3b2a6b" stop-opacity="0"/>' +
  '<stop offset="1" stop-color="#2b1a5b" stop-opacity=".6"/></radialGradient>' +
  rect(0, 0, WIDTH, HEIGHT, 'url(#edge)');

/** The room of 雨烟, a girlfriend, after she has left: her chair, and leaflets that she didn't hand out. */
const emptyChair = drawn(
  WIDTH,
  HEIGHT,
  defs +
    rect(0, 0, WIDTH, 410, '#5a5594') +
    many(16, (i) => rect(i * 92, 0, 42, 410, '#625da0')) +
    rect(0, 400, WIDTH, 180, '#443f78') +
    rect(0, 396, WIDTH, 8, '#7a75b8') +
    rect(MIDDLE - 130, 60, 260, 216, '#8a84c4', 10) +
    rect(MIDDLE - 116, 74, 232, 188, '#2f3770', 6) +
    many(34, (i) => line(`M${MIDDLE - 112 + ((i * 67) % 226)} ${80 + ((i * 41) % 160)}l-5 17`, '#a8b4e8', 2.4, 'opacity=".7"')) +
    rect(MIDDLE - 4, 74, 8, 188, '#8a84c4') +
    g(MIDDLE + 250, 452, furniture.chair?.('#7a6aa8', '') ?? '', 0, 0.9) +
    many(7, (i) =>
      g(MIDDLE + 190 + i * 22, 466 + (i % 3) * 12, rect(-16, -11, 32, 22, '#e8e4f8', 2) + rect(-11, -6, 20, 3, '#a8a0d0'), i * 31 - 70),
    ) +
    g(MIDDLE + 330, 462, umbrella('#38a8a0', false), -14, 0.9) +
    glow(MIDDLE + 250, 380, 250, 190, 0.5) +
    edge,
);

/** The shelter in which 雨烟's parents live until they have a house again. */
const shelter = drawn(
  WIDTH,
  HEIGHT,
  defs +
    sky(0.2) +
    land +
    [
      ['#e0e8f0', 190],
      ['#d4e4da', 540],
      ['#e8e0d4', 900],
      ['#dce0ee', 1250],
    ]
      .map(([color, x], i) => g(Number(x), 330 + (i % 2) * 12, shed(String(color))))
      .join('') +
    line('M330 226Q460 258 560 222', '#8a5a3c', 3) +
    many(4, (i) => rect(356 + i * 46, 236 + (i % 2) * 6, 32, 40, ['#e88aa8', '#6fb6e8', '#ffd98a', '#8fd0c0'][i]!, 4)) +
    g(1080, 372, umbrella('#ffb03a'), 8, 0.5) +
    bed(700, 392, (x, y, size) => rainFlower(x, y, size * 0.6)),
);
/**
 * Three cups stand on the table, and the one with index 1 differs in colour. The steam is drawn
 * around x = 110, the place of that cup, so it must move along if the cup does.
 */
const table = drawn(
  220,
  130,
  oval(112, 116, 104, 12, C.shade, 'opacity=".2"') +
    rect(30, 56, 14, 62, '#8a5a3c', 4) +
    rect(176, 56, 14, 62, '#8a5a3c', 4) +
    rect(10, 44, 200, 20, '#c98d5c', 8) +
    rect(10, 42, 200, 12, '#dca878', 6) +
    [44, 110, 176]
      .map((x, i) => g(x, 44, path('M-13-20H13L10 0H-10Z', i === 1 ? '#7fd0c4' : '#f4f0e8') + oval(0, -20, 13, 4, i === 1 ? '#b8ece4' : '#dcd4c4')))
      .join('') +
    line('M106 16Q100 8 107 0M114 16Q108 8 115 0', '#ffffff', 4, 'opacity=".8"'),
);

/**
 * The pale road and the brown track share the border from (640, 392) through (760, 470) and (900,
 * 500) to (860, 576). Move these points in both paths, or a gap opens between them. The farmhouse
 * is painted before `land`, so the land covers whatever part of it they have in common.
 */
const edgeOfTheRoad = drawn(
  WIDTH,
  HEIGHT,
  defs +
    sky(0.3) +
    g(1120, 176, farmhouse, 0, 0.5) +
    land +
    path('M0 380C260 366 460 380 640 392L760 470L900 500L860 576H0Z', '#f3dcb0') +
    path('M640 392L700 430L760 470L900 500L860 576H960L1010 500L820 440L720 386Z', '#a8844c') +
    g(420, 360, signpost) +
    g(1180, 420, boatTree, 0, 0.9) +
    g(980, 520, sofaWithDuck),
);

/** A house on a hill, with a light on. */
const hill = drawn(
  WIDTH,
  HEIGHT,
  defs +
    sky(0.9) +
    land +
    path('M560 576C620 470 700 420 860 396H930C800 440 760 500 760 576Z', '#f3dcb0') +
    bed(600, 470, rainFlower) +
    bed(1180, 470, rainFlower),
);
/**
 * The origin of the group is the middle of the house at ground level, so heights are negative. The
 * windows are centred at x = -112 and x = 100, and the two glows repeat these numbers: move them
 * together. The lines on the roof grow shorter by 8 at both ends for every 18 they rise, from 380
 * wide at the bottom to 300 at the top, which keeps them within its slanting sides.
 */
const house = drawn(
  480,
  400,
  defs +
    g(
      240,
      380,
      oval(8, 4, 210, 20, C.shade, 'opacity=".2"') +
        rect(-180, -196, 360, 200, '#e0c09a', 6) +
        rect(130, -196, 50, 200, '#c8a47c', 6) +
        path('M-214-182L-150-300H150L214-182Z', '#7a4a44') +
        path('M60-300H150L214-182H110Z', '#65393a') +
        many(6, (i) => line(`M${-190 + i * 8} ${-196 - i * 18}H${190 - i * 8}`, '#8f5a50', 4)) +
        rect(-40, -140, 80, 144, '#6b4038', 6) +
        oval(24, -66, 5, 5, C.sun) +
        [-112, 100].map((x) => rect(x - 34, -140, 68, 62, '#fff0a8', 5) + line(`M${x}-140V-78M${x - 34}-109H${x + 34}`, '#b5774a', 5)).join('') +
        path('M82-290V-340H112V-290Z', '#6b4038') +
        line('M97-344Q84-362 99-374', '#fff0dc', 7, 'opacity=".8"') +
        glow(-112, -100, 110, 90, 0.7) +
        glow(100, -100, 110, 90, 0.7) +
        rect(-60, 0, 120, 8, '#c98d5c', 4) +
        g(-176, 0, umbrella('#38a8a0', false), 12, 0.7),
    ),
);
/** The inside of the house on the hill, where 雨烟 has lain in bed for a long time. */
const inside = drawn(
  WIDTH,
  HEIGHT,
  defs +
    rect(0, 0, WIDTH, 400, '#e8c49a') +
    many(16, (i) => rect(i * 94, 0, 4, 400, '#d8b088')) +
    rect(0, 392, WIDTH, 184, '#a87850') +
    rect(0, 388, WIDTH, 8, '#c99468') +
    [430, 470, 520].map((y) => rect(0, y, WIDTH, 3, '#94683f')).join('') +
    rect(MIDDLE - 60, 70, 190, 150, '#8a5a3c', 8) +
    rect(MIDDLE - 48, 82, 166, 126, '#ffb48a', 4) +
    oval(MIDDLE + 40, 160, 30, 30, '#fff0b0') +
    rect(MIDDLE + 31, 82, 7, 126, '#8a5a3c') +
    g(MIDDLE + 300, 418, furniture.bed!('#5fa39a', ''), 0, 1) +
    g(MIDDLE - 380, 396, rect(-66, -200, 132, 204, '#6b4038', 8) + rect(-54, -188, 108, 192, '#ffdcae', 4)) +
    g(MIDDLE - 190, 400, rect(-50, -70, 100, 74, '#8f8ca8', 8) + icon('pot-of-food', -30, -122, 60)) +
    line(`M${MIDDLE + 160} 60Q${MIDDLE + 330} 110 ${MIDDLE + 500} 58`, '#8a5a3c', 3) +
    [0, 1, 2, 3]
      .map((i) => g(MIDDLE + 210 + i * 78, 88 + (i % 2) * 10, umbrella(['#ff8fa8', '#ffb03a', '#6fb6e8', '#8a5ac0'][i]!, false), 176, 0.62))
      .join('') +
    glow(MIDDLE + 40, 200, 420, 250, 0.5),
);

// ——— the way home: road, fields and the town's sign

const ROAD = 1280;
/**
 * One generator with a fixed seed serves the tufts of grass in `fields`. Each tuft takes two
 * numbers, so another call made before or between them would move the tufts that follow.
 */
const random = rng(5);
/**
 * Copies can be set side by side along the road. The hills begin and end at the same heights, 300
 * and 330, and the ten lane marks are 128 apart, which adds up to 1280. The last mark ends at 1242
 * and the next copy's first starts at 1300, the same gap of 58 as between the others.
 */
const fields = drawn(
  ROAD,
  HEIGHT,
  '<linearGradient id="noon" x2="0" y2="1"><stop offset="0" stop-color="#8fd2f0"/><stop offset="1" stop-color="#ffe9c4"/></linearGradient>' +
    rect(0, 0, ROAD, 330, 'url(#noon)') +
    path('M0 300Q160 236 330 288T700 270T1010 292T1280 300V400H0Z', '#a9cf7a') +
    path('M0 330Q220 300 420 336T860 322T1280 330V400H0Z', '#bfdc74') +
    rect(0, 380, ROAD, 200, '#a4d86e') +
    rect(0, 410, ROAD, 12, '#e6d3ae') +
    rect(0, 420, ROAD, 96, '#8a84a0') +
    many(10, (i) => rect(20 + i * 128, 464, 70, 7, '#fff3d6', 4)) +
    rect(0, 514, ROAD, 12, '#e6d3ae') +
    many(40, () => {
      // Roots lie between x = 20 and x = 1260. The blades reach at most 6 to the left and 8 to the
      // right, so no tuft is cut at a seam.
      const [x, y] = [20 + random() * 1240, 532 + random() * 40];
      // After each of the first two blades the path jumps back to the root, so the three blades
      // grow from one point. Whole numbers keep the string short.
      return line(`M${x.toFixed(0)} ${y.toFixed(0)}l-6-12m6 12l1-16m-1 16l8-11`, '#7fb94e', 3);
    }) +
    [160, 470, 820, 1130].map((x, i) => rect(x - 40, 356, 80, 8, '#c4a468', 4) + g(x, 352, rainFlower(0, 0, i % 2 ? 0.7 : 0.5))).join(''),
);
/** The clock tower, the first thing that is seen of the town on the way home. */
const tower = drawn(180, 330, g(90, 324, props['clock tower']!(150, 300, { sign: '永兴钟楼', look: 'clock tower' })));
/**
 * The white disc is 6 larger in radius than the red one, which leaves a ring that sets the mark
 * off from any background.
 */
const mark = drawn(120, 130, oval(60, 66, 46, 46, '#fff') + oval(60, 66, 40, 40, C.tomato) + text(60, 88, '！', 60, '#fff'));

/**
 * `satisfies` checks that the values are drawings but keeps the exact names in the type, so a
 * misspelt name is still an error for users of this object.
 */
export default { emptyChair, shelter, table, edgeOfTheRoad, hill, house, inside, fields, tower, mark } satisfies Record<string, Drawing>;
