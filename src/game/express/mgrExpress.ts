/*
 * Runs the course of a shift on top of the saved station record, and keeps tips, reviews and task
 * reports. `beginJob` opens a shift and `endShift` books it; `finishJob` then clears the working
 * flag and books once more what came in late. `settleShift` takes the same way through `endShift`
 * for a shift that was cut off. All state is static: lasting values are in `record`, while the
 * review counts of the current shift are plain fields.
 */
import { cfg } from '@/cfg';
import { mayWork } from '@/world/work/mayWork';
import { tellFestivals } from '@/world/work/tellFestivals';
import { tire, tollOfHours } from '@/world/work/toll';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { randomOne } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import {
  EXPRESS_STAFF_SUPER_ID,
  ExpressGoodsState,
  ExpressLogisticsState,
  ExpressNpcKind,
  ExpressNpcType,
  ExpressStaffSkillId,
  ExpressStaffSkillType,
} from './kinds';
import type { ExpressConfigRow } from './rows';
import { type CustomerComment, config } from './station/record';
import { StationStaff } from './station/StationStaff';

/** 冯站长's parcel station, run by the player. This class has the shifts and the customers' reviews; `station/` has money, goods and staff. */
export class mgrExpress extends StationStaff {
  /**
   * The constants are repeated as static members, so that code which holds only `game.mgrExpress`
   * can use them without an import.
   */
  static readonly ExpressNpcType = ExpressNpcType;
  static readonly ExpressNpcKind = ExpressNpcKind;
  static readonly ExpressStaffSkillId = ExpressStaffSkillId;
  static readonly ExpressStaffSkillType = ExpressStaffSkillType;
  static readonly ExpressLogisticsState = ExpressLogisticsState;
  static readonly ExpressGoodsState = ExpressGoodsState;
  static readonly EXPRESS_STAFF_SUPER_ID = EXPRESS_STAFF_SUPER_ID;
  /**
   * Reviews of the current shift only. `record.goodNum` and `record.badNum` count on over all
   * shifts.
   */
  static curGoodNum = 0;
  static curBadNum = 0;

  static override onLoad(): void {
    super.onLoad();
    mgrExpress.curGoodNum = 0;
    mgrExpress.curBadNum = 0;
  }

  static get config(): ExpressConfigRow {
    return config();
  }

  // ——— a shift

  static checkCanBeginJob(): boolean {
    // The opening hours come from the current title, so they can change with it.
    const { openStartTime, openEndTime } = mgrExpress.title;
    return mayWork({ from: openStartTime, to: openEndTime });
  }
  static isFirstEnter(): boolean {
    return !mgrExpress.record.bNotFirstEnter1;
  }
  static getPlayCount(): number {
    return mgrExpress.record.playCount;
  }
  static beginJob(): void {
    const { record } = mgrExpress;
    mgrExpress.staffFiredArr = [];
    mgrExpress.curGoodNum = 0;
    mgrExpress.curBadNum = 0;
    record.bNotFirstEnter1 = true;
    record.playCount++;
    // Everybody on the staff list at this moment gets the shift counted, whatever happens later in
    // it.
    for (const info of record.staffInfos) info.jobShifts++;
    game.mgrJob.acceptJob(E_JOB_ID.diversion);
    game.mgrSdk.statisCommonEvent(76_051, String(record.playCount));
    const today = game.mgrGameTimer.getCurDayIndex();
    // The shelves are filled once for each game day. A second shift on the same day finds them as
    // the first one left them.
    if (record.gameDayIdx !== today) {
      record.gameDayIdx = today;
      mgrExpress.fillShelves();
    }
    mgrExpress.bJobIng = true;
    // Saving comes last, so that the counters, the day and the working flag are stored together.
    mgrExpress.saveRecord();
  }
  /** Totals of a shift that was cut off when the game was closed. `owed`: wages that are still to be paid. */
  static readonly freshShift = { count: 0, normalIncome: 0, fine: 0, staffWagesUse: 0, expNumber: 0, hours: 0, owed: 0 };
  /**
   * `owed` is split off, so `totals` has no such field. With 30 owed and 50 in `staffWagesUse`, 30
   * is taken from the money now and the bill shows 80. The deduction comes before `endShift`,
   * because that books the money.
   */
  static settleShift({ owed, ...totals }: typeof mgrExpress.freshShift): void {
    if (owed > 0) mgrExpress.changeCurGoldNum(-owed);
    mgrExpress.endShift(totals);
    game.mgrDirector.openDialog('vExpressOverDialog', { ...totals, staffWagesUse: totals.staffWagesUse + owed });
  }
  /** Books the money, the tasks and the effort of a shift, before the player has read the bill. */
  static endShift({ hours, normalIncome }: Pick<typeof mgrExpress.freshShift, 'hours' | 'normalIncome'>): void {
    game.mgrShift.close('mgrExpress');
    mgrExpress.book();
    game.mgrTask.commitData('MSG_EXPRESS_WORK_TIME', hours);
    // The same time is reported twice in different units: for 3 hours, the line above sends 3 and
    // this one 3 * `HOUR`.
    game.mgrTask.commitData('MSG_WORKING_ACCUMULATED_TIME', HOUR * hours);
    tire(tollOfHours(hours));
    game.mgrJob.finishedJob(E_JOB_ID.diversion, 0, 0, normalIncome > 0);
    // Festivals hear only of a shift that brought income; effort and hours count even without any.
    if (normalIncome > 0) tellFestivals({ bWell: true });
  }
  /** Books parcels that were still flying to their customers when the shift was counted. */
  static finishJob(): void {
    mgrExpress.bJobIng = false;
    mgrExpress.book();
  }

