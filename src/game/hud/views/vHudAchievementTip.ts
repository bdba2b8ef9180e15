import { engine } from '@/engine/engine';
import { stopTweens, tween } from '@/engine/tween';
import { hudPart } from '@/world/HudPart';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type prefab from './vHudAchievementTip.prefab';

const FADE = 0.3;
/** Seconds in which one has read it. */
const READ = 1.5;

/** The tip about a new stamp on the player's card; a tap opens the card. */
export class vHudAchievementTip extends hudPart<typeof prefab>() {
  /** A window or the row of events came over it, or something that wants quiet or a free view, and nobody has read it. */
  private bCovered = false;
  private since = 0;

  override onResourceLoaded(): void {
    const tip = this.nodeWorkingStageAchievementTip;
    registerTouchHandler(tip, () => {
      tip.active = false;
      game.mgrDirector.openDialog('vWorkingStageDialog');
    });
  }
  protected override refresh(): void {
    const tip = this.nodeWorkingStageAchievementTip;
    if (DialogBase.hasDialogExists() || game.mgrNewActivity.bUnfolded || trips.bQuiet || trips.bLooksAhead) {
      this.bCovered ||= tip.active && engine.time - this.since < READ;
      tip.active = false;
      return;
    }
    if (!this.bCovered && !game.mgrAchievement.tryShowAchievementTip()) return;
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
