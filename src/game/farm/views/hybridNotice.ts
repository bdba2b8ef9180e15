import { game } from '@/zvframework/game';
import type { FarmHybridizationShowRow } from '../rows';

/** The crop that the two items of a page give. If one of them is the extractor, that tool itself. */
export const productOf = ({ itemLeft, itemRight }: FarmHybridizationShowRow): number =>
  game.mgrFarm.recipeOf(itemLeft, itemRight)?.ItemId ?? itemRight;
