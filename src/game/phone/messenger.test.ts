/*
 * Plays the messenger of the phone and checks which messages arrive, which answers are offered and
 * what counts as read. Each test gets its `play` from `begin`, and those that need another life or
 * day replace it by a `newGame`. Some tests tap through the dialogs, while others call `mgrPlot`
 * directly and let time pass with `live`, during which pending messages arrive. `said` reads the
 * history of one neighbour as ids, and `onlyTalks` swaps the table of talks for a few rows, so
 * that a rule can be tested alone.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { PlotChatRow } from '@/game/story/rows';
import { newGame, type Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const MIAO = 7;
let play: Play;
const said = (npcId: number): number[] => play.game.mgrPlot.getHistoryChats(npcId).map(({ chatId }) => chatId);
/** Replaces all talks of the game by `talks`. */
const onlyTalks = (...talks: PlotChatRow[]): void => {
  // The rows are keyed by their id, as in the real table. `onLoad` has to follow, so that
  // `mgrPlot` takes up the new rows.
  play.game.mgrGameRole.allCfg!.plot_chat_db = Object.fromEntries(talks.map((talk) => [talk.id, talk]));
  play.game.mgrPlot.onLoad();
};

const begin = mornings({ slot: 1 });
beforeEach(async () => {
  play = await begin();
});

it("the phone shows a neighbour's message, and the player answers until the talk is over", async () => {
  await play.live({ seconds: 3 });
  expect(play.game.mgrPhone.isHaveChatTip()).toBe(true);
  await play.tap('buttonPhone');
  await play.settle();
  await play.tap('vPhoneMessageCard/苗姐');
  await play.settle();
  // The talk is over when `curStartChatId` is empty. The limit of 60 turns makes a talk that never
  // ends fail here instead of running on.
  for (let turns = 0; play.game.mgrPlot.getNpcInfo(MIAO)!.curStartChatId; turns++) {
    expect(turns).toBeLessThan(60);
    if (play.shows('vPhoneWeChat/buttonOption1')) await play.tap('vPhoneWeChat/buttonOption1');
    await play.live({ seconds: 1 });
  }
  const whole = said(MIAO);
  expect(whole.length).toBe(6);
  expect([play.game.mgrPlot.getNpcMessageAmount(MIAO), play.game.mgrPlot.getFavorite(MIAO)]).toEqual([0, 1]);
  await play.tap('vPhoneWeChat/buttonBack');
  expect(play.texts()).toContain('宋姐');
  // The save leaves out lines that can be restored from the tables.
  play.game.mgrPlot.onLoad();
  play.game.mgrPlot.onStart();
  expect(said(MIAO)).toEqual(whole);
  // `getHistoryChats` gives the whole talk again, although the stored `historyChat` is shorter:
  // the missing lines were filled in on loading.
  expect(play.game.mgrPlot.getNpcInfo(MIAO)!.historyChat.length).toBeLessThan(whole.length);
});

it('a tap between two messages leaves the phone open, and a tap beside them closes it', async () => {
  await play.live({ seconds: 3 });
  await play.tap('buttonPhone');
  await play.settle();
  await play.live({ seconds: 1 });
  const [upper, lower] = play.view('vPhoneDialog').nodeMessages.children.map(({ worldBounds }) => worldBounds);
  const after: string[][] = [];
  // With y growing upwards, the first point is the middle of the gap between the cards. If the
  // upper one begins at 300 and the lower one reaches from 200 to 280, it is (300 + 200 + 80) / 2
  // = 290. The second point, at 20, lies far below them in the same column.
  for (const y of [(upper!.y + lower!.y + lower!.height) / 2, 20]) {
    await play.tap({ x: upper!.x + upper!.width / 2, y });
    await play.live({ seconds: 1 });
    after.push(play.dialogs());
  }
  expect(after).toEqual([['vPhoneDialog'], []]);
});

