import { random } from '@/zvframework/tools/random';

export const ROWS = 8;
export const COLUMNS = 11;
const KINDS = 4;
const LEAST = 3;

export interface Cell {
  row: number;
  col: number;
}
/** For each cell of the wall: the kind of its crate, 0 to 3, or null. */
export type Kinds = readonly (readonly (number | null)[])[];

const kindAt = (kinds: Kinds, { row, col }: Cell): number => kinds[row]?.[col] ?? -1;
const WAYS = [
  [0, -1],
  [0, 1],
  [-1, 0],
  [1, 0],
] as const;
/** Returns the cells that follow a cell in one direction with crates of the same kind. */
function follow(kinds: Kinds, from: Cell, [dr, dc]: readonly [number, number], kind = kindAt(kinds, from)): Cell[] {
  const found: Cell[] = [];
  for (let at = { row: from.row + dr, col: from.col + dc }; kind >= 0 && kindAt(kinds, at) === kind; at = { row: at.row + dr, col: at.col + dc })
    found.push(at);
  return found;
}

/** Builds a wall without three crates of one kind in a line: each new crate matches at most one crate beside or above it. */
export function buildWall(): number[][] {
  const kinds: number[][] = [];
  for (let row = 0; row < ROWS; row++) {
    kinds.push([]);
    for (let col = 0; col < COLUMNS; col++) {
      let kind: number;
      do kind = random(0, KINDS - 1);
      while (WAYS.reduce((sum, way) => sum + follow(kinds, { row, col }, way, kind).length, 0) >= 2);
      kinds[row]!.push(kind);
    }
  }
  return kinds;
}

/** Returns the cell, and all cells of the lines of three or more like crates in which it stands. */
function checkCanRemoveBlocks(kinds: Kinds, cell: Cell): Cell[] {
  const across = [...follow(kinds, cell, WAYS[0]), ...follow(kinds, cell, WAYS[1])];
  const down = [...follow(kinds, cell, WAYS[2]), ...follow(kinds, cell, WAYS[3])];
  return [...(across.length >= 2 ? across : []), ...(down.length >= 2 ? down : []), cell];
}
/** Returns the cells whose crates would fall if two crates changed places. */
export function checkSwitchBlcok(kinds: Kinds, a: Cell, b: Cell): Cell[] {
  const [first, second] = [kindAt(kinds, a), kindAt(kinds, b)];
  if (first < 0 || second < 0) return [];
  const after = kinds.map((row) => [...row]);
  after[a.row]![a.col] = second;
  after[b.row]![b.col] = first;
  const runs = [a, b].map((cell) => checkCanRemoveBlocks(after, cell)).filter(({ length }) => length >= LEAST);
  return runs.flat().filter((cell, i, all) => all.findIndex(({ row, col }) => row === cell.row && col === cell.col) === i);
}
