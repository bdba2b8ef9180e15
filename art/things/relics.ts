/*
 * Builds the pictures of old relics as SVG strings while the module loads and collects them in a
 * record keyed by icon name. A drawing is a chain of shape strings joined with +, and since SVG
 * paints in document order, later parts cover earlier ones. The colours and small helpers are
 * constants that the record reads at once, so they have to stand above it. The large clay figure
 * is exported at full size and also shrunk into one of the icons.
 */
import { type Look, person } from '../gen/person';
import { dark, g, light, line, oval, path, rect } from './shapes';

/**
 * Base tone of the pottery. Darker and lighter parts are mixed from it, such as the inside of the
 * bowl with dark(CLAY, 0.22), so a change here carries through. Some neighbouring tones are
 * written out, such as the dog's head in #d69a6c, and have to be adjusted by hand.
 */
const CLAY = '#c9885a';
/**
 * Base tone of the bronze relics, a green rather than a brown. A coin is a disc of radius 4.1 in a
 * darker mix under one of 3.3 in a lighter mix, which leaves a rim 0.8 wide.
 */
const BRONZE = '#6fa890';
/**
 * The hoe's handle is two strokes along one path, 3.2 wide in a darker mix and then 2 wide in this
 * tone, so 0.6 of the dark stroke shows along both sides. The wide stroke has to come first or it
 * would hide the other.
 */
const WOOD = '#a9764a';
/**
 * The four strips of the tally alternate between this tone and a lighter one, so that neighbours
 * stay distinct. The top of the board has the same hex value written out and doesn't follow a
 * change made here.
 */
const BAMBOO = '#d9b070';
/**
 * Default body colour of `lump`, which the first and fourth lump rely on. The scratch on the first
 * lump is mixed from this constant directly, so giving that lump another colour means changing its
 * scratch as well.
 */
const MUD = '#95705a';
/**
 * Thin crack for drawings on the 32-unit grid. The large figure uses the same brown at width 3.4
 * instead, because its icon is shrunk by 0.106: 3.4 becomes about 0.36 there, while 0.9 would end
 * up below 0.1 and vanish.
 */
const crack = (d: string): string => line(d, '#8a5232', 0.9);

/** Look of the clay figure of a worker. Its feet are at 0, 0, it is 262 high. */
const worker: Look = {
  skin: '#d39a6c',
  hair: '#a8683f',
  hairStyle: 'bun',
  top: CLAY,
  topStyle: 'coat',
  under: '#dba67a',
  bottom: '#b5744a',
  shoes: '#9a5f3c',
  wears: [],
};
/**
 * One brick from the front, centred on x. The dark slab reaches from y - 12 to y + 1 and the face
 * over it from y - 14 to y - 2, so 3 units of dark stay visible as the lower edge.
 */
const brick = (x: number, y: number, c: string): string => rect(x - 21, y - 12, 42, 13, dark(c, 0.25), 2) + rect(x - 21, y - 14, 42, 12, c, 2);
/**
 * Seven bricks from the bottom up, 13 apart, from y = -22 to y = -100. A brick is 15 high in all,
 * so it covers the top 2 units of the one below and leaves no gap; this needs the upward order.
 * The sine moves them sideways by up to 3.5 for an uneven stack: x is 44, then about 47.5, then
 * about 43.1. No random number is involved, so the stack looks the same on each load.
 */
const pile = Array.from({ length: 7 }, (_, i) => brick(44 + Math.sin(i * 1.7) * 3.5, -22 - i * 13, i % 2 ? '#b5744a' : '#a56a45')).join('');
/**
 * The cracks are added after the figure so that they lie on top of it. In `relics` the result is
 * placed at 14.5, 30 with scale 0.106: a height of 262 becomes about 27.8, so the icon runs from
 * roughly y = 2.2 to y = 30 and keeps its free margin. A change to the figure's height calls for a
 * new scale there.
 */
export const clayWorker =
  person(worker, { armF: [58, 34], armB: [66, 30], torso: -5, head: 3, legF: [14, -8], legB: [-16, -10], hold: pile }, 'tired') +
  line('M-38-160l10 12l-6 10l12 14M14-52l-8 12l8 8', '#8a5232', 3.4);

