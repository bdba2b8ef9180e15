/*
 * Plays the streaming feature in a headless game, from the list of products to the save. Each test
 * starts from a fresh play on day 24 at 17 o'clock with 1000 gold, and reaches the manager and the
 * dialog through small helpers that read the current play. Some tests call the manager directly,
 * others tap through the dialog, and a few set the dialog's state by hand to reach a rare case
 * quickly.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { giftRows, thanksRows } from '#content/goods/streams/gifts';
import { rowsOf } from '#content/goods/streams/index';
import { newGame, type Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import { billOf } from './room/prices';

const [DAZHUANG, SHILIU, DENGDENG] = [1, 2, 5];
const COUPON = 128_010_001;
const [CLAP, MELON] = [728_084_001, 728_084_005];
let play: Play;
/**
 * A function and not a constant, because the play is replaced before each test.
 */
const streams = () => play.game.mgrLiveStreaming;
const infor = (anchorId = DAZHUANG) => streams().getAnchorInfor(anchorId);
const hour = () => Math.floor(play.game.mgrGameTimer.getHour());
const room = () => play.view('vLiveStreamingDialog');
/**
 * Keeps the last two digits of each id, so 728_061_001 becomes 1. The newest product stands first.
 */
const shown = (anchorId = DAZHUANG) => infor(anchorId).curLiveStreamingShops.map((id) => id % 100);
const bag = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);
/** The product that an anchor shows now. */
const product = (anchorId = DAZHUANG) => rowsOf('products').find(({ id }) => id === infor(anchorId).curLiveStreamingShops[0])!;
/**
 * Returns only when the dialog is there and has settled, so that taps and reads after it find a
 * finished view.
 */
const watch = async (anchorId = DAZHUANG) => {
  streams().openDialog(anchorId);
  await play.appears('vLiveStreamingDialog');
  await play.settle();
};

/**
 * The 1000 gold is the base of the sums in the tests below.
 */
const begin = mornings({ slot: 1, day: 24, hour: 17, gold: 1000 });
beforeEach(async () => {
  play = await begin();
  await play.closeAll();
});

describe('the products of an anchor', () => {
  it('come one after the other, take time, and begin again the next day', () => {
    // Each change puts the next product in front, so the joined list grows from 21 to 312 to 4123.
    const hours = [0, 1, 2].map(() => {
      streams().tryChangeLiveStreamingShops(DAZHUANG);
      return shown().join('');
    });
    expect(hours).toEqual(['21', '312', '4123']);
    expect(hour()).toBe(18);
    // With four products shown, a further change adds none and leaves the hour at 18, but the
    // stream counts as over.
    streams().tryChangeLiveStreamingShops(DAZHUANG);
    expect({ hour: hour(), shown: shown().length, liveState: streams().getLiveState(DAZHUANG) }).toEqual({ hour: 18, shown: 4, liveState: 'over' });
    play.game.mgrGameTimer.setDayAndTime(25, 17 * 3600);
    expect([shown(), streams().getLiveState(DAZHUANG)]).toEqual([[1], 'live']);
  });
  it('end at the closing hour, even if the next product is already on the list', () => {
    // This is 19:48. The change still puts product 2 on the list, yet the time it takes brings the
    // stream to its end.
    play.game.mgrGameTimer.setDayAndTime(24, 19.8 * 3600);
    streams().tryChangeLiveStreamingShops(DAZHUANG);
    expect([shown(), infor().bOver]).toEqual([[2, 1], true]);
  });
  it('can be seen only while the anchor is on air', () => {
    streams().openDialog(SHILIU);
    expect([play.dialogs(), play.tips.at(-1)]).toEqual([[], '石榴姐今天播完了，明天再来!']);
  });
});

