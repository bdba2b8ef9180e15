/*
 * Draws the stone behind a uuid and reports a tap together with the cell itself, so that the owner
 * can let the stone fly from its icon.
 */
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showHeldStone } from '../showStone';
import type prefab from './vGambleStoneCutItem.prefab';

/** A raw stone of the bag that waits for the saw, or an empty place. */
export class vGambleStoneCutItem extends view<typeof prefab, { fOnClick?(uuid: number, cell: vGambleStoneCutItem): void }>() {
  /**
   * Uuid of the stone shown, 0 for an empty place, which makes taps do nothing.
   */
  stoneUuid = 0;

  override onResourceLoaded(): void {
    this.buttonItem.setActionEnable(false);
  }
  @requireResourceLoaded
  fillData(uuid: number, selectedUuid: number): void {
    const stone = game.mgrGambleStones.getStoneByStoneId(uuid);
    this.stoneUuid = stone ? uuid : 0;
    this.spriteIcon.node.active = stone !== undefined;
    if (stone) showHeldStone(this.spriteIcon, stone);
    // The frame needs a real stone: otherwise empty places would match a selection of 0.
    this.nodeSelect.active = stone !== undefined && uuid === selectedUuid;
  }
  /**
   * Null until the resources are loaded, because the icon doesn't exist before that.
   */
  getSpriteNode(): Node | null {
    return this.isResourceLoaded() ? this.spriteIcon.node : null;
  }
  onTouchButtonItem(): void {
    if (this.stoneUuid) this.context.fOnClick?.(this.stoneUuid, this);
  }
}
