/*
 * Derives the main task triggers of slot2 from the sister's lines.
 */
import { follow } from '#content/goods/series/series';
import { sisterLines } from '#content/tables/story/sister.story';
import { rows } from '@/cfg';

export default rows('plot_main_task_trigger_db', 'slot2', follow(sisterLines));
