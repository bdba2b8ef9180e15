/*
 * Supplies the MININGLEVEL term, read from mgrPeachGarden anew at each call.
 */
import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  MININGLEVEL: () => game.mgrPeachGarden.getMiningLevel(),
};
