/*
 * Takes a player one step further at the driving school or the evening school, through the same
 * taps and talks that a player would use. Each message in the table of deeds leads to one of two
 * methods, which ask the game's managers what is due, check the hour and the purse, and then play
 * the matching lesson or test. Their result tells whether a step was taken. No progress is kept
 * here, so each call starts from what the managers report at that moment.
 */
import { rightAnswers } from '@/game/cars/theory/questions';
import type { LearnRow } from '@/game/school/rows';
import { Errands } from './Errands';
import { driveOverRoad, driveOverYard, SteadyDriver } from './SteadyDriver';

const COACH = 'NPCDrivingCoach';
const SCHOOL = 'BuildingSchool';
const TEACHES_FROM = 13;
const FOR_BREAD = 60;

/** Errands at schools: the driving licence, and all courses of the evening school. */
export class Pupil extends Errands {
  /** Returns the 元 that have to stay in the purse when a lesson is paid. */
  keeps = (): number => FOR_BREAD;
  /**
   * Messages of one school share a method, because the next step is read from the manager and not
   * from the message.
   */
  readonly deeds: Errands['deeds'] = {
    MSG_SIMULATION_DRIVING_TEST1: () => this.learnToDrive(),
    MSG_FINISH_DRIVING_TEST1: () => this.learnToDrive(),
    MSG_FINISH_DRIVING_TEST2: () => this.learnToDrive(),
    MSG_FINISH_DRIVING_TEST3: () => this.learnToDrive(),
    MSG_FINISH_DRIVING_TEST4: () => this.learnToDrive(),
    MSG_FINISH_LEARN_CLASS: () => this.attendClass(),
    MSG_PASS_LEARN_TEST: () => this.attendClass(),
  };

  // ——— 永兴驾校

  /** Does the next thing that the driving coach asks for. */
  private async learnToDrive(): Promise<boolean> {
    const { mgrDrivingTest } = this.game;
    // The coach is visited from 10:00 until just before 16:00: 15.9 passes, 16 doesn't.
    if (this.hour < 10 || this.hour >= 16) return false;
    const { state } = mgrDrivingTest;
    // Registration comes before the switch, which only deals with pupils who are already
    // registered.
    if (state === 'UNREGISTED') return this.pay('报名学车', 500);
    switch (mgrDrivingTest.getTestState()) {
      case 'NEED_SIMULATION':
        return this.fillPaper('模拟考试', 'vDrivingTestDialog');
      case 'CAN_REGIST':
        return this.pay('预约考试', 75);
      case 'CAN_TEST':
        break;
      default:
        return false;
    }
    if (state === 'TEST1') return this.fillPaper('科目一考试', 'vDrivingTestDialog');
    if (state === 'TEST2') return this.drive('科目二考试', 'vDrivingTest2Dialog', driveOverYard);
    if (state === 'TEST3') return this.drive('科目三考试', 'vDrivingTest3Dialog', driveOverRoad);
    // Reached by every state other than the first three tests. The licence is asked for only after
    // the paper has been handed in.
    return (await this.fillPaper('科目四考试', 'vDrivingTest4Dialog')) && (await this.visit(COACH, '领驾照'));
  }
  private async pay(what: string, price: number): Promise<boolean> {
    // The price is part of the words to choose, so it has to match the coach's offer exactly. With
    // 60 元 kept back, registering for 500 needs 560 in the purse.
    return this.play.gold >= price + this.keeps() && this.visit(COACH, `${what}[${price}块]`);
  }
  private async fillPaper(name: string, view: 'vDrivingTestDialog' | 'vDrivingTest4Dialog'): Promise<boolean> {
    const { play } = this;
    if (!(await this.visit(COACH, name))) return false;
    await play.appears(`${view}/开始答题`, 10);
    await play.tap(`${view}/开始答题`);
    const paper = play.view(view);
    for (let i = 0; i < paper.questionCount; i++) {
      // Turns the page only if the dialog hasn't moved on by itself, so that answers go to
      // question `i`.
      if (paper.curIndex !== i) paper.showQuestion(i);
      // A question can have several right answers, and each has its own button.
      for (const answer of rightAnswers(paper.questions[i]!)) await play.tap(`${view}/buttonAnswer${answer}`);
      // The next question comes after a second. Taps before it are ignored.
      await play.live({ seconds: 1.6 });
    }
    // The last answer counts only after the player has gone to another question.
    paper.showQuestion(0);
    await play.tap('交 卷');
    await play.tap('vPromptDialog/是');
    await play.live({ seconds: 1 });
    await this.tapAway('知道了');
    return true;
  }
  private async drive(name: string, view: 'vDrivingTest2Dialog' | 'vDrivingTest3Dialog', round: typeof driveOverYard): Promise<boolean> {
    const { play } = this;
    if (!(await this.visit(COACH, name))) return false;
    await play.appears(view, 20);
    await this.hand.followGuide();
    await round(play, new SteadyDriver(play, play.view(view)));
    await play.live({ seconds: 1 });
    await this.tapAway('vPromptDialog/确定');
    return true;
  }

