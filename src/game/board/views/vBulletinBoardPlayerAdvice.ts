/*
 * Fills the list with the ids of all comments in the table. Only ids are handed over; each cell
 * looks up its own row, and gets its index as well for the striped background.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBulletinBoardPlayerAdvice.prefab';
import type { vBulletinBoardPlayerAdviceItem } from './vBulletinBoardPlayerAdviceItem';

/** Dialog with the comments that residents left under the notices. */
export class vBulletinBoardPlayerAdvice extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeAdviceList
      .setCells('vBulletinBoardPlayerAdviceItem', (item: vBulletinBoardPlayerAdviceItem, id: number, { index }) => item.fillData(id, index))
      .setDatas(Object.values(cfg.get_player_advice_db_map()).map(({ id }) => id));
  }
}
