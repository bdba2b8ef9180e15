import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import type { Later } from '@/zvframework/later';
import { checkContent, coachOffers } from './coachTalk';
import {
  type DriveTestState,
  type DriveTestTestState,
  type DrivingRecord,
  E_DRIVE_TEST_STATE,
  E_DRIVE_TEST_TEST_STATE,
  freshRecord,
  PASS_MARK,
  SUBJECTS,
  type Subject,
  subjectOf,
  WAITING_DAYS,
} from './licence';

const { UNREGISTED, TEST1, TEST4, PASSED } = E_DRIVE_TEST_STATE;
const { NEED_SIMULATION, CAN_REGIST, CAN_NOT_TEST, CAN_TEST, PASS } = E_DRIVE_TEST_TEST_STATE;

/** Contact in the phone: 严教练. */
const COACH = 9;
const FIRST_EVENT = 63_000;
const numerals = ['一', '二', '三', '四'] as const;

/** The way to the driving licence: four subjects, each booked, waited for and passed. */
export class mgrDrivingTest extends GameManager {
  static override readonly RECORD_KEY = 'mgrDrivingTest';
  private static record: DrivingRecord;
  /** Ids of the questions in the last test, by table, so that the same test never comes twice in a row. */
  static lastPaper: Record<string, readonly number[]> = {};
  /** Whether the page was closed during a test in which a fault had been made. */
  private static bCutOff = false;

  static readonly verbs: VerbsOf<'driving.speak' | 'driving.enrol' | 'driving.book' | 'driving.test' | 'driving.licence'> = {
    'driving.speak': { run: checkContent },
    'driving.enrol': {
      test: () => (mgrDrivingTest.state === UNREGISTED ? null : '你已经报过名了'),
      run: () => mgrDrivingTest.enrol(),
    },
    'driving.book': {
      test: () => (mgrDrivingTest.getTestState() === CAN_REGIST ? null : '现在约不了考试'),
      run: () => mgrDrivingTest.book(),
    },
    // Only refuses before the booked day. The test itself is a dialog.
    'driving.test': {
      test: ({ subject }) => {
        if (mgrDrivingTest.getTestState() !== CAN_TEST) return `还有${mgrDrivingTest.getTestTestLeftDay()}天才能考`;
        return mgrDrivingTest.isTesting() || mgrDrivingTest.subject === subject ? null : '先把前一门考过';
      },
      run: () => {},
    },
    'driving.licence': {
      test: () => (mgrDrivingTest.state === TEST4 && mgrDrivingTest.getTestState() === PASS ? null : '四门都过了才有证'),
      run: () => mgrDrivingTest.receiveLicence(),
    },
  };

  static override onLoad(): void {
    mgrDrivingTest.lastPaper = {};
    mgrDrivingTest.loadRecord();
    game.mgrOptions.offersNow.NPCDrivingCoach = coachOffers;
  }
  static loadRecord(): void {
    const fresh = freshRecord();
    const record = mgrDrivingTest.read(freshRecord());
    if (!Object.hasOwn(E_DRIVE_TEST_STATE, record.state)) record.state = fresh.state;
    for (const n of SUBJECTS) if (!Object.hasOwn(E_DRIVE_TEST_TEST_STATE, record[`test${n}State`])) record[`test${n}State`] = fresh[`test${n}State`];
    mgrDrivingTest.record = record;
    mgrDrivingTest.bCutOff = record.bTestFaulted;
  }
  static saveRecord(): void {
    mgrDrivingTest.save(mgrDrivingTest.record);
  }

  // ——— progress towards the licence

  static get state(): DriveTestState {
    return mgrDrivingTest.record.state;
  }
  static set state(state: DriveTestState) {
    mgrDrivingTest.record.state = state;
    mgrDrivingTest.saveRecord();
  }
  static hasLicence(): boolean {
    return mgrDrivingTest.state === PASSED;
  }
  /** The subject under way, or none. */
  private static get subject(): Subject | null {
    return subjectOf[mgrDrivingTest.state] ?? null;
  }
  /** Whether the testers' switch is on that opens every test at once. */
  private static isTesting(): boolean {
    return game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1;
  }

