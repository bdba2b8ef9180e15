/*
 * Registers the plot rows of his ranch stories in slot1.
 */
import { ranchForHim } from '#content/goods/series/ranch';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', ranchForHim.plot);
