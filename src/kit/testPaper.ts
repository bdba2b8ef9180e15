import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { show } from './build';
import type { Piece } from './piece';
import { windowDialog } from './screens';
import { color } from './style';
import { area, bubble, column, group, image, mainButton, row, say, text, touchable } from './words';

/** The right one of the answers counts from 1. */
export interface Question {
  asks: string;
  answers: readonly string[];
  right: number;
}
export const letterOf = (answer: number): string => 'ABCD'[answer - 1]!;

/** Tens: the question; ones: the answer, both from 1. */
type Answers = { [K in `button${number}`]: ScleableButton } & { [K in `nodeChose${number}`]: Node } & { [K in `spriteMark${number}`]: Sprite };

/** All answers of a question together. */
const ANSWERS_WIDTH = 565;

const answer = (question: number, n: number, says: string, width: number) =>
  touchable(
    `button${10 * question + n}`,
    area({ width, height: 46 }, [
      bubble('card', [], { width, height: 46, x: 0, y: 0 }),
      group(`nodeChose${10 * question + n}`, bubble('cardOn', [], { width, height: 46 }), { x: 0, y: 0 }),
      say(`${letterOf(n)} ${says}`, 'label', { x: 0, y: 0 }),
    ]),
  );
const line = ({ asks, answers }: Question, i: number) =>
  row(
    [
      say(`${i + 1}. ${asks}`, 'label', { width: 292 }),
      ...answers.map((says, n) => answer(i + 1, n + 1, says, ANSWERS_WIDTH / answers.length - 5)),
      image(`spriteMark${i + 1}`, 30),
    ],
    { gap: 7 },
  );

/** A sheet of questions that is handed in. The view on it is a `TestPaper`. */
export const testPaper = (title: string, questions: readonly Question[]) =>
  windowDialog({ title, width: 960, closable: false, gap: 10, padding: { left: 20, right: 20, top: 42, bottom: 18 } }, [
    column(questions.map(line), { gap: 6 }) as Piece<Answers>,
    area({ width: 900, height: 58 }, [
      mainButton('buttonHand', '交 卷', { width: 170, x: 0, y: 0 }),
      group('nodeRightAnswer', text('labelAnswers', 'title'), { x: -250, y: 0 }),
      group('nodeScore', text('labelScore', 'bigNumber', { size: 50, color: color.tomatoDark }), { x: 250, y: 0 }),
    ]),
  ]);

/** Lets the player answer, marks the answers, and hands the score to `vTestResultDialog`. */
export abstract class TestPaper extends dialog<ReturnType<typeof testPaper>, { jobId?: number }>() {
  protected abstract readonly questions: readonly Question[];
  /** By question; nothing until it is answered. */
  protected selectAnswerIds: (number | undefined)[] = [];
  private handedIn = false;

  /** What is written beside the score. */
  protected abstract sheet(): string;
  /** Somebody wants to hand in a paper that has gaps. */
  protected abstract onUnfinished(): void;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.selectAnswerIds = this.questions.map(() => undefined);
    this.nodeRightAnswer.active = false;
    this.nodeScore.active = false;
    for (const [i, { answers }] of this.questions.entries())
      for (const n of answers.keys()) {
        this[`nodeChose${10 * (i + 1) + n + 1}`]!.active = false;
        this[`button${10 * (i + 1) + n + 1}`]!.registerOnTouchCallback((touch) => touch.isClick() && this.selectAnswer(i + 1, n + 1));
      }
  }

  selectAnswer(questionId: number, answerId: number): void {
    if (this.handedIn) return;
    this.selectAnswerIds[questionId - 1] = answerId;
    for (const n of this.questions[questionId - 1]!.answers.keys()) this[`nodeChose${10 * questionId + n + 1}`]!.active = n + 1 === answerId;
  }

  onTouchButtonHand(touch: Touch): void {
    if (!touch.isClick() || this.handedIn) return;
    if (this.selectAnswerIds.includes(undefined)) this.onUnfinished();
    else this.checkRightAnswer();
  }

  checkRightAnswer(): void {
    if (this.handedIn) return;
    this.handedIn = true;
    this.buttonHand.node.active = false;
    this.nodeRightAnswer.active = true;
    this.labelAnswers.string = this.sheet();
    const passed = this.questions.map(({ right }, i) => this.selectAnswerIds[i] === right);
    for (const [i, isRight] of passed.entries()) show(this[`spriteMark${i + 1}`]!, `icon/${isRight ? 'check-mark-button' : 'cross-mark'}`);
    const score = Math.ceil((passed.filter(Boolean).length / passed.length) * 100);
    this.labelScore.string = String(score);
    const { nodeScore } = this;
    Object.assign(nodeScore, { active: true, scale: 3, opacity: 100 });
    tween(nodeScore).to(0.2, { scaleX: 1, scaleY: 1, opacity: 255 }).start();
    const { jobId } = this.context;
    const result = { score, ...(jobId && { jobId }), fOnDialogClose: () => this.closeDialog() };
    Timer.callLater(1, () => game.mgrDirector.openDialog('vTestResultDialog', result), this);
  }
}
