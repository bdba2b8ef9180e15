/*
 * Draws two wide scenes, seven photographs of mended bowls and two stamps, all as SVG strings made
 * once at load. The bowl is the shared part: each photograph and the hospital room call the same
 * function with a description of the repair, so a change to it shows in all of them. The two
 * scenes also share gradients, which have to be written into each picture that refers to them.
 */
import * as city from '../gen/city';
import { g, line, many, oval, path, rect } from '../gen/svg';
import { type Drawing, drawn } from '../picture';
import { furniture } from '../scenes/furniture';
import { emoji, icon } from '../things/emoji';

/**
 * Both scenes have this size. Their drawings mix these names with fixed numbers, such as the floor
 * at 400, so a new size needs more than a change here.
 */
const [WIDTH, HEIGHT] = [1440, 576] as const;
/**
 * The furniture of the ward is placed from this line, 720: the bed stands at 720 + 310 = 1030 and
 * the door at 720 - 420 = 300.
 */
const MIDDLE = WIDTH / 2;
/**
 * Gradients are found by their ids, so a picture that fills with `url(#lamp)` or `url(#night)`
 * must contain this string as well. The lamp fades to nothing at its edge, and the night runs from
 * top to bottom because x2 is 0 and y2 is 1.
 */
const glows =
  '<radialGradient id="lamp"><stop offset="0" stop-color="#ffe9a8" stop-opacity=".9"/><stop offset="1" stop-color="#ffb46b" stop-opacity="0"/></radialGradient>' +
  '<linearGradient id="night" x2="0" y2="1"><stop offset="0" stop-color="#27306e"/><stop offset="1" stop-color="#8a6ab0"/></linearGradient>';
/**
 * Works only in a picture that includes `glows`. The oval is flattened to four fifths, so r = 240
 * gives a height of 192 to each side, and `opacity` weakens the fading that the gradient already
 * has.
 */
const glow = (x: number, y: number, r: number, opacity = 0.8): string => oval(x, y, r, r * 0.8, 'url(#lamp)', `opacity="${opacity}"`);

/**
 * Says how a bowl was repaired. Staples are spread over 72 units from y = -20: three stand at -20,
 * 16 and 52, four at -20, 4, 28 and 52. The divisor is at least 2, so two staples keep the spacing
 * of three and stand at -20 and 16, and a single one doesn't lead to 0 / 0. An empty list draws
 * none.
 */
interface Mended {
  /** Angles of the staples that hold the crack together, from the rim down. */
  staples: readonly number[];
  /**
   * Colour of the staples, golden if left out. It is all that tells photo4 from photo0, as both
   * have the angles 0, 26, 0.
   */
  metal?: string;
  /**
   * Replaces the crack with a streak of light and sparkles. Staples are drawn regardless of it, so
   * a bowl without them also needs an empty list.
   */
  polished?: boolean;
}
/** Draws a bowl that was broken once, with staples across the crack. */
const bowl = ({ staples, metal = '#d89a2c', polished }: Mended): string =>
  oval(6, 88, 120, 14, '#3b2a6b', 'opacity=".22"') +
  rect(-46, 66, 92, 20, '#cfdcec', 6) +
  path('M-132-62H132C126 18 74 70 42 74H-42C-74 70-126 18-132-62Z', '#eef4fb') +
  path('M60-62H132C126 18 74 70 42 74H10C60 60 84 0 60-62Z', '#d4e0f0') +
  oval(0, -62, 132, 22, '#f8fbff') +
  oval(0, -60, 116, 15, '#b8cce4') +
  line('M-124-28Q0 14 124-28', '#5a86c8', 6) +
  (polished ? line('M-92-24Q-84 22-56 46', '#ffffff', 12) + icon('sparkles', 40, -36, 62) : line('M-8-40L9-16L-8 10L8 40L-4 72', '#7a6a80', 4)) +
  staples
    .map((angle, i) =>
      g(
        0,
        -20 + (i * 72) / Math.max(2, staples.length - 1),
        rect(-23, -6, 46, 12, metal, 5) + rect(-23, -6, 46, 4, '#fff0c0', 2, 'opacity=".6"'),
        angle,
      ),
    )
    .join('');

/** Draws a photograph of a bowl on a sill, with a view behind it. */
const photo = (place: string, [sky, ground]: readonly [string, string], mended: Mended): Drawing =>
  drawn(
    500,
    330,
    rect(6, 10, 494, 320, '#3b2a6b', 10, 'opacity=".25"') +
      rect(0, 0, 494, 320, '#fffdf6', 10) +
      rect(18, 18, 458, 258, sky, 4) +
      path('M18 190Q150 160 250 186T476 176V276H18Z', ground) +
      icon(place, 34, 48, 150) +
      rect(18, 232, 458, 44, '#a8744a') +
      rect(18, 232, 458, 8, '#c98d5c') +
      g(310, 164, bowl(mended), 0, 0.94) +
      line('M40 298H190M210 298H260', '#c8c0d0', 5),
  );

