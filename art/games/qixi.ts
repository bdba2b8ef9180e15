/*
 * Draws a sliding-style set of puzzle art about two lovers who meet on a bridge of magpies: the
 * background, three whole pictures, nine gift pieces, and the frame, gap and seams around them.
 * The river and the bridge are built once as strings and shared by the three pictures, which
 * differ in the woman alone. Sizes derive from one piece, W by H, so a whole picture is 576 by
 * 432. Scattered stars take their places from number generators whose calls happen in a fixed
 * order.
 */
import { birdParts, birds } from '../animals/birds';
import { type Face, type Pose, person } from '../gen/person';
import { dark, g, halo, lightDefs, line, many, oval, path, rect, rng } from '../gen/svg';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

/** Size of a piece of the puzzle. The whole picture has three rows of three pieces. */
const [W, H] = [192, 144];
const r = rng(12);

const night = drawn(
  1440,
  576,
  `<linearGradient id="air" x2="0" y2="1"><stop offset="0" stop-color="#231b5c"/><stop offset="1" stop-color="#6a4aa0"/></linearGradient>` +
    rect(0, 0, 1440, 576, 'url(#air)') +
    many(120, () => oval(r() * 1440, r() * 576, 0.8 + r(), 0.8 + r(), '#fff6d8', 'opacity=".7"')),
);

const defs = `<defs>${lightDefs('night')}<linearGradient id="deep" x2="0" y2="1"><stop offset="0" stop-color="#2b2370"/><stop offset="1" stop-color="#7a5ab8"/></linearGradient></defs>`;
/**
 * The river has a generator of its own, so a change to the stars of the night background does not
 * move these. A star takes four numbers; adding a call inside the loop shifts the stars after it.
 */
const s = rng(5);
/**
 * The fill refers to the gradient "deep", which is in defs, so this string works only in an SVG
 * that also contains defs.
 */
const river =
  rect(0, 0, W * 3, H * 3, 'url(#deep)') +
  path(`M-10 60Q150 20 260 130T${W * 3 + 10} 190V330Q430 330 330 260T-10 190Z`, '#8f9af0', 'opacity=".35"') +
  path(`M-10 90Q150 60 270 160T${W * 3 + 10} 220V290Q440 290 330 230T-10 160Z`, '#d6dcff', 'opacity=".4"') +
  many(130, (i) => {
    // The same t sets x and the middle of the band, so the stars slope down to the right: around y
    // 110 at the left edge and around y 240 at the right, with up to 60 either way.
    const t = s();
    return oval(t * W * 3, 110 + t * 130 + (s() - 0.5) * 120, 1 + s() * 1.8, 1 + s() * 1.8, i % 4 ? '#fff' : '#ffe08a');
  }) +
  halo(470, 66, 90, 90, 0.8) +
  path('M470 28a38 38 0 1 0 36 52a30 30 0 0 1-36-52Z', '#fff0b8') +
  // The two banks of the river in the sky, with one lover on each
  path('M-10 440V318Q60 292 138 322Q176 342 184 440Z', '#4a3f8f') +
  path('M-10 440V330Q60 304 132 332Q168 350 172 440Z', '#5f6fb8') +
  path(`M${W * 3 + 10} 440V306Q510 284 440 316Q400 338 394 440Z`, '#4a3f8f') +
  path(`M${W * 3 + 10} 440V318Q514 296 446 326Q410 346 406 440Z`, '#5f6fb8');

const magpie = (x: number, y: number, k: number, left: boolean, wing: number): string => {
  // The bird's own head entry is dropped and replaced by an empty string below, while the rest of
  // its look stays and gets the magpie colours.
  const { head: _, ...plain } = birds.bird!;
  const p = birdParts({ ...plain, color: '#3d4a8a', wing: dark('#3d4a8a', 0.2), head: '' });
  return g(x, y, g(0, -38, p.trunk + g(26, -22, p.head) + g(-6, -6, p.wing, wing)), 0, `${left ? -k : k} ${k}`);
};
/**
 * The y values form an arch, highest at 362. The first four birds face right and the last three
 * are mirrored, so both groups look inwards. The wings open further along the row, from 20 to 50
 * degrees.
 */
