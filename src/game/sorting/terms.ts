import type { Terms } from '@/world/condition/EXPRESSION';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 after passing the test for sorters. */
  SORTER: () => Number(game.mgrJob.isJobUnlocked(E_JOB_ID.diversion)),
};
