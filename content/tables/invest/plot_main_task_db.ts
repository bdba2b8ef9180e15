/*
 * Contributes only the `plot` part of `alms` to the main task table.
 */
import { alms } from '#content/goods/series/alms';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', alms.plot);
