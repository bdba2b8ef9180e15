/*
 * Draws fish, shells, fishing gear, pearls and jewellery as SVG strings and collects them in a
 * record by icon name while the module loads. Fish share one builder that combines an outline, a
 * colour and optional details, and jewellery is put together from shaded beads. The helpers below
 * the record are function declarations, which are hoisted and can therefore be called from it.
 * Those above it are constants and have to stay above.
 */
import { emoji } from './emoji';
import { dark, g, light, line, oval, path, rect } from './shapes';

/**
 * A new build needs an entry in `outlines`, which the Record type enforces. `fish` treats 'eel' as
 * the exception and gives the other builds fins, a gill line and a lower eye.
 */
type Build = 'plump' | 'long' | 'flat' | 'eel';
/**
 * Outlines are drawn around 0, 0 with the head to the left. The belly repeats the lower curve of
 * the body, as in C4 10-9 8-12 0Z for 'plump', so a change to that edge has to be made in both
 * paths or the belly no longer meets it.
 */
const outlines: Record<Build, [body: string, belly: string, eyeX: number]> = {
  plump: ['M-12 0C-9-9 4-10 10-1L15-7C16-2 16 3 15 8L10 2C4 10-9 8-12 0Z', 'M-12 0C-7 4 4 5 10 1C4 10-9 8-12 0Z', -7],
  long: ['M-14 0C-10-6 4-6.500 10-1L15-6C16-2 16 3 15 7L10 1.500C4 6-10 5.500-14 0Z', 'M-14 0C-8 3 4 3 10 0.500C4 6-10 5.500-14 0Z', -9],
  flat: ['M-11 0C-9-12 3-13 9-1L15-6C16-2 16 3 15 7L9 2C3 13-9 12-11 0Z', 'M-11 0C-6 6 4 6 9 1C3 13-9 12-11 0Z', -6],
  eel: [
    'M-14-5C-12-10-6-8-3-4S4 3 8-1S13-7 15-4C12-1 12 6 5 6S-4 2-7-1S-15 0-14-5Z',
    'M-13-3C-9-4-6 1-2 3S7 6 11 1C10 5 8 6 5 6S-4 2-7-1S-12 0-13-3Z',
    -10,
  ],
};
/** Draws a fish. `build`: shape of its body. `color`: colour of its back. `more`: details drawn on it. */
const fish = (build: Build, color: string, more = '', belly = light(color, 0.62)): string => {
  const [body, under, x] = outlines[build];
  // The head of the eel outline is bent upwards and starts at y = -5, so its eye sits higher than
  // that of the other builds.
  const y = build === 'eel' ? -5.5 : -1.5;
  // Both fins reach into the body's area and are painted before it, so just their outer parts
  // show. One pair of shapes serves the three builds that have fins.
  const fin = build === 'eel' ? '' : path('M-4-6C0-12 5-10 7-5Z', dark(color, 0.2)) + path('M-2 5C0 9 4 9 5 5Z', dark(color, 0.2));
  // Details go over body and belly but under the eye, so a pattern can't cover it. The pupil sits
  // 0.3 further left than the white, towards the nose. The gill line follows the eye: for 'plump',
  // x = -7 puts its ends at -3.4. In its path the minus of -4 also separates the two numbers, so a
  // positive value there would need a space.
  return g(
    16,
    16,
    fin +
      path(body, color) +
      path(under, belly) +
      more +
      oval(x, y, 1.9, 1.9, '#ffffff') +
      oval(x - 0.3, y, 1, 1, '#2f2a3d') +
      (build === 'eel' ? '' : line(`M${x + 3.6}-4Q${x + 5.2} 0 ${x + 3.6} 3`, dark(color, 0.3), 1)),
    -12,
  );
};
/**
 * Three short arcs at x = -1, 3 and 7, behind the gill line. The places are fixed and suit the
 * plump, long and flat outlines; the winding eel shape would need its own.
 */
const scales = (c: string) => line('M-1-3q1.500 1.500 0 3M3-3q1.500 1.500 0 3M7-2q1.300 1.300 0 2.600', c, 1);
/**
 * Placed by hand near the nose, which is at x = -12 for 'plump' and -14 for 'long', the two builds
 * that use it.
 */
