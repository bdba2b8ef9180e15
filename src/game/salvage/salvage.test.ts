import { beforeEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';

const [MAGNET, BOX, BICYCLE, ANCHOR] = [123_000_001, 123_000_002, 118_000_003, 123_001_006];
let play: Play;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);
const river = () => play.game.mgrSalvage;
/** Goes to the second place at the river. */
async function atTheBank(): Promise<void> {
  const { x, y } = play.world.allBuildings.SalvagePos![2]!;
  play.world.transmitToPos(x, y);
  await play.live({ seconds: 3 });
}
const pile = () => play.view('vSalvageDialog');

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 12, hour: 10 });
});

it('a whole pull brings a bicycle and an iron box, and wears the magnet', async () => {
  play.game.mgrBag.addItemAmount(MAGNET, 1, '');
  await atTheBank();
  await play.closeAll();
  await play.tap('vHudSalvage/buttonBeginSalvage');
  await play.until('a full magnet', () => play.shows('vSalvageDialog') && pile().isResourceLoaded(), 60);
  const dialog = pile();
  expect(dialog.nodeItems).toHaveLength(8);
  // Free things go into the bag if they are wanted, and otherwise to 柴叔.
  const slots = ([1, 2, 3, 4, 5, 6] as const).map((n) => dialog[`nodeBagItem${n}`]);
  while (dialog.nodeItems.length > 0) {
    const item = dialog.nodeItems.find((one) => one.isCanMove())!;
    const wanted = [BOX, BICYCLE].includes(item.itemId);
    const to = wanted ? slots.shift()! : dialog.nodeTrash;
    const [from, at] = [item.node.toWorld(), to.toWorld()];
    await play.drag(from, { x: at.x - from.x, y: at.y - from.y });
  }
  await play.tap('vSalvageDialog/buttonOk');
  expect({ gotBox: has(BOX) >= 1, bicycles: has(BICYCLE), durability: play.game.mgrItems.getItemData(MAGNET)?.param?.durability }).toEqual({
    gotBox: true,
    bicycles: 1,
    durability: 92,
  });
  expect(river().isInSalvage()).toBe(false);
  // The message after the pull names what the scrapyard pays. It leaves the player the bicycle.
  const told = Number(play.tips.find((tip) => tip.startsWith('捞上来的'))?.match(/给([\d.]+)元/)?.[1]);
  const before = play.gold;
  await play.open('vRiverSaleDialog');
  await play.tap('vRiverSaleDialog/铁盒');
  await play.tap('vRiverSaleDialog/buttonSellAll');
  expect([play.gold - before, has(BICYCLE)]).toEqual([expect.closeTo(told, 0), 1]);
});

it('the scrapyard buys a second bicycle, but not the last one', async () => {
  play.game.mgrBag.addItemAmount(BICYCLE, 2, '');
  const before = play.gold;
  await play.open('vRiverSaleDialog');
  await play.tap('vRiverSaleDialog/自行车');
  expect(play.shows('vRiverSaleDialog/buttonSellAll')).toBe(false);
  await play.tap('vRiverSaleDialog/buttonSell');
  expect([play.gold - before, has(BICYCLE), play.shows('vRiverSaleDialog/自行车')]).toEqual([90, 1, false]);
});

it.each([
  ['without a magnet', () => {}, '磁铁'],
  ['after eight', () => play.game.mgrGameTimer.setDayAndTime(12, 20 * 3600), '太晚了'],
])("the player can't begin %s", async (_when, prepare, tip) => {
  await atTheBank();
  prepare();
  const tips: string[] = [];
  Object.assign(play.game.mgrTip, { showMsgTip: (text: string) => tips.push(text) });
  river().beginSalvage();
  expect([river().isInSalvage(), tips.join()]).toEqual([false, expect.stringContaining(tip)]);
});

