/*
 * Fills plot_main_task_db with the `plot` half of the cooking story.
 */
import { cooking } from '#content/goods/series/cooking';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', cooking.plot);
