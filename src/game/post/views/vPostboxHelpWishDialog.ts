/*
 * Keeps the chosen items in slots, from which the three cells of nodeList are drawn and which the
 * item dialog replaces as a whole. After each confirmed choice the cells and the look of the
 * button are brought up to date. Sending closes the dialog and hands the slots to the caller's
 * fOnClick.
 */
import { lookLike } from '@/kit/words';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { emptySlots, filledOf, type Slots } from '../slots';
import type prefab from './vPostboxHelpWishDialog.prefab';
import type { vPostboxSendItem } from './vPostboxSendItem';

/** Lets the player choose up to three items for a wish. The group sees them only after the player has confirmed them at their window. */
export class vPostboxHelpWishDialog extends dialog<typeof prefab, { fOnClick(slots: Slots): void }>() {
  private slots = emptySlots();

  override onResourceLoaded(): void {
    this.labelMyAccount.string = game.mgrAccount.getFullAccountIdZero();
    addPlayer(this.nodeSpine, 0.82).play('ty_idle');
    this.showEnvelopes();
    // The amount is read again five times a second, so a change in the bag shows here without a
    // message.
    Timer.callLoop(0.2, () => this.showEnvelopes(), this);
    this.nodeList.setCells('vPostboxSendItem', (item: vPostboxSendItem, idx: number) => {
      item.context.fOnClick = () => this.choose(idx);
      item.fillData(this.slots[idx] ?? null);
    });
    // The data are only slot numbers. Each cell reads this.slots when it is drawn, so
    // refreshActiveCells is enough after a choice.
    this.nodeList.setDatas([0, 1, 2]);
    lookLike(this.buttonSend, 'off');
  }
  private showEnvelopes(): void {
    this.labelEnvelope.string = String(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_POST_ENVELOPE));
  }
  private choose(idx: number): void {
    const onSureCb = (slots: Slots) => {
      this.slots = slots;
      // The answer can come when this dialog is already gone, and then its nodes must not be
      // touched.
      if (!this.isValid) return;
      this.nodeList.refreshActiveCells();
      lookLike(this.buttonSend, filledOf(slots).length > 0 ? 'main' : 'off');
    };
    game.mgrDirector.openDialog('vPostboxSendItemDialog', { idx, chooseItems: this.slots, bGet: true, onSureCb });
  }
  onTouchButtonSend(): void {
    if (this.bClosing) return;
    if (filledOf(this.slots).length === 0) {
      game.mgrTip.showMsgTip('请先选择心愿物品!');
      return;
    }
    this.closeDialog();
    this.context.fOnClick(this.slots);
  }
}
