import type { Terms } from '@/world/condition/EXPRESSION';
import type { HomeDialog } from '@/world/home/HomeDialog';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';

const has = (type: number): boolean => game.mgrHouseBuy.isHaveHouseType(type, true);

/** No debt is as far away as this. */
const NEVER = 999;

/** What stands round the player in a house, or in the family's flat. */
const things = (): HomeDialog['allFurnitures'] => {
  const { vHouseBrowsingDialog, vRentingHouseDialog } = DialogBase.CUR_VIEWS;
  return ((vHouseBrowsingDialog ?? vRentingHouseDialog) as HomeDialog | undefined)?.allFurnitures ?? [];
};

export const terms: Terms = {
  /** How many such things stand where he is at home: tables, seats, or one piece by the name of its picture: THINGS(table), THINGS(fan). */
  THINGS: (kind = '') =>
    things().filter(({ row, bSeat }) => (kind === 'table' ? row.bTable : kind === 'seat' ? bSeat : row.prefabFront.endsWith(`/${kind}`))).length,
  /** 1 in the evening until he has eaten at home. */
  SUPPER: () => Number(game.mgrAtHome.isSupperTime()),
  /** 1 while noodles stand on the table, or what the family usually cooks. */
  NOODLES: () => Number(game.mgrAtHome.isOnTable('noodle-soup')),
  POT: () => Number(game.mgrAtHome.isOnTable('pot-of-food')),
  /** 1 while he owes anything to anybody: to who will call, to the bank for a house, or more than he has. */
  OWES: () => Number(game.mgrTask.getDebts().length > 0 || Boolean(game.mgrHouseBuy.getInInstallmentHouseInfo()) || game.mgrBag.gold < 0),
  /** Days until somebody calls for money: 0 tonight, a great many when nobody will. */
  DEBTDAYS: () => {
    const [next] = game.mgrTask.getDebts();
    return next ? Math.max(0, next.day - game.mgrGameTimer.getCurDayIndex()) : NEVER;
  },
  /** Days until the next instalment for a house; a great many without one. */
  LOANDAYS: () => {
    const loan = game.mgrHouseBuy.getInInstallmentHouseInfo();
    return loan && !loan.sellDayIndex ? Math.max(0, loan.nextRepayDayIndex - game.mgrGameTimer.getCurDayIndex()) : NEVER;
  },
  /** 1 when father, or mother, has gone to work today. */
  FAWORKED: () => Number(game.mgrHouseBuy.isFaWorkToday()),
  MAWORKED: () => Number(game.mgrHouseBuy.isMaWorkToday()),
  /** How many of the family sleep on the floor of their own house. */
  BEDSMISSING: () => game.mgrHouseDecoration.getMissingBeds().missing,
  /** 1 when the player can live in a house of that type, or in any when none is named. */
  OWNHOUSE: (type = '0') => Number(Number(type) ? has(Number(type)) : Object.values(house_type).some(has)),
};
