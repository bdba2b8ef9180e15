import { g } from '../gen/svg';
import type { Drawing } from '../picture';
import { CELL, type HomePiece, homePieces } from '../scenes/homePieces';

/** Space around a piece of furniture in its picture. `ABOVE`: for tall pieces. `BESIDE`, `BELOW`: for shadows. */
const ABOVE = 80;
const [BESIDE, BELOW] = [12, 10];

const drawn = ([columns, rows]: HomePiece['front'], svg: string, mirrored = false): Drawing => {
  const [width, height] = [columns * CELL + 2 * BESIDE, rows * CELL + ABOVE + BELOW];
  return { width, height, svg: g(width / 2, height - BELOW, svg, 0, mirrored ? '-1 1' : 1) };
};

/** Furniture as it stands in a house: `game/furniture/<name>`, and turned `…Left` and `…Right`. `…Cover` is the blanket drawn over a sleeper. */
export default Object.fromEntries(
  Object.entries(homePieces).flatMap(([name, { front, draw, side, cover }]): [string, Drawing][] => [
    [name, drawn(front, draw)],
    ...(side
      ? ([
          [`${name}Left`, drawn(side.size, side.draw)],
          [`${name}Right`, drawn(side.size, side.draw, true)],
        ] as [string, Drawing][])
      : []),
    ...(cover && side
      ? ([
          [`${name}Cover`, drawn(front, cover[0])],
          [`${name}LeftCover`, drawn(side.size, cover[1])],
          [`${name}RightCover`, drawn(side.size, cover[1], true)],
        ] as [string, Drawing][])
      : []),
  ]),
) satisfies Record<string, Drawing>;
