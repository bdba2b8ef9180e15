import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How far somebody is with 小滴: 1 he has tried, 2 he may drive. */
  DIDI: () => (game.mgrDiDi.isFinishTest() ? 2 : Number(game.mgrDiDi.isDiDiUnlocked())),
};
