import type { Terms } from '@/world/condition/EXPRESSION';
import { marksOf } from '@/world/items/marks';
import { game } from '@/zvframework/game';

const marks = () => game.mgrSalvage.getAllTreasureItems().map(marksOf);

export const terms: Terms = {
  /** Treasures in the bag: from the river, out of iron boxes and from the dealer. */
  TREASURES: () => game.mgrSalvage.getAllTreasureItems().length,
  /** Treasures in the bag that have marks. */
  ANTIQUES: () => marks().filter(({ length }) => length > 0).length,
  /** Marks that were repaired on them. */
  MENDED: () =>
    marks()
      .flat()
      .filter(({ bDone }) => bDone).length,
};
