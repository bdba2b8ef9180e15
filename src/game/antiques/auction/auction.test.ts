import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { closePage, reopen } from '../../../../test/closedPage';

const JAR = 9;
const [RICH, BUTLER, POOR] = [35, 34, 33];
const ALWAYS = Array.from({ length: 12 }, () => 1);
let play: Play;
const held = () => play.game.mgrSalvage.getAllTreasureItems();
const hall = () => play.view('vTreasureAuctionDialog');
const hour = () => play.game.mgrGameTimer.getHour();
/** Adds a jar whose grade and worth are known. */
const add = (treasureLevel = 4, price = 100) => {
  const { itemId, param } = play.game.mgrSalvage.addItem(JAR)!;
  play.game.mgrItems.modifyItemParamValue(itemId, param, ['treasureLevel', 'bIdentify', 'price'], [treasureLevel, true, price]);
  return play.game.mgrSalvage.getTreasureById(JAR, param.uuid)!;
};
/** Opens an auction with five bidders, of whom only the greedy ones want the thing. */
const begin = async (greedy: readonly number[] = [], treasureItem = add()) => {
  play.game.mgrSalvage.getAllAuctionNpcIds = () => [RICH, BUTLER, 13, 47, POOR];
  await play.open('vTreasureAuctionDialog', { treasureItem });
  for (const npc of hall().auctionNpcs) Object.assign(npc, { row: { ...npc.row, ratios: greedy.includes(npc.row.npcId) ? ALWAYS : [] } });
  await play.until('the first countdown', () => hall().AUCTION_FSM.getCurState() === hall().st_countdown, 12);
};

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 13, hour: 10, gold: 1000 });
});

it.each([
  { bids: 0, mine: false, level: 4, chance: 0.9, gold: -5, left: 1, view: 'vTreasureOver1Dialog' },
  { bids: 3, mine: true, level: 4, chance: 0.9, gold: -10, left: 1, view: 'vTreasureOver2Dialog' },
  { bids: 3, mine: false, level: 4, chance: 0.9, gold: 114, left: 0, view: 'vTreasureOver2Dialog' },
  { bids: 3, mine: false, level: 1, chance: 0.1, gold: -300, left: 0, view: 'vTreasureOver3Dialog' },
])("$bids bids, the last one the player's: $mine, level $level: $gold 元 and $left left", async ({ bids, mine, level, chance, gold, left, view }) => {
  await begin([], add(level));
  Object.assign(hall(), { bidCount: bids, bMySelfBid: mine, price: bids ? 124 : 100 });
  hall().AUCTION_FSM.setNextState(hall().st_deal);
  play.machine.force(...Array.from({ length: 400 }, () => chance));
  await play.appears(view, 5);
  expect([play.gold - 1000, held().length]).toEqual([gold, left]);
  // An unsold thing can't be auctioned again, or players would try until the price is good.
  expect(held().every(({ param }) => param.bAuction)).toBe(true);
  expect(await play.faults()).toEqual([]);
});

it("a single bidder doesn't bid against himself, and has the thing after three calls and forty minutes", async () => {
  await begin([RICH]);
  await play.tap('vTreasureAuctionDialog/buttonClose');
  expect(play.tips.at(-1)).toBe('竞拍中，请稍等!');
  await play.until('a bid', () => hall().bidCount === 1, 8);
  await play.step(0.4);
  expect({ price: hall().price, bidder: hall().labelCurBidder.string, saysBid: play.texts().includes('我出108') }).toEqual({
    price: 108,
    bidder: '金富贵',
    saysBid: true,
  });
  await play.appears('vTreasureOver2Dialog', 30);
  expect({ bids: hall().bidCount, gold: play.gold, treasures: held().length, hour: Math.round(hour()) }).toEqual({
    bids: 1,
    gold: 1099,
    treasures: 0,
    hour: 10,
  });
  await play.tap('vTreasureOver2Dialog/buttonSure');
  await play.settle();
  expect([play.shows('vTreasureAuctionDialog'), play.gold]).toEqual([false, 1099]);
  expect(hour()).toBeCloseTo(10 + 2 / 3, 1);
  expect(play.tips).toContain('竞拍完毕,消耗40分钟时间!');
});

