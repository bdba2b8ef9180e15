/*
 * Checks the rules of the district through its manager, mostly without any screen: building,
 * selling, the till, links between neighbours, marketing, the task with a time limit and the
 * repair of a damaged save. Helpers put up shops, ornaments and goods and grant just what these
 * cost, so that a test begins with no gold and sees each change clearly. Moving the clock alone
 * changes nothing in the shops: an update has to follow, and many tests depend on that order. One
 * update after a long pause sells at most one piece of each kind, which is why a single sale can
 * be counted exactly.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { goodsRows, strategies } from '#content/goods/districtGoods';
import { LIMITED, ON_TIME, UNHURRIED } from '#content/tables/district/district.story';
import { newGame, type Play } from '@/headless';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { HOUR } from '@/zvframework/tools/time';
import { mornings } from '../../../test/sameMorning';
import { MAP_BUILD_LINK as LINK } from './rows';

const GOLD = 2;
const FIRST_TILL = 215_001_050;
const COUPON = 115000001;
const [WONTON, DESSERT, KITE] = [1, 2, 3];
const [PLANTER, FOUNTAIN, LION, DUCK, POSTBOX, LAMP] = [115001001, 115001008, 115001009, 115001011, 115001012, 115001006];

/**
 * Replaced before each test, and once more within the test that reloads, so the helpers read it at
 * each call.
 */
let play: Play;
const street = () => play.game.mgrMapBuild;
const give = (itemId: number, amount: number) => play.game.mgrBag.addItemAmount(itemId, amount, '');
/**
 * The hour may have a fraction: 18.9 is 18:54.
 */
const at = (day: number, hour: number) => play.game.mgrGameTimer.setDayAndTime(day, hour * HOUR);
/**
 * Runs one update of the district, which finishes buildings, sells goods and renews the daily
 * offers according to the clock.
 */
const look = () => street().tryUpdate(1);
/**
 * Some tests write to the returned record and count on the manager to see the change.
 */
const info = (uid: number) => street().getBuildInfo(uid)!;

/**
 * Starts a building and returns its uid. The new shop is taken from the end of the list of its
 * ground. It isn't open yet: that takes time, or `finish`.
 */
function site(buildId = WONTON, col = 0, row = 0, areaId = 1): number {
  street()._debugAddBuildNeed(buildId);
  expect(street().tryDoCreateBuild(areaId, col, row, buildId)).toBe(true);
  return street().getAreaBuildInfos(areaId).at(-1)!.uid;
}
/**
 * Moves the end of the work to the present, and the update then completes it. This serves for a
 * new building as well as for an upgrade.
 */
const finish = (uid: number) => {
  info(uid).finishBuildTime = play.game.mgrGameTimer.getCurTime();
  look();
};
const shop = (...where: Parameters<typeof site>): number => {
  const uid = site(...where);
  finish(uid);
  return uid;
};
/**
 * The ornament is put into the bag first, because placing it takes it from there. Unlike a shop it
 * needs no time to build.
 */
const ornament = (decorateId: number, col: number, row = 0, areaId = 1) => {
  give(decorateId, 1);
  expect(street().tryDoCreateDecorate(areaId, col, row, decorateId)).toBe(true);
  return street().getAreaDecorateInfos(areaId).at(-1)!.uid;
};
/**
 * `which` counts only the goods of this kind of shop, in the order of the table. A new shop can
 * sell 0 and 1, but 2 needs a higher level.
 */
const goodsOf = (uid: number, which: number) => goodsRows.filter(({ buildId }) => buildId === info(uid).buildId)[which]!;
/**
 * Grants exactly the materials for `amount` pieces, so that a refusal has another cause than
 * missing materials. Returns whether the shelf was filled.
 */
function stock(uid: number, amount: number, which = 0): boolean {
  const { id, materialItems } = goodsOf(uid, which);
  for (const [itemId, each] of materialItems) give(itemId, amount * each);
  return street().tryDoSupplyBuildGoods(uid, id, amount);
}

const begin = mornings({ slot: 1, day: 60, hour: 9, gold: 0 });
beforeEach(async () => {
  play = await begin();
});

