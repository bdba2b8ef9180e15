import { cfg, rowsBy } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { takeTime } from '@/world/work/takeTime';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { exact } from '@/zvframework/tools/data';
import { mapOf } from '@/zvframework/tools/shape';
import { weekDays } from '@/zvframework/tools/texts';
import type { LearnConfigRow } from './rows';

const GOLD = ItemConst.ITEM_ID_GOLD;
/** 元 for each right answer, paid when the lesson ends. */
export const PRIZE = 2;
/** Percent of right answers that pass a test. */
const PASS_PERCENT = 60;
/** Percent of the time that each skill point above the first one saves. */
const SAVED_PERCENT = 5;
/** Highest percent of the time that skill points save together. */
const MAX_SAVED_PERCENT = 50;

/** Value of `paid` for the test of a course. Otherwise `paid` holds the id of a lesson. */
const TEST = -1;

/** The lessons of a course, and the questions of its test. */
const lessonConfig = rowsBy('learn_lesson_db', ({ lessonId }) => lessonId);
const testQuestions = rowsBy('learn_test_question_db', ({ lessonId }) => lessonId);

const freshCourse = { curClassId: 0, bPassedTest: false, bTakedReward: false, day: 0, paid: 0 };
/**
 * Progress in a course. `day`: day of the last lesson. `paid`: a lesson or test that was paid, but neither finished nor left, because the page was
 * closed.
 */
export type CourseInfo = typeof freshCourse;
const freshRecord = () => ({ gameDayIdx: 0, infos: mapOf(freshCourse) });

/** Courses with lessons, a test, and skill points for passing it. In the code a course is a `lessonId`, a lesson a `classId`. */
export class mgrLearn extends GameManager {
  static override readonly RECORD_KEY = 'mgrLearn';
  /** Game minutes for a look at the notes, however long the player reads. */
  static readonly READING = 30;
  private static record = freshRecord();

  static get config(): LearnConfigRow {
    return cfg.get_learn_config_db(1)!;
  }
  static readonly verbs: VerbsOf<'school.enrol'> = {
    'school.enrol': {
      least: () => {
        const next = Object.values(cfg.get_learn_db_map()).map(({ id }) => [id, mgrLearn.getNextClassId(id)] as const);
        return Math.min(...next.map(([lessonId, classId]) => (classId ? mgrLearn.getFee(lessonId, classId) : mgrLearn.getTestFee(lessonId))));
      },
      run: () => {},
    },
  };
  static override onLoad(): void {
    mgrLearn.record = mgrLearn.read(freshRecord());
  }
  static override onStart(): void {
    mgrLearn.loadRecord();
  }
  /** Gives back a certificate that is gone, because what the player has learned can't be lost. */
  static loadRecord(): void {
    for (const [id, { bTakedReward }] of Object.entries(mgrLearn.record.infos)) {
      const rewardId = cfg.get_learn_db(id)?.rewardId;
      if (bTakedReward && rewardId && game.mgrBag.getItemAmountIncludeWarehouse(rewardId) < 1) game.mgrBag.addItemAmount(rewardId, 1, '');
    }
  }
  static saveRecord(): void {
    mgrLearn.save(mgrLearn.record);
  }

  // ——— lessons and questions

  static getClassIds(lessonId: number): number[] {
    return lessonConfig(lessonId).map(({ id }) => id);
  }
  /** Returns the questions of a lesson. Their table comes with the first dialog of the school, and until then there are none. */
  static getQuestions(classId: number): number[] {
    return Object.values(cfg.get_learn_question_db_map()).flatMap((question) => (question.classId === classId ? question.id : []));
  }
  static getTestQuestions(lessonId: number): number[] {
    return testQuestions(lessonId).map(({ id }) => id);
  }

  // ——— progress

  static getInfo(lessonId: number): CourseInfo {
    return (mgrLearn.record.infos[lessonId] ??= { ...freshCourse });
  }
  /** Returns the next lesson; 0 when there is none left. */
  static getNextClassId(lessonId: number): number {
    const { curClassId } = mgrLearn.getInfo(lessonId);
    return mgrLearn.getClassIds(lessonId).find((id) => id > curClassId) ?? 0;
  }
  static isLearnedAllClass(lessonId: number): boolean {
    return mgrLearn.getNextClassId(lessonId) === 0;
  }
  /** Returns how many lessons of the course the player has finished. */
  static getLearnedCount(lessonId: number): number {
    return mgrLearn.getClassIds(lessonId).indexOf(mgrLearn.getInfo(lessonId).curClassId) + 1;
  }
  static isOpenLesson(lessonId: number): boolean {
    const { testConditionType, testConditionParam } = cfg.get_learn_db(lessonId)!;
    return testConditionType !== 1 || mgrLearn.getSkill() >= testConditionParam;
  }
  private static getSkill(): number {
    const { getAttri, PLAYER_ATTRI } = game.mgrPlayerAttribute;
    return getAttri(PLAYER_ATTRI.skill);
  }

