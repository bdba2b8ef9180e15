/*
 * Ties headband item 129_034_021 to the attachment band-yellow in slot band.
 */
import { rows } from '@/cfg';

export default rows('role_headwear_db', 'common', [{ id: 129_034_021, slotName: 'band', attName: 'band-yellow' }]);
