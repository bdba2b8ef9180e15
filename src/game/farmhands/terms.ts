import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 if this worker has joined the player, with or without a field. */
  FARMHAND: (workerId = '0') => (game.mgrFarmWorker.getWorkerByWorkerId(Number(workerId)) ? 1 : 0),
  /** How many workers have a place on a field. */
  FARMHANDSATWORK: () => Object.values(game.mgrFarmWorker.getAllWorkers()).filter(({ hireFields }) => hireFields.length > 0).length,
  /** NPC id of the hired warden; 0 for none. */
  FARMWARDEN: () => game.mgrFarmWorker.getCurWarden()?.id ?? 0,
  /** How many workers a draw can still bring. */
  FARMHANDSTOCOME: () => game.mgrFarmWorker.getWorkersToCome().length,
  /** Draws since the last full round of `round` draws. */
  FARMHANDDRAWS: (round = '1') => game.mgrFarmWorker.getDrawCount() % Number(round),
};
