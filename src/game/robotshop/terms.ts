import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** How many kinds of second-hand things are in the bag that can be taken apart. */
  TAKEAPART: () => game.mgrDisassemblyRegroup.getHeldKinds().length,
  /** 1 for who has been in 小光's shop. */
  ROBOTSHOP: () => Number(game.mgrDisassemblyRegroup.isOpenExplain()),
};
