import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { WORK } from '@/world/work/kinds';
import { CLUMSY } from '@/world/work/tellHour';
import { endWork } from '@/world/work/Wage';
import { Const, E_JOB_ID } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';

/** The result of a shift. Guests pay at their tables, and the restaurant pays the rest at the end. */
export interface Served {
  allSeviceOver: number;
  /** 元 that guests have paid. */
  allReward: number;
  allExp: number;
  /** The part of `allReward` that each tool has added, by the tool's id. */
  tips: Record<number, number>;
  /** Share of the shift that was worked, 0 to 1. */
  part: number;
}

const raisedToday = (earned: number): number => game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_ALL, earned);
const rounded = (wage: number, part: number): number => (part === 1 || wage >= 20 ? Math.ceil(exact(wage)) : wage);
/** Returns what guests have paid, with the bonus of good days. It is rounded up if the player stays to the end. */
export const wageOf = ({ allReward, part }: Pick<Served, 'allReward' | 'part'>): number =>
  rounded(game.mgrGameVip.calcValue('INCOME', raisedToday(allReward)), part);
/** Tells how much of the wage came from the title, from tools and from good days. */
export function tellBonus(served: Served): string {
  const { allReward, part, tips } = served;
  const tools = Object.entries(tips).map(([id, gold]) => [cfg.get_plate_buff_db(Number(id))!.name, gold] as const);
  const plain = tools.reduce((rest, [, gold]) => rest - gold, allReward);
  const { name, pays } = cfg.get_plate_titlte_db(game.mgrPlate.level)!;
  return ([[name, plain * (1 - 1 / pays)], ...tools, ['好日子', wageOf(served) - rounded(allReward, part)]] as const)
    .filter(([, gold]) => gold >= 0.5)
    .map(([what, gold]) => `${what}+${Math.round(gold)}`)
    .join(' ');
}

/** Tables that the player must serve in a whole shift to get the least pay that the job promises. */
const TABLES_FOR_LEAST_PAY = 3;
/** Returns the least pay that the job promises for a whole shift. */
export const leastOfShift = (): number => Math.ceil(exact(game.mgrOptions.hourOfTrade(E_JOB_ID.waiter)[0] * tollOf(1).hours));
/**
 * Returns what the restaurant adds, so that the player gets the least pay. The sum falls more slowly than payments of guests rise, so that each table
 * still brings something. With fewer tables than `TABLES_FOR_LEAST_PAY` only a part of the least pay is reached; a first shift counts as one table
 * more.
 */
export function topUpOf(served: Served): number {
  const { allSeviceOver, allReward, part } = served;
  if (part < 1 || allReward <= 0) return 0;
  const tables = Math.max(1, allSeviceOver) + Number(game.mgrPlate.getCurExp() === 0);
  return Math.max(0, Math.ceil(exact(leastOfShift() * Math.min(1, tables / TABLES_FOR_LEAST_PAY) - CLUMSY * wageOf(served))));
}
/** 元 that the restaurant adds if the player serves more tables than in any shift before. */
export const BEATEN = 5;
export const tipOf = ({ allSeviceOver }: Pick<Served, 'allSeviceOver'>): number =>
  game.mgrPlate.most > 0 && allSeviceOver > game.mgrPlate.most ? BEATEN : 0;
/** Returns the whole pay for a shift. */
export const billOf = (served: Served): number => wageOf(served) + topUpOf(served) + tipOf(served);

/** Returns what a share of a shift takes: hours, rounded up to five minutes, and whole points of fullness and health. */
export function tollOf(part: number): { hours: number; full: number; health: number } {
  const { workUseTime, full, health } = cfg.get_plate_titlte_db(game.mgrPlate.level)!;
  const whole = (change: number) => Math.round(change * part) || 0;
  return { hours: Math.ceil(exact(12 * workUseTime * part)) / 12, full: whole(full), health: whole(health) };
}

/**
 * Ends a shift: pays it, adds experience, and takes hours and strength. If the player leaves before a guest has paid, the shift costs nothing and
 * doesn't count.
 */
export function endShift(served: Served, close = () => {}): void {
  const { allSeviceOver, allReward, allExp, part } = served;
  const jobId = E_JOB_ID.waiter;
  game.mgrShift.close('mgrPlate');
  if (allReward <= 0) {
    game.mgrJob.abandonJob(jobId);
    close();
    return;
  }
  const gold = billOf(served);
  const learn = () => game.mgrPlate.setCurExp(game.mgrPlate.getCurExp() + allExp);
  game.mgrPlate.countShift(allSeviceOver);
  game.mgrJob.setJobUsed(jobId);
  game.mgrGameVip.settlement('INCOME', raisedToday(allReward));
  game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, gold - allReward, PAID_FOR.waiter);
  endWork({ jobId, workId: WORK.waiter, ...tollOf(part), learn, gold });
  close();
  // Comes last, because it may end the day and close all views.
  game.mgrShift.passHours();
}
