/*
 * Gives slot2 its progress along the main tasks, made from the sister's lines.
 */
import { onLine } from '#content/goods/series/series';
import { sisterLines } from '#content/tables/story/sister.story';
import { rows } from '@/cfg';

export default rows('plot_main_to_task_progress_db', 'slot2', onLine(sisterLines));
