/*
 * Shows what a shift has earned, counts the experience up to its new value, and then offers the
 * buttons that pay the wage. The wage is worked out once from the shift's result, and the labels,
 * the doubling and the payment share that one object. Filling the labels starts the count; its
 * end, or a tap, brings the buttons. A button, a watched video and a forced close all lead to the
 * same last step, which pays and closes.
 */
import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { OwnPortrait } from '@/world/role/OwnPortrait';
import { CustomTween } from '@/zvframework/CustomTween';
import { gameDay } from '@/zvframework/DayCount';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Once } from '@/zvframework/Once';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { Tools } from '@/zvframework/Tools';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { registerTouchHandler, unregisterTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { diversionWage, expAfter, type Sorted } from '../diversionWage';
import type prefab from './vDiversionOverDialog.prefab';

/**
 * Stands in as the length of the bar for a level whose `levelUpNeedExp` is 0.
 */
const COUNTLESS = 9999;
/** Seconds for each point of experience. */
const COUNTING = 0.05;

/** Returns advice about the mistake that has cost most in this shift. */
const advice = ({ errorCount, errorReward, damageCount, damageReward }: Sorted): string => {
  // With equal losses the advice about crashes wins: 20 lost by each gives the first text.
  if (damageCount > 0 && damageReward >= errorReward) return '快撞上了，点一下让它停';
  return errorCount > 0 ? '看清头上的号，再划道' : '一组没错！';
};

/** Shows the result of a shift: it is counted first, then paid. */
export class vDiversionOverDialog extends dialog<typeof prefab, Sorted>() {
  /**
   * The check, the statistics, the request and the reply must all use this same id.
   */
  private readonly advId = 'video_double_reard';
  private readonly wage = diversionWage(this.context);
  private readonly end = new Once();
  private curLevel = 0;

  override onResourceLoaded(): void {
    new OwnPortrait(this.spriteRole).showFor(GAME_ROLE_DIF_RES_DB_ID.kvDiversionOverDialog_role);
    CustomTween.rotateForever(this.nodeLight, 10);
    this.fillData();
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
  }

  private fillData(): void {
    const { rightCount, errorCount, damageCount, errorReward, damageReward, totalReward } = this.context;
    const earned = rightCount * cfg.get_diversion_title_db(game.mgrDiversion.level)!.unitIncome;
    this.labelRightCount.string = String(rightCount);
    this.labelErrorCount.string = String(errorCount);
    this.labelDamageCount.string = String(damageCount);
    this.labelRightReward.string = formatNumToStr(earned);
    this.labelErrorPunish.string = `-${formatNumToStr(errorReward)}`;
    this.labelDamagePunish.string = `-${formatNumToStr(damageReward)}`;
    // The bonus isn't in the result, so it is what the total leaves unexplained. With 12 right at
    // 5 each, 60 is earned; a total of 110 after losses of 4 and 6 gives 110 + 4 + 6 - 60 = 60.
    const bonus = Math.round(totalReward + errorReward + damageReward - earned);
    this.labelBonus.string = `+${formatNumToStr(bonus)}`;
    this.nodeBonus.active = bonus > 0;
    this.labelShare.string = `-${formatNumToStr(this.wage.share)}`;
    this.nodeShare.active = this.wage.share > 0;
    this.labelRaised.string = `+${formatNumToStr(this.wage.bonus)}`;
    this.nodeRaised.active = this.wage.bonus > 0;
    this.labelTotalReward.string = formatNumToStr(this.wage.amount);
    this.labelHour.string = this.wage.tellHour(advice(this.context));
    const before = game.mgrDiversion.getCurExp();
    const after = expAfter(this.context);
    this.labelAddedLevelExp.string = Tools.getNumberStr(after - before);
    this.showLevelAndExp(before);
    // Both buttons stay hidden until the counting has ended.
    this.nodeAd.active = false;
    this.buttonReward.node.active = false;
    this.countTo(before, after);
  }
  /** Counts the experience up or down, point by point. A tap on the panel skips the counting. */
  private countTo(from: number, goal: number): void {
    let exp = from;
    // Reached by the last step or by a tap. After a tap `exp` is still short of the goal, so the
    // display jumps there.
    const finish = () => {
      counting.stop();
      unregisterTouchHandler(this.nodePanel);
      if (exp !== goal) this.showLevelAndExp(goal);
      this.showButtons();
    };
    const counting = Timer.callLoop(
      COUNTING,
      () => {
        // Steps of one meet the goal only if both values differ by a whole number; 40 points take
        // about 2 seconds. Without a difference, the first tick finishes.
        if (exp !== goal) this.showLevelAndExp((exp += Math.sign(goal - exp)));
        if (exp === goal) finish();
      },
      this,
    );
    registerTouchHandler(this.nodePanel, () => finish());
  }
  private showLevelAndExp(exp: number): void {
    const [level, inside] = game.mgrDiversion.calcLevelAndExp(exp);
    const { icon, levelUpNeedExp } = cfg.get_diversion_title_db(level)!;
    if (level !== this.curLevel) {
      show(this.spriteTitle, icon);
      // `curLevel` is 0 until the first display, so the opening level appears without sound or
      // effect.
      if (this.curLevel > 0) {
        game.mgrSound.play(SOUND.levelUp);
        game.mgrTip.playNodeGhost(this.spriteTitle.node);
      }
      this.curLevel = level;
    }
    const most = levelUpNeedExp || COUNTLESS;
    // With 120 needed, 30 fills a quarter of the bar and -5 shows as 0/120.
    const shown = Math.max(0, Math.min(most, inside));
    this.progressBarLevel.progress = shown / most;
    this.labelLevelExp.string = `${shown}/${most}`;
  }
  private showButtons(): void {
    this.buttonReward.node.active = true;
    // Doubling is offered only for a wage above zero and when an advert can be shown.
    if (this.wage.amount <= 0 || !game.mgrAd.preCheckCanTriggerAdEvent(this.advId)) return;
    this.nodeAd.active = true;
    game.mgrSdk.statisVideoPointEvent(this.advId, 1);
    CustomTween.scaleForever(this.nodeAd, 0.5, 0.05);
  }

  onTouchButtonReward(): void {
    this.finish();
  }
  onTouchButtonRewardDouble(): void {
    game.mgrAd.triggerAdEvent(this.advId, {}, true);
  }
  private onVideo({ adEventId }: VideoSeen): void {
    // Adverts watched for other purposes send the same message.
    if (adEventId !== this.advId) return;
    // Must come before `finish`, which pays the amount as it then stands.
    this.wage.double();
    this.finish();
  }

  /** The player is paid however the dialog is closed. */
  override onForcedClose(): void {
    this.finish();
  }
  private finish(): void {
    // Goes through `end`, so that a forced close after a button doesn't pay or pass the hours a
    // second time.
    this.end.run(() => {
      this.wage.pay();
      if (gameDay() > 1) game.mgrReview.tryShowReviewDialog();
      this.closeDialog(true);
      this.wage.passHours();
    });
  }
}
