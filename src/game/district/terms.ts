import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 since the new district is open. */
  DISTRICT: () => Number(game.mgrMapBuild.isOpenNewMap()),
  /** How many shops of his own stand there. */
  DISTRICTSHOPS: () => game.mgrMapBuild.countBuilds(),
  /** How many of them have not opened today, and have a till that he has not emptied yet. */
  DISTRICTTILLS: () => game.mgrMapBuild.countTills(),
};
