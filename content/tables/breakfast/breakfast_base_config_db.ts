/*
 * Sets what the breakfast stall starts with: its hours, first story, menu and stock. The three
 * first foods are a drink, a steamed bun and a skewer, because the rule in `checks.ts` demands one
 * food of each of these kinds.
 */
import { MATERIAL, MENU } from '#content/goods/breakfast';
import { rows } from '@/cfg';

export default rows('breakfast_base_config_db', 'common', [
  {
    id: 1,
    openTimes: [7, 10],
    firstStoryId: 310_014_010,
    firstMenuIds: [MENU.soyMilk, MENU.mantou, MENU.sausage],
    // Enough for half a morning. The player buys the rest.
    firstMaterials: [
      [1001, 8],
      [1002, 8],
      [1004, 5],
      [1007, 3],
      [MATERIAL.beanSauce, 4],
      [MATERIAL.beans, 8],
      [MATERIAL.dough, 8],
      [MATERIAL.skewerSausage, 8],
    ],
  },
]);
