/*
 * Maps each hat from the points shop to what the figure wears, by item id; only the crown leaves
 * out `bCoversHair`.
 */
import { CROWN, POINT_CAP, SITE_HAT, TOP_HAT } from '#content/goods/loyalty';
import { rows } from '@/cfg';

export default rows('role_headwear_db', 'common', [
  { id: POINT_CAP, slotName: 'cap', attName: 'cap-red', bCoversHair: true },
  { id: SITE_HAT, slotName: 'helmet', attName: 'helmet-yellow', bCoversHair: true },
  { id: TOP_HAT, slotName: 'felt', attName: 'felt-black', bCoversHair: true },
  { id: CROWN, slotName: 'crown', attName: 'crown-yellow' },
]);
