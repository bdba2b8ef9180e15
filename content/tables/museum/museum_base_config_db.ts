/*
 * Holds the museum's single settings row, with the worker souvenir as special item.
 */
import { SOUVENIR } from '#content/goods/furniture';
import { rows } from '@/cfg';

export default rows('museum_base_config_db', 'common', [
  { id: 1, blindBoxShopId: 1, ratioSpecialItemId: SOUVENIR.worker, blindBoxGuaranteedCount: 10 },
]);
