import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Hour } from '@/game/options/hourOf';
import type { VerbsOf } from '@/game/options/verbs';
import { whyNoWork } from '@/world/work/mayWork';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { hourFrom } from './pay';

/** States of a ride: the customer waits, is in the car, has paid and may still talk, has gone. */
export const E_DIDI_ORDER_STATE = { NOT_RECEIVED: 1, RECEIVED: 2, SERVICED: 3, FINISH: 4 } as const;

/** A new shift doesn't begin where one of this many last shifts began. */
const SHIFTS_REMEMBERED = 2;

interface DiDiRecord {
  bDiDiUnloced: boolean;
  totalOrderNum: number;
  totalIncome: number;
  praiseNum: number;
  bFinishTest: boolean;
  /** Number of rides that each customer has had, by id. */
  carried: Record<number, number>;
}

/** 小滴出行, driving a taxi: who may drive, and the totals of all shifts. A running shift belongs to its dialog. */
export class mgrDiDi extends GameManager {
  static override readonly RECORD_KEY = 'mgrDiDi';
  static readonly E_DIDI_ORDER_STATE = E_DIDI_ORDER_STATE;
  private static record: DiDiRecord;
  /** Names of the places from which the first customer called in the last shifts, latest first. */
  static firstCalls: readonly string[] = [];

  static readonly verbs: VerbsOf<'didi.test' | 'didi.rent'> = {
    'didi.test': {
      test: () => (game.mgrDrivingTest.hasLicence() ? mgrDiDi.whyNot() : '先去驾校把驾照拿到'),
      run: () => {
        mgrDiDi.unlockDiDi();
        game.mgrDirector.openDialog('vDiDiMapDialog', { bTest: true });
      },
    },
    'didi.rent': { test: () => mgrDiDi.whyNot(), run: () => void game.mgrDirector.openDialog('vRentCarDialog') },
  };

  static override onLoad(): void {
    mgrDiDi.loadRecord();
  }
  static loadRecord(): void {
    mgrDiDi.firstCalls = [];
    mgrDiDi.record = mgrDiDi.read<DiDiRecord>({
      bDiDiUnloced: false,
      totalOrderNum: 0,
      totalIncome: 0,
      praiseNum: 0,
      bFinishTest: false,
      carried: mapOf(0),
    });
  }
  static saveRecord(): void {
    mgrDiDi.save(mgrDiDi.record);
  }

  // ——— conditions and shifts

  /** Returns why the player can't drive now, such as another job with a vehicle; null if they can. */
  private static whyNot(): string | null {
    const late = [[game.mgrGameTimer.getHour() >= 20, '太晚了，明天早点来!']] as const;
    return whyNoWork({ bSeated: true, says: { delivery: '先把外卖送完!', secondHand: '先点“收车”，再来!' }, also: late });
  }
  static isDiDiUnlocked(): boolean {
    return mgrDiDi.record.bDiDiUnloced;
  }
  static unlockDiDi(): void {
    mgrDiDi.record.bDiDiUnloced = true;
    mgrDiDi.saveRecord();
  }
  static isFinishTest(): boolean {
    return mgrDiDi.record.bFinishTest;
  }
  static finishTest(): void {
    mgrDiDi.record.bFinishTest = true;
    mgrDiDi.saveRecord();
  }
  /** A running shift, saved in case the page closes. `fuel`: −1 for the petrol with which every car comes. */
  static readonly freshShift = {
    ...{ carId: 0, hours: 0, fuel: -1, fuelCost: 0, income: 0, finishOrderNum: 0, fine: 0 },
    /** Passengers in the car, with the names of the places where they got in and want to go. */
    aboard: listOf({ customerId: 0, from: '', to: '', bUrgent: false, urgentRestTime: 0, bPaid: false }),
  };
  /** Returns what an hour brings with the cheapest car, rented now or tomorrow. */
  static hourOfShift(usual: Hour, bTomorrow: boolean): Hour {
    const rent = Math.min(...Object.values(cfg.get_rent_car_db_map()).map(({ rentPrice }) => rentPrice));
    return hourFrom(bTomorrow ? 0 : game.mgrGameTimer.getHour(), usual, rent);
  }
  /** Starts a shift with a car whose rent is paid. */
  static rentCar(carId: number): void {
    const shift = { ...mgrDiDi.freshShift, carId };
    game.mgrShift.keep('mgrDiDi', shift);
    game.mgrDirector.openDialog('vDiDiMapDialog', { carId, shift });
  }
  /** Goes on with a shift during which the page closed, because the rent is paid for a whole one. */
  static settleShift(shift: typeof mgrDiDi.freshShift): void {
    game.mgrTip.showMsgTip('租的车还在，接着开!');
    game.mgrDirector.openDialog('vDiDiMapDialog', { carId: shift.carId, shift });
  }

  static noteFirstCall(place: string): void {
    mgrDiDi.firstCalls = [place, ...mgrDiDi.firstCalls].slice(0, SHIFTS_REMEMBERED);
  }

  // ——— orders, income and level

  static getTotalOrderNum(): number {
    return mgrDiDi.record.totalOrderNum;
  }
  static finishOneOrder(): void {
    mgrDiDi.record.totalOrderNum++;
    mgrDiDi.saveRecord();
  }
  static getTotalIncome(): number {
    return mgrDiDi.record.totalIncome;
  }
  static addTotalIncome(gold: number): void {
    mgrDiDi.record.totalIncome += gold;
    mgrDiDi.saveRecord();
  }
  static getPraiseNum(): number {
    return mgrDiDi.record.praiseNum;
  }
  static addPraiseNum(amount: number): void {
    mgrDiDi.record.praiseNum += amount;
    mgrDiDi.saveRecord();
  }

  static getDriverLevel(): number {
    let level = 1;
    for (const row of Object.values(cfg.get_didi_level_db_map())) if (mgrDiDi.record.praiseNum >= row.praiseNum) level = row.level;
    return level;
  }
  static getUpgradeNeedPraiseNum(): number {
    const next = cfg.get_didi_level_db(mgrDiDi.getDriverLevel() + 1);
    return next ? next.praiseNum - mgrDiDi.record.praiseNum : 0;
  }

  /** Tells how many good reviews the next level needs, such as "再有3个好评升级"; empty on the last level. */
  static tellNextLevel(): string {
    const missing = mgrDiDi.getUpgradeNeedPraiseNum();
    return missing > 0 ? `再有${missing}个好评升级` : '';
  }

  // ——— fares and faces

  /** Pays a fare with all bonuses. Returns the 元 paid. */
  static payFare(fare: number): number {
    const { mgrBag, mgrBuff, mgrGameVip } = game;
    const paid = Math.ceil(mgrGameVip.settlement('INCOME', mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_DIDI, fare)));
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, paid, ITEM_REASON_DB_ID.didi);
    mgrDiDi.finishOneOrder();
    mgrDiDi.addTotalIncome(paid);
    return paid;
  }
  /** Whether the customer has been in the player's car before. */
  static isKnown(customerId: number): boolean {
    return mgrDiDi.getCarried(customerId) > 0;
  }
  static getCarried(customerId: number): number {
    return mgrDiDi.record.carried[customerId] ?? 0;
  }
  static carry(customerId: number): void {
    mgrDiDi.record.carried[customerId] = mgrDiDi.getCarried(customerId) + 1;
    mgrDiDi.saveRecord();
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'didi.test': object;
    'didi.rent': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrDiDi: typeof mgrDiDi;
  }
}
