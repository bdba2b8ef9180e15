/*
 * Fills a feed card from the config row of its item and reports a touch through the callback
 * received with the last fill, so a reused card answers for its newest item.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vPigMakeFoodsItem.prefab';

/** A kind of feed and its amount left. */
export class vPigMakeFoodsItem extends view<typeof prefab>() {
  private itemId = 0;
  /**
   * Does nothing until fillData has run, so an early touch is harmless.
   */
  private choose: (itemId: number) => void = () => {};

  @requireResourceLoaded
  fillData(itemId: number, left: number, current: number, choose: (itemId: number) => void): void {
    this.itemId = itemId;
    this.choose = choose;
    const { icon, name } = cfg.get_pig_food_db(itemId)!;
    this.nodeBgSelect.active = itemId === current;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    // Rounds to two decimals without padding: 1.239 shows as 1.24, and 2.5 stays 2.5.
    this.labelCount.string = `${Math.round(left * 100) / 100}斤`;
  }
  onTouchButtonItem(): void {
    this.choose(this.itemId);
  }
}
