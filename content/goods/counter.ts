import type { ItemTemplateRow } from '@/game/bag/rows';
import type { NpcShopRow } from '@/game/shop/rows';
import { foods, treats } from './foods';
import { priceOf } from './goods';

export type Good = Omit<NpcShopRow, 'id' | 'type' | 'dialogParam'> & { id?: number };

/** Returns a good that goes into the bag, at the price of a new one. */
export const taken = (item: ItemTemplateRow, more?: Partial<Good>): Good => ({
  ...{ name: item.name, icon: item.icon, desc: item.desc, price: priceOf(item), itemId: item.id, needMins: 2 },
  ...more,
});

const menu = new Map(foods.flatMap(([, , list]) => list.map((food) => [food[0], food] as const)));
/** Returns a food of `foods.ts` as a good that can be eaten on the spot or taken along. */
export const eaten = (foodId: number, more?: Partial<Good>): Good => {
  const [, name, icon, price, fullNum, healthNum, desc] = menu.get(foodId)!;
  const needMins = Math.max(3, Math.round(fullNum / 2));
  return { name, icon: `icon/${icon}`, desc, price, itemId: foodId, fullNum, healthNum, feelNum: treats[foodId] ?? 0, needMins, ...more };
};

/**
 * Returns the rows of a shop counter and of the person who sells there. `type` never changes, because options of people name it. Goods without an id
 * of their own get `type` × 100 plus their place.
 */
export const counter = (type: number, title: string, icon: string, keeper: string, greeting: string, goods: readonly Good[]): NpcShopRow[] =>
  goods.map((good, i) => ({
    id: type * 100 + i + 1,
    type,
    ...good,
    dialogParam: [
      [title, `icon/${icon}`],
      [keeper, greeting],
    ],
  }));
/** Returns rows that add items at the end of an existing counter. Their ids are those of the items. */
export const alsoOn = (type: number, items: readonly ItemTemplateRow[]): NpcShopRow[] => items.map((item) => ({ id: item.id, type, ...taken(item) }));
