/*
 * Shows one cottage row and passes taps on to the drawer through the context, with the id from the
 * last fill.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vManorBuildPageHouseItem.prefab';

/** A look for the cottage, as an entry of the drawer. */
export class vManorBuildPageHouseItem extends view<typeof prefab, { fOnClickHouse?(houseId: number): void }>() {
  private houseId = 0;

  @requireResourceLoaded
  fillData(houseId: number): void {
    this.houseId = houseId;
    // The id must have a row; without one, taking it apart throws.
    const { name, icon, prosperous } = cfg.get_manor_house_db(houseId)!;
    this.labelName.string = name;
    this.labelProsperity.string = `舒适度 +${prosperous}`;
    this.spriteIcon.loadSpriteFrameAndKeepSize(icon);
    // Compared only here, so a change of cottage shows after the next fill.
    this.nodeUsed.active = game.mgrHouseManor.getManorHouseId() === houseId;
  }
  onTouchButtonItem(): void {
    this.context.fOnClickHouse?.(this.houseId);
  }
}
