import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { vFurnitureSellItem } from './vFurnitureSellItem';
import type prefab from './vStallSellDialog.prefab';

const CELLS = 20;

/** A dealer takes back what the shopping app sold, for half of what it is worth. */
export class vStallSellDialog extends dialog<typeof prefab>() {
  private chosenId = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    super.onResourceLoaded();
    this.nodeList.setCells('vFurnitureSellItem', (item: vFurnitureSellItem, itemId: number) => {
      item.context.fOnClick = (id) => this.choose(id);
      item.fillData(itemId, this.chosenId);
    });
    this.choose(0);
    this.fill();
  }
  private fill(): void {
    const ids = game.mgrStall.getBuyedItemIds();
    this.nodeList.setDatas([...ids, ...Array.from({ length: Math.max(0, CELLS - ids.length) }, () => 0)]);
    this.labelMoney.string = formatNumToStr(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD));
  }
  private choose(itemId: number): void {
    this.chosenId = itemId;
    this.nodeItem.active = itemId !== 0;
    this.nodeHint.active = itemId === 0;
    this.nodeList.refreshActiveCells();
    const item = cfg.get_stall_item_db(itemId);
    if (!item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelItemName.string = item.name;
    this.labelPrice.string = String(game.mgrStall.getDealerPrice(itemId));
  }
  private sell(amount: number): void {
    const { mgrStall, mgrBag } = game;
    const sold = Math.min(amount, Math.floor(mgrBag.getItemAmount(this.chosenId)));
    if (sold < 1) return;
    mgrBag.addItemAmount(this.chosenId, -sold, '');
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, sold * mgrStall.getDealerPrice(this.chosenId), '');
    this.choose(0);
    this.fill();
  }
  onTouchButtonSell(touch: Touch): void {
    if (touch.isClick()) this.sell(1);
  }
  onTouchButtonSellAll(touch: Touch): void {
    if (touch.isClick()) this.sell(Number.POSITIVE_INFINITY);
  }
}
