import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 for who has something to put up in the park. */
  PARKITEM: () => Number(game.mgrParkDecoration.isHaveParkItem()),
  /** 1 while the town asks for a clean park. */
  PARKLITTER: () => Number(game.mgrParkGarbage.isCleaningTime()),
};
