/*
 * Draws a hairdresser's room and the things in it as SVG strings, made once while the module
 * loads. `salon` is the whole background; mirror, chair, cape, tray and the others are separate
 * drawings that a view can lay over it in its own order. Inside a drawing the later parts cover
 * the earlier ones.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

/**
 * `FLOOR` is the y at which the wall ends. That leaves 178 for the floor, which the three rows of
 * tiles, 62 each, cover with 8 to spare.
 */
const [WIDTH, HEIGHT, FLOOR] = [1440, 576, 398] as const;
/**
 * The same colour is written out again in `loop`. Change both, or the scissors on the cape get
 * handles that don't match their blades.
 */
const LILAC = '#c79aec';

/** Draws a tuft of cut hair on the floor. */
const tuft = (x: number, y: number, turn: number, color = '#4a2f2a'): string => g(x, y, path('M-13 4Q-4-10 12-6Q2-2 9 4Q-2 2-13 4Z', color), turn);
const diploma = drawn(100, 82, rect(5, 7, 92, 72, C.shade, 4, 'opacity=".2"') + rect(2, 2, 92, 72, '#c98d5c', 4) + rect(8, 8, 80, 60, '#fffaf0', 2));
const salon = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, FLOOR, '#efe2f8') +
    Array.from({ length: 24 }, (_, i) => rect(i * 60, 0, 30, FLOOR, '#e9daf5')).join('') +
    rect(0, FLOOR - 74, WIDTH, 74, '#d9c2ea') +
    rect(0, FLOOR - 80, WIDTH, 8, '#fff6ff') +
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, '#f0dfe6') +
    Array.from({ length: 42 }, (_, i) => {
      // 14 tiles to a row: tile 17 is the fourth in row 1 and starts at x = 330, y = 460.
      const row = Math.floor(i / 14);
      // Tiles are 120 apart and 60 wide, and the middle row moves by 60, which makes the chequered
      // pattern. Starting at −90 lets that moved row still cover the left edge.
      return path(`M${(i % 14) * 120 - 90 + (row % 2) * 60} ${FLOOR + row * 62}h60l-14 62h-66Z`, '#e2c9d6');
    }).join('') +
    rect(0, FLOOR - 6, WIDTH, 8, '#b893cc') +
    [
      [330, 470, 10],
      [318, 512, 70],
      [566, 500, -20],
      [250, 520, 130],
      [690, 492, 40],
      [600, 536, 100],
    ]
      .map(([x, y, turn], i) => tuft(x! + 60, y!, turn!, ['#4a2f2a', '#6fd0b0', '#2f2a3d'][i % 3]))
      .join(''),
);

const bulb = (x: number, y: number): string => oval(x, y, 15, 15, '#ffe9a0', 'opacity=".45"') + oval(x, y, 6.5, 6.5, '#fff6c8');
/**
 * Size of the opening and width of the frame around it. The frame is one path with an inner
 * outline, and `evenodd` leaves the inside unpainted so that the face can be seen. The bulbs are
 * placed from these sizes too: the upper four run from 24 to 194.
 */
const [GLASS_W, GLASS_H, RIM] = [176, 168, 16] as const;
/** The frame of the mirror. The customer's face is drawn under it, so only the rim, the light on the glass and the bulbs are here. */
const mirror = drawn(
  GLASS_W + 2 * RIM + 10,
  GLASS_H + 2 * RIM + 10,
  path(
    `M${RIM + 6} 4H${GLASS_W + RIM + 4}Q${GLASS_W + 2 * RIM + 6} 4 ${GLASS_W + 2 * RIM + 6} ${RIM + 10}V${GLASS_H + RIM}Q${GLASS_W + 2 * RIM + 6} ${GLASS_H + 2 * RIM + 6} ${GLASS_W + RIM} ${GLASS_H + 2 * RIM + 6}H${RIM + 10}Q4 ${GLASS_H + 2 * RIM + 6} 4 ${GLASS_H + RIM}V${RIM + 10}Q4 4 ${RIM + 10} 4ZM${RIM + 5} ${RIM + 5}V${GLASS_H + RIM + 5}H${GLASS_W + RIM + 5}V${RIM + 5}Z`,
    LILAC,
    'fill-rule="evenodd"',
  ) +
    rect(RIM + 5, RIM + 5, GLASS_W, GLASS_H, 'none', 0, 'stroke="#a06ad0" stroke-width="3"') +
    path(`M${RIM + 8} ${GLASS_H * 0.7}L${GLASS_W * 0.56} ${RIM + 6}H${GLASS_W * 0.74}L${RIM + 8} ${GLASS_H * 0.98}Z`, '#ffffff', 'opacity=".26"') +
    [0, 1, 2, 3].map((i) => bulb(24 + (i * (GLASS_W - 6)) / 3, 13)).join('') +
    [1, 2].flatMap((i) => [bulb(13, 13 + (i * GLASS_H) / 2.4), bulb(GLASS_W + 2 * RIM - 3, 13 + (i * GLASS_H) / 2.4)]).join(''),
);

