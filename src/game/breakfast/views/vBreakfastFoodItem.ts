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
  /** Called when the player taps a food whose recipe they don't know. */
  fOnLocked?(): void;
}

/** A food on the offer list, locked until the player knows its recipe. */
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
    // A locked food is shown as a dark shape.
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
  /** Shows the regular who teaches this recipe, or the stall owner for the first recipes. */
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
