import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 while the New Year festival is on and the player has been told about it. */
  NEWYEAR: () => Number(game.mgrNewYear2024.isOpen()),
  /** 1 while the festival's street is open. */
  YEARSTREET: () => Number(game.mgrNewYear2024.isStreetOpen()),
  /** 1 if the player's dragon lantern is lit. */
  DRAGONLIGHT: () => Number(game.mgrNewYear2024.isOpenedDragonLight()),
  /** 1 while a show of the gala waits for the player. */
  GALA: () => Number(game.mgrNewYear2024.isServerScoreFull() && game.mgrNewYear2024.getGalaTimeConfig() !== null),
  /** 1 if the present time lies within this row of `year2024_task_time_db`. */
  YEARTIME: (timeId = '') => Number(game.mgrNewYear2024.isYear2024TaskCanUnlock(timeId)),
};