const SONG = 13;
it.each([0, 0.6])('a question that the player asks after %d seconds is answered in a moment', async (moment) => {
  await play.live({ seconds: 3 });
  await play.tap('buttonPhone');
  await play.settle();
  await play.tap('vPhoneMessageCard/宋姐');
  await play.until('what he may ask', () => play.shows('vPhoneWeChat/怎么是十八块'), 5);
  await play.live({ seconds: moment });
  await play.tap('vPhoneWeChat/怎么是十八块');
  // Counted right after the tap, so that whatever comes in the next second must be the reply.
  const asked = said(SONG).length;
  await play.live({ seconds: 1 });
  expect([said(SONG).length > asked, play.game.mgrPlot.getNpcMessageAmount(SONG)]).toEqual([true, 0]);
});

const CALL = 120_001;
it.each([
  {
    where: 'a call',
    answer: async () => {
      await play.open('vChatDialog', { chatId: CALL });
      await play.until('an answer', () => play.view('vChatDialog').nodeOptions.children.length > 0);
      return play.view('vChatDialog').nodeOptions.children[0]!;
    },
  },
  {
    where: 'the messenger',
    answer: async () => {
      await play.live({ seconds: 3 });
      await play.open('vPhoneWeChat');
      await play.tap('vPhoneWeChat/苗姐');
      return play.view('vPhoneWeChat').buttonOption1.node;
    },
  },
])('a player who goes on tapping in $where chooses no answer that has just appeared under the finger', async ({ answer }) => {
  const button = await answer();
  await play.step(0.1);
  const { x, y, width, height } = button.worldBounds;
  const isOffered = async () => {
    await play.tap({ x: x + width / 2, y: y + height / 2 });
    // A chosen answer may be destroyed or just hidden, so both count as no longer offered.
    return button.isValid && button.activeInHierarchy;
  };
  // Two taps soon after the answer appeared must leave it in place. The same tap a second later
  // chooses it, which shows that the taps did hit the button.
  expect([await isOffered(), await isOffered()]).toEqual([true, true]);
  // Passes a second by the clock and not by frames, because a slow machine draws few frames in a second.
  play.machine.pass(1000);
  await play.step(0.1);
  expect(await isOffered(), 'when he has had time to read').toBe(false);
});

it('opening a talk marks all of it as read, also messages that are too old to be shown', async () => {
  const COACH = 9;
  const { mgrPlot } = play.game;
  for (const talk of [91, 92, 93, 94]) mgrPlot.resumeOneChat(talk, COACH);
  // The oldest of the four talks is made unread by hand, which gives the count of 1 before the
  // chat is opened.
  mgrPlot.getNpcInfo(COACH)!.historyChat[0]!.bRead = false;
  const before = mgrPlot.getNpcMessageAmount(COACH);
  await play.open('vPhoneDialog', { appViewName: 'vPhoneWeChat' });
  await play.tap('vPhoneWeChat/严教练');
  expect([before, mgrPlot.getNpcMessageAmount(COACH)]).toEqual([1, 0]);
  // The next talk begins in the middle of another, and its messages come while the chat is open.
  for (const talk of [91, 92]) mgrPlot.addNewChat(COACH, talk);
  expect(mgrPlot.getNpcMessageAmount(COACH), 'the last of them is a question, which waits for his answer').toBe(1);
});

it('only one talk of each group is held, and some talks need a neighbour who likes the player enough', async () => {
  const { mgrPlot } = play.game;
  const opening = { npcId: MIAO, bFirst: true, bPlayer: true, content: '?', title: '?' };
  // Talk 2 comes from the neighbour and has to be held before the player may open one. Of the
  // player's openings, 11 and 12 share a group, 13 is for a favour of up to 50, and 14 for one of
  // at least 30, where the 0 as upper end sets no limit.
  onlyTalks(
    { id: 2, npcId: MIAO, bFirst: true, content: '!', mutexGroup: 9 },
    { ...opening, id: 11, mutexGroup: 1 },
    { ...opening, id: 12, mutexGroup: 1 },
    { ...opening, id: 13, mutexGroup: 2, favorabilityRange: [0, 50] },
    { ...opening, id: 14, mutexGroup: 3, favorabilityRange: [30, 0] },
  );
  expect(mgrPlot.getPlayerChatIds(MIAO)).toEqual([]);
  mgrPlot.addNewChat(MIAO, 2);
  expect(mgrPlot.getPlayerChatIds(MIAO)).toEqual([11, 12, 13]);
  mgrPlot.addNewChat(MIAO, 12);
  mgrPlot.addFavorability(MIAO, 60);
  // Having held 12 rules out 11 as well, as they share group 1. A favour of 60 is too high for 13
  // and enough for 14.
  expect(mgrPlot.getPlayerChatIds(MIAO)).toEqual([14]);
});

