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

/** Seconds of peace after a prompt or any other screen, and in which a player looks at his morning before anything is held out to him. */
const [PEACE, LOOKS] = [3, 12];
/** Seconds beside a door or a person, or after a talk, in which the player is about to speak. */
const LINGERS = 12;
/** In a morning nobody is shown more than one new thing. */
const NOON = 12;

/**
 * What may ask for the player's attention while he walks about; each opens its dialog when it has a reason. `1`, `2`: only in that life.
 * `bGift`: it can wait until he has seen the morning. `bNew`: nobody has asked for it, so of all these one comes a day at most, in a quiet moment,
 * not before the first debt is paid, and not where he was led to see to something. `atWork`: only during work.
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

/** Whether a reward lies on the card: the player's finger is on the way there. */
const hasToClaim = (): boolean => game.mgrPlot.getAllTaskIds().some(({ curTaskId }) => game.mgrPlot.isToClaim(curTaskId));
const mayOfferNew = (): boolean => town.record.newThingDay !== game.mgrGameTimer.getCurDayIndex() && Condition.holds('DEBTSPAID>0', 'a new thing');

/** Lets prompts come one at a time, with some peace between them. Asked once a second. */
export class Prompts {
  private _tipDialogTime = 0;
  private day = 0;
  private looked = 0;
  /** Seconds since somebody has spoken with him, or any screen was open. */
  private alone = 0;
  /** Whether he has been offered something today. */
  private bGifted = false;

  tick(): void {
    const { mgrGuide, mgrPerform, mgrGameTimer } = game;
    if (mgrPerform.isPerforming() || trips.bQuiet || DialogBase.hasDialogExists()) {
      this.alone = 0;
      this.markTipDialog();
      return;
    }
    this.alone++;
    // He looks at what the reward has brought, and at what comes next.
    if (this.alone > LINGERS && hasToClaim()) this.alone = 0;
    if (mgrGuide.isGuiding() || !mgrGuide.isGuideCompleted(GUIDE.opening)) return;
    if (this.day !== mgrGameTimer.getCurDayIndex()) Object.assign(this, { day: mgrGameTimer.getCurDayIndex(), looked: 0, bGifted: false });
    this.looked++;
    // Not while the player taps, works, walks or stops only for a moment: he would tap on the new window by accident.
    if (isTapping() || hasHandsFull() || isLeftInPeace()) {
      this.markTipDialog();
      return;
    }
    if (this._tipDialogTime++ < PEACE) return;
    const near = game.mgrHud.action;
    const bAboutToSpeak = near !== undefined && !near.bYields && this._tipDialogTime < LINGERS;
    const bNoGift = bAboutToSpeak || this.looked < LOOKS || (this.bGifted && mgrGameTimer.getHour() < NOON);
    const bMayBeNew =
      near === undefined && !game.mgrNight.isAtOwnDoor() && this.alone > LINGERS && !isAboutToTap(true) && !isOnErrand() && mayOfferNew();
    const bAtWork = trips.busyTip !== undefined;
    for (const { only, bGift, bNew, step } of prompts) {
      if ((only && only !== game.mgrGameRole.gameRoleId) || (bGift && bNoGift)) continue;
      if (bNew && (!bMayBeNew || bAtWork !== (bNew === 'atWork'))) continue;
      runSteps('a prompt', [step]);
      if (!DialogBase.hasDialogExists()) continue;
      this.bGifted ||= bGift === true;
      // A button counts once the player has seen what it is for: until then he is told again.
      if (bNew && !DialogBase.CUR_VIEWS.vUnlockButtonDialog) noteNewThing();
      this.markTipDialog();
      catchEarlyTap();
      return;
    }
  }
  /** Peace begins anew. */
  markTipDialog(): void {
    this._tipDialogTime = 0;
  }
}
