/*
 * Plays the contest of influence in a game without a screen, from single gains up to the opening
 * of the manor. Each test starts its own game with `begin`, moves the calendar with `onDay`, and
 * acts through the managers or by tapping dialogs. Ranks are read with `settled` from the dialog a
 * player would see, and opening that dialog also pays the reward. The expected numbers depend on
 * the tables, such as a contest of fifteen days in three rounds.
 */
import { expect, it } from 'vitest';
import rewards from '#content/tables/cataclysm/standing/influence_ranking_reward_db';
import shop from '#content/tables/cataclysm/standing/influential_man_shop_db';
import { newGame, type Play } from '@/headless';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { CMD } from '@/zvsdk/ZVConsts';
import { onNoScreen, Townsman } from '../../../../test/Townsman';
import type { InfluenceRankingRewardRow, InfluentialManShopRow } from '../rows';

const STAR = 19_028_001;
const COIN = Item.ITEM_ID_FENGYU_COIN;

async function begin(): Promise<Play> {
  const play = await newGame({ slot: 1, day: 116, hour: 9, gold: 5000, fps: 20 });
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  // The story of waking up after the flood is skipped.
  const { playStory } = play.game.mgrStory;
  play.game.mgrStory.playStory = () => null;
  play.game.mgrCataclysm._debugEnterStage(4);
  // The real function is put back, because a later test reads stories to their end.
  play.game.mgrStory.playStory = playStory;
  play.closeAll();
  return play;
}
/**
 * `day` counts from the present day, not from the start of the game; the clock goes to 9:00.
 */
const onDay = (play: Play, day: number) => play.game.mgrGameTimer.setDayAndTime(play.game.mgrGameTimer.getCurDayIndex() + day, 9 * 3600);

it('the influence fits beside its name on a small phone', async () => {
  const play = await begin();
  play.resize(740, 304);
  await play.live({ seconds: 2 });
  play.closeAll();
  // Without its first letter the word matches both "Influence" and "influence".
  expect((await play.faults()).filter((fault) => fault.includes('nfluence'))).toEqual([]);
});

it('influence rises and falls with what the player owns and does', async () => {
  const play = await begin();
  const { mgrBag, mgrCataclysm2, mgrCataclysm4 } = play.game;
  const { collect, wealth } = mgrCataclysm2.influence_type;
  mgrCataclysm2.enterNextDay();
  await play.live({ seconds: 4 });
  const hud = play.view('vHudInfluence');
  // Returns the numbers before and after for a rise and for a fall, in this order; null stands for
  // a hidden node.
  const shown = () =>
    (
      [
        [hud.nodeInfluenceUp, hud.labelUpBefore, hud.labelUpAfter],
        [hud.nodeInfluenceDown, hud.labelDownBefore, hud.labelDownAfter],
      ] as const
    ).map(([node, before, after]) => (node.active ? [Number(before.string), Number(after.string)] : null));

  // Rounded down, because changes are told in whole points.
  const before = Math.floor(mgrCataclysm2.calcInfluence());
  mgrBag.addItemAmount(Item.ITEM_ID_BICYCLE, 1, '');
  mgrCataclysm4.sendTaskMsg();
  expect(shown()).toEqual([[before, before + 4], null]);
  mgrBag.addItemAmount(Item.ITEM_ID_BICYCLE, -1, '');
  mgrCataclysm4.sendTaskMsg();
  expect(shown()).toEqual([null, [before + 4, before]]);
  await play.live({ seconds: 3 });
  // A notice goes away by itself within these three seconds.
  expect(shown()).toEqual([null, null]);
  // Influence is back at its value of the morning, so nothing was won or lost.
  mgrCataclysm2.checkInfluenceChange();
  expect({
    won: mgrCataclysm2.todayFinishedInfluenceIds,
    lost: mgrCataclysm2.todaylosedInfluenceIds,
    influence: mgrCataclysm2.calcInfluence(collect),
  }).toEqual({ won: [], lost: [], influence: 0 });

  // A good mood counts until the player is really sad.
  const standings = [70, 59, 61, 40].map((feel) => {
    // The order of the moods matters. 70 makes the entry count; at 59 it is held by its `keeps`
    // condition, which applies only to entries that were counted when influence was last told.
    play.body.feel = feel;
    mgrCataclysm4.sendTaskMsg();
    return Math.floor(mgrCataclysm2.calcInfluence());
  });
  // Compared with the last mood, so that influence from other sources cancels out: 15 points at
  // 70, 59 and 61, none at 40.
  expect(standings.map((one) => one - standings[3]!)).toEqual([15, 15, 15, 0]);

  // Money that is paid for a house still counts.
  const { mgrHouseBuy } = play.game;
  // 30,000 is 30 points, far below the cap of 200. At the cap a payment that got lost wouldn't
  // show.
  play.gold = 30_000;
  const rich = mgrCataclysm2.calcInfluence(wealth);
  play.gold -= mgrHouseBuy.getHouseBuyInfo(1).downPayments;
  mgrHouseBuy.buyHousePayment(1, false);
  // The payment moves from the gold to the sum paid for houses, and `calcWealthInfluence` adds up
  // both.
  expect(mgrCataclysm2.calcInfluence(wealth)).toBe(rich);

  // 9,000 points by division alone, so the cap has to hold.
  mgrBag.addItemAmount(Item.ITEM_ID_GOLD, 9_000_000, '');
  expect(mgrCataclysm2.calcInfluence(wealth)).toBe(mgrCataclysm2.getMaxInfluence(wealth));
  // Takes far more than was added; influence stops at 0 and doesn't become negative.
  mgrBag.addItemAmount(Item.ITEM_ID_GOLD, -20_000_000, '');
  expect(mgrCataclysm2.calcInfluence(wealth)).toBe(0);
}, 60_000);

