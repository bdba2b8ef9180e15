/*
 * Registers her sweeping steps in slot2; his go into slot1.
 */
import { sweepingForHer } from '#content/goods/series/sweeping';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot2', sweepingForHer.plot);
