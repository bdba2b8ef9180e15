import { game } from '@/zvframework/game';
import { TimeVersion } from '@/zvframework/TimeVersion';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBugReportDialog.prefab';

const REPORTS_PER_DAY = 10;
/** Id of the statistics event that carries a report with the save. */
const REPORT_EVENT = 99_999;

/** Sends a report to the developers, with the player's save. */
export class vBugReportDialog extends dialog<typeof prefab>() {
  private get left(): number {
    return REPORTS_PER_DAY - game.mgrPlayer.todayReportBugCount;
  }

  override onResourceLoaded(): void {
    // On the title screen the player's record may not be loaded yet.
    game.mgrPlayer.loadRecord();
    this.labelTodayLeftCount.string = `今日剩余次数: ${this.left}`;
  }

  onTouchButton2(): void {
    if (this.bClosing) return;
    const title = this.editboxTitle.string;
    const desc = this.editboxDesc.string;
    if (this.left <= 0) game.mgrTip.showMsgTip('今日次数已用完, 感谢您的积极参与!');
    else if (!title || !desc) game.mgrTip.showMsgTip('需要输入标题和详细描述, 帮助开发人员定位bug, 感谢您的配合!');
    else {
      game.mgrSdk.statisCommonEvent(REPORT_EVENT, '', '', TimeVersion.time + title, desc, game.mgrGameTimer.outputCurRecord());
      this.closeDialog();
      game.mgrPlayer.todayReportBugCount++;
      game.mgrTip.showMsgTip('感谢您的反馈, 我们会迅速为您处理!');
    }
  }
}
