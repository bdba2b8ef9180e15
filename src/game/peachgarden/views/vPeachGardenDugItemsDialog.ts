/*
 * Turns the finds of the running visit into cells for two lists. Ores and special finds take
 * different routes to the same OreCell shape, so one cell view draws both. It only reads from
 * mgrPeachGarden.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { oreCell } from '../cells';
import type prefab from './vPeachGardenDugItemsDialog.prefab';
import type { OreCell, vPeachGardenOreCell } from './vPeachGardenOreCell';

const _PLACES = 6;

/** Finds of the visit so far. */
export class vPeachGardenDugItemsDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrPeachGarden } = game;
    // setCells comes first, so the list knows how to draw before it gets data. Cells may be handed
    // null, which blanks them.
    const show = (list: ReuseList, cells: OreCell[]) =>
      list.setCells('vPeachGardenOreCell', (cell: vPeachGardenOreCell, ore: OreCell | null) => cell.fillData(ore)).setDatas(cells);
    show(
      this.nodeOreList,
      mgrPeachGarden.getDugOres().map(({ oreId, weight }) => oreCell(oreId, weight)),
    );
    show(
      this.nodeItemList,
      mgrPeachGarden.getDugSpecialItems().map((itemId) => {
        // An id without a row in this table would throw here.
        const { icon, name, price } = cfg.get_peach_garden_mining_special_item_db(itemId)!;
        return { icon, name, note: `${formatNumToStr(price)}元` };
      }),
    );
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
