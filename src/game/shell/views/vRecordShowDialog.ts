import { game } from '@/zvframework/game';
import { loadRsaCipher } from '@/zvframework/record/exportRecord';
import { dialog } from '@/zvframework/view/view';
import { pasteInto } from '../pasteInto';
import type prefab from './vRecordShowDialog.prefab';

/** Shows the save as a text that can be copied, and reads such a text back. */
export class vRecordShowDialog extends dialog<typeof prefab>() {
  /** A whole record from the caller. */
  recordObj: object | null = null;

  override onResourceLoaded(): void {
    this.editboxCurrent.string = game.mgrGameTimer.outputCurRecord();
    const clipboard = game.mgrChannel._isSupportClipboardData;
    this.buttonCopyCur.node.active = clipboard;
    this.buttonPaste.node.active = clipboard;
    pasteInto(this, this.editboxLoadRecord);
  }

  onTouchButtonCopyCur(): void {
    game.mgrSdk.setClipboardData(this.editboxCurrent.string);
  }
  onTouchButtonPaste(): void {
    game.mgrSdk.getClipboardData();
  }
  onTouchButtonLoading(): void {
    if (this.editboxLoadRecord.string) void this.take(this.editboxLoadRecord.string, this.editboxPrivateKey.string);
  }
  onTouchButtonInputAll(): void {
    if (this.recordObj) game.mgrGameTimer._debugImportRecordJson(JSON.stringify(this.recordObj));
  }

  private async take(text: string, key: string): Promise<void> {
    if (!key) {
      game.mgrGameTimer.inputCompressedRecord(text);
      return;
    }
    const RsaCipher = await loadRsaCipher();
    const plain = new RsaCipher(key).decryptUnicodeLong(text);
    if (plain) game.mgrGameTimer.inputCompressedRecord(plain);
    else game.mgrTip.showMsgTip('解密失败!');
  }
}