describe('buying', () => {
  // The caller passes the price to pay, already reduced; the product is the one on show at the
  // moment of the call.
  const buy = (amount: number, price: number, coupon = 0) => streams().tryBuyShopItem(DAZHUANG, product().id, amount, price, coupon);
  // Each row breaks one condition: 5000 is more than the 1000 gold, 3 is more than the limit, and
  // the coupon isn't in the bag.
  it.each([
    ['more than one has', 1, 5000, 0, '钱不够！！'],
    ['more than there are', 3, 90, 0, '已达到最大购买次数'],
    ['with a coupon that is gone', 1, 20, COUPON, '折扣券不足'],
  ])('is refused for %s, and costs nothing', (_what, amount, price, coupon, tip) => {
    expect({ bought: buy(amount, price, coupon), tip: play.tips.at(-1), gold: play.gold, things: bag(product().shopItem) }).toEqual({
      bought: false,
      tip,
      gold: 1000,
      things: 0,
    });
  });
  it('with a coupon uses it up, and pays nothing back if it is worth more than the product', () => {
    play.game.mgrBag.addItemAmount(COUPON, 1, '');
    // A price of -6 is what remains if a coupon of 10 meets a product for 4. Gold must stay at
    // 1000 and not rise to 1006.
    expect({ bought: buy(1, -6, COUPON), gold: play.gold, coupons: bag(COUPON), things: bag(product().shopItem) }).toEqual({
      bought: true,
      gold: 1000,
      coupons: 0,
      things: 1,
    });
  });
  it('a stone is possible once a day and only with room for it, and keeps the price paid', () => {
    play.game.mgrGameTimer.setDayAndTime(24, 18 * 3600);
    streams().tryChangeLiveStreamingShops(DENGDENG);
    // Read after the change, since the product in front is then the stone.
    const { id } = product(DENGDENG);
    const stones = () => play.game.mgrGambleStones.getAllStones();
    // Each stone has its own price, so it comes from the stone and not from the product's row.
    const { price } = streams().getStone(DENGDENG, id)!;
    const state = () => ({ gold: play.gold, left: streams().getLeftAmount(DENGDENG, id) });
    const before = state();
    // The real check is kept and put back after the refusal, because the purchases that follow
    // need it.
    const room = play.game.mgrGambleStones.checkStoneCount;
    play.game.mgrGambleStones.checkStoneCount = () => false;
    // The spread calls state() after the attempt, so this compares gold and stock from before and
    // after a refusal.
    expect({ bought: streams().tryBuyShopItem(DENGDENG, id, 1, price - 5, 0), ...state() }).toEqual({ bought: false, ...before });
    play.game.mgrGambleStones.checkStoneCount = room;
    // The same call twice: the first takes the day's only piece, the second finds none left.
    expect([1, 1].map(() => streams().tryBuyShopItem(DENGDENG, id, 1, price - 5, 0))).toEqual([true, false]);
    expect([stones().length, play.gold]).toEqual([1, 1000 - price + 5]);
    // The stone has to hold the price paid, 5 below its list price, and not the list price itself.
    expect(JSON.stringify(stones()[0])).toContain(`"price":${price - 5}`);
  });
  it('lists three coupons of one kind as three entries, and uses up only the chosen one', async () => {
    play.game.mgrBag.addItemAmount(COUPON, 3, '');
    // Enough experience for the level at which a fan pays 80 percent, the figure used for the bill
    // below.
    streams().addExp(DAZHUANG, 1270);
    await watch();
    await play.tap('vLiveStreamingDialog/buttonNormalShopBuy');
    expect(play.texts()).toContain('3张可用');
    await play.tap('vLiveStreamingDialog/buttonUse');
    await play.tap('坐垫券');
    await play.tap('vLiveStreamingDialog/buttonUseCoupon');
    // The fan's saving comes off first, then the coupon's 10: a price of 100 would give 100 - 20 -
    // 10 = 70. It is worked out before the purchase, from the product then on show.
    const { pay } = billOf(product().price, 80, 10);
    await play.tap('vLiveStreamingDialog/buttonBuyShopItem');
    await play.appears('vLiveStreamingGotItemDialog');
    expect({ gold: play.gold, coupons: bag(COUPON), things: bag(product().shopItem) }).toEqual({ gold: 1000 - pay, coupons: 2, things: 1 });
  });
});

