/*
 * Shows one module with its icon, count, lock and rim, and passes a tap on to the `fOnClick` of
 * its context. `fillData` has to run first, since the tap reports the id stored there.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDisassemblyCompoundItem.prefab';

/** A module that can be put together. It is locked while the player lacks its plan. */
export class vDisassemblyCompoundItem extends view<typeof prefab, { fOnClick?(moduleId: number): void }>() {
  private moduleId = 0;

  @requireResourceLoaded
  fillData(moduleId: number, chosenId: number): void {
    const module = cfg.get_vehicle_module_db(moduleId)!;
    const held = game.mgrBag.getItemAmount(moduleId);
    this.moduleId = moduleId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(module.icon);
    this.labelAmount.string = held > 0 ? `x${held}` : '';
    // A plan in the warehouse unlocks the module too, whereas the count above covers the bag
    // alone.
    this.nodeLock.active = game.mgrBag.getItemAmountIncludeWarehouse(module.unlockItemId) < 1;
    this.nodeShow.active = moduleId === chosenId;
  }
  onTouchNodeBg(): void {
    // A locked module reports its tap as well; what follows is up to the receiver.
    this.context.fOnClick?.(this.moduleId);
  }
}
