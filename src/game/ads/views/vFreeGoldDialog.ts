/*
 * Pays gold for a watched video. Loading starts the turning rays and registers the payment; the
 * button only starts the video, so gold comes through the registered callback.
 */
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { dialog } from '@/zvframework/view/view';
import { offerVideo } from '../videoOffer';
import type prefab from './vFreeGoldDialog.prefab';

const VIDEO = 'video_free_gold';
/**
 * The window shows this amount as the fixed text '+500', so both have to change together.
 */
const GIFT = 500;

/** Gives money for a video, once in thirty real days. */
export class vFreeGoldDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    CustomTween.rotateForever(this.nodeLight, 10);
    offerVideo(this, VIDEO, () => game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, GIFT, ITEM_REASON_DB_ID.videoGold));
  }
  onTouchButtonSure(): void {
    game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
}
