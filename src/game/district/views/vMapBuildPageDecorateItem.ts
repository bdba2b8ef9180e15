import type { Touch } from '@/engine/touch';
import type { PageCell } from '@/world/building/BuildScene';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMapBuildPageDecorateItem.prefab';

/** An ornament in the drawer, and how many of them are left in the bag. */
export class vMapBuildPageDecorateItem extends view<typeof prefab, { fOnTouch?(touch: Touch, cell: PageCell): void }>() {
  itemId = 0;

  @requireResourceLoaded
  fillData(decorateId: number, used: number): void {
    this.itemId = decorateId;
    const row = game.mgrMapBuild.getDecorateDbData(decorateId)!;
    const left = Math.max(0, game.mgrBag.getItemAmount(decorateId) - used);
    this.spriteIcon.loadSpriteFrameAndKeepSize(row.icon);
    this.spriteIcon.node.opacity = left > 0 ? 255 : 110;
    this.labelName.string = row.name;
    this.labelAmount.string = `×${left}`;
  }
  onTouchButtonItem(touch: Touch): void {
    this.context.fOnTouch?.(touch, this as unknown as PageCell);
  }
}
