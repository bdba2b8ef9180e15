import { POST_TITLE_TYPE } from '#content/town/letters';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { pasteInto } from '../pasteInto';
import type prefab from './vRecordMoveRequestDialog.prefab';

const KEY = 'recordMoveRequest';

/** Asks another account for its save. */
export class vRecordMoveRequestDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    pasteInto(this, this.editboxInput);
  }
  onTouchButtonPaste(): void {
    game.mgrSdk.getClipboardData();
  }
  onTouchButtonSure(): void {
    if (this.bClosing) return;
    const receiver = this.editboxInput.string.trim();
    const refusal = this.refusal(receiver);
    if (refusal) game.mgrTip.showMsgTip(refusal);
    else this.request(receiver);
  }

  private refusal(receiver: string): string | null {
    if (!receiver) return 'uuid为空';
    if (game.mgrBag.getItemAmount(Const.ITEM_ID_RECORD_MOVE) < 1) return '暂未拥有存档迁移凭证';
    const parts = receiver.split('|');
    if (parts.length !== 2) return 'uuid格式不正确，请正确复制并粘贴uuid';
    return parts[0] === String(game.mgrChannel.copChannelId) ? '请求迁出渠道与当前渠道一致，请输入其他uuid' : null;
  }
  private request(receiver: string): void {
    game.mgrTip.showLoadingTip(KEY);
    const letter = { sendUid: game.mgrRecordMove.getUuid(), receiveUid: receiver };
    game.mgrPostbox.httpSendEmail(
      { userIds: [receiver], title: JSON.stringify({ type: POST_TITLE_TYPE.recordMoveRequest }), content: JSON.stringify(letter) },
      () => {
        game.mgrTip.hideLoadingTip(KEY);
        game.mgrTip.showMsgTip('请求成功');
        game.mgrRecordMove.doMarkRequest(receiver);
        this.closeDialog();
      },
      () => {
        game.mgrTip.hideLoadingTip(KEY);
        game.mgrTip.showMsgTip('请求失败');
      },
    );
  }
}