it("a neighbour's first message says who writes, and a good friend writes in a familiar tone", async () => {
  play = await newGame({ slot: 1, day: 40 });
  const { mgrPlot } = play.game;
  const writers = { 袁嫂: 16, 暖叔: 20, 柴叔: 28, 冯站长: 25 };
  // These two are made good friends before `addWechat`, so that their first message can already
  // take the familiar tone.
  for (const npcId of [writers.柴叔, writers.冯站长]) mgrPlot.addFavorability(npcId, 80);
  for (const npcId of Object.values(writers)) mgrPlot.addWechat(npcId);
  await play.live({ seconds: 3 });
  const rows = play.table('plot_chat_db');
  // Five characters are enough to tell the two tones apart, and the rest of a message can be
  // reworded freely.
  const firstWords = Object.fromEntries(Object.entries(writers).map(([name, npcId]) => [name, rows[said(npcId)[0]!]?.content?.slice(0, 5)]));
  expect(firstWords).toEqual({ 袁嫂: '我是袁嫂，', 暖叔: '我，烤红薯', 柴叔: '老柴。你婶', 冯站长: '老冯。你有' });
});

it('first messages that stay unread for days are replaced by messages for people who know each other', async () => {
  play = await newGame({ slot: 2, day: 1 });
  const { mgrPlot, mgrGameTimer } = play.game;
  await play.live({ seconds: 3 });
  const before = said(SONG);
  // Jumps to seven in the morning of day 7, with the time given in seconds, while the first
  // message is still unread.
  mgrGameTimer.setDayAndTime(7, 7 * 3600);
  await play.live({ seconds: 3 });
  const words = said(SONG).map((id) => play.table('plot_chat_db')[id]!.content);
  expect([before, words[0], words.join().includes('头一晚')]).toEqual([[3], '宋姐。天天见面，号码今天才想起来存。', false]);
  expect(mgrPlot.getNpcMessageAmount(SONG)).toBeGreaterThan(0);
});

it('no answers are offered while the other person is about to write', async () => {
  const { mgrPlot } = play.game;
  const row = { npcId: MIAO, bFirst: true, content: '?' };
  onlyTalks({ ...row, id: 2, mutexGroup: 1 }, { ...row, id: 4, mutexGroup: 2 }, { ...row, id: 6, mutexGroup: 3, bPlayer: true, title: '?' });
  mgrPlot.addNewChat(MIAO, 2);
  // Talk 4 is still to come from the neighbour, so the player's own talk 6 is held back. Three
  // seconds later 4 has arrived, and 6 is offered.
  const offered = [mgrPlot.getPlayerChatIds(MIAO)];
  await play.live({ seconds: 3 });
  offered.push(mgrPlot.getPlayerChatIds(MIAO));
  expect([said(MIAO), offered]).toEqual([
    [2, 4],
    [[], [6]],
  ]);
});

