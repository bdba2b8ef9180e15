import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';

it('the player walks in front of the racks and calls them one at a time', async () => {
  const play = await newGame({ slot: 2, day: 3 });
  await play.open('vWarehouseMoveDialog', {});
  const room = play.view('vWarehouseMoveDialog');
  const x = () => room.nodeRoot.children.find(({ name }) => name === 'role')!.x;
  const before = x();
  await play.key('d', 1);
  expect(x()).toBeGreaterThan(before + 90);
  // The player stops at the wall.
  await play.key('d', 8);
  expect(x()).toBeLessThan(480);

  await play.tap('buttonType2');
  expect(play.shows('buttonType3')).toBe(false);
  await play.step(1);
  await play.tap('buttonType3');
  expect(play.shows('nodeActive3')).toBe(false);
});

it('shows a shelf in pages', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const { mgrWarehouse2 } = play.game;
  const foods = Object.values(play.table('item_template_db')).filter(({ flag, itemType }) => flag === ItemConst.ITEM_FLAG_GOODS && itemType === 1);
  const arrows = () => ['buttonPrePage', 'buttonNextPage'].map((name) => play.shows(`vWarehouseCheckDialog/${name}`));
  for (const { id } of foods.slice(0, 27)) mgrWarehouse2.addItemAmount(id, 1);
  await play.open('vWarehouseCheckDialog');
  expect(arrows()).toEqual([false, false]);

  mgrWarehouse2.addItemAmount(foods[27]!.id, 7);
  await play.open('vWarehouseCheckDialog');
  expect(arrows()).toEqual([false, true]);
  await play.tap('vWarehouseCheckDialog/buttonNextPage');
  expect([arrows(), play.texts().includes('7')]).toEqual([[true, false], true]);
});
