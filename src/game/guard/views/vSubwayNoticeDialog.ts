import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSubwayNoticeDialog.prefab';

/** Something went wrong, and has a face. */
export class vSubwayNoticeDialog extends dialog<typeof prefab, { desc: string; spineId?: string }>() {
  override onResourceLoaded(): void {
    const { desc, spineId } = this.context;
    // Where nobody did it, 安站长 is not pleased himself.
    this.figureEscaped.show(spineId ?? 'StationMaster', spineId ? 'wave' : 'angry');
    this.labelDesc.string = desc;
    this.labelFine.string = `今日罚款 +${formatNumToStr(game.mgrSubway.baseConfig.fine)}`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
