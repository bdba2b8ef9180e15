import { MUSSEL, PEARL } from '#content/goods/mussels';
import { EARRING_TASKS } from '#content/tables/seaside/pearls.story';
import { rows } from '@/cfg';

export default rows(
  'mussel_task_item_db',
  'common',
  EARRING_TASKS.map((taskId, i) => ({ id: i + 1, musselId: MUSSEL.river, taskId, itemId: PEARL.chipped, probability: [20, 35, 50, 75, 100] })),
);
