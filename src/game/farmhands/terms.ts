import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when this one works for the player, on a field or not. */
  FARMHAND: (workerId = '0') => (game.mgrFarmWorker.getWorkerByWorkerId(Number(workerId)) ? 1 : 0),
  /** How many of them have a place on a field. */
  FARMHANDSATWORK: () => Object.values(game.mgrFarmWorker.getAllWorkers()).filter(({ hireFields }) => hireFields.length > 0).length,
  /** The number in town of whoever watches over them; 0 for nobody. */
  FARMWARDEN: () => game.mgrFarmWorker.getCurWarden()?.id ?? 0,
  /** How many can still be found. */
  FARMHANDSTOCOME: () => game.mgrFarmWorker.getWorkersToCome().length,
  /** Draws since the last full round of so many. */
  FARMHANDDRAWS: (round = '1') => game.mgrFarmWorker.getDrawCount() % Number(round),
};
