import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { WORK } from '@/world/work/kinds';
import { CLUMSY } from '@/world/work/tellHour';
import { endWork } from '@/world/work/Wage';
import { Const, E_JOB_ID } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';

/** What a shift has come to. The guests have paid already, table by table; the house pays the rest of the bill. */
export interface Served {
  allSeviceOver: number;
  /** 元 */
  allReward: number;
  allExp: number;
  /** 元 of it that tools have added, by their rows. */
  tips: Record<number, number>;
  /** How much of the shift was worked, 0 to 1. */
  part: number;
}

const raisedToday = (earned: number): number => game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_ALL, earned);
const rounded = (wage: number, part: number): number => (part === 1 || wage >= 20 ? Math.ceil(exact(wage)) : wage);
/** What the guests have brought: the house adds what good days are worth in every work, and rounds it up for whoever stays to the end. */
export const wageOf = ({ allReward, part }: Pick<Served, 'allReward' | 'part'>): number =>
  rounded(game.mgrGameVip.calcValue('INCOME', raisedToday(allReward)), part);
/** What of it his title, his tools and good days have added, in words. */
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

/** Whoever has served so many tables and stays to the end never has less for it than the door says. */
const STEADY = 3;
/** What he has for it at least. */
export const leastOfShift = (): number => Math.ceil(exact(game.mgrOptions.hourOfTrade(E_JOB_ID.waiter)[0] * tollOf(1).hours));
/**
 * What the house adds for that: the less, the more the guests have paid, and nothing for usual hands, so that each table still brings something. With fewer
 * tables it is a part of that, as for one also where none was served to the end; of a first shift one table less is expected.
 */
export function topUpOf(served: Served): number {
  const { allSeviceOver, allReward, part } = served;
  if (part < 1 || allReward <= 0) return 0;
  const tables = Math.max(1, allSeviceOver) + Number(game.mgrPlate.getCurExp() === 0);
  return Math.max(0, Math.ceil(exact(leastOfShift() * Math.min(1, tables / STEADY) - CLUMSY * wageOf(served))));
}
/** 元 from the house for whoever serves more tables than in any shift before. */
export const BEATEN = 5;
export const tipOf = ({ allSeviceOver }: Pick<Served, 'allSeviceOver'>): number =>
  game.mgrPlate.most > 0 && allSeviceOver > game.mgrPlate.most ? BEATEN : 0;
/** What the bill says. */
export const billOf = (served: Served): number => wageOf(served) + topUpOf(served) + tipOf(served);

/** What so much of a shift takes: hours to the five minutes, and whole numbers of the body. */
export function tollOf(part: number): { hours: number; full: number; health: number } {
  const { workUseTime, full, health } = cfg.get_plate_titlte_db(game.mgrPlate.level)!;
  const whole = (change: number) => Math.round(change * part) || 0;
  return { hours: Math.ceil(exact(12 * workUseTime * part)) / 12, full: whole(full), health: whole(health) };
}

/** Ends a shift that was paid: he has learned, is tired, and time has passed. Leaving before that, he has only looked in. */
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
  // Last: it may end the day, and with it every open view.
  game.mgrShift.passHours();
}
