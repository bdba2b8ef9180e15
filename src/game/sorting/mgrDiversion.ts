/*
 * Keeps the saved progress of the sorting job and leads the player into and out of a shift. Title
 * and stage are not stored: they are worked out from the experience at each read, so setCurExp is
 * enough to change both. The record is undefined until loadRecord has run, which onLoad does, and
 * the getters need it.
 */
import { cfg } from '@/cfg';
import type { VerbsOf } from '@/game/options/verbs';
import { mayWork } from '@/world/work/mayWork';
import { explainOnce, stageAt, titleAt } from '@/world/work/titles';
import { E_JOB_ID } from '@/zvframework/Const';
import { gameDay } from '@/zvframework/DayCount';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';

interface DiversionRecord {
  /** Experience at the belts, in all. */
  curExp: number;
  playedStoryIds: Record<number, true>;
  /** Game day on which a well-paid shift was offered last. */
  lastSpecialDiversionTime: number;
}

/** Stages with ids from here on are well paid. */
const WELL_PAID = 10_000;

/** The player's job at the sorting belts: experience, titles and stages. */
export class mgrDiversion extends GameManager {
  static override readonly RECORD_KEY = 'mgrDiversion';
  private static record: DiversionRecord;

  static readonly verbs: VerbsOf<'sorting.apply'> = {
    'sorting.apply': { run: () => mgrDiversion.enter() },
  };

  static override onLoad(): void {
    mgrDiversion.loadRecord();
  }
  static loadRecord(): void {
    mgrDiversion.record = mgrDiversion.read<DiversionRecord>({ curExp: 0, playedStoryIds: mapOf(true as const), lastSpecialDiversionTime: 0 });
  }
  static saveRecord(): void {
    mgrDiversion.save(mgrDiversion.record);
  }

  static getCurExp(): number {
    return mgrDiversion.record.curExp;
  }
  static setCurExp(exp: number): void {
    // Replaces the total instead of adding to it. expAfter works out the new total and keeps it
    // from falling below 0.
    mgrDiversion.record.curExp = exp;
    mgrDiversion.saveRecord();
  }

  static calcLevelAndExp(exp: number): [level: number, rest: number] {
    // Takes the experience as an argument, so that diversionWage can ask for the title after a
    // shift before that experience is saved.
    return titleAt(exp, cfg.get_diversion_title_db);
  }
  static get level(): number {
    return mgrDiversion.calcLevelAndExp(mgrDiversion.record.curExp)[0];
  }
  static get stageId(): number {
    return stageAt(mgrDiversion.record.curExp, cfg.get_diversion_stage_db);
  }
  /** The stage with the same work for better pay. */
  static get specialStageId(): number {
    // Ordinary stages count from 1, hence the −1: with a firstStageId of 10000, stage 3 leads to
    // 10002.
    return cfg.get_diversion_special_config_db(1)!.firstStageId + mgrDiversion.stageId - 1;
  }
  static isSpecialStage(stageId: number): boolean {
    return stageId >= WELL_PAID;
  }

  static isCanShowSpecialDiversion(): boolean {
    const { lastSpecialDiversionTime: last } = mgrDiversion.record;
    // 0 means that no offer was noted yet, so the first needs no wait. With 3 rest days, an offer
    // on day 10 allows the next on day 13.
    return last === 0 || gameDay() - last >= cfg.get_diversion_special_config_db(1)!.restDays;
  }
  static noteSpecialDiversion(): void {
    mgrDiversion.record.lastSpecialDiversionTime = gameDay();
    mgrDiversion.saveRecord();
  }

  static playStageGuideStory(stageId: number, callback: () => void): void {
    // saveRecord can be passed on without its class because it names mgrDiversion instead of using
    // `this`.
    explainOnce(cfg.get_diversion_stage_db(stageId)?.guideStoryId, mgrDiversion.record.playedStoryIds, mgrDiversion.saveRecord, callback);
  }

  /**
   * One shared object, whose fields `readonly` doesn't protect: copy it before counting in it.
   */
  static readonly freshShift = {
    rightCount: 0,
    errorCount: 0,
    damageCount: 0,
    totalReward: 0,
    errorReward: 0,
    damageReward: 0,
    agency: 0,
    worked: 1,
  };
  static settleShift(sorted: typeof mgrDiversion.freshShift): void {
    game.mgrJob.acceptJob(E_JOB_ID.diversion, sorted.agency);
    game.mgrDirector.openDialog('vDiversionOverDialog', sorted);
  }

  /** Called at the door of the hall. A player who hasn't passed the test for sorters is offered it, others begin to work. */
  private static enter(): void {
    if (game.mgrJob.needsTest(E_JOB_ID.diversion)) game.mgrJob.offerTest(E_JOB_ID.diversion);
    else game.mgrDirector.openDialog('vDiversionStartDialog');
  }

  static checkCanDiversion(): boolean {
    // The hours belong to the present title, so they may change with the experience.
    const { openStartTime, openEndTime } = cfg.get_diversion_title_db(mgrDiversion.level)!;
    return mayWork({ from: openStartTime, to: openEndTime });
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'sorting.apply': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrDiversion: typeof mgrDiversion;
  }
}
