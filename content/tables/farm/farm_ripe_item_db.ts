import { ripeThings } from '#content/goods/crops';
import { rows } from '@/cfg';

export default rows(
  'farm_ripe_item_db',
  'common',
  ripeThings.map(({ icon, ...thing }) => ({ ...thing, icon: `icon/${icon}`, ripeAnim: `${icon}_ripe` })),
);
