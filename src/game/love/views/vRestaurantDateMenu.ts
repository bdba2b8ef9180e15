import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vRestaurantDateMenu.prefab';

/** A dish in the menu. */
export class vRestaurantDateMenu extends view<typeof prefab>() {
  menuId = 0;
  onClickItem: (menuId: number) => void = () => {};

  @requireResourceLoaded
  fillData(menuId: number, bSelected: boolean, onClickItem: (menuId: number) => void): void {
    const { name, price, icon } = cfg.get_love_restaurant_menu_db(menuId)!;
    this.menuId = menuId;
    this.onClickItem = onClickItem;
    this.labelName.string = name;
    this.labelPrice.string = `${formatNumToStr(game.mgrGameVip.priceOf(price, 'RESTAURANT'))}/份`;
    this.nodeCheck.active = bSelected;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
  }
  onTouchButtonItem(): void {
    this.onClickItem(this.menuId);
  }
}
