import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Number of kinds of relics that the player has donated. */
  RELICS: () => game.mgrMuseum.getDonatedKindCount(),
  /** Number of donated relics of one kind: `RELIC(127001007)`. */
  RELIC: (relicId = '0') => game.mgrMuseum.getDonateRelicCount(Number(relicId)),
  /** 1 if the player has fallen through the floor of the hall, else 0. */
  FELLDOWN: () => Number(game.mgrMuseum.isShowedHole()),
};
