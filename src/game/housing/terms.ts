import type { Terms } from '@/world/condition/EXPRESSION';
import { parents_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { isBoughtBackToday } from './letHouse';

const ON_HILL = 3;

export const terms: Terms = {
  /** 1 while the keys of a house of that type are being made, or are ready. */
  HOUSEKEYS: (type = '0') => Number(game.mgrHouseBuy.isWaiting(Number(type))),
  /** 0 while a house is his whose keys are still being made. */
  KEYSMADE: () => Number([1, 2, 3].every((type) => !game.mgrHouseBuy.isWaiting(type) || game.mgrHouseBuy.mayTakeHouse(type))),
  /** 1 with a house in instalments; 2 when the bank has confiscated it. */
  HOUSELOAN: () => {
    const loan = game.mgrHouseBuy.getInInstallmentHouseInfo();
    return loan ? (loan.sellDayIndex ? 2 : 1) : 0;
  },
  /** 1 after winning a flat in 清水园, until it is bought. */
  HOUSEDRAWN: () => Number(game.mgrHouseBuy.getLotteryInfo()?.bTake ?? false),
  /** Where the family is: 0 at home, 1 on its way, 2 here, 3 on the hill, safe from the water. */
  FAMILY: () => {
    const phase = game.mgrHouseBuy.getParentsPhase();
    return phase === parents_phase.rent_house && !game.mgrHouseBuy.isFamilyInTown() ? ON_HILL : phase;
  },
  /** 1 on the day on which the sister has bought back the parents' house, and in the night after it. */
  BOUGHTBACK: () => Number(isBoughtBackToday()),
  /** 1 while it isn't hers yet and there is something new to see there. */
  OLDHOUSE: () => Number(game.mgrOldHouse.hasNewSight()),
  /** How often she has been there meanwhile, and what 马村长 has to tell of it today (`content/goods/oldHouse`). */
  OLDHOUSEVISITS: () => game.mgrOldHouse.visits,
  OLDHOUSENEWS: () => game.mgrOldHouse.getNews(),
  /** 1 when 小禾 has arrived. */
  SISTER: () => Number(game.mgrHouseBuy.isSisterComed()),
};
