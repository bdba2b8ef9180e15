import type { Terms } from '@/world/condition/EXPRESSION';
import { father, mother } from '@/world/home/family';
import type { HomeDialog } from '@/world/home/HomeDialog';
import { isOut } from '@/world/home/HouseBrowsingRole';
import { household } from '@/world/home/household';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { DialogBase } from '@/zvframework/view/DialogBase';

const has = (type: number): boolean => game.mgrHouseBuy.isHaveHouseType(type, true);

/** `SOME_DAY`: the highest value of DEBTDAYS while there is a debt. `NEVER`: the value without one. */
const [SOME_DAY, NEVER] = [90, 999] as const;

/** Returns the player's debts, without small bills such as that for a school trip. */
const feared = () => game.mgrTask.getDebts().filter(({ title }) => title === undefined);

/** Returns the furniture of the home that the player is in. */
const things = (): HomeDialog['allFurnitures'] => {
  const { vHouseBrowsingDialog, vRentingHouseDialog, vHouseNewBrowsingDialog } = DialogBase.CUR_VIEWS;
  return ((vHouseBrowsingDialog ?? vRentingHouseDialog ?? vHouseNewBrowsingDialog) as HomeDialog | undefined)?.allFurnitures ?? [];
};

export const terms: Terms = {
  /** Pieces of furniture in the home that the player is in: THINGS(table), THINGS(seat), or by the name of the picture: THINGS(fan). */
  THINGS: (kind = '') =>
    things().filter(({ row, bSeat }) => (kind === 'table' ? row.bTable : kind === 'seat' ? bSeat : row.prefabFront.endsWith(`/${kind}`))).length,
  /** 1 in the evening until the player has eaten at home. */
  SUPPER: () => Number(game.mgrAtHome.isSupperTime()),
  /** NOODLES and POT: 1 while noodles, or the family's usual dish, are on the table. */
  NOODLES: () => Number(game.mgrAtHome.isOnTable('noodle-soup')),
  POT: () => Number(game.mgrAtHome.isOnTable('pot-of-food')),
  /** Days since the player last treated everybody at home to a big fish: 0 tonight. */
  FISHDAYS: () => game.mgrAtHome.getDaysSinceFeast(),
  /** 1 while the player has a debt or a bill to pay, a loan for a house, or less than 0 元. */
  OWES: () => Number(game.mgrTask.getDebts().length > 0 || Boolean(game.mgrHouseBuy.getInInstallmentHouseInfo()) || game.mgrBag.gold < 0),
  /** Days until the next debt is called in: 0 tonight, at most 90 while there is one, 999 without one. */
  DEBTDAYS: () => {
    const [next] = feared();
    return next ? clamp(next.day - game.mgrGameTimer.getCurDayIndex(), 0, SOME_DAY) : NEVER;
  },
  /** Days until the next instalment for a house; 999 without one, as after the flood. */
  LOANDAYS: () => {
    const loan = game.mgrHouseBuy.getLoanDue();
    return loan && !loan.sellDayIndex ? Math.max(0, loan.nextRepayDayIndex - game.mgrGameTimer.getCurDayIndex()) : NEVER;
  },
  /** FAWORKED and MAWORKED: 1 when the father, or the mother, works today. */
  FAWORKED: () => Number(game.mgrHouseBuy.isFaWorkToday()),
  MAWORKED: () => Number(game.mgrHouseBuy.isMaWorkToday()),
  /** 1 while father is not at home. */
  FAOUT: () => Number(isOut(father.hours())),
  /** 1 when father comes home only at night. */
  FALATE: () => Number(household.todayOf('NPCFather') === 'overtime'),
  /** Parents who are at work or on errands at this hour. A parent whom the player is to meet in town counts as free. */
  PARENTSOUT: () => [father, mother].filter(({ day }) => isOut(day())).length,
  /** Family members without a bed in their own house. */
  BEDSMISSING: () => game.mgrHouseDecoration.getMissingBeds()?.missing ?? 0,
  /** 1 when the player can live in a house of that type, or in any house when none is named. */
  OWNHOUSE: (type = '0') => Number(Number(type) ? has(Number(type)) : Object.values(house_type).some(has)),
};
