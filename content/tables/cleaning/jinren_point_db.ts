/*
 * Registers the points, each tied to a stage and its possible events.
 */
import { pointRows } from '#content/goods/sweeping';
import { rows } from '@/cfg';

export default rows('jinren_point_db', 'common', pointRows);
