import { beforeEach, expect, it } from 'vitest';
import { cropOf } from '#content/goods/crops';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import { grid_state, seed_stage } from './codes';
import type { FarmGrid } from './record';

const HOE = 111_006_001;
const CAN = 111_006_011;
const MANURE = 111_006_031;
const CABBAGE = cropOf('白菜');

let play: Play;
let grid: FarmGrid;
const farm = () => play.game.mgrFarm;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);

const begin = mornings({ slot: 1, day: 7, hour: 8, gold: 200 });
beforeEach(async () => {
  play = await begin();
  farm().unlockGrid(1, 1, false, true);
  grid = farm().getGridInfo(1, 1)!;
  for (const id of [HOE, CAN, MANURE]) play.game.mgrBag.addItemAmount(id, 1, '');
  play.game.mgrBag.addItemAmount(CABBAGE.seedId, 2, '');
});

it('a cabbage that is sown in the morning can be pulled the next morning', async () => {
  expect(farm().seeding(CABBAGE.seedId, grid)).toBe(false);
  expect(play.tips.at(-1)).toBe('需要先翻土哦!');
  expect(farm().plow(HOE, grid)).toBe(true);
  expect(farm().seeding(CABBAGE.seedId, grid)).toBe(true);
  expect(has(CABBAGE.seedId)).toBe(1);
  expect(farm().harvest(grid)).toBeNull();
  await play.pass({ hours: 4 });
  expect(grid.seedStage).toBe(seed_stage.grow);
  play.game.mgrGameTimer.setDayAndTime(8, 7 * 3600);
  await play.pass({ minutes: 1 });
  expect(farm().getHarvestGridNum()).toBe(1);
  const harvest = farm().harvest(grid)!;
  expect(harvest.itemId).toBe(CABBAGE.itemId);
  expect(has(CABBAGE.itemId)).toBe(harvest.amount);
  expect(harvest.amount).toBeGreaterThanOrEqual(3);
  expect(grid).toMatchObject({ seedId: 0, state: grid_state.unturned });
  expect(farm().harvest(grid)).toBeNull();
});

it('the new level is shown after the harvest', async () => {
  farm().plow(HOE, grid);
  farm().seeding(CABBAGE.seedId, grid);
  grid.seedStage = seed_stage.mature;
  farm().addExp(farm().getExpMax() - 1);
  play.closeAll();
  expect(farm().harvest(grid)).not.toBeNull();
  expect([farm().getLevelInfo().level, play.dialogs()]).toEqual([2, []]);
  await play.live({ seconds: 2 });
  expect(play.dialogs()).toContain('vFarmLevelUpDialog');
});