const bridge = [
  [150, 384],
  [192, 372],
  [234, 365],
  [280, 362],
  [344, 366],
  [386, 372],
  [430, 382],
]
  .map(([x, y], i) => magpie(x!, y!, 0.72, i > 3, 20 + i * 5))
  .join('');
const who = (name: string, x: number, y: number, k: number, left: boolean, face: Face, pose: Pose): string => {
  // Without the size from the cast, k alone decides how large the figure is here.
  const { size: _, ...look } = cast[name]!;
  return g(x, y, person(look, pose, face), 0, `${left ? -k : k} ${k}`);
};
const him: Pose = { torso: 20, head: -8, armB: [96, 2], armF: [58, 16], legF: [-18, -4], legB: [20, -10] };
const her: Pose = { torso: 20, head: -8, armB: [96, 2], armF: [40, 30], legF: [-16, -4], legB: [18, -10] };
const picture = (name: string): Drawing =>
  drawn(
    W * 3,
    H * 3,
    `<clipPath id="frame">${rect(0, 0, W * 3, H * 3, '#000', 8)}</clipPath><g clip-path="url(#frame)">${defs}${river}${bridge}${who('role', 164, 348, 0.86, false, 'happy', him)}${who(name, 414, 344, 0.86, true, 'happy', her)}${thing('red-heart', 288, 170, 34)}</g>`,
  );
/** Draws a piece of the puzzle as it comes out of a gift: it shows a part of the night sky. */
const piece = (i: number): Drawing => {
  // A generator for each piece, from 40 to 48, gives the nine pieces different stars, and
  // redrawing one leaves the others alone.
  const random = rng(40 + i);
  // The band tilts further with i: its left end drops from 50 to 82 while its right end rises from
  // 70 to 46. Index 4, the middle of the three rows of three, gets the heart in place of the star.
  return drawn(
    W,
    H,
    rect(0, 0, W, H, '#ffd35c', 12) +
      rect(5, 5, W - 10, H - 10, '#4a3c9a', 8) +
      path(`M5 ${50 + i * 4}Q96 ${20 + i * 6} ${W - 5} ${70 - i * 3}V${H - 34}Q96 ${H - 54} 5 ${H - 24}Z`, '#7f86dc') +
      many(14, () => oval(16 + random() * (W - 32), 16 + random() * (H - 32), 1.6 + random() * 2, 1.6 + random() * 2, '#fff6d8')) +
      thing(i === 4 ? 'red-heart' : 'glowing-star', W / 2, H / 2, 52),
  );
};

/**
 * The frame is 600 by 456, which leaves 12 on all sides of a whole picture. The seams run at x 192
 * and 384 and at y 144 and 288, where the pieces meet. Pieces are numbered from 1, so piece5 is
 * the one with the heart.
 */
export default {
  night,
  picture4: picture('NPCqiaoqiyueVega'),
  picture11: picture('NPCTingErVega'),
  picture18: picture('NPCGuDaVuzVega'),
  magpie: drawn(110, 90, g(50, 74, magpie(0, 0, 0.92, false, 50)), [34, 15, 5, 0]),
  gap: drawn(
    W,
    H,
    rect(6, 6, W - 12, H - 12, '#4a3f86', 10) +
      rect(6, 6, W - 12, H - 12, 'none', 10, 'stroke="#ffd35c" stroke-width="2.5" stroke-dasharray="9 8" opacity=".85"'),
  ),
  frame: drawn(600, 456, rect(0, 0, 600, 456, '#b5713e', 18) + rect(4, 4, 592, 448, '#ffd35c', 14) + rect(10, 10, 580, 436, '#3a2f6e', 8)),
  seams: drawn(W * 3, H * 3, line(`M${W} 0V${H * 3}M${W * 2} 0V${H * 3}M0 ${H}H${W * 3}M0 ${H * 2}H${W * 3}`, '#2b2370', 2.5, 'opacity=".6"')),
  ...(Object.fromEntries(Array.from({ length: 9 }, (_, i) => [`piece${i + 1}`, piece(i)])) as Record<string, Drawing>),
} satisfies Record<string, Drawing>;
