/*
 * Says how the signed helmet is worn: its slot, its attachment, and that it covers the hair.
 */
import { GIFT } from '#content/goods/standing';
import { rows } from '@/cfg';

export default rows('role_headwear_db', 'common', [{ id: GIFT.helmet, slotName: 'helmet', attName: 'helmet-blue', bCoversHair: true }]);
