import type { Terms } from '@/world/condition/EXPRESSION';
import { parents_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { isBoughtBackToday } from './letHouse';

const ON_HILL = 3;

export const terms: Terms = {
  /** 1 while the keys of a house of that type are being made, or are ready. */
  HOUSEKEYS: (type = '0') => Number(game.mgrHouseBuy.isWaiting(Number(type))),
  /** 0 while the keys of a house that the player has bought are still being made. */
  KEYSMADE: () => Number([1, 2, 3].every((type) => !game.mgrHouseBuy.isWaiting(type) || game.mgrHouseBuy.mayTakeHouse(type))),
  /** 1 with a house in instalments; 2 when the bank has confiscated it. */
  HOUSELOAN: () => {
    const loan = game.mgrHouseBuy.getInInstallmentHouseInfo();
    return loan ? (loan.sellDayIndex ? 2 : 1) : 0;
  },
  /** 1 after winning a flat in 清水园, until it is bought. */
  HOUSEDRAWN: () => Number(game.mgrHouseBuy.getLotteryInfo()?.bTake ?? false),
  /** Where the family is: 0 in the village, 1 on its way, 2 in town, 3 on the hill because of the flood. */
  FAMILY: () => {
    const phase = game.mgrHouseBuy.getParentsPhase();
    return phase === parents_phase.rent_house && !game.mgrHouseBuy.isFamilyInTown() ? ON_HILL : phase;
  },
  /** 1 on the day on which the sister has bought back the parents' house, and in the night after it. */
  BOUGHTBACK: () => Number(isBoughtBackToday()),
  /** 1 while there is something new to see at the parents' old house, which the sister hasn't bought yet. */
  OLDHOUSE: () => Number(game.mgrOldHouse.hasNewSight()),
  /** The sister's visits to the old house. OLDHOUSENEWS: id of what 马村长 has to tell about it today (`content/goods/oldHouse`), 0 for nothing. */
  OLDHOUSEVISITS: () => game.mgrOldHouse.visits,
  OLDHOUSENEWS: () => game.mgrOldHouse.getNews(),
  /** 1 when 小禾 has arrived. */
  SISTER: () => Number(game.mgrHouseBuy.isSisterComed()),
};
