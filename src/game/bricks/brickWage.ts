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
/** The title with which that ends, and the baskets that have to be filled for it. */
const [LEARNED, FEW_BASKETS] = [3, 3];
/** Least pay of everybody's full shifts when the whole town waits for bricks. */
const FLOOD_PAY = 100;
/** The basket of what is paid though nothing hung on a hook. */
export const NO_BASKET = 0;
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

function leastPay(): number {
  if (game.mgrCataclysm2.isAterCataclysm()) return FLOOD_PAY;
  return game.mgrMoveBrick.level < LEARNED ? FIRST_PAY : 0;
}
const isFirstShift = (): boolean => !game.mgrJob.isJobUsed(E_JOB_ID.moveBrick);
/** Least pay of the next shift, for whoever stays to its end; 0 when there is none. */
export const promisedPay = (): number => (isFirstShift() ? FIRST_PAY : leastPay());
/** The least pay of the next shift in words; undefined when there is none. */
export function tellPromise(): string | undefined {
  const pay = promisedPay();
  return pay > 0 ? `${isFirstShift() ? '头一班' : `满${FEW_BASKETS}筐`}保底${pay}元，多劳多得` : undefined;
}
/** Least pay of an hour, in 元. */
export const promisedAnHour = (): number => leastPay() / cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)!.workUseTime;
function promisedFor({ finishOrders, worked = 1 }: BrickShift): number {
  const filled = finishOrders.filter(({ basketId }) => basketId !== NO_BASKET).length;
  return worked === 1 && filled >= FEW_BASKETS ? leastPay() : 0;
}
export function brickWage(shift: BrickShift): Wage {
  const { finishOrders, worked = 1 } = shift;
  const { workUseTime: hours, full, health } = cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)!;
  return new Wage({
    jobId: E_JOB_ID.moveBrick,
    keptBy: 'mgrMoveBrick',
    workId: WORK.bricks,
    earned: finishOrders.reduce((sum, { reward }) => sum + reward, 0),
    least: promisedFor(shift),
    incomeBuff: E_BUFF_TYPE.INCOME_MOVE_BRICK,
    reason: ITEM_REASON_DB_ID.bricks,
    hours: hours * worked,
    full: Math.round(full * worked),
    health: Math.round(health * worked),
    learn: () => game.mgrMoveBrick.setCurExp(game.mgrMoveBrick.getCurExp() + expOf(shift)),
  });
}

/** Home from work: the hours pass, and only now the evening after work begins. */
export function goHome(wage: Wage): void {
  wage.passHours();
  game.mgrMoveBrick.setCurExp(game.mgrMoveBrick.getCurExp());
}
