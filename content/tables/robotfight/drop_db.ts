/*
 * Gathers the prize pools, to which the lottery's `dropId` points, and the tasks' drops.
 */
import { prizeTurns } from '#content/goods/robotPrizes';
import { robotTaskDrops } from '#content/goods/robotTasks';
import { rows } from '@/cfg';

export default rows('drop_db', 'common', [...prizeTurns.flatMap(({ pools }) => pools), ...robotTaskDrops]);