it.each([
  { slot: 1, first: 1052, day: 2, hours: { 7: true } },
  // The sister arrives in the evening, so her first day is over later.
  { slot: 2, first: 30_000_020, day: 2, hours: { 12: false, 18: true } },
] as const)('苗姐, the job agent, asks in life $slot how the first day was when it is over', async ({ slot, first, day, hours }) => {
  play = await newGame({ slot, day });
  const { mgrPlot, mgrTask, mgrGameTimer } = play.game;
  mgrPlot.resumeOneChat(2, MIAO);
  mgrPlot.unlockNewTaskId(first);
  mgrTask.finishBaseTask(play.table('plot_main_task_db')[first]!.baseTaskId!);
  const asked: Record<string, boolean> = {};
  // Keys that are whole numbers come in ascending order, so the clock only moves forward, from 12
  // to 18 in the second life.
  for (const hour of Object.keys(hours)) {
    mgrGameTimer.setDayAndTime(day, Number(hour) * 3600);
    await play.live({ seconds: 2 });
    // Talk 4 is the question about the first day; at each hour the history tells whether it has
    // come by then.
    asked[hour] = said(MIAO).includes(4);
  }
  expect(asked).toEqual(hours);
});

it('a message that needs a finished task waits for it, and the phone says so', async () => {
  const { mgrPlot } = play.game;
  // Message 3 follows 2 but names a task in `needTaskId`. Until that counts as finished, the
  // history stays at 2, and a tap on the option only brings up a tip.
  onlyTalks(
    { id: 2, npcId: MIAO, bFirst: true, content: '先去上工', mutexGroup: 1, nextIds: [3] },
    { id: 3, npcId: MIAO, content: '回来了？', mutexGroup: 1, needTaskId: 1052, tip: '先去上工' },
  );
  mgrPlot.addNewChat(MIAO, 2);
  await play.live({ seconds: 5 });
  await play.open('vPhoneWeChat');
  await play.tap('vPhoneWeChat/苗姐');
  await play.tap('vPhoneWeChat/buttonOption1');
  expect([said(MIAO), play.tips.at(-1)]).toEqual([[2], '需要完成委托!']);
  vi.spyOn(mgrPlot, 'isTaskFinished').mockReturnValue(true);
  await play.live({ seconds: 3 });
  expect(said(MIAO)).toEqual([2, 3]);
});

it("a girlfriend's favour doesn't fall below its level, and favour grows faster for testers", () => {
  const { mgrPlot, mgrLove, mgrGame } = play.game;
  const rely = () => mgrPlot.getNpcInfo(MIAO)!.rely;
  mgrPlot.addFavorability(MIAO, 25);
  mgrPlot.addRely(MIAO, 3);
  mgrPlot.addRely(MIAO, -5);
  // 3 - 5 would be -2, but the value stops at 0. With a scale of 2, adding 5 gives 10 while the
  // loss of 5 isn't scaled, so 5 remains.
  expect(rely()).toBe(0);
  const scale = vi.spyOn(mgrGame, 'getAlphaTestAddScale').mockReturnValue(2);
  mgrPlot.addRely(MIAO, 5);
  mgrPlot.addRely(MIAO, -5);
  expect(rely()).toBe(5);
  scale.mockRestore();
  Object.assign(mgrLove, { isLover: (npcId: number) => npcId === MIAO, getLoverMinFavorability: () => 20, getLoverMinRely: () => 8 });
  mgrPlot.addFavorability(MIAO, -10);
  mgrPlot.loadResetLoverInfos();
  // For a lover the lower ends are 20 and 8: a favour of 25 - 10 = 15 is raised to 20, and `rely`
  // from 5 to 8.
  expect([mgrPlot.getFavorite(MIAO), rely()]).toEqual([20, 8]);
});

it('news of the workers are announced like a message, and the phone names the app that they come from', async () => {
  const { mgrContracter, mgrPhone } = play.game;
  for (const id of [1, 3]) mgrContracter.invitedWorker(id);
  Object.assign(mgrContracter, { isHaveNotReadWorkerLife: () => true, isUnlockWorkerCircle: () => true });
  // An empty table leaves no talk that could announce itself, so the notice below must come from
  // the workers' news.
  onlyTalks();
  expect(mgrPhone.getNotice()).toBe('message');
  await play.tap('buttonPhone');
  await play.settle();
  await play.tap('vPhoneMessageCard/工友圈');
  await play.settle();
  expect(play.shows('vPhoneWorker')).toBe(true);
});
