import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { picture, show } from '@/kit/build';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { umbrellas } from '../GoBangPlay';
import { goBangGame } from './GoBangGame';
import type prefab from './vChessFightDialog.prefab';

const REASON = ITEM_REASON_DB_ID.gomokuWon;
/** Design units by which the high chair lifts the boy. */
const HIGH_CHAIR_RISE = 76;
const events = ['TAKE_PART_GOBANG_FIRST', 'TAKE_PART_GOBANG_SECOND', 'TAKE_PART_GOBANG_THIRD'] as const;

/** A round of the tournament, with people under umbrellas in place of stones. */
export class vChessFightDialog extends goBangGame<typeof prefab, { laid?: readonly number[] }>() {
  /** Seconds for which the board stays after the end. A player who has lost is told at once. */
  protected override readonly looks = { won: 1.5, lost: 0 };
  private round = 1;
  private championFlag = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.round = game.mgrChessParkFight.getCurChessRound();
    this.seat({ name: '小枰', who: 'NPCGoBangGenius' });
    this.nodeReward.active = false;
    const { node } = this.opponent;
    node.y += HIGH_CHAIR_RISE;
    node.addChild(picture('game/gomoku/highChair')).y = -176;
    this.richTextReward.string = `获胜<color=#b3701a>${game.mgrChessParkFight.chessTotalRound}</color>场可获得<color=#b3701a>${game.mgrChessParkFight.chessFightReward}</color>奖金`;
    for (const n of [1, 2, 3] as const) {
      show(this[`spriteRound${n}`], `game/gomoku/${n < this.round ? 'roundWon' : n === this.round ? 'roundNow' : 'roundNext'}`);
      this[`labelRound${n}`].node.active = n >= this.round;
    }
    this.play(game.mgrChessParkFight.chessFightdifficulty[this.round - 1], umbrellas, this.context.laid);
    this.keepBoard({ bTournament: true });
  }

  protected override settle(bWin: boolean): void {
    super.settle(bWin);
    game.mgrShift.close('mgrChessParkFight');
    if (!bWin) {
      game.mgrChessParkFight.endChessFight();
      return;
    }
    game.mgrTask.commitData(events[this.round - 1]!, 1);
    game.mgrChessParkFight.winChessFight();
    this.championFlag = game.mgrChessParkFight.isWinAll();
    if (!this.championFlag) return;
    game.mgrTip.showMsgTip('冠军！');
    game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, game.mgrChessParkFight.chessFightReward, REASON);
  }
  protected override leave(bWin: boolean): void {
    const { championFlag } = this;
    game.mgrDirector.openDialog('vChessWinDialog', { bChessParkFight: true, championFlag, lose: !bWin, fOnDialogClose: () => this.closeDialog() });
  }
}
