/*
 * Plays the offers of a video for a reward in a headless game and checks what they pay, how often
 * they may be taken and what happens when the host fails. Many tests share one game, `play`, so
 * its clock, game day and used-up videos carry over, and the order of these tests matters. Tests
 * that need a fresh player or another kind of host start a game of their own. Functions of the
 * host that a test replaces are put back within the same test.
 */
import { expect, it, vi } from 'vitest';
import { sisterDebts } from '#content/tables/story/sister.story';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { newGame } from '@/headless';
import { hearInvitation } from '../../../test/hearInvitation';

const GOLD = 2;
const TICKET = 105000001;
const DOUBLE_PAY = 'video_double_reard';
const MINUTE = 60_000;
const SCOOTER = 121;
const SHIRT = 104005001;

const play = await newGame({ slot: 1, day: 3 });
const { mgrAd, mgrBag, mgrNative } = play.game;
/**
 * Moves the machine's clock, on which the waits between videos depend, and not the game's day,
 * which `setDayAndTime` sets. Negative minutes set it back.
 */
const later = (minutes: number) => play.machine.setDate(play.machine.now() + minutes * MINUTE);

/** Opens the dialog in which the player may go on after a video. */
async function reborn(): Promise<string[]> {
  // The array is returned while still empty and grows when a callback runs, so a test can read it
  // after later taps.
  const said: string[] = [];
  await play.open('vRebornDialog', { sureCallback: () => said.push('goes on'), cancleCallback: () => said.push('gives up') });
  return said;
}

it('the town waits while a video plays, and the video pays once', async () => {
  const said = await reborn();
  const before = play.game.mgrGameTimer.getHour();
  const { callNative } = mgrNative;
  const asked: Parameters<typeof callNative>[] = [];
  // Holds the calls back and answers as if the host had accepted them, so the video stays
  // unfinished until the test lets it go on.
  mgrNative.callNative = (...one) => {
    asked.push(one);
    return { ret: true };
  };
  await play.tap('vRebornDialog/buttonSure');
  await play.live({ seconds: 1 });
  expect([mgrAd.bInVideo, play.shows('vLoadingTip')]).toEqual([true, true]);
  // The real function has to be back before the held calls are sent through it, or they would be
  // collected again.
  Object.assign(mgrNative, { callNative });
  for (const one of asked) callNative(...one);
  await play.live({ seconds: 2 });
  expect({ inVideo: mgrAd.bInVideo, loadingShown: play.shows('vLoadingTip'), said }).toEqual({
    inVideo: false,
    loadingShown: false,
    said: ['goes on'],
  });
  // One decimal place allows a difference of less than 0.05 hours, so the clock of the town has
  // practically stood still.
  expect(play.game.mgrGameTimer.getHour()).toBeCloseTo(before, 1);
  // A new offer is open when the result of the old video arrives a second time. If the repeat
  // counted, `again` would hold 'goes on'.
  const again = await reborn();
  const userData = JSON.stringify({ adEventId: 'video_reborn', serialNumber: 0 });
  mgrNative.onNativeCallback({ cmd: '/c/openAdvResult', data: { code: 1, userData } });
  await play.step(0.5);
  expect(again, 'the host says it twice').toEqual([]);
  // Closes the offer, so that the next test doesn't start behind it.
  await play.tap('vRebornDialog/buttonClose');
});