describe('fans', () => {
  it('rise in level through gifts, and get each reward once', () => {
    // The first three levels cost 20, 35 and 50, so 112 points reach level 3 with 7 left over.
    streams().addExp(DAZHUANG, 20 + 35 + 50 + 7);
    expect([infor().level, infor().exp]).toEqual([3, 7]);
    // At level 3, the rewards of levels 1 and 3 are within reach and report 3, while level 5 is
    // still too high and reports 2.
    const states = [1, 3, 5, 7].map((level) => streams().getObtainRewardState(DAZHUANG, level));
    expect(states).toEqual([3, 3, 2, 1]);
    // The second call for level 1 is refused as already taken, the call for level 5 as too early;
    // the last two tips follow that order.
    expect([1, 1, 5].map((level) => streams().tryObatainLevelReward(DAZHUANG, level))).toEqual([true, false, false]);
    expect([bag(COUPON), play.tips.slice(-2)]).toEqual([1, ['已领取对应奖励', '等级不足']]);
  });
  it('can give a limited number of gifts a day; those for videos are counted separately', () => {
    for (let i = 0; i < 3; i++) streams().sendGiftToAnchor(DAZHUANG, 728_084_002);
    // Members are evaluated from top to bottom, so the tip is read after the check that may have
    // shown it. Three gifts at 2 gold each leave 994.
    expect({ gold: play.gold, canGiveMore: streams().isCanSeedGift(DAZHUANG, 728_084_002), tip: play.tips.at(-1) }).toEqual({
      gold: 994,
      canGiveMore: false,
      tip: '已经达到今日送礼物的最大次数',
    });
    // The && sends the gift only if the try succeeds. The fourth try fails, and neither the count
    // of paid gifts nor the gold moves.
    const films = [0, 1, 2, 3].map(() => streams().trySendADGifToAnchor(DAZHUANG, CLAP) && streams().sendGiftToAnchor(DAZHUANG, CLAP));
    expect({ films, sentToday: infor().dailySendAmount, gold: play.gold }).toEqual({ films: [true, true, true, false], sentToday: 3, gold: 994 });
  });
  it('are asked before they pay for a gift, and thanked for it, while the show goes on', async () => {
    await watch();
    await play.tap('vLiveStreamingDialog/buttonSendGift');
    await play.tap('大西瓜');
    await play.tap('送 出');
    await play.step(0.5);
    expect([play.gold, infor().dailySendAmount]).toEqual([980, 1]);
    // The rows of thanks have the same order as the gifts, so the index of the gift finds its
    // line.
    expect(play.texts()).toContain(thanksRows[giftRows.findIndex(({ id }) => id === MELON)]!.desc);
    // The gift interrupts the introduction, which then goes on.
    await play.until('he speaks of his things', () => room().useTime > 3, 12);
    // A question that a gift interrupts is asked once more.
    await play.until('he asks something', () => room().state === 'special', 60);
    // Goes from the scene now open to its anchor line, whose text is the question. It is looked up
    // before the gift interrupts.
    const { desc } = rowsOf('lines').find(({ id }) => id === rowsOf('scenes').find((one) => one.id === room().specialTheaterId)!.anchorBubbleId)!;
    // Calls the step after a gift directly, so this interruption needs no taps in the gift list.
    room()._afterSendToDo(MELON);
    await play.step(0.5);
    expect(play.texts()).not.toContain(desc);
    await play.until('he asks again', () => play.texts().includes(desc), 6);
  });
  it('can use a video only for gifts that videos pay for', async () => {
    await watch();
    // Hands the dialog the event of a watched video, without playing one.
    const film = (giftId: number) => room().onFilm({ adEventId: 'video_live_streaming_gift', userData: { giftId } });
    // This gift costs gold, so it must leave no trace: the 12 points and the single count below
    // come from the other one.
    film(MELON);
    film(CLAP);
    expect([infor().exp, infor().dailyADSendAmount]).toEqual([12, { [CLAP]: 1 }]);
  });
});

