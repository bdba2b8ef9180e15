import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const WOOD = 129_000_010;
/** The second morning of the festival, for somebody who has been to 方主任. */
const inFestival = async (options: Parameters<typeof newGame>[0] = {}) => {
  const play = await newGame({ slot: 1, day: 9, ...options });
  const { mgrGameTimer, mgrPlot } = play.game;
  if (!play.game.mgrNewYear2024.isOpen()) mgrGameTimer._visitFeast('newYear');
  mgrPlot.isTaskObtain = mgrPlot.isTaskFinished = () => true;
  return play;
};

it('keeps all that a life remembers of the festival, and reads what is spoilt as new', async () => {
  const play = await newGame({ slot: 1, day: 9 });
  const { mgrGameTimer, mgrNewYear2024: feast } = play.game;
  expect(Object.keys(feast.record)).toHaveLength(22);
  mgrGameTimer.setData('mgrNewYear2024', { dragonLightLevel: 0, submittedDragonWoods: [5, 'x', null, 7], blessInfo: 'a fish', playedTimeInfo: [] });
  feast.loadRecord();
  expect(feast.record).toMatchObject({ dragonLightLevel: 1, submittedDragonWoods: [5, 7], blessInfo: null, playedTimeInfo: {} });
});

it('counts a delivery whole for the player, and for the town at most 2000 and not too often', async () => {
  const { game } = await inFestival();
  const { mgrNewYear2024: feast, mgrBag, mgrSdk } = game;
  const added: number[] = [];
  mgrSdk.requireAddUserScore = (_board, _uid, amount) => void added.push(amount);
  expect(feast.submitDragonWood()).toBe(false);
  for (const amount of [2500, 3000, 500, 400]) {
    mgrBag.addItemAmount(WOOD, amount, '');
    expect([feast.submitDragonWood(), mgrBag.getItemAmount(WOOD)]).toEqual([true, 0]);
  }
  expect([added, feast.record.submittedDragonWoods, feast.calcSubmittedDragonWoodNum()]).toEqual([[2000, 500], [2500, 3000, 500, 400], 6400]);
});

it('takes nothing while nobody knows what time it is', async () => {
  const { game } = await inFestival();
  game.mgrBag.addItemAmount(WOOD, 10, '');
  game.mgrGameTimer.getServerTime = (callback) => callback(0);
  expect([game.mgrNewYear2024.submitDragonWood(), game.mgrBag.getItemAmount(WOOD)]).toEqual([false, 10]);
});

it.each([
  { change: 0, found: 0 },
  { change: 19, found: 0 },
  { change: 20, found: 1 },
  { change: -700, found: 20 },
  { change: -100, found: 3 },
  { change: 5000, found: 20 },
])('finds $found pieces of wood with a change of $change', async ({ change, found }) => {
  const { game } = await inFestival();
  const before = game.mgrBag.getItemAmount(WOOD);
  game.mgrNewYear2024.getRebateDragonCloud(change);
  expect(game.mgrBag.getItemAmount(WOOD) - before).toBe(found);
});
