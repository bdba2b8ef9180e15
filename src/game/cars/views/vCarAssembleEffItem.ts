import { cfg } from '@/cfg';
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showPart } from '../parts/partSlot';
import type prefab from './vCarAssembleEffItem.prefab';

/** A part that is built into the car, and its effect. */
export class vCarAssembleEffItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ slotId, partId }: { slotId: number; partId: number }, car: ItemStack, newSlotId: number): void {
    const { name, bagDesc } = cfg.get_car_part_db(partId)!;
    const bWorks = game.mgrCarModification.isPartEff(car, partId);
    showPart(this.paperPart, this.iconPart, partId);
    this.nodePart.opacity = bWorks ? 255 : 130;
    this.labelName.string = `${slotId}. ${name}`;
    this.labelEff.string = bWorks ? bagDesc : '装着，没起作用';
    this.nodeNew.active = slotId === newSlotId;
    this.nodeFresh.active = slotId === newSlotId;
  }
}
