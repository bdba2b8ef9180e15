/*
 * Plays evenings in a headless game and checks when the player is asked before losing tonight's
 * bed or the money for a debt. The tables `deeds` and `treats` supply ways to spend time and
 * money, and the tests try them with hours and purses close to a limit. Each game first refuses
 * series tasks and closes all views, and the clock is set directly before the action. A prompt
 * with `先留着` is the warning about money, one with `先忙这个` the warning about time.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { bringUp } from '../../../test/readStory';
import type { TaskRecord } from '../tasks/taskRecord';

const HOT_WATER = 206_004_650;
/** `FARES`: the step that waits for the first debt of the son's life. `GRACE`: the task that is finished once this debt has been put off. */
const [FARES, GRACE] = [1058, 606_101_145];
/** A step with a reward of 20 元. */
const SOUND_SLEEP = 1081;
/**
 * Looks an offer up by its Chinese label, so a label changed in the table has to be changed here
 * too.
 */
const offer = (play: Play, name: string) => Object.values(play.table('fix_NPC_option_db')).find((row) => row.name === name)!;

/** Things that the player can begin. If they begin at the hour `late`, they get no bed any more; at `early` they still do. */
const deeds: Record<string, { late: number; early: number; begin(play: Play): unknown }> = {
  'a step of half an hour': {
    late: 20.6,
    early: 20.2,
    // The warning counts the 30 minutes and 5 more for setting out: from 20:36 that makes 21:11,
    // past nine, but from 20:12 only 20:47.
    begin: (play) => {
      play.game.mgrPlot.unlockNewTaskId(HOT_WATER);
      bringUp(play, 'BuildingHotel', '壶给我吧');
    },
  },
  'an offer of an hour': { late: 20.1, early: 19.5, begin: (play) => play.game.GameProxy.tryUseOption(offer(play, '坐一个钟头')) },
  'an odd job': {
    late: 19.99,
    early: 19.5,
    begin: async (play) => {
      play.game.GameProxy.tryUseOption(offer(play, '看澡堂'));
      await play.tap('vPromptDialog/开工');
    },
  },
  'a shift': {
    late: 18.99,
    early: 18,
    begin: (play) => play.game.GameProxy.tryUseOption(offer(play, '我来搬砖')),
  },
  'a dish': {
    late: 20.8,
    early: 20.2,
    begin: async (play) => {
      // Lets the dish be cooked without putting its ingredients into the bag first.
      play.game.mgrICook.checkMakeMaterialEnough = () => true;
      await play.open('vCookDialog');
      await play.tap('vCookExplainDialog/buttonRight');
      await play.tap('vCookExplainDialog/buttonOk');
      await play.step(0.5);
      await play.tap('vICookMenuItem/鸡蛋饼');
      await play.tap('vCookDialog/buttonStartCook');
    },
  },
};

it.each(Object.keys(deeds))('a player without a bed is warned if %s would make them too late for the hotel, and is led there', async (name) => {
  const { late, early, begin } = deeds[name]!;
  // Starts a fresh game for each case, because a booked bed or a deed already begun would change
  // the next answer.
  const asks = async (hour: number, gold: number, bBed = false) => {
    const play = await newGame({ slot: 1, day: 12, hour, gold });
    play.game.mgrPlot.isSeriesTaskCanStart = () => false;
    play.closeAll();
    await play.standBeside('BuildingHotel');
    // Sets the hour again after the setup, so that time spent on the way to the hotel can't move a
    // case across its limit.
    play.game.mgrGameTimer.setDayAndTime(12, hour * 3600);
    if (bBed) play.game.mgrHotel.book(1);
    await begin(play);
    await play.step(0.5);
    return { play, bAsked: play.texts().includes('今晚还没有床') };
  };
  // Keeps the game of the first case, whose prompt is still open for the steps below. The others
  // expect no warning: there is enough time, 5 元 can't pay for a bed of 18 anyway, or a bed is
  // already booked.
  const { play, bAsked } = await asks(late, 90);
  expect([bAsked, (await asks(early, 90)).bAsked, (await asks(late, 5)).bAsked, (await asks(late, 90, true)).bAsked]).toEqual([
    true,
    false,
    false,
    false,
  ]);
  await play.tap('vPromptDialog/去宾馆');
  await play.until('the hotel', () => play.texts().includes('订今晚的房'), 30);
  // A tenth of an hour leaves room for the walk but not for the deed, so this shows that the deed
  // wasn't carried out.
  expect(play.game.mgrGameTimer.getHour()).toBeLessThan(late + 0.1);
});