  // ——— 夜校

  private get course(): LearnRow | undefined {
    const { mgrLearn } = this.game;
    const bToday = ({ id }: LearnRow): boolean =>
      mgrLearn.isLearnedAllClass(id) ? mgrLearn.canTest(id) : mgrLearn.canBeginLearnClass(id, mgrLearn.getNextClassId(id));
    // Takes the first row in table order that is open, has its reward still to come, and has a
    // lesson or test available now.
    return this.rows('learn_db').find((row) => !mgrLearn.getInfo(row.id).bTakedReward && mgrLearn.isOpenLesson(row.id) && bToday(row));
  }
  /** Takes the next lesson of a course that is held today, or its test. */
  private async attendClass(): Promise<boolean> {
    const { play } = this;
    // An id of 0 stands for no course.
    const { id = 0 } = this.course ?? {};
    // The visit comes last because it is the only condition that makes the player act; the others
    // are checked before a step is taken.
    if (id === 0 || this.hour < TEACHES_FROM || play.gold < this.keeps() || !(await this.visit(SCHOOL, '夜校报名'))) return false;
    await play.appears('vLearnDialog/vLearnItem', 10);
    await (this.game.mgrLearn.isLearnedAllClass(id) ? this.sitTest(id) : this.sitThrough(id));
    play.closeAll();
    return true;
  }
  private async sitThrough(course: number): Promise<void> {
    const { play, hand } = this;
    const room = 'vLearnClassDialog';
    await play.tap(`course${course}/buttonClass`);
    await play.tap('vLearnStartClassDialog/buttonStart');
    await play.appears(`${room}/buttonSign`, 10);
    await play.tap(`${room}/buttonSign`);
    await this.playOn(
      () => play.shows('vLearnClassEndDialog/buttonSure'),
      async () => {
        // If another pupil has answered first, a talk about it covers the classroom.
        if (play.dialogs().at(-1) !== room || (await hand.tapWhere(`${room}/buttonEnd`))) return;
        // After going on to the next part, this round ends. The question is read only once the tap
        // on the answer button has worked.
        if ((await hand.tapWhere(`${room}/buttonNext`)) || !(await hand.tapWhere(`${room}/buttonAnswer`))) return;
        await play.step(0.2);
        // The field is read by name and cast, so the compiler wouldn't notice if it were renamed.
        const { answerId } = Reflect.get(play.view(room), 'question') as { answerId: number };
        if (await hand.tapWhere(`${room}/buttonAnswer${answerId}`)) await hand.tapWhere(`${room}/buttonSure`);
      },
    );
    await this.tapAway('vLearnClassEndDialog/buttonSure');
  }
  private async sitTest(course: number): Promise<void> {
    const { play } = this;
    await play.tap(`course${course}/buttonTest`);
    await play.appears('vLearnTestDialog', 10);
    const { questionList } = play.view('vLearnTestDialog');
    for (const [i, { data, optionIds }] of questionList.entries()) {
      // Buttons count from 1 and follow the order of `optionIds`: a right answer at index 2 is
      // `buttonAnswer3`.
      await play.tap(`vLearnTestDialog/buttonAnswer${optionIds.indexOf(data.answerId) + 1}`);
      // The last question is followed by handing in, not by another page: five questions need four
      // taps here.
      if (i < questionList.length - 1) await play.tap('vLearnTestDialog/buttonNext');
    }
    await play.tap('vLearnTestDialog/buttonCommit');
    await play.live({ seconds: 2 });
    await this.tapAway('vLearnTestEndDialog/buttonSure');
    // Until the reward is taken, `course` can still pick this row.
    await play.tap(`course${course}/buttonTakeReward`);
  }
}
