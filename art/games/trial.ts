/*
 * Draws three open doors of one shape, which differ in color and in the view behind them. The
 * views are plain SVG text, measured from the upper left corner of the opening. The door helper
 * moves such a view into place and clips it, so a view may run past its edges. Everything is put
 * together once, when the module loads.
 */
import { car } from '../gen/city';
import { face, outlines, rim, skin } from '../gen/stones';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { somebody } from '../scenes/company';
import { thing } from '../things/thing';

const [WIDTH, HEIGHT] = [212, 188] as const;
const [LEFT, TOP, INSIDE, TALL] = [44, 14, 108, 146] as const;

/** Draws an open door without a house around it. `behind`: the view through it, 108 × 146, drawn from its upper left corner. */
const door = (name: string, color: string, behind: string): Drawing =>
  drawn(
    WIDTH,
    HEIGHT,
    oval(WIDTH / 2, 180, 74, 7, C.shade, 'opacity=".18"') +
      rect(LEFT - 9, TOP - 9, INSIDE + 18, TALL + 14, dark(color), 9) +
      rect(LEFT - 9, TOP - 9, INSIDE + 18, TALL + 10, color, 9) +
      `<clipPath id="${name}">${rect(LEFT, TOP, INSIDE, TALL, '#fff', 3)}</clipPath><g clip-path="url(#${name})">${g(LEFT, TOP, behind)}</g>` +
      // The door stands open towards the viewer.
      path(`M${LEFT + INSIDE} ${TOP}L${LEFT + INSIDE + 42} ${TOP + 14}V${TOP + TALL + 12}L${LEFT + INSIDE} ${TOP + TALL}Z`, light(color, 0.3)) +
      path(`M${LEFT + INSIDE + 8} ${TOP + 14}l26 8v46l-26-4ZM${LEFT + INSIDE + 8} ${TOP + 78}l26 4v52l-26-10Z`, dark(color, 0.08), 'opacity=".5"') +
      oval(LEFT + INSIDE + 35, TOP + 82, 4, 5, C.sun),
  );

/**
 * The last outline, whichever number it has. The skin, the face and the rim share it, so they have
 * the same shape.
 */
const which = outlines.length - 1;
/**
 * Two rows of three: i = 4 gives column 1 and row 1, so x 54 and y 52.
 */
const workshop =
  rect(0, 0, INSIDE, TALL, '#7d6a86') +
  [0, 1, 2, 3, 4, 5].map((i) => g(14 + (i % 3) * 40, 18 + Math.floor(i / 3) * 34, face(i % outlines.length), i * 40, 0.2)).join('') +
  rect(0, 92, INSIDE, 60, '#8a6a5c') +
  rect(-4, 98, 120, 12, '#cfe0ea', 4) +
  g(34, 78, skin('#b59a6a', which, 3), -8, 0.34) +
  g(78, 78, face(which) + oval(0, 0, 34, 26, '#3fbf74') + oval(-8, -8, 14, 9, '#8fe8b0') + rim('#b59a6a', which), 10, 0.34);
const street =
  rect(0, 0, INSIDE, 86, '#bfe4f5') +
  rect(-8, 26, 46, 66, '#ffd98a', 3) +
  rect(66, 14, 54, 78, '#f7b49a', 3) +
  rect(0, 86, INSIDE, 62, '#f1e1c6') +
  somebody('NPCZevEduRovAdido', 46, 140, 0.36, { face: 'happy' }) +
  g(78, 72, line('M-14 30L4-6', '#45405f', 4) + rect(-4, -24, 18, 28, '#2b2748', 4, 'transform="rotate(14)"')) +
  thing('red-heart', 88, 30, 18) +
  thing('red-heart', 74, 14, 12);
/**
 * The same path twice: 22 wide and then 16 on top leaves a pale edge of 3 on both sides.
 */
const route =
  rect(0, 0, INSIDE, TALL, '#a4d86e') +
  line('M-6 122H54V74H92V30H30V-8', '#fff4dc', 22) +
  line('M-6 122H54V74H92V30H30V-8', '#8f90ad', 16) +
  line('M20 122H54V74H92V30H64', '#ffc53a', 5, 'stroke-dasharray="9 6"') +
  g(26, 132, car('mini'), 0, 0.3) +
  thing('banana', 92, 54, 18) +
  thing('newspaper', 56, 30, 18);

/**
 * The first argument becomes the id of the clip path, so two doors on one page need different
 * names.
 */
export default {
  stones: door('trialStones', '#8a5ab0', workshop),
  onAir: door('trialOnAir', '#e8604a', street),
  sweeping: door('trialSweeping', '#38b0c8', route),
} satisfies Record<string, Drawing>;
