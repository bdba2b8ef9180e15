import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 with the app of partners on the phone. */
  PARTNERS: () => Number(game.mgrInvest.isUnlocked()),
  /** 1 with a shop of one's own. */
  OWNSHOP: () => Number(game.mgrInvest.isSetUp()),
};
