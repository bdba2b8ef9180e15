import { roads, stagesOf } from '#content/goods/road';
import { sisterLines } from '#content/goods/series/sister';
import { rows } from '@/cfg';

export default rows('working_road_task_db', 'slot2', stagesOf(sisterLines, roads.hers));
