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

/** A ride: the customer waits, is aboard, has paid and may still talk, is gone. */
export const E_DIDI_ORDER_STATE = { NOT_RECEIVED: 1, RECEIVED: 2, SERVICED: 3, FINISH: 4 } as const;

/** Of so many shifts each begins somewhere else. */
const SHIFTS = 2;

interface DiDiRecord {
  bDiDiUnloced: boolean;
  totalOrderNum: number;
  totalIncome: number;
  praiseNum: number;
  bFinishTest: boolean;
  /** How often each customer has been brought somewhere. */
  carried: Record<number, number>;
}

/** 小滴出行: the condition for driving, and the record of all shifts. A shift itself belongs to its screen. */
export class mgrDiDi extends GameManager {
  static override readonly RECORD_KEY = 'mgrDiDi';
  static readonly E_DIDI_ORDER_STATE = E_DIDI_ORDER_STATE;
  private static record: DiDiRecord;
  /** From where the first one called in the last shifts. */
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

  // ——— the way in

  /** Nobody drives two things at a time. */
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
  /** Of a rented car; −1 petrol is what every car comes with. */
  static readonly freshShift = {
    ...{ carId: 0, hours: 0, fuel: -1, fuelCost: 0, income: 0, finishOrderNum: 0, fine: 0 },
    /** Who sits in it, with the names of the places where he got in and wants to go. */
    aboard: listOf({ customerId: 0, from: '', to: '', bUrgent: false, urgentRestTime: 0, bPaid: false }),
  };
  /** What an hour brings whoever rents the cheapest car now, or tomorrow. */
  static hourOfShift(usual: Hour, bTomorrow: boolean): Hour {
    const rent = Math.min(...Object.values(cfg.get_rent_car_db_map()).map(({ rentPrice }) => rentPrice));
    return hourFrom(bTomorrow ? 0 : game.mgrGameTimer.getHour(), usual, rent);
  }
  /** Hands over a car that the caller has been paid for. */
  static rentCar(carId: number): void {
    const shift = { ...mgrDiDi.freshShift, carId };
    game.mgrShift.keep('mgrDiDi', shift);
    game.mgrDirector.openDialog('vDiDiMapDialog', { carId, shift });
  }
  /** The car was rented for a whole shift, and still stands at the door. */
  static settleShift(shift: typeof mgrDiDi.freshShift): void {
    game.mgrTip.showMsgTip('租的车还在，接着开!');
    game.mgrDirector.openDialog('vDiDiMapDialog', { carId: shift.carId, shift });
  }

  static noteFirstCall(place: string): void {
    mgrDiDi.firstCalls = [place, ...mgrDiDi.firstCalls].slice(0, SHIFTS);
  }

  // ——— what came of it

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

  /** "再有3个好评升级" */
  static tellNextLevel(): string {
    const missing = mgrDiDi.getUpgradeNeedPraiseNum();
    return missing > 0 ? `再有${missing}个好评升级` : '';
  }

  // ——— fares and faces

  /** A fare before all that raises it. Answers what it has come to. */
  static payFare(fare: number): number {
    const { mgrBag, mgrBuff, mgrGameVip } = game;
    const paid = Math.ceil(mgrGameVip.settlement('INCOME', mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_DIDI, fare)));
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, paid, ITEM_REASON_DB_ID.didi);
    mgrDiDi.finishOneOrder();
    mgrDiDi.addTotalIncome(paid);
    return paid;
  }
  /** Whether he has been in this driver's car before. */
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
