/*
 * Makes the stages of his road from the son's lines.
 */
import { roads, stagesOf } from '#content/goods/road';
import { sonLines } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

export default rows('working_road_task_db', 'slot1', stagesOf(sonLines, roads.his));
