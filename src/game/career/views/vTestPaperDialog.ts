/*
 * Runs the job seekers' paper on top of the shared `TestPaper` and reports the player's progress
 * to the opening guide. Choosing answers and handing in go through the base class first, and
 * messages to the guide follow. Scoring stores the result, and passing may trigger the option
 * named in the context.
 */
import { cfg } from '@/cfg';
import { GUIDE } from '@/cfgIds';
import { letterOf } from '@/kit/questions';
import { TestPaper } from '@/kit/testPaper';
import { game } from '@/zvframework/game';
import { paper } from '../paper';

/** Steps of the opening guide that end when this paper is handed in, counted from 0. */
const HAND_IN = [4, 5];

/** The agency's paper for job seekers: seven questions and a score. */
export class vTestPaperDialog extends TestPaper {
  declare readonly context: TestPaper['context'] & { passedOptionId?: number };
  protected readonly paper = paper;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    if (game.mgrGuide.isGuideCompleted(GUIDE.opening)) return;
    // The field name joins 10 and the right answer of the first question, so a right answer of 2
    // gives `button12`.
    game.mgrGuide.registerGuideNode('vTestPaper.firstRightAnswer', this[`button${10 + paper.questions[0]!.right}`]!.node);
    game.mgrGuide.registerGuideNode('vTestPaper.buttonFinish', this.buttonHand.node);
  }
  override selectAnswer(questionId: number, answerId: number): void {
    super.selectAnswer(questionId, answerId);
    if (game.mgrGuide.isGuideCompleted(GUIDE.opening)) return;
    if (questionId === 1) game.mgrGuide.trySendMsg('vTestPaperDialog.clickFirstAnswer');
    if (!this.selectAnswerIds.includes(undefined)) game.mgrGuide.trySendMsg('vTestPaper.allQuestionEnd');
  }
  override onTouchButtonHand(): void {
    // Read before the base handler runs, so that the message depends on the answers as they stood
    // at the tap.
    const bWhole = !this.selectAnswerIds.includes(undefined);
    super.onTouchButtonHand();
    if (bWhole) game.mgrGuide.trySendMsg('vTestPaper.clickFinishButton');
  }

  protected sheet(): string {
    return `答案：${paper.questions.map(({ right }) => letterOf(right)).join(' ')}`;
  }
  /** Remembers the score, because people talk about it for a while. */
  protected override onScored(score: number): void {
    game.mgrGame.setTestScore(score);
  }
  protected override onPassed(): void {
    const follows = cfg.get_fix_NPC_option_db(this.context.passedOptionId ?? 0);
    if (follows && game.GameProxy.isOffered(follows)) game.GameProxy.useOption(follows);
  }
  protected onUnfinished(): void {
    game.mgrTip.alertLoss('提前交卷', '还没有答完所有的题目,是否提前交卷?', '否', '是', () => {
      this.checkRightAnswer();
      // An early hand-in sends no `clickFinishButton` message, so both steps are completed here,
      // provided the guide stands at step 4.
      if (game.mgrGuide.isStepGuiding(GUIDE.opening, HAND_IN[0]!)) for (const step of HAND_IN) game.mgrGuide.completeGuide(GUIDE.opening, step);
    });
  }
}
