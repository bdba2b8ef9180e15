import { FOOD, MATERIAL, MENU, wholesale } from '#content/goods/breakfast';
import { EGG, FLOUR, groceryPrices, SAUSAGE, SCALLION } from '#content/goods/groceries';
import { rows } from '@/cfg';
import type { BreakfastMaterialRow } from '@/game/breakfast/rows';

const boughtFrom =
  (prices: ReadonlyMap<number, number>) =>
  (id: number, aMorning: number, street: number, menuId = 0): BreakfastMaterialRow => ({ id, price: prices.get(id)!, street, aMorning, menuId });
const own = boughtFrom(new Map(wholesale.map(([id, , , price]) => [id, price])));
/** Materials that the supermarket sells too, for the same price, so that it doesn't pay to buy them here for other cooking. */
const grocery = boughtFrom(groceryPrices);

/** Prices are chosen so that poured and grilled food pays for slow players, and pancakes for quick ones. */
export default rows('breakfast_material_db', 'common', [
  grocery(FLOUR, 12, 1.7),
  grocery(EGG, 12, 1.7),
  grocery(SCALLION, 5, 0.8),
  grocery(SAUSAGE, 4, 2.2),
  own(MATERIAL.beanSauce, 6, 0.4),
  own(MATERIAL.dough, 18, 1.6),
  own(MATERIAL.beans, 14, 2.5, MENU.soyMilk),
  own(MATERIAL.milk, 6, 4.8, MENU.milk),
  own(MATERIAL.tea, 6, 4.6, MENU.tea),
  own(MATERIAL.coffee, 8, 8.4, MENU.coffee),
  own(MATERIAL.greens, 6, 1.8, MENU.greenBun),
  own(MATERIAL.mince, 7, 4.8, MENU.porkBun),
  own(MATERIAL.filling, 8, 8.8, MENU.siuMai),
  own(MATERIAL.skewerSausage, 16, 3.2, MENU.sausage),
  own(MATERIAL.corn, 6, 5.2, MENU.corn),
  own(MATERIAL.lamb, 7, 9, MENU.lamb),
  own(MATERIAL.wing, 8, 11, MENU.wing),
  // The first pancakes need few materials. These come with recipes of other foods.
  own(MATERIAL.chiliSauce, 6, 0.4, FOOD.corn),
  own(MATERIAL.crisp, 6, 0.8, FOOD.tea),
  own(MATERIAL.ham, 4, 3.6, FOOD.porkBun),
  own(MATERIAL.cutlet, 4, 5, FOOD.lamb),
]);
