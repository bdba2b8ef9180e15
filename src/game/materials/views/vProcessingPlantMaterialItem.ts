import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vProcessingPlantMaterialItem.prefab';

/** A material from the bag, with the amount that is not in the machine. */
export class vProcessingPlantMaterialItem extends view<typeof prefab, { fOnClick?(materialId: number): void }>() {
  private materialId = 0;
  private left = 0;

  @requireResourceLoaded
  fillData(materialId: number, slots: readonly number[]): void {
    const item = cfg.get_item_template_db(materialId);
    this.materialId = item ? materialId : 0;
    this.left = Math.floor(game.mgrBag.getItemAmount(materialId)) - slots.filter((id) => id === materialId).length;
    this.spriteIcon.node.active = item !== undefined;
    this.labelAmount.node.active = item !== undefined;
    if (!item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelAmount.string = `x${this.left}`;
  }
  onTouchNodeBg(): void {
    if (!this.materialId) return;
    if (this.left <= 0) game.mgrTip.showMsgTip('已经没有这个材料了!');
    else this.context.fOnClick?.(this.materialId);
  }
}
