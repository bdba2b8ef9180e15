/*
 * Lists the fighters in the tent and shows how many belief points the player has. The cells handle
 * their own buttons; this dialog keeps only the amount up to date.
 */
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSandTableLevelUpDialog.prefab';
import type { vSandTableLevelUpFighterItem } from './vSandTableLevelUpFighterItem';

/** The tent of the player's fighters, where they gain levels. */
export class vSandTableLevelUpDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    game.mgrSandTable.cancelNewFight();
    this.nodeFighters
      .setCells('vSandTableLevelUpFighterItem', (cell: vSandTableLevelUpFighterItem, id: number) => cell.fillData(id))
      .setDatas(game.mgrSandTable.getAllFighterIds());
    this.refreshCoin();
    // The amount changes while the dialog is open, so the label follows the message instead of
    // being set only once.
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: () => this.refreshCoin() });
  }
  private refreshCoin(): void {
    // Rounds to a whole number for display: 12.6 would read 13.
    this.labelCoin.string = game.mgrBag.getItemAmount(ItemConst.ITEM_ID_BELIEF_POINT).toFixed(0);
  }
  onTouchButtonKezhi(): void {
    game.mgrDirector.openDialog('vSandTableStrategyDialog');
  }
}
