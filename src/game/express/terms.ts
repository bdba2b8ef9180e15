import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Shifts at the parcel station so far. */
  STATION: () => game.mgrExpress.getPlayCount(),
};
