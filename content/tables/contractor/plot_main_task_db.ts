/*
 * Fills plot_main_task_db with the `plot` half of the crew's story steps.
 */
import { way } from '#content/goods/crew/way';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', way.plot);
