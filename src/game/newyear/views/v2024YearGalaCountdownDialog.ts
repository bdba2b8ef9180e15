import { cfg } from '@/cfg';
import { stopTweens, tween } from '@/engine/tween';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2024YearGalaCountdownDialog.prefab';

/** Loading screen for the way to the stage. */
const TO_STAGE = 3;
/** Seconds that the explanation stays. */
const TIP_STAYS = 3;

/** The countdown to the next show of the gala, with a button that leads to the stage. */
export class v2024YearGalaCountdownDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    game.mgrNewYear2024.leaveWithStreet(this);
    const evening = game.mgrNewYear2024.getNextEvening();
    const title = evening && cfg.get_year2024_gala_script_db(evening.scriptId)?.title;
    this.labelTip.string = title ? `下一场：《${title}》` : '八场都演完了，明年见!';
    this.update();
  }
  override update(): void {
    if (this.isResourceLoaded()) this.labelCountdown.string = game.mgrNewYear2024.getCountdownText();
  }

  onTouchButtonOk(): void {
    if (trips.busyTip) {
      game.mgrTip.showMsgTip(trips.busyTip);
      return;
    }
    this.closeDialog();
    game.mgrDirector.openDialog('vCurrency2LoadingDialog', { loadingId: TO_STAGE });
  }
  /** Does nothing: a tap only plays the button's own animation. */
  onTouchButtonLion(): void {}
  onTouchButtonTip(): void {
    this.clickTip();
  }
  clickTip(): void {
    this.nodeTip1.active = false;
    this.nodeTip.active = true;
    stopTweens(this.nodeTip);
    tween(this.nodeTip).delay(TIP_STAYS).set({ active: false }).start();
  }
}
