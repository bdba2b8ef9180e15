import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { randomGotArrayDatas, shuffle } from '@/zvframework/tools/random';
import { formatTime } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { LearnTestQuestionRow } from '../rows';
import type prefab from './vLearnTestDialog.prefab';
import type { vLearnTestItem } from './vLearnTestItem';

const SECONDS_PER_QUESTION = 60;

interface PaperQuestion {
  /** From 1. */
  id: number;
  data: LearnTestQuestionRow;
  /** Order in which its options are shown. */
  optionIds: number[];
  /** Place of the chosen option, from 1; 0 for none. */
  answer: number;
}

/** The test of a course. It is judged when it is handed in, which also happens when its time is over. */
export class vLearnTestDialog extends dialog<typeof prefab, { lessonId: number }>() {
  items: vLearnTestItem[] = [];
  questionList: PaperQuestion[] = [];
  curId = 1;
  bEnd = false;
  bTestTimeLapsing = false;
  private left = 0;
  private bHandedIn = false;

  override onResourceLoaded(): void {
    const { name, icon, testQuestionNum } = cfg.get_learn_db(this.context.lessonId)!;
    this.questionList = randomGotArrayDatas(game.mgrLearn.getTestQuestions(this.context.lessonId), testQuestionNum).map((questionId, i) => {
      const optionIds = [1, 2, 3, 4];
      shuffle(optionIds);
      return { id: i + 1, data: cfg.get_learn_test_question_db(questionId)!, optionIds, answer: 0 };
    });
    this.left = SECONDS_PER_QUESTION * this.questionList.length;
    this.labelTestName.string = `课程：${name}`;
    show(this.spriteTitle, icon);
    this.labelTeacher.string = '想好了吗？';
    this.figureTeacher.show('NPCTeacher', 'idle');
    const me = addPlayer(this.nodeMe, 0.86);
    me.scaleX = -0.86;
    me.play('ty_idle');
    this.answers.fOnChosen = (answer) => this.choose(answer);
    this.items = this.questionList.map(() => {
      const item = game.mgrDirector.createView('vLearnTestItem', { fOnClick: (id: number) => this.showQuestionOptionInfo(id) }) as vLearnTestItem;
      item.setContentSize(46, 46);
      return this.nodeQuestions.addChild(item);
    });
    this.bTestTimeLapsing = true;
    this.showQuestionOptionInfo(1);
  }
  override onOpenDialogCompleted(): void {
    this.bFullScreen = true;
  }

  showQuestionOptionInfo(id: number): void {
    const question = this.questionList[id - 1];
    if (!question) return;
    const { data, optionIds } = question;
    this.curId = id;
    this.bEnd = id === this.questionList.length;
    this.labelTitle.string = `${id}.${data.content}`;
    this.labelTestNum.string = `第${id}/${this.questionList.length}题`;
    this.answers.show(optionIds.map((option) => data[`select${option as 1 | 2 | 3 | 4}`]));
    this.buttonPre.node.active = id > 1;
    this.buttonNext.node.active = !this.bEnd;
    this.showSelectOption();
  }
  private showSelectOption(): void {
    const { answer } = this.questionList[this.curId - 1]!;
    this.answers.choose(answer ? [answer] : []);
    for (const [i, item] of this.items.entries()) item.fillData(i + 1, this.questionList[i]!.answer, false, this.curId);
  }
  private choose(answer: number): void {
    if (this.bHandedIn) return;
    this.questionList[this.curId - 1]!.answer = answer;
    this.showSelectOption();
  }
  private turn(step: number): void {
    this.showQuestionOptionInfo(clamp(this.curId + step, 1, this.questionList.length));
  }
  onTouchButtonPre(): void {
    this.turn(-1);
  }
  onTouchButtonNext(): void {
    this.turn(1);
  }

  override update(dt: number): void {
    if (!this.bTestTimeLapsing || this.bHandedIn) return;
    this.left -= dt;
    this.labelTime.string = formatTime(Math.max(0, this.left), '%M:%S');
    if (this.left <= 0) this.handIn();
  }
  private ask(says: string, yes: string, then: () => void): void {
    this.bTestTimeLapsing = false;
    const stay = () => {
      this.bTestTimeLapsing = true;
    };
    game.mgrTip.alertLoss('提示', says, '再看看', yes, then, stay);
  }
  onTouchButtonCommit(): void {
    if (this.bHandedIn) return;
    const open = this.questionList.filter(({ answer }) => !answer).length;
    if (open > 0) this.ask(`还有${open}题没答，现在交卷吗?`, '交卷', () => this.handIn());
    else this.handIn();
  }
  override onTouchButtonClose(): void {
    if (this.bHandedIn) return;
    this.ask('现在离开，这次考试就不算了，考试费也不退。', '离开', () => {
      game.mgrLearn.leave(this.context.lessonId);
      this.closeDialog();
    });
  }
  private handIn(): void {
    if (this.bHandedIn) return;
    this.bHandedIn = true;
    this.bTestTimeLapsing = false;
    const { lessonId } = this.context;
    const rightNum = this.questionList.filter(({ data, optionIds, answer }) => optionIds[answer - 1] === data.answerId).length;
    const undoNum = this.questionList.filter(({ answer }) => !answer).length;
    game.mgrLearn.doFinishTest(lessonId, rightNum);
    this.closeDialog(true);
    game.mgrDirector.openDialog('vLearnTestEndDialog', { lessonId, rightNum, undoNum });
  }
}
