/*
 * Lets workers tend fields for weeks and checks the balance of what they use and bring. The first
 * test spends the same month in steps of different length, counting the reported deeds and
 * comparing them with the seeds and the wear missing from the store. The second one weighs the
 * harvest of four fields against seeds and wages. Time stops shortly before nine in the evening
 * and goes on at 7 the next morning.
 */
import { expect, it } from 'vitest';
import { cropOf } from '#content/goods/crops';
import { newGame, type Play } from '@/headless';

/**
 * The event that a deed reports, and the tool that it wears.
 */
const TOOLS = { MSG_DO_HOEING: 111_006_001, MSG_FARM_WATER: 111_006_011, MSG_FARM_DISINSECTION: 111_006_021 } as const;
const { seedId, itemId } = cropOf('西兰花');
const DAYS = 30;
/**
 * Seeds and pieces of each tool in the store, and the durability that one deed takes from a tool.
 */
const [SEEDS, PIECES, A_USE] = [400, 40, 2];
/** Workers who neither save tools nor bring any. */
const HANDS = [301, 309];

/** A field with two workers and a full store. */
async function fieldWithHands(): Promise<Play> {
  // The same seed for each run, so that the runs differ only in the length of their steps.
  const play = await newGame({ slot: 2, day: 10, hour: 7, gold: 100_000, seed: 5 });
  const { mgrBag, mgrFarm, mgrFarmWorker } = play.game;
  for (let gridId = 1; gridId <= 12; gridId++) mgrFarm.unlockGrid(1, gridId, false, true);
  for (const [place, workerId] of HANDS.entries()) {
    mgrFarmWorker.addNewWorker(workerId);
    mgrFarmWorker.hireWorker(1, workerId, place);
  }
  for (const [id, amount] of [[seedId, SEEDS], ...Object.values(TOOLS).map((tool) => [tool, PIECES])] as [number, number][]) {
    mgrBag.addItemAmount(id, amount, '');
    mgrFarmWorker.transferTools2WareHouse(1, id, amount);
  }
  return play;
}
/** Lets days pass in steps of `hours`, while the player isn't at the field. */
function spendMonth({ game }: Play, hours: number) {
  const { mgrFarmWorker, mgrGameTimer, mgrItems, mgrTask } = game;
  const deeds: Record<string, number> = {};
  // Bound, because it is called below without its object. The wrapper counts each event and passes
  // it on unchanged.
  const commit = mgrTask.commitData.bind(mgrTask);
  mgrTask.commitData = (event, ...more) => {
    deeds[event] = (deeds[event] ?? 0) + 1;
    return commit(event, ...more);
  };
  for (let day = 10; day < 10 + DAYS; day++) {
    mgrGameTimer.setDayAndTime(day, 7 * 3600);
    // The last step is cut short so that the day ends at 20.9: steps of 14 hours become a single
    // one of 13.9, and steps of 1 hour end with one of 0.9.
    for (let hour = 7; hour < 20.9; hour += hours) mgrGameTimer.trySkipTime(Math.min(hours, 20.9 - hour) * 3600, false);
  }
  // Stops the counting once the month is over.
  mgrTask.commitData = commit;
  // Durability lost by all pieces together. Tools that are used up are missing from the stacks and
  // so count as fully worn. With 39 hoes at 100 and one at 98, it is 4000 − 3998 = 2.
  const wear = (tool: number): number => {
    const stacks = mgrFarmWorker.getWareHouse(1, tool)![tool]!;
    return PIECES * mgrItems.getItemDurability(tool)! - stacks.reduce((sum, { amount, param }) => sum + amount * param!.durability!, 0);
  };
  return {
    deeds,
    wear,
    harvest: mgrFarmWorker.getToolAmountFromWareHouse(1, itemId),
    seeds: SEEDS - mgrFarmWorker.getToolAmountFromWareHouse(1, seedId),
  };
}

it('workers do the same in a month whether time runs or is skipped, and lose no seeds or tools', async () => {
  const harvests: number[] = [];
  // Steps of a minute, an hour and the whole working day.
  for (const hours of [1 / 60, 1, 14]) {
    const { deeds, wear, harvest, seeds } = spendMonth(await fieldWithHands(), hours);
    harvests.push(harvest);
    // Each sowing takes exactly one seed. Likewise, the wear of each tool must be 2 for each of
    // its deeds, or 0 if there were none.
    expect(seeds).toBe(deeds.MSG_DO_SEEDING);
    for (const [event, tool] of Object.entries(TOOLS)) expect([event, wear(tool)]).toEqual([event, A_USE * (deeds[event] ?? 0)]);
  }
  const [lived = 0, hourly = 0, skipped = 0] = harvests;
  // Twelve beds, each of which is harvested every second morning.
  expect(lived).toBeGreaterThan(12 * 3 * (DAYS / 2 - 1));
  // Longer steps may change the harvest by less than 8 percent.
  expect([hourly / lived, skipped / lived].map((part) => Math.abs(part - 1) < 0.08)).toEqual([true, true]);
});

it('four fields with workers bring less than half of what the player earns by working', async () => {
  const [FIELDS, SUMMER, WEEK, USUAL] = [4, 170, 7, 1400];
  const { seedId, itemId, seedPrice } = cropOf('毛豆');
  const play = await newGame({ slot: 1, day: SUMMER, hour: 7, seed: 5 });
  const { mgrBag, mgrFarm, mgrFarmWorker, mgrGameTimer } = play.game;
  for (let field = 1; field <= FIELDS; field++) {
    for (let gridId = 1; gridId <= 12; gridId++) mgrFarm.unlockGrid(field, gridId, false, true);
    // Workers 301 to 304, one for each field.
    mgrFarmWorker.addNewWorker(300 + field);
    mgrFarmWorker.hireWorker(field, 300 + field, 0);
    for (const id of [seedId, ...Object.values(TOOLS)]) {
      mgrBag.addItemAmount(id, SEEDS, '');
      mgrFarmWorker.transferTools2WareHouse(field, id, SEEDS);
    }
  }
  let wages = 0;
  for (let day = SUMMER; day < SUMMER + WEEK; day++) {
    mgrGameTimer.setDayAndTime(day, 7 * 3600);
    mgrGameTimer.trySkipTime(13.9 * 3600, false);
    // Added up before nine, because the total falls to 0 once the wages are paid.
    wages += mgrFarmWorker.getTotalWages();
  }
  const inStore = (id: number) => [1, 2, 3, 4].reduce((sum, field) => sum + mgrFarmWorker.getToolAmountFromWareHouse(field, id), 0);
  const sown = FIELDS * SEEDS - inStore(seedId);
  // Profit per day: the harvest at market price, less the seeds sown and the wages.
  const brings = (inStore(itemId) * mgrFarm.getMarketPrice(itemId) - sown * seedPrice - wages) / WEEK;
  // Makes sure that the workers were busy: more than 240 seeds in the week.
  expect(sown).toBeGreaterThan(40 * (WEEK - 1));
  // Between 280 and 630 元 a day, so that workers are worth hiring but don't replace the player's
  // own work.
  expect(brings).toBeGreaterThan(0.2 * USUAL);
  expect(brings).toBeLessThan(0.45 * USUAL);
});
