import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { Treasure } from '../mgrAntique';
import { percentOf } from '../repairs';
import type prefab from './vTreasureSellItem.prefab';

/** A cell in the list of treasures; `null` leaves it empty. */
export class vTreasureSellItem extends view<typeof prefab, { fOnClick?(treasure: Treasure): void }>() {
  item: Treasure | null = null;

  /** The cell is framed if it holds `current` or one of `uuids`. */
  @requireResourceLoaded
  fillData(treasure: Treasure | null, current?: Treasure, uuids: readonly number[] = []): void {
    this.item = treasure;
    const { uuid = -1, bAuction = false, bIdentify = false, treasureItemId = 0 } = treasure?.param ?? {};
    const row = cfg.get_treasure_identification_item_db(treasureItemId);
    this.nodeAuction.active = bAuction;
    this.nodeIdentify.active = bIdentify && !bAuction;
    this.nodeSelect.active = treasure !== null && (uuids.includes(uuid) || current?.param.uuid === uuid);
    this.spriteIcon.node.active = row !== undefined;
    if (row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelAmount.node.active = false;
    this.labelRepair.string = game.mgrAntique.canShowRepair(uuid) ? `${percentOf(uuid)}%` : '';
  }
  onTouchButtonItem(): void {
    if (this.item) this.context.fOnClick?.(this.item);
  }
}
