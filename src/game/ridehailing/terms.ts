import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** The player's progress with 小滴: 1 after the start of the trial, 2 when they may drive, else 0. */
  DIDI: () => (game.mgrDiDi.isFinishTest() ? 2 : Number(game.mgrDiDi.isDiDiUnlocked())),
};
