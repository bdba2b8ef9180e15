/*
 * Registers the plot rows of her ranch stories in slot2.
 */
import { ranchForHer } from '#content/goods/series/ranch';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot2', ranchForHer.plot);
