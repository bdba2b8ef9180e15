import type { PortraitFace } from '#art/people/portraits';
import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { formatTime } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { DrivingTest2Start } from '../yard/DrivingTest2Start';
import type { Verdict } from './CourseItem';

/** A rule of the manoeuvre that is being driven. */
export interface Rule {
  tip: string;
  state: Verdict;
}
/** The dialog around an exam. */
export interface ExamPanel extends DialogBase {
  /** Shows words and face of the coach or examiner beside the driver. */
  sayBeside(words: string, face?: PortraitFace): void;
  /** Shows the rules of a manoeuvre in practice, ticked or crossed. */
  showRules(title: string, rules: readonly Rule[]): void;
}

const WHOLE_SCORE = 100;

/** The common part of both driven tests: points, a time limit, one free retry, and a result that counts once. */
export abstract class DrivingExam extends Component {
  static readonly ST_READY = 1;
  static readonly ST_END = 14;
  /** The test is lost, and nothing is judged any more. */
  static readonly ST_FAILED = 1000;
  readonly FSM = new SFSM();
  startTest!: DrivingTest2Start;
  // Set by the view
  testMode: 'practice' | 'test' = 'practice';
  bSimple = false;
  panel!: ExamPanel;
  labelScore!: Label;
  labelLeftTime!: Label;
  nodeTest!: Node;
  nodePractice!: Node;

  testScore = WHOLE_SCORE;
  testLeftTime = 0;
  /** Free retries. */
  testLeftCount = 1;
  bCheckedSafty = false;
  private bOver = false;
  private shown = '';

  protected abstract readonly wholeTime: number;
  /** Prepares everything for a car that stands at the start. */
  protected abstract getReady(): void;
  protected abstract readonly words: { win: string; fail: string };

  protected get car(): DrivingTest2Car {
    return DrivingTest2Car.instance;
  }
  get bTest(): boolean {
    return this.testMode === 'test';
  }

  override onLoad(): void {
    this.testLeftTime = this.wholeTime;
    this.FSM.rgState(DrivingExam.ST_FAILED, null, null, null);
    this.FSM.setNextState(DrivingExam.ST_READY);
  }
  protected get bOnTheWay(): boolean {
    const state = this.FSM.getCurState();
    return state > DrivingExam.ST_READY && state < DrivingExam.ST_FAILED;
  }
  override update(dt: number): void {
    // A player who stops at the start again begins the drive anew.
    if (this.bOnTheWay && this.startTest.startState === 'ready') this.FSM.setNextState(DrivingExam.ST_READY);
    this.FSM.update(dt);
    this.nodeTest.active = this.bTest;
    this.nodePractice.active = !this.bTest;
    if (!this.bTest || this.bOver) return;
    this.labelScore.string = String(this.testScore);
    // The time limit follows the car's own clock, so that nobody fails because of a slow phone.
    if (!game.mgrGuide.isGuiding()) this.testLeftTime = Math.max(0, this.testLeftTime - this.car.timeOf(dt));
    if (this.testLeftTime === 0) this.tryReset();
    this.labelLeftTime.string = formatTime(this.testLeftTime, '%Mm%S');
  }

  /** Shows the rules of a manoeuvre, in practice only, if something has changed. */
  showTarget(title: string, rules: readonly Rule[]): void {
    if (this.bTest) return;
    const news = JSON.stringify([title, rules]);
    if (news === this.shown) return;
    this.shown = news;
    this.panel.showRules(title, rules);
  }
  showCoachTip(tip: string, face?: PortraitFace): void {
    this.panel.sayBeside(tip, face);
  }

  /** Reports a fault. In the test it costs points and ends the attempt. `advice`: what the coach says about it. */
  decuctPoints(points: number, reason: string, advice = reason): void {
    this.showCoachTip(advice, 'angry');
    if (!this.bTest || this.bOver || this.testScore <= 0) return;
    this.testScore = Math.max(0, this.testScore - points);
    this.labelScore.string = String(this.testScore);
    game.mgrTip.showMsgTip(`${reason}, 扣${points}分`);
    this.tryReset();
  }

  /** Offers another attempt after a failed one. Does nothing while a prompt is open, because this is called in every frame once the time is over. */
  tryReset(): void {
    if (this.bOver || DialogBase.CUR_VIEWS.vPromptDialog) return;
    game.mgrDrivingTest.noteFault();
    if (this.testLeftCount > 0) {
      this.testLeftCount--;
      this.car.extraSpeedDamp = 1;
      game.mgrTip.alertPrompt('提示', '考试失败, 您还有一次机会!', '开始', () => this.reset());
    } else this.offerMore();
  }
  /** Called when the player fails after the free retry. */
  protected offerMore(): void {
    this.failed();
  }

  /** Begins a new attempt at the start. */
  reset(): void {
    this.testScore = WHOLE_SCORE;
    this.testLeftTime = this.wholeTime;
    this.car.extraSpeedDamp = 0;
    this.car.reset();
    this.FSM.setNextState(DrivingExam.ST_READY);
    // After a fault at the start the exam is still in this state, so the change of state doesn't call `getReady`.
    if (this.FSM.getCurState() === DrivingExam.ST_READY) this.getReady();
  }

  win(): void {
    this.end(this.testScore, this.words.win);
  }
  /** Ends the exam with 0 points, also for a player who has all points but no time left. */
  failed(): void {
    this.FSM.setNextState(DrivingExam.ST_FAILED);
    this.end(0, this.words.fail);
  }
  private end(score: number, words: string): void {
    if (this.bOver) return;
    this.bOver = true;
    this.car.extraSpeedDamp = 1;
    game.mgrDrivingTest.finishTest(score, this.bSimple);
    game.mgrTip.alertPrompt('考试结束', words, '确定', () => this.panel.closeDialog(true));
  }
  /** Records a test as failed if the player leaves it before its end. */
  leave(): void {
    if (!this.bTest || this.bOver) return;
    this.bOver = true;
    game.mgrDrivingTest.finishTest(0, this.bSimple);
  }
}
