import { platform } from '@/engine/platform/platform';
import { type GoBangConfig, usualConfig } from './GoBangConfig';

export type Role = 1 | 2;
/** Who holds a cell: nobody, the computer or the player. */
export const ROLE = { empty: 0, com: 1, hum: 2 } as const;
export const reverse = (role: Role): Role => (role === ROLE.com ? ROLE.hum : ROLE.com);

/** Values of rows, by the number of stones. A row is blocked if one of its ends is closed. */
export const SCORE = {
  ONE: 10,
  TWO: 100,
  THREE: 1000,
  FOUR: 100_000,
  FIVE: 10_000_000,
  BLOCKED_ONE: 1,
  BLOCKED_TWO: 10,
  BLOCKED_THREE: 100,
  BLOCKED_FOUR: 10_000,
} as const;
const OPEN = [0, SCORE.ONE, SCORE.TWO, SCORE.THREE, SCORE.FOUR];
const BLOCKED = [0, SCORE.BLOCKED_ONE, SCORE.BLOCKED_TWO, SCORE.BLOCKED_THREE, SCORE.BLOCKED_FOUR];

/** Returns the value of a row. `count`: its stones. `block`: its closed ends. `gap`: stones before its only gap, −1 without one. */
export function shapeScore(count: number, block: number, gap: number): number {
  const longest = gap < 0 ? count : Math.max(gap, count - gap);
  if (longest >= 5) return SCORE.FIVE;
  // One stone in the gap makes five, whatever stands at the ends.
  if (gap >= 0 && count >= 4) return longest === 4 && block === 0 ? SCORE.FOUR : SCORE.BLOCKED_FOUR;
  return [OPEN, BLOCKED][block]?.[count] ?? 0;
}

/** Characters for the console: an empty cell, the computer and the player. */
const MARKS = '·○●';
export const SIZE = 15;
/** Cells from one row to the next. A border of two closed cells on each side keeps every count on the board. */
const WIDTH = SIZE + 4;
const EDGE = 3;
/** Cells from a stone to the farthest end of a row of five through it. */
const REACH = 4;
/** Offsets from a cell to the next one: along a row, along a column, and on both diagonals. */
const STEPS = [1, WIDTH, WIDTH + 1, WIDTH - 1] as const;

export const cellAt = (row: number, col: number): number => (row + 2) * WIDTH + col + 2;
export const placeOf = (cell: number): { row: number; col: number } => ({ row: Math.floor(cell / WIDTH) - 2, col: (cell % WIDTH) - 2 });
const cells = Array.from({ length: SIZE * SIZE }, (_, i) => cellAt(Math.floor(i / SIZE), i % SIZE));
const around = (distance: number): number[] => {
  const side = Array.from({ length: 2 * distance + 1 }, (_, i) => i - distance);
  return side.flatMap((row) => side.map((col) => row * WIDTH + col)).filter((offset) => offset !== 0);
};
const NEAR = around(1);
const FAR = around(2);

/** A possible move, with its value for both sides when it was found. */
export interface Candidate {
  cell: number;
  scoreCom: number;
  scoreHum: number;
  /** The larger of the two values. */
  score: number;
}
/** How urgent a move is: it makes or stops five, an open four, a blocked four, two threes at once, a three, a two. */
const LEVELS = [SCORE.FIVE, SCORE.FOUR, SCORE.BLOCKED_FOUR, 2 * SCORE.THREE, SCORE.THREE, SCORE.TWO] as const;
type Sides = readonly [own: Candidate[], other: Candidate[]];

/** The board as the computer sees it. Each stone updates the value of the cells around it for both sides. */
export class SearchBoard {
  private readonly board = new Uint8Array(WIDTH * WIDTH).fill(EDGE);
  /** `scores`: what a stone of either side is worth on each cell. `scoreCache`: what each of the four directions adds to that. */
  private readonly scores = [new Int32Array(0), new Int32Array(WIDTH * WIDTH), new Int32Array(WIDTH * WIDTH)];
  private readonly scoreCache = [1, 2, 3].map(() => STEPS.map(() => new Int32Array(WIDTH * WIDTH)));
  /** Stones within two cells of each cell. Moves are only tried near other stones. */
  private readonly crowd = new Uint8Array(WIDTH * WIDTH);
  /** Cells of all stones in their order, also of those that the search only tries. */
  readonly allSteps: number[] = [];
  /** Moves that the search is trying now. The two sides take turns. */
  readonly currentSteps: Candidate[] = [];
  /** Sum of all values that each cell has had so far; only counted with `debug`. */
  private readonly statistic = new Float64Array(WIDTH * WIDTH);
  /** Moves that the setting `star` has left out. */
  dropped = 0;
  private readonly codes = [1, 2, 3, 4].map(() => Int32Array.from({ length: WIDTH * WIDTH }, () => platform.random() * 2 ** 32));
  private high = 0;
  private low = 0;

