import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { pasteInto } from '../pasteInto';
import type prefab from './vCdkDialog.prefab';

/** Redeems a gift code: one that the game knows, or one of the host's. */
export class vCdkDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    pasteInto(this, this.editboxInput);
    MsgHandler.registerListeners(this, { MSG_HOST_CODE_PAID: this.done });
  }

  onTouchButtonPaste(): void {
    game.mgrSdk.getClipboardData();
  }
  onTouchButtonCdk(): void {
    if (this.bClosing) return;
    const code = this.editboxInput.string.trim();
    if (!code) {
      game.mgrTip.showMsgTip('请输入兑换码');
      return;
    }
    // Without a loaded life there is no bag for the items, and a code works only once.
    if (!game.mgrGameTimer.loadedRoleId) {
      game.mgrTip.showMsgTip('请先进入一个存档，再来兑换');
      return;
    }
    if (game.mgrGameTimer.isPauseTime()) {
      game.mgrTip.showMsgTip('正在体验中，出来再兑换');
      return;
    }
    const known = game.mgrLocalCdk.useCdk(code);
    if (known.code === 'none') game.mgrSdk.useCdk(code);
    else if (known.code === 'taked') game.mgrTip.showMsgTip('已领取!');
    else {
      game.mgrTip.showMsgTip('兑换成功!');
      for (const { itemId, amount } of known.rewards) {
        game.mgrBag.addItemAmount(itemId, amount, '');
        game.mgrTip.addGotItemTip(itemId, amount);
      }
      this.done();
    }
  }
  protected done(): void {
    this.closeDialog();
  }
}
