/*
 * Registers the plot steps of the works series under 'slots'.
 */
import { works } from '#content/goods/series/works';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', works.plot);