  // ——— conditions for lessons and tests

  /** Whether there is no reason to refuse. `bShowTip`: tells the player the first reason that there is. */
  private static allows(bShowTip: boolean, reasons: readonly (readonly [refused: boolean, tip: string])[]): boolean {
    const reason = reasons.find(([refused]) => refused);
    if (reason && bShowTip) game.mgrTip.showMsgTip(reason[1]);
    return !reason;
  }
  private static get bUnfit(): boolean {
    return !game.mgrPlayerState.getStateAnimationData().bCanJob;
  }
  private static get bTooLate(): boolean {
    return game.mgrGameTimer.getHour() >= mgrLearn.config.openEndTime;
  }
  static checkLearnClassCondition(lessonId: number, classId: number, bShowTip = false, bSkipGold = false): boolean {
    return mgrLearn.allows(bShowTip, [
      [mgrLearn.bUnfit, '当前状态不佳，无法学习'],
      [classId <= mgrLearn.getInfo(lessonId).curClassId, '已经学习过了'],
      [classId > mgrLearn.getNextClassId(lessonId), '当前课时尚未解锁'],
      [mgrLearn.bTooLate, '今天太晚了, 明天再来吧!'],
      [!bSkipGold && !game.mgrBag.affords(mgrLearn.getFee(lessonId, classId)), '金钱不足'],
    ]);
  }
  static checkOpenClass(lessonId: number, _classId = 0, bShowTip = false): boolean {
    const { openDays } = cfg.get_learn_db(lessonId)!;
    const today = game.mgrGameTimer.getWeekDay() || 7;
    return mgrLearn.allows(bShowTip, [[openDays.length > 0 && !openDays.includes(today), `今日${weekDays[today % 7]},未开课!`]]);
  }
  /** Whether the course can still be learned today: each has one lesson a day. */
  static checkNotLearnToday(lessonId: number, _classId = 0): boolean {
    return mgrLearn.getInfo(lessonId).day !== game.mgrGameTimer.getCurDayIndex();
  }
  /** `bByAd`: after a video the lesson is open on any day, even a second time. */
  static canBeginLearnClass(lessonId: number, classId: number, bShowTip = false, bByAd = false): boolean {
    if (!mgrLearn.checkLearnClassCondition(lessonId, classId, bShowTip)) return false;
    return (
      bByAd ||
      mgrLearn.isPaid(lessonId) ||
      (mgrLearn.allows(bShowTip, [[!mgrLearn.checkNotLearnToday(lessonId), '这门课今天上过了，明天再来吧!']]) &&
        mgrLearn.checkOpenClass(lessonId, classId, bShowTip))
    );
  }
  static canTest(lessonId: number, bSkipGold = false, bShowTip = false, bSkipHour = false): boolean {
    return mgrLearn.allows(bShowTip, [
      [mgrLearn.bUnfit, '当前状态不佳，无法考试'],
      [mgrLearn.getInfo(lessonId).bPassedTest, '已经通过了'],
      [!bSkipHour && mgrLearn.bTooLate, '今天太晚了, 明天再来吧!'],
      [!mgrLearn.isLearnedAllClass(lessonId), '尚未学完所有课时'],
      [!bSkipGold && !game.mgrBag.affords(mgrLearn.getTestFee(lessonId)), '金钱不足'],
    ]);
  }

  // ——— lessons

  /** Whether a lesson or test is paid already, because the page was closed during it. It can go on at any time. */
  static isPaid(lessonId: number): boolean {
    return mgrLearn.getInfo(lessonId).paid > 0;
  }
  static getFee(lessonId: number, classId: number): number {
    return mgrLearn.getInfo(lessonId).paid === classId ? 0 : (cfg.get_learn_lesson_db(classId)?.costCount ?? 0);
  }
  static getTestFee(lessonId: number): number {
    return mgrLearn.getInfo(lessonId).paid === TEST ? 0 : cfg.get_learn_db(lessonId)!.testCost;
  }
  /** Takes the fee and uses up the course's day, even if the player leaves early. */
  static doBeginLearn(lessonId: number, classId: number): void {
    const fee = mgrLearn.getFee(lessonId, classId);
    const day = game.mgrGameTimer.getCurDayIndex();
    Object.assign(mgrLearn.getInfo(lessonId), { day, paid: classId });
    mgrLearn.record.gameDayIdx = day;
    mgrLearn.saveRecord();
    game.mgrBag.charge(fee);
  }
  /** Called when the player leaves a lesson or test: the fee is lost, and has to be paid again. */
  static leave(lessonId: number): void {
    mgrLearn.getInfo(lessonId).paid = 0;
    mgrLearn.saveRecord();
    MsgHandler.sendMsg('MSG_REFRESH_LEARN');
  }
  /** Ends a lesson and pays for right answers, only once for each lesson. */
  static doFinishLearnClass(lessonId: number, classId: number, rightNum: number): boolean {
    if (classId === 0 || classId !== mgrLearn.getNextClassId(lessonId)) return false;
    Object.assign(mgrLearn.getInfo(lessonId), { curClassId: classId, paid: 0 });
    mgrLearn.saveRecord();
    if (rightNum > 0) game.mgrBag.addItemAmount(GOLD, PRIZE * rightNum, '');
    game.mgrTask.commitData('MSG_FINISH_LEARN_CLASS', 1, String(lessonId));
    return true;
  }
  static doUseTimeLearn(lessonId: number): void {
    game.mgrGameTimer.trySkipTime(60 * mgrLearn.getMinutes(cfg.get_learn_db(lessonId)!.lessonUseTime));
  }

