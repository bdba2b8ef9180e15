import { show } from '@/kit/build';
import type { ItemStack } from '@/world/items/ItemStack';
import { isAlike } from '@/world/items/stacks';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCarAssembleItem.prefab';

/** A list entry for one of the player's cars: its present look, and how many such cars there are. */
export class vCarAssembleItem extends view<typeof prefab, { fOnClick?(car: ItemStack): void }>() {
  private car: ItemStack | null = null;

  @requireResourceLoaded
  fillData(car: ItemStack, selected: ItemStack | null): void {
    this.car = car;
    const look = game.mgrCarModification.getCarAppearanceConfig(car);
    if (!look) {
      console.error('找不到外观配置', car);
      return;
    }
    show(this.spriteIcon, look.carIcon);
    this.labelName.string = look.keyName;
    this.labelAmount.string = this.amountOf(car);
    this.nodeSelect.active = selected !== null && isAlike(selected, car);
  }
  protected amountOf({ amount }: ItemStack): string {
    return `x${amount}`;
  }
  onTouchButtonItem(): void {
    if (this.car) this.context.fOnClick?.(this.car);
  }
}
