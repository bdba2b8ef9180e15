/*
 * Puts the base tasks of the goods train series into `base_task_db`.
 */
import { goodsTrain } from '#content/goods/series/train';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', goodsTrain.base);