// Three ways to fail: the host says no to the question with 成功, returns an error at once, or
// accepts and then stays silent. For the silent one the test lets 181 seconds pass, after which
// the game must have given up by itself.
it.each([
  { host: 'says no', seconds: 2, break: () => void (play.machine.agree = (question) => !question.includes('成功')) },
  { host: 'cannot be reached', seconds: 0.1, break: () => void (mgrNative.callNative = () => ({ error: 'gone' })) },
  { host: 'never answers', seconds: 181, break: () => void (mgrNative.callNative = () => ({ ret: true })) },
])('the game goes on without a reward when the host $host', async ({ seconds, break: breakHost }) => {
  const { agree } = play.machine;
  const { callNative } = mgrNative;
  const said = await reborn();
  breakHost();
  await play.tap('vRebornDialog/buttonSure');
  await play.live({ seconds });
  // Puts the host back before the checks, so that a failed one doesn't spoil the tests that
  // follow.
  Object.assign(play.machine, { agree });
  Object.assign(mgrNative, { callNative });
  expect({ inVideo: mgrAd.bInVideo, loadingShown: play.shows('vLoadingTip'), tip: play.tips.at(-1) }).toEqual({
    inVideo: false,
    loadingShown: false,
    tip: '广告播放失败!',
  });
  await play.live({ seconds: 6 });
  // A failed video calls neither callback. The offer stays open, and its own countdown then gives
  // up.
  expect(said, 'the countdown has gone on').toEqual(['gives up']);
});

it('no video makes a job easier before the first debt is paid', async () => {
  const { mgrTask, mgrGameTimer } = play.game;
  const offered = () => {
    // Forces the lowest draws, so that a refusal comes from the unpaid debt and not from bad luck.
    play.machine.force(...Array(6).fill(0));
    const works = [DOUBLE_PAY, 'video_brick_buff_left', 'video_plate_income_add'];
    return [...works.map((id) => mgrAd.preCheckCanTriggerAdEvent(id)), mgrAd.isOpenYet('video_add_speed_in_town')];
  };
  const [first] = mgrTask.getDebts();
  mgrGameTimer.setDayAndTime(first!.day, 9 * 3600);
  // The set reduces the four answers to one value, so a single differing answer fails the check.
  expect(new Set(offered())).toEqual(new Set([false]));
  mgrTask.finishBaseTask(first!.baseTaskId);
  expect(new Set(offered())).toEqual(new Set([true]));
  const allTools = ['video_get_move_brick_buff', 'video_plate_get_tools'].map((id) => mgrAd.preCheckCanTriggerAdEvent(id));
  expect(allTools, 'who sees no film takes one tool of three').toEqual([false, false]);
  // Returns to the day on which the shared game began, for the tests below.
  mgrGameTimer.setDayAndTime(3, 9 * 3600);
});

it('a video doubles three wages a day, ten minutes apart, and only when chance allows it', async () => {
  const watch = async () => {
    // A draw of 0.2 lets the offer through, while the 0.5 below doesn't.
    play.machine.force(0.2);
    // Asked before the video is triggered, because watching it starts the wait and lowers the
    // count.
    const offered = mgrAd.preCheckCanTriggerAdEvent(DOUBLE_PAY);
    mgrAd.triggerAdEvent(DOUBLE_PAY, {}, true);
    await play.live({ seconds: 2 });
    return [offered, mgrAd.getAdEventRemainCount(DOUBLE_PAY)];
  };
  play.machine.force(0.5);
  expect(mgrAd.preCheckCanTriggerAdEvent(DOUBLE_PAY)).toBe(false);
  expect(await watch()).toEqual([true, 2]);
  // The video is triggered although it isn't offered. The count stays at 2, and a tip tells the
  // player to wait.
  expect(await watch(), 'too early').toEqual([false, 2]);
  expect(play.tips.at(-1)).toBe('冷却中,请稍后再试');
  for (const left of [1, 0]) {
    // Eleven minutes are just past the wait of ten.
    later(11);
    expect(await watch()).toEqual([true, left]);
  }
  // The first two videos promise another one, and the third says that they are used up.
  expect(play.tips.filter((tip) => /再有|又有/.test(tip))).toEqual([
    '这回白送。同样的好事，过会儿再有',
    '这回白送。同样的好事，过会儿再有',
    '这个用完了。你也去睡一觉，醒了又有',
  ]);
  later(11);
  expect(mgrAd.preCheckCanTriggerAdEvent(DOUBLE_PAY)).toBe(false);
  // The last video was about 11 minutes ago, so the clock now stands some 49 minutes before it.
  // Counted from the video, the wait would be about 59 minutes, but it is held to 600 seconds.
  later(-60);
  expect(mgrAd.getAdEventRemainCd(DOUBLE_PAY), 'a clock that was set back locks nothing for longer').toBe(600);
  // The clock is still earlier than the last video, yet the wait is over, so it has been counted
  // from the moment of the setback.
  later(10);
  expect(mgrAd.getAdEventRemainCd(DOUBLE_PAY)).toBe(0);
  // More than 24 hours, so the date changes whatever the time of day.
  later(25 * 60);
  expect(mgrAd.getAdEventRemainCount(DOUBLE_PAY), 'the next day').toBe(3);
});

