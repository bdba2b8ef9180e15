import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 for whoever has men of his own: he carries nothing himself any more. */
  LEADS: () => Number(game.mgrContracter.hasLed()),
  /** What one of the contractor's men thinks of him, 0 to 999; −1 for a man who does not work for him. */
  LOYAL: (workerId = '0') => game.mgrContracter.getWorkerInfo(workerId)?.favorability ?? -1,
  /** 1 when he has had enough and left. */
  GONE: (workerId = '0') => (game.mgrContracter.isWorkerGone(workerId) ? 1 : 0),
  /** 1 while he lies ill in the dormitory. */
  SICK: (workerId = '0') => (game.mgrContracter.isWorkerSick(workerId) ? 1 : 0),
};