it('an item for the contest is taken once, and only in its own round', async () => {
  const play = await begin();
  const { mgrBag, mgrCataclysm2, mgrCataclysm4 } = play.game;
  const { other } = mgrCataclysm2.influence_type;
  const [SOAP, STEEL] = [104_003_105, 10_002_118];
  mgrBag.addItemAmount(SOAP, 25, '');
  mgrBag.addItemAmount(STEEL, 50, '');
  // Before the contest the present round is 0, which doesn't match the item's round.
  expect(mgrCataclysm2.submitLimitTime(101)).toBe(false);
  mgrCataclysm4.setInfluenceStarStartDayIndex();
  // The second 101 is refused because it has been submitted already, and 201 because it belongs to
  // round 2.
  expect([101, 101, 102, 201].map((id) => mgrCataclysm2.submitLimitTime(id))).toEqual([true, false, false, false]);
  // Ten pieces of soap are gone, so 101 was paid once. The steel is untouched: a refused
  // submission takes nothing.
  expect({ soap: mgrBag.getItemAmount(SOAP), steel: mgrBag.getItemAmount(STEEL), influence: mgrCataclysm2.calcInfluence(other) }).toEqual({
    soap: 15,
    steel: 50,
    influence: 20,
  });
  // Asks for round 1 by number, so this sum doesn't depend on the present round.
  expect(mgrCataclysm2.calcLimitTimeInfluence(1)).toBe(20);
  // Day 5 opens the second round: 1 + floor(5 / 5) = 2.
  onDay(play, 5);
  // In a new round earlier gifts don't count, and other items are wanted.
  expect({
    round: mgrCataclysm2.getCurLimitPhase(),
    influence: mgrCataclysm2.calcInfluence(other),
    submitted: mgrCataclysm2.submitLimitTime(201),
  }).toEqual({ round: 2, influence: 0, submitted: true });
  // 45 days after the start the round stays at 3, while the days left are 15 − 45 = −30.
  onDay(play, 40);
  expect([mgrCataclysm2.getCurLimitPhase(), mgrCataclysm4.restInfluenceStarActivity() < 0]).toEqual([3, true]);
}, 60_000);

