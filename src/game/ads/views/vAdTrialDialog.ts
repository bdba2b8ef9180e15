/*
 * Offers a single item, drawn at random from the ids in the context, for one day in return for a
 * video. Loading draws the item, shows its name and icon and registers the reward; the second
 * button starts the video. The drawn kind and id stay in fields, because the reward comes later
 * and must go to the item that was shown.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { offerVideo } from '../videoOffer';
import type prefab from './vAdTrialDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_trial_move;
const KIND = { cloth: 1, vehicle: 2 } as const;

/** Lends clothes or a vehicle that the player doesn't own, for a day. */
export class vAdTrialDialog extends dialog<typeof prefab, { clothIds: number[]; vehicleIds: number[] }>() {
  private type: number = KIND.cloth;
  private targetId = 0;

  override onResourceLoaded(): void {
    const { clothIds, vehicleIds } = this.context;
    const { mgrGame, mgrBuff, mgrTip } = game;
    // Draws first between clothes and vehicles, so that a long list doesn't crowd out a short one.
    const kinds = [
      { type: KIND.cloth, ids: clothIds },
      { type: KIND.vehicle, ids: vehicleIds },
    ];
    // Empty lists drop out before the draw, and the `!` counts on at least one list having an id.
    // With nine clothes and one vehicle, the vehicle is one of two entries, not one of ten.
    const { type, ids } = randomOne(kinds.filter((kind) => kind.ids.length > 0))!;
    this.type = type;
    this.targetId = randomOne(ids)!;
    const { name, icon } = cfg.get_item_template_db(this.targetId)!;
    this.labelName.string = `免费试用一天：${name}`;
    this.spriteIcon.loadSpriteFrame(icon);
    offerVideo(this, VIDEO, () => {
      if (this.type === KIND.cloth) mgrGame.setClothId(this.targetId);
      else mgrGame.setVehicleId(this.targetId);
      mgrBuff.doMarkLookAdAddTrial();
      mgrTip.showMsgTip('试用成功');
    });
  }
  onTouchButton1(): void {
    if (!this.bClosing) this.closeDialog();
  }
  onTouchButton2(): void {
    if (!this.bClosing) game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
}
