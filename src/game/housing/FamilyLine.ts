import { cfg } from '@/cfg';
import { house_type, live_type, parents_phase } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { random, randomFloat } from '@/zvframework/tools/random';
import { type HouseRecord, newHouseRecord } from './houseRecord';
import type { HouseBuyBaseConfigRow } from './rows';

interface Pay {
  salary: number;
  extra: number;
}

/** `COMING`: story task of the letter in which the family says that it comes. `ARRIVED`: task of its arrival. */
const [COMING, ARRIVED] = [20_000_151, 20_500];
const OLD_MAIN_TASK = 125;
const OLD_BASE_TASK = 183;
const OLD_PROGRESS = 110;
/** `RENT`: 元 for a night in 幸福公寓. `FOOD`: 元 for each family member's dinner. */
const RENT = 45;
const FOOD = { fa: 15, ma: 12, sister: 9 } as const;
/** Days after the parents' arrival until 小禾, the little sister, comes. */
const SISTER_COMES_AFTER_DAYS = 6;
/** Strength that a parent needs to work. With less they rest. */
const MIN_WORK_POWER = 30;
/** Strength from which on a parent works until nine, every other day. */
const OVERTIME_POWER = 75;
const MOST_POWER = 100;
const [DAY_COSTS, OVERTIME_COSTS] = [30, 15];
const FALL_COSTS = 10;
const JOBS = { fa: 2, ma: 3 } as const;
const PARENTS = { 1: 'fa', 2: 'ma' } as const;
/** Ids of the parents among the workers for the fields. */
const FIELD_HANDS = { fa: 1, ma: 2 } as const;

/** Father, mother and 小禾: where they sleep, what they earn and eat, and what happens to them at night. */
export abstract class FamilyLine extends GameManager {
  /** The record exists before a life is loaded, because every payment is booked in it. */
  protected static record: HouseRecord = newHouseRecord(0);
  protected static baseConfig: HouseBuyBaseConfigRow;

  protected static saveRecord(): void {
    game.mgrHouseBuy.save(FamilyLine.record);
  }

  // ——— arrival

  /** Brings the family's state up to date with the story. */
  static tryUpdateState(): void {
    const { mgrTask, mgrPlot, mgrHouseBuy } = game;
    const { record } = FamilyLine;
    if (mgrTask.getMainTaskProgress() > OLD_PROGRESS && !mgrTask.isBaseTaskFinised(OLD_BASE_TASK)) mgrTask.finishBaseTask(OLD_BASE_TASK);
    const bComing = mgrTask.isMainTaskFinished(OLD_MAIN_TASK) || mgrPlot.isTaskFinished(COMING);
    if (bComing && record.parentsPhase === parents_phase.none) mgrHouseBuy.setParentsPhase(parents_phase.train_station);
    if (mgrPlot.isTaskFinished(ARRIVED) && record.parentsPhase === parents_phase.train_station) mgrHouseBuy.enterFirstPhase();
    if (record.buyedHouseIds.length > 0) mgrTask.commitData('MSG_TAKE_HOUSE', 1);
  }
  static setParentsPhase(phase: number): void {
    FamilyLine.record.parentsPhase = phase;
    FamilyLine.saveRecord();
  }
  static getParentsPhase(): number {
    return FamilyLine.record.parentsPhase;
  }
  static enterFirstPhase(): void {
    const { record } = FamilyLine;
    record.enterFirstPhaseDayIndex = game.mgrGameTimer.getCurDayIndex();
    record.faWorkInfo.workId = JOBS.fa;
    record.maWorkInfo.workId = JOBS.ma;
    FamilyLine.setParentsPhase(parents_phase.rent_house);
  }
  static getParentsEnterPassDay(): number {
    return game.mgrGameTimer.getCurDayIndex() - FamilyLine.record.enterFirstPhaseDayIndex;
  }
  static isSisterComed(): boolean {
    return FamilyLine.record.bSisterComed;
  }
  static trySisterComing(): void {
    const { record } = FamilyLine;
    if (record.parentsPhase === parents_phase.rent_house && FamilyLine.getParentsEnterPassDay() >= SISTER_COMES_AFTER_DAYS)
      record.bSisterComed = true;
  }