const whiskers = line('M-13 1L-15.500 4M-12 2L-12.500 5.500', '#4a4458', 1);
/** Draws a fishing rod that leans to the right, with line and hook. */
const rod = (wood: string, grip: string, rings = ''): string =>
  line('M26.500 4Q28 12 26 20', '#b8b4cc', 1) +
  line('M26 20q0 4-3 3', '#5b6c9c', 1.4) +
  line('M5 28L26.500 4', wood, 2.6) +
  line('M5 28L11.500 20.800', grip, 4.4) +
  rings +
  oval(13.6, 21.6, 3.2, 3.2, '#5b6c9c') +
  oval(13.6, 21.6, 1.3, 1.3, '#dcecfb');
/**
 * The darker shape ends at y = 28 and the lighter one at y = 26, which leaves a rim along the
 * bottom. The base piece is painted last to cover the lower ends of the ribs.
 */
const shell = (c: string) =>
  path('M16 28C4 28 1 16 5 9C9 3 23 3 27 9C31 16 28 28 16 28Z', dark(c, 0.16)) +
  path('M16 26C5 26 2 15 6 9C10 3 22 3 26 9C30 15 27 26 16 26Z', c) +
  line('M16 25V6M14 25L8 8M18 25L24 8M12.500 24L4.500 13M19.500 24L27.500 13', light(c, 0.6), 1.4) +
  path('M12 25H20L21 29H11Z', dark(c, 0.3));

/**
 * Finished drawings are moved by -16, -16 before they are scaled, as in 'minnow', so that they
 * shrink around their middle and not around the corner. The golden crab is a recoloured emoji:
 * `replaceAll` leaves the text as it is when a colour isn't found, so a changed source drawing
 * would keep its own colours without any error.
 */
