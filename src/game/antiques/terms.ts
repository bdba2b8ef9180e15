import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

const held = () => game.mgrSalvage.getAllTreasureItems().map(({ param }) => param.uuid);

export const terms: Terms = {
  /** How many treasures are in the bag: from the river, out of iron boxes and from the dealer. */
  TREASURES: () => held().length,
  /** How many of them can be mended. */
  ANTIQUES: () => held().filter((uuid) => game.mgrAntique.canShowRepair(uuid)).length,
  /** How many marks were mended on them. */
  MENDED: () => held().reduce((sum, uuid) => sum + game.mgrAntique.getCanRepairCount(uuid)[0], 0),
};
