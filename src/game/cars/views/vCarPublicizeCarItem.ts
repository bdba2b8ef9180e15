import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCarPublicizeCarItem.prefab';

/** A model in the showroom, and how many of it the player can pick up. */
export class vCarPublicizeCarItem extends view<typeof prefab, { fOnClick?(carId: number): void }>() {
  private carId = 0;

  @requireResourceLoaded
  fillData(carId: number, selected: number): void {
    const { icon, name } = cfg.get_car_db(carId)!;
    const waiting = game.mgrCar.getCarCanPickUpAmount(carId);
    this.carId = carId;
    show(this.spriteIcon, icon);
    this.labelName.string = name;
    this.nodeSelect.active = carId === selected;
    this.nodeWaiting.active = waiting > 0;
    this.labelWaiting.string = String(waiting);
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.carId);
  }
}
