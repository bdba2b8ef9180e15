/*
 * Puts the plot tasks of the goods train series into `plot_main_task_db`.
 */
import { goodsTrain } from '#content/goods/series/train';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', goodsTrain.plot);
