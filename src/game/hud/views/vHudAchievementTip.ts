import { stopTweens, tween } from '@/engine/tween';
import { rewardAppears } from '@/world/busy';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type prefab from './vHudAchievementTip.prefab';

const FADE = 0.3;

/** The tip about a new stamp on the player's card; a tap opens the card. */
export class vHudAchievementTip extends hudPart<typeof prefab>() {
  override onResourceLoaded(): void {
    registerTouchHandler(this.nodeWorkingStageAchievementTip, () => game.mgrDirector.openDialog('vWorkingStageDialog'));
  }
  protected override refresh(): void {
    // Below a window nobody reads it, and none comes up by itself while it is there.
    if (DialogBase.hasDialogExists() || !game.mgrAchievement.tryShowAchievementTip()) return;
    rewardAppears();
    const [newest] = game.mgrAchievement.getAchievementRecent();
    this.labelAchievement.string = newest ? game.mgrAchievement.getName(newest.id) : '';
    const tip = this.nodeWorkingStageAchievementTip;
    tip.active = true;
    tip.opacity = 0;
    stopTweens(tip);
    tween(tip).to(FADE, { opacity: 255 }).delay(4).to(FADE, { opacity: 0 }).set({ active: false }).start();
  }
}
