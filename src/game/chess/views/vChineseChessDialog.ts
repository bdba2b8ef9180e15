import type { BoardPlayer } from '@/kit/BoardGame';
import { GameController } from '@/world/control/GameController';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { randomOne } from '@/zvframework/tools/random';
import { GAME_MINUTES } from '../gameMinutes';
import { PLAYER } from '../mgrChessCommunicationPart';
import { passerby } from '../passerby';
import { type ChessContext, ChessGame } from './ChessGame';

interface TableContext extends ChessContext {
  /** `pos`: the table in the park. `npcId`: the opponent, if not the person at that table. */
  pos?: number;
  npcId?: number;
  /** Whether the game is played at the festival, where a win brings tickets. */
  bAnniversary?: boolean;
}
/** The opponent at the festival. */
const teacher: BoardPlayer = { name: '段老师', who: 'NPCChessCommunicationPart' };
/** Words of the player after a won and a lost game. */
const farewells = { won: ['承让!承让!', '侥幸!侥幸!'], lost: ['厉害!厉害!', '君子报仇十年不晚!'] } as const;

/** A game at one of the tables in the park. */
export class vChineseChessDialog extends ChessGame<TableContext> {
  protected override readonly lasts = 60 * GAME_MINUTES;

  private get tickets(): number {
    return game.mgrAnniversary2023.config.rewardChess;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.sellMoves();
    this.showGridAd('vChineseChessDialog', 'gridAdRadio2', '10002');
    if (this.context.bAnniversary) this.showReward(this.tickets, ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET);
    else this.showReward(game.mgrChessCommunicationPart.getReward());
  }
  protected players(): [BoardPlayer] {
    const { pos, npcId, bAnniversary } = this.context;
    if (bAnniversary) return [teacher];
    if (npcId) return [passerby(npcId)];
    const { player1, player2 } = game.mgrChessCommunicationPart.getTableState(pos!);
    return [passerby(player1 === PLAYER ? player2 : player1)];
  }
  protected override settle(bWin: boolean): void {
    super.settle(bWin);
    this.context.fOnDialogClose = () => {
      this.context.fOnSettlement?.(bWin);
      GameController.ins?.role?.playBubble(randomOne(farewells[bWin ? 'won' : 'lost'])!);
    };
    if (bWin && this.context.bAnniversary) game.mgrAnniversary2023.payWin('rewardChess');
    tellFestivals({ workId: WORK.chess });
    game.mgrTask.commitData('MSG_CHESS_WIN', Number(bWin));
    game.mgrChessCommunicationPart.summitChessResult(bWin, this.context.bAnniversary);
  }
  protected override leave(bWin: boolean): void {
    super.leave(bWin);
    if (!bWin) return;
    if (this.context.bAnniversary) game.mgrTip.addGotItemTip(ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET, this.tickets);
    tellFestivals({ bWell: true });
  }
  protected override onDestroy(): void {
    super.onDestroy();
    game.mgrTask.commitData('MSG_GOBANG', 1);
  }
}
