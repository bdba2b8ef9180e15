/*
 * Plays through the phone in a headless game: its apps, its settings, the notice on its button,
 * waiting talks and the riders' test. One game serves all the tests and only the dialogs are
 * closed between them, so bag, fortune and managers carry over. Tests therefore put back the new
 * phone, the spies and the replaced methods that would disturb a later one.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';

let play: Play;
beforeAll(async () => {
  play = await newGame({ slot: 1 });
});
// Returns the promise, so that vitest waits for the dialogs to close before the test starts.
beforeEach(() => play.closeAll());

/** Slides the day's fortune away, which covers the phone at first. */
const unlock = async (way = 190): Promise<void> => {
  await play.drag({ x: 412, y: 112 }, { x: way, y: 0 });
  await play.step(1);
};

it('the phone opens from the town, closes when an app needs the whole screen, and can be closed', async () => {
  await play.tap('buttonPhone');
  await play.settle();
  // A drag of 120 isn't enough: the apps stay covered. The default of 190 then uncovers them and
  // marks the fortune as opened.
  await unlock(120);
  expect(play.texts()).not.toContain('择恋');
  await unlock();
  expect([play.game.mgrFate.isFateOpened(), play.texts()]).toEqual([true, expect.arrayContaining(['择恋'])]);
  await play.tap('vPhoneDialog/择恋');
  await play.settle();
  // This app has `bDialog` in `phoneApps`, so its dialog replaces the phone instead of lying above
  // it.
  expect(play.dialogs()).toEqual(['vZeLianDialog']);
  await play.tap('vZeLianDialog/buttonBack');
  await play.open('vPhoneDialog');
  // A tap beside an app does not reach the town behind the phone.
  const { x, y } = play.view('vPhoneDialog').nodeAllNode.worldBounds;
  await play.tap({ x: x + 12, y: y + 40 });
  await play.step(0.5);
  expect(play.dialogs()).toEqual(['vPhoneDialog']);
  await play.tap('vPhoneDialog/buttonOldCloseMain');
  await play.step(0.5);
  expect(play.dialogs()).toEqual([]);
});

it('the player can choose theme and music on the new phone, and go back to its apps', async () => {
  const { mgrBag, mgrPhone, mgrSound } = play.game;
  // The settings app is shown only while this item is in the bag. The last line takes the item
  // away again, for the tests that follow.
  mgrBag.addItemAmount(ItemConst.ITEM_ID_NEW_PHONE, 1, '');
  await play.open('vPhoneDialog');
  await play.tap('设置');
  await play.settle();
  await play.tap('公园下午');
  // The choice is stored as music 2 and is heard at once: its sound, 8, is already playing.
  expect([mgrPhone.getCurMusicId(), mgrSound.getPlayingMusicSoundId()]).toEqual([2, 8]);
  await play.tap('vPhoneSetting/buttonBack');
  expect(play.texts()).toContain('骑手台');
  mgrBag.addItemAmount(ItemConst.ITEM_ID_NEW_PHONE, -1, '');
});

