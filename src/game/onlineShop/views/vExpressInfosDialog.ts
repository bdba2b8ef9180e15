/*
 * Lists the parcels and reacts to the button in each cell. A cell gets only an index and reads the
 * parcel itself, so the list is filled again when the refresh message comes, and the same index
 * tells the manager which parcel to hand out.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vExpressInfosDialog.prefab';
import type { vNodeExpressInfoItem } from './vNodeExpressInfoItem';

const STATION = 'BuildingExpress';

/** The list of parcels. They are handed out at the station; elsewhere a button shows the way there. */
export class vExpressInfosDialog extends dialog<typeof prefab, { bAtStation?: boolean }>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vNodeExpressInfoItem', (item: vNodeExpressInfoItem, index: number) => {
      // The callback holds this index, so it has to be set at each fill and not just once per
      // cell.
      item.fOnTake = () => this.take(index);
      item.fillData(index, this.context.bAtStation ?? false);
    });
    MsgHandler.registerListeners(this, { MSG_REFRESH_EXPRESS_INFO: () => this.fillData() });
    this.fillData();
    game.mgrGame.tryAddGridAdHotGame(this, AD_EVENT_DB_ID.kint_vExpressInfosDialog, {
      id: 'vExpressInfosDialog',
      type: 'table',
      x: 0.35,
      y: 0.5,
      copStr: 'gridAdRadio6',
      advId: '30001',
    });
  }
  private fillData(): void {
    const parcels = game.mgrStall.getExpressInfos();
    this.nodeList.setDatas(parcels.map((_, index) => index));
    this.emptyPage.node.active = parcels.length === 0;
  }
  private take(index: number): void {
    if (this.context.bAtStation) {
      game.mgrStall.getExpress(index);
      return;
    }
    leadTo(STATION);
    this.closeDialog();
  }
  /** Opens the app, or shows the way to the station where it is installed. */
  onTouchButtonFill(): void {
    // A second touch while the window is closing must not open the app or lead away again.
    if (this.bClosing) return;
    // If the app is installed but doesn't open, the window stays.
    if (game.mgrStall.isAppUnlocked() && !game.mgrStall.openApp()) return;
    this.closeDialog();
    if (!game.mgrStall.isAppUnlocked()) leadTo(STATION);
  }
}