it('three quick taps start one video', async () => {
  // No time passes between the three calls, so the later two meet a video that is already under
  // way.
  for (let tap = 0; tap < 3; tap++) mgrAd.triggerAdEvent(DOUBLE_PAY, {}, true);
  await play.live({ seconds: 2 });
  // The test before left three videos for the new day, and just one of them is gone.
  expect(mgrAd.getAdEventRemainCount(DOUBLE_PAY)).toBe(2);
});

it('a ticket replaces a video', async () => {
  mgrBag.addItemAmount(TICKET, 1, ITEM_REASON_DB_ID.freeAdTicket);
  const said = await reborn();
  await play.tap('vRebornDialog/buttonSure');
  // With a ticket in the bag, the button leads to a question first, and its first button spends
  // the ticket.
  await play.tap('vPromptDialog/button1');
  // The reward is there without any waiting, since no video was started.
  expect({ said, ticket: mgrBag.getItemAmount(TICKET), tip: play.tips.at(-1), inVideo: mgrAd.bInVideo }).toEqual({
    said: ['goes on'],
    ticket: 0,
    tip: '成功使用一张免广告券,还剩0张',
    inVideo: false,
  });
});

it("a borrowed scooter is gone the next morning, and the player's own clothes stay on", async () => {
  const { mgrGame, mgrGameTimer } = play.game;
  mgrBag.addItemAmount(SHIRT, 1, ITEM_REASON_DB_ID.freeAdTicket);
  // Puts on the player's own shirt before the trial, to show that the end of the trial takes back
  // just what was borrowed.
  mgrGame.setClothId(SHIRT);
  await play.open('vAdMapVehicleTrialDialog');
  await play.tap('vAdMapVehicleTrialDialog/button2');
  await play.live({ seconds: 2 });
  expect({ vehicle: mgrGame.getCurVehicleId(), tip: play.tips.at(-1), dialogs: play.dialogs() }).toEqual({
    vehicle: SCOOTER,
    tip: '可共享使用1天',
    dialogs: [],
  });
  // The new day ends the trial, which clears both the vehicle in use and the id of the borrowed
  // one.
  mgrGameTimer.tryOpenNewDay();
  expect({ vehicle: mgrGame.getCurVehicleId(), trialVehicle: mgrGame.trailVehicleId, clothes: mgrGame.getCurClothId() }).toEqual({
    vehicle: 0,
    trialVehicle: 0,
    clothes: SHIRT,
  });
});

it('after the first week a player too poor for a bed is offered money, once in thirty real days', async () => {
  const { mgrGameTimer, mgrItems } = play.game;
  const evening = async (day: number) => {
    mgrGameTimer.setDayAndTime(day, 18 * 3600);
    // Sets the purse to 5 on each evening, so the 500 from an earlier offer can't be the reason
    // for a refusal.
    mgrItems.setItemAmountToAppoint(GOLD, 5);
    mgrAd.tryHelpOut();
    await play.step(1);
    return play.shows('vFreeGoldDialog');
  };
  // Day 7 still belongs to the first week; the same poverty on day 8 brings the offer.
  expect(await evening(7)).toBe(false);
  expect(await evening(8)).toBe(true);
  await play.tap('vFreeGoldDialog/buttonSure');
  await play.live({ seconds: 2 });
  // The 5 that were left and the 500 from the video.
  expect([play.gold, play.dialogs()]).toEqual([505, []]);
  later(48 * 60);
  expect(await evening(9)).toBe(false);
  // Together with the 48 hours above this makes 31 real days, while just two game days have passed
  // since the first offer.
  later(29 * 24 * 60);
  expect(await evening(10)).toBe(true);
});

