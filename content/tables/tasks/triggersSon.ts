/*
 * Derives the main task triggers of slot1 from the son's lines.
 */
import { follow } from '#content/goods/series/series';
import { sonLines } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

export default rows('plot_main_task_trigger_db', 'slot1', follow(sonLines));
