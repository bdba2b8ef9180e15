/*
 * Fills plot_main_task_db with the `plot` half of the rider's story.
 */
import { rider } from '#content/goods/series/rider';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', rider.plot);
