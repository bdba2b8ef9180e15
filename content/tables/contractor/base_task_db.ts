/*
 * Fills base_task_db with the `base` half of the crew's story steps; plot_main_task_db.ts takes
 * the `plot` half.
 */
import { way } from '#content/goods/crew/way';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', way.base);
