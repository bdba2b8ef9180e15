/*
 * Shows the multiplier and the gift items that mgrGame reports, and has mgrGame hand them over on
 * closing. The button and a forced close are separate paths, and both must take the gift.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAlphaTestGiftDialog.prefab';

interface Cell {
  fillData(item: { itemId: number; amount: number }): void;
}

/** The gift for early testers. They get it however the dialog closes. */
export class vAlphaTestGiftDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.labelScale.string = String(game.mgrGame.getAlphaTestAddScale());
    this.nodeList
      .setCells('vGotItemCell', (cell, [itemId, amount]: [number, number]) => (cell as unknown as Cell).fillData({ itemId, amount }))
      .setDatas(game.mgrGame.getAlphaTestGiftItems());
  }
  onTouchButtonOk(): void {
    // A second tap during the closing would otherwise ask for the gift again.
    if (this.bClosing) return;
    game.mgrGame.doTakeAlphaTestGift();
    this.closeDialog();
  }
  override onForcedClose(): void {
    game.mgrGame.doTakeAlphaTestGift();
  }
}
