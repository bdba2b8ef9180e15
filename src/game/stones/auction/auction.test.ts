import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { closePage, reopen } from '../../../../test/closedPage';

/** A Saturday, and the Sunday after it. */
const [SATURDAY, SUNDAY] = [83, 84];
let play: Play;
const stones = () => play.game.mgrGambleStones;
const hall = () => play.view('vGambleStoneAuctionDialog');
const hour = () => play.game.mgrGameTimer.getHour();
const isOpen = () => play.shows('vGambleStoneAuctionDialog');
const lots = () => Object.keys(stones().getAuctionStones()).map(Number);
const countdown = () => play.until('a countdown', () => hall().AUCTION_FSM.getCurState() === hall().st_countdown, 20);
/** Opens an auction with `count` lots for which nobody else bids. */
const begin = async (count: number) => {
  stones().tryToOpenAuction();
  await play.settle();
  while (lots().length > count) stones().clearStoneInCurArr(lots().at(-1)!);
  quiet();
  await countdown();
};
const quiet = () => {
  for (const npc of hall().auctionNpcs) Object.assign(npc, { row: { ...npc.row, ratios: [] } });
};

beforeEach(async () => {
  play = await newGame({ slot: 1, day: SATURDAY, hour: 10, gold: 90_000 });
});

it('the player pays each lot they win once, and the hall closes for the day after the last one', async () => {
  await begin(2);
  const first = { ...hall().item };
  expect(hall().nodeLeftStone.active).toBe(true);
  expect([hall().labelLeftStone.string, hall().labelMarkupBasePrice.string]).toEqual(['剩余拍品：2个', formatNumToStr(first.price)]);
  await play.tap('vGambleStoneAuctionDialog/buttonBid');
  const { price } = hall();
  expect(price).toBe(Math.ceil(first.price * (1 + (hall().markupRatio * 1) / 100)));
  await play.appears('vGotAuctionStoneDialog', 30);
  expect({
    paid: 90_000 - play.gold,
    stones: stones()
      .getAllStones()
      .map(({ param }) => [param.stoneId, param.price]),
    lots: lots(),
  }).toEqual({ paid: price, stones: [[first.stoneId, price]], lots: [1] });
  await play.tap('vGotAuctionStoneDialog/buttonSure');
  await countdown();
  expect({ index: hall().index, bids: hall().bidCount, ownBid: hall().bMySelfBid, hour: Math.round(hour()) }).toEqual({
    index: 1,
    bids: 0,
    ownBid: false,
    hour: 10,
  });
  await play.until('the end', () => !isOpen(), 60);
  expect({ paid: 90_000 - play.gold, stones: stones().getAllStones().length, unsold: play.tips.includes('流拍') }).toEqual({
    paid: price,
    stones: 1,
    unsold: true,
  });
  expect(hour()).toBeCloseTo(10 + 2 / 3, 1);
  stones().tryToOpenAuction();
  expect([play.tips.at(-1), isOpen()]).toEqual(['拍卖会已经结束了！', false]);
});

it('a player who leaves early loses the present lot to others, and finds the next one on their return', async () => {
  await begin(3);
  await play.tap('vGambleStoneAuctionDialog/buttonBid');
  await play.tap('vGambleStoneAuctionDialog/buttonClose');
  await play.settle();
  expect({ open: isOpen(), lots: lots(), gold: play.gold, hour: Math.round(hour()) }).toEqual({ open: false, lots: [1, 2], gold: 90_000, hour: 10 });
  play.closeAll();
  await begin(3);
  await play.tap('vGambleStoneAuctionDialog/buttonClose');
  await play.settle();
  play.closeAll();
  stones().tryToOpenAuction();
  await play.until('who has won', () => play.texts().some((text) => text.startsWith('恭喜')), 3);
  quiet();
  await countdown();
  await play.tap('vGambleStoneAuctionDialog/buttonClose');
  await play.tap('取消');
  expect(lots()).toEqual([2]);
  await play.tap('vGambleStoneAuctionDialog/buttonClose');
  await play.tap('确定');
  await play.settle();
  expect({ open: isOpen(), lots: lots(), saysEnd: play.tips.includes('拍卖结束'), hour: Math.round(hour()) }).toEqual({
    open: false,
    lots: [],
    saysEnd: true,
    hour: 10,
  });
});

it('a lot with a bid on it is lost when the page closes, one without a bid is not, and nothing is paid', async () => {
  await begin(3);
  const left = async () => {
    const { gold, game } = await reopen(closePage(play));
    return [gold, Object.keys(game.mgrGambleStones.getAuctionStones())];
  };
  const early = await left();
  await play.tap('vGambleStoneAuctionDialog/buttonBid');
  expect([early, await left()]).toEqual([
    [90_000, ['0', '1', '2']],
    [90_000, ['1', '2']],
  ]);
});

it('the night waits until the present lot is sold', async () => {
  await begin(1);
  play.game.mgrGameTimer.setDayAndTime(SATURDAY, 20.9 * 3600);
  await play.tap('vGambleStoneAuctionDialog/buttonBid');
  await play.appears('vGotAuctionStoneDialog', 30);
  await play.tap('vGotAuctionStoneDialog/buttonSure');
  await play.until('the night', () => !isOpen(), 30);
  expect([stones().getAllStones().length, hour() >= 21]).toEqual([1, true]);
});

it('the auction opens only on Saturdays', () => {
  play.game.mgrGameTimer.setDayAndTime(SUNDAY, 10 * 3600);
  stones().tryToOpenAuction();
  expect([play.tips.at(-1), isOpen()]).toEqual(['拍卖会的物品筹集中，在周六就会开放', false]);
});
