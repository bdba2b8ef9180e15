import type { BoardPlayer } from '@/kit/BoardGame';
import { game } from '@/zvframework/game';
import { PLAYER } from '../mgrChessCommunicationPart';
import { passerby } from '../passerby';
import { type ChessContext, ChessGame } from './ChessGame';

/** A game at one of the tables in the park. */
export class vChineseChessDialog extends ChessGame<ChessContext & { pos: number }> {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.showReward(game.mgrChessCommunicationPart.getReward());
  }
  protected players(): [BoardPlayer] {
    const { player1, player2 } = game.mgrChessCommunicationPart.getTableState(this.context.pos);
    return [passerby(player1 === PLAYER ? player2 : player1)];
  }
  protected override settle(bWin: boolean): void {
    super.settle(bWin);
    game.mgrTask.commitData('MSG_CHESS_WIN', Number(bWin));
    game.mgrChessCommunicationPart.summitChessResult(bWin);
  }
}
