/*
 * Registers his sweeping steps in slot1; hers go into slot2.
 */
import { sweepingForHim } from '#content/goods/series/sweeping';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', sweepingForHim.plot);
