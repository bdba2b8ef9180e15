/*
 * Fills one meat card with its price, stock and mark, then reports taps by material id; the choice
 * itself stays with the owner, which hands it in at each fill.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { cakeFood } from '../foodItem';
import { fillCell } from '../stall/fillCell';
import type prefab from './vBreakfastMeatItem.prefab';

/** A meat on the offer list, which goes onto pancakes. */
export class vBreakfastMeatItem extends view<typeof prefab, { fOnclick?(materialId: number): void }>() {
  private materialId = 0;

  @requireResourceLoaded
  fillData(materialId: number, selectedMeatIds: readonly number[], priceIncrease: number): void {
    const { name, icon } = cfg.get_breakfast_cake_material_db(materialId)!;
    // A later fill replaces this id, so a tap reports the meat shown last.
    this.materialId = materialId;
    // The price is worked out for a pancake with this meat alone. Part units don't count: 2.7 in
    // the bag shows as 2.
    const offer = {
      icon,
      name,
      mainMaterial: materialId,
      salePrice: game.mgrBreakfast.calcSalePrice(cakeFood([materialId]), priceIncrease),
      rest: Math.floor(game.mgrBag.getItemAmount(materialId)),
      bSelected: selectedMeatIds.includes(materialId),
    };
    fillCell(this, offer, priceIncrease);
  }

  onTouchButtonFood(): void {
    this.context.fOnclick?.(this.materialId);
  }
}
