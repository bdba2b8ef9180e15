/*
 * Tests moves from the bag to the warehouse and the takeover of old saves, using the game's
 * managers without a screen. begin runs before each test, and the tests of old saves call it again
 * with their own record.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { gameInPieces } from '@/headless';

const { game, cfg, MsgHandler } = gameInPieces();
// Silences the managers that miss their tables. This test needs only the warehouse.
for (const voice of ['warn', 'error'] as const) vi.spyOn(console, voice).mockImplementation(() => {});
const [GOLD, BUN] = [2, 31];
const { mgrItems, mgrWarehouse2: warehouse, mgrRecord, mgrGameTimer } = game;

/**
 * Tables, record and clock are set first, because the managers are loaded from them in the last
 * step.
 */
const begin = (record: Record<string, unknown> = {}): void => {
  cfg.setAllDbs({ item_template_db: Object.fromEntries([GOLD, BUN].map((id) => [id, { id, flag: 2 }])) });
  mgrRecord.replaceRolePart(1, {});
  mgrGameTimer.loadedRoleId = 1;
  mgrGameTimer.setDayAndTime(5, 25_200);
  for (const [key, value] of Object.entries(record)) mgrGameTimer.setData(key, value);
  game.mgrGameRole.loadRoleManagers();
};
beforeEach(() => begin());

it('moves the newest items first, unchanged, and refuses more than there are', () => {
  mgrItems.addItemAmount(BUN, 3, '', true, { price: 1 });
  mgrItems.addItemAmount(BUN, 2, '', true, { price: 2 });
  // Serves as the owner of the listener and as the log of what it heard.
  const heard: unknown[] = [];
  MsgHandler.registerListeners(heard, { MSG_MOVE_ITEM_TO_WAREHOUSE: (id) => heard.push(id) });
  const errors = vi.mocked(console.error);
  // Drops earlier errors, so that the single one counted below comes from the refused move.
  errors.mockClear();
  // The bag holds 3 + 2 = 5, so a move of 6 is refused as a whole and sends no message.
  warehouse.moveItemFromBagTowarehouse(BUN, 6);
  expect([heard, errors.mock.calls.length]).toEqual([[], 1]);
  // Takes both buns of price 2 first, then two of the three at price 1, which leaves one in the
  // bag.
  warehouse.moveItemFromBagTowarehouse(BUN, 4);
  expect({ heard, inBag: mgrItems.getItems(BUN), inWarehouse: warehouse.getItems(BUN) }).toEqual({
    heard: [BUN],
    inBag: [{ itemId: BUN, amount: 1, param: { price: 1 } }],
    inWarehouse: [
      { itemId: BUN, amount: 2, param: { price: 2 } },
      { itemId: BUN, amount: 2, param: { price: 1 } },
    ],
  });
});

// The rows whose first stack is 5 of BUN or 20000 of GOLD expect the difference, such as 7 - 5 =
// 2. The other two expect the sum, such as 1 + 7 = 8.
it.each([
  { id: BUN, amounts: [5, 5], left: 0 },
  { id: BUN, amounts: [5, 7], left: 2 },
  { id: BUN, amounts: [1, 7], left: 8 },
  { id: GOLD, amounts: [5_000, 20_000], left: 25_000 },
  { id: GOLD, amounts: [20_000, 30_000], left: 10_000 },
])('takes over $amounts of an old save as $left, once', ({ id, amounts, left }) => {
  begin({ mgrWarehouse: { itemData_general: { [id]: amounts.map((amount) => ({ amount })) } } });
  // begin has already loaded the managers once. The second load shows that the takeover does not
  // repeat.
  game.mgrGameRole.loadRoleManagers();
  expect(warehouse.getItemAmount(id)).toBe(left);
});
