/*
 * Lists what the blind box can drop: the box's shop row gives the drop id, and each entry of that
 * drop fills one cell.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { vMuseumShopRatio } from './vMuseumShopRatio';
import type prefab from './vMuseumShopRatioDialog.prefab';

/** All possible contents of the blind box. */
export class vMuseumShopRatioDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrDrop2, mgrMuseum } = game;
    const { dropId } = cfg.get_museum_shop_db(mgrMuseum.baseConfig.blindBoxShopId)!;
    // Taken from the cell's own fillData, so a change of its parameter shows up here as a type
    // error.
    type Entry = Parameters<vMuseumShopRatio['fillData']>[0];
    this.nodeRewardList
      .setCells('vMuseumShopRatio', (cell: vMuseumShopRatio, entry: Entry) => cell.fillData(entry))
      .setDatas(mgrDrop2.getDropAllItems(dropId));
  }
}
