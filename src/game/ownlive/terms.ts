import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Fans of the player's channel. */
  FANS: () => game.mgrOutdoorLive.getFansNum(),
  /** 1 while the player streams; with `walk`, `stand`, `eat`, `outside` or `work`: 1 while viewers see the player do that. */
  LIVE: (what = '') => Number(game.mgrOutdoorLive.isSeen(what)),
};
