import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDisassemblyGetMaterialItem.prefab';

/** A material that may come out of a thing, with its chance; 0 is an empty cell. */
export class vDisassemblyGetMaterialItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(materialId: number, secondHandId: number): void {
    const row = cfg.get_second_hand_disassembly_material_db(materialId);
    this.spriteIcon.node.active = row !== undefined;
    if (row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row?.name ?? '';
    this.labelRatio.string = row ? `${game.mgrDisassemblyRegroup.ratioData[secondHandId]?.[materialId] ?? 0}%` : '';
  }
}
