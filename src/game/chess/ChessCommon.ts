/** Red is the player's side and moves first; it owns the lower half of the board. */
export type Camp = 1 | -1;
export const RED: Camp = 1;
export const BLACK: Camp = -1;

const COLUMNS = 9;
const ROWS = 10;
const SQUARES = COLUMNS * ROWS;

/** The 90 squares of a board, row by row from black's edge. 0: empty; a red piece: the number of its kind; a black one: that number below 0. */
export type Board = Int8Array;
export const KING = 1;
/** The letter of each kind, 1 to 7: king, advisor, elephant, horse, chariot, cannon and pawn. Small letters are red pieces, capitals black ones. */
const LETTERS = ' jsxmcpz';

/** Reads a board such as "....J..../........./…": ten rows from black's edge down, a point for an empty square. */
export function readBoard(text: string): Board {
  const pieces = [...text.replaceAll('/', '')].map((letter) => {
    const kind = Math.max(0, LETTERS.indexOf(letter.toLowerCase()));
    return letter === letter.toLowerCase() ? kind : -kind;
  });
  return Int8Array.from(pieces);
}
/** Name of a piece's picture, such as "r_c" or "b_j". */
export const pictureOf = (piece: number): string => `${piece > 0 ? 'r' : 'b'}_${LETTERS[Math.abs(piece)]}`;

const squareAt = (column: number, row: number): number => row * COLUMNS + column;
export const placeOf = (square: number): { column: number; row: number } => ({ column: square % COLUMNS, row: Math.floor(square / COLUMNS) });

type Offset = readonly [column: number, row: number];
type Region = (column: number, row: number, camp: Camp) => boolean;
const anywhere: Region = (column, row) => column >= 0 && column < COLUMNS && row >= 0 && row < ROWS;
const ownHalf: Region = (column, row, camp) => anywhere(column, row, camp) && (camp === RED ? row >= 5 : row <= 4);
const palace: Region = (column, row, camp) => ownHalf(column, row, camp) && column >= 3 && column <= 5 && (camp === RED ? row >= 7 : row <= 2);

const everySquare = <T>(of: (column: number, row: number) => T): T[] =>
  Array.from({ length: SQUARES }, (_, square) => of(square % COLUMNS, Math.floor(square / COLUMNS)));

/** For each square, the squares in a line to each side of it, the nearest first. */
const RAYS = everySquare((column, row) => {
  const sides: Offset[] = [
    [-1, 0],
    [1, 0],
    [0, -1],
    [0, 1],
  ];
  return sides.map(([dx, dy]) => {
    const ray: number[] = [];
    for (let x = column + dx, y = row + dy; anywhere(x, y, RED); x += dx, y += dy) ray.push(squareAt(x, y));
    return ray;
  });
});

/** A leap of a horse or an elephant: where it ends, and the square that has to be empty for it. */
interface Leap {
  to: number;
  over: number;
}
const leaps = (jumps: readonly Offset[], region: Region, over: (jump: Offset) => Offset): ((camp: Camp) => Leap[][]) => {
  const known: Partial<Record<Camp, Leap[][]>> = {};
  return (camp) =>
    (known[camp] ??= everySquare((column, row) =>
      jumps
        .filter(([dx, dy]) => region(column + dx, row + dy, camp))
        .map((jump) => {
          const [dx, dy] = over(jump);
          return { to: squareAt(column + jump[0], row + jump[1]), over: squareAt(column + dx, row + dy) };
        }),
    ));
};
/** A horse is blocked by a piece on the square straight beside it, an elephant by one on the square between. */
const HORSE_LEAPS = leaps(
  [
    [1, -2],
    [2, -1],
    [2, 1],
    [1, 2],
    [-1, 2],
    [-2, 1],
    [-2, -1],
    [-1, -2],
  ],
  anywhere,
  ([dx, dy]) => [Math.trunc(dx / 2), Math.trunc(dy / 2)],
);
const ELEPHANT_LEAPS = leaps(
  [
    [2, 2],
    [-2, 2],
    [2, -2],
    [-2, -2],
  ],
  ownHalf,
  ([dx, dy]) => [dx / 2, dy / 2],
);

