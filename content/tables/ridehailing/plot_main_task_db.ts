/*
 * Publishes the plot tasks of the series that also fills base_task_db.
 */
import { didi } from '#content/goods/series/didi';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', didi.plot);
