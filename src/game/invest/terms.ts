import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when the investment app is on the phone. */
  PARTNERS: () => Number(game.mgrInvest.isUnlocked()),
  /** 1 while the player has a shop. */
  OWNSHOP: () => Number(game.mgrInvest.isSetUp()),
};
