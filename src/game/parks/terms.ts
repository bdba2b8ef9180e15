import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 while the player has a decoration for the park. */
  PARKITEM: () => Number(game.mgrParkDecoration.isHaveParkItem()),
  /** 1 while the town asks for a clean park. */
  PARKLITTER: () => Number(game.mgrParkGarbage.isCleaningTime()),
  /** 1 once the money tree stands by the river; there is only one. */
  MONEYTREE: () => Number(game.mgrMoneyTree.isPlantedMoneyTree()),
};