it.each(['vFreeGoldDialog/buttonSure', 'vRanchFlySkyDeadCattleDialog/button2'])(
  '%s pays once, however many tickets the player has',
  async (button) => {
    // A game of its own, so that no earlier ticket or video affects the count.
    const again = await newGame({ slot: 1, day: 40, gold: 0 });
    const [dialog = ''] = button.split('/');
    await again.scene('ranch');
    // With two tickets, a reward that could be taken twice would use up both. One has to be left.
    again.game.mgrBag.addItemAmount(TICKET, 2, ITEM_REASON_DB_ID.freeAdTicket);
    again.closeAll();
    await again.open(dialog);
    await again.tap(button);
    await again.tap('vPromptDialog/用券');
    await again.live({ seconds: 2 });
    const video = dialog === 'vFreeGoldDialog' ? 'video_free_gold' : 'video_add_fly_sky_anim_money';
    // The offer is closed afterwards even though a ticket remains.
    expect([again.game.mgrBag.getItemAmount(TICKET), again.game.mgrAd.preCheckCanTriggerAdEvent(video)]).toEqual([1, false]);
  },
);

it('after a long walk the player is offered clothes or a vehicle for a day, at most once a day', async () => {
  const { mgrBuff, mgrGame, mgrGameTimer } = play.game;
  await play.closeAll();
  mgrGameTimer.setDayAndTime(9, 10 * 3600);
  await hearInvitation(play);
  const offered = async (way: number) => {
    // The distance adds up over the calls: 20,000 isn't enough, but 40,000 is.
    mgrBuff.addMoveDis(way);
    mgrBuff.tryTipAdAddTrial();
    await play.step(1);
    return play.shows('vAdTrialDialog');
  };
  expect(await offered(20_000)).toBe(false);
  expect(await offered(20_000)).toBe(true);
  // The offer may be clothes or a vehicle. The sum of both ids changes in either case, so the test
  // needn't know which it was.
  const worn = mgrGame.getCurClothId() + mgrGame.getCurVehicleId();
  await play.tap('vAdTrialDialog/button2');
  await play.live({ seconds: 2 });
  expect([play.tips.at(-1), play.dialogs()]).toEqual(['试用成功', []]);
  expect(mgrGame.getCurClothId() + mgrGame.getCurVehicleId()).not.toBe(worn);
  later(60);
  // The way alone would be long enough again, so the refusal comes from the limit of one offer a
  // day.
  expect(await offered(40_000)).toBe(false);
});

it("only vehicles that are faster than the player's own are offered for a day", async () => {
  const again = await newGame({ slot: 1, day: 60, hour: 10 });
  const { mgrBuff, mgrBag, mgrGame, mgrDirector } = again.game;
  await again.closeAll();
  const vehicles = Object.values(again.table('vehicle_db'));
  const speedOf = (id: number) => mgrGame.getVehicelData(id)!.speed;
  // Several rows can share an item, so the ids are made unique, then sorted from slowest to
  // fastest.
  const ids = [...new Set(vehicles.map(({ itemId }) => itemId))].sort((a, b) => speedOf(a) - speedOf(b));
  const offered = vi.spyOn(mgrDirector, 'openDialog');
  // The slowest vehicle that still beats the first one, so the offer has at least one slower
  // vehicle to leave out.
  const own = ids.find((id) => speedOf(id) > speedOf(ids[0]!))!;
  mgrBag.addItemAmount(own, 1, '');
  mgrBuff.addMoveDis(40_000);
  mgrBuff.tryTipAdAddTrial();
  // Reads the ids from the arguments with which the dialog was last opened.
  const { vehicleIds } = offered.mock.calls.at(-1)![1] as { vehicleIds: number[] };
  // Both sides are sorted the same way, so the order of the offer doesn't matter.
  expect([...vehicleIds].sort()).toEqual(ids.filter((id) => speedOf(id) > speedOf(own)).sort());
});

