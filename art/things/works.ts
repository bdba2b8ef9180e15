/*
 * Draws building materials, scrap, ores, metal bars, gems, antiques and a few other objects as SVG
 * strings, and collects them by icon name while the module loads. Goods that come in several kinds
 * share a helper that takes a colour and mixes the lighter and darker tones from it, so a new kind
 * usually needs one line in the record. Parts are joined in painting order, with later ones on
 * top. The helpers written as constants have to stand above the record, while the star at the end
 * is a hoisted function declaration.
 */
import { hats } from '../gen/hats';
import { dark, g, light, line, oval, path, rect } from './shapes';

/**
 * `words` is a finished SVG drawing and not text, so a caller passes shapes for the label, as
 * cement does with a blue plate and two white lines. It is added last because the shade on the
 * right side reaches in to x = 21 and would otherwise darken a label that extends that far.
 */
const sack = (c: string, words: string) =>
  path('M6 9C5 5 27 5 26 9L28 27C28 30 4 30 4 27Z', c) +
  path('M22 6.800C25 7.300 26 8 26 9L28 27C28 29 25 29.600 21 29.800Z', dark(c, 0.16)) +
  line('M7 9.500H25', dark(c, 0.3), 1.5) +
  words;
/**
 * A single brick in three tones: light top, dark right side and plain front. The top and the side
 * are slanted faces that meet the front at 24, 16 and each other along the line to 31, 8.5. These
 * corners are repeated in the separate shapes, so moving one means changing the others too, or a
 * gap opens between the faces.
 */
const brick = (c: string) =>
  path('M1 16L8 8.500H31L24 16Z', light(c, 0.4)) +
  path('M24 16L31 8.500V19L24 28Z', dark(c, 0.3)) +
  rect(1, 16, 23, 12, c, 0.8) +
  rect(4, 18, 9, 1.8, light(c, 0.4), 0.9) +
  line('M14 24.500H18.500M20 20H21M6 25H7', dark(c, 0.2), 1.5);
/**
 * Six bricks in rows of three, two and one. Neighbours are 9 apart and 8.4 wide, which leaves a
 * joint of 0.6, and a higher row starts half a step further right: x = 3, then 7.5, then 12. Rows
 * are 6.5 apart for a height of 6. In a brick the dark shape is 6 high and the face 4.6, so 1.4 of
 * dark remains as the lower edge.
 */
const brickPile = (c: string) =>
  [
    [3, 20],
    [12, 20],
    [21, 20],
    [7.5, 13.5],
    [16.5, 13.5],
    [12, 7],
  ]
    .map(([x, y]) => rect(x!, y!, 8.4, 6, dark(c, 0.2), 1) + rect(x!, y!, 8.4, 4.6, c, 1) + rect(x! + 1, y! + 0.9, 3.5, 1, light(c, 0.4), 0.5))
    .join('');
/**
 * Draws a rock with three patches of `vein`, the first two of which get a small glint. The shaded
 * and lit faces reuse corner points of the outline, such as 16, 4 and 26, 9, so they have to move
 * along with it. Plain stone uses the same drawing: its two colours are so close, #8f8a84 and
 * #8a857e, that the patches hardly stand out.
 */
const lump = (rock: string, vein: string) =>
  path('M4 22L7 10L16 4L26 9L29 20L22 28H9Z', rock) +
  path('M16 4L26 9L29 20L22 28L20 17Z', dark(rock, 0.16)) +
  path('M7 10L16 4L20 17L11 15Z', light(rock, 0.2)) +
  path('M9 20L12 17L15 20L12 23ZM19 20L22 16L25 20L22 24ZM14 10L17 8L18 12L15 13Z', vein) +
  path('M10.500 19L12 17L13 18.500L11.500 20ZM20.500 18.500L22 16L23 18L21.500 20Z', light(vein, 0.6));
/**
 * The light band ends at y = 14.5 and has to follow the slanted sides. The left side runs from 8,
 * 11 to 3, 23, so at 14.5 it has reached 8 - 5 * 3.5 / 12, about 6.5, and the right side mirrors
 * this at 25.5. A change to the height of the band needs new x values by the same sum. The darker
 * strip below, from 23 to 27, gives the bar its thickness.
 */