/**
 * Opens the settlement and returns the percentage it shows. The label is ready once it ends with
 * "%"; one character in front and the sign are cut off before the number is read. The limit of 5
 * is longer than `HOST_TIMEOUT`, so a host that doesn't answer is covered too.
 */
const settled = async (play: Play): Promise<number> => {
  await play.open('vCataclysm4InfluenceRankingSettlementDialog');
  const { labelRankingRate: label } = play.view('vCataclysm4InfluenceRankingSettlementDialog');
  await play.until('the place', () => label.string.endsWith('%'), 5);
  return Number(label.string.slice(1, -1));
};
/**
 * Finds the reward row of round 1 for a rank. The lower bound is outside the band and the upper
 * one inside, as in `getCurRankingRewardId`: with bounds 10 and 30, 30 belongs to the band and 10
 * doesn't.
 */
const bandOf = (percent: number) =>
  (rewards.rows as InfluenceRankingRewardRow[]).find(({ phase, rankingRate: [above, upTo] }) => phase === 1 && above < percent && percent <= upTo)!;

it('the player gets a rank among the neighbours, and each round pays once', async () => {
  const play = await begin();
  play.game.mgrCataclysm4.setInfluenceStarStartDayIndex();
  const place = await settled(play);
  // With little influence the player is not among the first of the town.
  expect([place > 30, play.game.mgrBag.getItemAmount(COIN)]).toEqual([true, bandOf(place).rewards[0]![1]]);
  play.closeAll();
  // Opening the settlement again shows the same rank; the amount of coins below proves that it
  // paid nothing more.
  expect(await settled(play)).toBe(place);
  // 0 is no round, so this call must not pay either.
  play.game.mgrCataclysm4.receivePhaseReward(0);
  expect(play.game.mgrBag.getItemAmount(COIN)).toBe(bandOf(place).rewards[0]![1]);
}, 60_000);

it('the player gets a rank when the host is silent, and when entries of others are nonsense', async () => {
  const play = await begin();
  const { mgrCataclysm4, mgrSdk, mgrBag } = play.game;
  mgrCataclysm4.setInfluenceStarStartDayIndex();
  // Claims that messages were sent but drops them. No answer comes, and the rank is worked out
  // from the local neighbours once the timeout has passed.
  mgrSdk.sendMsgToSdk = () => true;
  const alone = await settled(play);
  const paid = mgrBag.getItemAmount(COIN);
  expect({ above30Percent: alone > 30, upTo100Percent: alone <= 100, paid: paid > 0 }).toEqual({
    above30Percent: true,
    upTo100Percent: true,
    paid: true,
  });
  // Only "y" may count: the first score isn't a number, the second entry is null, and the third is
  // the player's own.
  const userInfoList = { 1: { uid: 'x', score: 'NaN' }, 2: null, 3: { uid: mgrSdk.uuid, score: '99999' }, 4: { uid: 'y', score: '99999' } };
  // `rankId` and `userData` have to match the request, or `onList` ignores the answer.
  const data = { code: 1, rankId: mgrCataclysm4.getCurLimitRankingId(), userData: 'bFind', userInfoList };
  const host = mgrSdk as unknown as { onAnswer(answer: object): void };
  // Before this there are 50 neighbours and the player, 51 in all. With "y" ahead there are 52,
  // and the player falls back by one: from 20th of 51 to 21st of 52, for example.
  host.onAnswer({ responseData: { cmd: CMD.CMD_RANKLIST_GET_USER_INFO_BY_LIST_RESULT, data } });
  // The late answer of the host adds one player, who is ahead. No second prize is paid.
  expect(Math.round(mgrCataclysm4.getRankingRate() * 52)).toBe(Math.round((alone / 100) * 51) + 1);
  expect(mgrBag.getItemAmount(COIN)).toBe(paid);
}, 60_000);