describe('during a stream', () => {
  it('the player can send only six comments in five seconds', async () => {
    await watch();
    // i % 3 stays within the three buttons, 0 to 2. Seven calls are one more than allowed, so the
    // count stops at 6.
    for (let i = 0; i < 7; i++) room().addRoleBulletChat(i % 3);
    expect([room().roleSendBullet.amount, play.tips.at(-1)]).toEqual([6, '不能频繁刷屏哦！']);
    // Just over the five seconds, after which the count starts again at 1 with the next comment.
    await play.step(5.2);
    room().addRoleBulletChat(0);
    expect(room().roleSendBullet.amount).toBe(1);
  });
  it('a player who leaves and comes back sees the rest of the same product', async () => {
    await watch();
    await play.until('half of the time', () => room().useTime > 25, 90);
    await play.tap('vLiveStreamingDialog/buttonClose');
    await play.step(0.5);
    await watch();
    // Compared with 20 and not 25 to leave some slack; a product begun anew would be close to 0.
    expect(room().useTime).toBeGreaterThan(20);
  });
  it('the right answer brings a lucky bag, which can be opened after a while; there is one a day', async () => {
    await watch();
    const dialog = room();
    const scenes = rowsOf('scenes');
    // The thousands digit of a scene's id names the anchor: an id that ends in 1_004 gives 1.
    const lucky = scenes.find(({ effect, id }) => effect === 'happeGift' && Math.floor(id / 1000) % 10 === DAZHUANG)!;
    const question = scenes.find(({ nextSpecialTheaterId }) => nextSpecialTheaterId.includes(lucky.id))!;
    // Sets scene and state by hand and opens the question at once, instead of waiting for the
    // stream to come to it.
    const ask = () => {
      dialog.specialTheaterId = question.id;
      dialog.state = 'special';
      dialog.openCurSpeciaTheater();
    };
    ask();
    // The lists of buttons and of following scenes share their order, so the index of the lucky
    // scene finds its button. Buttons count from 1, the method from 0, hence the - 1 below.
    const right = question.optionIndex[question.nextSpecialTheaterId.indexOf(lucky.id)]!;
    dialog.addRoleBulletChat(right - 1);
    expect({ scene: dialog.specialTheaterId, failed: dialog.speciaTheaterFaild, giftOpen: infor().bOppenHappyGift }).toEqual({
      scene: lucky.id,
      failed: false,
      giftOpen: true,
    });
    streams().tryObtainHappyGiftReward(DAZHUANG);
    expect(play.tips.at(-1)).toBe('当前福袋还没有到领取时间');
    // Credits 100 seconds of watching without running the clock; before that, the bag is refused
    // as not ready.
    streams().watch(DAZHUANG, 100);
    streams().tryObtainHappyGiftReward(DAZHUANG);
    await play.appears('vGotItemDialog');
    // A second bag on the same day must stay shut and only bring the tip.
    streams().oppenHappyGift(DAZHUANG, DAZHUANG);
    expect([infor().bOppenHappyGift, play.tips.at(-1)]).toEqual([false, '福袋一天一个，明天还有!']);
  });
  it('an evening ends by itself, and until then there is always something to hear or to answer', async () => {
    await watch();
    const asked = new Set<number>();
    const said = new Set<string>();
    // The limit of 1000 rounds, a second each, keeps a stream that never ends from hanging the
    // test.
    for (let i = 0; i < 1000 && !room().nodeOver.active; i++) {
      await play.live({ seconds: 1 });
      // An id of 0 means that no scene is open and isn't counted. The sets keep different
      // questions and lines, so repeats don't help to reach the minimum.
      if (room().specialTheaterId) asked.add(room().specialTheaterId);
      for (const text of play.texts()) said.add(text);
    }
    expect({ ended: room().nodeOver.active, manyQuestions: asked.size > 4, manyLines: said.size > 90 }).toEqual({
      ended: true,
      manyQuestions: true,
      manyLines: true,
    });
    await play.tap('明天见');
    await play.step(0.5);
    expect([play.shows('vLiveStreamingDialog'), hour()]).toEqual([false, 18]);
  }, 60_000);
});

it.each([
  [1, 22],
  [2, 21],
] as const)('阿绫 writes in life %i on day %i, and the streaming app appears', async (slot, day) => {
  // Replaces the play from beforeEach with one that starts a day early, so that the test itself
  // crosses into the day of the message.
  play = await newGame({ slot, day: day - 1, hour: 17 });
  expect(streams().isAppUnlocked()).toBe(false);
  play.game.mgrGameTimer.setDayAndTime(day, 17 * 3600);
  // Called by hand after the clock is set, as the app has to be unlocked by the change of day.
  streams().enterNextDay();
  expect(streams().isAppUnlocked()).toBe(true);
  await play.closeAll();
  await play.open('vPhoneLiveStreaming');
  await play.tap('进');
  await play.appears('vLiveStreamingDialog');
  expect(play.shows('vPhoneDialog')).toBe(false);
});

it('a stream that no longer exists is dropped from the save, and a missing one is added', () => {
  // This is the manager's own record, not a copy, so the edits below act on its state.
  const all = streams().allAnchorInfor;
  all[77] = { ...infor(), anchorId: 77 };
  delete all[DAZHUANG];
  streams().loadDefault();
  // Entry 77 is gone, and the deleted anchor is back as a new one at level 0.
  expect([Object.keys(all).sort().join(), infor().level]).toEqual(['1,2,3,4,5', 0]);
});
