import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTimesNewsQuickReportDialog.prefab';

/** Once a stage, out in the street. */
export class vTimesNewsQuickReportDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelTimesDesc.string = game.mgrTimeNews.getCurTimeConfig().quickReportDesc;
    this.nodeArt.active = false;
    this.nodeDesc.active = true;
  }
  override onTouchButtonClose(touch: Touch): void {
    if (!touch.isClick()) return;
    game.mgrTimeNews.setCurStageTip();
    this.closeDialog();
  }
  onTouchButtonGoto(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    game.mgrTimeNews.setCurStageTip();
    this.closeDialog(true);
    game.mgrDirector.openDialog('vTimesNewsMainDialog', {}, true);
  }
}
