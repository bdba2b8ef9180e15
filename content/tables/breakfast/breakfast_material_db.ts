import { FOOD, MATERIAL, MENU, wholesale } from '#content/goods/breakfast';
import { EGG, FLOUR, groceryPrices, SAUSAGE, SCALLION } from '#content/goods/groceries';
import { rows } from '@/cfg';
import type { BreakfastMaterialRow } from '@/game/breakfast/rows';

const prices = new Map(wholesale.map(([id, , , price]) => [id, price]));
const own = (id: number, aMorning: number, menuId = 0): BreakfastMaterialRow => ({ id, price: prices.get(id)!, aMorning, menuId });
/** What stands in the supermarket too, for the same price: nobody buys eggs here to cook them elsewhere. */
const grocery = (id: number, aMorning: number): BreakfastMaterialRow => ({ id, price: groceryPrices.get(id)!, aMorning, menuId: 0 });

export default rows('breakfast_material_db', 'common', [
  grocery(FLOUR, 20),
  grocery(EGG, 20),
  grocery(SCALLION, 12),
  grocery(SAUSAGE, 8),
  own(MATERIAL.crisp, 12),
  own(MATERIAL.beanSauce, 9),
  own(MATERIAL.chiliSauce, 9),
  own(MATERIAL.beans, 24),
  own(MATERIAL.dough, 30),
  own(MATERIAL.skewerSausage, 24, MENU.sausage),
  own(MATERIAL.greens, 18, MENU.greenBun),
  own(MATERIAL.milk, 18, MENU.milk),
  own(MATERIAL.corn, 18, MENU.corn),
  own(MATERIAL.tea, 18, MENU.tea),
  own(MATERIAL.mince, 18, MENU.porkBun),
  own(MATERIAL.lamb, 18, MENU.lamb),
  own(MATERIAL.coffee, 18, MENU.coffee),
  own(MATERIAL.filling, 18, MENU.siuMai),
  own(MATERIAL.wing, 18, MENU.wing),
  // Sold once the player can steam meat.
  own(MATERIAL.ham, 6, FOOD.greenBun),
  own(MATERIAL.cutlet, 6, FOOD.porkBun),
]);
