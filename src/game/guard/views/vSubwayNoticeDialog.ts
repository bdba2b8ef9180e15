/*
 * Shows the text of a complaint, the figure it concerns and the configured fine. The amount is for
 * display: complain in vSubwayCheckDialog adds the fine to the totals before it opens this notice.
 */
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSubwayNoticeDialog.prefab';

/** A complaint to 安站长. */
export class vSubwayNoticeDialog extends dialog<typeof prefab, { desc: string; spineId?: string }>() {
  override onResourceLoaded(): void {
    const { desc, spineId } = this.context;
    // Without a culprit, 安站长 himself is shown.
    this.figureEscaped.show(spineId ?? 'StationMaster', spineId ? 'wave' : 'angry');
    this.labelDesc.string = desc;
    this.labelFine.string = `今日罚款 +${formatNumToStr(game.mgrSubway.baseConfig.fine)}`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