type Rule = (board: Board, square: number, camp: Camp, add: (to: number) => void) => void;
const step =
  (offsets: readonly Offset[], region: Region): Rule =>
  (_board, square, camp, add) => {
    const { column, row } = placeOf(square);
    for (const [dx, dy] of offsets) if (region(column + dx, row + dy, camp)) add(squareAt(column + dx, row + dy));
  };
const leap =
  (leapsOf: (camp: Camp) => Leap[][]): Rule =>
  (board, square, camp, add) => {
    for (const { to, over } of leapsOf(camp)[square]!) if (board[over] === 0) add(to);
  };

const bylawS = step(
  [
    [1, 1],
    [-1, 1],
    [1, -1],
    [-1, -1],
  ],
  palace,
);
const kingAhead = step(
  [
    [0, 1],
    [0, -1],
  ],
  palace,
);
const kingAside = step(
  [
    [1, 0],
    [-1, 0],
  ],
  palace,
);
/** The king can also take the other king if no piece stands between the two. */
const bylawJ: Rule = (board, square, camp, add) => {
  kingAhead(board, square, camp, add);
  const ahead = RAYS[square]![camp === RED ? 2 : 3]!;
  const met = ahead.find((to) => board[to] !== 0);
  if (met !== undefined && board[met] === -camp * KING) add(met);
  kingAside(board, square, camp, add);
};
const bylawC: Rule = (board, square, _camp, add) => {
  for (const ray of RAYS[square]!) {
    for (const to of ray) {
      add(to);
      if (board[to] !== 0) break;
    }
  }
};
/** The cannon moves like a chariot, but takes only by leaping over one piece. */
const bylawP: Rule = (board, square, _camp, add) => {
  for (const ray of RAYS[square]!) {
    let screened = false;
    for (const to of ray) {
      if (board[to] === 0) {
        if (!screened) add(to);
      } else if (screened) {
        add(to);
        break;
      } else screened = true;
    }
  }
};
/** The pawn moves forward, and beyond the river also aside. */
const bylawZ: Rule = (_board, square, camp, add) => {
  const { column, row } = placeOf(square);
  if (anywhere(column, row - camp, camp)) add(squareAt(column, row - camp));
  if (ownHalf(column, row, camp)) return;
  if (column < COLUMNS - 1) add(square + 1);
  if (column > 0) add(square - 1);
};

const bylawX = leap(ELEPHANT_LEAPS);
const bylawM = leap(HORSE_LEAPS);

const bylaw: readonly Rule[] = [() => {}, bylawJ, bylawS, bylawX, bylawM, bylawC, bylawP, bylawZ];

/** Adds the squares to which a piece may move. The move may leave its own king in danger: the game ends only when a king is taken. */
export function addTargets(board: Board, square: number, out: number[]): void {
  const piece = board[square]!;
  const camp = piece > 0 ? RED : BLACK;
  bylaw[Math.abs(piece)]!(board, square, camp, (to) => board[to]! * camp <= 0 && out.push(to));
}

/** Worth of a piece by its kind and square. Row 0 is the edge of its own side. */
const worth: readonly ((column: number, row: number) => number)[] = [
  () => 0,
  // The king is safest on its own edge.
  (_column, row) => -6 * row,
  () => 24,
  () => 22,
  (column, row) => 88 + 3 * Math.min(column, 8 - column) + (row === 0 ? -8 : 0) + (row > 4 && row < 9 ? 8 : 0),
  (column, row) => 190 + (row > 4 ? 8 : 0) + (column === 4 ? 4 : 0),
  (column) => 94 + (column === 4 ? 8 : 0),
  // On the last row a pawn can only walk aside.
  (column, row) => (row < 5 ? 14 : row === 9 ? 20 : 34 + 3 * Math.min(column, 8 - column)),
];
const KINDS = worth.length - 1;
/** Worth of each piece on each square for red; black pieces count below 0. */
const value: readonly Int16Array[] = Array.from({ length: 2 * KINDS + 1 }, (_, i) => {
  const piece = i - KINDS;
  return Int16Array.from(everySquare((column, row) => Math.sign(piece) * worth[Math.abs(piece)]!(column, piece > 0 ? 9 - row : row)));
});
export const worthOf = (piece: number, square: number): number => value[piece + KINDS]![square]!;