  // ——— tests

  /** Begins a test if the player may take it. Asks first if its time or fee is needed for something else. */
  static takeTest(lessonId: number, fOnBegin?: () => void): void {
    if (!mgrLearn.canTest(lessonId, false, true)) return;
    const begin = () => {
      fOnBegin?.();
      mgrLearn.doBeginTest(lessonId);
      game.mgrDirector.openDialog('vLearnTestDialog', { lessonId });
    };
    if (mgrLearn.isPaid(lessonId)) begin();
    else takeTime({ minutes: mgrLearn.getMinutes(cfg.get_learn_db(lessonId)!.testUseTime), price: mgrLearn.getTestFee(lessonId) }, begin);
  }
  /** Takes the fee and the time at the beginning, so that they don't depend on the result. */
  static doBeginTest(lessonId: number): void {
    const info = mgrLearn.getInfo(lessonId);
    if (info.paid === TEST) return;
    info.paid = TEST;
    mgrLearn.saveRecord();
    const { testCost, testUseTime } = cfg.get_learn_db(lessonId)!;
    game.mgrBag.charge(testCost);
    game.mgrGameTimer.trySkipTime(60 * mgrLearn.getMinutes(testUseTime));
  }
  static doFinishTest(lessonId: number, rightNum: number): void {
    const info = mgrLearn.getInfo(lessonId);
    const bPassed = (100 * rightNum) / cfg.get_learn_db(lessonId)!.testQuestionNum >= PASS_PERCENT;
    Object.assign(info, { paid: 0, bPassedTest: info.bPassedTest || bPassed });
    mgrLearn.saveRecord();
    if (bPassed) game.mgrTask.commitData('MSG_PASS_LEARN_TEST', 1, String(lessonId));
    MsgHandler.sendMsg('MSG_REFRESH_LEARN');
  }
  static canTakeReward(lessonId: number, bShowTip = false): boolean {
    const { bPassedTest, bTakedReward } = mgrLearn.getInfo(lessonId);
    return mgrLearn.allows(bShowTip, [
      [bTakedReward, '已领取奖励'],
      [!bPassedTest, '通过考试，才有奖励!'],
    ]);
  }
  static doTakeReward(lessonId: number): boolean {
    if (!mgrLearn.canTakeReward(lessonId, false)) return false;
    const { skill, rewardId, rewardCount } = cfg.get_learn_db(lessonId)!;
    mgrLearn.getInfo(lessonId).bTakedReward = true;
    const { addAttri, PLAYER_ATTRI } = game.mgrPlayerAttribute;
    if (skill > 0) addAttri(PLAYER_ATTRI.skill, skill);
    if (rewardId > 0) game.mgrBag.giveAndShow([[rewardId, rewardCount]]);
    mgrLearn.saveRecord();
    return true;
  }

  // ——— books

  static canLookMaterial(lessonId: number): boolean {
    return mgrLearn.getLearnedQuestions(lessonId).length > 0;
  }
  static getLearnedQuestions(lessonId: number): number[] {
    const { curClassId } = mgrLearn.getInfo(lessonId);
    return mgrLearn
      .getClassIds(lessonId)
      .filter((id) => id <= curClassId)
      .flatMap((id) => mgrLearn.getQuestions(id));
  }

  // ——— skills that make learning faster

  /** Returns the percent of the time that the player saves. */
  static getSkillEffect(): number {
    return Math.min(MAX_SAVED_PERCENT, Math.max(0, Math.floor(exact(SAVED_PERCENT * (mgrLearn.getSkill() - 1)))));
  }
  static getEffectReduceMinute(hours: number): number {
    return Math.floor((60 * hours * mgrLearn.getSkillEffect()) / 100);
  }
  /** Minutes that a lesson or test takes the player. */
  static getMinutes(hours: number): number {
    return Math.round(60 * hours) - mgrLearn.getEffectReduceMinute(hours);
  }
  static getUseTimeStr(minutes: number): string {
    const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
    return `${hours ? `${hours}小时` : ''}${rest || !hours ? `${rest}分钟` : ''}`;
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    /** Opens the courses of the evening school. */
    'school.enrol': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrLearn: typeof mgrLearn;
  }
}