it('the shop sells no more than it has, and for no less than its price', async () => {
  const play = await begin();
  const { mgrBag, mgrCataclysm4 } = play.game;
  const rows = shop.rows as InfluentialManShopRow[];
  // One article that can be bought a single time and one without a limit, picked by rule and not
  // by id, so the table may change.
  const once = rows.find(({ maxBuyCount }) => maxBuyCount === 1)!;
  const often = rows.find(({ maxBuyCount }) => maxBuyCount === -1)!;
  const [, price] = once.price;
  // One coin short of the price.
  mgrBag.addItemAmount(COIN, price - 1, '');
  expect(mgrCataclysm4.buyShopItem(once.id, 1)).toBe(false);
  // Leaves the price and exactly 1000 coins more.
  mgrBag.addItemAmount(COIN, 1001, '');
  // A fraction, a negative number and NaN are no valid counts, and 2 is over the limit. The first
  // 1 is sold; the second 1 fails because the article is used up.
  expect([0.5, -3, Number.NaN, 2, 1, 1].map((count) => mgrCataclysm4.buyShopItem(once.id, count))).toEqual([false, false, false, false, true, false]);
  expect(mgrCataclysm4.buyShopItem(often.id, 10)).toBe(true);
  // The refused attempts cost nothing: only ten pieces of the other article are missing from the
  // 1000 coins.
  expect([mgrBag.getItemAmount(COIN), mgrBag.getItemAmount(often.rewardItemIds[0]![0])]).toEqual([1000 - 10 * often.price[1], 10]);
}, 60_000);

it('the contest ends after fifteen days, whenever its results are read', async () => {
  const play = await begin();
  const { mgrCataclysm4, mgrPlot } = play.game;
  mgrPlot.unlockNewTaskId(STAR);
  mgrCataclysm4.sendTaskMsg();
  mgrCataclysm4.sendTaskMsg();
  // Notes the days left for each of 17 days, starting with the first day of the contest, or an
  // empty string while no result waits.
  const shown = Array.from({ length: 17 }, (_, day) => {
    if (day > 0) onDay(play, 1);
    // The player reads the first result two days late, and the other results never.
    if (day === 6) mgrCataclysm4.receivePhaseReward(1);
    // `isResultOut` looks for the oldest round not yet fetched, so an unread result keeps it true
    // on later days.
    return mgrCataclysm4.isResultOut() ? mgrCataclysm4.restInfluenceStarActivity() : '';
  });
  // Round 1 is out from day 4 (15 − 4 = 11) and is fetched on day 6, so days 6 to 8 are empty.
  // Round 2 is out from day 9 (15 − 9 = 6) and never fetched, which fills all days up to day 16
  // with −1.
  expect(shown.filter((day) => day !== '')).toEqual([11, 10, 6, 5, 4, 3, 2, 1, 0, -1]);
}, 60_000);

it('a result that is read late shows the same rank as on its day', async () => {
  const places: number[] = [];
  // On day 4 the first round is still running; on day 8 the second has begun, but the first result
  // is still the one to be shown.
  for (const day of [4, 8]) {
    const play = await begin();
    play.game.mgrCataclysm4.setInfluenceStarStartDayIndex();
    play.game.mgrBag.addItemAmount(104_003_105, 10, '');
    expect(play.game.mgrCataclysm2.submitLimitTime(101)).toBe(true);
    // The gift of 20 must count on both days. On day 4 it is part of the present influence; on day
    // 8 it no longer is, and `influence` in the ranking adds it back for the requested round.
    onDay(play, day);
    places.push(await settled(play));
    expect(play.texts()).toContain('第一次放榜');
  }
  expect(places[1]).toBe(places[0]);
}, 60_000);

