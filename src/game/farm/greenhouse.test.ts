import { expect, it } from 'vitest';
import { cropOf } from '#content/goods/crops';
import { newGame } from '@/headless';
import { seed_stage } from './codes';

const tomato = cropOf('番茄');

it('a greenhouse is bought at its sign, ripens tomatoes in winter, can be entered, and asks before it is folded', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 8, gold: 6100 });
  const { mgrFarm, mgrGame, mgrGameTimer } = play.game;
  const { role } = play.world;
  await play.appears('vSeriesTaskReceiveDialog', 10);
  play.closeAll();
  for (let gridId = 1; gridId <= 12; gridId++) mgrFarm.unlockGrid(1, gridId, false, true);
  const grid = mgrFarm.getGridInfo(1, 6)!;
  mgrFarm.plow(0, grid, true);
  mgrFarm.seeding(tomato.seedId, grid, true);
  const sign = mgrGame.getNpcPos('FarmGreenhouseTag', 1);
  const go = async (x: number, y: number) => {
    role!.setPosition(x, y);
    await play.live({ seconds: 1 });
  };
  await go(sign.x + 20, sign.y);
  await play.tap('大棚');
  await play.tap('vFarmBuildGreenhouseDialog/buttonPurchase');
  await play.live({ seconds: 1 });
  expect({ open: mgrFarm.isGreenhouseOpen(1), gold: play.gold, dialogs: play.dialogs() }).toEqual({ open: true, gold: 100, dialogs: [] });

  // The way leads through the front door to the plant in the middle.
  const bed = mgrFarm.getGridPos(1, 6)!.pos;
  role!.move2Pos(bed);
  await play.live({ seconds: 12 });
  expect(Math.hypot(role!.x - bed.x, role!.y - bed.y)).toBeLessThan(40);

  await play.pass({ hours: 8 });
  mgrGameTimer.tryOpenNewDay();
  await play.live({ seconds: 2 });
  play.closeAll();
  expect(grid.seedStage).toBe(seed_stage.mature);

  await go(sign.x + 20, sign.y);
  await play.tap('大棚');
  await play.tap('vFarmBuildGreenhouseDialog/buttonCloseGreenhouse');
  await play.live({ seconds: 1 });
  expect(mgrFarm.isGreenhouseOpen(1), 'nobody loses a tomato by folding it away, unasked').toBe(true);
  await play.tap('vPromptDialog/收起来');
  await play.live({ seconds: 1 });
  expect({ open: mgrFarm.isGreenhouseOpen(1), owned: mgrFarm.isPurchasedGreenhouse(1), tip: play.tips.at(-1) }).toEqual({
    open: false,
    owned: true,
    tip: '已收起大棚!',
  });
});
