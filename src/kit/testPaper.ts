import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { lookLike } from '@/kit/words';
import type { JobId } from '@/zvframework/Const';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import { show } from './build';
import { tabs } from './controls';
import { meeting } from './people';
import type { Piece } from './piece';
import { letterOf } from './questions';
import { windowDialog } from './screens';
import { color } from './style';
import { area, bubble, grid, group, image, mainButton, say, text, touchable } from './words';

/** A question with its answers. `right`: number of the right answer, from 1. */
export interface Question {
  asks: string;
  answers: readonly string[];
  right: number;
}
/** A test in which an examiner asks one question after the other. */
export interface Paper {
  title: string;
  examiner: string;
  /** The room behind the examiner: a place of `scene/`. */
  at: string;
  questions: readonly Question[];
}

/** The number in these names is 10 × question + answer, both from 1. */
type Answers = { [K in `button${number}`]: ScleableButton } & { [K in `nodeChose${number}`]: Node } & { [K in `nodeAnswers${number}`]: Node };
type Marks = { [K in `spriteMark${number}`]: Sprite };

const WIDTH = 784;
const GAP = 12;
const TAB = 46;
/** Seconds in which the choice can be seen, and changed, before the next question comes. */
const NEXT_QUESTION = 0.5;
/** Points that are needed to pass. */
export const PASS = 60;

/** Three answers stand beside each other, four in two rows. */
const answers = ({ answers }: Question, i: number) => {
  const columns = answers.length > 3 ? 2 : answers.length;
  const size = { width: (WIDTH - GAP * (columns - 1)) / columns, height: columns > 2 ? 84 : 56 };
  const answer = (says: string, n: number) =>
    touchable(
      `button${10 * (i + 1) + n + 1}`,
      area(size, [
        bubble('card', [], { ...size, x: 0, y: 0 }),
        group(`nodeChose${10 * (i + 1) + n + 1}`, bubble('cardOn', [], size), { x: 0, y: 0 }),
        say(`${letterOf(n + 1)}  ${says}`, 'title', { x: 0, y: 0 }),
      ]),
    );
  return group(`nodeAnswers${i + 1}`, grid(answers.map(answer), { columns, gap: GAP }), { x: 0, y: 0 });
};

/**
 * A test: an examiner asks one question after the other, and the player hands in the answers.
 * Its view is a `TestPaper`, which marks the answers. If the test is for a job, passing it unlocks the job.
 * @piece screens
 */
export const testPaper = ({ title, examiner, at, questions }: Paper) => {
  const firstTab = -WIDTH / 2 + TAB / 2;
  return windowDialog({ title, width: 820, closable: false, gap: 12, padding: { left: 18, right: 18, top: 40, bottom: 20 } }, [
    meeting('examiner', { who: examiner, at, says: '' }, { width: WIDTH, height: 220 }, []),
    area({ width: WIDTH, height: 124 }, questions.map(answers)) as Piece<Answers>,
    area({ width: WIDTH, height: 58 }, [
      tabs('tabsQuestions', {
        tabWidth: TAB,
        numeric: true,
        tabs: questions.map((_, i) => ({ says: String(i + 1) })),
        x: firstTab + (questions.length - 1) * 26,
        y: 0,
      }),
      area(
        { width: 0, height: 0, x: 0, y: 0 },
        questions.map((_, i) => image(`spriteMark${i + 1}`, 24, { x: firstTab + 52 * i + 16, y: 18 })),
      ) as Piece<Marks>,
      mainButton('buttonHand', '交 卷', { width: 170, height: 54, x: 300, y: 0 }),
      group('nodeRightAnswer', text('labelAnswers', 'title'), { x: 190, y: 0 }),
    ]),
    group('nodeScore', text('labelScore', 'bigNumber', { size: 64, color: color.tomatoDark }), { x: 300, y: 150 }),
  ]);
};

