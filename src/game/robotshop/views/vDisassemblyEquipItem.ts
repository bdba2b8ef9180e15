import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDisassemblyEquipItem.prefab';

/** A vehicle of the player, with its slots for modules below it; −1 is an empty cell. */
export class vDisassemblyEquipItem extends view<typeof prefab, { fOnClick?(vehicleId: number): void }>() {
  private vehicleId = -1;

  @requireResourceLoaded
  fillData(vehicleId: number, chosenId: number): void {
    const { mgrDisassemblyRegroup, mgrGame } = game;
    const item = cfg.get_item_template_db(vehicleId);
    const places = mgrGame.getVehicelData(vehicleId)?.moduleSlotAmount ?? 0;
    this.vehicleId = vehicleId;
    this.labelAmount.string = '';
    this.spriteIcon.node.active = item !== undefined;
    if (item) this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.nodeShow.active = item !== undefined && vehicleId === chosenId;
    for (const [i, n] of ([1, 2, 3] as const).entries()) {
      const bHave = i < places && mgrDisassemblyRegroup.isSlotIndexEquipMould(vehicleId, i);
      this[`nodeSlot${n}`].active = i < places;
      this[`nodeHave${n}`].active = bHave;
      this[`nodeNull${n}`].active = !bHave;
    }
  }
  onTouchNodeBg(): void {
    if (this.vehicleId !== -1) this.context.fOnClick?.(this.vehicleId);
  }
}