const PINK = '#e0668c';
/**
 * Painted from the floor up, with the armrests last, in front of the back. The shadow ends at 44 +
 * 226 = 270, exactly the height of the picture.
 */
const chair = drawn(
  260,
  270,
  g(
    126,
    44,
    oval(8, 214, 110, 12, C.shade, 'opacity=".2"') +
      rect(-9, 160, 18, 48, '#8a98b8', 4) +
      oval(0, 208, 66, 12, '#6b78a0') +
      oval(0, 204, 66, 11, '#a9b6cc') +
      rect(-94, 130, 188, 46, dark(PINK, 0.18), 20) +
      rect(-84, -30, 168, 180, PINK, 34) +
      rect(-70, -16, 140, 120, light(PINK, 0.2), 26) +
      rect(-118, 84, 38, 22, '#4a4268', 11) +
      rect(80, 84, 38, 22, '#4a4268', 11),
  ),
);
/**
 * Places of the scissors on the cape, measured from its neck. Each pair is turned 40 degrees
 * further than the one before, so the pattern doesn't look stamped.
 */
const CUT = [
  [-74, 130],
  [-36, 92],
  [14, 118],
  [66, 94],
  [80, 148],
  [-28, 152],
] as const;
const loop = 'fill="none" stroke="#c79aec" stroke-width="2.5"';
/** The cape around a customer. */
const cape = drawn(
  230,
  214,
  g(
    114,
    20,
    path('M-24-6C-64 8-96 70-108 158Q-110 176-92 180Q0 200 96 180Q112 176 108 158C98 70 66 8 28-6Z', '#fffaf4') +
      path('M10 190C62 188 96 182 104 176Q112 172 108 158C98 70 66 8 28-6C40 60 40 130 10 190Z', dark('#fffaf4', 0.1)) +
      line('M-52 52Q-62 110-60 176M-14 34Q-18 110-14 184M40 48Q56 110 54 178', dark('#fffaf4', 0.12), 4) +
      CUT.map(([x, y], i) =>
        g(x, y, line('M-5-6L6 7M6-6L-5 7', LILAC, 3) + `<circle cx="-6" cy="9" r="3" ${loop}/><circle cx="7" cy="9" r="3" ${loop}/>`, i * 40),
      ).join('') +
      path('M-30-8Q0 14 34-8L30-18Q0 0-26-18Z', '#a06ad0'),
  ),
);

/**
 * The darker plate lies 4 lower than the light one and 2 taller, so 6 of it shows below as the
 * tray's edge.
 */
const tray = drawn(
  366,
  90,
  rect(2, 10, 362, 78, C.shade, 20, 'opacity=".25"') +
    rect(2, 4, 362, 78, '#8794b4', 20) +
    rect(2, 0, 362, 76, '#dfe6f2', 20) +
    rect(12, 6, 342, 5, '#fff', 2.5),
);
/**
 * The dashed line is 3 inside the edge on all sides, so its stroke isn't cut off.
 */
const place = drawn(
  74,
  60,
  rect(0, 0, 74, 60, '#c3cde2', 12) + rect(3, 3, 68, 54, 'none', 10, 'stroke="#98a6c6" stroke-width="3" stroke-dasharray="8 7"'),
);

/** The barber's shop 剪刀手理发 from inside, as `game/hair/<name>`. */
export default { salon, mirror, chair, cape, diploma, tray, place } satisfies Record<string, Drawing>;
