import type { Play } from '@/headless';
import { atOnce } from '@/kit/thinking';
import { ChessAI } from './ChessAI';
import { type Board, placeOf, RED } from './ChessCommon';

/** For tests: taps squares of the board. */
export async function tapSquares(play: Play, ...squares: number[]): Promise<void> {
  for (const square of squares) {
    const { column, row } = placeOf(square);
    await play.tap({ x: 512 + (column - 4) * 54, y: 288 + (4.5 - row) * 54 });
  }
}
/** For tests: plays until a king is taken, looking three moves ahead. */
export async function winChess(play: Play, dialog: string): Promise<void> {
  const { board } = play.view(dialog) as unknown as { board: { map: Board } };
  while (play.dialogs().includes(dialog)) {
    const move = atOnce(new ChessAI(board.map.slice()).findMove(3, RED));
    if (move) await tapSquares(play, move.from, move.to);
    await play.step(1.2);
    if (play.shows('nodeWin')) break;
  }
}
