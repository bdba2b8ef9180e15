/*
 * Makes the stages of her road from the sister's lines.
 */
import { roads, stagesOf } from '#content/goods/road';
import { sisterLines } from '#content/tables/story/sister.story';
import { rows } from '@/cfg';

export default rows('working_road_task_db', 'slot2', stagesOf(sisterLines, roads.hers));
