/*
 * Turns the manager's map of item amounts into gift cells, and on OK lets the manager give its tip
 * before the dialog closes.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vWarOrderAutoTakeDialog.prefab';
import type { vWarOrderGiftItem } from './vWarOrderGiftItem';

/** Shows the rewards that were taken for the player when the pass was closed. */
export class vWarOrderAutoTakeDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList
      .setCells('vWarOrderGiftItem', (item: vWarOrderGiftItem, gift: { itemId: number; count: number }) => item.fillData(gift))
      .setDatas(Object.entries(game.mgrWarOrder.getAutoTakeInfos()).map(([itemId, count]) => ({ itemId: Number(itemId), count })));
  }
  onTouchButtonOk(): void {
    game.mgrWarOrder.doTipAutoTake();
    this.closeDialog();
  }
}
