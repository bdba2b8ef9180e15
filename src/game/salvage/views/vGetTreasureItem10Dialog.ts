/*
 * Looks up the item behind each treasure id and passes it on, one piece per id, to the dialog it
 * extends.
 */
import { vGetItem10Dialog } from '@/game/bag/views/vGetItem10Dialog';
import { game } from '@/zvframework/game';

/** What lay in ten iron boxes. */
export class vGetTreasureItem10Dialog extends vGetItem10Dialog {
  constructor(context: { itemIds: readonly number[] }) {
    super({ itemInfos: context.itemIds.map((id) => [game.mgrSalvage.getItemIdByTreasureItemId(id)!, 1]) });
  }
}
