import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { normalFood, type SelectedFoodInfo, type SoldType } from '../foodItem';
import { fillCell } from '../stall/fillCell';
import type prefab from './vBreakfastFoodItem.prefab';

interface Taps {
  fOnclick?(foodId: number, type: SoldType): void;
  /** On something that one can't make yet. */
  fOnLocked?(): void;
}

/** A food on the list, with a lock while nobody has taught it. */
export class vBreakfastFoodItem extends view<typeof prefab, Taps>() {
  private foodId = 0;

  @requireResourceLoaded
  fillData(foodId: number, selectedFoodInfo: SelectedFoodInfo, priceIncrease: number): void {
    const { mgrBreakfast } = game;
    const { type, name, menuIcon: icon, menuId, materials } = cfg.get_breakfast_food_db(foodId)!;
    this.foodId = foodId;
    const bOpen = mgrBreakfast.isUnlockMenu(menuId);
    this.nodeLock.active = !bOpen;
    this.nodeOption.active = bOpen;
    this.labelLockedName.string = name;
    if (!bOpen) this.showTeacher(menuId);
    // What one can't make yet is there as a shadow.
    this.spriteIcon.node.color = bOpen ? color.white : color.ink2;
    const offer = {
      icon,
      name,
      mainMaterial: materials[0]![0],
      salePrice: mgrBreakfast.calcSalePrice(normalFood(foodId), priceIncrease),
      rest: mgrBreakfast.countPortions(foodId),
      bSelected: selectedFoodInfo[type]?.includes(foodId) ?? false,
    };
    fillCell(this, offer, priceIncrease);
  }
  /** Which of the regulars knows how it is made; the owner of the stall teaches the first things. */
  private showTeacher(menuId: number): void {
    const teacher = Object.values(cfg.get_breakfast_customer_db_map()).find(({ stories }) => stories.some(([, , taught]) => taught === menuId));
    show(this.spriteTeacher, `portrait/${teacher?.id ?? 'SoyMilkShop'}/face`);
  }

  onTouchButtonFood(): void {
    if (this.nodeLock.active) {
      game.mgrTip.showMsgTip('暂未解锁,去获得它的食谱吧');
      this.context.fOnLocked?.();
    } else this.context.fOnclick?.(this.foodId, cfg.get_breakfast_food_db(this.foodId)!.type);
  }
}