/** The hospital room of the father of 七月, a girlfriend of the player. The bowl beside his bed was mended with staples too. */
const ward = drawn(
  WIDTH,
  HEIGHT,
  glows +
    rect(0, 0, WIDTH, 400, '#dcecea') +
    rect(0, 250, WIDTH, 150, '#c4dedc') +
    rect(0, 246, WIDTH, 7, '#a8cccc') +
    rect(0, 396, WIDTH, 180, '#b8b4cc') +
    rect(0, 392, WIDTH, 8, '#9a96b4') +
    many(9, (i) => line(`M${i * 180 - 60} 576L${i * 160 + 60} 400`, '#a8a4c0', 2)) +
    rect(MIDDLE - 120, 58, 210, 170, '#ffffff', 8) +
    rect(MIDDLE - 108, 70, 186, 146, '#ffd9a8', 4) +
    oval(MIDDLE + 30, 170, 28, 28, '#fff0b0') +
    rect(MIDDLE - 18, 70, 7, 146, '#ffffff') +
    g(MIDDLE + 310, 430, furniture.bed!('#8fb8d0', ''), 0, 1.1) +
    rect(MIDDLE + 130, 336, 76, 92, '#e8d4b0', 6) +
    rect(MIDDLE + 126, 330, 84, 12, '#f4e4c4', 4) +
    g(MIDDLE + 168, 316, bowl({ staples: [0, 24, 0] }), 0, 0.2) +
    g(MIDDLE - 420, 400, rect(-70, -230, 140, 234, '#8fb0c0', 6) + rect(-60, -220, 120, 222, '#f4f8f8', 4) + oval(44, -104, 6, 6, '#8fb0c0')) +
    line(`M${MIDDLE + 470} 120V400M${MIDDLE + 440} 120H${MIDDLE + 500}`, '#a8b0c0', 6) +
    rect(MIDDLE + 428, 124, 28, 46, '#d8f0f4', 8) +
    glow(MIDDLE + 30, 170, 240, 0.35),
);
/** A square in a foreign town, with signs that the player can't read. One window is lit. */
const square = drawn(
  WIDTH,
  HEIGHT,
  glows +
    rect(0, 0, WIDTH, 400, 'url(#night)') +
    many(40, (i) => oval((i * 211 + 60) % WIDTH, (i * 67 + 20) % 190, 1.6 + (i % 3), 1.6 + (i % 3), '#fff6d8', 'opacity=".8"')) +
    oval(1050, 86, 40, 40, '#fff0c0') +
    g(0, 356, city.skyline(WIDTH, 5, '#463f86', '#8a78b8', 210)) +
    many(5, (i) =>
      g(
        110 + i * 260,
        380,
        rect(-100, -210, 200, 214, ['#a8607a', '#5f7fa8', '#b88a5a', '#6f8f7a', '#8a6a9a'][i]!, 4) +
          path('M-112-204L0-286L112-204Z', ['#7a3f56', '#3f5a80', '#8a6038', '#4a6a58', '#5f4470'][i]!) +
          [-58, 22].map((x) => rect(x, -178, 38, 54, i === 4 ? '#ffe9a8' : '#3f3a70', 18)).join('') +
          rect(-26, -78, 52, 82, i === 4 ? '#ffd98a' : '#3f2f50', 24),
      ),
    ) +
    glow(1150, 270, 220) +
    rect(0, 376, WIDTH, 200, '#6a5f98') +
    many(60, (i) => rect(((i * 97) % WIDTH) - 20, 392 + Math.floor(i / 15) * 46 + (i % 2) * 10, 74, 9, '#7f74ac', 4)) +
    oval(1150, 420, 190, 26, '#ffd98a', 'opacity=".35"') +
    // Photographs on a line, hung up by the photographer
    line('M430 250Q640 300 850 246', '#f4ead4', 3) +
    many(6, (i) =>
      g(
        470 + i * 66,
        274 + [0, 8, 12, 12, 8, 0][i]!,
        rect(-22, 0, 44, 34, '#fffdf6', 3) + rect(-17, 5, 34, 22, ['#8fc4e8', '#f0b08a', '#a8d08a', '#d8a8e0', '#ffd98a', '#8ad0c4'][i]!),
        (i % 3) * 5 - 5,
      ),
    ),
);
/**
 * The icon is placed by its upper left corner, so -38 with a size of 76 puts it in the middle. If
 * `emoji` finds nothing for the word, only the empty frame is drawn. Turned by 8 degrees, the card
 * of 124 reaches about 70 from its middle, which still fits the 75 available.
 */
const stamp = (word: string, color: string): Drawing =>
  drawn(
    150,
    150,
    g(
      75,
      75,
      rect(-62, -62, 124, 124, '#fffdf6', 20, 'opacity=".9"') +
        `<rect x="-58" y="-58" width="116" height="116" rx="16" fill="none" stroke="${color}" stroke-width="9"/>` +
        (emoji(word) ? icon(word, -38, -38, 76) : ''),
      -8,
    ),
  );

/**
 * No two photographs have the same combination of angles, metal and polish, so take care that a
 * changed bowl doesn't become equal to another. `satisfies` checks that each value is a drawing
 * and still keeps the exact names in the type.
 */
export default {
  ward,
  square,
  photo0: photo('classical-building', ['#a8d0ec', '#8fc07a'], { staples: [0, 26, 0] }),
  photo1: photo('mount-fuji', ['#c4e0f4', '#a8c88a'], { staples: [0, 0, 0] }),
  photo2: photo('ferris-wheel', ['#f4c8d8', '#b8d08a'], { staples: [0, 26, 0, 0] }),
  photo3: photo('castle', ['#d0c8f0', '#9ac08a'], { staples: [0, 26] }),
  photo4: photo('desert-island', ['#8fd8ec', '#ffe0a0'], { staples: [0, 26, 0], metal: '#b4bccc' }),
  photo5: photo('camel', ['#ffe0b0', '#f0c070'], { staples: [26, 0, 0] }),
  photo6: photo('statue-of-liberty', ['#b8e0e8', '#7fb8a8'], { staples: [], polished: true }),
  right: stamp('check-mark', '#2f9c60'),
  wrong: stamp('cross-mark', '#d8402f'),
} satisfies Record<string, Drawing>;
