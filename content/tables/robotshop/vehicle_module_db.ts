/*
 * Turns each entry of `modules` into a table row, replacing part names by item ids.
 */
import { effectOf, MODULE, moduleNames, modules, PART } from '#content/goods/robotshop';
import { rows } from '@/cfg';

export default rows(
  'vehicle_module_db',
  'common',
  moduleNames.map((key) => {
    // In `chances` and `consoles` the first number goes to the plain columns and the second to the
    // `equit` ones, so their order matters.
    const { name, desc, type, plan, needs, chances, consoles, days } = modules[key];
    return {
      id: MODULE[key],
      name,
      desc,
      icon: `icon/module-${key}`,
      type,
      unlockItemId: plan,
      needMaterials: Object.entries(needs).map(([part, amount]): [number, number] => [PART[part as keyof typeof PART], amount]),
      success: chances[0],
      faildGetAmount: consoles[0],
      equitSlotSuccess: chances[1],
      equitFaildGetAmount: consoles[1],
      durationTime: days,
      effectId: effectOf(key),
    };
  }),
);
