import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { offerVideo } from '../videoOffer';
import type prefab from './vAdTrialDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_trial_move;

/** Something that the player has none of, to wear or to ride for a day. */
export class vAdTrialDialog extends dialog<typeof prefab, { clothIds: number[]; vehicleIds: number[] }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { clothIds, vehicleIds } = this.context;
    const { mgrGame, mgrBuff, mgrTip } = game;
    // First whether to wear or to ride, or a long list would crowd out a short one.
    const kinds = [
      { ids: clothIds, use: (id: number) => mgrGame.setClothId(id) },
      { ids: vehicleIds, use: (id: number) => mgrGame.setVehicleId(id) },
    ];
    const { ids, use } = randomOne(kinds.filter((kind) => kind.ids.length > 0))!;
    const targetId = randomOne(ids)!;
    const { name, icon } = cfg.get_item_template_db(targetId)!;
    this.labelName.string = `免费试用一天：${name}`;
    this.spriteIcon.loadSpriteFrame(icon);
    offerVideo(this, VIDEO, () => {
      use(targetId);
      mgrBuff.doMarkLookAdAddTrial();
      mgrTip.showMsgTip('试用成功');
    });
  }
  onTouchButton1(touch: Touch): void {
    if (touch.isClick() && !this.bClosing) this.closeDialog();
  }
  onTouchButton2(touch: Touch): void {
    if (touch.isClick() && !this.bClosing) game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
}
