import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { time } from '@/zvframework/tools/texts';

/** Offers clothes or a vehicle for a day after a long walk. Its counts aren't saved. */
export class TrialOffer {
  /** Map units since the last offer. */
  moveDisTrial = 0;
  /** Real time of the last offer, in seconds. */
  private lastTipTrialTime = 0;
  private trialTipCount = 0;
  private day = 0;
  /** Whether the player owns everything that could be offered. */
  bOwnAllTrialItems = false;

  tryTip(): void {
    const limit = (key: string) => game.mgrSdk.getCopNumberValueByKey(key);
    if (
      this.moveDisTrial <= limit('trial_tip_dis') ||
      time() - this.lastTipTrialTime < limit('trial_tip_cd') ||
      this.trialTipCount >= limit('trial_tip_count')
    )
      return;
    const day = game.mgrGameTimer.getCurDayIndex();
    if (day === this.day) return;
    const missing = (ids: number[]) => [...new Set(ids)].filter((id) => game.mgrBag.getItemAmountIncludeWarehouse(id) <= 0);
    const clothIds = missing(Object.values(cfg.get_role_cloth_db_map()).map(({ id }) => id));
    const notOwned = missing(Object.values(cfg.get_vehicle_db_map()).map(({ itemId }) => itemId));
    this.bOwnAllTrialItems = clothIds.length + notOwned.length === 0;
    // Only vehicles that are quicker than the player's own.
    const vehicleIds = notOwned.filter(game.mgrGame.isQuickerThanOwn);
    if (clothIds.length + vehicleIds.length === 0) return;
    // Each long walk gives one chance of an offer, so the next walk begins at 0 even if none comes.
    this.moveDisTrial = 0;
    if (!game.mgrAd.preCheckCanTriggerAdEvent(AD_EVENT_DB_ID.kvideo_trial_move)) return;
    Object.assign(this, { lastTipTrialTime: time(), trialTipCount: this.trialTipCount + 1, day });
    game.mgrDirector.openDialog('vAdTrialDialog', { clothIds, vehicleIds });
  }
}