const bar = (c: string) =>
  path('M8 11H24L29 23H3Z', c) +
  path('M8 11H24L25.500 14.500H6.500Z', light(c, 0.55)) +
  path('M3 23H29V27H3Z', dark(c, 0.24)) +
  line('M12 19H20', light(c, 0.5), 1.6);
/**
 * The whole stone is filled first and the facets are laid over it, with the light falling from the
 * upper left: the flat top is lightest, the left corner less so, and the right side is darkest.
 * The triangle from 11, 13 and 21, 13 down to 16, 29 gets no facet and shows the plain colour.
 * Facets share their corners, so these have to be moved together.
 */
const gem = (c: string) =>
  path('M8 6H24L30 13L16 29L2 13Z', c) +
  path('M24 6L30 13L16 29L21 13Z', dark(c, 0.2)) +
  path('M8 6L11 13H2Z', light(c, 0.35)) +
  path('M8 6H24L21 13H11Z', light(c, 0.6)) +
  path('M2 13H11L16 29Z', dark(c, 0.08));
/**
 * The pairs hold the top of a plank and its shift to the right, so the middle one sticks out by 1
 * and the stack looks less regular. Planks are 7 apart and 6.5 high, which leaves a gap of 0.5.
 * The face is 5.2 high over the dark shape, so 1.3 stays visible as the lower edge. The two
 * strokes of grain take the same shift and stay in place on their plank.
 */
const planks = (c: string) =>
  [
    [5, 0],
    [12, 1],
    [19, 0],
  ]
    .map(
      ([y, o]) =>
        rect(3 + o!, y! + 0.5, 25, 6.5, dark(c, 0.22), 1.2) +
        rect(3 + o!, y! + 0.5, 25, 5.2, c, 1.2) +
        line(`M${7 + o!} ${y! + 3}h9M${19 + o!} ${y! + 2.4}h5`, dark(c, 0.18), 1),
    )
    .join('');

/**
 * Colour patterns come from the index. Floor tiles are cream where i % 3 is 0, which for four
 * tiles means 0 and 3, the two on one diagonal. Roof tiles use (i + r) % 2 and alternate both
 * along and across the rows. Some icons are drawn around 0, 0 and moved to the middle by `g`,
 * which lets them be tilted as a whole; others use the 32-unit grid directly. Any string is
 * accepted as a key, so the type checker doesn't notice a misspelt name.
 */
