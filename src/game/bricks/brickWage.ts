import { CARRYING } from '#content/goods/townWork';
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { WORK } from '@/world/work/kinds';
import { partOf } from '@/world/work/toll';
import { Wage } from '@/world/work/Wage';
import { E_JOB_ID } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import type { FinishedOrder } from './site/ComBrickGameControllerV2';

/** Minimum pay of the first shift, in 元. */
export const FIRST_PAY = 40;
/** 元 that the foreman adds if the player has filled a basket and stays to the end. */
export const TEA_MONEY = 10;
/** Minimum pay of a basket after the flood, in 元, because the whole town needs bricks. */
const FLOOD_PAY = 10;
/** `basketId` of money that no basket brought: what is missing to `FIRST_PAY`, and `TEA_MONEY`. */
export const [TOP_UP, TEA] = [0, -1] as const;
export const filledIn = (orders: readonly FinishedOrder[]): FinishedOrder[] => orders.filter(({ basketId }) => basketId > 0);
export const sumOf = (orders: readonly FinishedOrder[]): number => orders.reduce((sum, { reward }) => sum + reward, 0);
/** Whether the basket is a hurried one, which leaves when its time is over. */
export const isHurried = (basketId: number): boolean => cfg.get_move_brick_basket_db(basketId)?.type === 1;
/** Experience factor of a shift in which the player took the strong tool (打鸡血). */
const DAJIXUE_EXP = 1.2;

/** The results of a shift, as they are stored, shown and paid. */
export interface BrickShift {
  finishOrders: FinishedOrder[];
  /** Whether the strong tool (打鸡血) was taken. */
  bUsedDajixueBuff?: boolean;
  /** The part of the shift that the player worked, 0 to 1. Only this part costs time, fullness and health. */
  worked?: number;
  /** Whether the player has watched a video that doubles the pay. */
  bDoubled?: boolean;
}

export const expOf = ({ finishOrders, bUsedDajixueBuff }: BrickShift): number =>
  Math.round(finishOrders.reduce((sum, { exp }) => sum + exp, 0) * (bUsedDajixueBuff ? DAJIXUE_EXP : 1));

const isAfterFlood = (): boolean => game.mgrCataclysm2.isAterCataclysm();
/** Returns what a full basket pays. `worth`: 元 for its bricks. */
export const basketPay = (worth: number): number => (isAfterFlood() ? Math.max(worth, Math.floor(FLOOD_PAY + 0.7 * worth)) : worth);
/** Returns in words how a shift is paid. */
export const tellPay = (): string =>
  `${isAfterFlood() ? `每篮至少${FLOOD_PAY}元，装满就算` : '无基础工资, 多劳多得'}\n装满一篮、干到收工，再添${TEA_MONEY}元茶水钱`;
/** Returns 元 per hour with tea money, for slow and for steady players. `least`, `most`: 元 per hour that their bricks bring. */
export function hourWithTea([least, most]: readonly [number, number]): readonly [least: number, most: number] {
  const tea = TEA_MONEY / cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)!.workUseTime;
  return isAfterFlood() ? CARRYING : [least + tea, most + tea];
}

export function brickWage(shift: BrickShift): Wage {
  const { finishOrders, worked = 1 } = shift;
  const { workUseTime: hours, full, health } = cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)!;
  return new Wage({
    jobId: E_JOB_ID.moveBrick,
    keptBy: 'mgrMoveBrick',
    workId: WORK.bricks,
    earned: sumOf(finishOrders),
    incomeBuff: E_BUFF_TYPE.INCOME_MOVE_BRICK,
    reason: ITEM_REASON_DB_ID.bricks,
    ...partOf({ hours, full, health }, worked),
    learn: () => game.mgrMoveBrick.setCurExp(game.mgrMoveBrick.getCurExp() + expOf(shift)),
  });
}

/** Pays a shift and ends it. `putAway` closes the wage dialog before the hours of the shift pass, because the evening account may open then. */
export function endShift(wage: Wage, putAway = (): void => {}): void {
  wage.pay();
  putAway();
  wage.passHours();
  game.mgrMoveBrick.setCurExp(game.mgrMoveBrick.getCurExp());
}
