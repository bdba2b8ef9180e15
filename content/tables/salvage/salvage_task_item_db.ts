/*
 * Ties the medal to the story step `SWIMMER`, using the ids that the story exports.
 */
import { MEDAL, SWIMMER } from '#content/tables/salvage/river.story';
import { rows } from '@/cfg';

export default rows('salvage_task_item_db', 'common', [
  {
    id: MEDAL,
    taskId: SWIMMER,
    levels: [
      [4, 1],
      [6, 1],
    ],
    prefab: 'medal',
    size: [92, 92],
    weight: 0.2,
  },
]);
