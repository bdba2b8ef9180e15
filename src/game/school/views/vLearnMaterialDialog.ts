import { cfg } from '@/cfg';
import { letterOf } from '@/kit/questions';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { benchMate, isAlone } from '../classroom';
import type prefab from './vLearnMaterialDialog.prefab';
import type { vLearnMaterialItem } from './vLearnMaterialItem';

const CELL = 41;

/** Shows the questions of finished lessons, with the answers. */
export class vLearnMaterialDialog extends dialog<typeof prefab, { lessonId: number }>() {
  items: vLearnMaterialItem[] = [];
  curIndex = 0;

  override onResourceLoaded(): void {
    if (isAlone()) this.keeper.meet({ who: benchMate(), says: '她的本子，先放我这儿。你看，我不看。' });
    this.items = game.mgrLearn.getLearnedQuestions(this.context.lessonId).map((questionId, i) => {
      const fOnClick = (id: number) => this.turnTo(id - 1);
      const item = game.mgrDirector.createView('vLearnMaterialItem', { id: i + 1, questionId, fOnClick }) as vLearnMaterialItem;
      item.setContentSize(CELL, CELL);
      return this.nodeQuestions.addChild(item);
    });
    this.turnTo(0);
  }
  private turnTo(index: number): void {
    const page = this.items[index];
    if (!page) return;
    this.curIndex = index;
    const { content, select1, select2, select3, select4, answerId, explain } = cfg.get_learn_question_db(page.questionId)!;
    this.labelQuestion.string = `${index + 1}.${content}`;
    this.answers.show([select1, select2, select3, select4]);
    this.answers.mark([answerId]);
    this.labelExplain.string = `${letterOf(answerId)}.${explain}`;
    for (const item of this.items) item.fillData(index);
  }
  onTouchButtonNext(): void {
    if (this.curIndex >= this.items.length - 1) game.mgrTip.showMsgTip('已经到最后一题了!');
    else this.turnTo(this.curIndex + 1);
  }
  onTouchButtonPre(): void {
    if (this.curIndex === 0) game.mgrTip.showMsgTip('前面没有了!');
    else this.turnTo(this.curIndex - 1);
  }
  override onTouchButtonClose(): void {
    if (this.bClosing) return;
    this.closeDialog();
    game.mgrGameTimer.trySkipTime(60 * game.mgrLearn.READING);
    game.mgrTip.showMsgTip(`消耗${game.mgrLearn.READING}分钟时间!`);
  }
}
