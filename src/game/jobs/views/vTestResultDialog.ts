/*
 * Turns a score into words as soon as the dialog loads. PASS picks the good or bad news, and the
 * job id picks between a job's message and the one for a paper without a job.
 */
import { cfg } from '@/cfg';
import { PASS } from '@/kit/testPaper';
import type { JobId } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTestResultDialog.prefab';

/** The result of a test. A job's test also opens the job. */
export class vTestResultDialog extends dialog<typeof prefab, { score: number; jobId?: JobId }>() {
  override onResourceLoaded(): void {
    const { score, jobId } = this.context;
    // A score equal to PASS is enough.
    const passed = score >= PASS;
    this.labelScore.string = `成绩：${score}分`;
    if (passed) this.keeper.say('我就说我认得字。');
    else this.keeper.say('那道题，我差点就会了。', 'sad');
    this.labelTip.string = jobId ? this.jobTip(passed, jobId) : paperTip(passed);
    // Runs on loading, so the job doesn't wait for the dialog to be closed.
    if (jobId && passed) game.mgrJob.unlockJob(jobId);
  }
  private jobTip(passed: boolean, jobId: JobId): string {
    const title = cfg.get_job_base_info_db(jobId)?.title ?? '';
    return passed ? `恭喜! 考试合格! ${title}已解锁!` : `很遗憾,考试不及格! ${title}解锁失败!`;
  }
}

const paperTip = (passed: boolean): string => (passed ? '恭喜！考试合格！\n请留下您的联系方式。' : '很遗憾，考试不及格！可以再拿一张试卷试试。');
