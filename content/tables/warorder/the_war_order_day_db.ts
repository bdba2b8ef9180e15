/*
 * Holds one row, which gives day 1 task pool 1.
 */
import { rows } from '@/cfg';

export default rows('the_war_order_day_db', 'common', [{ id: 1, day: 1, taskPoolId: 1 }]);
