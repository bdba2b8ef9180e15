/*
 * Flattens the dishes of all kitchens into one table, tied to their shops by `shopId`.
 */
import { kitchens } from '#content/goods/takeaway';
import { rows } from '@/cfg';

/**
 * A zero feel or health drops out, but fullness stays: (20, 0, 5) gives "fu+20;he+5".
 */
const effects = (full: number, feel: number, health: number): string =>
  [feel && `fe+${feel}`, `fu+${full}`, health && `he+${health}`].filter(Boolean).join(';');

export default rows(
  'meituan_shop_menu_db',
  'later',
  kitchens.flatMap(([shopId, , , , dishes]) =>
    dishes.map(([id, name, icon, price, full, feel, health = 0]) => ({
      id,
      shopId,
      name,
      icon: `icon/${icon}`,
      price,
      effects: effects(full, feel, health),
    })),
  ),
);
