/*
 * Passes the shared antiqueTreasures on unchanged, filed under 'later'.
 */
import { antiqueTreasures } from '#content/goods/antiques';
import { rows } from '@/cfg';

export default rows('treasure_identification_item_db', 'later', antiqueTreasures);