// The meal costs 16 元 and the simplest bed 18. With 20 元, 4 are left and 14 are missing, so the
// player is asked; with 17 the bed is out of reach before the meal, so they aren't. With 925 and a
// debt of 900, 9 remain for the bed and 9 are missing. With 55 and the family's flat, 39 remain
// and 6 are missing for its rent; with 30 the flat is lost already, and the warning turns to the
// hotel bed.
it.each([
  { gold: 20, asks: true },
  { gold: 20, hour: 17.1, asks: true, says: '床钱还差14块' },
  { gold: 20, hour: 16, asks: false },
  { gold: 90, asks: false },
  { gold: 17, asks: false },
  { gold: 20, bBed: true, asks: false },
  { gold: 20, full: 5, asks: false },
  { gold: 20, at: 'buttonBuy', asks: true },
  { gold: 20, at: 'buttonPack', asks: true },
  { gold: 20, full: 100, at: 'buttonBuy', asks: true, says: '块，床钱还差' },
  // The task card has a reward of 2 元 for the booked bed.
  { gold: 910, owes: 900, bBed: true, asks: true, says: '今晚要还900块，拿出16块就差4块。求宽限，头一回要多还一成。' },
  { gold: 910, owes: 900, bBed: true, hour: 16, asks: false },
  { gold: 910, owes: 900, at: 'room1', asks: true, says: '今晚要还900块，拿出18块就差8块' },
  { gold: 925, owes: 900, asks: true, says: '今晚先付900块，床还要18块。拿出16块，床钱还差9块。' },
  { gold: 917, owes: 900, asks: false },
  { gold: 899, owes: 900, asks: false },
  { gold: 1000, owes: 990, bBed: true, asks: false },
  { gold: 55, bFlat: true, asks: true, says: '拿出16块，幸福公寓的账还差6块' },
  { gold: 65, bFlat: true, asks: false },
  { gold: 30, bFlat: true, asks: true, says: '床钱还差4块' },
] as { gold: number; hour?: number; bBed?: boolean; full?: number; at?: string; owes?: number; bFlat?: boolean; asks: boolean; says?: string }[])(
  "a player is asked before a meal takes the money for tonight's bed or debt: %o",
  async ({ gold, hour = 20.1, bBed = false, full = 60, at, owes, bFlat, asks, says }) => {
    const play = await newGame({ slot: 1, day: 12, hour, gold: 500 });
    const { mgrHotel, mgrHouseBuy, mgrPlot, mgrTask, mgrGameTimer, GameProxy } = play.game;
    mgrPlot.isSeriesTaskCanStart = () => false;
    play.closeAll();
    await play.standBeside('BuildingHotel');
    mgrGameTimer.setDayAndTime(12, hour * 3600);
    // Any `owes` leads to the same step; the amount itself isn't passed to the game. Only 990 also
    // finishes `GRACE`: the debt of 900 with a tenth added for putting it off.
    if (owes) mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = FARES;
    if (owes === 990) {
      mgrTask.unlockBaskTaskId(GRACE);
      mgrTask.finishBaseTask(GRACE);
    }
    if (bFlat) mgrHouseBuy.enterFirstPhase();
    if (bBed) mgrHotel.book(1);
    // Comes after the booking, which takes its price from the 500 元 of the start, so that a row's
    // `gold` is what the purse holds when the meal is ordered.
    Object.assign(play, { gold });
    play.body.full = full;
    const meal = offer(play, '吃顿热的');
    if (at === 'room1') {
      await play.open('vHotelDialog');
      await play.tap('room1/buttonBook');
    } else if (at) {
      // A price above 2 matters: from 20 元 it leaves less than the 18 for the bed. The price must
      // also stay below `gold`, or the player couldn't buy the good and wouldn't be asked.
      const good = Object.values(play.table('npc_shop_db')).find(({ itemId, needMins, price }) => itemId && needMins && price > 2 && price < gold)!;
      await play.open('vGeneralShopDialog', { type: good.type });
      play.view('vGeneralShopDialog').showGood(good);
      await play.step(0.3);
      await play.tap(`vGeneralShopDialog/${at}`);
    } else GameProxy.tryUseOption(meal);
    await play.step(0.5);
    const bAsked = play.shows('vPromptDialog/先留着');
    // A question must leave the purse untouched. The other rows all order the meal itself, so its
    // price is what they lose; a row with `at` that expects no question would need another price
    // here.
    expect([bAsked, play.gold]).toEqual([asks, asks ? gold : gold - GameProxy.priceOf(meal)]);
    if (says) expect([...play.tips, ...play.texts()].join()).toContain(says);
  },
);

