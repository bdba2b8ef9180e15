import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** Fans of the player's channel. */
  FANS: () => game.mgrOutdoorLive.getFansNum(),
  /** 1 while the player is on air; with `walk`, `stand`, `eat`, `outside` or `work`, 1 while the audience sees that. */
  LIVE: (what = '') => Number(game.mgrOutdoorLive.isSeen(what)),
};
