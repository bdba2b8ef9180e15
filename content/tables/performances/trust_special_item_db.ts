/*
 * Ties the special item 10056 to the plot task 206001210.
 */
import { rows } from '@/cfg';

export default rows('trust_special_item_db', 'slots', [{ id: 10056, trustId: 206_001_210 }]);