export const water: Record<string, string> = {
  'crucian-carp': fish('plump', '#a8a08a', scales('#d8d0b8')),
  carp: fish('plump', '#c8803a', scales('#f0c07a') + whiskers),
  'grass-carp': fish('long', '#8a9a5a', scales('#c8d49a')),
  'silver-carp': fish('long', '#a9b8cc', scales('#e0e8f2')),
  bream: fish('flat', '#8a98b0', scales('#c8d4e4')),
  catfish: fish('long', '#5f5a6b', whiskers, '#d8d0cc'),
  perch: fish('plump', '#6f8a5a', line('M-2-6V3M2-7V4M6-4V2', '#3f5a3a', 1.8)),
  snakehead: fish(
    'long',
    '#4a5a4a',
    [
      [-2, -2],
      [3, -1.5],
      [7, -1],
    ]
      .map(([x, y]) => oval(x!, y!, 1.6, 1.3, '#8aa07a'))
      .join(''),
  ),
  mandarinfish: fish(
    'flat',
    '#c8a84a',
    [
      [-1, -4],
      [3, -1],
      [0, 2],
      [5, 2.5],
    ]
      .map(([x, y]) => oval(x!, y!, 1.9, 1.6, '#7a5a2a'))
      .join(''),
  ),
  eel: fish('eel', '#6b5a3a'),
  loach: fish(
    'eel',
    '#a08a5a',
    [
      [-8, -5],
      [-2, -1],
      [5, 2],
    ]
      .map(([x, y]) => oval(x!, y!, 1, 1, '#6b5a3a'))
      .join(''),
  ),
  goldfish: fish('flat', '#ff7a3a', scales('#ffd0a0')),
  koi: fish('plump', '#ffe4d4', path('M-8-5C-4-9 2-8 3-4S-6 0-8-5ZM5-3C9-3 10 1 7 2S3 0 5-3Z', '#e8492f'), '#ffffff'),
  salmon: fish('long', '#e8806a', scales('#ffc0b0')),
  tuna: fish('plump', '#3f5f9a', '', '#dce6f2'),
  mackerel: fish('long', '#4a8ab0', line('M-6-4q2-2 3 1M-2-5q2-2 3 2M3-5q2-1 3 2', '#22507a', 1.3), '#e8eef8'),
  hairtail: fish('eel', '#b8c4d8', '', '#f0f4fa'),
  'golden-fish': fish('flat', '#ffc53a', scales('#fff0b0') + path('M-9-9l2-4l2 3l2-4l2 4l2-3l1 5Z', '#e89a1e')),
  minnow: g(0, 0, g(12, 11, g(-16, -16, fish('long', '#8fb4d8')), 0, 0.55) + g(20, 21, g(-16, -16, fish('long', '#a9c8e8')), 0, 0.55)),
  clam: shell('#d8b088'),
  scallop: shell('#ff9f8a'),
  mussel: bivalve('#4a5a8a'),
  'mussel-fan': bivalve('#d8705a'),
  'mussel-black': bivalve('#57407a'),
  'mussel-old': bivalve('#c08a2e'),
  'sea-bucket':
    path('M6 13C6 2 26 2 26 13', 'none', 'stroke="#8a98b0" stroke-width="1.800"') +
    oval(12, 12, 4.6, 3.6, '#e8492f') +
    path('M8 9L5.500 5L10 7ZM15 8L18 4.500L17 9.500Z', '#e8492f') +
    oval(20, 12, 4, 3.4, '#ff9f8a') +
    path('M4.500 13H27.500L25 29H7Z', '#3f86d0') +
    path('M20 13H27.500L25 29H19Z', '#2f68ac') +
    path('M4 12H28V15.500H4Z', '#78aee4'),
  'wash-tub':
    path('M9 9Q16 6.500 23 9L29 25Q16 29 3 25Z', '#3f86d0') +
    path('M19 7.800Q21 8.200 23 9L29 25Q25 26.300 21 26.800Z', '#2f68ac') +
    path('M3 25Q16 29 29 25', 'none', 'stroke="#78aee4" stroke-width="2.600" stroke-linecap="round"') +
    path('M9 16H23V20.500H9Z', '#2b2440') +
    oval(13, 18.2, 1.6, 1.7, '#ffffff') +
    oval(19, 18.2, 1.6, 1.7, '#ffffff'),
  'golden-crab': emoji('crab')!.replaceAll('#ca0b4a', '#e08a1e').replaceAll('#f8312f', '#ffc53a'),
  'razor-clam': g(
    16,
    16,
    path('M-5-11Q0-15 5-11L6 11Q0 15-6 11Z', '#b8925a') +
      path('M-5-11Q-2-14 1-13L0 13Q-4 13-6 11Z', '#dab87c') +
      line('M-5-5H5M-5.500 1H5.500M-5.800 7H5.800', '#8f6c3c', 1.2) +
      path('M-4-12C-4-17 4-17 4-12Z', '#ffe0cc') +
      oval(-1.4, -13.4, 0.8, 0.8, '#5a4a48') +
      oval(1.6, -13.4, 0.8, 0.8, '#5a4a48'),
    24,
  ),
  starfish:
    path('M16 2L20 11L30 12L23 19L25 29L16 24L7 29L9 19L2 12L12 11Z', '#ff8a4a', 'stroke="#ff8a4a" stroke-width="2.500" stroke-linejoin="round"') +
    [
      [16, 8],
      [16, 13],
      [11, 14],
      [21, 14],
      [13, 20],
      [19, 20],
      [16, 17],
    ]
      .map(([x, y]) => oval(x!, y!, 1.2, 1.2, '#ffd0a0'))
      .join(''),
  'sea-urchin':
    Array.from(
      { length: 16 },
      (_, i) =>
        `<path d="M16 16V2.500" transform="rotate(${i * 22.5} 16 16)" stroke="${i % 2 ? '#5a4a8a' : '#3f3468'}" stroke-width="2" stroke-linecap="round"/>`,
    ).join('') +
    oval(16, 16, 8.5, 8.5, '#4a3d7a') +
    oval(13, 13, 3, 2.2, '#8a7ac0'),
  'sea-cucumber': g(
    16,
    17,
    path('M-13 0C-13-7 13-8 13 0S-13 7-13 0Z', '#5a4a48') +
      [-9, -4, 1, 6, 10].map((x) => path(`M${x - 1.8}-3.500L${x}-8L${x + 1.8}-3.500Z`, '#7a6460')).join('') +
      line('M-9 1H8', '#8a7470', 1.5),
    -14,
  ),
  'hermit-crab':
    path('M10 22C2 20 4 6 14 5C24 4 28 14 22 20Z', '#e0a86a') +
    line('M14 19C7 17 9 9 15 9C20 9 21 15 17 16', '#a8703a', 2) +
    path('M18 20C24 18 30 22 28 27H16C14 24 15 21 18 20Z', '#e8604a') +
    line('M18 26L16 30M22 27V30M26 26L28 30M24 20L25 16M27 21L29 17', '#c8423a', 1.6) +
    oval(25, 15.5, 1.3, 1.3, '#2f2a3d') +
    oval(29, 16.5, 1.3, 1.3, '#2f2a3d'),
  seaweed: [
    [10, -8, '#3f8a5a'],
    [16, 4, '#57a36a'],
    [22, 12, '#2f7a4a'],
  ]
    .map(([x, a, c]) => g(Number(x), 29, path('M0 0C-5-6 4-10 0-16S4-23 1-27C7-22 1-17 5-12S2-3 3 0Z', String(c)), Number(a) / 2))
    .join(''),
  'rod-bamboo': rod('#c9a55a', '#8a6a3a', line('M15 15.500L16.800 17M19 11L20.800 12.500M23 6.600L24.600 8', '#8a6a3a', 1.3)),
  'rod-glass': rod('#4a9ad0', '#35305a', line('M15.500 15L17 16.400M20 10L21.400 11.300', '#dcecfb', 1.3)),
  'rod-carbon': rod('#4a4668', '#e8492f', line('M15.500 15L17 16.400M20 10L21.400 11.300', '#ffc53a', 1.3)),
  'pearl-white': pearl('#f4f0f8'),
  'pearl-pink': pearl('#ffc8d4'),
  'pearl-black': pearl('#5a5470'),
  'pearl-gold': pearl('#ffd98a'),
  'pearl-milk': pearl('#fff0d8'),
  'pearl-grey': pearl('#b8b4c4'),
  'pearl-violet': pearl('#c8a4f0'),
  'pearl-moon': pearl('#a4d4f8'),
  'pearl-rainbow':
    pearl('#ffe4f4') +
    path('M7 20C10 27 22 27 25 20C22 24 10 24 7 20Z', '#8fe0c8', 'opacity=".8"') +
    path('M6.500 17C10 23 22 23 25.500 17C22 20 10 20 6.500 17Z', '#ffd873', 'opacity=".8"'),
  'jewel-bracelet':
    `<ellipse cx="16" cy="17" rx="11" ry="8" fill="none" stroke="#c9a55a" stroke-width="1.400"/>` +
    beads([16, 17], [11, 8], 0, 360, 11, 3, ['#fff0d8']),
  'jewel-earrings': [9, 22]
    .map((x) => line(`M${x} 5Q${x + 4} 3 ${x + 2} 9V15`, '#e0b050', 1.5) + bead(x + 2, 19, 4.6, '#ffc8d4') + bead(x + 2, 12.5, 1.8, '#ffe0a0'))
    .join(''),
  'jewel-hairpin':
    line('M5 28L23 8M9 29L25 10', '#e0b050', 2) +
    bead(24, 8, 5, '#c8a4f0') +
    bead(18, 7, 3, '#fff0d8') +
    bead(26, 15, 3, '#ffc8d4') +
    bead(20, 12.5, 2.4, '#fff0d8'),
  'jewel-brooch':
    path('M16 4A12.500 12.500 0 1 0 28 20A10 10 0 0 1 16 4Z', '#e0b050') +
    bead(20, 12, 4.6, '#a4d4f8') +
    bead(13, 20, 3.6, '#a4d4f8') +
    bead(22, 20.5, 2.6, '#c8a4f0'),
  'jewel-pin': line('M6 24L26 9', '#b8c0d4', 2.2) + bead(11, 20.5, 5, '#5a5470') + bead(20, 13.5, 5, '#5a5470') + bead(25.5, 9.5, 2.8, '#ffc8d4'),
  'jewel-necklace':
    line('M5 5Q6 24 16 25T27 5', '#e0b050', 1.3) +
    beads([16, 6], [11, 18], 8, 172, 9, 2.5, ['#fff0d8', '#fff0d8', '#ffc8d4']) +
    bead(16, 25, 4.6, '#ffd98a'),
  'jewel-crown':
    path('M4 25L6 10L12 18L16 7L20 18L26 10L28 25Z', '#ffc53a') +
    rect(4, 23, 24, 5, '#e0982a', 2) +
    bead(6, 10, 2.6, '#5a5470') +
    bead(26, 10, 2.6, '#5a5470') +
    bead(16, 7, 3.4, '#ffd98a') +
    [9, 16, 23].map((x) => bead(x, 25.5, 1.9, '#c8a4f0')).join(''),
  'pearl-chipped': pearl('#e8dcf4') + path('M19 6L29 8L27 17L22 13Z', '#b9a4d0') + line('M19 7L22 13L27 16', '#8a74a8', 1.2),
  bait: g(
    16,
    16,
    path('M-11 2C-9-8-2-8 0-2S8 6 11-3', 'none', 'stroke="#e8806a" stroke-width="4.500" stroke-linecap="round"') +
      line('M-9-2L-7-1M-4-6L-3-4M3 2L1.500 3M8 2.500L7 0.500', '#b8523c', 1.2),
  ),
  'good-bait':
    oval(16, 21, 12, 6, '#b98d58') +
    oval(16, 19, 12, 6, '#d9b078') +
    [
      [11, 18],
      [16, 16.5],
      [21, 18.5],
      [15, 20.5],
    ]
      .map(([x, y]) => oval(x!, y!, 3.2, 2.6, '#e8604a') + oval(x! - 0.8, y! - 0.8, 0.9, 0.7, '#ffc0a8'))
      .join(''),
};

