import { game } from '@/zvframework/game';
import type { FarmHybridizationShowRow } from '../rows';

/** What comes of the two things on a page; the tool itself, where they only got to know each other. */
export const productOf = ({ itemLeft, itemRight }: FarmHybridizationShowRow): number =>
  game.mgrFarm.recipeOf(itemLeft, itemRight)?.ItemId ?? itemRight;
