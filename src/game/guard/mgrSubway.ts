import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { mayWork } from '@/world/work/mayWork';
import { Const } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import type { Later } from '@/zvframework/later';
import { wanderers } from '@/zvframework/leadTo';
import type { SubwayCheckBaseConfigRow } from './subwayRows';

/** Passengers with special behaviour: rows of `subway_check_npc_special_type_db`. */
export const SUBWAY_SPECIAL_NPC_TYPE = { examinee: 1, fishmonger: 2, beggar: 3, petMan: 4, ignoreMan: 5, skater: 6 } as const;
export type SubwaySpecialNpcType = (typeof SUBWAY_SPECIAL_NPC_TYPE)[keyof typeof SUBWAY_SPECIAL_NPC_TYPE];
/** Ways through the hall: in the queue, past the queue, and round the metal detector. */
export const SUBWAY_LINE_TYPE = { normal: 1, pushIn: 2, abnormal: 3 } as const;
export type SubwayLineType = (typeof SUBWAY_LINE_TYPE)[keyof typeof SUBWAY_LINE_TYPE];
/** Steps to the health book, which the work here requires. */
const REPORT_BOOK_STATE = { none: 0, apply: 1, got: 2 } as const;

interface SubwayRecord {
  /** Whether the deposit is paid and the medical examination still to be done. */
  bInDeposit: boolean;
  /** Day of the medical examination; 0 for none. */
  medicalCheckupDayIndex: number;
  reportBookState: number;
  /** Shifts so far. */
  shiftCount: number;
}
const HOURS = { from: 7, to: 17 } as const;
/** Messages that only a shift in the underground sends. */
const SHIFT_DEEDS: readonly string[] = ['MSG_FINISH_SUBWAY_CHECK', 'MSG_SUBWAY_CHECK_PEOPLE'];

/**
 * The guard's work for 安站长 in the underground. Before the first shift the player pays a deposit, sees a doctor, and gets a health book three days
 * later.
 */
export class mgrSubway extends GameManager {
  static override readonly RECORD_KEY = 'mgrSubway';
  static readonly SUBWAY_SPECIAL_NPC_TYPE = SUBWAY_SPECIAL_NPC_TYPE;
  static readonly SUBWAY_LINE_TYPE = SUBWAY_LINE_TYPE;
  static readonly REPORT_BOOK_STATE = REPORT_BOOK_STATE;
  static readonly verbs: VerbsOf<'subway.deposit' | 'subway.checkup' | 'subway.book' | 'subway.work'> = {
    'subway.deposit': {
      test: () => (game.mgrBag.gold < mgrSubway.baseConfig.deposit ? '余额不足！' : null),
      price: () => mgrSubway.baseConfig.deposit,
      run: () => mgrSubway.payDeposit(),
    },
    'subway.checkup': { run: () => mgrSubway.medicalCheckup() },
    'subway.book': { run: () => mgrSubway.getReportBook() },
    'subway.work': { run: () => mgrSubway.openCheck() },
  };
  /** The settings for this shift: the hall gets busier with the number of shifts. */
  static baseConfig: SubwayCheckBaseConfigRow;
  private static record: SubwayRecord;

  static override onLoad(): void {
    mgrSubway.loadRecord();
    mgrSubway.loadDefault();
    wanderers.subwayJoining = { bDoor: true, where: () => game.mgrGame.getWayTo(mgrSubway.whereToJoin()) };
  }
  static loadRecord(): void {
    mgrSubway.record = mgrSubway.read<SubwayRecord>({ bInDeposit: false, medicalCheckupDayIndex: 0, reportBookState: 0, shiftCount: 0 });
  }
  static saveRecord(): void {
    mgrSubway.save(mgrSubway.record);
  }
  static loadDefault(): void {
    const rows = Object.values(cfg.get_subway_check_base_config_db_map());
    mgrSubway.baseConfig = rows.findLast(({ fromShift }) => fromShift <= mgrSubway.record.shiftCount)!;
  }
  private static change(change: Partial<SubwayRecord>): void {
    Object.assign(mgrSubway.record, change);
    mgrSubway.saveRecord();
  }

  // ——— conditions for the first shift

