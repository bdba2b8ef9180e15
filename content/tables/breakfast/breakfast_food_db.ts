/*
 * Builds the stall's drinks, buns and skewers, which are types 1, 2 and 4. Each kind has its own
 * helper for waiting time and pictures, and these all go through `food`, which looks up the food
 * and menu ids by one shared name. A new food therefore needs its name in both `FOOD` and `MENU`
 * first.
 */
import { FOOD, MATERIAL, MENU } from '#content/goods/breakfast';
import { rows } from '@/cfg';
import type { BreakfastFoodRow } from '@/game/breakfast/rows';

type Name = keyof typeof FOOD;
/**
 * Takes one of each material, so `[dough, greens]` becomes `[[dough, 1], [greens, 1]]`. `more` has
 * to supply the remaining fields of the row.
 */
const food = (
  name: Name,
  title: string,
  materials: number[],
  more: Omit<BreakfastFoodRow, 'id' | 'name' | 'menuId' | 'materials'>,
): BreakfastFoodRow => ({
  id: FOOD[name],
  name: title,
  menuId: MENU[name],
  materials: materials.map((id) => [id, 1]),
  ...more,
});
/**
 * Uses one picture for all five icon fields; the helpers below then replace those that differ.
 */
const alike = (icon: string) => ({ menuIcon: icon, icon, needIcon: icon, makeIcon: icon, finishIcon: icon });

/**
 * Takes a single material, in the amount of one that `checks.ts` requires of drinks.
 */
const drink = (name: Name, title: string, icon: string, material: number) =>
  food(name, title, [material], { type: 1, waitTime: 12, ...alike(`icon/${icon}`) });
/**
 * `makeIcon` and `finishIcon` must come after the spread of `alike`, or the plain icon would
 * overwrite the steamer pictures. Buns share the picture of the shut steamer, but each has its own
 * finished one.
 */
const bun = (name: Name, title: string, icon: string, leftoverItemId: number, ...materials: number[]) =>
  food(name, title, materials, {
    type: 2,
    waitTime: 14,
    ...alike(`icon/${icon}`),
    makeIcon: 'game/breakfast/steamerShut',
    finishIcon: `game/breakfast/${name}Steamer`,
    leftoverItemId,
  });
/**
 * Replaces only `makeIcon`: `sausage` shows `sausageRaw` while it is made, and `sausageDone` in
 * the other four fields.
 */
const skewer = (name: Name, title: string, leftoverItemId: number, material: number) =>
  food(name, title, [material], {
    type: 4,
    waitTime: 14,
    ...alike(`game/breakfast/${name}Done`),
    makeIcon: `game/breakfast/${name}Raw`,
    leftoverItemId,
  });

/**
 * Each kind has four foods here; the rule in `checks.ts` allows nine.
 */
export default rows('breakfast_food_db', 'common', [
  drink('soyMilk', '豆浆', 'soy-milk', MATERIAL.beans),
  bun('mantou', '馒头', 'mantou', 104_001_001, MATERIAL.dough),
  skewer('sausage', '烤肠', 1007, MATERIAL.skewerSausage),
  bun('greenBun', '菜包', 'vegetable-bun', 104_001_003, MATERIAL.dough, MATERIAL.greens),
  drink('milk', '热牛奶', 'glass-of-milk', MATERIAL.milk),
  skewer('corn', '烤玉米', 104_001_009, MATERIAL.corn),
  drink('tea', '花茶', 'teacup-without-handle', MATERIAL.tea),
  bun('porkBun', '肉包', 'baozi', 104_001_002, MATERIAL.dough, MATERIAL.mince),
  skewer('lamb', '羊肉串', 104_001_204, MATERIAL.lamb),
  drink('coffee', '黑咖啡', 'hot-beverage', MATERIAL.coffee),
  bun('siuMai', '烧麦', 'dumpling', 104_001_002, MATERIAL.dough, MATERIAL.filling),
  skewer('wing', '烤鸡翅', 104_001_206, MATERIAL.wing),
]);