  // ——— whether the family is in town

  /** Whether the family is in town: it has come, and hasn't left for the hill because of the flood. */
  static isFamilyInTown(): boolean {
    return game.mgrHouseBuy.getParentsPhase() === parents_phase.rent_house && !game.mgrCataclysm.isParentsLeave();
  }
  /** Whether the family sleeps in a home of this `live_type` tonight. The player's bed may be somewhere else. */
  static isFamilyIn(liveType: number): boolean {
    return liveType > 0 && FamilyLine.isFamilyInTown() && game.mgrHouseBuy.getParentsLiveType() === liveType;
  }

  // ——— sleeping

  static getParentsLiveType(): number {
    const { mgrHouseBuy, mgrHouseManor, mgrRentHouse, mgrHotel, mgrGameTimer } = game;
    if (FamilyLine.record.parentsPhase !== parents_phase.rent_house) return 0;
    if (mgrHouseManor.hasHomestead()) return live_type.manor;
    if (FamilyLine.getParentsEnterPassDay() === 0) return live_type.rent_house_new;
    if (mgrHouseBuy.isHaveHouseType(house_type.villa, true)) return live_type.villa;
    if (mgrHouseBuy.isHaveHouseType(house_type.medium, true)) return live_type.medium_house;
    if (mgrHouseBuy.isHaveHouseType(house_type.small, true)) return live_type.small_house;
    if (FamilyLine.getNoAffordDay() !== mgrGameTimer.getCurDayIndex()) return live_type.rent_house_new;
    if (mgrRentHouse.getRentHoseId() > 0) return live_type.rent_house_old;
    return mgrHotel.getTodaySelectType() > 0 ? live_type.hotel : 0;
  }
  /** Returns the door of the family's lodging. */
  static getLastNightSleepPos(_roleType: number): string {
    const live = FamilyLine.getParentsLiveType() || live_type.rent_house_new;
    // On the family's own land the way point lies at the street, where the player comes out. A path leads from there to the door.
    const cottage = live === live_type.manor && game.mgrNight.getHouseOf(live);
    return cottage || (cfg.get_live_type_db(live)?.wayPoint ?? '');
  }
  /** Returns the door of the player's own house if the family lives there, also while the family waits on the hill; '' otherwise. */
  static getOwnDoor(): string {
    const { small_house, medium_house, villa, manor } = live_type;
    const live = FamilyLine.getParentsLiveType();
    return ([small_house, medium_house, villa, manor].some((own) => own === live) && game.mgrNight.getHouseOf(live)) || '';
  }
  static getRentHousePrice(): number {
    return RENT;
  }
  static noAffordRent(): void {
    FamilyLine.record.noAffordDay = game.mgrGameTimer.getCurDayIndex();
    FamilyLine.saveRecord();
  }
  static getNoAffordDay(): number {
    return FamilyLine.record.noAffordDay;
  }
  /** Gives the parents their strength in the morning, and decides who works late. */
  protected static restParents(): void {
    const { record } = FamilyLine;
    if (FamilyLine.getNoAffordDay() + 1 === game.mgrGameTimer.getCurDayIndex()) Object.assign(record, { faPower: 0, maPower: 0 });
    else {
      const recovered = cfg.get_live_type_db(FamilyLine.getParentsLiveType())?.recoverPower ?? 0;
      FamilyLine.recoveryFaPower(recovered);
      FamilyLine.recoveryMaPower(recovered);
    }
    // After the flood there is no paid overtime.
    const bPaid = !game.mgrCataclysm2.isAterCataclysm();
    for (const who of ['fa', 'ma'] as const) {
      const work = record[`${who}WorkInfo`];
      // A parent who worked late yesterday is home for supper today, however well they have slept.
      work.bOvertime = bPaid && !work.bOvertime && record[`${who}Power`] >= OVERTIME_POWER;
    }
    // Wages that were drawn for the old working hours don't count any more.
    record.roleSalaryInfo = null;
  }

