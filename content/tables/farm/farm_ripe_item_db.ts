import { ORDERED, ripeThings } from '#content/goods/crops';
import { rows } from '@/cfg';

export default rows(
  'farm_ripe_item_db',
  'common',
  ripeThings.map(({ icon, price, ...thing }) => ({
    ...thing,
    price: Math.round(price * ORDERED * 10) / 10,
    icon: `icon/${icon}`,
    ripeAnim: `${icon}_ripe`,
  })),
);