describe('building', () => {
  it('takes hours, adds prosperity when it is finished, and refunds nothing when it is removed', () => {
    const uid = site();
    expect({ gold: play.gold, building: info(uid).bBuildIng, prosperity: street().getProsperity() }).toEqual({
      gold: 0,
      building: true,
      prosperity: 0,
    });
    // An upgrade has to wait until the shop is finished.
    expect([street().tryDoUpgradeBuild(uid), play.tips.at(-1)]).toEqual([false, '正在建设中，请耐心等待建设完毕']);
    play.game.mgrGameTimer.trySkipTime(4 * HOUR);
    look();
    expect([info(uid).bBuildIng, street().getProsperity()]).toEqual([false, 10]);

    street()._debugAddBuildNeed(WONTON, 2);
    // The level rises as soon as the upgrade starts, but the prosperity goes from 10 to 16 only
    // when the work is done.
    expect({ upgraded: street().tryDoUpgradeBuild(uid), level: info(uid).lv, prosperity: street().getProsperity() }).toEqual({
      upgraded: true,
      level: 2,
      prosperity: 10,
    });
    finish(uid);
    expect(street().getProsperity()).toBe(16);

    // Removing costs money too: 500 are given, and nothing is left afterwards. The prosperity is
    // lost at once, although the removal itself takes time.
    expect([street().tryDoRemoveBuild(uid), play.tips.at(-1)]).toEqual([false, '金钱不足']);
    give(GOLD, 500);
    expect({ removed: street().tryDoRemoveBuild(uid), gold: play.gold, prosperity: street().getProsperity() }).toEqual({
      removed: true,
      gold: 0,
      prosperity: 0,
    });
    expect([street().tryDoRemoveBuild(uid), play.tips.at(-1)]).toEqual([false, '正在拆除中，请耐心等待']);
    at(61, 12);
    look();
    // The ground is free again, so DESSERT fits on the same cells. It gets the next uid, as the
    // uid of a removed shop isn't used again.
    expect([street().getBuildInfo(uid), site(DESSERT)]).toEqual([undefined, uid + 1]);
  });

  it('needs money and materials, and takes neither when one is missing', () => {
    give(GOLD, 100);
    // Money is checked before materials: with 100 gold the tip is about money, with 10,100 about
    // materials. Neither refusal takes anything.
    expect([street().tryDoCreateBuild(1, 0, 0, WONTON), play.tips.at(-1)]).toEqual([false, '金钱不足']);
    give(GOLD, 10_000);
    expect([street().tryDoCreateBuild(1, 0, 0, WONTON), play.tips.at(-1)]).toEqual([false, '材料不足']);
    expect([play.gold, street().isHaveOneBuild()]).toEqual([10_100, false]);
  });

  it("is sped up by coupons, which aren't spent in vain", () => {
    const uid = site();
    expect([street().reduceBuildTime(uid, 1, 1800), play.tips.at(-1)]).toEqual([false, '加速券不足不能加速']);
    give(COUPON, 10);
    // Each coupon saves 1800 seconds, so three save 5400, which the tip gives as one hour and
    // thirty minutes.
    expect([street().reduceBuildTime(uid, 3, 5400), play.tips.at(-1)]).toEqual([true, '已使用加速券3张，加速1时30分']);
    // Nine coupons have now saved four and a half hours, which is enough to finish the shop at the
    // next update.
    expect(street().reduceBuildTime(uid, 6, 6 * 1800)).toBe(true);
    look();
    expect({
      building: info(uid).bBuildIng,
      quickerOnceBuilt: street().reduceBuildTime(uid, 1, 1800),
      quickerWithoutHouse: street().reduceBuildTime(99, 1, 1800),
    }).toEqual({ building: false, quickerOnceBuilt: false, quickerWithoutHouse: false });
    // 10 - 3 - 6 = 1: neither the finished shop nor the uid without a shop has cost a coupon.
    expect(play.game.mgrBag.getItemAmount(COUPON)).toBe(1);
  });

  it('marks newly unlocked kinds of shops once', () => {
    expect([street().isUnlockBuild(KITE), street().isBuildNeedTipTag(KITE)]).toEqual([false, false]);
    // Both shops are needed for the prosperity that unlocks KITE, but only the uid of the first is
    // kept.
    const [first] = [shop(WONTON), shop(DESSERT, 5)];
    expect([street().isUnlockBuild(KITE), street().isBuildNeedTipTag(KITE)]).toEqual([true, true]);
    give(GOLD, 500);
    // The removal lowers the prosperity, and the mark has to go with it.
    street().tryDoRemoveBuild(first);
    expect(street().isBuildNeedTipTag(KITE)).toBe(false);
    // Stands at column 10, as the shop at column 0 is still being torn down. The mark returns, and
    // cleaning it succeeds only once.
    shop(WONTON, 10);
    expect([street().tryCleanBuildTipTag(KITE), street().tryCleanBuildTipTag(KITE)]).toEqual([true, false]);
  });

  it('returns an ornament to the bag when it is removed', () => {
    const uid = ornament(PLANTER, 0);
    expect([play.game.mgrBag.getItemAmount(PLANTER), street().getProsperity()]).toEqual([0, 1]);
    expect([street().tryDoCreateDecorate(1, 1, 0, PLANTER), play.tips.at(-1)]).toEqual([false, '需要的物品不足']);
    // The second removal finds nothing, so the bag must hold one planter and not two.
    for (const _ of [1, 2]) street().tryDoRemoveDecorate(uid);
    expect([play.game.mgrBag.getItemAmount(PLANTER), street().getProsperity()]).toEqual([1, 0]);
  });
});

