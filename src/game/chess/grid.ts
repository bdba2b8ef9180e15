import { numberPieces } from '#content/town/numberPieces';
import { type Board, readBoard } from './ChessCommon';

/**
 * A board as it is kept, sent and laid out by hand: ten rows from black's edge, each of nine squares. '' is an empty one, else the letter of the
 * piece and its number, so that each piece of the box is known: "c1", "Z4". Games are played on a `Board`.
 */
export type Grid = string[][];
const [ROWS, COLUMNS] = [10, 9];

/** How many there are of each piece, in the order in which they lie in the box. */
const AMOUNTS = { j: 1, s: 2, x: 2, m: 2, c: 2, p: 2, z: 5 } as const;
/** What has not been put up yet, by its letter. */
export type ManPool = Record<string, string[]>;
const fullBox = (bRed: boolean): ManPool =>
  Object.fromEntries(
    Object.entries(AMOUNTS).map(([letter, amount]) => {
      const pater = bRed ? letter : letter.toUpperCase();
      return [pater, Array.from({ length: amount }, (_, i) => `${pater}${i}`)];
    }),
  );
export const fullBoxes = (): { myManPool: ManPool; enemyManPool: ManPool } => ({ myManPool: fullBox(true), enemyManPool: fullBox(false) });
const { myManPool, enemyManPool } = fullBoxes();
const everyPiece = new Set(Object.values({ ...myManPool, ...enemyManPool }).flat());

/** Where red pieces can ever come; all others go anywhere. Black ones see the board from the other side. */
const homes: Partial<Record<string, (row: number, column: number) => boolean>> = {
  j: (row, column) => row >= 7 && column >= 3 && column <= 5,
  s: (row, column) => (row === 8 ? column === 4 : row >= 7 && (column === 3 || column === 5)),
  x: (row, column) => (row === 7 ? column % 4 === 0 : (row === 5 || row === 9) && (column === 2 || column === 6)),
  z: (row, column) => row <= 4 || (row <= 6 && column % 2 === 0),
};
export function canInitPos(pater: string, row: number, column: number): boolean {
  const letter = pater.toLowerCase();
  return homes[letter]?.(pater === letter ? row : ROWS - 1 - row, column) ?? true;
}

/** The only door for boards that come from outside, be it a save or somebody else: nothing, unless one could lay it out with one box of pieces. */
export function readGrid(value: unknown): Grid | null {
  if (!Array.isArray(value) || value.length !== ROWS) return null;
  const seen = new Set<string>();
  for (const [row, squares] of value.entries()) {
    if (!Array.isArray(squares) || squares.length !== COLUMNS) return null;
    for (const [column, key] of squares.entries()) {
      if (key === '') continue;
      if (!everyPiece.has(key) || seen.has(key) || !canInitPos(key[0], row, column)) return null;
      seen.add(key);
    }
  }
  return seen.has('j0') && seen.has('J0') ? copyGrid(value) : null;
}
export const copyGrid = (grid: Grid): Grid => grid.map((row) => [...row]);
export const boardOf = (grid: Grid): Board => readBoard(grid.flatMap((row) => row.map((key) => key[0] ?? '.')).join(''));
/** Of which kind the pieces are, and where: two boards that play alike have the same. */
export const likenessOf = (grid: Grid): string => boardOf(grid).join();

/** Of a board that is written as in `chess_bishop_ending_db`. */
export const gridOf = (text: string): Grid => numberPieces(text);
