/*
 * Contributes only the `plot` part of `loveTasks` to the main task table.
 */
import { loveTasks } from '#content/goods/love/lines';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', loveTasks.plot);
