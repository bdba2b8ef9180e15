import { GUIDE } from '@/cfgIds';
import { hasHandsFull, isAboutToTap, isLeftInPeace, isTapping } from '@/world/busy';
import { runSteps, type Step, step } from '@/world/clock/runSteps';
import { Condition } from '@/world/condition/Condition';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { isOnErrand } from '@/zvframework/leadTo';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { catchEarlyTap } from '@/zvframework/view/lateTap';
import { noteNewThing, town } from './townRecord';

/**
 * `PEACE`: seconds without a prompt after the last one or any other screen. `LOOKS`: seconds of a morning without gifts, so that the player can look
 * round.
 */
const [PEACE, LOOKS] = [3, 12];
/** Seconds beside a door or a person, or after a talk, in which the player is probably about to speak. */
const LINGER_SECONDS = 12;
/** Hour before which the player is offered at most one gift. */
const NOON = 12;

/**
 * Everything that may ask for the player's attention while they walk about; each opens its dialog when it has a reason. `only`: in that life alone.
 * `bGift`: it can wait until the player has looked round in the morning. `bNew`: the player hasn't asked for it, so at most one of these comes a day,
 * in a quiet moment, after the first debt is paid, and not where a step has led them. `atWork`: the same, but only during work.
 */
const prompts: readonly { only?: 1 | 2; bGift?: true; bNew?: true | 'atWork'; step: Step }[] = [
  { step: step('mgrGame', 'tryShowBanCloudTip') },
  { only: 1, step: step('mgrTimeNews', 'tryShowTimesChange') },
  { only: 1, step: step('mgrTimeNews', 'tryShowQuickReport') },
  { only: 1, bGift: true, bNew: true, step: step('mgrQiXi', 'tryFirstTip') },
  { only: 1, step: step('mgrLove', 'tryCompensate_2023_08_14') },
  { step: step('mgrWarOrder', 'tryCompensate') },
  { step: step('mgrWarOrder', 'tryTipAutoTake') },
  { bGift: true, step: step('mgrGame', 'tryAlphaTestGift') },
  { step: step('mgrStallOnline', 'tryTipRentOver') },
  { bGift: true, step: step('mgrAnniversary2023', 'tyrUpdate') },
  { bGift: true, bNew: true, step: step('mgrSign', 'tyrUpdate') },
  { bGift: true, bNew: true, step: step('mgrWarOrder', 'tryOpenPreviewDialog') },
  { bNew: 'atWork', step: step('mgrBuff', 'tryTipDeliverySpeedAd') },
  { bGift: true, bNew: true, step: step('mgrGame', 'tryUnlockButtons') },
  { step: step('mgrSecondHand', 'tryGetSecondHandCar') },
  { only: 1, step: step('mgrPostbox', 'tryCompensate_2023_08_14') },
  { only: 1, step: step('mgrLove', 'tryShowEngagementConfirmDialog') },
  { only: 1, step: step('mgrLove', 'tryGiveSeeds') },
  { only: 1, bGift: true, bNew: true, step: step('mgrHappyFight', 'tryFirstTip') },
  { only: 1, bGift: true, bNew: true, step: step('mgrAnniversary2024', 'tryFirstTip') },
  { only: 1, step: step('mgrCataclysm', 'tryCompensate_2024_08_02') },
  { only: 1, step: step('mgrCataclysm2', 'returnLogs') },
  { bGift: true, bNew: true, step: step('mgrBuff', 'tryTipAdAddTrial') },
  { step: step('mgrAd', 'tryHelpOut') },
];

/** Whether the task card has a reward to take: then the player's finger is probably on its way there. */
const hasToClaim = (): boolean => game.mgrPlot.getAllTaskIds().some(({ curTaskId }) => game.mgrPlot.isToClaim(curTaskId));
const mayOfferNew = (): boolean => town.record.newThingDay !== game.mgrGameTimer.getCurDayIndex() && Condition.holds('DEBTSPAID>0', 'a new thing');

/** Lets prompts come one at a time, with a pause between them. `tick` is called once a second. */
export class Prompts {
  private _tipDialogTime = 0;
  private day = 0;
  private looked = 0;
  /** Seconds since the last talk, or since any screen was open. */
  private alone = 0;
  /** Whether the player has been offered a gift today. */
  private bGifted = false;

  tick(): void {
    const { mgrGuide, mgrPerform, mgrGameTimer } = game;
    if (mgrPerform.isPerforming() || trips.bQuiet || DialogBase.hasDialogExists()) {
      this.alone = 0;
      this.markTipDialog();
      return;
    }
    this.alone++;
    // A reward that waits begins the quiet time anew, because the player will look at what it brings and at what comes next.
    if (this.alone > LINGER_SECONDS && hasToClaim()) this.alone = 0;
    if (mgrGuide.isGuiding() || !mgrGuide.isGuideCompleted(GUIDE.opening)) return;
    if (this.day !== mgrGameTimer.getCurDayIndex()) Object.assign(this, { day: mgrGameTimer.getCurDayIndex(), looked: 0, bGifted: false });
    this.looked++;
    // Not while the player taps, works, walks or stops only for a moment, because they would tap the new dialog by accident.
    if (isTapping() || hasHandsFull() || isLeftInPeace()) {
      this.markTipDialog();
      return;
    }
    if (this._tipDialogTime++ < PEACE) return;
    const near = game.mgrHud.action;
    const bAboutToSpeak = near !== undefined && !near.bYields && this._tipDialogTime < LINGER_SECONDS;
    const bNoGift = bAboutToSpeak || this.looked < LOOKS || (this.bGifted && mgrGameTimer.getHour() < NOON);
    const bMayBeNew =
      near === undefined && !game.mgrNight.isAtOwnDoor() && this.alone > LINGER_SECONDS && !isAboutToTap(true) && !isOnErrand() && mayOfferNew();
    const bAtWork = trips.busyTip !== undefined;
    for (const { only, bGift, bNew, step } of prompts) {
      if ((only && only !== game.mgrGameRole.gameRoleId) || (bGift && bNoGift)) continue;
      if (bNew && (!bMayBeNew || bAtWork !== (bNew === 'atWork'))) continue;
      runSteps('a prompt', [step]);
      if (!DialogBase.hasDialogExists()) continue;
      this.bGifted ||= bGift === true;
      // A button counts only once the player has seen what it is for: until then it is announced again.
      if (bNew && !DialogBase.CUR_VIEWS.vUnlockButtonDialog) noteNewThing();
      this.markTipDialog();
      catchEarlyTap();
      return;
    }
  }
  /** Begins the pause between two prompts anew. */
  markTipDialog(): void {
    this._tipDialogTime = 0;
  }
}
