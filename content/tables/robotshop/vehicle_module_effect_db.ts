/*
 * Makes one effect row per module; `effectOf` gives the same id that `vehicle_module_db` stores.
 */
import { effectOf, moduleNames, modules } from '#content/goods/robotshop';
import { rows } from '@/cfg';

export default rows(
  'vehicle_module_effect_db',
  'common',
  moduleNames.map((name) => {
    const [effectType, value] = modules[name].does;
    return { id: effectOf(name), effectType, value };
  }),
);
