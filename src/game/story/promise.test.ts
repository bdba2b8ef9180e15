import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

/** Prices of a thing in all shops: counters, clothes, furniture, tools, cars. */
function pricesOf({ table }: Play, itemId: number): number[] {
  const byItem = Object.values(table('npc_shop_db')).flatMap((good) => (good.itemId === itemId ? good.price : []));
  const own = [table('role_cloth_db')[itemId], table('furniture_db')[itemId], table('farm_tool_db')[itemId], table('car_db')[itemId]];
  return [...byItem, ...own.flatMap((row) => row?.price ?? [])];
}

it.each([1, 2] as const)('everything to save for in life %s costs what the card says', async (slot) => {
  const play = await newGame({ slot, day: 20, hour: 10 });
  const { mgrRentHouse, mgrTask } = play.game;
  const wrong: string[] = [];
  let found = 0;
  for (const { id, price } of Object.values(play.table('small_wish_db'))) {
    const step = play.table('plot_main_task_db')[id];
    const deed = play.table('base_task_db')[step?.baseTaskId ?? 0];
    if (!price || !step || !deed) continue;
    const named = mgrTask.priceOf(step.shortDesc ?? '');
    const real = deed.exeMsg === 'MSG_RENT_HOUSE' ? [mgrRentHouse.getRentConsume(deed.exeValue)] : pricesOf(play, Number(deed.param));
    found += real.length ? 1 : 0;
    if (named !== price || (real.length && !real.includes(price))) wrong.push(`${id} ${step.title}: card ${named}, wish ${price}, sold for ${real}`);
  }
  expect(wrong).toEqual([]);
  expect(found).toBeGreaterThan(9);
});
