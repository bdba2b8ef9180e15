import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';
import { E_TASK_STATE } from '@/zvframework/Const';
import { pDistance } from '@/zvframework/tools/geometry';

/** People whom a step names: "找柴婶", "柴婶，这布真好看". */
const sentTo = /(?:找|问问|问|请|跟|告诉|还给)(.+)/;

it.each([1, 2] as const)('in life %i whoever a step names has its line, and nobody beside him', async (slot) => {
  const play = await newGame({ slot, day: 12, hour: 15 });
  await play.live({ seconds: 2 });
  const { game } = play;
  const plot = game.mgrPlot;
  let step = 0;
  Object.assign(plot, { presentSteps: (fits: (taskId: number) => boolean) => [step].filter(fits) });
  vi.spyOn(plot, 'getTaskState').mockReturnValue(E_TASK_STATE.Executing);
  const people = Object.values(play.table('fix_NPC_feedback_db')).filter(({ npcTag }) => npcTag.startsWith('NPC') && play.world.allNpcs[npcTag]);
  const offers = (tag: string) => plot.getTaskOptions(tag).some(({ taskId }) => taskId === step);
  const wrong: string[] = [];
  let walked = 0;
  for (const row of Object.values(play.table('plot_main_task_db'))) {
    const { id, title, shortDesc = '', executeTitle = '', executeTaskNpcTag: at } = row;
    step = id;
    if (!at || !offers(at)) continue;
    const [, whom = ''] = sentTo.exec(shortDesc) ?? [];
    const named = people.filter(({ npcName }) => whom.startsWith(npcName) || executeTitle.startsWith(`${npcName}，`));
    const asked = people.filter(({ npcTag }) => offers(npcTag));
    const door = game.mgrGame.getWayTo(at)!;
    const isThere = ({ npcTag }: { npcTag: string }) => pDistance(play.world.allNpcs[npcTag]![0]!, door) < 200;
    if (!named.some(isThere)) continue;
    walked++;
    if (asked.length === 0 || asked.some((one) => !named.includes(one)))
      wrong.push(`${title}: ${named.map(({ npcName }) => npcName)} is named, and asked is ${asked.map(({ npcName }) => npcName)}`);
  }
  expect(wrong).toEqual([]);
  expect(walked).toBeGreaterThan(20);
});

/** Told at home: by his sister, and by whoever lives next door. */
const [HOMEWORK, NEIGHBOUR] = [225_003_010, 206_105_121];
it.each([
  { owns: [], door: 'BuildingRentNew' },
  { owns: [1], door: 'BuildingYongxingXiaoqu' },
  { owns: [1, 4], door: 'BuildingQingshuiyuan' },
  { owns: [1], door: 'BuildingYongxingXiaoqu', task: NEIGHBOUR, bOnHill: true },
])('what happens at home is told behind the door where the family lives: $door', async ({ owns, door, task = HOMEWORK, bOnHill = false }) => {
  const play = await newGame({ slot: 1, day: 58, hour: 16 });
  const { mgrPlot, mgrHouseBuy, mgrCataclysm, mgrGame, mgrGameTimer } = play.game;
  mgrHouseBuy.enterFirstPhase();
  for (const houseId of owns) mgrHouseBuy.buyHousePayment(houseId, true);
  mgrGameTimer.setDayAndTime(60, 16 * 3600);
  for (const houseId of owns) mgrHouseBuy.takeHouse(play.table('house_db')[houseId]!.type);
  vi.spyOn(mgrCataclysm, 'isParentsLeave').mockReturnValue(bOnHill);
  mgrPlot.unlockNewTaskId(task);
  play.closeAll();
  mgrPlot.leadToTask(task);
  await play.step(0.1);
  expect(play.world.role!.target).toEqual(mgrGame.getWayTo(door));
  const doors = ['BuildingRentNew', 'BuildingYongxingXiaoqu', 'BuildingQingshuiyuan'];
  expect(doors.filter((tag) => mgrPlot.getTaskOptions(tag).some(({ taskId }) => taskId === task))).toEqual([door]);
});

it.each([
  { what: 'in their room', rented: true, door: 'BuildingRentedhouse' },
  { what: 'in the hotel, once they have let that go', rented: false, door: 'BuildingHotel' },
])('小满 settles accounts with her where the two live: $what', async ({ rented, door }) => {
  const COINS = 206_205_060;
  const play = await newGame({ slot: 2, day: 43, hour: 15, gold: 2000 });
  const { mgrPlot, mgrRentHouse } = play.game;
  if (rented) mgrRentHouse.rentHose(1);
  play.closeAll();
  mgrPlot.unlockNewTaskId(COINS);
  expect(mgrPlot.wayOf(COINS)).toEqual([door, door]);
  const isTold = (tag: string) => mgrPlot.getTaskOptions(tag).some(({ taskId }) => taskId === COINS);
  expect(['BuildingRentedhouse', 'BuildingHotel'].filter(isTold)).toEqual([door]);
});
