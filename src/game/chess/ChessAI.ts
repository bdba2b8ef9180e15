import type { Thought } from '@/kit/thinking';
import { addTargets, type Board, type Camp, KING, worthOf } from './ChessCommon';

export interface Move {
  from: number;
  to: number;
}

/** Worth of a taken king: more than all other pieces together. */
const KING_TAKEN = 8888;
const MOST = 99_999;

/**
 * Finds the best move by looking a number of moves ahead. Of equally good moves it takes the first, so that the same position always gets the same
 * answer.
 */
export class ChessAI {
  private best: Move | null = null;
  treeDepth = 0;
  /** `branchNum`: positions that were valued. `value`: worth of the best move. */
  branchNum = 0;
  value = 0;
  /** Worth of red's pieces less that of black's; kept up to date with each move that is tried. */
  private balance = 0;

  /** `board`: moves are tried on it, and taken back. */
  constructor(private readonly board: Board) {}

  /**
   * Returns the best move, or null for a side that can't move. If the king is lost in any case, returns the move that is best without looking ahead.
   */
  *findMove(depth: number, camp: Camp): Thought<Move | null> {
    this.value = yield* this.search(depth, camp);
    if (this.value === -KING_TAKEN) this.value = yield* this.search(1, camp);
    return this.best;
  }

  private search(depth: number, camp: Camp): Thought<number> {
    this.best = null;
    this.treeDepth = depth;
    this.branchNum = 0;
    this.balance = this.board.reduce((sum, piece, square) => sum + worthOf(piece, square), 0);
    return this.getAlphaBeta(-MOST, MOST, depth, camp);
  }

  /** Returns the worth of the position for the side to move, between the two bounds. */
  private *getAlphaBeta(alpha: number, beta: number, depth: number, camp: Camp): Thought<number> {
    const { board, balance } = this;
    const targets: number[] = [];
    let best = alpha;
    yield;
    for (let from = 0; from < board.length; from++) {
      const piece = board[from]!;
      if (piece * camp <= 0) continue;
      targets.length = 0;
      addTargets(board, from, targets);
      for (const to of targets) {
        const taken = board[to]!;
        if (taken === -camp * KING) {
          if (depth === this.treeDepth) this.best = { from, to };
          return KING_TAKEN;
        }
        this.balance = balance + worthOf(piece, to) - worthOf(piece, from) - worthOf(taken, to);
        let worth = this.balance * camp;
        if (depth > 1) {
          board[to] = piece;
          board[from] = 0;
          worth = -(yield* this.getAlphaBeta(-beta, -best, depth - 1, -camp as Camp));
          board[from] = piece;
          board[to] = taken;
        } else this.branchNum++;
        this.balance = balance;
        if (worth <= best) continue;
        if (depth === this.treeDepth) this.best = { from, to };
        if (worth >= beta) return beta;
        best = worth;
      }
    }
    return best;
  }
}
