/*
 * Plays the rewards and links of the channel from start to end in a headless game, tapping the
 * dialogs as a player would. The host's side is imitated in three ways: `machine.agree` decides
 * whether it consents, a native callback delivers its answer, or a method of mgrSdk is replaced.
 * Gold is compared with the amount before the taps, so the tests don't depend on what a new game
 * starts with.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const TICKET = 105000001;

// The two lengths lie just below and just above the shortest recording that is offered for
// sharing.
it.each([
  { film: 'too short', seconds: 14, offers: false },
  { film: 'long enough', seconds: 16, offers: true },
])('a recording of the day that is $film', async ({ seconds, offers }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 12 });
  const { mgrChannel, mgrCop, mgrVideoRecorder, mgrGameTimer } = play.game;
  await play.closeAll();
  // Recording needs both the channel's ability and the remote switch, so the test turns on the two
  // of them before it starts.
  mgrChannel._isSupportRecordShare = true;
  mgrCop.setRemoteValue('b_record_video', 1);
  mgrVideoRecorder.startRecordGameVideo(250);
  await play.live({ seconds });
  // The night isn't recorded.
  mgrVideoRecorder.stopRecordGameVideo();
  await play.pass({ hours: 24 });
  await play.appears('vPromptDialog');
  await play.tap('vPromptDialog/button2');
  let offered = false;
  // Lives on second by second until day 3 is over. The limit of 120 rounds makes a night that
  // never ends fail instead of hanging.
  for (let waited = 0; mgrGameTimer.getCurDayIndex() === 3; waited++) {
    expect(waited, 'the morning comes').toBeLessThan(120);
    await play.live({ seconds: 1 });
    if (!play.shows('vShareDialog')) continue;
    offered = true;
    // The host doesn't agree yet, so this first attempt fails and must leave the dialog open.
    await play.tap('vShareDialog/buttonShare');
    await play.live({ seconds: 1 });
    expect(play.shows('vShareDialog'), 'who could not share may try again').toBe(true);
    play.machine.agree = () => true;
    await play.tap('vShareDialog/buttonShare');
    await play.live({ seconds: 2 });
    // The tip comes from mgrChannel's handler for the share result, which shows that the success
    // got through to it.
    expect([play.shows('vShareDialog'), play.tips]).toEqual([false, expect.arrayContaining(['录屏分享成功'])]);
  }
  // For the short film the dialog must not have appeared in any round, so `offered` is still false
  // here.
  expect(offered).toBe(offers);
});

it('pays for each number of invited friends once', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const { mgrBag, mgrNative, mgrTask } = play.game;
  play.game.mgrDirector.openDialog('vInviteRewardDialog');
  await play.step(1);
  expect([play.shows('vInviteRewardDialog/领取'), mgrTask.inviteAmount]).toEqual([false, 0]);
  // Three friends at once complete two rewards, which the loop below collects one by one.
  mgrNative.onNativeCallback({ cmd: '/c/queryShareResult', data: { code: 1, count: 3 } });
  await play.step(1);
  const before = play.gold;
  for (const _ of [1, 2]) {
    await play.tap('vInviteRewardDialog/领取');
    await play.tap('vGotItemDialog/收下');
    await play.step(1);
  }
  // The sums cover both rewards together: 90 gold and one ticket.
  expect({ goldGained: play.gold - before, tickets: mgrBag.getItemAmount(TICKET), canFetchMore: play.shows('vInviteRewardDialog/领取') }).toEqual({
    goldGained: 90,
    tickets: 1,
    canFetchMore: false,
  });
});

it('pays once for starting the game from the side bar', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const before = play.gold;
  play.machine.agree = () => true;
  await play.open('vDouyinSideDialog');
  await play.tap('vDouyinSideDialog/跳转到侧边栏');
  await play.live({ seconds: 1 });
  await play.tap('vDouyinSideDialog/领取奖励');
  await play.step(1);
  // The properties are evaluated in order: the gold is counted first, then a second take is tried,
  // which must return false.
  expect({
    goldGained: play.gold - before,
    dialogShown: play.shows('vDouyinSideDialog'),
    takenAgain: play.game.mgrGame.doTakeDouyinSideReward(),
  }).toEqual({ goldGained: 500, dialogShown: false, takenAgain: false });
});

it('shows only existing groups, and joins the chosen one', async () => {
  const play = await newGame();
  await play.closeAll();
  const joined: number[] = [];
  // Group numbers count from 1: with two groups, button 3 is hidden and button 2 joins group 2.
  Object.assign(play.game.mgrSdk, { tiktokGroupNum: 2, joinGroup: (number: number) => joined.push(number) });
  play.game.mgrDirector.openDialog('vTiktokGroupSelectDialog');
  await play.settle();
  expect(play.shows('vTiktokGroupSelectDialog/buttonGroup3')).toBe(false);
  await play.tap('vTiktokGroupSelectDialog/buttonGroup2');
  expect(joined).toEqual([2]);
});
