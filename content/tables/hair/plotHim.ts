/*
 * Puts his haircut and the shared note series into 'slot1' of plot_main_task_db.
 */
import { hairForHim } from '#content/goods/series/hair';
import { hairNotes } from '#content/goods/series/hairNotes';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', [...hairForHim.plot, ...hairNotes.plot]);
