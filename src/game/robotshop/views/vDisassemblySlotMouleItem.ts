import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDisassemblySlotMouleItem.prefab';

/** A module in the bag that can be fitted. */
export class vDisassemblySlotMouleItem extends view<typeof prefab, { fOnClick?(moduleId: number): void }>() {
  private moduleId = 0;

  @requireResourceLoaded
  fillData(moduleId: number): void {
    const module = cfg.get_vehicle_module_db(moduleId);
    this.moduleId = module ? moduleId : 0;
    this.spriteIcon.node.active = module !== undefined;
    if (module) this.spriteIcon.loadSpriteFrameAdaptDouble(module.icon);
    this.labelAmount.string = module ? String(game.mgrBag.getItemAmount(moduleId)) : '';
  }
  onTouchNodeBg(): void {
    if (this.moduleId) this.context.fOnClick?.(this.moduleId);
  }
}
