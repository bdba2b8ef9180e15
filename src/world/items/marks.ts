import { inShape, listOf } from '@/zvframework/tools/shape';
import type { ItemStack } from './ItemStack';

/** A spot on one thing, such as a crack in a vase. */
export interface ItemMark {
  /** The kind of spot, a row of the feature that made it. */
  id: number;
  /** Where it sits on the picture, by the places of the thing's row. */
  place: number;
  bBack: boolean;
  /** Spoken of, or mended: it can be neither again. */
  bDone: boolean;
  /** What that has changed about the price. */
  changePrice: number;
}
const fresh = (): ItemMark => ({ id: 0, place: 0, bBack: false, bDone: false, changePrice: 0 });

/**
 * Marks lie in the params of the thing, so they go where it goes, into the warehouse and back, and are gone when it is.
 * `mgrItems.setItemParamValue(…, ['marks'], [marks])` writes them.
 */
export const marksOf = ({ param }: Pick<ItemStack, 'param'>): ItemMark[] => inShape(param?.marks, listOf(fresh()));
