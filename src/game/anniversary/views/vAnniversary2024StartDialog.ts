import { COP_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { leadTo } from '@/zvframework/leadTo';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAnniversary2024StartDialog.prefab';

/** Items for testers, on the host's test channel. */
const TEST_ITEMS = [
  [Item.ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT, 100],
  [Item.ITEM_ID_ANNIVERSARY_2024_TICKET, 10_000],
  [Item.ITEM_ID_SLINGSHOT_BULLET, 1000],
] as const;

/** Tells the player about the balloons for the first time. */
export class vAnniversary2024StartDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrAnniversary2024: feast, mgrBag, mgrSdk } = game;
    feast.doMarkFirstTip();
    if (mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1)
      for (const [itemId, amount] of TEST_ITEMS) mgrBag.addItemAmount(itemId, amount, '');
    const bLook = feast.mayLook();
    this.buttonCheck.node.active = bLook;
    this.buttonGo.node.active = !bLook;
    this.labelTimer.string = feast.getDates();
  }
  onTouchButtonGo(): void {
    if (this.bClosing) return;
    this.closeDialog();
    leadTo('BuildingConvenienceCenter');
  }
  onTouchButtonCheck(): void {
    if (!this.bClosing) game.mgrDirector.openDialog('vAnniversary2024ActivityDialog');
  }
}
