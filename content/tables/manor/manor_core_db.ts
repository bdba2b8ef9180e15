/*
 * Publishes `coreRows` unchanged, so edits belong in the shared manor goods.
 */
import { coreRows } from '#content/goods/manor';
import { rows } from '@/cfg';

export default rows('manor_core_db', 'common', coreRows);
