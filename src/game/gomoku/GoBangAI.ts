import { platform } from '@/engine/platform/platform';
import type { Thought } from '@/kit/thinking';
import { type GoBangConfig, usualConfig } from './GoBangConfig';
import { type Candidate, cellAt, placeOf, ROLE, type Role, reverse, SCORE, SearchBoard } from './SearchBoard';

const MAX_SCORE = 100 * SCORE.FIVE;
/** Openings when the computer begins: its stone in the middle, and the player's beside it, straight or diagonal. */
const OPENINGS = [
  [
    [7, 7],
    [6, 7],
  ],
  [
    [7, 7],
    [6, 8],
  ],
] as const;

/** `score`: value of a line of moves for the side to move. `step`: number of the move that decides it, from 1 on. */
interface Result {
  score: number;
  step: number;
}
interface Known {
  deep: number;
  result: Result;
  /** Whether the true value may be lower: no move was better than the lower bound of the search. */
  bAtMost: boolean;
}

export interface Reply {
  row: number;
  col: number;
  /** Value for the computer. From `SCORE.FIVE` on the computer wins, with move number `step`. */
  score: number;
  step: number;
}

/** Plays gomoku: the player has black and begins. */
export class GoBangAI {
  private readonly config: GoBangConfig = { ...usualConfig };
  private board = new SearchBoard(this.config);
  private readonly cache = new Map<number, Known>();
  /** Statistics of the latest search, for the console. */
  private counts = { nodes: 0, cuts: 0, hits: 0 };

  constructor(searchDeep: number) {
    this.setConfig({ searchDeep });
  }
  /** Changes settings for all later moves. Testers call it in the console: `vGoBangDialog.board.ai.setConfig({ log: true })`. */
  setConfig(config: Partial<GoBangConfig>): void {
    Object.assign(this.config, config);
  }
  /** Empties the board. If the computer begins, it lays out an opening, drawn at random or given by its number, and the computer moves next. */
  start(bComputerBegins = false, opening = Math.floor(OPENINGS.length * platform.random())): void {
    this.board = new SearchBoard(this.config);
    if (!bComputerBegins) return;
    for (const [i, [row, col]] of OPENINGS[opening]!.entries()) this.board.put(cellAt(row, col), i === 0 ? ROLE.com : ROLE.hum);
  }

  /** Puts down a stone of a saved game. */
  lay(row: number, col: number, bOwn: boolean): void {
    this.board.put(cellAt(row, col), bOwn ? ROLE.com : ROLE.hum);
  }
  /** Puts down the player's stone, without a reply. */
  set(row: number, col: number): void {
    this.board.put(cellAt(row, col), ROLE.hum);
  }
  /** Puts down the player's stone, and returns the computer's reply. */
  *turn(row: number, col: number): Thought<Reply> {
    this.set(row, col);
    return yield* this.reply();
  }
  *reply(): Thought<Reply> {
    const { cell, score, step } = yield* this.deepeningSearch(this.board.gen(ROLE.com));
    this.board.put(cell, ROLE.com);
    return { ...placeOf(cell), score, step };
  }
  /** Takes the last two stones back. */
  backward(): { row: number; col: number }[] {
    return this.board.allSteps.length < 2 ? [] : [this.board.remove(), this.board.remove()].map(placeOf);
  }

  /** Searches two moves ahead, then four and so on, until a move wins or the time is up. */
  private *deepeningSearch(candidates: Candidate[]): Thought<Result & { cell: number }> {
    const begun = platform.ticks();
    const end = begun + 1000 * this.config.timeLimit;
    const results = new Map<Candidate, Result>();
    this.cache.clear();
    this.board.dropped = 0;
    this.counts = { nodes: 0, cuts: 0, hits: 0 };
    for (let depth = 2; depth <= this.config.searchDeep; depth += 2) {
      let best = -MAX_SCORE;
      for (const one of candidates) {
        const { score, step } = yield* this.tryMove(one, depth, -MAX_SCORE, -best, ROLE.com, 0, 0);
        results.set(one, { score: -score, step });
        best = Math.max(best, -score);
        if (platform.ticks() > end) {
          console.log('timeout...');
          break;
        }
      }
      if (this.config.log) this.tell(depth, best, platform.ticks() - begun);
      if (best >= SCORE.FIVE || platform.ticks() > end) break;
    }
    // Moves that weren't searched in time come last.
    const ranked = candidates.map(({ cell }, i) => ({ cell, ...(results.get(candidates[i]!) ?? { score: -MAX_SCORE, step: 0 }) }));
    return ranked.reduce((best, one) => (one.score > best.score ? one : best));
  }
  private tell(depth: number, score: number, ms: number): void {
    const { nodes, cuts, hits } = this.counts;
    const { size } = this.cache;
    console.log(`gomoku, ${depth} deep: ${score} after ${nodes} positions in ${Math.round(ms)} ms`);
    console.log(`${cuts} cuts, ${hits} of ${size} kept positions came again, ${this.board.dropped} moves left out`);
    if (!this.config.debug) return;
    console.log(this.board.toString());
    this.board.logSteps();
  }

  /** Returns what the position after a move is worth to the other side. */
  private *tryMove(move: Candidate, depth: number, alpha: number, beta: number, role: Role, step: number, spread: number): Thought<Result> {
    const { cell, scoreCom, scoreHum } = move;
    const bStopsFive = spread < this.config.spreadLimit && (role === ROLE.com ? scoreHum : scoreCom) >= SCORE.FIVE;
    this.board.put(cell, role);
    this.board.currentSteps.push(move);
    const result = yield* this.searchNode(depth - 1 + (bStopsFive ? 2 : 0), alpha, beta, reverse(role), step + 1, spread + Number(bStopsFive));
    this.board.currentSteps.pop();
    this.board.remove();
    return result;
  }

  /** Returns what the position is worth to the side to move, between the bounds `alpha` and `beta`. */
  private *searchNode(depth: number, alpha: number, beta: number, role: Role, step: number, spread: number): Thought<Result> {
    const { board, cache, config, counts } = this;
    counts.nodes++;
    const value = board.evaluate(role);
    // An early win counts more than a late one, and an early defeat is worse than a late one.
    if (Math.abs(value) >= SCORE.FIVE) return { score: Math.sign(value) * (2 * SCORE.FIVE - step), step };
    if (depth <= 0) return { score: value, step };
    const known = config.cache ? cache.get(board.code) : undefined;
    if (known && known.deep >= depth && (!known.bAtMost || known.result.score <= alpha)) {
      counts.hits++;
      return known.result;
    }
    yield;
    const candidates = board.gen(role, board.allSteps.length > 10 ? step > 1 : step > 3, step > 1);
    if (candidates.length === 0) return { score: value, step };
    let best: Result = { score: alpha, step };
    for (const one of candidates) {
      const answer = yield* this.tryMove(one, depth, -beta, -best.score, role, step, spread);
      if (-answer.score <= best.score) continue;
      best = { score: -answer.score, step: answer.step };
      if (best.score >= beta) {
        counts.cuts++;
        return best;
      }
    }
    if (config.cache) cache.set(board.code, { deep: depth, result: best, bAtMost: best.score === alpha });
    return best;
  }
}