  constructor(private readonly config: Readonly<GoBangConfig> = usualConfig) {
    for (const cell of cells) this.board[cell] = ROLE.empty;
  }
  toString(): string {
    const rows = Array.from({ length: SIZE }, (_, row) => cells.slice(row * SIZE, (row + 1) * SIZE));
    return rows.map((row) => row.map((cell) => MARKS[this.board[cell]!]).join(' ')).join('\n');
  }
  /** Prints the stones in their order, and the ten cells with the highest values so far. */
  logSteps(): void {
    const told = (cell: number): string => `${MARKS[this.board[cell]!]}${Object.values(placeOf(cell))}`;
    console.log(this.allSteps.map(told).join(' '));
    const hottest = [...cells].sort((a, b) => this.statistic[b]! - this.statistic[a]!).slice(0, 10);
    console.log(hottest.map((cell) => `${told(cell)}: ${this.statistic[cell]}`).join('; '));
  }

  /** A number that tells this position from others, for the cache. */
  get code(): number {
    return (this.high & 0x1f_ffff) * 2 ** 32 + (this.low >>> 0);
  }
  isFree(cell: number): boolean {
    return this.board[cell] === ROLE.empty;
  }

  put(cell: number, role: Role): void {
    this.board[cell] = role;
    this.allSteps.push(cell);
    if (this.config.debug) console.log(`+ ${MARKS[role]}${Object.values(placeOf(cell))}`);
    this.change(cell, role, 1);
  }
  /** Takes the latest stone back. */
  remove(): number {
    const cell = this.allSteps.pop()!;
    const role = this.board[cell] as Role;
    this.board[cell] = ROLE.empty;
    if (this.config.debug) console.log(`- ${MARKS[role]}${Object.values(placeOf(cell))}`);
    this.change(cell, role, -1);
    return cell;
  }
  private change(cell: number, role: Role, by: number): void {
    this.high ^= this.codes[role - 1]![cell]!;
    this.low ^= this.codes[role + 1]![cell]!;
    for (const offset of FAR) this.crowd[cell + offset]! += by;
    this.updateScore(cell);
  }

  private updateScore(cell: number): void {
    const { board } = this;
    for (let direction = 0; direction < STEPS.length; direction++) {
      const step = STEPS[direction]!;
      this.rate(cell, direction);
      for (const side of [step, -step]) {
        for (let i = 1, at = cell + side; i <= REACH && board[at] !== EDGE; i++, at += side) this.rate(at, direction);
      }
    }
  }
  private rate(cell: number, direction: number): void {
    const holds = this.board[cell];
    if (holds !== ROLE.hum) this.rateCell(cell, ROLE.com, direction);
    if (holds !== ROLE.com) this.rateCell(cell, ROLE.hum, direction);
  }
  /** Updates what a stone of this side is worth on this cell, or would be worth, in one direction. The row may have one gap of a single cell. */
  private rateCell(cell: number, role: Role, direction: number): void {
    const { board } = this;
    const step = STEPS[direction]!;
    let count = 1;
    let back = 0;
    let block = 0;
    let gap = -1;
    for (let i = 1, at = cell + step; i <= REACH; i++, at += step) {
      const holds = board[at];
      if (holds === role) count++;
      else if (holds !== ROLE.empty) {
        block++;
        break;
      } else if (gap < 0 && i < REACH && board[at + step] === role) gap = count;
      else break;
    }
    for (let i = 1, at = cell - step; i <= REACH; i++, at -= step) {
      const holds = board[at];
      if (holds === role) {
        back++;
        if (gap >= 0) gap++;
      } else if (holds !== ROLE.empty) {
        block++;
        break;
      } else if (gap < 0 && i < REACH && board[at - step] === role) gap = 0;
      else break;
    }
    const score = shapeScore(count + back, block, gap);
    const cache = this.scoreCache[role]![direction]!;
    this.scores[role]![cell]! += score - cache[cell]!;
    cache[cell] = score;
    if (this.config.debug) this.statistic[cell]! += score;
  }