/** Draws one of two clay figures who sit opposite each other and play a guessing game. `side`: the direction in which the figure looks. */
const guesser = (x: number, side: 1 | -1): string =>
  g(
    x,
    0,
    path('M-5 28C-6 20-4 17 0 17S6 20 5 28Z', CLAY) +
      oval(0, 13, 4, 4.2, '#d9a078') +
      oval(-0.5, 8.6, 2, 1.6, '#a8683f') +
      line('M3 20L8 18', CLAY, 2.4) +
      oval(9, 17.6, 1.9, 1.4, '#d9a078') +
      oval(2, 13, 0.6, 0.8, '#6b4a3a'),
    0,
    `${side} 1`,
  );

/**
 * Draws a clod of earth with something on its surface. `seed` picks the outline and has to be 0,
 * 1, 2 or 3: another number finds no entry, and the path would then contain NaN. `more` is a
 * finished drawing in the same 32-unit coordinates.
 */
const lump = (seed: number, more: string, c = MUD): string => {
  // Shifts the upper curve points, while the lower ones stay put so that the clod keeps resting on
  // its shadow. The middle of the upper edge lies at y = 6 + bump, which gives 9, 6, 4 and 7 for
  // seeds 0 to 3. As y grows downwards, seed 2 lifts it highest.
  const bump = [3, 0, -2, 1][seed]!;
  // The shadow comes first because the body has to hide most of it, and `more` comes last so that
  // no shading covers it. The tones between them are mixed from `c`, so another colour recolours
  // the whole clod.
  return (
    oval(16, 27, 12, 2.6, '#3b2a6b', 'opacity=".2"') +
    path(`M4 22C2 ${14 + bump} 8 ${7 - bump} 15 ${6 + bump}S29 ${10 + bump} 28 20S22 28 15 27S5 27 4 22Z`, c) +
    path(`M7 17C8 11 13 9 17 9C13 11 11 14 11 18Z`, light(c, 0.32)) +
    path('M20 26C26 25 28 20 27 15C26 20 23 23 18 25Z', dark(c, 0.2)) +
    oval(21, 14, 1.6, 1.2, dark(c, 0.2)) +
    oval(14, 21, 2, 1.3, dark(c, 0.16)) +
    more
  );
};

