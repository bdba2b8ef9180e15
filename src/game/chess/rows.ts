/** An endgame that is played in the park. */
export interface ChessBishopEndingRow {
  id: number;
  name: string;
  /** Ten rows from black's edge down, a point for an empty square; see `ChessCommon`. */
  board: string;
  /** For challenges: whoever thinks only three moves ahead loses it. */
  bHard?: boolean;
}
/** Somebody who once won a game that another can't forget. */
export interface MemoryChessRow {
  id: number;
  npcName: string;
  /** Whose portrait it is. */
  headIcon: string;
  /** A name of `chess_bishop_ending_db`. */
  mapName: string;
  /** What is said before the game, and after it is won or lost once more. */
  begins: string;
  wins: string;
  loses: string;
}

declare module '@/cfg' {
  interface Tables {
    chess_bishop_ending_db: ChessBishopEndingRow;
    memory_chess_bishop_ending_db: MemoryChessRow;
  }
}
