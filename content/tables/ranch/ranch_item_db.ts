/*
 * Turns the shared props list into shop goods with complete gene and inheritance fields.
 */
import { props } from '#content/goods/ranch';
import { rows } from '@/cfg';

/**
 * Zeros for a prop without such an effect; `more` is spread after them and so overrides them.
 */
const nothing = { toGegeFatherScale: 0, toGegeMotherScale: 0, geneLv1: 0, geneLv2: 0, geneLv3: 0, geneLv4: 0, geneLv5: 0 };
export default rows(
  'ranch_item_db',
  'common',
  props.map(([id, name, icon, price, des, more]) => ({ id, name, icon: `icon/${icon}`, des, price, shop: true, ...nothing, ...more })),
);