/** Lets the player answer, marks the answers, and hands the score to `vTestResultDialog`. */
export abstract class TestPaper extends dialog<ReturnType<typeof testPaper>, { jobId?: JobId }>() {
  protected abstract readonly paper: Paper;
  /** The answer to each question; undefined if there is none yet. */
  protected selectAnswerIds: (number | undefined)[] = [];
  private handedIn = false;
  private turning: Timer | null = null;

  /** Returns the text beside the ticks and crosses. */
  protected abstract sheet(): string;
  /** Called if the player hands in the test before all questions are answered. */
  protected abstract onUnfinished(): void;

  override onResourceLoaded(): void {
    const { questions } = this.paper;
    this.selectAnswerIds = questions.map(() => undefined);
    this.nodeRightAnswer.active = false;
    this.nodeScore.active = false;
    for (const [i, { answers }] of questions.entries())
      for (const n of answers.keys()) {
        this[`nodeChose${10 * (i + 1) + n + 1}`]!.active = false;
        this[`button${10 * (i + 1) + n + 1}`]!.registerOnTouchCallback(() => this.selectAnswer(i + 1, n + 1));
      }
    this.tabsQuestions.fOnChosen = (index) => this.ask(index);
    this.ask(0);
    lookLike(this.buttonHand, 'off');
  }
  private ask(index: number): void {
    this.turning?.stop();
    const { questions } = this.paper;
    for (const i of questions.keys()) this[`nodeAnswers${i + 1}`]!.active = i === index;
    this.examiner.say(`${index + 1}. ${questions[index]!.asks}`, 'talk');
  }

  selectAnswer(questionId: number, answerId: number): void {
    if (this.handedIn) return;
    this.selectAnswerIds[questionId - 1] = answerId;
    for (const n of this.paper.questions[questionId - 1]!.answers.keys()) this[`nodeChose${10 * questionId + n + 1}`]!.active = n + 1 === answerId;
    this.tabsQuestions.write(questionId - 1, letterOf(answerId));
    if (!this.selectAnswerIds.includes(undefined)) lookLike(this.buttonHand, 'main');
    this.turning?.stop();
    if (questionId < this.paper.questions.length) this.turning = Timer.callLater(NEXT_QUESTION, () => this.goOn(questionId), this);
  }
  private goOn(index: number): void {
    this.tabsQuestions.choose(index);
    // A quick second tap is ignored, because the player hasn't read the new question yet.
    catchSecondTap(this);
  }

  onTouchButtonHand(): void {
    if (this.handedIn) return;
    if (this.selectAnswerIds.includes(undefined)) this.onUnfinished();
    else this.checkRightAnswer();
  }

  checkRightAnswer(): void {
    if (this.handedIn) return;
    this.handedIn = true;
    this.buttonHand.node.active = false;
    this.nodeRightAnswer.active = true;
    this.labelAnswers.string = this.sheet();
    const passed = this.paper.questions.map(({ right }, i) => this.selectAnswerIds[i] === right);
    for (const [i, isRight] of passed.entries()) show(this[`spriteMark${i + 1}`]!, `icon/${isRight ? 'check-mark-button' : 'cross-mark'}`);
    const score = Math.ceil((passed.filter(Boolean).length / passed.length) * 100);
    if (score >= PASS) this.examiner.say('行，字也认得。', 'happy');
    else this.examiner.say('……你再想想。', 'sad');
    this.labelScore.string = String(score);
    const { nodeScore } = this;
    Object.assign(nodeScore, { active: true, scale: 3, opacity: 100 });
    tween(nodeScore).to(0.2, { scaleX: 1, scaleY: 1, opacity: 255 }).start();
    const { jobId } = this.context;
    const leave = () => {
      this.closeDialog();
      if (score >= PASS) this.onPassed();
    };
    const result = { score, ...(jobId && { jobId }), fOnDialogClose: leave };
    const tell = () => {
      this.onScored(score);
      game.mgrDirector.openDialog('vTestResultDialog', result);
    };
    Timer.callLater(1, tell, this);
  }
  /** Called with the score before the player sees it, so that it can be saved. */
  protected onScored(_score: number): void {}
  /** Called after the player has read that they passed. */
  protected onPassed(): void {}
}