const EGG = 1002;
const STEW = 707_006_104;
/** The chat in which 马村长, the head of a village, tells what has been stolen, and for how much it comes back. */
const STOOL = 406_023_410;
/** Things to spend money on in the evening, apart from food at a counter: the price in 元, and how the player buys them. */
const treats: Record<string, (play: Play) => Promise<{ price: number; buy(): unknown }>> = {
  'the supermarket': async (play) => {
    await play.open('vSupermarketSelectAmountDialog', { shopId: EGG, price: 2 });
    return { price: 2, buy: () => play.tap('vSupermarketSelectAmountDialog/buttonOk') };
  },
  'a haircut': async (play) => {
    await play.open('vHaircutSelectDialog');
    // Nothing picks a style before the button is tapped, so the dialog has to open with this one
    // for the price to match.
    const [style] = play.game.mgrHaircut.getOwnedHairStyleArr().filter((id) => id !== play.game.mgrHaircut.getRoleHairStyle());
    return { price: play.table('hair_style_db')[style!]!.price!, buy: () => play.tap('vHaircutSelectDialog/buttonSelect') };
  },
  'a dye': async (play) => {
    const [dyeId] = play.game.mgrHaircut.getAllHairDye(false, true);
    // The dye has to be in the bag; the price below is the cost of having it applied.
    play.game.mgrBag.addItemAmount(dyeId!, 1, '');
    await play.open('vHairDyeDialog');
    await play.tap('vHairDyeDialog/x1');
    return { price: play.table('hair_dye_db')[dyeId!]!.cost, buy: () => play.tap('vHairDyeDialog/buttonDyeHair') };
  },
  'a massage': async (play) => {
    await play.open('vMassageTherapistSelectDialog');
    return { price: play.table('massage_therapist_db')[1]!.price, buy: () => play.tap('buttonTherapist1') };
  },
  'food on the phone': async (play) => {
    await play.open('vPhoneMeituan');
    await play.tap('一锅永兴');
    await play.tap('buttonMore');
    await play.tap('buttonMeituanSummit1');
    return { price: play.game.mgrTakeaway.total([STEW]), buy: () => play.tap('buttonMeituanSummit2') };
  },
  'a blind box': async (play) => {
    await play.open('vTaobaoDialog');
    await play.step(1.5);
    await play.tap('盲盒场');
    // Rounding up adds less than 1 元, so the purse computed from this price still falls short of
    // the bed after the purchase.
    return { price: Math.ceil(play.game.mgrStall.getBlindBoxCost()), buy: () => play.tap('buttonBlind1') };
  },
  'a car for rides': async (play) => {
    await play.open('vRentCarDialog');
    return { price: play.table('rent_car_db')[1]!.rentPrice, buy: () => play.tap('vRentCarDialog/buttonRent') };
  },
  'an answer on the phone': async (play) => {
    play.game.GameProxy.playChat(STOOL);
    await play.until('his question', () => play.texts().includes('给他一百五'), 20);
    return { price: 150, buy: () => play.tap('vChatDialog/给他一百五') };
  },
  'a bike': async (play) => {
    // Starts the ride at once instead of showing the map, where the player would have to choose a
    // destination.
    play.game.GameProxy.openSmallMap = (_bBike, ride) => ride?.({ x: 0, y: 0 });
    const { x, y } = play.game.mgrGame.getNpcPos('NPCBike', 1);
    play.world.transmitToPos(x - 40, y);
    await play.live({ seconds: 2 });
    return { price: 1, buy: () => play.tap('共享单车') };
  },
};
it.each(Object.keys(treats))("a player who would spend the money for tonight's bed on %s is asked first, and a richer player isn't", async (name) => {
  const play = await newGame({ slot: 1, day: 12, hour: 18, gold: 500 });
  const { mgrHotel, mgrPlot, mgrGameTimer } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  const { price, buy } = await treats[name]!(play);
  // Runs `buy` again on the same open view, so every treat must leave its last button usable after
  // the player has kept the money.
  const asks = async (gold: number) => {
    mgrGameTimer.setDayAndTime(12, 18 * 3600);
    Object.assign(play, { gold });
    await buy();
    await play.step(0.3);
    return [play.shows('vPromptDialog/先留着'), play.gold];
  };
  // Enough for the treat and, before it, for the bed, but 1 元 short for both: a treat of 2 needs
  // 20 with the bed at 18, and the purse holds 19.
  const poor = price + mgrHotel.getBookingPrice(1) - 1;
  expect(await asks(poor)).toEqual([true, poor]);
  await play.tap('vPromptDialog/先留着');
  // Keeping the money isn't remembered, so the same purchase raises the same question again.
  expect(await asks(poor)).toEqual([true, poor]);
  await play.tap('vPromptDialog/先留着');
  // Marks the room as taken without charging for it, unlike `book`, so the purse stays the same
  // and only the bed makes the difference.
  mgrHotel.setTodaySelectType(1);
  expect((await asks(poor))[0]).toBe(false);
});

