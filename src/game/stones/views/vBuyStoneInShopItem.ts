/*
 * Fills one cell of the shop's list from the slot it is given and reports taps to the dialog
 * through `fOnClick`. It changes nothing in the stock.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showStone } from '../showStone';
import type prefab from './vBuyStoneInShopItem.prefab';

/** A stone in the shop. */
export class vBuyStoneInShopItem extends view<typeof prefab, { fOnClick?(shopIndex: number): void }>() {
  /**
   * Slot shown at present, -1 before the first filling; a tap passes it on.
   */
  shopIndex = -1;

  @requireResourceLoaded
  fillData(shopIndex: number, selectedIndex: number): void {
    const { mgrGambleStones } = game;
    const { stoneInfor: stone, bBuy, defects } = mgrGambleStones.getDailySellStoneInfor(shopIndex);
    const kind = cfg.get_gamble_raw_stone_db(stone?.stoneId ?? 0);
    this.shopIndex = shopIndex;
    if (!stone || !kind) return;
    showStone(this.spriteIcon, kind.id, defects);
    // A bought stone stays in its place, faded to 90 of 255, about a third, under the ribbon.
    this.spriteIcon.node.opacity = bBuy ? 90 : 255;
    this.labelName.string = kind.name;
    // Shows the number of real points, not the length of `jadePointIds`.
    this.labelJade.string = `玉点：${mgrGambleStones.countTruePoints(stone.jadePointIds)}`;
    this.labelPrice.string = formatNumToStr(stone.price);
    this.nodeSelect.active = shopIndex === selectedIndex;
    this.nodeBought.active = bBuy;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.shopIndex);
  }
}