  static payDeposit(): void {
    if (mgrSubway.isInDeposit()) return;
    const { deposit } = mgrSubway.baseConfig;
    if (!game.mgrBag.pay(deposit, ITEM_REASON_DB_ID.subwayDeposit)) {
      game.mgrTip.showMsgTip('余额不足！');
      return;
    }
    mgrSubway.change({ bInDeposit: true });
  }
  static isInDeposit(): boolean {
    return mgrSubway.record.bInDeposit;
  }
  /** Returns the building of the next step: the station for the deposit, then the hospital. */
  static whereToJoin(): string {
    return mgrSubway.isInDeposit() ? 'BuildingHospital' : 'BuildingSubway2';
  }
  static medicalCheckup(): void {
    if (mgrSubway.isInDeposit()) mgrSubway.change({ bInDeposit: false, medicalCheckupDayIndex: game.mgrGameTimer.getCurDayIndex() });
  }
  static enterNextDay(): void {
    const { medicalCheckupDayIndex, reportBookState } = mgrSubway.record;
    if (medicalCheckupDayIndex === 0 || reportBookState !== REPORT_BOOK_STATE.none) return;
    if (game.mgrGameTimer.getCurDayIndex() - medicalCheckupDayIndex >= mgrSubway.baseConfig.waitDay)
      mgrSubway.change({ reportBookState: REPORT_BOOK_STATE.apply });
  }
  static isCanGetReportBook(): boolean {
    return mgrSubway.record.reportBookState === REPORT_BOOK_STATE.apply;
  }
  static getReportBook(): void {
    if (!mgrSubway.isCanGetReportBook()) return;
    mgrSubway.change({ reportBookState: REPORT_BOOK_STATE.got });
    game.mgrBag.addItemAmount(Const.ITEM_ID_REPORT_BOOK, 1, ITEM_REASON_DB_ID.healthBook);
    game.mgrTip.addGotItemTip(Const.ITEM_ID_REPORT_BOOK, 1);
  }
  /** Gives testers the health book at once. */
  static douyinGet(): void {
    if (game.mgrBag.getItemAmount(Const.ITEM_ID_REPORT_BOOK) > 0) return;
    game.mgrBag.addItemAmount(Const.ITEM_ID_REPORT_BOOK, 1, ITEM_REASON_DB_ID.healthBookForTesters);
    mgrSubway.change({ reportBookState: REPORT_BOOK_STATE.got });
  }
  /** Returns the next step: 0 deposit, 1 doctor, 2 waiting, 3 health book, 4 work. */
  static getStep(): number {
    const { bInDeposit, medicalCheckupDayIndex, reportBookState } = mgrSubway.record;
    if (reportBookState !== REPORT_BOOK_STATE.none) return reportBookState === REPORT_BOOK_STATE.got ? 4 : 3;
    if (bInDeposit) return 1;
    return medicalCheckupDayIndex > 0 ? 2 : 0;
  }

  /** For a step that needs a shift: names the day on which the health book is ready, so that the player doesn't go there in vain. */
  static whyNotYet(taskId: number): Later | undefined {
    const { exeMsg = '' } = cfg.get_base_task_db(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0) ?? {};
    if (!SHIFT_DEEDS.includes(exeMsg) || mgrSubway.getStep() !== 2 || !game.mgrPlot.isTaskExecuting(taskId)) return undefined;
    return { says: `上岗证：第${mgrSubway.record.medicalCheckupDayIndex + mgrSubway.baseConfig.waitDay}天能领` };
  }

  // ——— shifts

  static openCheck(): boolean {
    if (!mayWork(HOURS)) return false;
    game.mgrDirector.openDialog('vSubwayCheckDialog', {}, true);
    return true;
  }
  static readonly freshShift = { dealNpcCount: 0, totalReward: 0, totalFine: 0, totalWinningAmount: 0, hours: 0 };
  static settleShift(totals: typeof mgrSubway.freshShift): void {
    game.mgrDirector.openDialog('vSubwayOverDialog', totals);
  }
  static getShiftCount(): number {
    return mgrSubway.record.shiftCount;
  }
  static finishShift(): void {
    mgrSubway.change({ shiftCount: mgrSubway.record.shiftCount + 1 });
    mgrSubway.loadDefault();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrSubway: typeof mgrSubway;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    'subway.deposit': object;
    'subway.checkup': object;
    'subway.book': object;
    /** Begins a shift at the metal detector. */
    'subway.work': object;
  }
}
