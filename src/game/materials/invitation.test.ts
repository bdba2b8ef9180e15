import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const [STEEL, WOOD, TILE, PLANT, LISTS] = [220_001_010, 220_001_110, 220_001_210, 220_001_310, 220_001_410];

it.each([
  { slot: 1, plant: 52 },
  { slot: 2, plant: 50 },
] as const)('in life $slot 祁厂长 opens each workshop when the last one has brought enough', async ({ slot, plant }) => {
  const play = await newGame({ slot, day: 17, hour: 9, gold: 600 });
  const { mgrPlot, mgrGameTimer, mgrMaterialsFactory: factory } = play.game;
  const asks = () => [STEEL, WOOD, TILE, PLANT, LISTS].filter((id) => mgrPlot.isSeriesTaskCanStart(id));
  expect(asks()).toEqual([STEEL]);
  mgrPlot.unlockNewTaskId(STEEL);
  await play.step(1);
  play.closeAll();

  const somebody = new Townsman(onNoScreen(play));
  await somebody.ask('BuildingMaterialsFactory', '烟囱怎么了？');
  await somebody.readStory();
  await play.step(1);
  mgrPlot.obtainTaskReward(STEEL);
  play.closeAll();
  await somebody.ask('BuildingMaterialsFactory', '采购钢材');
  await play.step(1);
  await play.tap('购 买');
  await play.step(1);
  expect([factory.getCurRestSteel(), mgrPlot.isTaskFinished(STEEL + 10)]).toEqual([4, true]);
  play.closeAll();

  mgrGameTimer.setDayAndTime(27, 9 * 3600);
  expect(asks()).toEqual([]);
  factory.addFlowVolume(1, 300);
  expect(asks()).toEqual([WOOD]);
  await play.step(1);
  play.closeAll();
  await somebody.ask('BuildingWoodYard', '看木材');
  await play.step(1);
  expect(play.shows('vMaterialWoodSelectDialog')).toBe(true);
  play.closeAll();
  mgrGameTimer.setDayAndTime(plant, 9 * 3600);
  expect(asks()).toEqual([WOOD, PLANT]);
  mgrGameTimer.setDayAndTime(plant + 1, 9 * 3600);
  expect(asks()).toEqual([WOOD, PLANT, LISTS]);
});

it.each([
  { talk: PLANT, at: 'BuildingProcessingPlant', question: '它会做什么？', option: '加工', view: 'vProcessingPlantDialog' },
  { talk: LISTS, at: 'BuildingMaterialsFactory', question: '您写什么呢？', option: '交建材', view: 'vBuildingMaterialsTaskDialog' },
])('a player who is told of $option can do it, though the second workshop is still closed', async ({ talk, at, question, option, view }) => {
  const play = await newGame({ slot: 2, day: 51, hour: 9 });
  play.game.mgrPlot.unlockNewTaskId(talk);
  await play.step(1);
  play.closeAll();
  const somebody = new Townsman(onNoScreen(play));
  await somebody.ask(at, question);
  await somebody.readStory();
  await play.step(1);
  play.closeAll();
  await somebody.ask(at, option);
  await play.step(1);
  expect([play.game.mgrMaterialsFactory.isUnlockMaterialCompany(2), play.shows(view)]).toEqual([false, true]);
});

it("after the flood the player isn't asked for tiles or logs, and no step waits for them", async () => {
  const play = await newGame({ slot: 1, day: 103, hour: 9, gold: 600 });
  const { mgrPlot, mgrCataclysm, mgrMaterialsFactory: factory } = play.game;
  factory.addFlowVolume(1, 5000);
  factory.addFlowVolume(2, 5000);
  for (const id of [STEEL, WOOD]) mgrPlot.unlockNewTaskId(id);
  mgrPlot.unlockNewTaskId(TILE + 10);
  expect(mgrPlot.isTaskExecuting(TILE + 10)).toBe(true);
  mgrCataclysm._debugEnterStage(3);
  await play.live({ seconds: 2 });
  play.closeAll();
  expect([WOOD, TILE].map((id) => [mgrPlot.getSeriesExecutingTaskId(id), mgrPlot.isSeriesTaskCanStart(id)])).toEqual([
    [0, false],
    [0, false],
  ]);
  await play.open('vMaterialSelectDialog');
  expect(play.view('vMaterialSelectDialog').labelTerms3.string).toContain('停');
});
