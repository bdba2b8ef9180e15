/*
 * Writes the tasks as the player reads them, each tied by index to its base task. `%p` stays in
 * the title as it is: 3 times gives `(%p/3)`.
 */
import { tasks } from '#content/goods/ownlive/channel';
import { rows } from '@/cfg';
import { taskBase } from './base_task_db';

export default rows(
  'outdoor_live_task_db',
  'screens',
  tasks.map(([title, , times, giftCount], i) => ({
    id: i + 1,
    title: `${title} (%p/${times})`,
    effDesc: giftCount > 1 ? `${giftCount}份礼物` : '一份礼物',
    baseTaskId: taskBase(i),
    giftCount,
  })),
);
