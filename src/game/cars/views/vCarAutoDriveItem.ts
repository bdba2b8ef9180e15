import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCarAutoDriveItem.prefab';

/** A place to which the car can drive. */
export class vCarAutoDriveItem extends view<typeof prefab, { fOnClick?(): void }>() {
  @requireResourceLoaded
  fillData(targetId: number): void {
    const { name, icon } = cfg.get_car_auto_drive_target_db(targetId)!;
    show(this.spriteIcon, icon);
    this.labelName.string = name;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.();
  }
}
