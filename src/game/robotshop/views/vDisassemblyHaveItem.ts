import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDisassemblyHaveItem.prefab';

/** A kind of second-hand things that can be taken apart, and how many the player has; −1 is an empty cell. */
export class vDisassemblyHaveItem extends view<typeof prefab, { fOnClick?(secondHandId: number): void }>() {
  private secondHandId = -1;

  @requireResourceLoaded
  fillData(secondHandId: number, chosenId: number): void {
    this.secondHandId = secondHandId;
    const held = game.mgrSecondHand.getThings(secondHandId);
    const item = cfg.get_item_template_db(held[0]?.itemId ?? 0);
    this.spriteIcon.node.active = item !== undefined;
    if (item) this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelAmount.string = item ? `x${held.length}` : '';
    this.nodeShow.active = item !== undefined && secondHandId === chosenId;
  }
  onTouchNodeBg(): void {
    if (this.secondHandId !== -1) this.context.fOnClick?.(this.secondHandId);
  }
}
