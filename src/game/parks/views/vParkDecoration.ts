/*
 * Lists the items offered for the chosen place and sends a tapped one to `mgrParkDecoration`. The
 * manager holds the state, and `gridId` is this view's copy of its current place. A message about
 * another place rebuilds the list, while a new item at the same place only refreshes the cells.
 */
import { GameController } from '@/world/control/GameController';
import type { View } from '@/world/control/WorldView';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { vParkDecItem } from './vParkDecItem';
import type prefab from './vParkDecoration.prefab';

/** View from higher up, with several places on the screen. */
const OVER_THE_GRASS: View = { up: 40, zoom: 0.8 };

/** The bar with the decorations for the chosen place. */
export class vParkDecoration extends hudPart<typeof prefab>() {
  private gridId = 0;

  override onResourceLoaded(): void {
    this.nodeList.setCells('vParkDecItem', (cell: vParkDecItem, itemId: number) => {
      cell.context.fOnClick = (id) => {
        // The place is read at the time of the tap, and 0 means that none is chosen.
        if (this.gridId) game.mgrParkDecoration.setGridItemId(this.gridId, id);
      };
      cell.fillData(itemId, this.gridId);
    });
    MsgHandler.registerListeners(this, {
      MSG_PARK_CUR_GRID_CHANGE: () => {
        if (game.mgrParkDecoration.getCurGridId() !== this.gridId) this.fillList();
      },
      MSG_PARK_GRID_DEC_CHANGE: ({ gridId }) => {
        if (gridId === this.gridId) this.nodeList.refreshActiveCells();
      },
    });
    this.fillList();
  }
  private fillList(): void {
    // Set before the list gets its data, because the cells compare their item with the one at
    // `gridId`.
    this.gridId = game.mgrParkDecoration.getCurGridId();
    const offered = game.mgrParkDecoration.getOfferedItems(this.gridId);
    this.nodeList.setDatas(offered);
    this.nodeHaveItem.active = offered.length > 0;
    // Without a chosen place, an empty list does not mean an empty bag, so this hint needs a place
    // other than 0.
    this.nodeNoItem.active = this.gridId !== 0 && offered.length === 0;
    this.nodeNoSelect.active = this.gridId === 0;
  }

  protected override refresh(): void {
    if (GameController.ins) GameController.ins.wantedView = OVER_THE_GRASS;
  }
  protected override leave(): void {
    GameController.ins?.lookAsUsual();
  }
  onTouchButtonExit(): void {
    game.mgrParkDecoration.outDecoration();
  }
}
