import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 if the player has led a crew at least once. */
  LEADS: () => Number(game.mgrContracter.hasLed()),
  /** Loyalty of a worker, 0 to 999; −1 if they don't work for the player. */
  LOYAL: (workerId = '0') => game.mgrContracter.getWorkerInfo(workerId)?.favorability ?? -1,
  /** 1 if the worker has left because of low loyalty. */
  GONE: (workerId = '0') => (game.mgrContracter.isWorkerGone(workerId) ? 1 : 0),
  /** 1 while the worker lies ill in the dormitory. */
  SICK: (workerId = '0') => (game.mgrContracter.isWorkerSick(workerId) ? 1 : 0),
};