describe('selling', () => {
  it('sells one piece in a fixed number of minutes while the day goes on', () => {
    const uid = shop();
    stock(uid, 10);
    const goods = goodsOf(uid, 0);
    // Goes minute by minute, because a single jump of an hour would sell only one piece. In this
    // way three of the ten are sold.
    for (let minute = 0; minute < 60; minute++) {
      play.game.mgrGameTimer.trySkipTime(60);
      look();
    }
    expect([info(uid).income, street().getBuildGoodsCount(uid, goods.id)]).toEqual([3 * goods.income, 7]);
  });

  it.each<[string, () => void]>([
    ['a night', () => play.game.mgrGameTimer.tryOpenNewDay()],
    ['work of some hours', () => play.game.mgrGameTimer.trySkipTime(8 * HOUR)],
    ['a month away', () => at(90, 9)],
    [
      'a night and a reload',
      () => {
        play.game.mgrGameTimer.tryOpenNewDay();
        street().onLoad();
      },
    ],
  ])('sells one piece of each kind over %s, and no more', (_, skip) => {
    const uid = shop();
    stock(uid, 10, 0);
    stock(uid, 10, 1);
    skip();
    // Twenty more updates without any change of the clock must not catch up on sales that the jump
    // left out.
    for (let seconds = 0; seconds < 20; seconds++) look();
    expect(info(uid).goods.map(({ countStock }) => countStock)).toEqual([9, 9]);
  });

  it('stops while a shop is being upgraded', () => {
    const uid = shop();
    stock(uid, 5);
    // The clock goes back two days, so the shop was last updated in the future. Even then nothing
    // may be sold.
    at(58, 9);
    look();
    street()._debugAddBuildNeed(WONTON, 2);
    street().tryDoUpgradeBuild(uid);
    // An hour is enough for an open shop to sell a piece, so the full shelf shows that the sale
    // has stopped.
    play.game.mgrGameTimer.trySkipTime(HOUR);
    look();
    expect([info(uid).income, info(uid).goods[0]!.countStock]).toEqual([0, 5]);
  });

  it.each([
    { what: 'goods of a level that it has not reached', which: 2, amount: 1, says: null },
    { what: 'more than the shelf holds', which: 0, amount: 61, says: '货品太多，摆不下了' },
    { what: 'nothing', which: 0, amount: 0, says: null },
    { what: 'less than nothing', which: 0, amount: -5, says: null },
  ])('rejects $what on the shelf', ({ which, amount, says }) => {
    const uid = shop();
    // Building the shop may have given tips already. Only those after this point belong to the
    // attempt.
    const told = play.tips.length;
    // The numbers are the pieces on the shelf and the most that it holds, so 61 is one too many.
    expect({ stocked: stock(uid, amount, which), says: play.tips.slice(told).at(-1) ?? null, goods: street().getBuildAllGoodsCount(uid) }).toEqual({
      stocked: false,
      says,
      goods: [0, 60],
    });
  });

  it('uses up materials for the goods put on the shelf', () => {
    const uid = shop();
    const { id, materialItems } = goodsOf(uid, 0);
    const [itemId] = materialItems[0]!;
    expect([street().tryDoSupplyBuildGoods(uid, id, 3), play.tips.at(-1)]).toEqual([false, '材料不足，无法补充这批货']);
    // Two pieces more than needed: `stock` adds the materials for three goods, and only these may
    // be used up.
    give(itemId, 2);
    stock(uid, 3);
    expect([play.game.mgrBag.getItemAmount(itemId), play.tips.at(-1)]).toEqual([2, '已上架3个鲜肉馄饨']);
  });
});

