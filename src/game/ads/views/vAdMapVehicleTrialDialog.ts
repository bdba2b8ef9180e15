/*
 * Shows the shared vehicle's data and, after the video, makes it the player's vehicle. Tapping the
 * video button only starts the video; payment and closing wait for the success message that
 * `offerVideo` listens for.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { offerVideo } from '../videoOffer';
import type prefab from './vAdMapVehicleTrialDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_map_vehicle_trail;
/**
 * Row 1 must exist, and so must the item and vehicle data for its id, or loading the dialog
 * throws.
 */
const shared = (): number => cfg.get_vehicle_trail_db(1)!.vehicleId;

/** Lends the vehicle that stands in the street for one day. */
export class vAdMapVehicleTrialDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { name, icon } = cfg.get_item_template_db(shared())!;
    const { desc, speedDesc } = game.mgrGame.getVehicelData(shared())!;
    this.labelName.string = name;
    this.spriteIcon.loadSpriteFrame(icon);
    this.labelDesc.string = `说明：${desc}`;
    this.labelSpeed.string = speedDesc;
    offerVideo(this, VIDEO, () => {
      game.mgrGame.setTrailVehicleId(shared());
      game.mgrGame.setVehicleId(shared());
      game.mgrTip.showMsgTip('可共享使用1天');
    });
  }
  onTouchButton1(): void {
    if (!this.bClosing) this.closeDialog();
  }
  onTouchButton2(): void {
    // The dialog stays open here, so a player whose video brings no success can still choose.
    if (!this.bClosing) game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
}
