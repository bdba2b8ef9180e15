import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { Const } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { goBangGame } from './GoBangGame';
import type prefab from './vChessDialog.prefab';

/** Returns the 元 for a game won today, with the bonus of the day. */
export const winAgainst = (who: 'boy' | 'boss'): number => game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_CARDS, { boy: 54, boss: 108 }[who]);

interface ChessContext {
  /** Moves that the opponent thinks ahead; at random if missing. */
  depth?: number;
  /** Whether the opponent is 王老板, who pays double. */
  bChallenge?: boolean;
  /** Whether the game belongs to a stall of the festival, which pays in tickets. */
  bAnniversary?: boolean;
  /** Stones of a saved game that the player continues. */
  laid?: readonly number[];
}

/** A game of gomoku against the boy in the park or 王老板, for money or festival tickets. */
export class vChessDialog extends goBangGame<typeof prefab, ChessContext>() {
  protected override readonly fourth = this.context.bChallenge
    ? (['四颗！你没看见吧？', '慢着慢着，我接个电话。'] as const)
    : (['第四颗了哦。', '……您确定下那儿吗？'] as const);

  private get wins(): number {
    return winAgainst(this.context.bChallenge ? 'boss' : 'boy');
  }
  private get bTickets(): boolean {
    return Boolean(this.context.bAnniversary && !this.context.bChallenge);
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.seat(this.context.bChallenge ? { name: '王老板', who: 'ChessOwner' } : { name: '小枰', who: 'NPCGoBangGenius' });
    if (this.bTickets) this.showReward(game.mgrAnniversary2023.config.rewardGobang, ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET);
    else this.showReward(this.wins);
    game.mgrTask.commitData('MSG_FINISH_FUN_ANY', 1);
    this.play(this.context.depth, undefined, this.context.laid);
    const { bChallenge = false, bAnniversary = false } = this.context;
    this.keepBoard({ bChallenge, bAnniversary });
  }

  protected override settle(bWin: boolean): void {
    super.settle(bWin);
    game.mgrShift.close('mgrChessParkFight');
    game.mgrTask.commitData('MSG_GOBANG_WIN', Number(bWin));
    if (!bWin) return;
    game.mgrGame.addTodayChessCount();
    if (this.bTickets) game.mgrAnniversary2023.payWin('rewardGobang');
    else game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, this.wins, ITEM_REASON_DB_ID.parkChessWon);
    if (!this.context.bChallenge) game.mgrChessParkFight.meetWinner();
  }
  protected override leave(bWin: boolean): void {
    if (!bWin) {
      this.closeDialog();
      return;
    }
    const { bAnniversary, bChallenge } = this.context;
    game.mgrDirector.openDialog('vChessWinDialog', { bAnniversary, bChallenge, fOnDialogClose: () => this.closeDialog() });
    tellFestivals({ bWell: true });
  }
}
