/*
 * Gives slot1 its progress table, made from the son's lines.
 */
import { onLine } from '#content/goods/series/series';
import { sonLines } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

export default rows('plot_main_to_task_progress_db', 'slot1', onLine(sonLines));