  // ——— working

  static recoveryFaPower(amount: number): void {
    FamilyLine.record.faPower = Math.min(MOST_POWER, FamilyLine.record.faPower + amount);
  }
  static recoveryMaPower(amount: number): void {
    FamilyLine.record.maPower = Math.min(MOST_POWER, FamilyLine.record.maPower + amount);
  }
  /** Whether a parent goes to their own job today. False on days on which they work on the player's fields, and are paid there. */
  private static works(who: 'fa' | 'ma'): boolean {
    const bHere = FamilyLine.isFamilyInTown() && FamilyLine.getParentsEnterPassDay() > 0;
    return bHere && FamilyLine.record[`${who}Power`] >= MIN_WORK_POWER && !game.mgrFarmWorker.hasFieldDay(FIELD_HANDS[who]);
  }
  /** 元 that a parent brings home from the player's fields. */
  static getFieldPay(who: 'fa' | 'ma'): number {
    return FamilyLine.isFamilyInTown() ? game.mgrFarmWorker.getFieldPay(FIELD_HANDS[who]) : 0;
  }
  static isFaWorkToday(): boolean {
    return FamilyLine.works('fa');
  }
  static isMaWorkToday(): boolean {
    return FamilyLine.works('ma');
  }
  private static use(who: 'fa' | 'ma'): void {
    const { record } = FamilyLine;
    const { bOvertime } = record[`${who}WorkInfo`];
    record[`${who}Power`] = Math.max(0, record[`${who}Power`] - DAY_COSTS - (bOvertime ? OVERTIME_COSTS : 0));
    FamilyLine.saveRecord();
  }
  static useFaPower(): void {
    FamilyLine.use('fa');
  }
  static useMaPower(): void {
    FamilyLine.use('ma');
  }
  static getFaWorkInfo(): HouseRecord['faWorkInfo'] {
    return FamilyLine.record.faWorkInfo;
  }
  static getMaWorkInfo(): HouseRecord['maWorkInfo'] {
    return FamilyLine.record.maWorkInfo;
  }

