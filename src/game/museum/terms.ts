import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many kinds of relics stand in the hall. */
  RELICS: () => game.mgrMuseum.getDonatedKindCount(),
  /** How many of one were given away: `RELIC(127001007)`. */
  RELIC: (relicId = '0') => game.mgrMuseum.getDonateRelicCount(Number(relicId)),
  /** He has been through the floor of the hall. */
  FELLDOWN: () => Number(game.mgrMuseum.isShowedHole()),
};
