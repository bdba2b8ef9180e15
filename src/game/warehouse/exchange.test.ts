import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { closePage, reopen } from '../../../test/closedPage';

const [BUN, PIE, SEDAN] = [104001002, 104001007, 10000851];

it('moves items by a tap, by dragging, and several at once', async () => {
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

  // Moves all but one.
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
  // One is chosen by its box, the other by its picture.
  await play.tap({ x: x + 20, y: y + 22 });
  await play.tap(nextCell);
  await play.tap('buttonMoveToWarehouse');
  expect(sides()).toEqual([
    [0, 5],
    [0, 5],
  ]);
  expect(play.texts().join()).not.toContain('undefined');
});

it.each([
  { what: 'the rebuilt car', column: 0, sends: true },
  { what: 'the plain one', column: 1, sends: false },
])('moves $what of two over and back, as the player chose', async ({ column, sends }) => {
  const play = await newGame({ slot: 1, day: 3 });
  const { mgrBag, mgrItems, mgrWarehouse2 } = play.game;
  mgrBag.addItemAmount(SEDAN, 2, '');
  mgrItems.setItemParamValue(SEDAN, undefined, ['carModifyInfo', 'uuid'], [{ slots: {} }, 0]);
  /** For each side: whether each car there is rebuilt. */
  const sides = () =>
    [mgrItems, mgrWarehouse2].map((store) =>
      store.getItems(SEDAN).flatMap(({ amount, param }) => (amount > 0 ? [Boolean(param?.carModifyInfo)] : [])),
    );
  await play.open('vWarehouseDialog', { typeId: play.table('item_template_db')[SEDAN]!.itemType });
  const { nodeItems, nodeWarehouseItems } = play.view('vWarehouseDialog');
  const cell = ({ x, y, height }: { x: number; y: number; height: number }, n: number) => ({ x: x + 40 + 88 * n, y: y + height - 40 });
  const send = async (at: { x: number; y: number }) => {
    await play.tap(at);
    await play.tap('vWarehouseMoveItemDialog/buttonOk');
  };
  await send(cell(nodeItems.worldBounds, column));
  expect(sides()).toEqual([[!sends], [sends]]);
  // The other car follows, and only the chosen one goes back.
  await send(cell(nodeItems.worldBounds, 0));
  expect(sides()).toEqual([[], expect.arrayContaining([true, false])]);
  await send(cell(nodeWarehouseItems.worldBounds, column));
  expect(sides()).toEqual([[sends], [!sends]]);
});

it('items in the warehouse count as owned: nobody sells them again, and people go on giving thanks for them', async () => {
  const [CLINIC, CERTIFICATE] = [106004420, 109000001];
  const play = await newGame({ slot: 1, day: 50, hour: 10 });
  const { mgrBag, mgrWarehouse2, mgrExpress, GameProxy } = play.game;
  const offers = () => {
    const isOffered = (id: number) => GameProxy.isOffered(play.table('fix_NPC_option_db')[id]!);
    return { gauge: isOffered(506004420), thanks: isOffered(506004421), lesson: isOffered(509002020), staff: mgrExpress.isUnlockStaff() };
  };
  expect(offers()).toEqual({ gauge: true, thanks: false, lesson: true, staff: false });
  for (const id of [CLINIC, CERTIFICATE]) {
    mgrBag.addItemAmount(id, 1, '');
    mgrWarehouse2.moveItemFromBagTowarehouse(id, 1);
  }
  expect(offers()).toEqual({ gauge: false, thanks: true, lesson: false, staff: true });
});

it("items in the warehouse don't come back into the bag at each start", async () => {
  const [DOG, DOG_TAG, FIGHTER] = [1, 125000101, 1] as const;
  const first = await newGame({ slot: 1, day: 50, hour: 10 });
  first.game.mgrNewPet.getPet(DOG);
  const held = ({ game }: Play) => [DOG_TAG, FIGHTER].map((id) => [game.mgrBag.getItemAmount(id), game.mgrWarehouse2.getItemAmount(id)]);
  const next = await reopen(closePage(first));
  for (const id of [DOG_TAG, FIGHTER]) next.game.mgrWarehouse2.moveItemFromBagTowarehouse(id, 1);
  const stored = held(next);
  expect([stored, held(await reopen(closePage(next)))]).toEqual([stored, stored]);
  expect(stored).toEqual([
    [0, 1],
    [0, 1],
  ]);
});
