import type { Terms } from '@/world/condition/EXPRESSION';
import { parents_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

const ON_HILL = 3;

export const terms: Terms = {
  /** 1 while keys of such a house are being made, or lie ready. */
  HOUSEKEYS: (type = '0') => Number(game.mgrHouseBuy.isWaiting(Number(type))),
  /** 1 with a house that is not paid for; 2 when the bank has taken it away. */
  HOUSELOAN: () => {
    const loan = game.mgrHouseBuy.getInInstallmentHouseInfo();
    return loan ? (loan.sellDayIndex ? 2 : 1) : 0;
  },
  /** 1 for who has drawn a flat in 清水园 and not bought it yet. */
  HOUSEDRAWN: () => Number(game.mgrHouseBuy.getLotteryInfo()?.bTake ?? false),
  /** Where the family is: 0 at home, 1 on its way, 2 here, 3 on the hill, out of the water's reach. */
  FAMILY: () => {
    const phase = game.mgrHouseBuy.getParentsPhase();
    return phase === parents_phase.rent_house && game.mgrCataclysm.isParentsLeave() ? ON_HILL : phase;
  },
  /** 1 when 小禾 has come after them. */
  SISTER: () => Number(game.mgrHouseBuy.isSisterComed()),
};
