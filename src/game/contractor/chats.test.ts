/*
 * Plays talks between the player and the workers in a headless game and checks them both on the
 * phone's screens and in the saved record. A test invites workers, lets time run with live so that
 * they begin or go on with talks, and answers by tapping or by calling addNewChat directly. The
 * history read through said shows what was written, while curStartChatId tells whether a talk is
 * still open. The last test plays a month of talks without waiting for typing, through a helper
 * that drives wantTalkWithPlayer by hand.
 */
import { expect, it } from 'vitest';
import { MemoryStorage, newGame, type Play } from '@/headless';

/**
 * Id of the worker who appears in the contact list as 石大勇.
 */
const SHI = 1;
const MONTH = 30;
const inTown = (more = {}) => newGame({ slot: 1, day: 20, hour: 10, gold: 100, ...more });
/**
 * This is the history that addNewChat pushes to, so its length has to be noted before more lines
 * come if the two are to be compared.
 */
const said = (play: Play, id = SHI) => play.game.mgrContracter.getWorkerInfo(id)!.historyChat;

async function openChats(play: Play): Promise<void> {
  await play.open('vPhoneWorker');
  await play.live({ seconds: 1 });
}

it("a new worker writes first, types, and goes on after the player's answer", async () => {
  const play = await inTown();
  const { mgrContracter } = play.game;
  mgrContracter.finishTest(1);
  mgrContracter.invitedWorker(SHI);
  // With an empty history the player has no openings to choose from, and there is no unread line
  // to count yet.
  expect([mgrContracter.getPlayerChatIds(SHI), mgrContracter.getMessageAmount()]).toEqual([[], 0]);
  await play.live({ seconds: 1 });
  expect(mgrContracter.getMessageAmount()).toBe(1);
  await openChats(play);
  await play.tap('vWorkerWeChatContact/buttonContact');
  // The talk is still open, so no openings of the player are added to the count, and 0 means that
  // the worker's line has been read.
  expect(mgrContracter.getMessageAmount()).toBe(0);
  await play.tap('vPhoneWorker/存好了');
  expect(play.texts()).toContain('正在输入中');
  // Two waits have to pass before the reply: the typing time, which clears bInputing, and then the
  // short pause that goOn counts down.
  await play.live({ seconds: 5 });
  expect(play.texts()).toContain('哈哈，我也存你了，存的是“白帽子”。');
  // The three lines are the opening, the answer and the reply. Nothing follows the reply, so
  // curStartChatId is back at 0 and another talk can begin.
  expect({
    said: said(play).length,
    chat: mgrContracter.getWorkerInfo(SHI)!.curStartChatId,
    favour: mgrContracter.getWorkerInfo(SHI)!.favorability,
  }).toEqual({ said: 3, chat: 0, favour: 31 });
});

// The limit is tested from both sides: 59 is refused, and one more makes 60, which is enough. The
// bag still holds 60 afterwards, so the meal was free.
it('inviting a worker to a meal needs the money, but takes none', async () => {
  const play = await inTown({ gold: 59 });
  const { mgrContracter, mgrBag } = play.game;
  // Four are invited so that three others remain when the first one leaves; with fewer he would
  // stay, as the next test shows.
  for (const id of [1, 2, 3, 4]) mgrContracter.invitedWorker(id);
  await play.live({ seconds: 1 });
  // With so little loyalty the worker leaves.
  mgrContracter.addWorderFavorability(SHI, -99);
  await openChats(play);
  await play.tap('石大勇');
  await play.tap('vPhoneWorker/那你保重');
  await play.live({ seconds: 5 });
  expect(mgrContracter.isWorkerGone(SHI)).toBe(true);
  await play.tap('vPhoneWorker/请你吃红烧肉');
  // A refused invitation changes nothing: he is still gone and can be invited again below.
  expect([play.tips.at(-1), mgrContracter.isWorkerGone(SHI)]).toEqual(['余额不足!', true]);
  mgrBag.addItemAmount(2, 1, '');
  await play.tap('vPhoneWorker/请你吃红烧肉');
  await play.live({ seconds: 5 });
  expect([mgrContracter.isWorkerGone(SHI), mgrBag.getItemAmount(2)]).toEqual([false, 60]);
});

// Three workers are invited, so only two others would remain if this one left. He can still be
// used for work, and the player isn't offered the meal that wins back a worker who has gone.
it('a worker without loyalty stays if only two others would be left, and says why they stay', async () => {
  const play = await inTown();
  const { mgrContracter, mgrGameTimer } = play.game;
  for (const id of [1, 3, 4]) mgrContracter.invitedWorker(id);
  await play.live({ seconds: 1 });
  mgrContracter.addWorderFavorability(SHI, -99);
  await openChats(play);
  await play.tap('石大勇');
  await play.tap('vPhoneWorker/那你保重');
  await play.live({ seconds: 5 });
  expect([mgrContracter.getCanUseWorders(), play.shows('vPhoneWorker/请你吃红烧肉')]).toEqual([['1', '3', '4'], false]);
  // An opening can ask for days of silence since the last line, so the clock jumps to 11:00 on the
  // next day. The time of day is given in seconds.
  mgrGameTimer.setDayAndTime(21, 11 * 3600);
  await play.live({ seconds: 3 });
  expect(play.texts().some((text) => text.includes('我又来了'))).toBe(true);
});

