import type { Terms } from '@/world/condition/EXPRESSION';
import { marksOf } from '@/world/items/marks';
import { game } from '@/zvframework/game';

const marks = () => game.mgrSalvage.getAllTreasureItems().map(marksOf);

export const terms: Terms = {
  /** How many treasures are in the bag: from the river, out of iron boxes and from the dealer. */
  TREASURES: () => game.mgrSalvage.getAllTreasureItems().length,
  /** How many of them have a past that can be asked about. */
  ANTIQUES: () => marks().filter(({ length }) => length > 0).length,
  /** How many marks were mended on them. */
  MENDED: () =>
    marks()
      .flat()
      .filter(({ bDone }) => bDone).length,
};