it('a player who risks the bed is warned about money each time, and about time once an evening', async () => {
  const play = await newGame({ slot: 1, day: 12, hour: 18 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  const answers = async (day: number, what: 'money' | 'time', answer: string) => {
    play.closeAll();
    await play.standBeside('BuildingHotel');
    // A shift begun at 18.99 ends too late for the hotel, as in `deeds`. The 19 元 fall 1 short
    // after a purchase of 2, while 60 leave the price of the bed out of question.
    play.game.mgrGameTimer.setDayAndTime(day, (what === 'money' ? 18 : 18.99) * 3600);
    Object.assign(play, { gold: what === 'money' ? 19 : 60 });
    if (what === 'money') await (await treats['the supermarket']!(play)).buy();
    else play.game.GameProxy.tryUseOption(offer(play, '我来搬砖'));
    await play.step(0.3);
    const bAsked = play.shows(`vPromptDialog/${answer}`);
    if (bAsked) await play.tap(`vPromptDialog/${answer}`);
    return bAsked;
  };
  const asked = [];
  for (const day of [12, 13]) {
    for (const what of ['money', 'time', 'time', 'money'] as const) asked.push(await answers(day, what, what === 'money' ? '不管了' : '先忙这个'));
  }
  // Within a day only the second warning about time is left out, because `carelessOn` holds that
  // day's number. Day 13 has another number, so the player is warned again.
  expect(asked).toEqual([true, true, false, true, true, true, false, true]);
});

// The reward comes in only in the evening and only if something is missing: 10 元 become 30, but 18
// already pay for the bed and stay 18. With `bEats` the meal takes 16 first: 905 − 16 + 20 = 909.
// No question appears there, because the warning counts the waiting reward as money in hand.
it.each([
  { gold: 10, has: 30 },
  { gold: 10, hour: 16, has: 10 },
  { gold: 10, bBed: true, has: 10 },
  { gold: 18, has: 18 },
  { gold: 894, owes: true, bBed: true, has: 914 },
  { gold: 900, owes: true, bBed: true, has: 900 },
  { gold: 894, owes: true, bBed: true, hour: 21, has: 914 },
  { gold: 910, owes: true, hour: 16, has: 910, card: '够了\n再挣的随你花' },
  { gold: 905, owes: true, bBed: true, bEats: true, has: 909 },
  { gold: 925, owes: true, bEats: true, has: 929 },
  { gold: 20, bEats: true, has: 24 },
  { gold: 55, bFlat: true, bEats: true, has: 59 },
] as { gold: number; hour?: number; bBed?: boolean; owes?: boolean; bFlat?: boolean; bEats?: boolean; has: number; card?: string }[])(
  "a waiting reward of 20 元 is taken without a question if the player needs it for tonight's costs: %o",
  async ({ gold, hour = 19, bBed = false, owes, bFlat, bEats, has, card = '' }) => {
    const play = await newGame({ slot: 1, day: 12, hour: 10, gold: 500 });
    const { mgrHotel, mgrHouseBuy, mgrPlot, mgrTask, mgrGameTimer, GameProxy } = play.game;
    mgrPlot.isSeriesTaskCanStart = () => false;
    play.closeAll();
    if (owes) mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = FARES;
    if (bFlat) mgrHouseBuy.enterFirstPhase();
    if (bBed) mgrHotel.book(1);
    Object.assign(play, { gold });
    mgrPlot.unlockNewTaskId(SOUND_SLEEP);
    // The step is finished at ten in the morning, when the reward isn't taken yet. The clock moves
    // to the row's hour only afterwards, so it is the evening that decides.
    mgrTask.finishBaseTask(play.table('plot_main_task_db')[SOUND_SLEEP]!.baseTaskId!);
    mgrGameTimer.setDayAndTime(12, hour * 3600);
    expect(mgrTask.tellFirstDebt()).toContain(card);
    if (bEats) GameProxy.tryUseOption(offer(play, '吃顿热的'));
    // At nine the day ends, and the reward arrives in a dialog that has to be confirmed. The test
    // stops when the phone appears, before the debt can be paid, so the purse still holds 894 + 20
    // = 914.
    if (hour === 21) {
      await play.appears('vGotItemDialog/buttonSure', 20);
      await play.tap('vGotItemDialog/buttonSure');
      await play.appears('vMobileDialog', 20);
    } else await play.live({ seconds: 12 });
    expect(play.gold).toBe(has);
  },
);
