import { dishes } from '#content/goods/dishes';
import { rows } from '@/cfg';

/** Selling price as a factor on the cost of the ingredients. The difference also pays for the twenty minutes of cooking. */
const GAIN = 2.2;

export default rows(
  'i_cook_cookbook_db',
  'later',
  dishes.map(({ id, name, icon, desc, practised, materials, cost }) => ({
    id,
    name,
    icon: `icon/${icon}`,
    desc,
    ...(practised > 0 && { Condition: `COOKED>=${practised}` }),
    materials,
    qualityGuaranteeHours: 2,
    proficiency: 20,
    sellPrice: Math.round(GAIN * cost),
  })),
);