  private static jobOf(who: 'fa' | 'ma') {
    return cfg.get_parents_work_db(FamilyLine.record[`${who}WorkInfo`].workId) ?? cfg.get_parents_work_db(1)!;
  }
  private static salaryOf(who: 'fa' | 'ma'): Pay {
    const { roleSalaryInfo, [`${who}WorkInfo` as const]: work } = FamilyLine.record;
    const fixed = roleSalaryInfo?.dayIndex === game.mgrGameTimer.getCurDayIndex() ? roleSalaryInfo[who] : null;
    if (fixed) return { salary: fixed.salary, extra: fixed.extra };
    const row = FamilyLine.jobOf(who);
    return { salary: random(...row.salaryRange), extra: work.bOvertime ? random(...row.extraSalaryRange) : 0 };
  }
  static getFaTodaySalary(): Pay {
    return FamilyLine.salaryOf('fa');
  }
  static getMaTodaySalary(): Pay {
    return FamilyLine.salaryOf('ma');
  }
  static getFaFoodPay(): number {
    return FOOD.fa;
  }
  static getMaFoodPay(): number {
    return FOOD.ma;
  }
  static getSisterFoodPay(): number {
    return FOOD.sister;
  }
  /** Fixes today's wages, so that the bill shows what is paid. */
  static generateTodaySalary(): void {
    const { record } = FamilyLine;
    const dayIndex = game.mgrGameTimer.getCurDayIndex();
    if (record.roleSalaryInfo?.dayIndex === dayIndex) return;
    record.roleSalaryInfo = {
      dayIndex,
      fa: { ...FamilyLine.getFaTodaySalary(), foodPay: FamilyLine.getFaFoodPay() },
      ma: { ...FamilyLine.getMaTodaySalary(), foodPay: FamilyLine.getMaFoodPay() },
      sister: { foodPay: FamilyLine.getSisterFoodPay() },
    };
    FamilyLine.saveRecord();
  }
  /** 元 that the purse must hold for tonight's bill: rent, instalment and food, less the family's wages of today. */
  static getBillTonight(): number {
    return Math.max(0, FamilyLine.balanceTonight());
  }
  private static hasBillTonight(): boolean {
    const bPaid = FamilyLine.getLastFinishBillDay() === game.mgrGameTimer.getCurDayIndex();
    return !bPaid && FamilyLine.record.parentsPhase === parents_phase.rent_house && !game.mgrCataclysm2.hasAgreedToFlood();
  }
  /** 元 that tonight's bill comes to; below 0 if the family brings home more than it owes. */
  private static balanceTonight(): number {
    if (!FamilyLine.hasBillTonight()) return 0;
    FamilyLine.generateTodaySalary();
    const { mgrHouseBuy } = game;
    const due = (mgrHouseBuy.isHaveCanUseHouse() ? 0 : RENT) + (FamilyLine.isInstalmentDue() ? mgrHouseBuy.getLoanDue()!.periodPrice : 0);
    if (!FamilyLine.isFamilyInTown() || FamilyLine.getParentsEnterPassDay() === 0) return due;
    const food = FOOD.fa + FOOD.ma + (mgrHouseBuy.isSisterComed() ? FOOD.sister : 0);
    const wages = (['fa', 'ma'] as const).map((who) => {
      const { salary, extra } = FamilyLine.salaryOf(who);
      return FamilyLine.works(who) ? salary + extra : FamilyLine.getFieldPay(who);
    });
    return due + food - wages[0]! - wages[1]!;
  }
  private static isInstalmentDue(): boolean {
    const loan = game.mgrHouseBuy.getLoanDue();
    return loan !== undefined && !loan.sellDayIndex && loan.nextRepayDayIndex <= game.mgrGameTimer.getCurDayIndex();
  }
  /**
   * 元 that the purse lacks for tonight's rent. A purse below 0 can lack some even if the family earns the rent. Always 0 on the day of an instalment,
   * because a player who can't pay the instalment loses the house, and not the night. `spent`: 元 that the player would spend before.
   */
  static getMissingForRent(spent = 0): number {
    const { mgrBag, mgrFarmWorker, mgrHouseBuy } = game;
    if (!FamilyLine.hasBillTonight() || mgrHouseBuy.isHaveCanUseHouse() || FamilyLine.isInstalmentDue()) return 0;
    return Math.max(0, Math.ceil(FamilyLine.balanceTonight() + mgrFarmWorker.getTotalWages() - mgrBag.gold + spent));
  }
  static getLastFinishBillDay(): number {
    return FamilyLine.record.lastFinishedBillDay;
  }
  static finishBill(): void {
    FamilyLine.record.lastFinishedBillDay = game.mgrGameTimer.getCurDayIndex();
    FamilyLine.saveRecord();
  }

  // ——— nights

  /** Draws tonight's event: 0 for none, 1 for a small one, 2 for a big one. Each quiet night makes an event more likely. */
  static getTriggerEventType(): 0 | 1 | 2 {
    const { record, baseConfig } = FamilyLine;
    const bHappens = randomFloat(0, 1) < record.smallEventRatio;
    const bBig = bHappens && record.smallEventCount >= baseConfig.bigEventNeedCount;
    record.smallEventRatio = bHappens ? baseConfig.eventInitRatio : record.smallEventRatio + baseConfig.eventAddRatio;
    if (bHappens) record.smallEventCount = bBig ? 0 : record.smallEventCount + 1;
    FamilyLine.saveRecord();
    return bBig ? 2 : bHappens ? 1 : 0;
  }
  /** Called when a parent gets hurt: they work no overtime, and lose strength. */
  static parentsFall(fallType: number | undefined): void {
    const who = PARENTS[fallType as keyof typeof PARENTS];
    if (!who) return;
    const { record } = FamilyLine;
    record[`${who}WorkInfo`].bOvertime = false;
    record[`${who}Power`] = Math.max(0, record[`${who}Power`] - FALL_COSTS);
    FamilyLine.saveRecord();
  }
}
