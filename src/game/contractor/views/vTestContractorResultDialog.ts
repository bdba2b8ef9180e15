import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { SITE_EXAM } from '../mgrContracter';
import type prefab from './vTestContractorResultDialog.prefab';

/** Score that passes: no fault may be overlooked. */
const PASSING_SCORE = 100;

/** Result of the exam: whether the player may lead others from now on. */
export class vTestContractorResultDialog extends dialog<typeof prefab, { score: number }>() {
  override onResourceLoaded(): void {
    const { score } = this.context;
    const passed = score >= PASSING_SCORE;
    const { face, says } = passed
      ? { face: 'happy', says: '恭喜! 考试合格！证先收好，有大工程了，招工栏上见。' }
      : { face: 'sad', says: '很遗憾，考试不及格！工地上漏看一处，就得有人去医院补考。' };
    show(this.spriteResult, `portrait/NPCGongtou/${face}`);
    this.labelScore.string = `成绩：${score}分`;
    this.labelTip.string = says;
    if (passed) game.mgrContracter.finishTest(SITE_EXAM);
  }
}
