import type { Terms } from '@/world/condition/EXPRESSION';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

const has = (type: number): boolean => game.mgrHouseBuy.isHaveHouseType(type, true);

export const terms: Terms = {
  /** How many of the family sleep on the floor of their own house. */
  BEDSMISSING: () => game.mgrHouseDecoration.getMissingBeds().missing,
  /** 1 when the player can live in a house of that type, or in any when none is named. */
  OWNHOUSE: (type = '0') => Number(Number(type) ? has(Number(type)) : Object.values(house_type).some(has)),
};
