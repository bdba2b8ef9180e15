import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const [BUN, PIE] = [104001002, 104001007];

it('sends things over by a tap, by hand, and several at once', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const { mgrBag, mgrWarehouse2 } = play.game;
  const sides = () => [BUN, PIE].map((id) => [mgrBag.getItemAmount(id), mgrWarehouse2.getItemAmount(id)]);
  for (const id of [BUN, PIE]) mgrBag.addItemAmount(id, 5, '');
  await play.open('vWarehouseDialog', {});

  const screen = play.view('vWarehouseDialog');
  const first = (grid: 'nodeItems' | 'nodeWarehouseItems') => {
    const { x, y, height } = screen[grid].worldBounds;
    return { x: x + 40, y: y + height - 40 };
  };

  // One less than all.
  await play.tap(first('nodeItems'));
  await play.tap('vWarehouseMoveItemDialog/less');
  await play.tap('vWarehouseMoveItemDialog/buttonOk');
  expect(sides()).toEqual([
    [1, 4],
    [5, 0],
  ]);

  await play.drag(first('nodeWarehouseItems'), { x: -300, y: 40 });
  await play.tap('vWarehouseMoveItemDialog/buttonOk');
  expect(sides()).toEqual([
    [5, 0],
    [5, 0],
  ]);

  await play.tap('buttonMutipleBagSelect');
  await play.tap('buttonMoveToWarehouse');
  expect(play.tips.at(-1)).toBe('请先选择要批量转移的物品!');
  const { x, y } = first('nodeItems');
  const nextCell = { x: x + 88, y };
  // One by its box, the other by its picture.
  await play.tap({ x: x + 20, y: y + 22 });
  await play.tap(nextCell);
  await play.tap('buttonMoveToWarehouse');
  expect(sides()).toEqual([
    [0, 5],
    [0, 5],
  ]);
  expect(play.texts().join()).not.toContain('undefined');
});
