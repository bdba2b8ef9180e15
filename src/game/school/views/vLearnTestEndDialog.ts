import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLearnTestEndDialog.prefab';

/** The score, and what 文老师 thinks of it. */
export class vLearnTestEndDialog extends dialog<typeof prefab, { lessonId: number; rightNum: number; undoNum: number }>() {
  override onResourceLoaded(): void {
    const { lessonId, rightNum, undoNum } = this.context;
    const { mgrLearn } = game;
    const { name, testQuestionNum, testUseTime } = cfg.get_learn_db(lessonId)!;
    const { bPassedTest } = mgrLearn.getInfo(lessonId);
    this.labelName.string = `${name}考试结束`;
    this.labelRightNum.string = String(rightNum);
    this.labelUndoNum.string = String(undoNum);
    this.labelWrongNum.string = String(testQuestionNum - undoNum - rightNum);
    this.labelScore.string = `${Math.round((100 * rightNum) / testQuestionNum)}分`;
    this.progressBarScore.progress = rightNum / testQuestionNum;
    this.labelEvaluate.string = bPassedTest ? '合格' : '不合格';
    show(this.spriteSpBar, `2d/ui/learn/${bPassedTest ? 'art07' : 'art06'}`);
    this.nodeSuccess.active = bPassedTest;
    this.nodeSorry.active = !bPassedTest;
    const time = mgrLearn.getUseTimeStr(mgrLearn.getMinutes(testUseTime));
    this.labelUsedTime.string = time;
    this.labelSorry.string = `六十分及格。资料里都有，翻一翻再来，再考还是${time}。`;
    this.labelAgain.string = `再考一次[${formatNumToStr(mgrLearn.getTestFee(lessonId))}]`;
    if (bPassedTest) this.teacher.say(rightNum === testQuestionNum ? '一题没错。黑板归你擦。' : '合格。我早就知道，就是没说。', 'happy');
    else this.teacher.say(rightNum === 0 ? '名字写对了。下回从第二题开始。' : '差一点。那一点，我们再讲一遍。', 'smile');
    this.buttonSure.node.active = bPassedTest;
    this.buttonAgain.node.active = !bPassedTest;
    this.buttonGiveUp.node.active = !bPassedTest;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
  onTouchButtonGiveUp(): void {
    this.closeDialog();
  }
  onTouchButtonAgain(): void {
    if (!this.bClosing) game.mgrLearn.takeTest(this.context.lessonId, () => this.closeDialog());
  }
}
