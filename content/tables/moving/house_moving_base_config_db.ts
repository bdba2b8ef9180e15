/*
 * Wraps the single row `movingBase` in an array, as `rows` takes a list.
 */
import { movingBase } from '#content/goods/movers';
import { rows } from '@/cfg';

export default rows('house_moving_base_config_db', 'later', [movingBase]);
