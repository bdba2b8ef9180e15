import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { loadRsaCipher } from '@/zvframework/record/exportRecord';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRecordEncryptShowDialog.prefab';

/** The encrypted save, to be sent in with a fault report. */
export class vRecordEncryptShowDialog extends dialog<typeof prefab>() {
  constructor(context: DialogContext = {}) {
    super({ ...context, bImmediately: true });
  }
  override onResourceLoaded(): void {
    void this.fillIn();
  }
  private async fillIn(): Promise<void> {
    const RsaCipher = await loadRsaCipher();
    if (!this.isValid) return;
    if (!Const.PUBLICK_KEY) {
      game.mgrTip.showMsgTip('这个版本没有设置密钥');
      return;
    }
    const cipher = new RsaCipher(Const.PUBLICK_KEY);
    this.editboxCurrent.string = cipher.encryptUnicodeLong(game.mgrGameTimer.outputCurRecord()) || '';
    this.editboxTodayStart.string = cipher.encryptUnicodeLong(game.mgrGameTimer.outputDayRecord()) || '';
    console.log('加密存档 KB:', this.editboxCurrent.string.length / 1024);
  }
}