describe('the till', () => {
  it('can be emptied once a day, from the day after the opening on, also after a reload', async () => {
    const uid = shop();
    stock(uid, 40);
    const sell = () => {
      play.game.mgrGameTimer.trySkipTime(HOUR);
      look();
    };
    // The three refusals come in a fixed order: an empty till, then the day of the opening, and
    // later a till that was already emptied today.
    expect([street().tryDoReceiveIncome(uid), play.tips.at(-1)]).toEqual([false, '暂无任何收益']);
    sell();
    expect([street().tryDoReceiveIncome(uid), play.tips.at(-1)]).toEqual([false, '需累计1天后才可领取，请明天再来吧']);
    play.game.mgrGameTimer.tryOpenNewDay();
    look();
    // Read before the till is emptied, as the same number has to arrive as gold.
    const { income } = info(uid);
    expect({ sign: street().getBuildSignState(uid), received: street().tryDoReceiveIncome(uid), gold: play.gold }).toEqual({
      sign: 1,
      received: true,
      gold: income,
    });
    sell();
    expect([street().tryDoReceiveIncome(uid), play.tips.at(-1)]).toEqual([false, '今天已经收取过了，请明天再来吧']);
    play.game.mgrRecord.forceRecord();
    // Starts again from the same storage. The refusal and the one piece sold since the till was
    // emptied must come from the save.
    play = await newGame({ storage: play.machine.storage });
    await play.tap('buttonContinue1');
    await play.appears('vHud', 30);
    expect({ received: street().tryDoReceiveIncome(uid), gold: play.gold, income: info(uid).income }).toEqual({
      received: false,
      gold: income,
      income: goodsOf(uid, 0).income,
    });
  });

  it('makes its task wait until the day after the first shop has opened', () => {
    const { mgrPlot, mgrGameTimer } = play.game;
    stock(shop(), 40);
    mgrPlot.unlockNewTaskId(FIRST_TILL);
    expect(mgrPlot.whyTaskWaits(FIRST_TILL)).toBe('账要过夜，明天再来');
    mgrGameTimer.tryOpenNewDay();
    look();
    expect(mgrPlot.whyTaskWaits(FIRST_TILL)).toBeUndefined();
  });
});

it.each(['vMapBuildIncomeDialog/buttonSure', 'vMapBuildIncomeDetailDialog/buttonObitan'])(
  '%s shows the raised income that the player gets with a buff',
  async (button) => {
    const uid = shop();
    // With 100 in the till the buff of 8 percent gives 108. The screen must show the same amount
    // that the player then gets.
    Object.assign(info(uid), { income: 100 });
    // The till stays shut on the day of the opening.
    play.game.mgrGameTimer.tryOpenNewDay();
    play.game.mgrBuff.addBuff(704_002_100 + E_BUFF_TYPE.NEW_AREA_ASSISTANT);
    await play.open(button.split('/')[0]!, { uid });
    expect(play.texts()).toContain('108');
    await play.tap(button);
    expect(play.gold).toBe(108);
  },
);

