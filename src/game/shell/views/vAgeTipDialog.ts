import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAgeTipDialog.prefab';

export class vAgeTipDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { ageLevelInfo } = game.mgrSdk.baseChannelInfo;
    if (ageLevelInfo) this.labelContent.string = ageLevelInfo;
  }
  onTouchButton2(): void {
    this.closeDialog();
  }
}
