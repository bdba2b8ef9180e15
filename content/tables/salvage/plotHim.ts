/*
 * Hands his river plot to the first slot's main tasks.
 */
import { riverForHim } from '#content/goods/series/river';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', riverForHim.plot);