describe('neighbours', () => {
  // Sorted as numbers, so that the order in which the links were found doesn't matter.
  const linksOf = (uid: number) => [...street().calcBuildAddLink(uid)[0]].sort((a, b) => a - b);

  // The shop itself stands at (0, 0) and covers columns 0 to 4, so column 5 is next door. `id1001`
  // needs only some neighbour on the same ground, however far away. A planter gives `id1003` at
  // column 6 but no longer at 7, and a shop on another ground gives nothing.
  it.each<[string, () => void, number[]]>([
    ['nobody', () => {}, []],
    ['a shop far away', () => void shop(DESSERT, 14), [LINK.id1001]],
    ['a good partner', () => void shop(DESSERT, 5), [LINK.id1001, LINK.id1007, LINK.id9999]],
    ['its own kind', () => void shop(WONTON, 5), [LINK.id1000, LINK.id1001]],
    ['its own kind, and somebody who was there before', () => [shop(DESSERT, 0, 4), shop(WONTON, 5)], [LINK.id1000, LINK.id1001, LINK.id9999]],
    ['flowers', () => void ornament(PLANTER, 6), [LINK.id1001, LINK.id1003]],
    ['flowers two cells farther', () => void ornament(PLANTER, 7), [LINK.id1001]],
    ['another ground', () => void shop(DESSERT, 0, 0, 2), []],
  ])('a shop beside %s has the right links', (_, build, links) => {
    const uid = shop();
    build();
    expect(linksOf(uid)).toEqual(links);
  });

  it('a kite shop counts as a sight only with more than three other sights around it', () => {
    const uid = shop(KITE);
    // Puts three sights at columns 8, 10 and 12. Three aren't enough, and the fourth at column 16
    // tips the balance.
    for (const [i, id] of [FOUNTAIN, LION, DUCK].entries()) ornament(id, 8 + 2 * i);
    expect(linksOf(uid)).not.toContain(LINK.id1005);
    ornament(POSTBOX, 16);
    expect(linksOf(uid)).toContain(LINK.id1005);
  });

  it('lamps bring more guests in the evening, and most from eight on', () => {
    const uid = shop(DESSERT);
    ornament(LAMP, 5);
    const flow = (hour: number) => {
      at(60, hour);
      return street().calcBuildAddLink(uid)[1];
    };
    // The second value of `calcBuildAddLink` is the change in guests. Compared with 3 at 18:54,
    // there are 5 more at 19:30 and 20 more at 20:00.
    expect({ at1854: flow(18.9), at1930: flow(19.5), at2000: flow(20) }).toEqual({ at1854: 3, at1930: 8, at2000: 23 });
  });

  it('a good partner next door raises all prices', () => {
    const uid = shop();
    stock(uid, 5);
    shop(DESSERT, 5);
    play.game.mgrGameTimer.trySkipTime(HOUR);
    look();
    // One piece is sold at a price raised by 15 percent and rounded up.
    expect(info(uid).income).toBe(Math.ceil(goodsOf(uid, 0).income * 1.15));
  });
});

describe('marketing', () => {
  const slots = () => street().getMarketingBuffInfos();

  it('offers three ideas each morning, and only bought ones have an effect', () => {
    // The offers of the day are drawn by an update, so there is nothing to read before it.
    look();
    const uid = shop();
    const before = street().calcBuildAddMarketing(uid, 0);
    const [first] = slots();
    expect([slots().map(({ id }) => strategies.find((row) => row.id === id)!.free), before]).toEqual([
      [true, false, false],
      [0, 0, 0],
    ]);
    // The first idea is free and can be chosen once. Slot 7 doesn't exist and is refused without
    // an error.
    expect({
      fixed: street().doCustomMarketignBuff(0),
      fixedAgain: street().doCustomMarketignBuff(0),
      fixedUnknown: street().doCustomMarketignBuff(7),
    }).toEqual({ fixed: true, fixedAgain: false, fixedUnknown: false });
    const { id } = first!;
    expect(street().calcBuildAddMarketing(uid, 0)).not.toEqual(before);
    for (let redraw = 0; redraw < 3; redraw++) {
      // Read before the redraw. The properties below are evaluated in order, so the redraw comes
      // first and the later ones see the new ideas.
      const paid = slots()[1]!.id;
      expect({
        redrawn: street().doRefreshMarketingBuffs(),
        fixedIdea: slots()[0]!.id,
        othersDiffer: slots()[1]!.id !== slots()[2]!.id,
        paidIdeaWasThere: paid > 0,
      }).toEqual({ redrawn: true, fixedIdea: id, othersDiffer: true, paidIdeaWasThere: true });
    }
    // Three redraws are allowed in a day. The next day brings three more and takes back the chosen
    // idea.
    expect([street().doRefreshMarketingBuffs(), play.tips.at(-1)]).toEqual([false, '今天已经不能再刷新了']);
    play.game.mgrGameTimer.tryOpenNewDay();
    look();
    expect([slots().some(({ bCustom }) => bCustom), street().getMarketingRefreshCount()]).toEqual([false, [0, 3]]);
  });
});

