import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';
import type { SellGrid } from './sellGrid';

const COUNTERS = [
  ...['vRiverSaleDialog', 'vRanchSellDialog', 'vFellingSellDialog', 'vLoyaltySellDialog', 'vFurnitureSellDialog', 'vPeachGardenSellDialog'],
  ...['vStallSellDialog', 'vFoodChangeDialog', 'vCookSellDialog', 'vDisassemblyItemSellDialog', 'vFarmMarketDialog', 'vMusselSellDialog'],
];
/** Seconds between two taps of a player who doesn't read. */
const QUICK = 0.1;

it('at every counter only the chosen thing is sold, however often the player taps', async () => {
  const play = await newGame({ slot: 1, day: 45, hour: 10 });
  const { mgrBag } = play.game;
  const ids = Object.values(play.table('item_template_db')).map(({ id }) => id);
  // Some items need more data than an amount, and log an error here.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const faults: string[] = [];
  for (const name of COUNTERS) {
    for (const id of ids) if (mgrBag.getItemAmount(id) < 2) mgrBag.addItemAmount(id, 2, '');
    await play.open(name);
    const counter = play.view(name) as SellGrid;
    const kinds = () => (counter as unknown as { getItemIds(): number[] }).getItemIds();
    const before = kinds();
    if (counter.curItemId !== 0) faults.push(`${name} chooses unasked`);
    await play.tap(`${name}/buttonItem`);
    const chosen = counter.curItemId;
    const { x, y, width, height } = counter.buttonSell.node.worldBounds;
    for (let taps = 0; taps < 5; taps++) {
      await play.tap({ x: x + width / 2, y: y + height / 2 });
      await play.step(QUICK);
    }
    const others = before.filter((id) => id !== chosen && !kinds().includes(id));
    if (before.length < 2 || others.length > 0 || mgrBag.getItemAmount(chosen) > 1) faults.push(`${name}: ${chosen} was chosen, ${others} is gone`);
    play.closeAll();
  }
  expect(faults).toEqual([]);
});

it('warns the player before they sell an item that one of their tasks needs', async () => {
  const [CLAM, SCALLOP, TWENTY_CLAMS] = [126_003_001, 126_003_002, 226_002_020];
  const play = await newGame({ slot: 1, day: 45, hour: 10 });
  for (const id of [CLAM, SCALLOP]) play.game.mgrBag.addItemAmount(id, 3, '');
  play.game.mgrPlot.unlockNewTaskId(TWENTY_CLAMS);
  await play.open('vMusselSellDialog');
  const warned = async (id: number) => {
    await play.tap(`vMusselSellDialog/${play.table('item_template_db')[id]!.name}`);
    return play.texts().includes('有人等着它，别卖多了');
  };
  expect([await warned(CLAM), await play.faults(), await warned(SCALLOP)]).toEqual([true, [], false]);
});
