/*
 * Passes antiques on unchanged; each id must also exist in treasure_identification_item_db.
 */
import { antiques } from '#content/goods/antiques';
import { rows } from '@/cfg';

export default rows('antique_item_db', 'common', antiques);
