/*
 * Lists owned treasures by item, and sells them one at a time through mgrSalvage.
 */
import { SellGrid } from '@/kit/sellGrid';
import { game } from '@/zvframework/game';
import type { Treasure } from '../Treasures';

/** 白先生 buys what lay in iron boxes, each thing at its own price. */
export class vTreasureSellDialog extends SellGrid {
  /**
   * Price and sale both use this first match, so the piece sold is the one whose price was shown.
   */
  private first(itemId: number): Treasure | undefined {
    return game.mgrSalvage.getAllTreasureItems().find((treasure) => treasure.itemId === itemId);
  }
  protected getItemIds(): number[] {
    // Two treasures with the same item share one entry.
    return [...new Set(game.mgrSalvage.getAllTreasureItems().map(({ itemId }) => itemId))];
  }
  protected getPrice(itemId: number): number {
    return this.first(itemId)?.param.price ?? 0;
  }
  protected override takesAll(): boolean {
    return false;
  }
  protected sell(itemId: number): void {
    const treasure = this.first(itemId);
    if (treasure && game.mgrSalvage.sellTreasureItem(treasure)) game.mgrTip.showMsgTip('出售成功！');
  }
}
