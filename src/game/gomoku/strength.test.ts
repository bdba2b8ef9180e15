/*
 * Measures how well `GoBangAI` plays by letting two of them meet in `match` and judging their
 * moves on `Plain`, a board that shares no rating code with the search. `match` keeps three boards
 * in step: one inside each computer, and the plain one. Its `look` callback lets a test examine a
 * move while the plain board still shows the position before it. The other tests check shape
 * scores, the known openings, and how settings narrow the search.
 */
import { expect, it } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { atOnce } from '@/kit/thinking';
import { GoBangAI, type Reply } from './GoBangAI';
import { cellAt, SCORE, type SearchBoard, SIZE, shapeScore } from './SearchBoard';

usePlatform(new NodePlatform());
/**
 * Neither may be 0, which marks a free cell in `Plain` and a game without a winner in `match`.
 */
const [COM, HUM] = [1, 2] as const;
type Side = typeof COM | typeof HUM;
type Cell = readonly [row: number, col: number];
const other = (side: Side): Side => (side === COM ? HUM : COM);

/** A simple board that only knows five in a row, to judge the computer's moves. */
class Plain {
  readonly stones = Array.from({ length: SIZE }, () => new Array<number>(SIZE).fill(0));

  /**
   * The cell itself is never read, so this works before the stone is laid. Four stones counted on
   * both sides of it make five with it, and longer rows count too.
   */
  isFive([row, col]: Cell, side: Side): boolean {
    const run = (dr: number, dc: number): number => {
      let length = 0;
      // Beyond the edge the lookup gives undefined, which equals no side, so the run ends there.
      while (this.stones[row + dr * (length + 1)]?.[col + dc * (length + 1)] === side) length++;
      return length;
    };
    return [[0, 1] as const, [1, 0] as const, [1, 1] as const, [1, -1] as const].some(([dr, dc]) => run(dr, dc) + run(-dr, -dc) >= 4);
  }
  /** Returns the free cells near a stone: no row of five begins anywhere else. */
  free(): Cell[] {
    // Looks at the square of 5 by 5 cells around the cell. The start is held at 0 because `slice`
    // would count a negative one from the end. An empty board has no such cells, so a match needs
    // an opening.
    const isNear = (row: number, col: number) =>
      this.stones.slice(Math.max(0, row - 2), row + 3).some((cells) => cells.slice(Math.max(0, col - 2), col + 3).some(Boolean));
    return this.stones.flatMap((cells, row) => cells.flatMap((stone, col) => (stone === 0 && isNear(row, col) ? [[row, col] as const] : [])));
  }
  /**
   * Lays a stone on a free cell just while `look` runs. Calls can be nested, as long as the inner
   * ones use other cells, which `free` ensures.
   */
  after<T>([row, col]: Cell, side: Side, look: () => T): T {
    this.stones[row]![col] = side;
    const seen = look();
    this.stones[row]![col] = 0;
    return seen;
  }
  fives(side: Side): Cell[] {
    return this.free().filter((cell) => this.isFive(cell, side));
  }
  /** Returns the cells on which a stone makes five in a row, or two chances for it, of which the other side can stop only one. */
  wins(side: Side): Cell[] {
    // If the other side can complete five with its next stone, two chances come too late, and only
    // an immediate five counts.
    const bMustStop = this.fives(other(side)).length > 0;
    // With stones on columns 4, 5 and 6 of an open row, one on 7 leaves fives at 3 and 8, so it
    // counts as a win.
    return this.free().filter((cell) => this.isFive(cell, side) || (!bMustStop && this.after(cell, side, () => this.fives(side).length > 1)));
  }
}

// The numbers are stones, closed ends and the place of the gap, with -1 for none. Two closed ends
// make an unbroken four worthless, but a four with a gap still becomes five when the gap is
// filled.
it.each([
  ['five', [5, 0, -1], SCORE.FIVE],
  ['six', [6, 2, -1], SCORE.FIVE],
  ['an open four', [4, 0, -1], SCORE.FOUR],
  ['a closed four', [4, 1, -1], SCORE.BLOCKED_FOUR],
  ['a four between two others', [4, 2, -1], 0],
  ['a four with a gap, which two others do not stop', [4, 2, 2], SCORE.BLOCKED_FOUR],
  ['an open three with a gap', [3, 0, 1], SCORE.THREE],
] as const)('%s is rated by its stones, closed ends and gap', (_shape, [count, block, gap], score) => {
  expect(shapeScore(count, block, gap)).toBe(score);
});