describe('the task of 小兰 with a limit of three days', () => {
  const [task, after] = [LIMITED, UNHURRIED];
  // The tests write to the returned data directly, to come close to the goal without hundreds of
  // sales.
  const record = () => play.game.mgrGameTimer.getData<{ limitIncome: number }>('mgrMapBuild')!;
  const sellOne = () => {
    play.game.mgrGameTimer.trySkipTime(HOUR);
    look();
  };
  // Runs after the outer setup, so this is the first shop of a new game and has uid 1.
  beforeEach(() => {
    stock(shop(), 20);
    play.game.mgrPlot.unlockNewTaskId(ON_TIME);
    look();
  });

  it('is met by selling enough in time, and later sales count for the task after it', () => {
    expect(street().limitTaskText(task)).toBe('剩余3天0时0分，目标0/600');
    // Chosen so that the next sale makes exactly 599, one short of the goal. The sale after it has
    // to end the task.
    record().limitIncome = 599 - goodsOf(1, 0).income;
    sellOne();
    expect([street().isLimitTaskExeing(), street().limitTaskText(task)]).toEqual([true, '剩余2天23时0分，目标599/600']);
    sellOne();
    expect([street().isLimitTaskExeing(), street().limitTaskText(task)]).toEqual([false, '完成限时任务']);
    play.game.mgrPlot.obtainTaskReward(ON_TIME);
    // With the reward taken, a single further sale has to finish the task that follows.
    sellOne();
    expect(play.game.mgrTask.isBaseTaskFinised(after)).toBe(true);
  });
  it('shows the remaining time on the task card', async () => {
    record().limitIncome = 599;
    const { mgrPlot } = play.game;
    mgrPlot.getCard();
    // Turns the order round, so that the task comes to index 2 of the card.
    mgrPlot.card.rows.reverse();
    await play.live({ seconds: 5 });
    // The clock runs during the five seconds, so only the two days are fixed, and any hours and
    // minutes will do.
    expect([mgrPlot.getCard().indexOf(ON_TIME), play.texts()]).toEqual([2, expect.arrayContaining([expect.stringMatching(/^剩余2天\d+时\d+分$/)])]);
  });
  it('ends when the time is over, and is replaced by the same task without a limit', () => {
    // Day 63, 9:06, is a few minutes more than three days after the start.
    at(63, 9.1);
    look();
    expect([street().isLimitTaskExeing(), street().limitTaskText(task)]).toEqual([false, '超时']);
    play.game.mgrPlot.obtainTaskReward(ON_TIME);
    expect([street().isOutTimeTaskExeing(), street().limitTaskText(after)]).toEqual([true, '目标营业额0/600']);
  });
});

it('repairs a damaged record and keeps its valid part', () => {
  const uid = shop();
  stock(uid, 5);
  const { mgrGameTimer } = play.game;
  // A copy, so that the damage reaches the manager only through `setData` and `onLoad`.
  const record = structuredClone(mgrGameTimer.getData<Record<string, unknown>>('mgrMapBuild')!);
  const buildInfos = record.buildInfos as Record<number, Record<string, unknown>>;
  // The income isn't a number, one stock is negative, and two goods are useless. The shop has to
  // survive with an income of 0 and one kind of goods with a stock of 0.
  Object.assign(buildInfos[uid]!, { income: 'lots', goods: [{ itemId: goodsOf(uid, 0).id, countStock: -3 }, { itemId: 1 }, null] });
  // No kind of shop has the id 99, so this entry has to be dropped.
  buildInfos[7] = { uid: 7, buildId: 99, lv: 1 };
  // The uid inside contradicts the key, and the key has to win.
  buildInfos[8] = { ...buildInfos[uid], uid: 3 };
  mgrGameTimer.setData('mgrMapBuild', { ...record, uid: 'x', marketingBuffInfos: {}, decorateInfos: [1] });
  street().onLoad();
  look();
  expect({ income: info(uid).income, goods: info(uid).goods.length, stock: info(uid).goods[0]!.countStock }).toEqual({
    income: 0,
    goods: 1,
    stock: 0,
  });
  // The counter of uids was damaged too. It has to continue after the highest key, 8, so the next
  // shop gets 9.
  expect({ buildInfo: street().getBuildInfo(7), uid: info(8).uid, site: site(DESSERT, 5) }).toEqual({ buildInfo: undefined, uid: 8, site: 9 });
});