/** Draws a closed shell that leans a little. */
function bivalve(c: string): string {
  // The lean is part of the paths themselves, so no turn is passed to `g`. The tones are mixed
  // from `c`, and one colour is enough for a new variant.
  return g(
    16,
    16,
    path('M-11 9C-14-2-2-15 11-12C15-2 4 13-11 9Z', c) +
      path('M-9 7C-10-1-1-11 9-10C2-6-4 0-9 7Z', light(c, 0.35)) +
      line('M-7 5Q-2-4 6-8', light(c, 0.7), 1.2),
  );
}

/**
 * Draws one shaded bead around x, y. The offsets are shares of `r`, so the shading keeps its
 * proportions at any size.
 */
function bead(x: number, y: number, r: number, c: string): string {
  // The dark disc is lowered by 0.12 r and the coloured one is slightly smaller, so the dark shows
  // as a rim of 0.19 r at the bottom and not at all at the top. For r = 5 that is 0.95.
  return (
    oval(x, y + r * 0.12, r, r, dark(c, 0.24)) + oval(x, y, r * 0.93, r * 0.93, c) + oval(x - r * 0.32, y - r * 0.34, r * 0.3, r * 0.24, '#ffffff')
  );
}
/** Draws beads along a part of an ellipse. `from` and `to` are degrees: 0 is at the right, and they grow clockwise. */
function beads(
  [cx, cy]: [number, number],
  [rx, ry]: [number, number],
  from: number,
  to: number,
  count: number,
  r: number,
  colors: readonly string[],
): string {
  // Beads are painted in order of their index, so where two touch, the later one lies on top.
  return Array.from({ length: count }, (_, i) => {
    // On a full circle the last bead would land on the first, so the range is divided by `count`:
    // 11 beads stand about 32.7 degrees apart. On an open arc both ends get a bead, so it is
    // divided by `count - 1`: 9 beads from 8 to 172 stand 20.5 apart, with the fifth at 90, the
    // lowest point. An open arc needs at least two beads, as one would give 0 / 0.
    const angle = ((from + ((to - from) * i) / (to - from === 360 ? count : count - 1)) * Math.PI) / 180;
    // SVG's y grows downwards, so adding the sine makes the angles run clockwise. Colours repeat
    // when there are more beads than entries: with three colours, beads 2, 5 and 8 get the last
    // one.
    return bead(cx + rx * Math.cos(angle), cy + ry * Math.sin(angle), r, colors[i % colors.length]!);
  }).join('');
}

function pearl(c: string): string {
  // The coloured disc is smaller than the dark one and shifted up and to the left, which leaves a
  // crescent of shade at the lower right. Size and place are fixed, and the rainbow and chipped
  // pearls paint over the result in these same coordinates.
  return (
    oval(16, 17, 11, 11, dark(c, 0.22)) +
    oval(15.3, 16, 10.2, 10.2, c) +
    oval(12, 12, 3.4, 2.6, '#ffffff', 'opacity=".9"') +
    line('M20 22Q23 20 23.500 17', light(c, 0.7), 1.4)
  );
}
