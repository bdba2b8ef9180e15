import type { Terms } from '@/world/condition/EXPRESSION';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

const has = (type: number): boolean => game.mgrHouseBuy.isHaveHouseType(type, true);

/** No debt is as far away as this. */
const NEVER = 999;

export const terms: Terms = {
  /** Days until somebody calls for money: 0 tonight, a great many when nobody will. */
  DEBTDAYS: () => {
    const [next] = game.mgrTask.getDebts();
    return next ? Math.max(0, next.day - game.mgrGameTimer.getCurDayIndex()) : NEVER;
  },
  /** 1 when father, or mother, has gone to work today. */
  FAWORKED: () => Number(game.mgrHouseBuy.isFaWorkToday()),
  MAWORKED: () => Number(game.mgrHouseBuy.isMaWorkToday()),
  /** How many of the family sleep on the floor of their own house. */
  BEDSMISSING: () => game.mgrHouseDecoration.getMissingBeds().missing,
  /** 1 when the player can live in a house of that type, or in any when none is named. */
  OWNHOUSE: (type = '0') => Number(Number(type) ? has(Number(type)) : Object.values(house_type).some(has)),
};
