/*
 * Describes what goes into a pancake, with the pictures and the drawing order of each ingredient.
 * `type` groups the ingredients, and `checks.ts` limits how many share a type to the number of
 * boxes beside the griddle. The ids must also exist in `breakfast_material_db`.
 */
import { MATERIAL } from '#content/goods/breakfast';
import { rows } from '@/cfg';
import type { BreakfastCakeMaterialRow } from '@/game/breakfast/rows';

/**
 * Layer numbers for `index`. With batter at 0 and egg at 1, the order is batter, egg, fillings,
 * meat, sauce; no ingredient uses 4.
 */
const [FILLINGS, MEATS, SAUCES] = [2, 3, 5];
/** Fillings and meat are drawn behind the folded top of the pancake, sauce above it. */
const on = (id: number, type: 3 | 4 | 5, name: string, picture: string): BreakfastCakeMaterialRow => ({
  id,
  type,
  name,
  icon: `game/breakfast/${picture}Box`,
  finishIcon: `game/breakfast/${picture}Inside`,
  layerIcon: `game/breakfast/${picture}Spread`,
  index: type === 3 ? FILLINGS! : type === 4 ? SAUCES! : MEATS!,
});

/**
 * Batter and egg are written out because they have no `finishIcon`, which `on` would add. For the
 * others one picture name gives three paths: `crisp` becomes `crispBox`, `crispInside` and
 * `crispSpread`.
 */
export default rows('breakfast_cake_material_db', 'common', [
  { id: 1001, type: 1, name: '面糊', icon: 'game/breakfast/batterBox', layerIcon: 'game/breakfast/batterSpread', index: 0 },
  { id: 1002, type: 2, name: '鸡蛋', icon: 'game/breakfast/eggBox', layerIcon: 'game/breakfast/eggSpread', index: 1 },
  on(MATERIAL.crisp, 3, '薄脆', 'crisp'),
  on(1004, 3, '香葱', 'scallion'),
  on(MATERIAL.beanSauce, 4, '甜面酱', 'beanSauce'),
  on(MATERIAL.chiliSauce, 4, '辣椒酱', 'chiliSauce'),
  on(1007, 5, '火腿肠', 'hotDog'),
  on(MATERIAL.ham, 5, '培根', 'bacon'),
  on(MATERIAL.cutlet, 5, '鸡排', 'cutlet'),
]);