it("the phone's button shows one notice at a time: messages first, and none of them in a challenge", () => {
  const { mgrPhone, mgrPlot, mgrGameTimer } = play.game;
  // Both counts start at 0, so that the chat app has no news until the test gives it some.
  const messages = vi.spyOn(mgrPlot, 'getMessageAmount').mockReturnValue(0);
  const asked = vi.spyOn(mgrPlot, 'countAskedToday').mockReturnValue(0);
  // Holds just the two methods that the `taobao` entry of `phoneApps` calls. The real manager is
  // kept in `before` and put back at the end.
  const stall = { isAppOpen: () => true, isNeedTipLimitGoods: () => true };
  const before: unknown = Reflect.get(play.game, 'mgrStall');
  expect(mgrPhone.getNotice()).toBeNull();
  Reflect.set(play.game, 'mgrStall', stall);
  // `true` becomes a count of 1, which is above the 0 seen so far.
  expect(mgrPhone.getNotice()).toBe('taobao');
  messages.mockReturnValue(2);
  expect(mgrPhone.getNotice()).toBe('message');
  const challenge = vi.spyOn(mgrGameTimer, 'isInChallenge').mockReturnValue(true);
  // The messages are still new, but a challenge skips their notice, so the next one in the list is
  // returned.
  expect(mgrPhone.getNotice()).toBe('taobao');
  challenge.mockRestore();
  // Once the player has seen the numbers on the apps, the button shows nothing until there is more.
  mgrPhone.look();
  // `look` has stored 2 for the messages and 1 for `taobao`; neither count is above its stored
  // number now.
  expect(mgrPhone.getNotice()).toBeNull();
  messages.mockReturnValue(1);
  // This call matters for the next step: it lowers the seen number from 2 to 1. Without it, the
  // count of 2 below would not be above the seen number.
  expect(mgrPhone.getNotice()).toBeNull();
  messages.mockReturnValue(2);
  expect(mgrPhone.getNotice()).toBe('message');
  // Unread messages are announced again in the morning.
  mgrPhone.look();
  const today = mgrGameTimer.getCurDayIndex();
  const morning = vi.spyOn(mgrGameTimer, 'getCurDayIndex').mockReturnValue(today + 1);
  // On a new day the seen number of the chat app is dropped, so 2 > 0 counts as news again. The
  // one of `taobao` stays, as its notice isn't repeated daily.
  expect(mgrPhone.getNotice()).toBe('message');
  mgrPhone.look();
  expect(mgrPhone.getNotice()).toBeNull();
  morning.mockRestore();
  // A question of today is announced until the player has answered it.
  asked.mockReturnValue(1);
  // With two messages, one of them asked today, `look` stores 2 - 1 = 1. As 2 > 1, the notice
  // remains even after looking.
  mgrPhone.look();
  expect(mgrPhone.getNotice()).toBe('message');
  Reflect.set(play.game, 'mgrStall', before);
  messages.mockRestore();
  asked.mockRestore();
});

it('opening the phone begins a waiting talk once, and can install a new app', async () => {
  const { mgrPhone, mgrFate, mgrBank } = play.game;
  // The fortune counts as seen from here on, so it doesn't cover the phone.
  mgrFate.openFate();
  mgrPhone.addChatTip(120_005);
  await play.open('vPhoneDialog');
  await play.appears('vChatDialog');
  // `getTipChatId` takes a talk out of the queue, so `undefined` shows that the phone has already
  // taken the only one.
  expect(mgrPhone.getTipChatId()).toBeUndefined();
  await play.closeAll();
  // Makes `phoneApps` show the fund app; without this it would be missing after the loading too.
  Object.assign(mgrBank, { isFundUnlocked: () => true });
  await play.open('vPhoneDialog', { bLoadingFund: 1 });
  expect(play.texts()).toContain('正在加载...');
  await play.step(3);
  expect(play.texts()).toEqual(expect.arrayContaining(['攒攒']));
  Object.assign(mgrBank, { isFundUnlocked: () => false });
});

const MEETS_XIAOFEI = 222_001_010;
it("the riders' app offers its test only to a player who has met 小飞, and takes no fee that the player can't pay", async () => {
  const { mgrBag, mgrPlot, mgrTask } = play.game;
  // Another view stands in for the app, because the app itself opens only after the test.
  play.changeRow('phone_app_db', 7, { appViewName: 'vPhoneNews' });
  // Adds the difference to 10, which may be negative: with 250 in the bag it adds -240.
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 10 - mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD), '');
  await play.open('vPhoneDialog', { bShowDelivery: true });
  expect(play.tips.at(-1)).toBe('骑手台要熟人介绍。街上那个黄头盔，早晚会喊你!');
  await play.closeAll();
  mgrPlot.unlockNewTaskId(MEETS_XIAOFEI);
  // Unlocking the task is followed by the end of a story; after both, the app offers its test
  // instead of the tip.
  mgrTask.commitData('MSG_FINISH_STROY', 322_001_010);
  await play.open('vPhoneDialog', { bShowDelivery: true });
  expect(play.dialogs()).toEqual(['vPromptDialog']);
  await play.tap('vPromptDialog/button2');
  // The purse still holds 10 after the tap, so a refused payment takes nothing, not even a part.
  expect([mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD), play.tips.at(-1)]).toEqual([10, '没有钱了']);
  play.changeRow('phone_app_db', 7, { appViewName: 'vPhoneDelivery' });
});
