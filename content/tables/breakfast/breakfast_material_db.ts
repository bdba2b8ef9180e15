import { FOOD, MATERIAL, MENU, wholesale } from '#content/goods/breakfast';
import { rows } from '@/cfg';
import type { BreakfastMaterialRow } from '@/game/breakfast/rows';

const prices = new Map(wholesale.map(([id, , , price]) => [id, price]));
const own = (id: number, aMorning: number, menuId = 0): BreakfastMaterialRow => ({ id, price: prices.get(id)!, aMorning, menuId });
/** A whole crate of what the supermarket sells by the piece. */
const crate = (id: number, price: number, aMorning: number): BreakfastMaterialRow => ({ id, price, aMorning, menuId: 0 });

export default rows('breakfast_material_db', 'common', [
  crate(1001, 1, 20),
  crate(1002, 0.8, 20),
  crate(1004, 0.3, 12),
  crate(1007, 1.2, 8),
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
  // Who knows how to steam meat knows what else goes into a pancake.
  own(MATERIAL.ham, 6, FOOD.greenBun),
  own(MATERIAL.cutlet, 6, FOOD.porkBun),
]);
