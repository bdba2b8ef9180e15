/*
 * Dresses the wearer of the gold lion hat, whose hair it covers.
 */
import { rows } from '@/cfg';

export default rows('role_headwear_db', 'common', [{ id: 129_011_201, slotName: 'lion', attName: 'lion-yellow', bCoversHair: true }]);