// Both games share one storage, so the second one continues from what the first one saved.
it('a talk that was interrupted by closing the game goes on', async () => {
  const storage = new MemoryStorage();
  const play = await inTown({ storage });
  play.game.mgrContracter.invitedWorker(SHI);
  await play.live({ seconds: 1 });
  const [opening] = said(play);
  // Adds the line after the opening directly, without tapping an answer on the phone.
  play.game.mgrContracter.addNewChat(SHI, opening!.chatId + 1);
  await play.live({ seconds: 0.5 });
  expect(said(play).at(-1)!.bInputing).toBe(true);
  await play.live({ seconds: 0.5 });
  // The line was saved with bInputing set, and the timer that clears it was started in the first
  // game. mendChats clears the flag in a loaded record; if it stayed set, goOn would return at
  // once each time and the reply would never come.
  const again = await newGame({ storage });
  await again.tap('vGameRoleSelectDialog/buttonContinue1');
  await again.appears('vHud', 60);
  await again.live({ seconds: 2 });
  // The opening and the second line are kept without being repeated, and the reply is the third.
  expect(said(again)).toHaveLength(3);
});

it.each([
  { when: 'what it brings may come', Condition: 'DAY>=1', shown: true },
  { when: 'what it brings may not come yet', Condition: 'DAY>=90', shown: false },
])('a line that waits for a task is shown as locked only if it could come: $when', async ({ Condition, shown }) => {
  // The game stands at day 20, so DAY>=1 holds and DAY>=90 does not.
  const play = await inTown();
  const { mgrContracter } = play.game;
  mgrContracter.invitedWorker(SHI);
  await play.live({ seconds: 1 });
  const first = said(play)[0]!.chatId;
  // The second line becomes the worker's own, because goOn asks isWaiting only about lines that
  // aren't the player's. Its effect points to option 1, whose condition the next line sets.
  play.changeRow('worker_chat_db', first + 1, { bPlayer: false, preMainTaskId: 3005, effectOptionId: 1 });
  play.changeRow('fix_NPC_option_db', 1, { id: 1, name: '', Condition, effects: [] });
  await openChats(play);
  await play.tap('vWorkerWeChatContact/buttonContact');
  expect(play.shows('buttonWorkerOption1')).toBe(shown);
  if (!shown) return;
  await play.tap('buttonWorkerOption1');
  // Tapping the locked line only gives a tip. The history keeps its single line because the task
  // isn't finished.
  expect([play.tips.at(-1), said(play).length]).toEqual(['需要完成委托!', 1]);
});

/** Answers all messages for some days. Returns for each worker the days on which they began a talk, without those about rain and illness. */
function talkFor(play: Play, days: number, ids: readonly number[]): Map<number, number[]> {
  const { mgrContracter, mgrGameTimer } = play.game;
  const rows = play.table('worker_chat_db');
  const talks = new Map(ids.map((id) => [id, [] as number[]]));
  // The days follow each other without a gap from 21, the day after the game starts, so the
  // silence that openings ask for builds up as in normal play.
  for (let day = 21; day < 21 + days; day++) {
    mgrGameTimer.setDayAndTime(day, 9 * 3600);
    // A turn adds at most one answer and one line by the worker to each talk, so thirty turns
    // leave room for a long talk to end on the same day.
    for (let turn = 0; turn < 30; turn++) {
      for (const id of ids) {
        const info = mgrContracter.getWorkerInfo(id)!;
        const last = info.historyChat.at(-1);
        // No call of live lets the typing time pass here, so it is ended by hand; goOn does
        // nothing while bInputing is set.
        if (last) Object.assign(last, { bInputing: false, nextDelay: 0 });
        const next = rows[last?.chatId ?? 0]?.nextIds ?? [];
        // The answer changes with the turn, so different branches are taken: with three answers,
        // turn 4 picks index 1.
        if (info.curStartChatId && rows[next[0] ?? 0]?.bPlayer) mgrContracter.addNewChat(id, next[turn % next.length]!);
      }
      // Taken after the player's answers, so that the lines beyond this length are those added by
      // wantTalkWithPlayer.
      const before = ids.map((id) => said(play, id).length);
      mgrContracter.wantTalkWithPlayer(1);
      for (const [i, id] of ids.entries()) {
        const begun = said(play, id)
          .slice(before[i])
          .some(({ chatId }) => rows[chatId]!.bFirst && !rows[chatId]!.Condition);
        // The day is added for each talk begun, so a second talk on one day leaves a duplicate
        // that the test can find.
        if (begun) talks.get(id)!.push(day);
      }
    }
  }
  return talks;
}

it('four workers begin talks for weeks, each at most one a day, and no talk comes twice', async () => {
  const play = await inTown();
  const { mgrContracter, mgrPlot } = play.game;
  // A line whose task isn't finished keeps its talk open, and an open talk keeps the worker from
  // beginning another. These series are therefore finished before the month starts.
  for (const start of [3001, 3201, 3102]) mgrPlot.finishSeriesTask(start);
  const ids = [1, 2, 3, 4];
  for (const id of ids) mgrContracter.invitedWorker(id);
  const talks = talkFor(play, MONTH, ids);
  for (const [id, days] of talks) {
    expect(days.length, `days on which ${id} began a talk`).toBeGreaterThan(8);
    // The count alone would also pass if all talks came in the first days, so they have to be
    // spread over more than two weeks.
    expect(days.at(-1)! - days[0]!, `days over which ${id} goes on`).toBeGreaterThan(14);
    expect(new Set(days).size, 'no two talks a day').toBe(days.length);
    // Reads the whole history in memory, not the shortened one for the save, so a repeat is found
    // however far back the first one lies.
    const lines = said(play, id).map(({ chatId }) => chatId);
    expect(new Set(lines).size).toBe(lines.length);
  }
  const kept = mgrContracter.getLimitHistoryChat();
  // The length is in characters and covers all four workers together. Lines with a mutexGroup are
  // kept beyond the last 40, so the save can still grow slowly with the number of talks.
  expect(JSON.stringify(kept).length, 'what a month of talks takes in the save').toBeLessThan(25_000);
});
