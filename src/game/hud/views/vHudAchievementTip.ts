import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { hudPart } from '@/world/HudPart';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type prefab from './vHudAchievementTip.prefab';

const FADE = 0.3;
/** Seconds without a dialog or another tip before this tip is shown. Between two dialogs it would only flash. */
const CALM_TIME = 1;
/** Seconds after which the tip counts as seen. */
const SEEN_AFTER = 0.6;

/** The tip about a new stamp on the player's card. A tap opens the card. */
export class vHudAchievementTip extends hudPart<typeof prefab>() {
  /** Whether something covered or hid the tip before the player could see it. It is shown again then. */
  private bCovered = false;
  private since = 0;
  /** When a dialog was last open, or another tip shown. */
  private busyAt = Number.NEGATIVE_INFINITY;

  override onResourceLoaded(): void {
    const tip = this.nodeWorkingStageAchievementTip;
    game.mgrTip.card = tip;
    registerTouchHandler(tip, () => {
      tip.active = false;
      game.mgrDirector.openDialog('vWorkingStageDialog');
    });
  }
  override get signs(): readonly Node[] {
    return this.isResourceLoaded() ? [this.nodeWorkingStageAchievementTip] : [];
  }
  protected override refresh(): void {
    const tip = this.nodeWorkingStageAchievementTip;
    if (DialogBase.hasDialogExists() || game.mgrNewActivity.bUnfolded || trips.bQuiet || trips.bLooksAhead) {
      this.bCovered ||= tip.active && engine.time - this.since < SEEN_AFTER;
      tip.active = false;
      if (DialogBase.hasDialogExists()) this.busyAt = engine.time;
      return;
    }
    if (tip.active) return;
    if (game.mgrTip.isTelling()) this.busyAt = engine.time;
    if (engine.time - this.busyAt < CALM_TIME || !(this.bCovered || game.mgrAchievement.tryShowAchievementTip())) return;
    this.bCovered = false;
    const [newest] = game.mgrAchievement.getAchievementRecent();
    this.labelAchievement.string = newest ? game.mgrAchievement.getName(newest.id) : '';
    tip.active = true;
    this.since = engine.time;
    tip.opacity = 0;
    stopTweens(tip);
    tween(tip).to(FADE, { opacity: 255 }).delay(4).to(FADE, { opacity: 0 }).set({ active: false }).start();
  }
}