  /** Returns the state of the current subject. Ends the wait for its test when the days are over. */
  static getTestState(): DriveTestTestState {
    const { record, subject } = mgrDrivingTest;
    if (mgrDrivingTest.isTesting()) return CAN_TEST;
    if (!subject) return record.state === PASSED ? PASS : NEED_SIMULATION;
    if (record[`test${subject}State`] === CAN_NOT_TEST && mgrDrivingTest.getTestTestLeftDay() === 0) {
      record[`test${subject}State`] = CAN_TEST;
      mgrDrivingTest.saveRecord();
    }
    return record[`test${subject}State`];
  }
  static getTestTestLeftDay(): number {
    const { record, subject } = mgrDrivingTest;
    if (!subject) return 0;
    // If the player begins an earlier day again, today can lie before the booking.
    const waited = Math.max(0, game.mgrGameTimer.getCurDayIndex() - record[`test${subject}RegistedTime`]);
    return Math.max(0, WAITING_DAYS - waited);
  }
  /** Tells what to do before the next test, or when it can be taken. */
  static tellExam(): string {
    const state = mgrDrivingTest.getTestState();
    if (state === NEED_SIMULATION) return '先做模拟卷';
    if (state === CAN_REGIST) return '先约考试';
    return state === CAN_TEST ? '今天就能考' : `第${game.mgrGameTimer.getCurDayIndex() + mgrDrivingTest.getTestTestLeftDay()}天能考`;
  }
  /** Tells when the booked test can be taken, for a step that waits until it is passed: before that day the player needn't see the coach. */
  static whyNotYet(taskId: number): Later | undefined {
    const { exeMsg } = cfg.get_base_task_db(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0) ?? {};
    const { subject } = mgrDrivingTest;
    const bWaits = subject !== null && exeMsg === `MSG_FINISH_DRIVING_TEST${subject}` && mgrDrivingTest.getTestState() === CAN_NOT_TEST;
    return bWaits && game.mgrPlot.isTaskExecuting(taskId) ? { says: `科目${numerals[subject - 1]}：${mgrDrivingTest.tellExam()}` } : undefined;
  }
  static getTestFailedCount(): number {
    const { record, subject } = mgrDrivingTest;
    return subject ? record[`test${subject}FailedCount`] : 0;
  }

  // ——— enrolling, booking and receiving the licence

  private static enrol(): void {
    mgrDrivingTest.state = TEST1;
    game.mgrTip.showMsgTip('报上名了，先考一回模拟!');
  }
  private static book(): void {
    const { record, subject } = mgrDrivingTest;
    if (!subject) return;
    record[`test${subject}State`] = CAN_NOT_TEST;
    record[`test${subject}RegistedTime`] = game.mgrGameTimer.getCurDayIndex();
    // Lets the coach write again when this test can be taken.
    record[`bSendTest${subject}TestTipMessage`] = false;
    mgrDrivingTest.saveRecord();
    game.mgrTip.showMsgTip(`约好了，${WAITING_DAYS}天后考科目${numerals[subject - 1]}!`);
  }
  private static receiveLicence(): void {
    mgrDrivingTest.state = PASSED;
    game.mgrCar.launch();
    game.mgrTip.showMsgTip('拿到驾照了!');
  }