/** Icons of the relics in the museum. The same drawings are used when a relic is dug up. */
export const relics: Record<string, string> = {
  'relic-bowl':
    path('M4 13H28C28 21 23 26 16 26S4 21 4 13Z', CLAY) +
    path('M4 13H28Q27 17 16 17T4 13Z', dark(CLAY, 0.22)) +
    path('M19 11.500H25Q25 15 22 15.500T19 11.500Z', '#fff8ec') +
    rect(12, 25, 8, 3, dark(CLAY, 0.14), 1) +
    line('M7 19Q10 23 14 23.500', light(CLAY, 0.4), 1.3),
  'relic-chopsticks':
    line('M8 27L21 4', dark(BAMBOO, 0.3), 2.8) +
    line('M8 27L21 4', BAMBOO, 1.9) +
    line('M16 27L24 13', dark(BAMBOO, 0.3), 2.8) +
    line('M16 27L24 13', BAMBOO, 1.9) +
    line('M19.500 6.600L21 4M23 14.800L24 13', '#d9402f', 2),
  'relic-lunch-box':
    path('M9 13Q9 3 15 3T21 13', 'none', `stroke="${dark(BRONZE, 0.12)}" stroke-width="2.200"`) +
    rect(3, 14, 24, 13, BRONZE, 2) +
    rect(2, 11, 26, 4.5, light(BRONZE, 0.25), 1.5) +
    line('M6 21h2.500v-2.500h2.500v2.500h2.500v-2.500h2.500v2.500h2.500v-2.500h2.500', dark(BRONZE, 0.35), 1.2) +
    g(25, 21, rect(-4, -4.5, 8, 10, '#dba67a', 1) + line('M-2-2H2M-2 0.500H2M-2 3H1', '#7a4a2c', 0.9), 10),
  'relic-tripod':
    line('M9 21L7.500 28M23 21L24.500 28M16 23V28.500', dark(BRONZE, 0.2), 3) +
    path('M5 11H27V16C27 22 22 24 16 24S5 22 5 16Z', BRONZE) +
    rect(3.5, 9.5, 25, 3, light(BRONZE, 0.25), 1.2) +
    path('M8 9.500V5H12V9.500M20 9.500V5H24V9.500', 'none', `stroke="${dark(BRONZE, 0.12)}" stroke-width="1.900"`) +
    line('M9 18h2v-2h2v2h2v-2h2v2h2v-2h2v2h2', dark(BRONZE, 0.35), 1.1),
  'relic-tally':
    [0, 1, 2, 3]
      .map((i) =>
        g(7 + i * 6, 16, rect(-2.3, -12, 4.6, 24, i % 2 ? BAMBOO : light(BAMBOO, 0.2), 1) + line('M0-8V-5M0-3V0M0 5V7', '#5c3510', 1.1), i - 1.5),
      )
      .join('') + line('M3 9H29M3 22.500H29', '#8a4220', 1.2),
  'relic-jug':
    path('M12 9H20L19 13C27 16 27 27 20 28.500H12C5 27 5 16 13 13Z', BRONZE) +
    path('M18 13L19 13C27 16 27 27 20 28.500H17C23 26 23 17 18 13Z', dark(BRONZE, 0.18)) +
    rect(10.5, 3.5, 11, 6.5, '#b5744a', 2) +
    oval(14, 6.6, 1.8, 1.4, '#e0a67c') +
    oval(18.4, 7, 1.2, 1, '#e0a67c') +
    line('M8 20H24', dark(BRONZE, 0.35), 1.2) +
    line('M10.500 17Q9 20 10 24', light(BRONZE, 0.45), 1.3),
  'relic-worker': g(14.5, 30, clayWorker, 0, 0.106),
  'relic-hoe':
    line('M8 28L20 7', dark(WOOD, 0.25), 3.2) +
    line('M8 28L20 7', WOOD, 2) +
    path('M15 4L24 5C28 8 29 12 28 16L26 14L25 16.500L23 13.500L21 15C21 11 19 9 16 8Z', BRONZE) +
    path('M24 5C28 8 29 12 28 16L26.500 14.500C26 10 24 7 20 4.600Z', dark(BRONZE, 0.2)),
  'relic-coins':
    line('M5 6C12 2 25 8 26 17S14 30 7 25', '#8a4220', 1.3) +
    [
      [9, 5.5],
      [15, 6],
      [21, 9],
      [25, 14],
      [24.5, 20.5],
      [19.5, 25],
      [13, 26],
    ]
      .map(
        ([x, y]) => oval(x!, y!, 4.1, 4.1, dark(BRONZE, 0.2)) + oval(x!, y!, 3.3, 3.3, light(BRONZE, 0.12)) + rect(x! - 1, y! - 1, 2, 2, '#3f5f56'),
      )
      .join(''),
  'relic-name-tag':
    line('M16 8C12 2 20 2 16 8', '#8a4220', 1.4) +
    path('M9 7H23L25 11V28H7V11Z', WOOD) +
    path('M23 7L25 11V28H21.500V7Z', dark(WOOD, 0.18)) +
    oval(16, 10, 1.5, 1.5, '#5c3510') +
    line('M12.500 15H18.500M15.500 13.500V19M12 19.500H19M13 23.500L18.500 22M16 21V26', '#4a2f1e', 1.3),
  'relic-ruler':
    path('M3 20Q14 6 29 11L28 17Q15 12 7.500 24Z', BRONZE) +
    path('M7.500 24Q15 12 28 17L27.800 18.500Q16 14.500 9 25Z', dark(BRONZE, 0.25)) +
    line(
      'M7 18.500L9 20M10 15.500L11.500 17.500M13.500 13L14.700 15.200M17.500 11.500L18 13.800M21.500 10.800V13M25.500 10.900L25 13',
      '#33554a',
      1.1,
    ),
  'relic-pillow':
    path('M3 14Q9 15 11 18Q16 22 21 18Q23 15 29 14V25H3Z', '#8f8a94') +
    path('M3 14Q9 15 11 18Q16 22 21 18Q23 15 29 14L27 10.500Q21 11.500 19.500 14Q16 17 12.500 14Q11 11.500 5 10.500Z', '#b7b2bc') +
    line('M6 22H26', '#746f7a', 1.1) +
    line('M24 5h4l-4 4h4M18 3h2.600l-2.600 2.600h2.600', '#7a6070', 1.2),
  'relic-key':
    oval(9, 10, 6, 6, BRONZE) +
    oval(9, 10, 2.7, 2.7, '#f6ead6') +
    line('M13.500 14L25 25.500', dark(BRONZE, 0.2), 3.6) +
    line('M13.500 14L25 25.500', BRONZE, 2.4) +
    line('M21 21.500L24 18.500M24.500 25L27.500 22', BRONZE, 2.4) +
    line('M5.500 8Q6.500 6 9 5.600', light(BRONZE, 0.45), 1.2),
  'relic-sandal':
    path('M10 4C17 1 21 8 20 16S18 30 12 29S6 22 8 16S5 6 10 4Z', BAMBOO) +
    line('M9 8H18M8.500 12H19.500M8.500 16H19.500M8 20H18.500M8 24H17.500', dark(BAMBOO, 0.28), 1.1) +
    line('M14 7C5 12 8 17 8 18M14 7C22 12 19 17 19.500 18', '#8a5a2c', 2),
  'relic-courtyard':
    path('M3 17L16 11L29 17L16 24Z', '#e0b48c') +
    path('M3 17L16 24V29L3 22Z', CLAY) +
    path('M29 17L16 24V29L29 22Z', dark(CLAY, 0.2)) +
    path('M6 12L16 6.500L26 12L23 14.500L16 10.500L9 14.500Z', '#8a5a48') +
    path('M6 12L16 6.500L16 10.500L9 14.500Z', '#a3705a') +
    oval(16, 17.5, 3, 1.6, '#8a5232') +
    [
      [12, 16.4],
      [14, 19.6],
      [18.5, 19.4],
      [20, 16.4],
    ]
      .map(([x, y]) => oval(x!, y!, 1.1, 1.5, '#b5744a'))
      .join(''),
  'relic-lamp':
    path('M16 2C20 7 19.500 9.500 16 11C12.500 9.500 12.500 7 16 2Z', '#ffb04a') +
    path('M16 5.500C18 8 17.500 9.500 16 10.200C14.500 9.500 14.500 8 16 5.500Z', '#fff0b0') +
    path('M6 12H26C25 17 21 18 16 18S7 17 6 12Z', CLAY) +
    oval(16, 12, 10, 2, '#6b4a3a') +
    rect(14, 17, 4, 7, dark(CLAY, 0.12)) +
    path('M8 28Q9 23.500 16 23.500T24 28Z', CLAY),
  'relic-letter':
    path('M6 5H26V27H6Z', '#e8d8b4') +
    path('M6 5H26V8H6ZM6 24H26V27H6Z', '#c8a878') +
    line('M22 10.500V21M18.500 10.500V18M15 10.500V21M11.500 10.500V14', '#5c3a2c', 1.4, 'stroke-dasharray="1.800 1.500"') +
    rect(9, 17.5, 4.5, 4.5, '#d9402f', 0.8) +
    oval(16, 4.6, 11.5, 1.9, WOOD) +
    oval(16, 27.6, 11.5, 1.9, WOOD),
  'relic-bell':
    line('M16 7C12 1 20 1 16 7', '#8a4220', 1.6) +
    path('M11 7H21C22 14 23 20 25.500 25H6.500C9 20 10 14 11 7Z', BRONZE) +
    path('M18.500 7H21C22 14 23 20 25.500 25H21C20 19 19.500 13 18.500 7Z', dark(BRONZE, 0.18)) +
    rect(5.5, 23.5, 21, 3, light(BRONZE, 0.2), 1.4) +
    oval(16, 27.8, 2.4, 2, dark(BRONZE, 0.35)) +
    line('M12 12H20.500M11.500 16H21.500', dark(BRONZE, 0.35), 1.1),
  'relic-die':
    path('M5 11L16 5L27 11L16 17Z', '#f6e8cc') +
    path('M5 11L16 17V29L5 23Z', '#e0cba4') +
    path('M27 11L16 17V29L27 23Z', '#c9b086') +
    [
      [12, 9.6],
      [16, 7.6],
      [14.4, 11.6],
      [18, 9.6],
      [16.6, 13.6],
      [20.4, 11.6],
    ]
      .map(([x, y]) => oval(x!, y!, 1.1, 0.7, '#c0392b'))
      .join('') +
    [7.8, 12.8].map((x) => [0, 3.6, 7.2].map((y) => oval(x, y + 14.6 + (x > 10 ? 2.6 : 0), 0.8, 1, '#6b4a3a')).join('')).join('') +
    [19.2, 24.2].map((x) => [0, 3.6, 7.2].map((y) => oval(x, y + 17.2 - (x > 20 ? 2.6 : 0), 0.8, 1, '#5a3a2c')).join('')).join(''),
  'relic-dog':
    path('M25 16C30 13 30 8 27 8', 'none', `stroke="${CLAY}" stroke-width="2.600" stroke-linecap="round"`) +
    oval(17, 20, 11, 8, CLAY) +
    rect(9, 23, 4.6, 6, dark(CLAY, 0.1), 2) +
    rect(21, 23, 4.6, 6, dark(CLAY, 0.1), 2) +
    oval(10, 13, 7, 6.4, '#d69a6c') +
    path('M4.500 10L4 4L9 7.500ZM13 7.200L17 4L16 10Z', dark(CLAY, 0.16)) +
    oval(7.4, 12.4, 0.9, 1.1, '#4a2f1e') +
    oval(12.4, 12.4, 0.9, 1.1, '#4a2f1e') +
    oval(9.8, 15, 1.7, 1.2, '#6b4a3a') +
    crack('M20 14l2 3l-1.500 2l2 3'),
  'relic-board':
    path('M3 13L16 6L29 13L16 21Z', '#d9b070') +
    path('M3 13L16 21V25L3 17Z', dark(WOOD, 0.05)) +
    path('M29 13L16 21V25L29 17Z', dark(WOOD, 0.24)) +
    line('M7.500 10.500L20.500 18.500M11.700 8.300L24.700 16M24.500 10.500L11.500 18.500M20.300 8.300L7.300 16', '#8a5a2c', 0.8) +
    [
      [12, 10.5, '#c0392b'],
      [16, 13, '#33424a'],
      [20, 10.6, '#c0392b'],
      [16, 17.4, '#33424a'],
    ]
      .map(([x, y, c]) => oval(Number(x), Number(y) + 0.6, 2.1, 1.4, dark(String(c), 0.3)) + oval(Number(x), Number(y), 2.1, 1.4, String(c)))
      .join('') +
    oval(8.5, 13, 2.1, 1.4, 'none', 'stroke="#8a5a2c" stroke-width=".8" stroke-dasharray="1.200 1"'),
  'relic-whistle':
    path('M4 16C5 9 13 7 19 9L28 7L28.500 13L23 15C22 22 16 25 11 24S3 20 4 16Z', CLAY) +
    path('M4 16C5 22 10 24.500 14 24C19 23 22.500 20 23 15C20 20 9 22 4 16Z', dark(CLAY, 0.16)) +
    oval(12, 13, 1.7, 1.4, '#5a3326') +
    oval(16.5, 15.5, 1.4, 1.2, '#5a3326') +
    oval(8, 15, 0.9, 1, '#5a3326') +
    line('M25 19.500V26M25 19.500L29 18.500V24.500', '#7a6070', 1.3) +
    oval(24, 26.4, 1.7, 1.3, '#7a6070') +
    oval(28, 25, 1.7, 1.3, '#7a6070'),
  'relic-top':
    g(
      16,
      15,
      rect(-1.6, -13, 3.2, 7, dark(BRONZE, 0.2), 1) +
        path('M-11-4Q-11-7 0-7T11-4Q10 3 0 13Q-10 3-11-4Z', BRONZE) +
        path('M4-6.800Q11-6 11-4Q10 3 0 13Q7 2 4-6.800Z', dark(BRONZE, 0.18)) +
        line('M-10-1Q0 3 10-1', '#ffc53a', 1.6),
      9,
    ) + line('M5 28Q14 31.500 22 28.500M26 25Q28 23 28 21', '#a89aa8', 1.2),
  'relic-guessing':
    path('M2 27H30L28 30H4Z', dark(CLAY, 0.2)) +
    guesser(7.5, 1) +
    guesser(24.5, -1) +
    path('M12.500 25H19.500Q19 29 16 29T12.500 25Z', '#dba67a') +
    line('M14 8L15 10M18 8L17 10M16 6.500V9', '#c8842a', 1.1),

  'bottle-cap':
    Array.from({ length: 14 }, (_, i) => g(16, 16, rect(-2.6, -13.6, 5.2, 6, '#b53321', 2), (i * 360) / 14)).join('') +
    oval(16, 16, 10.6, 10.6, '#e8492f') +
    oval(16, 16, 8, 8, '#ff7a5a') +
    line('M12 17L15 20L21 12.500', '#fff6e0', 2.4),
  marble:
    oval(17, 26, 9, 2.2, '#3b2a6b', 'opacity=".2"') +
    oval(16, 16, 11, 11, '#8fd4e6') +
    path('M8 12C14 8 18 20 25 15C24 20 20 23 17 22C13 21 11 14 8 12Z', '#e8492f') +
    path('M10 21C14 17 18 25 22 22C19 26 13 26 10 21Z', '#ffc53a') +
    oval(12, 10.5, 3, 2.2, '#ffffff', 'opacity=".85"'),
  thimble:
    path('M9 26L11 10Q12 5 16 5T21 10L23 26Z', '#d9a05a') +
    path('M18.500 6Q20.500 7 21 10L23 26H19.500Z', dark('#d9a05a', 0.2)) +
    rect(7.5, 24, 17, 4, light('#d9a05a', 0.35), 2) +
    [12, 16, 20].flatMap((y, i) => [13, 16, 19].map((x) => oval(x + (i % 2) * 0.9 - 0.4, y, 0.8, 0.8, '#8a5a2c'))).join(''),
  'clay-jar':
    oval(16, 28, 10, 2, '#3b2a6b', 'opacity=".2"') +
    path('M11 9H21C28 13 28 25 21 28H11C4 25 4 13 11 9Z', '#8a5a48') +
    path('M19 9H21C28 13 28 25 21 28H18C24 24 24 13 19 9Z', dark('#8a5a48', 0.2)) +
    path('M9 5H23L24 10Q16 12.500 8 10Z', '#d9402f') +
    line('M8.500 10Q16 12.500 23.500 10', '#e8d49a', 1.6) +
    line('M9.500 15Q7.500 19 9.500 23', light('#8a5a48', 0.4), 1.4),
  'jade-pendant':
    line('M16 11C10 2 22 2 16 11', '#d9402f', 1.6) +
    oval(16, 18.5, 9, 9, '#7cc48a') +
    oval(16, 18.5, 3.2, 3.2, '#fff5df') +
    path('M16 9.500A9 9 0 0 1 22 25L18.300 20.800A3.200 3.200 0 0 0 16 15.300Z', dark('#7cc48a', 0.14)) +
    line('M9.500 17Q10.500 13 13.500 12', '#e0f6e0', 1.5) +
    line('M16 27.500V31M14 27V30M18 27V30', '#d9402f', 1.2),

  'relic-lump1': lump(0, line('M9 25l2 3', dark(MUD, 0.3), 1)),
  'relic-lump2': lump(1, path('M18 8L24 9L22 13L18 12Z', BRONZE) + path('M6 22L10 21L9 25Z', BRONZE), '#8a6a5c'),
  'relic-lump3': lump(
    2,
    path('M20 4L27 7L24 14L18 12Z', '#d9a05a') + path('M20 4L27 7L26 9L19.500 6.500Z', '#ffd98a') + crack('M10 12l3 4l-2 3l3 4'),
    '#a0765a',
  ),
  'relic-lump4':
    oval(16, 16, 15, 15, '#ffe08a', 'opacity=".4"') +
    lump(
      3,
      line('M9 15L13 18L11 22L15 25M19 10L17 14L21 17L19 22', '#ffd23f', 2) + line('M9 15L13 18L11 22L15 25M19 10L17 14L21 17L19 22', '#fff6c8', 0.9),
    ) +
    path('M26 3L27 6L30 7L27 8L26 11L25 8L22 7L25 6Z', '#fff6c8'),
};
