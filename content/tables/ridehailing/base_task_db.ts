/*
 * Publishes the base tasks of the didi series; plot_main_task_db takes its plot.
 */
import { didi } from '#content/goods/series/didi';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', didi.base);
