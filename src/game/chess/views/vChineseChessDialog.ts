import { game } from '@/zvframework/game';
import { PLAYER } from '../mgrChessCommunicationPart';
import { passerby } from '../passerby';
import { type ChessContext, ChessGame, type ChessPlayer } from './ChessGame';

/** A game at one of the tables in the park. */
export class vChineseChessDialog extends ChessGame<ChessContext & { pos: number }> {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelRewardAmount.string = String(game.mgrChessCommunicationPart.getReward());
  }
  protected players(): [ChessPlayer, ChessPlayer] {
    const { player1, player2 } = game.mgrChessCommunicationPart.getTableState(this.context.pos);
    const bSecond = game.mgrGameRole.gameRoleId === 2;
    return [passerby(player1 === PLAYER ? player2 : player1), { name: '你', portrait: `portrait/${bSecond ? 'role2' : 'role'}/face` }];
  }
  protected settle(bWin: boolean): void {
    game.mgrTask.commitData('MSG_CHESS_WIN', Number(bWin));
    game.mgrChessCommunicationPart.summitChessResult(bWin);
  }
}
