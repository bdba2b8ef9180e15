import { cfg } from '@/cfg';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLearnNoticeTestDialog.prefab';

/** Tells the player after the last lesson of a course that the test can be taken. */
export class vLearnNoticeTestDialog extends dialog<typeof prefab, { lessonId: number }>() {
  override onResourceLoaded(): void {
    const { name, testCost, testQuestionNum } = cfg.get_learn_db(this.context.lessonId)!;
    this.teacher.say(`“${name}”讲完了。什么时候想考，我都在。粉笔也在。`, 'smile');
    this.labelTest.string = `考试${testQuestionNum}题，六十分及格，考试费${formatNumToStr(testCost)}元`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
