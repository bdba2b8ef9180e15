import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { benchMate } from '../classroom';
import { PRIZE } from '../mgrLearn';
import type prefab from './vLearnClassEndDialog.prefab';

/** What the player hears after the lesson, from no right answer to all of them. */
const says = ['一题都没对？……我也有过。两回。', '对了几题！那几题我没听见。', '对了一大半，你是不是偷偷来过？', '全对。老师刚才偷偷看了你两眼。'];

export class vLearnClassEndDialog extends dialog<typeof prefab, { classId: number; rightNum: number }>() {
  override onResourceLoaded(): void {
    const { classId, rightNum } = this.context;
    const { mgrLearn } = game;
    const lesson = cfg.get_learn_lesson_db(classId)!;
    const course = cfg.get_learn_db(lesson.lessonId)!;
    const all = mgrLearn.getQuestions(classId).length;
    const ids = mgrLearn.getClassIds(lesson.lessonId);
    this.labelName.string = `${course.name} · ${lesson.name}`;
    this.labelKeeps.string = lesson.keeps;
    this.labelRightNum.string = `${rightNum}/${all}`;
    this.labelReward.string = `${formatNumToStr(PRIZE * rightNum)}元`;
    this.labelUsedTime.string = mgrLearn.getUseTimeStr(mgrLearn.getMinutes(course.lessonUseTime));
    this.labelProgress.string = `${ids.indexOf(classId) + 1}/${ids.length}课`;
    const verdict = says[rightNum === 0 ? 0 : rightNum >= all ? 3 : 2 * rightNum > all ? 2 : 1]!;
    this.keeper.meet({ who: benchMate(), says: verdict, face: rightNum > 0 ? 'happy' : 'shy' });
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
