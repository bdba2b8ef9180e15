import { expect, it, vi } from 'vitest';
import { cropOf } from '#content/goods/crops';
import { newGame } from '@/headless';
import { frameCost } from '../../../test/frameCost';
import { grid_state, seed_stage } from './codes';

/** Milliseconds a frame that all fields may cost, with a full crew of workers. */
const MAX_MS = 0.5;
const FIELDS = [1, 2, 3, 4];
const WORKERS = [301, 302, 303, 304, 305, 306, 307, 308, 309, 310, 311, 312];

it('four sown fields with all workers cost at most half a millisecond a frame, and nothing off the screen', async () => {
  const play = await newGame({ slot: 2, day: 9, hour: 10, gold: 10_000 });
  const { mgrFarm, mgrFarmWorker } = play.game;
  const world = play.world;
  await play.appears('vSeriesTaskReceiveDialog', 10);
  play.closeAll();
  for (const fieldId of FIELDS) {
    for (let gridId = 1; gridId <= 12; gridId++) {
      mgrFarm.unlockGrid(fieldId, gridId, false, true);
      const grid = mgrFarm.getGridInfo(fieldId, gridId)!;
      mgrFarm.plow(0, grid, true);
      mgrFarm.seeding(cropOf('白菜').seedId, grid, true);
      grid.seedStage = seed_stage.mature;
      if (gridId % 3 === 0) grid.state = grid_state.pest;
    }
  }
  for (const [i, workerId] of WORKERS.entries()) {
    mgrFarmWorker.addNewWorker(workerId);
    mgrFarmWorker.hireWorker(1 + (i % 4), workerId, Math.floor(i / 4));
  }
  play.closeAll();

  const away = { x: -3000, y: -500 };
  const elsewhere = await frameCost(play, away);
  const { x, y } = mgrFarm.getGridPos(1, 6)!.pos;
  expect((await frameCost(play, { x, y })) - elsewhere).toBeLessThan(MAX_MS);

  const plants = world.actorsIn({ x: x - 300, y: y - 200, width: 600, height: 400 }, ({ name }) => /^FarmGrid/.test(name));
  expect(plants.length).toBeGreaterThan(12);
  await frameCost(play, away);
  const turns = plants.flatMap((plant) => [vi.spyOn(plant, 'update'), vi.spyOn(plant, 'updateLazy')]);
  await play.step(2);
  expect(turns.reduce((sum, { mock }) => sum + mock.calls.length, 0)).toBe(0);
}, 30_000);
