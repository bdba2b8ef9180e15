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

/** Least pay of the first shift, in 元. */
export const FIRST_PAY = 40;
/** What the foreman adds to the bricks' own money for whoever has filled a basket and stays to the end, in 元. */
export const TEA_MONEY = 10;
/** Least pay of a basket when the whole town waits for bricks. */
const FLOOD_PAY = 10;
/** In place of a basket, for money that no bricks have brought: up to the least pay of the first shift, and for tea. */
export const [TOP_UP, TEA] = [0, -1] as const;
export const filledIn = (orders: readonly FinishedOrder[]): FinishedOrder[] => orders.filter(({ basketId }) => basketId > 0);
export const sumOf = (orders: readonly FinishedOrder[]): number => orders.reduce((sum, { reward }) => sum + reward, 0);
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
  /** The boss was in the mood for it. */
  bDoubled?: boolean;
}

export const expOf = ({ finishOrders, bUsedDajixueBuff }: BrickShift): number =>
  Math.round(finishOrders.reduce((sum, { exp }) => sum + exp, 0) * (bUsedDajixueBuff ? DAJIXUE_EXP : 1));

const isAfterFlood = (): boolean => game.mgrCataclysm2.isAterCataclysm();
/** What a full basket pays whose bricks are worth so much. */
export const basketPay = (worth: number): number => (isAfterFlood() ? Math.max(worth, Math.floor(FLOOD_PAY + 0.7 * worth)) : worth);
/** How a shift is paid, in words. */
export const tellPay = (): string =>
  `${isAfterFlood() ? `每篮至少${FLOOD_PAY}元，装满就算` : '无基础工资, 多劳多得'}\n装满一篮、干到收工，再添${TEA_MONEY}元茶水钱`;
/** 元 that an hour brings to slow and to steady hands whose bricks alone bring so much. */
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

/** Pays a shift, and home from work: `putAway` closes its bill, the hours pass, and only now the evening after work begins. */
export function endShift(wage: Wage, putAway = (): void => {}): void {
  wage.pay();
  putAway();
  wage.passHours();
  game.mgrMoveBrick.setCurExp(game.mgrMoveBrick.getCurExp());
}
