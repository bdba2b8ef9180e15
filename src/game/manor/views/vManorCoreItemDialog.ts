/*
 * Shows the cores held when the window loads, or the note when there are none; the list is read
 * once and not followed afterwards.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { vManorCoreItem } from './vManorCoreItem';
import type prefab from './vManorCoreItemDialog.prefab';

/** The player's cores. */
export class vManorCoreItemDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const ids = game.mgrHouseManor.getHaveCoreIds();
    this.nodeNone.active = ids.length === 0;
    this.nodeList.setCells('vManorCoreItem', (cell: vManorCoreItem, coreId: number) => cell.fillData(coreId)).setDatas(ids);
  }
}
