import { platform } from '@/engine/platform/platform';
import type { Thought } from '@/kit/thinking';
import { type Candidate, cellAt, placeOf, ROLE, type Role, reverse, SCORE, SearchBoard } from './SearchBoard';

const MAX_SCORE = 100 * SCORE.FIVE;
/** Seconds after which the move in hand is the last that is looked at. */
const TIME_LIMIT = 3;
/** How often a line may go on for longer, because somebody had to stop a five in it. */
const SPREAD_LIMIT = 1;

/** What a line of moves comes to for who searched it, and with which move: the first one is 1. */
interface Result {
  score: number;
  step: number;
}
interface Known {
  deep: number;
  result: Result;
  /** It is worth so much at most: the search broke off, because nobody would let it come to this. */
  bAtMost: boolean;
}

export interface Reply {
  row: number;
  col: number;
  /** For the computer: from `SCORE.FIVE` on it wins, and `step` says with which move. */
  score: number;
  step: number;
}

/** Plays gomoku: the player has black and begins. */
export class GoBangAI {
  private readonly board = new SearchBoard();
  private readonly cache = new Map<number, Known>();

  /** `searchDeep`: moves that it thinks ahead, in pairs; 3 is no more than 2. */
  constructor(private readonly searchDeep: number) {}

  /** The player's stone, without a reply. */
  set(row: number, col: number): void {
    this.board.put(cellAt(row, col), ROLE.hum);
  }
  /** The player's stone, and the reply to it. */
  *turn(row: number, col: number): Thought<Reply> {
    this.set(row, col);
    const { cell, score, step } = yield* this.deepeningSearch(this.board.gen(ROLE.com));
    this.board.put(cell, ROLE.com);
    return { ...placeOf(cell), score, step };
  }
  /** Takes the last two stones back. */
  backward(): { row: number; col: number }[] {
    return this.board.allSteps.length < 2 ? [] : [this.board.remove(), this.board.remove()].map(placeOf);
  }

  /** Looks two moves ahead, then four and so on, until one wins. */
  private *deepeningSearch(candidates: Candidate[]): Thought<Result & { cell: number }> {
    const end = platform.ticks() + 1000 * TIME_LIMIT;
    const results = new Map<Candidate, Result>();
    this.cache.clear();
    for (let depth = 2; depth <= this.searchDeep; depth += 2) {
      let best = -MAX_SCORE;
      for (const one of candidates) {
        const { score, step } = yield* this.tryMove(one, depth, -MAX_SCORE, -best, ROLE.com, 0, 0);
        results.set(one, { score: -score, step });
        best = Math.max(best, -score);
        if (platform.ticks() > end) break;
      }
      if (best >= SCORE.FIVE || platform.ticks() > end) break;
    }
    // Whoever was never looked at, for lack of time, comes last.
    const ranked = candidates.map(({ cell }, i) => ({ cell, ...(results.get(candidates[i]!) ?? { score: -MAX_SCORE, step: 0 }) }));
    return ranked.reduce((best, one) => (one.score > best.score ? one : best));
  }

  /** What the other side makes of a move. */
  private *tryMove(
    { cell, scoreCom, scoreHum }: Candidate,
    depth: number,
    alpha: number,
    beta: number,
    role: Role,
    step: number,
    spread: number,
  ): Thought<Result> {
    const bStopsFive = spread < SPREAD_LIMIT && (role === ROLE.com ? scoreHum : scoreCom) >= SCORE.FIVE;
    this.board.put(cell, role);
    const result = yield* this.searchNode(depth - 1 + (bStopsFive ? 2 : 0), alpha, beta, reverse(role), step + 1, spread + Number(bStopsFive));
    this.board.remove();
    return result;
  }

  /** What the position is worth to who is to move, between the two bounds. */
  private *searchNode(depth: number, alpha: number, beta: number, role: Role, step: number, spread: number): Thought<Result> {
    const { board, cache } = this;
    const value = board.evaluate(role);
    // An early five is the better one, and a late one the lesser evil.
    if (Math.abs(value) >= SCORE.FIVE) return { score: Math.sign(value) * (2 * SCORE.FIVE - step), step };
    if (depth <= 0) return { score: value, step };
    const known = cache.get(board.code);
    if (known && known.deep >= depth && (!known.bAtMost || known.result.score <= alpha)) return known.result;
    yield;
    const candidates = board.gen(role, board.allSteps.length > 10 ? step > 1 : step > 3);
    if (candidates.length === 0) return { score: value, step };
    let best: Result = { score: alpha, step };
    for (const one of candidates) {
      const answer = yield* this.tryMove(one, depth, -beta, -best.score, role, step, spread);
      if (-answer.score <= best.score) continue;
      best = { score: -answer.score, step: answer.step };
      if (best.score >= beta) return best;
    }
    cache.set(board.code, { deep: depth, result: best, bAtMost: best.score === alpha });
    return best;
  }
}