it("tells once why the player can't walk away during a pull", async () => {
  play.game.mgrBag.addItemAmount(MAGNET, 1, '');
  await atTheBank();
  await play.closeAll();
  river().beginSalvage();
  await play.key('w', 1);
  await play.key('a', 3);
  expect(play.tips.filter((tip) => tip.includes('绳子'))).toHaveLength(1);
});

it('a player who is moved away during a pull loses the things on the magnet', async () => {
  play.game.mgrBag.addItemAmount(MAGNET, 1, '');
  await atTheBank();
  river().beginSalvage();
  play.world.transmitToPos(0, 0);
  await play.live({ seconds: 2 });
  expect({ atRiver: river().isInSalvage(), pulling: river().bInSalvageAnim, haulOpen: play.shows('vSalvageDialog') }).toEqual({
    atRiver: false,
    pulling: false,
    haulOpen: false,
  });
});

it('a player who is moved elsewhere is no longer at the river, and can come back', async () => {
  await atTheBank();
  const place = play.world.allBuildings.SalvagePos![2]!;
  const { x, y } = play.world.allBuildings.BuildingHotel![0]!;
  // The player can leave so suddenly that the place isn't updated any more.
  const turns = (['tryUpdate', 'tryUpdateLazy'] as const).map((turn) => vi.spyOn(place, turn).mockReturnValue(false));
  play.world.transmitToPos(x, y);
  await play.live({ seconds: 2 });
  for (const turn of turns) turn.mockRestore();
  expect(river().isNearRiver()).toBe(false);
  await atTheBank();
  expect(river().isNearRiver()).toBe(true);
});

it('the price of iron changes from day to day', () => {
  const prices = [river().getScrapPrice(ANCHOR)];
  for (let night = 0; night < 3; night++) {
    play.game.mgrGameTimer.tryEndToday();
    play.game.mgrGameTimer.tryOpenNewDay();
    prices.push(river().getScrapPrice(ANCHOR));
  }
  expect(new Set(prices).size).toBeGreaterThan(1);
});

it.each([
  [
    [2, 1, 1],
    [1, 2, 4],
    [1, 2, 0],
  ],
  [
    [2, 2, 1],
    [1, 3, 4],
    [2, 1, 0],
  ],
  [
    [5, 1],
    [1, 6],
    [1, 0],
  ],
])('things drawn at depths %j lie at %j', (drawn, depths, order) => {
  const lying = river().increaseItemLevel(drawn.map((level, itemId) => ({ itemId, level })));
  expect([lying.map(({ level }) => level), lying.map(({ itemId }) => itemId)]).toEqual([depths, order]);
});

it('a box holds one treasure, which can be sold once, for its own price', () => {
  play.game.mgrBag.addItemAmount(BOX, 2, '');
  const ids = [river().openIronBox()!, river().openIronBox()!, river().openIronBox()];
  expect([ids[2], has(BOX)]).toEqual([undefined, 0]);
  const [first, second] = river().getAllTreasureItems();
  river().identifyTreasureItem(first!.param.treasureItemId, first!.param.uuid);
  const known = river().getTreasureById(first!.param.treasureItemId, first!.param.uuid)!;
  const before = play.gold;
  expect([river().sellTreasureItem(known), river().sellTreasureItem(known)]).toEqual([true, false]);
  expect([known.param.bIdentify, play.gold - before]).toEqual([true, known.param.price]);
  // The developers' simulation puts nothing into the bag.
  river()._analogData(5);
  expect(river().getAllTreasureItems()).toEqual([second]);
});

it("七月's ring comes up at the tenth pull at the latest, and only once", () => {
  const RING = 114_000_001;
  Object.assign(play.game.mgrLove, { getLoveStage: () => 5, getLoveProgress: () => 3 });
  play.machine.force(...Array.from({ length: 30 }, () => 0.95));
  const pulls = Array.from({ length: 12 }, () => {
    river().tryAddLoveSalvageCount();
    return has(RING);
  });
  expect(pulls).toEqual([...Array.from({ length: 9 }, () => 0), 1, 1, 1]);
});
