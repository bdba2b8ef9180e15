import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vHaircutTonyLearnedDialog.prefab';

/** Shows the style that 托尼老师 has just learned. */
export class vHaircutTonyLearnedDialog extends dialog<typeof prefab, { itemId?: number }>() {
  getHairstyleId(): number {
    return this.context.itemId ?? 0;
  }
  override onResourceLoaded(): void {
    const style = cfg.get_hair_style_db(this.getHairstyleId());
    if (style) show(this.spriteIcon, style.icon);
    this.labelName.string = style?.name ?? '';
    CustomTween.rotateForever(this.spriteLight.node, 5);
  }
  /** Opens the haircut, so that the player can have the new style first. */
  onTouchButtonSure(): void {
    this.closeDialog();
    game.mgrDirector.openDialog('vHaircutSelectDialog');
  }
}
