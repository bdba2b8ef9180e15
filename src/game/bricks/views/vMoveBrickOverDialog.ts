import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { OwnPortrait } from '@/world/role/OwnPortrait';
import type { Wage } from '@/world/work/Wage';
import { E_JOB_ID } from '@/zvframework/Const';
import { gameDay } from '@/zvframework/DayCount';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Once } from '@/zvframework/Once';
import { SOUND } from '@/zvframework/sounds';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { type BrickShift, brickWage, endShift, expOf, filledIn, isHurried, sumOf, TEA, TOP_UP } from '../brickWage';
import type prefab from './vMoveBrickOverDialog.prefab';

const DOUBLE_PAY = 'video_double_reard';

/** Shows the wage of a shift, with the foreman who pays it. */
export class vMoveBrickOverDialog extends dialog<typeof prefab, BrickShift>() {
  private readonly wage: Wage = brickWage(this.context);
  private readonly end = new Once();

  override onResourceLoaded(): void {
    const { finishOrders, bDoubled = false } = this.context;
    if (bDoubled) this.wage.double();
    new OwnPortrait(this.spriteRole).showFor(GAME_ROLE_DIF_RES_DB_ID.kvMoveBrickOverDialog_role);
    const filled = filledIn(finishOrders);
    const added = (kind: number) => sumOf(finishOrders.filter(({ basketId }) => basketId === kind));
    this.labelBaskets.string = `${filled.length}个`;
    this.labelEarned.string = formatNumToStr(sumOf(filled));
    this.labelShare.string = `-${formatNumToStr(this.wage.share)}`;
    this.nodeShare.active = this.wage.share > 0;
    this.labelTea.string = `+${formatNumToStr(added(TEA))}`;
    this.nodeTea.active = added(TEA) > 0;
    this.labelTopUp.string = `+${formatNumToStr(added(TOP_UP))}`;
    this.nodeTopUp.active = added(TOP_UP) > 0;
    this.showExp(expOf(this.context));
    this.showWage();
    // The video that doubles the pay is offered only on some days, so the button may be missing.
    this.buttonDouble.node.active = !bDoubled && this.wage.amount > 0 && game.mgrAd.preCheckCanTriggerAdEvent(DOUBLE_PAY);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
  }
  private showWage(): void {
    const bHurried = this.context.finishOrders.some(({ basketId }) => isHurried(basketId));
    this.labelBonus.string = `+${formatNumToStr(this.wage.bonus)}`;
    this.nodeBonus.active = this.wage.bonus > 0;
    this.labelWage.string = formatNumToStr(this.wage.amount);
    this.labelHour.string = this.wage.tellHour(bHurried ? '抱满了再送，一趟顶两趟' : '橙色的急篮，钱翻倍');
  }
  private showExp(gained: number): void {
    const [level, exp] = game.mgrMoveBrick.calcLevelAndExp(game.mgrMoveBrick.getCurExp() + gained);
    const { name, levelUpNeedExp } = cfg.get_move_brick_titlte_db(level)!;
    const risen = level > game.mgrMoveBrick.level;
    this.labelExp.string = `+${gained}`;
    this.labelLevel.string = risen ? `升为${name}!` : name;
    // After a new title the bar is full and doesn't show the progress to the next one.
    this.progressTitle.progress = risen ? 1 : exp / levelUpNeedExp;
    const next = cfg.get_move_brick_titlte_db(level + 1)?.name;
    this.labelNext.string = game.mgrJob.tellAhead(
      E_JOB_ID.moveBrick,
      level,
      risen,
      levelUpNeedExp - exp,
      next,
      game.mgrCataclysm2.isAterCataclysm() ? () => '' : undefined,
    );
    this.labelNext.node.active = this.labelNext.string !== '';
    if (risen) game.mgrSound.play(SOUND.levelUp);
  }

  onTouchButtonDouble(): void {
    game.mgrAd.triggerAdEvent(DOUBLE_PAY, {}, true);
  }
  private onVideo({ adEventId }: VideoSeen): void {
    if (adEventId !== DOUBLE_PAY) return;
    this.wage.double();
    const kept = game.mgrShift.kept('mgrMoveBrick');
    if (kept) game.mgrShift.keep('mgrMoveBrick', { ...kept, bDoubled: true });
    this.showWage();
    this.buttonDouble.node.active = false;
    game.mgrTip.playNodeGhost(this.labelWage.node);
  }

  onTouchButtonSure(): void {
    if (gameDay() > 1) game.mgrReview.tryShowReviewDialog();
    this.finish();
  }
  /** Pays however the dialog is closed, because the work is done. */
  override onForcedClose(): void {
    this.finish();
  }
  private finish(): void {
    this.end.run(() => endShift(this.wage, () => this.closeDialog(true)));
  }
}
