/*
 * Draws the museum's stands with their relics, the table for examining finds and the cave with its
 * visitors. The stands and the large finds are generated from the lists in the content, so a new
 * entry there gets its picture without a change here. Shape strings are joined back to front and
 * then wrapped by drawn or centred. The stones and the specks of dust take their numbers from one
 * shared random sequence, so the order of those pictures matters.
 */
import { lumps, relics } from '#content/goods/relics';
import { parts } from '../gen/person';
import { dark, g, halo, light, lightDefs, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { centred, type Drawing, drawn } from '../picture';
import { clayWorker } from '../things/relics';
import { thing } from '../things/thing';

// ——— the hall. Feet of a stand in the middle of the lower edge.
const [WIDTH, HEIGHT, TOP] = [170, 250, 88];
/**
 * Moves the origin to (85, 242), the foot of the stand. The lamp reaches up to -240 and so just
 * fits under the upper edge.
 */
const onFloor = (svg: string): Drawing => drawn(WIDTH, HEIGHT, lightDefs('day') + g(WIDTH / 2, HEIGHT - 8, svg));
/**
 * Longer names get smaller type to stay on the label, which is 88 wide: four characters at 19 take
 * about 76, five at 16 about 80 and six at 13.5 about 81.
 */
const plinth = (words: string): string =>
  oval(4, 0, 62, 9, C.shade, 'opacity=".2"') +
  rect(-46, -76, 92, 78, '#f4ead8', 6) +
  rect(16, -76, 30, 78, '#dccdb4', 6) +
  rect(-54, -TOP, 108, 16, '#fffaf0', 5) +
  rect(-44, -54, 88, 27, '#ffc53a', 4) +
  rect(-44, -54, 88, 4, '#ffe08a', 2) +
  text(0, -34, words, words.length > 5 ? 13.5 : words.length > 4 ? 16 : 19, '#5c3510');
/** The outline of a relic that the museum doesn't have yet. It is the same for all relics, so that it tells nothing about them. */
const missing = `<path d="M-26-92Q-42-138-13-158V-172H13V-158Q42-138 26-92Z" fill="#fff" fill-opacity=".28" stroke="#f6e6cc" stroke-width="4" stroke-dasharray="8 7"/>`;
/**
 * Long and short rays alternate, 108 and 92, at steps of 30 degrees.
 */
const rays = (color: string, opacity = 0.42): string =>
  many(12, (i) => g(0, 0, path(`M-4 0L-12 ${-108 + (i % 2) * 16}H12L4 0Z`, color, `opacity="${opacity}"`), i * 30));

/** The light over a relic that the player has given to the museum. */
const lamp = path('M-26-240H26L84 0Q0 16-84 0Z', '#fff6c8', 'opacity=".5"') + path('M-14-240H14L54 2Q0 12-54 2Z', '#fffbe6', 'opacity=".5"');

/**
 * Keys are built from the id, so two relics with the same id would leave only the later stand.
 */
const stands = Object.fromEntries(
  relics.map(({ id, name, drawn: icon, grade }) => {
    // A higher grade makes the relic larger: grade 3 gives 99.
    const size = 78 + 7 * grade;
    // The factor .43, less than half, lets the icon sink slightly into the top of the plinth, so
    // that it seems to stand there. The clay worker is a drawing of its own and is placed by its
    // foot.
    const shown = icon === 'worker' ? g(-12, -TOP, clayWorker, 0, 0.5) : thing(`relic-${icon}`, 0, -TOP - size * 0.43, size);
    // The halo has to come before the relic, and it grows stronger with the grade: 0.66 for grade
    // 3.
    return [`stand${id}`, onFloor(lamp + plinth(name) + halo(0, -TOP - size / 2, 70, 66, 0.3 + 0.12 * grade) + shown)];
  }),
);

// ——— the table for examining finds
const glass = centred(
  190,
  190,
  line('M42 42L78 78', '#6b4a3a', 22) +
    line('M42 42L78 78', '#a8683f', 14) +
    oval(-10, -10, 66, 66, '#c8842a') +
    oval(-10, -12, 64, 64, '#ffc53a') +
    oval(-10, -10, 53, 53, '#dff4fa', 'opacity=".5"') +
    line('M-46-24Q-38-48-14-52', '#ffffff', 8),
);
/**
 * The table top is painted after the front and hides its upper edge. The radio and the cup reach
 * above y = 0.
 */
const desk = drawn(
  620,
  150,
  rect(20, 40, 580, 110, '#a8683a', 10) +
    rect(20, 40, 580, 22, '#8a5232', 6) +
    rect(0, 16, 620, 34, '#c98d52', 10) +
    rect(0, 16, 620, 8, '#e0ab74', 5) +
    rect(330, 4, 180, 18, '#2f6b52', 6) +
    rect(330, 4, 180, 6, '#46906f', 4) +
    thing('radio', 80, -4, 58) +
    thing('teacup-without-handle', 150, 6, 34),
  [0, 40, 0, 0],
);
/**
 * The longest ray is 108, so it stays inside the half width of 130.
 */
const shine = (color: string): Drawing =>
  centred(260, 260, rays(color, 0.5) + oval(0, 0, 74, 74, light(color, 0.5), 'opacity=".45"') + oval(0, 0, 50, 50, '#fff', 'opacity=".5"'));

// ——— the cave below the floor
const r = rng(21);
/**
 * Each stone takes four numbers from r. Changing the count of stones also changes the dust in the
 * daylight below, which goes on with the same sequence.
 */
const cracks = centred(
  300,
  130,
  line('M0 0L-44-16L-70-8L-118-30M-44-16L-60-40M0 0L-30 26L-88 34M0 0L30-30L80-36L110-52M30-30L26-54M0 0L52 16L74 40M52 16L120 10', '#5b4a5c', 5) +
    many(14, () => oval((r() - 0.5) * 250, (r() - 0.5) * 90, 3 + r() * 5, 2 + r() * 3, '#b9a58f')),
);
const head = (name: string, x: number, y: number, k: number, face: 'shy' | 'wow' | 'happy', turn = 0): string => {
  // Leaves out the person's own size, since k sets the scale here. The entry in cast isn't
  // changed.
  const { size: _, ...look } = cast[name]!;
  const one = parts(look, face);
  // Only the pieces of the head are used. Back hair goes first and the hat last, so that they
  // overlap correctly.
  return g(x, y, one.hairBack + one.head + one.face + one.hair + one.hat, turn, k);
};
/**
 * The clip for the classmates repeats the lower edge of this outline, so both must change
 * together.
 */
const RIM = 'M-106 2L-78-30L0-42L82-28L112 2L70 22L2 28L-64 26Z';
/**
 * The dark ring of earth comes before the bright opening, which covers its middle.
 */
const daylight = drawn(
  440,
  380,
  g(
    220,
    70,
    path('M-92 4L-176 284Q0 330 176 284L96 4Z', '#fff3c4', 'opacity=".3"') +
      path('M-50 6L-88 292Q0 316 88 292L52 6Z', '#fff8dc', 'opacity=".34"') +
      path('M-134 14L-116-30L-74-48L0-56L80-48L128-26L142 16L102 40L56 24L0 48L-52 26L-100 44Z', '#4a3c62') +
      path(RIM, '#fff0c4') +
      many(26, () => oval((r() - 0.5) * 190, 40 + r() * 230, 1.5 + r() * 2.4, 1.5 + r() * 2.4, '#fff8dc', 'opacity=".85"')),
  ),
);
/** Classmates at the rim of the pit, who look down at the person who fell in. */
const classmates = drawn(
  240,
  96,
  g(
    120,
    66,
    `<clipPath id="rim"><path d="M-106 2L-100-66H100L112 2L70 22L2 28L-64 26Z"/></clipPath><g clip-path="url(#rim)">` +
      head('NPCTeacher', 2, 24, 0.46, 'shy') +
      head('p16', -56, 32, 0.42, 'wow', -5) +
      head('p15', 62, 32, 0.42, 'happy', 5) +
      '</g>' +
      [
        [-68, 22],
        [-42, 26],
        [-14, 30],
        [18, 30],
        [48, 26],
        [76, 22],
      ]
        .map(([x, y]) => oval(x!, y!, 7, 6, '#ffd2a6'))
        .join(''),
  ),
  [0, 0, 0, 7],
);

/**
 * Keyed by the icon and not by an id, so lumps that share an icon share one picture.
 */
const large = Object.fromEntries(lumps.map(({ drawn: lump }) => [lump, drawn(150, 150, thing(`relic-${lump}`, 75, 75, 146))]));

/**
 * The arm, its outline and its shine are all derived from this colour.
 */
const CLAY = '#c9885a';
/** The arm of a clay figure, which comes out of the ground and holds out its hoe. */
const arm = drawn(
  190,
  170,
  `<clipPath id="ground"><rect x="0" y="-40" width="190" height="206"/></clipPath><g clip-path="url(#ground)">` +
    g(
      84,
      150,
      line('M0 24C4-22-2-44 12-76', dark(CLAY, 0.25), 38) +
        line('M0 24C4-22-2-44 12-76', CLAY, 32) +
        line('M-9 16C-4-22-10-44 0-70', light(CLAY, 0.35), 6) +
        path('M-4-62H32V-48H-6Z', dark(CLAY, 0.14)) +
        oval(15, -88, 19, 20, CLAY) +
        line('M-8-30l10 8l-4 10l9 8', '#8a5232', 3.5) +
        line('M-62-34L76-132', '#8a5a3c', 10) +
        line('M-62-34L76-132', '#b98058', 4) +
        path('M60-142L88-116L112-108L104-128L84-148Z', '#6fa890') +
        g(
          16,
          -92,
          many(4, (i) => rect(-18 + i * 9.5, -16, 9, 31, CLAY, 5) + rect(-17 + i * 9.5, -14, 3, 25, light(CLAY, 0.4), 2)),
          -36,
        ),
    ) +
    '</g>',
);

/**
 * Later keys win, so a lump called "glass" or "desk" would lose its picture to the one below.
 */
export default {
  arm,
  ...large,
  empty: onFloor(plinth('？') + missing),
  ...stands,
  glass,
  desk,
  D_green_01: shine('#57b34a'),
  D_blue_01: shine('#47a6e6'),
  G_orange_01: shine('#ff9a3d'),
  G_Red_01: shine('#e8492f'),
  cracks,
  daylight,
  class: classmates,
} satisfies Record<string, Drawing>;
