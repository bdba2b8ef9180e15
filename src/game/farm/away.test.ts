import { expect, it } from 'vitest';
import { crops } from '#content/goods/crops';
import { newGame } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';
import { season_type, seed_stage } from './codes';

const BLUE = 4;
/** Three crops that ripen after one, two and three days. */
const plants = [1, 2, 3].map((days) => crops.find((crop) => crop.days === days && crop.seasons.includes(season_type.winter))!);

/** Returns the harvests of each crop in thirty days. Beside the field time passes in quarters of an hour, away from it in longer skips. */
async function month(bBeside: boolean): Promise<number[]> {
  const play = await newGame({ slot: 1, day: 9, hour: 7 });
  const { mgrFarm, mgrGameTimer, mgrRadioStation } = play.game;
  // Without this, random radio news would make the two runs differ.
  mgrRadioStation.settlement = (_effect, value) => value;
  const { role } = play.world;
  const beds = plants.map((_, i) => {
    mgrFarm.unlockGrid(1, i + 1, false, true);
    mgrFarm.transformGrid(1, i + 1, BLUE, true);
    return mgrFarm.getGridInfo(1, i + 1)!;
  });
  const { x, y } = mgrFarm.getGridPos(1, 2)!.pos;
  role!.setPosition(bBeside ? x : 3000, bBeside ? y : -1500);
  const harvests = plants.map(() => 0);
  for (let day = 0; day < 30; day++) {
    for (const [i, grid] of beds.entries()) {
      if (grid.seedStage === seed_stage.mature && mgrFarm.harvest(grid, 0, false)) harvests[i]! += 1;
      if (!grid.seedId && mgrFarm.plow(0, grid, true)) mgrFarm.seeding(plants[i]!.seedId, grid, true);
    }
    if (bBeside) for (let quarter = 0; quarter < 54; quarter++) mgrGameTimer.trySkipTime(HOUR / 4);
    else mgrGameTimer.trySkipTime(13.5 * HOUR);
    play.closeAll();
    mgrGameTimer.tryOpenNewDay();
    play.closeAll();
  }
  return harvests;
}

it('plants grow equally in thirty days, with the player beside them or away', async () => {
  const beside = await month(true);
  expect(beside.every((count) => count >= 7)).toBe(true);
  expect(await month(false)).toEqual(beside);
}, 60_000);
