import { beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { hearInvitation } from '../../../test/hearInvitation';
import { readStory } from '../../../test/readStory';
import { mornings } from '../../../test/sameMorning';

const [COIN, CARD, SHIRT_TURN] = [106_000_001, 106_000_002, 501];
const DAY = 1;
const favour = (no: number) => 706_003_000 + no;
const [GLOVE, TREES, SALON] = [favour(7), favour(6), favour(12)];
const [LAOQI, NUAN] = [33, 20];

let play: Play;
const begin = mornings({ slot: 1, day: 6, hour: 9 });
beforeEach(async () => {
  play = await begin();
}, 60_000);
const notices = () => play.game.mgrTrust.getAllTrustInfos();
/** Hangs exactly these notices on the board. */
function hang(...ids: number[]): void {
  const { mgrTrust, mgrGameTimer } = play.game;
  const trustInfos = ids.map((id) => ({ id, state: 1, bAssign: false }));
  mgrGameTimer.setData('mgrTrust', { trustInfos, refreshedDay: mgrGameTimer.getCurDayIndex(), refreshedAt: play.machine.now() / 1000 });
  mgrTrust.onLoad();
  mgrTrust.onStart();
}
/** Finishes the step that is due, without walking. */
function finish(taskId: number): void {
  const { mgrTask, mgrPlot } = play.game;
  mgrTask.finishBaseTask(taskId + 400_000_000);
  mgrPlot.obtainTaskReward(taskId);
}
const firstStep = (trustId: number) => 206_003_000 + 10 * (trustId % 1000);

it('a favour from the board is done in the street and paid once', async () => {
  await hearInvitation(play);
  hang(TREES);
  const { mgrBag, mgrTask, mgrPlot, mgrTrust } = play.game;
  await play.open('vTrustDialog');
  // The board is explained only on the first visit.
  await play.tap('vGuideView/我知道了');
  await play.tap('vTrustItem/buttonAcceptTrust');
  expect(play.texts()).toContain('在办');
  await play.tap('vTrustDialog/buttonClose');
  mgrTask.commitData('MSG_SHAKE_TREE', 3);
  await play.step(1);
  await play.tap('vHud/去交');
  await play.until('he asks', () => play.shows('vStoryDialog/树摇过了'), 20);
  await play.tap('vStoryDialog/树摇过了');
  await readStory(play);
  await play.step(1);
  for (let i = 0; i < 3; i++) mgrPlot.obtainTaskReward(firstStep(TREES));
  expect([mgrBag.getItemAmount(COIN), mgrTrust.getTrustNpcFeel(NUAN)]).toEqual([3, 10]);
  await play.closeAll();
  await play.open('vTrustDialog');
  expect([play.shows('vGuideView'), play.shows('vTrustItem/buttonGiveUp')]).toEqual([false, false]);
  expect([mgrTrust.doGiveUpTrust(TREES), mgrTrust.isFinishedTrust(TREES)], 'what was paid cannot be given up and done again').toEqual([false, true]);
});

it.each(['替人跑一趟', '顺手的事'])('an accepted favour is on the task card, and the step %s then leads to its neighbour', async (title) => {
  const { mgrPlot, mgrTrust } = play.game;
  const ask = Object.values(play.table('plot_main_task_db')).find((row) => row.title === title)!.id;
  hang(TREES);
  mgrPlot.unlockNewTaskId(ask);
  const before = mgrPlot.wayOf(ask);
  mgrTrust.doAcceptTrust(TREES, false);
  expect(mgrPlot.getCard(true)).toContain(firstStep(TREES));
  expect([before, mgrPlot.wayOf(ask)]).toEqual([['Bulletinboard', undefined], mgrPlot.wayOf(firstStep(TREES))]);
  play.game.mgrTask.finishBaseTask(firstStep(TREES) + 400_000_000);
  const [, neighbour = ''] = mgrPlot.wayOf(ask);
  const talks = mgrPlot.getTaskOptions(neighbour);
  const [sold] = Object.values(play.table('fix_NPC_option_db'));
  expect(mgrPlot.getMeant(neighbour, [sold!], talks), 'what she sells is not meant').toMatchObject({ taskId: firstStep(TREES) });
});

it('no step leads to the board for a favour while the town is being rebuilt', () => {
  const { mgrCataclysm, mgrPlot } = play.game;
  const ask = Object.values(play.table('plot_main_task_db')).find(({ title }) => title === '顺手的事')!.id;
  mgrPlot.unlockNewTaskId(ask);
  const before = mgrPlot.whyTaskWaits(ask);
  Object.assign(mgrCataclysm, { isTownClosed: () => true });
  expect([before, mgrPlot.whyTaskWaits(ask)]).toEqual([undefined, '镇子修好了，街坊才贴委托']);
});

it.each([0, 1, 4])('a favour pays once when the page is closed %s s after the reward', async (seconds) => {
  hang(TREES);
  play.game.mgrTrust.doAcceptTrust(TREES, false);
  await play.live({ seconds: 4 });
  finish(firstStep(TREES));
  await play.live({ seconds });
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  finish(firstStep(TREES));
  const { mgrBag, mgrTrust } = play.game;
  expect({ coin: mgrBag.getItemAmount(COIN), favour: mgrTrust.getTrustNpcFeel(NUAN), finished: mgrTrust.isFinishedTrust(TREES) }).toEqual({
    coin: 3,
    favour: 10,
    finished: true,
  });
});

it('how much more a neighbour likes the player is shown only after the reward has been read', async () => {
  const { endTaskId } = play.table('trust_task_db')[TREES]!;
  play.game.mgrTrust.onSideQuestReward({ taskId: endTaskId });
  const likes = () => play.texts().includes('好感+10');
  await play.live({ seconds: 0.5 });
  expect([play.texts().includes('委托币'), likes()]).toEqual([true, false]);
  await play.tap('vGotItemDialog/收下');
  await play.until('his thanks', likes, 1);
});

it('the player can accept three favours a day, and one more for each favour card', async () => {
  hang(GLOVE, TREES, SALON, favour(19), favour(20));
  const { mgrTrust, mgrBag } = play.game;
  play.game.mgrGuide.forceFinishGuide(GUIDE.favours);
  for (const id of [GLOVE, TREES, SALON]) mgrTrust.doAcceptTrust(id, false);
  await play.open('vTrustDialog');
  await play.tap('接下');
  expect(play.tips.at(-1)).toBe('今日已达接受上限');
  mgrBag.addItemAmount(CARD, 2, '');
  await play.tap('vTrustDialog/buttonUseCard');
  await play.tap('接下');
  await play.tap('vPromptDialog/不了');
  expect([mgrBag.getItemAmount(CARD), notices().filter(({ state }) => state === 2).length]).toEqual([2, 3]);
  await play.tap('vTrustDialog/buttonUseCard');
  await play.tap('接下');
  expect({
    cards: mgrBag.getItemAmount(CARD),
    accepted: notices().filter(({ state }) => state === 2).length,
    countedToday: mgrTrust.getTodayAcceptTrustCount(),
  }).toEqual({ cards: 1, accepted: 4, countedToday: 3 });
  await play.pass({ hours: 0.1 });
  play.game.mgrGameTimer.setDayAndTime(6 + DAY, 30_000);
  expect(mgrTrust.canAcceptTrust(), 'a new day').toBe(true);
});

it('new notices replace no favour under way, and never offer a one-time favour again', () => {
  hang(TREES, GLOVE, SALON);
  const { mgrTrust } = play.game;
  mgrTrust.doAcceptTrust(GLOVE, false);
  mgrTrust.doAcceptTrust(SALON, false);
  finish(firstStep(SALON));
  const npcOf = (id: number) => play.table('trust_task_db')[id]!.npcId;
  for (let times = 0; times < 12; times++) {
    expect(mgrTrust.doRefreshTrust()).toBe(true);
    const ids = notices().map(({ id }) => id);
    expect(ids[0]).toBe(GLOVE);
    expect(new Set(ids.map(npcOf)).size, 'one notice a neighbour').toBe(5);
    expect(ids).not.toContain(SALON);
  }
  // A favour that was given up can be taken again, and begins from its first step.
  finish(firstStep(GLOVE));
  const liked = mgrTrust.getTrustNpcFeel(LAOQI);
  expect([mgrTrust.doGiveUpTrust(GLOVE), mgrTrust.doGiveUpTrust(GLOVE)]).toEqual([true, false]);
  expect([mgrTrust.getTrustNpcFeel(LAOQI) - liked, play.game.mgrPlot.isTaskObtain(firstStep(GLOVE))]).toEqual([-4, false]);
  expect(mgrTrust.isCurNpcHaveCanReceiveTask(LAOQI)).toBe(true);
});

it('after a video, a neighbour chosen by the player hangs up a favour that pays double', async () => {
  const { mgrTrust, mgrBag } = play.game;
  hang();
  expect([mgrTrust.isCanAssignTrust(), play.tips.at(-1)]).toEqual([false, '满了！满了！接满了！先去完成一些吧']);
  hang(TREES, SALON);
  play.game.mgrGuide.forceFinishGuide(GUIDE.favours);
  await play.open('vTrustDialog');
  await play.tap('vTrustDialog/buttonAssignTrust');
  await play.tap('vTrustAssignDialog/暖叔');
  expect(play.tips.at(-1)).toBe('板上已经有他的委托了');
  await play.tap('vTrustAssignDialog/雷叔');
  await play.tap('vTrustAssignDialog/buttonRefresh');
  await play.live({ seconds: 3 });
  expect([play.shows('vTrustAssignDialog'), notices().map(({ bAssign }) => bAssign)]).toEqual([false, [true, false]]);
  const { id } = notices()[0]!;
  mgrTrust.doAcceptTrust(id, false);
  expect(mgrTrust.isCanAssignTrust()).toBe(false);
  finish(firstStep(id));
  expect(mgrTrust.doRefreshTrust(), 'a change of notices does not cost him the double pay').toBe(true);
  finish(firstStep(id) + 1);
  expect(mgrBag.getItemAmount(COIN)).toBe(8);
});

it('a neighbour never has two notices, even if new notices came during the video', () => {
  hang(SALON, TREES);
  play.game.mgrTrust.doAssignRefresh(NUAN);
  expect(notices().map(({ bAssign }) => bAssign)).toEqual([false, true]);
});

it('new notices come each morning, after a quarter of an hour, and for a video', async () => {
  hang(TREES);
  const { mgrTrust, mgrGameTimer } = play.game;
  await play.open('vTrustDialog');
  await play.live({ seconds: 3 });
  expect([notices().length, play.texts().find((text) => /^00:1\d:\d\d$/.test(text))]).toEqual([1, expect.any(String)]);
  await play.tap('vTrustDialog/buttonFreeRefresh');
  await play.tap('vPromptDialog/先留着');
  expect([notices().map(({ id }) => id), mgrTrust.getTodayAdLeftCount()], 'nobody loses a story unasked').toEqual([[TREES], 3]);
  for (const left of [2, 1, 0]) {
    await play.tap('vTrustDialog/buttonFreeRefresh');
    await play.tap('vPromptDialog/换一批');
    await play.live({ seconds: 3 });
    expect([notices().length, mgrTrust.getTodayAdLeftCount()]).toEqual([5, left]);
    play.machine.setDate(play.machine.now() + 61_000);
  }
  await play.tap('vTrustDialog/buttonFreeRefresh');
  expect(play.tips.at(-1)).toBe('今日免费刷新次数已用完');
  const change = async (wait: () => void) => {
    hang(TREES);
    wait();
    await play.live({ seconds: 2 });
    return notices().length;
  };
  expect(await change(() => play.machine.setDate(play.machine.now() + 901_000))).toBe(5);
  expect(await change(() => mgrGameTimer.setDayAndTime(7, 30_000))).toBe(5);
  expect(await change(() => play.machine.setDate(play.machine.now() - 86_400_000)), 'a clock that was set back').toBe(1);
  expect(mgrTrust.getNextAutoRefreshTimeStr() <= '00:15:00').toBe(true);
});

it('the shop charges a purchase once, and nothing when it refuses', async () => {
  const { mgrTrustShop, mgrBag, mgrGameTimer } = play.game;
  const buy = (shopId: number, place: number) => [mgrTrustShop.buyShopItem(shopId, place), mgrBag.getItemAmount(COIN)];
  mgrBag.addItemAmount(COIN, 9, '');
  await play.open('vTrustShopDialog');
  await play.tap('vTrustShopDialog/人物风云录');
  await play.tap('vTrustShopConfirmDialog/buttonExchange');
  await play.closeAll();
  expect([mgrBag.getItemAmount(9530), mgrBag.getItemAmount(COIN)]).toEqual([1, 4]);
  expect(buy(101, 0), 'sold out').toEqual([false, 4]);
  expect(buy(SHIRT_TURN, 4), 'too dear').toEqual([false, 4]);
  expect(buy(SHIRT_TURN + 1, 4), 'not this week').toEqual([false, 4]);
  mgrGameTimer.setDayAndTime(8, 30_000);
  expect(buy(101, 0), 'one is enough').toEqual([false, 4]);
  expect(buy(201, 1)).toEqual([true, 1]);
  expect(play.gold).toBe(0);
});

it.each([1, 2] as const)('life %i: a week of notices brings a coupon for the craftsmen, once the new district is open', async (slot) => {
  const COUPON = 115_000_001;
  play = await newGame({ slot, day: 62, hour: 9 });
  const { mgrMapBuild, mgrTrust } = play.game;
  const brings = ({ id }: { id: number }) =>
    play.table('plot_main_task_db')[play.table('trust_task_db')[id]!.endTaskId]!.rewardItems?.some(([itemId]) => itemId === COUPON);
  const weeks: number[] = [];
  for (const isOpen of [false, true]) {
    Object.assign(mgrMapBuild, { isOpenNewMap: () => isOpen });
    // So late in a life, all favours that come only once are done.
    for (const { id, npcId, bRepeat } of Object.values(play.table('trust_task_db'))) if (!bRepeat) mgrTrust.getNpcInfo(npcId).acceptTrustIds.push(id);
    let coupons = 0;
    for (let day = 0; day < 7; day++) {
      mgrTrust.doRefreshTrust();
      coupons += notices().filter(brings).length;
    }
    weeks.push(coupons);
  }
  expect([weeks[0], weeks[1]! > 0]).toEqual([0, true]);
});
