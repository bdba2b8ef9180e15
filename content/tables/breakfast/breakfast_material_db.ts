import { FOOD, MATERIAL, MENU, wholesale } from '#content/goods/breakfast';
import { rows } from '@/cfg';
import type { BreakfastMaterialRow } from '@/game/breakfast/rows';

const prices = new Map(wholesale.map(([id, , , price]) => [id, price]));
const own = (id: number, aMorning: number, menuId = 0): BreakfastMaterialRow => ({ id, price: prices.get(id)!, aMorning, menuId });
/** A whole crate of what the supermarket sells by the piece. */
const crate = (id: number, price: number, aMorning: number): BreakfastMaterialRow => ({ id, price, aMorning, menuId: 0 });

export default rows('breakfast_material_db', 'common', [
  crate(1001, 1, 16),
  crate(1002, 0.8, 16),
  crate(1004, 0.3, 9),
  crate(1007, 1.2, 6),
  own(MATERIAL.crisp, 9),
  own(MATERIAL.beanSauce, 9),
  own(MATERIAL.chiliSauce, 9),
  own(MATERIAL.beans, 18),
  own(MATERIAL.dough, 18),
  own(MATERIAL.skewerSausage, 18, MENU.sausage),
  own(MATERIAL.greens, 12, MENU.greenBun),
  own(MATERIAL.milk, 12, MENU.milk),
  own(MATERIAL.corn, 12, MENU.corn),
  own(MATERIAL.tea, 12, MENU.tea),
  own(MATERIAL.mince, 12, MENU.porkBun),
  own(MATERIAL.lamb, 12, MENU.lamb),
  own(MATERIAL.coffee, 12, MENU.coffee),
  own(MATERIAL.filling, 12, MENU.siuMai),
  own(MATERIAL.wing, 12, MENU.wing),
  // Who knows how to steam meat knows what else goes into a pancake.
  own(MATERIAL.ham, 6, FOOD.greenBun),
  own(MATERIAL.cutlet, 6, FOOD.porkBun),
]);