it('a bid starts the calls anew, and the player can win their own jar', async () => {
  await begin();
  await play.until('the second call', () => hall().callCount === 2, 20);
  await play.step(0.4);
  expect(play.texts()).toContain('100两次，抓住机会');
  await play.tap('vTreasureAuctionDialog/buttonBid');
  expect({ ownBid: hall().bMySelfBid, price: hall().price, active: hall().nodeBid.active }).toEqual({ ownBid: true, price: 108, active: false });
  await play.until('the first call', () => hall().callCount === 1, 20);
  await play.appears('vTreasureOver2Dialog', 20);
  expect([play.gold, held().map(({ param }) => param.bAuction)]).toEqual([991, [true]]);
});

it('neither the player nor a bidder can bid more than they own', async () => {
  await begin([POOR, BUTLER], add(5, 860));
  play.gold = 900;
  await play.tap('vTreasureAuctionDialog/buttonBid');
  expect([play.tips.at(-1), hall().bidCount]).toEqual(['金钱不足!', 0]);
  await play.until('a bid', () => hall().bidCount === 1, 8);
  expect(hall().labelCurBidder.string).toBe('沈伯');
  await play.appears('vTreasureOver2Dialog', 30);
  expect(hall().bidCount).toBe(1);
});

it('after the page closes over the result, the sale stays paid once and its time still passes', async () => {
  await begin([RICH]);
  await play.appears('vTreasureOver2Dialog', 30);
  await play.step(2);
  const again = await newGame({ storage: play.machine.storage });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  await again.until('the hours', () => again.game.mgrGameTimer.getHour() > 10.6, 60);
  expect([again.gold, again.game.mgrSalvage.getAllTreasureItems().length]).toEqual([1099, 0]);
});

it('when the page closes, a thing with a bid is sold and one without can be auctioned again', async () => {
  await begin([RICH]);
  const early = await reopen(closePage(play));
  await early.live({ seconds: 8 });
  expect(early.game.mgrSalvage.getAllTreasureItems().map(({ param }) => param.bAuction)).toEqual([false]);
  await play.until('a bid', () => hall().bidCount === 1, 8);
  const later = await reopen(closePage(play));
  await later.appears('vTreasureOver2Dialog', 60);
  expect([later.gold, later.game.mgrSalvage.getAllTreasureItems()]).toEqual([1099, []]);
  await later.step(1);
  await later.tap('vTreasureOver2Dialog/buttonSure');
  await later.until('the hours', () => later.game.mgrGameTimer.getHour() > 10.6, 10);
});

it('refuses copies and things that were auctioned before, and warns about poor ones', async () => {
  add(6);
  play.game.mgrSalvage.auctionTreasureItem(add(4));
  add(2);
  await play.open('vTreasureAuctionSelectDialog');
  const dialog = play.view('vTreasureAuctionSelectDialog');
  const buttons = [];
  for (const cell of [0, 1, 2]) {
    await play.tap({ x: 80 + 85 * cell, y: 386 });
    buttons.push([dialog.nodeBtns.active, dialog.nodeNoTip.active, dialog.labelLevel.string]);
    if (cell !== 1) await play.tap('vTreasureAuctionSelectDialog/buttonJoin');
  }
  expect(buttons).toEqual([
    [true, false, '仿的'],
    [false, true, '难得'],
    [true, false, '将就'],
  ]);
  expect(play.tips).toContain('赝品不能参加拍卖哦!');
  expect(play.dialogs()).toHaveLength(2);
  await play.tap('确定');
  expect(await play.faults()).toEqual([]);
  await play.appears('vTreasureAuctionDialog');
});