  /** Returns the value of this side's stones, less that of the other side's. */
  evaluate(role: Role): number {
    const { board, allSteps } = this;
    let sum = 0;
    for (const cell of allSteps) {
      const owner = board[cell]!;
      sum += owner === role ? this.scores[owner]![cell]! : -this.scores[owner]![cell]!;
    }
    return sum;
  }

  private hasNeighbor(cell: number): boolean {
    if (this.allSteps.length >= 6) return this.crowd[cell]! >= 2;
    return NEAR.some((offset) => this.board[cell + offset] === ROLE.com || this.board[cell + offset] === ROLE.hum);
  }

  /** Whether a cell lies in line with a stone, and near enough for one row of five. */
  private isStarTo(cell: number, stone: number): boolean {
    const [from, to] = [placeOf(cell), placeOf(stone)];
    const [rows, cols] = [Math.abs(from.row - to.row), Math.abs(from.col - to.col)];
    return Math.max(rows, cols) <= REACH && (rows === 0 || cols === 0 || rows === cols);
  }
  /** Returns the latest threat of each side among the moves that the search is trying, or its first move if there was none. */
  private threatsOf(role: Role): [other: Candidate, own: Candidate] {
    const { currentSteps } = this;
    const last = currentSteps.length - 1;
    const find = (from: number, key: 'scoreCom' | 'scoreHum'): Candidate => {
      let at = from;
      while (at > 1 && currentSteps[at]![key] < SCORE.THREE) at -= 2;
      return currentSteps[at]!;
    };
    return role === ROLE.com ? [find(last, 'scoreHum'), find(last - 1, 'scoreCom')] : [find(last, 'scoreCom'), find(last - 1, 'scoreHum')];
  }

  /**
   * Returns the sensible moves, the most urgent first. `onlyThrees`: only those that make or stop a row of three or more. `starSpread`: whether the
   * search looks far enough ahead for the setting `star`.
   */
  gen(role: Role, onlyThrees = false, starSpread = false): Candidate[] {
    const moves = this.find(role, onlyThrees, starSpread && this.config.star);
    if (this.config.debug) console.log(moves.map(({ cell, score }) => `${Object.values(placeOf(cell))}: ${score}`).join('; '));
    return moves;
  }
  private find(role: Role, onlyThrees: boolean, bStar: boolean): Candidate[] {
    if (this.allSteps.length === 0) return [{ cell: cellAt(7, 7), scoreCom: 0, scoreHum: 0, score: 0 }];
    // For each level: moves that reach it for the computer, and for the player.
    const found = LEVELS.map((): [Candidate[], Candidate[]] => [[], []]);
    const others: Candidate[] = [];
    const threats = bStar ? this.threatsOf(role) : [];
    const latest = this.currentSteps.at(-1);
    for (const cell of cells) {
      if (this.board[cell] !== ROLE.empty || !this.hasNeighbor(cell)) continue;
      const scoreCom = this.scores[ROLE.com]![cell]!;
      const scoreHum = this.scores[ROLE.hum]![cell]!;
      const score = Math.max(scoreCom, scoreHum);
      if (bStar && score < SCORE.FOUR) {
        const bAnswers = score >= SCORE.BLOCKED_FOUR && this.isStarTo(cell, latest!.cell);
        if (!bAnswers && !threats.some((threat) => this.isStarTo(cell, threat.cell))) {
          this.dropped++;
          continue;
        }
      }
      const level = LEVELS.findIndex((least) => score >= least);
      const list = level < 0 ? others : found[level]![scoreCom >= LEVELS[level]! ? 0 : 1];
      list.push({ cell, scoreCom, scoreHum, score });
    }
    const [fives, fours, blocked, doubles, threes, twos] = found.map(([com, hum]) => (role === ROLE.com ? [com, hum] : [hum, com])) as Sides[];
    if (fives![0].length + fives![1].length > 0) return fives!.flat();
    if (fours![0].length > 0) return fours![0];
    if (fours![1].length > 0) return [...fours![1], ...blocked!.flat()];
    const urgent = [...doubles!.flat(), ...blocked!.flat(), ...threes!.flat()];
    if (onlyThrees || doubles!.flat().length > 0) return urgent;
    const quiet = twos!.flat().sort((a, b) => b.score - a.score);
    return [...urgent, ...(quiet.length > 0 ? quiet : others)].slice(0, this.config.countLimit ?? undefined);
  }
}
