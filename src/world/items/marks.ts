import { inShape, listOf } from '@/zvframework/tools/shape';
import type { ItemStack } from './ItemStack';

/** A spot on an item, such as a crack in a vase. */
export interface ItemMark {
  /** Kind of the spot: a row of the feature that made it. */
  id: number;
  /** Place on the picture, out of those in the item's row. */
  place: number;
  bBack: boolean;
  /** Whether the spot was already pointed out or mended. Neither is possible again. */
  bDone: boolean;
  /** 元 by which pointing out or mending the spot has changed the price. */
  changePrice: number;
}
const fresh = (): ItemMark => ({ id: 0, place: 0, bBack: false, bDone: false, changePrice: 0 });

/**
 * Returns the marks of an item. They are stored in its params, so they go with it into the warehouse and back. `mgrItems.setItemParamValue(…,
 * ['marks'], [marks])` writes them.
 */
export const marksOf = ({ param }: Pick<ItemStack, 'param'>): ItemMark[] => inShape(param?.marks, listOf(fresh()));