  // ——— tips

  static getGratuity(): number {
    return mgrExpress.record.gratuityCount;
  }
  static addGratuity(amount: number): void {
    mgrExpress.record.gratuityCount += amount;
    mgrExpress.saveRecord();
  }
  /**
   * The amount is read before the field is cleared. With 35 in the jar, the jar goes to 0 and the
   * money rises by 35; calling it again adds 0.
   */
  static takeGratuity(): void {
    const { gratuityCount } = mgrExpress.record;
    mgrExpress.record.gratuityCount = 0;
    mgrExpress.changeCurGoldNum(gratuityCount);
  }

  // ——— customers' comments

  static addCommentList(npcId: number, bGood: boolean): void {
    const { record } = mgrExpress;
    // The id must have a row in the table, or this throws before anything is counted.
    const { goodComment, badComment } = cfg.get_express_npc_db(npcId)!;
    if (bGood) {
      record.goodNum++;
      mgrExpress.curGoodNum++;
    } else {
      record.badNum++;
      mgrExpress.curBadNum++;
    }
    // If there is no comment to draw, the review still counts, but the list stays as it is.
    const label = randomOne(bGood ? goodComment : badComment);
    // The newest comes first and the oldest drops out. With a limit of 3, adding d to c, b, a
    // gives d, c, b.
    if (label) record.commentList = [{ npcId, label, bGood }, ...record.commentList].slice(0, config().commentMaxCount);
    mgrExpress.saveRecord();
  }
  static getCommentList(): CustomerComment[] {
    return mgrExpress.record.commentList;
  }
  /**
   * This counts every review, so it can be larger than the length of the comment list, which is
   * cut.
   */
  static getAllCommentNum(): number {
    return mgrExpress.record.goodNum + mgrExpress.record.badNum;
  }
  static getGoodCommentNum(): number {
    return mgrExpress.record.goodNum;
  }
  static getBadCommentNum(): number {
    return mgrExpress.record.badNum;
  }

  // ——— tasks

  /** Reports the present state to all tasks once more. That does no harm, because tasks about it compare values and never add them up. */
  static sendTaskMsg(): void {
    const certificates = game.mgrBag.getItemAmount(ItemConst.ITEM_ID_EXPRESS_MANAGE);
    const staff = mgrExpress.getAllStaffInfos();
    const tell = (...report: Parameters<typeof game.mgrTask.commitData>) => game.mgrTask.commitData(...report);
    tell('MSG_EXPRESS_LEVEL', mgrExpress.getCurLv());
    if (certificates > 0) tell('MSG_GOT_ITEM', certificates, String(ItemConst.ITEM_ID_EXPRESS_MANAGE));
    // Without staff there is nothing more to report, and `Math.max` of an empty list below would
    // give -Infinity.
    if (staff.length === 0) return;
    // The 1 means that there is at least one such employee; it isn't their number.
    tell('MSG_EXPRESS_STAFF_HIRE', 1);
    if (staff.some(({ skill1Id }) => skill1Id !== ExpressStaffSkillId.none)) tell('MSG_EXPRESS_STAFF_SKILL1', 1);
    if (staff.some(({ skill2Id }) => skill2Id !== ExpressStaffSkillId.none)) tell('MSG_EXPRESS_STAFF_SKILL2', 1);
    // The best employee counts: levels 2, 5 and 3 report 5.
    tell('MSG_EXPRESS_STAFF_LV', Math.max(...staff.map(({ lv }) => lv)));
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrExpress: typeof mgrExpress;
  }
}