export const works: Record<string, string> = {
  // A guitar of wood.
  guitar: g(
    13,
    20,
    rect(-1.4, -19, 2.8, 18, '#6b3b2a', 1) +
      rect(-2.4, -23.5, 4.8, 5.5, '#8a5230', 1.4) +
      oval(0, 4, 8.2, 7.4, '#b8743a') +
      oval(0, -3.8, 6.2, 5.6, '#b8743a') +
      oval(0, 4, 7, 6.2, '#e8a860') +
      oval(0, -3.8, 5, 4.4, '#e8a860') +
      oval(0, 0.2, 2.6, 2.6, '#5a2f22') +
      rect(-3.2, 5.6, 6.4, 1.8, '#6b3b2a', 0.8) +
      line('M-0.700-18V6M0.700-18V6', '#fff3dc', 0.4),
    40,
  ),
  brick: brick('#d9654a'),
  'brick-red': brickPile('#d9654a'),
  'brick-good': brickPile('#c8503a') + g(25, 8, star('#ffc53a'), 0, 0.5),
  'brick-grey': brickPile('#9a98ac'),
  // A plaster, for players who have carried too many bricks.
  plaster: g(
    16,
    16,
    rect(-12, -11.5, 24, 24, dark('#f0d0a0', 0.2), 3) +
      rect(-12, -12.5, 24, 24, '#f0d0a0', 3) +
      oval(0, -0.5, 8.5, 8.5, '#4a3a34') +
      oval(-2.5, -3.5, 3, 2, '#8a7468') +
      path('M12 4.500V8.500Q12 11.500 9 11.500H5Z', light('#f0d0a0', 0.6)),
    -12,
  ),
  // The white helmet of contractors, who let others carry the bricks.
  'white-helmet': g(15, 39, hats.helmet('#efeaf2', '#c4bccf'), 0, 0.21),
  cement: sack('#c9c6d4', rect(9, 14, 13, 10, '#5b6c9c', 1.5) + line('M12 17.500H19M12 20.500H17', '#ffffff', 1.5)),
  sand:
    path('M2 26C7 16 11 9 16 8C22 9 26 18 30 26Z', '#e8c078') +
    path('M16 8C22 9 26 18 30 26H19C21 19 19 12 16 8Z', '#cfa25c') +
    [
      [12, 17],
      [16, 13],
      [10, 22],
      [17, 21],
      [22, 23],
    ]
      .map(([x, y]) => oval(x!, y!, 0.9, 0.7, '#fff0c8'))
      .join('') +
    rect(2, 25, 28, 3, '#b98d4a', 1.5),
  'steel-bars': g(
    16,
    16,
    [-7, -2.5, 2, 6.5]
      .map((y, i) => rect(-14, y - 2, 28, 3.8, i % 2 ? '#8a98b0' : '#a9b6cc', 1.9) + line(`M-11 ${y - 0.6}H4`, '#e0e8f4', 0.9))
      .join('') +
      rect(-6, -9.5, 3, 19, '#e8604a', 1) +
      rect(5, -9.5, 3, 19, '#e8604a', 1),
    -18,
  ),
  'steel-beam': g(
    16,
    16,
    path('M-13-8H13V-4H3V4H13V8H-13V4H-3V-4H-13Z', '#8a98b0') +
      path('M-13-8H13V-6H-13ZM-13 4H-3V-4H-1V4H13V5.500H-13Z', '#c8d2e4') +
      rect(-13, 6.5, 26, 1.5, '#5f6c88'),
    -10,
  ),
  tiles:
    [0, 1, 2]
      .map((r) =>
        [0, 1, 2]
          .map((i) => path(`M${3 + i * 8.7 + (r % 2) * 0} ${5 + r * 7.5}h8.200v6a4.100 3.500 0 0 1-8.200 0Z`, (i + r) % 2 ? '#5a74a8' : '#6f8ac0'))
          .join(''),
      )
      .join('') + line('M5 7H9M14 7H18M22.500 7H26.500', '#b5c8ea', 1.2),
  'floor-tiles': [
    [4, 4],
    [16.5, 4],
    [4, 16.5],
    [16.5, 16.5],
  ]
    .map(
      ([x, y], i) =>
        rect(x!, y!, 11.5, 11.5, dark(i % 3 ? '#8fd0c4' : '#f4ead4', 0.18), 1.5) +
        rect(x!, y!, 11.5, 10, i % 3 ? '#8fd0c4' : '#f4ead4', 1.5) +
        line(`M${x! + 2} ${y! + 2.5}h4`, '#ffffff', 1.2),
    )
    .join(''),
  planks: planks('#d9a060'),
  'good-planks': planks('#a8683a'),
  logs: [
    [9, 21],
    [22, 21],
    [15.5, 11],
  ]
    .map(
      ([x, y]) =>
        oval(x!, y!, 7, 7, '#8a5a3c') +
        oval(x!, y!, 5.4, 5.4, '#e8b880') +
        `<circle cx="${x}" cy="${y}" r="3" fill="none" stroke="#b98450" stroke-width="1.200"/>` +
        oval(x!, y!, 0.9, 0.9, '#b98450'),
    )
    .join(''),
  nails: [-24, 2, 28]
    .map((a) =>
      g(16, 17, line('M0-9V11', '#8a98b0', 2.2) + line('M-3.500-10.500H3.500', '#b8c4d8', 2.6) + path('M-1.100 10H1.100L0 14Z', '#5f6c88'), a),
    )
    .join(''),
  pipe:
    path('M4 9H17C24 9 25 15 25 18V28H17V18C17 17.500 17 17 16 17H4Z', '#9ab0c8') +
    path('M4 14H17C20 14 21 16 21 19V28H17V18C17 17.500 17 17 16 17H4Z', '#7a90ac') +
    rect(2, 7, 4.5, 12, '#b8c8dc', 1.5) +
    rect(15, 25.5, 12, 4.5, '#b8c8dc', 1.5),
  'paint-bucket':
    path('M6 12C6 2 26 2 26 12', 'none', 'stroke="#8a98b0" stroke-width="1.800"') +
    path('M5 12H27L25 29H7Z', '#dfe4ee') +
    path('M20 12H27L25 29H19Z', '#b9c2d4') +
    oval(16, 12, 11, 3.6, '#4a9ad0') +
    path('M9 13C9 20 11 20 11.500 16C12 22 15 23 15.500 15Z', '#4a9ad0'),
  cardboard:
    path('M4 12L16 7L28 12L16 17Z', '#e8c08a') +
    path('M4 12L16 17V29L4 24Z', '#cf9f66') +
    path('M28 12L16 17V29L28 24Z', '#b5844c') +
    path('M10 9.500L22 14.500V18L19 19V16L7 11Z', '#fff0d0'),
  'plastic-bottle':
    path('M12 9C8 12 9 15 9 17V27C9 29 10 30 12 30H20C22 30 23 29 23 27V17C23 15 24 12 20 9Z', '#a8e0ee') +
    rect(12.5, 3, 7, 5, '#2f74c0', 1.5) +
    rect(13, 7, 6, 3, '#c8eef6') +
    rect(9, 17, 14, 6, '#4fae7a') +
    line('M12 13V27', '#ffffff', 1.5, 'opacity=".8"'),
  'tin-can':
    rect(8, 6, 16, 22, '#c8423a', 2.5) +
    rect(19, 6, 5, 22, '#9a2f2a', 2) +
    oval(16, 6.5, 8, 2.6, '#d8dfea') +
    oval(16, 6.5, 5.5, 1.6, '#aab4c8') +
    oval(16, 27, 8, 2.2, '#aab4c8') +
    path('M8 15Q16 11 24 15V19Q16 15 8 19Z', '#fff8e9'),
  'scrap-iron':
    path('M3 24L9 10L15 13L20 6L29 14L27 25L15 28Z', '#8f8aa0') +
    path('M20 6L29 14L27 25L18 18Z', '#6f6a84') +
    path('M9 10L15 13L11 20L5 20Z', '#b0685a') +
    line('M13 17L20 14M15 22L22 22', '#c8c4d8', 1.5),
  wire:
    `<circle cx="16" cy="16" r="10" fill="none" stroke="#d9803a" stroke-width="6"/><circle cx="16" cy="16" r="11" fill="none" stroke="#f0b070" stroke-width="1.200"/><circle cx="16" cy="16" r="8.500" fill="none" stroke="#a8582a" stroke-width="1.200"/>` +
    line('M25 21Q30 24 28 29', '#d9803a', 2),
  'ore-iron': lump('#8f8aa0', '#c8603a'),
  'ore-copper': lump('#8a8496', '#e8904a'),
  'ore-silver': lump('#7a7890', '#dfe6f2'),
  'ore-gold': lump('#8a7e8c', '#ffc53a'),
  'ore-crystal': lump('#7a7498', '#8fe0f0'),
  'ore-coal': lump('#4a465c', '#6b6684'),
  'iron-bar': bar('#a9b6cc'),
  'copper-bar': bar('#e0904a'),
  'silver-bar': bar('#dfe6f2'),
  'gold-bar': bar('#ffc53a'),
  'gem-red': gem('#e8492f'),
  'gem-green': gem('#3fae6a'),
  'gem-yellow': gem('#ffc53a'),
  'gem-violet': gem('#9a6ad0'),
  'gem-pink': gem('#ff8fb0'),
  'raw-stone': lump('#8f8a84', '#8a857e'),
  'raw-jade':
    path('M4 21L8 9L17 4L27 10L29 21L21 28H9Z', '#8f8478') +
    path('M12 9L20 8L25 15L22 23L13 23L9 16Z', '#57b98a') +
    path('M12 9L20 8L18 15L9 16Z', '#a0e0c0') +
    path('M20 8L25 15L22 23L18 15Z', '#3f9a70'),
  'half-jade':
    line('M13 3Q17 5 15 9', '#e8492f', 1.8) +
    path('M18 7.500A9.800 9.800 0 1 0 18 26.500L16 23L19 20.500L15.500 18L18.500 14.500L16 11Z', '#57b98a') +
    path('M18 7.500L16 11L18.500 14.500L15.500 18L19 20.500L16 23L18 26.500Q14.500 27.500 12 26.500Q15 17 13 8Z', '#3f9a70') +
    line('M8.500 15Q10 11.500 13 10.500', '#d0f4e0', 1.6),
  'bronze-tripod':
    rect(6, 4, 3.5, 7, '#5f8a70', 1.5) +
    rect(22.5, 4, 3.5, 7, '#5f8a70', 1.5) +
    path('M4 10H28L26 22H6Z', '#6f9a7e') +
    path('M20 10H28L26 22H19Z', '#4f7a62') +
    rect(3, 8.5, 26, 3.5, '#8fb89a', 1.5) +
    rect(7, 21, 4, 9, '#5f8a70', 1.8) +
    rect(21, 21, 4, 9, '#4f7a62', 1.8) +
    line('M8 16h3v-2h3v3h3v-3h3v2h3', '#b8d8c0', 1.3),
  'old-coin':
    oval(16, 17, 12, 12, '#a87a2f') +
    oval(16, 16, 12, 12, '#d9a84a') +
    `<circle cx="16" cy="16" r="9.500" fill="none" stroke="#a87a2f" stroke-width="1.200"/>` +
    rect(12.5, 12.5, 7, 7, '#fffaf0', 0.5) +
    line('M16 7.500V10M16 22V24.500M7.500 16H10M22 16H24.500', '#8a5f1e', 1.6),
  'porcelain-vase':
    path('M12 4H20L19 9C27 13 26 24 21 29H11C6 24 5 13 13 9Z', '#dbe6f7') +
    path('M18.500 4H20L19 9C27 13 26 24 21 29H17C22 23 22 14 17.500 9Z', '#b3c3e2') +
    line('M9 15Q13 12 16 15T23 15M9 22Q13 25 16 21T23 22M13 6.500H19', '#2f5fb0', 1.5) +
    oval(16, 18.5, 2, 1.8, '#2f5fb0'),
  'clay-teapot':
    path('M22 14C30 12 30 22 23 22', 'none', 'stroke="#7a3a28" stroke-width="2.500"') +
    path('M8 18L2 11L5 10L11 15Z', '#8f4a34') +
    path('M6 18C6 9 24 9 24 18C24 25 21 27 15 27S6 25 6 18Z', '#a0563c') +
    path('M19 12C23 13 24 16 24 18C24 25 21 27 15 27C20 24 21 17 19 12Z', '#7f3f2a') +
    path('M10 12C11 9 19 9 20 12Z', '#b5694c') +
    oval(15, 8.5, 1.9, 1.7, '#7f3f2a') +
    line('M9 17Q10 13.500 13 13', '#e0a88c', 1.4),
  seal:
    rect(9, 17, 14, 12, '#e8d8c0', 1.5) +
    rect(18, 17, 5, 12, '#c9b498', 1.5) +
    rect(9, 26, 14, 3.5, '#d8322f', 1) +
    path('M10 17C8 9 13 9 12 6C14 2 19 3 20 6C24 7 24 12 22 17Z', '#f4e8d4') +
    path('M18 4.500C20 5 20.300 5.500 20 6C24 7 24 12 22 17H18C20 12 20 8 18 4.500Z', '#d8c8b0') +
    oval(15, 8, 1, 1, '#4a3346'),
  'bronze-mirror':
    oval(16, 14, 12, 12, '#8a9a5a') +
    oval(16, 14, 9.5, 9.5, '#b8c88a') +
    Array.from({ length: 8 }, (_, i) => oval(0, -7.5, 1.3, 1.3, '#6f7f44', `transform="translate(16 14) rotate(${i * 45})"`)).join('') +
    oval(16, 14, 3, 3, '#6f7f44') +
    rect(14.5, 25, 3, 6, '#8a9a5a', 1),
  'wooden-fish':
    path('M4 19C4 9 28 9 28 19C28 27 4 27 4 19Z', '#b8603a') +
    path('M20 12C26 13.500 28 16 28 19C28 25 20 26 14 25C20 23 22 17 20 12Z', '#8f4426') +
    line('M5 20H19', '#5a2a18', 2.5) +
    oval(11, 14.5, 1.7, 1.7, '#ffe08a') +
    line('M20 8L29 3', '#d9a86c', 2) +
    oval(19.5, 8.2, 2, 2, '#8f4426'),
  'tollmark-card': g(
    16,
    16,
    rect(-13, -9, 26, 19, dark('#ffd98a', 0.25), 2.5) +
      rect(-13, -9, 26, 17.5, '#ffe9bd', 2.5) +
      rect(-13, -9, 26, 5, '#2f74c0', 2.5) +
      rect(-10, -1, 8, 7, '#bfe6f7', 1.5) +
      oval(-6, 1.3, 1.9, 1.9, '#ffd2a6') +
      path('M-9.300 6C-9 2.800-3 2.800-2.700 6Z', '#f0563f') +
      line('M1 0H9M1 3H6', '#b98d58', 1.3) +
      `<circle cx="8" cy="4.500" r="3.600" fill="none" stroke="#e8492f" stroke-width="1.500"/>` +
      line('M6.500 4.500L7.700 5.700L9.800 3.300', '#e8492f', 1.3),
    -8,
  ),
  'scratch-card': g(
    16,
    16,
    rect(-12, -10, 24, 20, '#e8492f', 2.5) +
      rect(-12, -10, 24, 6, '#ffc53a', 2.5) +
      rect(-9, -1, 18, 8, '#c9c6d4', 1.5) +
      path('M-8 5C-4 0-2 6 1 1S6 3 8 0V6H-8Z', '#fffaf0') +
      line('M-8-7H2', '#b5570f', 1.8),
    8,
  ),
  swing:
    line('M5 30L9 4M5 30L1 30M27 30L23 4M27 30L31 30', '#5b6c9c', 2.8) +
    line('M7 4H25', '#e8492f', 3.4) +
    line('M12 5L10.500 21M20 5L21.500 21', '#8a98b0', 1.6) +
    rect(8.5, 20, 15, 4, '#ffc53a', 1.5) +
    rect(8.5, 22.5, 15, 1.5, '#dd9322', 0.7),
  spring: line('M9 27C3 24 27 22 23 19S5 20 9 16S27 16 23 12S5 12 9 8S25 8 22 4', '#8a98b0', 2.6),
  detector:
    line('M24 3L13 20', '#5b6c9c', 2.8) +
    rect(20, 4, 8, 6, '#ffc53a', 2) +
    rect(22, 5.5, 3, 2, '#4a3346', 0.5) +
    `<ellipse cx="11" cy="24" rx="9" ry="4.500" fill="none" stroke="#e8492f" stroke-width="3"/>` +
    oval(11, 24, 3, 1.4, '#e8492f'),
  'brick-carrier':
    line('M16 30V15', '#c98d52', 2.8) +
    path('M5 8L16 17L27 8', 'none', 'stroke="#a8683a" stroke-width="3" stroke-linejoin="round"') +
    g(16, 9, rect(-7, -4, 6.5, 4.5, '#d9654a', 1) + rect(0.5, -4, 6.5, 4.5, '#c8503a', 1) + rect(-3.5, 1, 7, 4.5, '#e07a5c', 1)),
};

/**
 * Draws a five-pointed star around 0, 0 that reaches 11 units up and to both sides. The caller
 * sets place and size: for the good bricks it is scaled by 0.5 and moved to 25, 8, so it spans x =
 * 19.5 to 30.5 in the upper right corner, beside the single top brick. There it is added after the
 * pile, because it slightly overlaps that brick.
 */
function star(c: string): string {
  // Outer tips and inner corners take turns, and the right half mirrors the left: 3.3, -4 has its
  // partner at -3.3, -4. A change to one side has to be repeated with the opposite sign of x.
  return path('M0-11L3.300-4L11-3L5.300 2.400L6.800 10L0 6.200L-6.800 10L-5.300 2.400L-11-3L-3.300-4Z', c);
}
