/*
 * Registers the `plot` part of the moving series in the group `slots`.
 */
import { moving } from '#content/goods/series/moving';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', moving.plot);
