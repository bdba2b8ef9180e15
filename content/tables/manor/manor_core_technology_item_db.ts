/*
 * Registers `workshopRows` from the manor goods as the technology item table.
 */
import { workshopRows } from '#content/goods/manor';
import { rows } from '@/cfg';

export default rows('manor_core_technology_item_db', 'common', workshopRows);
