/*
 * Drives the phone's chat page by taps in a headless game, and checks both the texts on the screen
 * and what the love manager has stored. Each test gets a play of its own, sets a heroine's stage
 * by a debug call and adds posts straight to her list, so that nothing waits for the story to get
 * there. The clock is then set by hand to reach the time of an answer. Where a change is to show
 * on the page, the tests leave it and open it again first.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const [QIYUE, YUYAN] = [4, 18];
let play: Play;

const begin = mornings({ slot: 1, day: 40, hour: 10 });
beforeEach(async () => {
  play = await begin();
  // Keeps series tasks from starting, so that none can come between the taps of a test.
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
});

it("the player can like a heroine's post and comment on it once, and she answers later", async () => {
  const { mgrLove, mgrGameTimer } = play.game;
  play.game.mgrPlot.resumeOneChat(30, YUYAN);
  mgrLove._debugSetLoveStage(YUYAN, 2);
  // The push works only because `getCycleInfos` hands out the live list; with a copy, the page
  // would never show the post.
  mgrLove
    .getCycleInfos(YUYAN)
    .push({ cycleId: 1801, time: 1_674_000_000, bNew: true, likeAmount: 7, bLiked: false, commentIndex: -1, answerCommentTime: 0 });
  await play.open('vPhoneWeChat');
  await play.tap('vPhoneWeChat/buttonFriendCycle');
  // The post came in with `bNew: true`. Opening the posts is enough to clear that mark, before the
  // player likes or comments.
  expect([play.texts().includes('第二遍算数'), mgrLove.isHaveNewFriendCycleInfo(YUYAN)]).toEqual([true, false]);
  await play.tap('vChatCycleItem/buttonLike');
  await play.tap('vChatCycleItem/buttonComment');
  await play.tap('你还有空数？');
  // A function, because the texts must be read anew for both checks: no answer at 10:00, an answer
  // at 13:00.
  const replied = () => play.texts().some((text) => text.includes('停不下来'));
  // The first comment offered has index 0. `likeAmount` stays 7, since the player's own like is
  // kept in `bLiked` and not added to the number.
  expect([mgrLove.getCycleInfos(YUYAN)[0], replied()]).toMatchObject([{ bLiked: true, commentIndex: 0, likeAmount: 7 }, false]);
  await play.tap('vPhoneWeChat/buttonBack');
  mgrGameTimer.setDayAndTime(40, 13 * 3600);
  await play.tap('vPhoneWeChat/buttonIcon');
  expect(replied()).toBe(true);
});

it('a heroine who has vanished neither asks, answers nor changes her mood until she is back', async () => {
  const { mgrLove, mgrPlot, mgrGameTimer } = play.game;
  mgrPlot.addNewChat(QIYUE, 32);
  mgrLove._debugSetLoveStage(QIYUE, 5);
  mgrLove
    .getCycleInfos(QIYUE)
    .push({ cycleId: 401, time: 1_674_000_000, bNew: false, likeAmount: 7, bLiked: false, commentIndex: -1, answerCommentTime: 0 });
  // Returns whether an answer can be tapped, her message count, whether she has a mood text, and
  // whether the time of her answer to the comment has passed. It closes the page at the end, so
  // that the next look opens it anew.
  const look = async () => {
    await play.open('vPhoneWeChat');
    await play.tap('vPhoneWeChat/七月');
    await play.live({ seconds: 3 });
    const answers = play.view('vPhoneWeChat').buttonOption1.node.active;
    play.closeAll();
    const [post] = mgrLove.getCycleInfos(QIYUE);
    return [
      answers,
      mgrPlot.getNpcMessageAmount(QIYUE),
      mgrLove.getMoodDesc(QIYUE).content !== '',
      post!.answerCommentTime < mgrGameTimer.getCurTime(),
    ];
  };
  mgrLove.disappear(QIYUE);
  // `answerCommentTime` starts at 0, which is long past. The last `false` of the first look
  // therefore shows that this comment did set a time, and one that hasn't come even three days
  // later.
  mgrLove.comment(QIYUE, 0, 0);
  mgrGameTimer.setDayAndTime(43, 10 * 3600);
  const gone = await look();
  mgrLove.comeBack(QIYUE);
  // Still day 43, so a new day can't be what brings her mood text back. The three hours leave time
  // for her answer, as in the first test.
  mgrGameTimer.setDayAndTime(43, 13 * 3600);
  expect([gone, await look()]).toEqual([
    [false, 0, false, false],
    [true, 1, true, true],
  ]);
});

it('a comment stays with the post it was meant for, even if the player scrolls on before sending it', async () => {
  const { mgrLove, mgrPlot } = play.game;
  mgrPlot.resumeOneChat(30, YUYAN);
  mgrLove._debugSetLoveStage(YUYAN, 2);
  const post = { time: 1_674_000_000, bNew: true, likeAmount: 7, bLiked: false, commentIndex: -1, answerCommentTime: 0 };
  const posts = mgrLove.getCycleInfos(YUYAN);
  // The spread makes ten separate posts, so a comment on one can't turn up in another.
  for (let cycleId = 1801; cycleId <= 1810; cycleId++) posts.push({ ...post, cycleId });
  await play.open('vPhoneWeChat');
  await play.tap('vPhoneWeChat/buttonFriendCycle');
  await play.tap('vChatCycleItem/buttonComment');
  // The comments for post 1801 are on offer while the list moves to its other end. If the tap went
  // by what is in view by then, a later id would come out below.
  const list = play.view('vPhoneWeChat').reuseListFriendCycle;
  list.jumpToTail();
  await play.step(0.1);
  await play.tap('你还有空数？');
  expect(posts.flatMap(({ cycleId, commentIndex }) => (commentIndex < 0 ? [] : cycleId))).toEqual([1801]);
  list.jumpToHead();
  await play.step(0.1);
  expect(play.texts()).toContain('我：你还有空数？');
});

it('the game asks twice before a breakup, then the heroine has the last word and her posts are closed', async () => {
  const { mgrLove, mgrPlot } = play.game;
  // The heroine's earlier question in the chat stays unanswered, even after the breakup.
  mgrPlot.addNewChat(QIYUE, 32);
  await play.open('vPhoneWeChat');
  await play.tap('vPhoneWeChat/七月');
  // Without a couple there is nothing to break up. The chat is left and opened again after the
  // stage is set to 5, and then the button is there.
  expect(play.shows('vPhoneWeChat/buttonChatBreaking')).toBe(false);
  await play.tap('vPhoneWeChat/buttonBack');
  mgrLove._debugSetLoveStage(QIYUE, 5);
  // A post that the player has not seen, and never will.
  mgrLove
    .getCycleInfos(QIYUE)
    .push({ cycleId: 401, time: 1_674_000_000, bNew: true, likeAmount: 7, bLiked: false, commentIndex: -1, answerCommentTime: 0 });
  await play.tap('vPhoneWeChat/七月');
  await play.tap('vPhoneWeChat/buttonChatBreaking');
  await play.tap('vPromptDialog/分手');
  // Agreeing to the first prompt changes nothing yet: refusing the second keeps the two together.
  await play.tap('vPromptDialog/算了');
  expect(mgrLove.isBreakWithNpc(QIYUE)).toBe(false);
  await play.tap('vPhoneWeChat/buttonChatBreaking');
  await play.tap('vPromptDialog/分手');
  await play.tap('vPromptDialog/分手');
  await play.live({ seconds: 1 });
  expect([mgrLove.isBreakWithNpc(QIYUE), mgrPlot.getLastHistoryChatId(QIYUE)?.chatId]).toEqual([true, mgrLove.getBreakChatId(QIYUE)]);
  expect(play.shows('vPhoneWeChat/buttonChatBreaking')).toBe(false);
  await play.tap('vPhoneWeChat/对不起');
  await play.until('her last word', () => play.texts().some((text) => text.includes('第二颗钉子')), 30);
  // Leaves time for a late message to arrive. A check right after her last word could pass too
  // early.
  await play.live({ seconds: 20 });
  expect(play.texts().filter((text) => text.includes('罐子'))).toEqual([]);
  await play.tap('vPhoneWeChat/buttonBack');
  expect(play.shows('vPhoneWeChat/buttonFriendCycle')).toBe(false);
  // In the first test this icon leads to the heroine's posts. Now it brings up only a tip.
  await play.tap('vPhoneWeChat/buttonIcon');
  expect([play.tips.at(-1), play.texts().includes('非卖品')]).toEqual(['没有访问权限', false]);
});
