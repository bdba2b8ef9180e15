/*
 * Draws the parts of a notice board and of a book about the town's people as separate pictures,
 * without the words of any notice or page. Sheets, stamps and photos are drawings of their own, to
 * be laid over the board or the book. The shades of cork, wood, cover and paper are derived from
 * one base colour each, so changing a base recolours everything made from it. Depth comes from the
 * order of drawing: shadow first, then a darker shape, then the lighter face.
 */
import { dark, g, light, line, mix, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';

/**
 * Also the base for the gap that a notice leaves, so that board and gap match.
 */
const cork = '#e3b273';
const wood = '#b97f4b';

/** Draws the notice board of the town: cork in a wooden frame. */
function board(width: number, height: number): Drawing {
  // The fixed seed keeps the pattern of crumbs the same each time the board is drawn.
  const r = rng(7);
  let crumbs = '';
  for (let i = 0; i < 260; i++) {
    // Centres stay 20 from the edges: on a board of 984 × 384, x lies between 20 and 964 and y
    // between 20 and 364.
    const [x, y] = [20 + r() * (width - 40), 20 + r() * (height - 40)];
    // A crumb takes six numbers from `r`, two for its place and four here. One more or one fewer
    // would shift all the crumbs after it.
    crumbs += oval(x, y, 2 + r() * 5, 1.5 + r() * 2.5, r() < 0.5 ? dark(cork, 0.12) : light(cork, 0.35), `opacity="${0.35 + r() * 0.35}"`);
  }
  const frame =
    rect(0, 6, width, height, C.shade, 20, 'opacity=".25"') +
    rect(0, 0, width, height, dark(wood, 0.25), 20) +
    rect(0, 0, width, height - 5, wood, 20) +
    rect(5, 4, width - 10, 3, light(wood, 0.5), 1.5, 'opacity=".6"');
  // Both shapes end at the same height, but the cork starts 5 lower, which leaves a dark strip
  // under the upper frame as its shadow.
  const inner = rect(14, 14, width - 28, height - 32, dark(cork, 0.3), 10) + rect(14, 19, width - 28, height - 37, cork, 9);
  // The crumbs must follow the cork or it would hide them. The shadow runs 6 below `height`,
  // within the 8 given last.
  return drawn(width, height, frame + inner + crumbs, [1, 1, 1, 8]);
}

const pin = (x: number, y: number, color: string): string =>
  oval(x + 3, y + 7, 9, 5, C.shade, 'opacity=".25"') +
  oval(x, y, 10, 10, dark(color, 0.2)) +
  oval(x, y - 1.5, 9, 8.5, color) +
  oval(x - 3, y - 4, 3, 2.2, '#fff', 'opacity=".75"');

/** Draws a sheet with a pin through it. One corner has come loose. */
function notice(face: string, edge: string, head: string): Drawing {
  // `gapOnBoard` repeats 178 × 334 as plain numbers, so change both together.
  const [width, height, corner] = [178, 334, 22];
  // Runs clockwise with three round corners. The fourth is cut off from (178, 312) to (156, 334).
  const sheet = `M8 0H${width - 8}Q${width} 0 ${width} 8V${height - corner}L${width - corner} ${height}H8Q0 ${height} 0 ${height - 8}V8Q0 0 8 0Z`;
  // Starts with the same two points as that cut, so the folded corner meets the sheet without a
  // gap.
  const fold = `M${width} ${height - corner}L${width - corner} ${height}V${height - corner + 5}Q${width - corner} ${height - corner} ${width - corner + 5} ${height - corner}Z`;
  return drawn(
    width,
    height,
    g(3, 6, path(sheet, C.shade, 'opacity=".22"')) +
      path(sheet, face) +
      path(`M8 0H${width - 8}Q${width} 0 ${width} 8V58H0V8Q0 0 8 0Z`, head) +
      line(`M14 236H${width - 14}`, edge, 2, 'stroke-dasharray="1 7"') +
      path(fold, edge) +
      pin(width / 2, 6, C.tomato),
    [1, 8, 5, 8],
  );
}

/** The place where a notice hung: the cork is lighter there. */
const gapOnBoard = drawn(
  178,
  334,
  rect(0, 0, 178, 334, light(cork, 0.35), 8, 'opacity=".55"') +
    rect(4, 4, 170, 326, 'none', 6, `stroke="${dark(cork, 0.25)}" stroke-width="2.5" stroke-dasharray="9 9" opacity=".7"`) +
    oval(89, 7, 3, 3, dark(cork, 0.5)),
);

/** Draws the print of a rubber stamp, slightly turned. */
const stamp = (words: string, color: string): Drawing =>
  drawn(
    132,
    66,
    g(
      66,
      33,
      rect(-60, -24, 120, 48, 'none', 10, `stroke="${color}" stroke-width="4"`) +
        rect(-54, -18, 108, 36, 'none', 6, `stroke="${color}" stroke-width="1.6"`) +
        text(0, 10, words, 28, color),
      -7,
    ),
  );

// ——— the book of the town's people

const cover = '#3f7a5c';
const paper = '#fdf5e0';

/** Draws an open book with a green cover. */
function book(width: number, height: number): Drawing {
  const middle = width / 2;
  // `side` is 1 for the left page and -1 for the right one. At a width of 984 they cover 24 to 490
  // and 494 to 960, leaving 4 for the fold.
  const page = (x: number, w: number, side: 1 | -1): string => {
    const inner = side === 1 ? x + w : x;
    // Two sheets peep out at the outer edge, by 10 and by 5. The wider one comes first, or it
    // would cover the other.
    const sheets = [10, 5]
      .map((out) => rect(x - (side === 1 ? out : 0), 16 + out / 2, w + out, height - 44, dark(paper, 0.05 + out / 150), 8))
      .join('');
    // Six faint strips all end at the fold, 34, 28, 22, 16, 10 and 4 wide. They overlap more
    // towards it, so the shade deepens from about 2% to 10%.
    const shade = Array.from({ length: 6 }, (_, i) =>
      rect(side === 1 ? inner - 34 + i * 6 : inner, 16, side === 1 ? 34 - i * 6 : 34 - i * 6, height - 44, C.shade, 0, 'opacity=".018"'),
    ).join('');
    return sheets + rect(x, 16, w, height - 44, paper, 6) + shade;
  };
  return drawn(
    width,
    height,
    rect(0, 8, width, height, C.shade, 22, 'opacity=".25"') +
      rect(0, 0, width, height, dark(cover, 0.35), 20) +
      rect(0, 0, width, height - 6, cover, 20) +
      rect(6, 5, width - 12, height - 16, 'none', 16, `stroke="${light(cover, 0.4)}" stroke-width="2" opacity=".5"`) +
      page(24, middle - 26, 1) +
      page(middle + 2, middle - 26, -1) +
      line(`M${middle} 16V${height - 28}`, dark(paper, 0.22), 2.5) +
      path(`M${width - 62} 0H${width - 38}V66L${width - 50} 55L${width - 62} 66Z`, C.tomato, 'opacity=".9"'),
    [1, 1, 1, 10],
  );
}

/** Draws a photograph with a white rim and a strip of tape. */
const photo = (back: string): Drawing =>
  drawn(
    120,
    124,
    rect(3, 5, 120, 124, C.shade, 5, 'opacity=".2"') +
      rect(0, 0, 120, 124, '#fff', 5) +
      rect(8, 8, 104, 84, back, 3) +
      g(60, 0, rect(-22, -7, 44, 14, mix(C.sun, '#ffffff', 0.45), 2, 'opacity=".85"'), -3),
    [2, 9, 5, 7],
  );

/** The notice board of the town, as `game/commissions/<name>`. */
export default {
  board: board(984, 384),
  notice: notice('#fffaf0', C.line, '#fbeed3'),
  noticeAsked: notice('#fff3c9', '#eec766', '#ffdf83'),
  gap: gapOnBoard,
  done: stamp('办好了', C.tomato),
  givenUp: stamp('放弃了', '#8f8594'),
  book: book(984, 492),
  photo: photo('#bfe6f7'),
} satisfies Record<string, Drawing>;
