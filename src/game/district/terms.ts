import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 if the new district is open. */
  DISTRICT: () => Number(game.mgrMapBuild.isOpenNewMap()),
  /** Number of open shops that the player owns in the new district. */
  DISTRICTSHOPS: () => game.mgrMapBuild.countBuilds(),
  /** Number of shops whose till the player can empty today. */
  DISTRICTTILLS: () => game.mgrMapBuild.countTills(),
};