it('a player who delivers meals is offered speed, once a day', async () => {
  const { mgrBuff, mgrDelivery } = play.game;
  await play.closeAll();
  later(60);
  // Kept to be put back at the end, since the shared game goes on to the next test.
  const { isWorking } = mgrDelivery;
  const offered = async (bWorking: boolean) => {
    mgrDelivery.isWorking = () => bWorking;
    mgrBuff.tryTipDeliverySpeedAd();
    await play.step(1);
    return play.shows('vAdDeliverySpeedDialog');
  };
  expect([await offered(false), await offered(true)]).toEqual([false, true]);
  await play.tap('vAdDeliverySpeedDialog/button2');
  await play.live({ seconds: 2 });
  later(60);
  // The bonus is still there after an hour, and no second offer comes although the player is
  // working.
  expect([mgrBuff.isHaveBuffId(mgrBuff.deliveryBuffId), await offered(true)]).toEqual([true, false]);
  Object.assign(mgrDelivery, { isWorking });
});

it('a video refills energy, but not money', async () => {
  const { mgrPlayer, mgrShop } = play.game;
  const ENERGY = 3;
  // Brings the energy to exactly 1 from any amount: at 40 it adds -39.
  mgrPlayer.addItemAmount(ENERGY, 1 - mgrPlayer.getItemAmount(ENERGY));
  mgrShop.tryOpenShop(GOLD);
  await play.step(0.5);
  // Asking for more gold opens nothing, while asking for energy below opens the offer of a video.
  expect(play.dialogs()).toEqual([]);
  mgrShop.tryOpenShop(ENERGY);
  await play.settle();
  await play.tap('vAdFreeEnergyDialog/button2');
  await play.live({ seconds: 2 });
  expect([mgrPlayer.getItemAmount(ENERGY), play.dialogs()]).toEqual([mgrPlayer.getRecoverMaxAmount(ENERGY), []]);
});

it('an offer says that it is free, or explains the clapper on its button if the host shows videos', async () => {
  const signs = async (bAsks: boolean) => {
    const other = await newGame({ slot: 1, day: 1, bAsks });
    await other.open('vRebornDialog', { sureCallback: () => {}, cancleCallback: () => {} });
    await other.live({ seconds: 2 });
    // Read before the ticket is added, so that these two answers describe the offer as a player
    // without tickets sees it.
    const says = [other.texts().includes('免费'), other.tips.some((tip) => tip.includes('画着场记板的'))];
    // The ticket makes the button ask first, which brings up the choice whose wording is compared.
    other.game.mgrBag.addItemAmount(TICKET, 1, '');
    await other.tap('vRebornDialog/buttonSure');
    await other.step(1);
    return [...says, other.shows('vPromptDialog/直接拿'), other.shows('vPromptDialog/看广告')];
  };
  // The two games differ just in `bAsks`, and each of the four answers is the opposite in the
  // other game.
  expect([await signs(false), await signs(true)]).toEqual([
    [true, false, true, false],
    [false, true, false, true],
  ]);
});

it('a creditor waits without a surcharge only if the host shows a video', async () => {
  const answers = async (bAsks: boolean) => {
    const other = await newGame({ slot: 2, day: 6, hour: 20, gold: 0, bAsks });
    await other.open('vChatDialog', { chatId: sisterDebts[0]!.chatId });
    // Waits for the answer with the surcharge, which comes with both hosts. A missing free answer
    // therefore can't mean that the chat wasn't ready yet.
    await other.appears('vChatDialog/等七天，多还一成');
    return other.shows('vChatDialog/等七天，一分不加');
  };
  // The first host shows no video, so the free week isn't among the answers.
  expect([await answers(false), await answers(true)]).toEqual([false, true]);
});
