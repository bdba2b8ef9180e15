import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many follow the player's own channel. */
  FANS: () => game.mgrOutdoorLive.getFansNum(),
  /** 1 while he is on air; with `walk`, `stand`, `eat`, `outside` or `work`, 1 while that is to be seen. */
  LIVE: (what = '') => Number(game.mgrOutdoorLive.isSeen(what)),
};