/** Plays two computers against each other after the stones of `opening`, and returns the winner. `look` sees each move before it is made. */
function match(deep: Record<Side, number>, opening: readonly Cell[], look: (board: Plain, side: Side, reply: Reply) => void = () => {}): Side | 0 {
  // Each computer sees itself as COM, and the other as HUM.
  const minds = { [COM]: new GoBangAI(deep[COM]), [HUM]: new GoBangAI(deep[HUM]) };
  const board = new Plain();
  for (const [i, [row, col]] of opening.entries()) {
    // HUM lays the first stone, and COM moves first after the opening. The opening therefore needs
    // an odd number of stones to keep the turns alternating.
    const owner = i % 2 === 0 ? HUM : COM;
    board.stones[row]![col] = owner;
    for (const side of [COM, HUM] as const) {
      // COM hears of the last stone through its first `turn`, so it must not be put on its board
      // beforehand.
      const bTold = side === COM && i === opening.length - 1;
      if (!bTold) (Reflect.get(minds[side], 'board') as SearchBoard).put(cellAt(row, col), owner === side ? COM : HUM);
    }
  }
  let last = opening.at(-1)!;
  for (let side: Side = COM; board.free().length > 0; side = other(side)) {
    const reply = atOnce(minds[side].turn(...last));
    last = [reply.row, reply.col];
    // Has to come before the stone is laid, because `look` asks which wins and threats the mover
    // faced.
    look(board, side, reply);
    if (board.isFive(last, side)) return side;
    board.stones[reply.row]![reply.col] = side;
  }
  return 0;
}
/**
 * The remainders vary the second and third stones, so the first six openings all differ. For i = 4
 * they are (7, 6) and (5, 8).
 */
const openings = (amount: number): Cell[][] =>
  Array.from({ length: amount }, (_, i) => [
    [7, 7],
    [6 + (i % 3), 5 + (Math.floor(i / 3) % 2)],
    [5 + (Math.floor(i / 6) % 2), 8 + (i % 2)],
  ]);

it('the computer never misses a win in two stones, and stops every threat that can be stopped', () => {
  let [won, stopped] = [0, 0];
  for (const opening of openings(2)) {
    match({ [COM]: 4, [HUM]: 4 }, opening, (board, side, { row, col }) => {
      const wins = board.wins(side);
      if (wins.length > 0) {
        won++;
        expect(wins).toContainEqual([row, col]);
        return;
      }
      const threats = board.wins(other(side));
      if (threats.length === 0) return;
      // Tries a cell for the mover and asks whether the other side still has a win. A move that
      // neither stops the threat nor makes a four passes only if no free cell would have stopped
      // it.
      const stops = (cell: Cell) => board.after(cell, side, () => board.wins(other(side)).length === 0);
      if (stops([row, col])) stopped++;
      // Instead of stopping the threat, the computer may make a four, which the other side has to answer.
      else if (board.after([row, col], side, () => board.fives(side).length) === 0) expect(board.free().filter(stops)).toEqual([]);
    });
  }
  // Without this, the test would also pass if wins and threats hardly ever came up. Each has to
  // occur at least four times.
  expect(Math.min(won, stopped)).toBeGreaterThan(3);
});

const wide = (): GoBangAI => {
  const mind = new GoBangAI(4);
  mind.start(true, 0);
  return mind;
};
const boardOf = (mind: GoBangAI) => Reflect.get(mind, 'board') as SearchBoard;
it('the computer begins with a known opening, and searches less with other settings', () => {
  for (const opening of [0, 1]) {
    const mind = new GoBangAI(4);
    mind.start(true, opening);
    expect(boardOf(mind).allSteps).toEqual([cellAt(7, 7), cellAt(6, 7 + opening)]);
  }
  // Counts the nodes searched for one fixed position. A new mind for each call keeps the settings
  // and the counts of one run out of the next.
  const costOf = (config: Parameters<GoBangAI['setConfig']>[0]): number => {
    const mind = wide();
    mind.setConfig(config);
    for (const [row, col, role] of [
      [8, 8, COM],
      [6, 6, HUM],
      [8, 6, COM],
    ] as const)
      boardOf(mind).put(cellAt(row, col), role);
    atOnce(mind.turn(6, 9));
    return (Reflect.get(mind, 'counts') as { nodes: number }).nodes;
  };
  const usual = costOf({});
  for (const config of [{ star: true }, { countLimit: 5 }, { searchDeep: 2 }]) expect(costOf(config)).toBeLessThan(usual);
});
it('a limit shortens the list of quiet moves, but never that of threats', () => {
  const mind = wide();
  expect(boardOf(mind).gen(COM).length).toBe(8);
  mind.setConfig({ countLimit: 1 });
  expect(boardOf(mind).gen(COM).length).toBe(1);
  // An open three has two ends, and both have to be considered.
  for (const col of [6, 5]) boardOf(mind).put(cellAt(6, col), HUM);
  // Three stones now stand on columns 5 to 7 of row 6. Both ends, columns 4 and 8, stay in the
  // list despite the limit of 1.
  expect(boardOf(mind).gen(COM).length).toBe(2);
});

it('thinking four moves ahead wins two of three games against thinking two moves ahead', () => {
  // Each opening is played twice with the depths exchanged, so moving first favours neither. Of
  // the 12 games at least 9 must be won, since 8 is exactly two thirds, and a draw counts as not
  // won.
  const results = openings(6).flatMap((opening) => [match({ [COM]: 4, [HUM]: 2 }, opening) === COM, match({ [COM]: 2, [HUM]: 4 }, opening) === HUM]);
  expect(results.filter(Boolean).length / results.length).toBeGreaterThan(2 / 3);
});
