import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { WorkStart } from '@/world/work/workStart';
import { bodies, numberIn, Promised } from '../../../test/Promised';

interface Job {
  start: string;
  /** Its titles, and the manager that knows the present one. */
  titles: 'move_brick_titlte_db' | 'plate_titlte_db' | 'diversion_title_db';
  keptBy: 'mgrMoveBrick' | 'mgrPlate' | 'mgrDiversion';
  /** A whole shift that was worth 40 元. */
  bill(play: Play): unknown;
  /** What the bill says comes into the purse when it is put away. */
  takes(play: Play): string;
}
const jobs: Job[] = [
  {
    start: 'vMoveBrickStartDialog',
    titles: 'move_brick_titlte_db',
    keptBy: 'mgrMoveBrick',
    bill: ({ game }) =>
      game.mgrMoveBrick.settleShift({ finishOrders: [{ basketId: 1, reward: 40, exp: 0 }], bUsedDajixueBuff: false, worked: 1, agency: 0 }),
    takes: (play) => {
      const bill = play.view('vMoveBrickOverDialog');
      const { string } = bill.labelWage;
      bill.onTouchButtonSure();
      return string;
    },
  },
  {
    start: 'vPlateStartDialog',
    titles: 'plate_titlte_db',
    keptBy: 'mgrPlate',
    bill: ({ game }) => game.mgrPlate.settleShift({ allSeviceOver: 20, allReward: 40, allExp: 0, part: 1 }),
    // His guests have paid him at their tables.
    takes: (play) => {
      play.view('vPlateOverDialog').onTouchButtonSure();
      return '0';
    },
  },
  {
    start: 'vDiversionStartDialog',
    titles: 'diversion_title_db',
    keptBy: 'mgrDiversion',
    bill: ({ game }) => game.mgrDiversion.settleShift({ ...game.mgrDiversion.freshShift, totalReward: 40 }),
    takes: (play) => {
      const bill = play.view('vDiversionOverDialog');
      const { string } = bill.labelTotalReward;
      bill.onTouchButtonReward();
      return string;
    },
  },
];

it.each([1, 2] as const)('a shift does to life %s what the way in said, title by title, and pays what its bill says', async (slot) => {
  const play = await newGame({ slot, day: 30, hour: 9 });
  const promised = new Promised(play, 100);
  for (const { start, titles, keptBy, bill, takes } of jobs)
    for (const { id } of Object.values(play.table(titles)))
      for (const who of Object.keys(bodies)) {
        Object.defineProperty(play.game[keptBy], 'level', { configurable: true, get: () => id });
        promised.begin(bodies[who], 9);
        await play.open(start);
        const way = play.view(start) as unknown as WorkStart;
        const [hunger, health] = [way.labelProp2, way.labelProp3].map(({ string }) => numberIn(string));
        play.closeAll();
        bill(play);
        await play.settle();
        const wage = numberIn(takes(play));
        promised.compare(`${start} ${id} ${who}`, wage, undefined, hunger, health);
        play.closeAll();
      }
  expect(promised.broken).toEqual({});
});
