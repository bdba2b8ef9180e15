import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** `FANOF(1)`: the player's level as a fan of this anchor. */
  FANOF: (anchorId = '0') => game.mgrLiveStreaming.allAnchorInfor[Number(anchorId)]?.level ?? 0,
};
