import { rows } from '@/cfg';
import { WORK, type WorkKind } from '@/world/work/kinds';

/** Rows for kinds of jobs that bring the same number of paddles, at least and at most. */
const worth = (addCount: number, addCount1: number, ...kinds: readonly WorkKind[]) => kinds.map((id) => ({ id, addCount, addCount1 }));

export default rows('dragon_boat_work_db', 'common', [
  // Jobs of several hours
  ...worth(5, 8, WORK.bricks, WORK.sorting, WORK.breakfast, WORK.waiter, WORK.workshop, WORK.moving, WORK.guard, WORK.washing),
  ...worth(4, 6, WORK.netManager, WORK.bathReception, WORK.disFlyer),
  ...worth(3, 5, WORK.delivery),
  // One game, one customer or one auction
  ...worth(3, 6, WORK.gomoku, WORK.chess, WORK.massage, WORK.treasure),
  // Done in a minute
  ...worth(1, 3, WORK.fishing),
  ...worth(0, 1, WORK.lottery, WORK.garbage),
]);