it('the shop sells the seed of the money tree only to a player with neither tree nor seed', async () => {
  const play = await begin();
  const { mgrBag, mgrMoneyTree } = play.game;
  // Opens the shop anew each time, so that the list is built from what the player has at that
  // moment.
  const isSold = async () => {
    await play.open('vCataclysm4FengyunShopDialog');
    const { nodeList } = play.view('vCataclysm4FengyunShopDialog') as unknown as { nodeList: { datas: number[] } };
    const sold = nodeList.datas.some((id) => play.table('influential_man_shop_db')[id]!.rewardItemIds[0]![0] === Item.ITEM_ID_MONEY_TREE_SEED);
    play.closeAll();
    return sold;
  };
  const seen = [await isSold()];
  mgrBag.addItemAmount(Item.ITEM_ID_MONEY_TREE_SEED, 1, '');
  seen.push(await isSold());
  mgrMoneyTree.plantMoneyTree();
  seen.push(await isSold());
  expect(seen).toEqual([true, false, false]);
}, 60_000);

it('the shop gives twenty coins for a video, and none for opening it', async () => {
  const play = await begin();
  const { mgrBag, mgrHouseManor } = play.game;
  await play.open('vCataclysm4FengyunShopDialog');
  // Noted before the video, to compare the number left afterwards.
  const films = mgrHouseManor.getRestAdFengYunCoinCount();
  expect([mgrBag.getItemAmount(COIN), mgrBag.getItemAmount(Item.ITEM_ID_MANOR_SHOVEL)]).toEqual([0, 0]);
  await play.tap('vCataclysm4FengyunShopDialog/buttonAd');
  await play.until('the coins', () => mgrBag.getItemAmount(COIN) === 20, 60);
  // The next video has to wait.
  expect([mgrHouseManor.getRestAdFengYunCoinCount(), play.shows('vCataclysm4FengyunShopDialog/buttonAd')]).toEqual([films - 1, false]);
}, 60_000);

it("the story of the contest leads from the player's nomination to the opening of the manor", async () => {
  const play = await begin();
  const { mgrPlot, mgrDirector, mgrHouseManor } = play.game;
  const he = new Townsman(onNoScreen(play));
  const OFFICE = 'BuildingConvenienceCenter';
  play.world.transmitToFunc(OFFICE);
  mgrPlot.unlockNewTaskId(STAR);
  // Checks that a step of the story is finished, takes its reward and closes what that opened. The
  // step stands in the comparison so that a failure tells which one it was.
  const thanks = (step: number) => {
    expect([step, mgrPlot.isTaskFinished(step)]).toEqual([step, true]);
    mgrPlot.obtainTaskReward(step);
    mgrDirector.closeAllViews();
  };
  await he.ask(OFFICE, '谁写的我？');
  await he.readStory();
  thanks(STAR);
  // The fifteenth day, with 15 − 14 = 1 day left. The night that follows brings this to 0, and the
  // contest is over.
  onDay(play, 14);
  await he.sleep();
  await play.appears('vCataclysm4InfluenceOverTipDialog', 20);
  // The news about the result comes on the same morning.
  await he.tapWhere('vCataclysmUrgentNewsDialog/buttonOk');
  await play.live({ seconds: 1 });
  await play.tap('vCataclysm4InfluenceOverTipDialog/buttonOk');
  thanks(STAR + 1);
  await he.ask(OFFICE, '影响力结算');
  const { labelRankingRate: label } = play.view('vCataclysm4InfluenceRankingSettlementDialog');
  // The first two results weren't read, so they come first.
  for (const list of ['第一次放榜', '第二次放榜', '最后一次放榜']) {
    await play.until('the place', () => label.string.endsWith('%'), 5);
    expect(play.texts()).toContain(list);
    // The dialog goes on to the next unread round, so the label fetched before the loop serves all
    // three.
    await play.tap('vCataclysm4InfluenceRankingSettlementDialog/buttonOk');
  }
  thanks(STAR + 2);
  await he.ask(OFFICE, '什么话？');
  await he.readStory();
  // The steps between the settlement and this one aren't checked singly.
  thanks(STAR + 6);
  expect(mgrHouseManor.isOpenManor()).toBe(true);
  await play.open('vCataclysm2InfluenceDialog');
  await play.tap('vCataclysm2InfluenceDialog/buttonShop');
  await play.appears('vCataclysm4FengyunShopDialog', 5);
}, 180_000);
