import { CARRYING } from '#content/goods/townWork';
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { WORK } from '@/world/work/kinds';
import { Wage } from '@/world/work/Wage';
import { E_JOB_ID } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import type { FinishedOrder } from './site/ComBrickGameControllerV2';

/** Least pay of the first shift, and of a learner's full shifts, in 元. */
export const FIRST_PAY = 40;
/** The title with which that ends, the baskets that have to be filled for it, and what each further one adds: so a slow hand sees what it did. */
const [LEARNED, FEW_BASKETS, ONE_MORE] = [3, 3, 2];
/** Least pay of a basket when the whole town waits for bricks. */
const FLOOD_PAY = 10;
/** The kind of brick with which everybody begins. */
const RED = 1;
/** The basket of what is paid though nothing hung on a hook. */
export const NO_BASKET = 0;
/** Whether a basket leaves when its time is over. */
export const isHurried = (basketId: number): boolean => cfg.get_move_brick_basket_db(basketId)?.type === 1;
/** What the strong thing adds to the experience. */
const DAJIXUE_EXP = 1.2;

/** What a shift has come to, as it is kept, counted out and paid. */
export interface BrickShift {
  finishOrders: FinishedOrder[];
  /** The strong thing was taken. */
  bUsedDajixueBuff?: boolean;
  /** The part of it for which he stayed, which is all that it costs him. */
  worked?: number;
}

export const expOf = ({ finishOrders, bUsedDajixueBuff }: BrickShift): number =>
  Math.round(finishOrders.reduce((sum, { exp }) => sum + exp, 0) * (bUsedDajixueBuff ? DAJIXUE_EXP : 1));

const isAfterFlood = (): boolean => game.mgrCataclysm2.isAterCataclysm();
const isFirstShift = (): boolean => !game.mgrJob.isJobUsed(E_JOB_ID.moveBrick);
const filledIn = (orders: readonly FinishedOrder[]): number => orders.filter(({ basketId }) => basketId !== NO_BASKET).length;
/** What a full basket pays whose bricks are worth so much. */
export const basketPay = (worth: number): number => (isAfterFlood() ? Math.max(worth, Math.floor(FLOOD_PAY + worth / 2)) : worth);
/** Least pay of a full shift in which so many baskets were filled. */
const leastPay = (filled: number): number =>
  filled >= FEW_BASKETS && game.mgrMoveBrick.level < LEARNED ? FIRST_PAY + ONE_MORE * (filled - FEW_BASKETS) : 0;
/** Least pay of a shift that has begun so, for whoever stays to its end; 0 when there is none. */
export const promisedPay = (orders: readonly FinishedOrder[]): number => leastPay(Math.max(FEW_BASKETS, filledIn(orders)));
/** How the next shift is paid, in words; undefined when there is nothing to add to its usual pay. A newcomer hears what a brick is worth, and not of the net below him. */
export function tellPromise(): string | undefined {
  const { price1, price2 } = cfg.get_move_brick_brick_db(RED)!;
  if (isAfterFlood()) return `每筐至少${FLOOD_PAY}元，装满就算`;
  if (isFirstShift()) return `一块砖${price1}元，急筐里的${price2}元`;
  return promisedPay([]) > 0 ? `满${FEW_BASKETS}筐${FIRST_PAY}元起，再多一筐添${ONE_MORE}元` : undefined;
}
/** For the bill: for what the foreman adds to the bricks' own money. */
export function tellTopUp(filled: number): string {
  return leastPay(filled) > 0 ? `满${filled}筐，${leastPay(filled)}元起` : `头一班，${FIRST_PAY}元起`;
}
/** 元 that an hour brings whatever the player has learned, to slow and to steady hands, of which the agency `keeps` a part. */
export function promisedAnHour(keeps: number): readonly [least: number, most: number] {
  const least = leastPay(FEW_BASKETS) / cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)!.workUseTime / (1 - keeps);
  return isAfterFlood() ? CARRYING : [least, 1.4 * least];
}

export function brickWage(shift: BrickShift): Wage {
  const { finishOrders, worked = 1 } = shift;
  const { workUseTime: hours, full, health } = cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)!;
  return new Wage({
    jobId: E_JOB_ID.moveBrick,
    keptBy: 'mgrMoveBrick',
    workId: WORK.bricks,
    earned: finishOrders.reduce((sum, { reward }) => sum + reward, 0),
    least: worked === 1 ? leastPay(filledIn(finishOrders)) : 0,
    incomeBuff: E_BUFF_TYPE.INCOME_MOVE_BRICK,
    reason: ITEM_REASON_DB_ID.bricks,
    hours: hours * worked,
    full: Math.round(full * worked),
    health: Math.round(health * worked),
    learn: () => game.mgrMoveBrick.setCurExp(game.mgrMoveBrick.getCurExp() + expOf(shift)),
  });
}

/** Pays a shift, and home from work: `putAway` closes its bill, the hours pass, and only now the evening after work begins. */
export function endShift(wage: Wage, putAway = (): void => {}): void {
  wage.pay();
  putAway();
  wage.passHours();
  game.mgrMoveBrick.setCurExp(game.mgrMoveBrick.getCurExp());
}
