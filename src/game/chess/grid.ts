import { numberPieces } from '#content/town/numberPieces';
import { type Board, readBoard } from './ChessCommon';

/**
 * A board as it is saved, sent and edited: ten rows from black's edge, each of nine squares. '' is an empty square, else the letter of the piece and
 * its number among its kind, such as "c1" or "Z4". Games are played on a `Board`.
 */
export type Grid = string[][];
const [ROWS, COLUMNS] = [10, 9];

/** Number of pieces of each kind, in the order of the box. */
const AMOUNTS = { j: 1, s: 2, x: 2, m: 2, c: 2, p: 2, z: 5 } as const;
/** Pieces that aren't on the board yet, by their letter. */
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

/** Squares that a red piece can reach; kinds that aren't listed reach all. For black pieces the board is turned round. */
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

/** Reads a board from a save or from another player. Returns null unless it has both kings and could be laid out with one box of pieces. */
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
/** Returns a text that is the same for all boards with the same kinds of pieces on the same squares. */
export const likenessOf = (grid: Grid): string => boardOf(grid).join();

/** Reads a board that is written as in `chess_bishop_ending_db`. */
export const gridOf = (text: string): Grid => numberPieces(text);