  /** Called in every frame in the town. Tells once that a test can be taken, and opens the next subject when one is passed. */
  static update(): void {
    const { record } = mgrDrivingTest;
    if (mgrDrivingTest.bCutOff) {
      game.mgrTip.showMsgTip('考试出了错就走人，教练替你交了卷!');
      mgrDrivingTest.finishTest(0, false);
    }
    // The coach only writes about tests, and this chat would lead to one that is already passed.
    if (mgrDrivingTest.getTestState() === PASS) game.mgrPlot.breakOffTalk(COACH);
    let { subject } = mgrDrivingTest;
    if (!subject) return;
    if (!record[`bSendTest${subject}TestTipMessage`] && mgrDrivingTest.getTestState() === CAN_TEST) {
      record[`bSendTest${subject}TestTipMessage`] = true;
      const chatId = cfg.get_driving_test_config_db(1)?.[`test${subject}TipChatId`];
      if (chatId) game.mgrPlot.addNewChat(COACH, chatId);
      mgrDrivingTest.saveRecord();
    }
    // Goes back to the previous subject if the player hasn't passed it.
    if (subject > 1 && record[`test${(subject - 1) as Subject}State`] !== PASS) {
      subject = (subject - 1) as Subject;
      mgrDrivingTest.state = `TEST${subject}`;
    }
    if (subject === 4 || mgrDrivingTest.getTestState() !== PASS) return;
    const next = (subject + 1) as Subject;
    record[`test${next}State`] = CAN_REGIST;
    mgrDrivingTest.state = `TEST${next}`;
  }

  // ——— results of tests

  static finishSimulation(score: number, bSimple: boolean): void {
    const { record } = mgrDrivingTest;
    if (record.test1State !== NEED_SIMULATION) return;
    const bPassed = score >= PASS_MARK;
    if (bPassed) {
      record.test1State = CAN_REGIST;
      game.mgrTip.showMsgTip('恭喜你, 科目一模拟考试及格啦!');
      game.mgrTask.commitData('MSG_SIMULATION_DRIVING_TEST1', 1);
    }
    mgrDrivingTest.count(bSimple ? 2 : 1, bPassed);
    mgrDrivingTest.saveRecord();
  }
  /** The mock test of subject 4 isn't required: it only tells the player how well they are prepared. */
  static finishTest4Simulation(score: number): void {
    game.mgrTip.showMsgTip(score >= PASS_MARK ? '科目四，你准备好了!' : '再做一遍，就差一点点');
  }
  /**
   * Saves that a fault was made. From then on, closing the page counts as a failed test, or players would close it to escape. Before the first fault,
   * the test can be taken again.
   */
  static noteFault(): void {
    if (mgrDrivingTest.record.bTestFaulted || !mgrDrivingTest.subject) return;
    mgrDrivingTest.record.bTestFaulted = true;
    mgrDrivingTest.saveRecord();
  }
  /** Records the result of a test of the current subject. `bStaged`: the drive was prepared in another way than usual, and is counted apart. */
  static finishTest(score: number, bSimple: boolean, bStaged = false): void {
    const { record, subject } = mgrDrivingTest;
    record.bTestFaulted = false;
    mgrDrivingTest.bCutOff = false;
    if (subject) {
      const bPassed = score >= PASS_MARK;
      const name = `科目${numerals[subject - 1]}`;
      record[`lastTest${subject}TestTime`] = game.mgrGameTimer.getCurDayIndex();
      if (bPassed) {
        record[`test${subject}State`] = PASS;
        game.mgrTip.showMsgTip(`恭喜你, 通过了${name}考试!`);
        game.mgrTask.commitData(`MSG_FINISH_DRIVING_TEST${subject}`, 1);
      } else {
        record[`test${subject}State`] = subject === 1 ? NEED_SIMULATION : CAN_REGIST;
        record[`test${subject}FailedCount`]++;
        game.mgrTip.showMsgTip(`很遗憾, 你没有通过${name}考试, 再练习一下吧!`);
      }
      const bDriven = subject === 2 || subject === 3;
      if (bStaged && bDriven) mgrDrivingTest.count(9 + subject, true);
      else mgrDrivingTest.count(2 * subject + (bSimple ? 2 : 1), bPassed);
    }
    mgrDrivingTest.saveRecord();
  }
  private static count(event: number, bPassed: boolean): void {
    game.mgrSdk.statisCommonEvent(FIRST_EVENT + event, bPassed ? '1' : '0');
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'driving.speak': object;
    'driving.enrol': object;
    'driving.book': object;
    'driving.test': { subject: Subject };
    'driving.licence': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrDrivingTest: typeof mgrDrivingTest;
  }
}
