/*
 * Fills one cell from a fish id and reports a press through fOnClick. The owner sets the callback
 * and calls fillData again whenever the fish or the selection changes.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vIlluFishItem.prefab';

/** A fish in the list of the book of fish. */
export class vIlluFishItem extends view<typeof prefab>() {
  fOnClick: (() => void) | null = null;

  @requireResourceLoaded
  fillData(fishId: number, selected: number): void {
    // A fish still locked shows only the lock: its picture is hidden and its name left blank, so
    // nothing is given away. Each branch writes both states, since a cell may be filled more than
    // once.
    const bKnown = game.mgrFishing.isFishUnlocked(fishId);
    const row = cfg.get_fish_db(fishId);
    this.spriteIcon.node.active = bKnown;
    this.labelName.string = bKnown ? (row?.name ?? '') : '';
    if (bKnown && row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.nodeLock.active = !bKnown;
    this.nodeSelect.active = fishId === selected;
  }
  onTouchButtonFish(): void {
    this.fOnClick?.();
  }
}
