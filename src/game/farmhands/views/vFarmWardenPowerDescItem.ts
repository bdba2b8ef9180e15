import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmWardenPowerDescItem.prefab';

/** Explains one of the warden's readings. */
export class vFarmWardenPowerDescItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(text: string): void {
    this.labelDesc.string = text;
  }
}
