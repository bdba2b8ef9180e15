import { follow } from '#content/goods/series/series';
import { sisterLines } from '#content/goods/series/sister';
import { rows } from '@/cfg';

export default rows('plot_main_task_trigger_db', 'slot2', follow(sisterLines));
