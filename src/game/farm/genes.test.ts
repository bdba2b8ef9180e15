import { expect, it } from 'vitest';
import { cropOf, hybrids } from '#content/goods/crops';
import { newGame } from '@/headless';
import { waitForInvitation } from '../../../test/hearInvitation';
import { onNoScreen, Townsman } from '../../../test/Townsman';
import { seed_stage } from './codes';

const [FIRST, GENES, TRIAL] = [211_001_010, 10_004_000, 211_002_010] as const;
const EXTRACTOR = 9317;
const [cabbage, radish] = [cropOf('白菜'), cropOf('萝卜')];
const loved = hybrids.find(({ name }) => name === '各有所爱')!;

it.each([
  [1, 47],
  [2, 49],
] as const)('life %i is invited on day %i, puts a cabbage gene into a radish, and finds the hybrid in the book', async (slot, day) => {
  const play = await newGame({ slot, day, hour: 9, gold: 100 });
  const { mgrFarm, mgrPlot, mgrBag, mgrGame, mgrGameTimer } = play.game;
  const { role } = play.world;
  const somebody = new Townsman(onNoScreen(play));
  const centre = mgrGame.getPathPointData('BuildingAgriculturalCenter')!;
  const standOn = async (gridId: number) => {
    const { x, y } = mgrFarm.getGridPos(1, gridId)!.pos;
    role!.setPosition(x + 20, y);
    await play.live({ seconds: 0.8 });
  };
  const plants = [cabbage, radish].map(({ seedId }, i) => {
    mgrFarm.unlockGrid(1, i + 1, false, true);
    const grid = mgrFarm.getGridInfo(1, i + 1)!;
    mgrFarm.plow(0, grid, true);
    mgrFarm.seeding(seedId, grid, true);
    return grid;
  });
  mgrPlot.finishSeriesTask(FIRST);
  play.closeAll();

  await waitForInvitation(play, '菜的大夫');
  await play.tap('现在就去');
  role!.setPosition(centre.x + 60, centre.y - 20);
  await somebody.ask('BuildingAgriculturalCenter', '我带胆子来了');
  await somebody.readStory();
  await play.live({ seconds: 1 });
  mgrPlot.obtainTaskReward(GENES);
  play.closeAll();
  expect(mgrBag.getItemAmount(EXTRACTOR)).toBe(1);
  // Makes the plants young again, because days passed before the invitation.
  for (const grid of plants)
    Object.assign(grid, { seedStage: seed_stage.bud, stageStartTime: mgrFarm.now(), stateStartTime: mgrFarm.now(), state: 2 });

  await standOn(1);
  await play.tap({ x: 241, y: 44 });
  await play.tap('vHudFarm/提取');
  await play.live({ seconds: 3 });
  play.closeAll();
  expect([mgrBag.getItemAmount(loved.geneId), plants[0]!.bExtractGene]).toEqual([1, true]);
  await play.tap('vHudFarm/基因');
  await play.tap({ x: 241, y: 44 });
  await standOn(2);
  await play.tap('vHudFarm/杂交');
  await play.live({ seconds: 3 });
  expect([mgrBag.getItemAmount(loved.geneId), plants[1]!.hybridizationItemId]).toEqual([0, loved.geneId]);
  await play.tap('vHudFarm/buttonCrop');
  await play.live({ seconds: 1 });
  expect(play.texts()).toContain('已与白菜进行杂交');
  play.closeAll();

  plants[1]!.hybridizationSuccess = 100;
  await play.pass({ hours: 5 });
  mgrGameTimer.tryOpenNewDay();
  await play.live({ seconds: 2 });
  play.closeAll();
  // A rare radish would count as another crop.
  plants[1]!.specialItemId = 0;
  await standOn(2);
  await play.tap('vHudFarm/收获');
  await play.live({ seconds: 4 });
  expect(mgrBag.getItemAmount(loved.itemId)).toBeGreaterThan(0);
  expect(mgrPlot.isTaskFinished(TRIAL)).toBe(true);
  play.closeAll();
  mgrPlot.obtainTaskReward(TRIAL);
  play.closeAll();
  role!.setPosition(centre.x + 60, centre.y - 20);
  await somebody.ask('BuildingAgriculturalCenter', '杂交手册');
  expect(play.texts()).toEqual(expect.arrayContaining(['各有所爱', '省一道工序']));
});
