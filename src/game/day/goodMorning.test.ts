import { expect, it } from 'vitest';
import { firstWords } from '#content/goods/goodNight';
import { newGame } from '@/headless';
import { live_type } from '@/zvframework/Const';
import { answerCall, readStory } from '../../../test/readStory';

const ORDER = 206_001_110;
const CALLS = '好像在喊谁';

it.each([
  { slot: 1, gold: 40, where: 'in the hotel', who: '宋姐', says: '早。鞋给你摆正了，路你自己走。' },
  { slot: 1, gold: 0, where: 'on a bench', who: '段老师', says: '醒了？昨晚这一步，走得有点硬。' },
  { slot: 2, gold: 40, where: 'beside her brother', who: '小满', says: '姐，我昨晚没说梦话。是梦先开的口。' },
] as const)('a player who has slept $where first hears a good morning from $who', async ({ slot, gold, says }) => {
  const play = await newGame({ slot, day: 2, hour: 20, gold });
  const { mgrHotel, mgrDay, mgrGameTimer, mgrPlot } = play.game;
  if (gold) mgrHotel.book(1);
  play.changeRow('task_trigger_condition_db', ORDER, { Condition: '' });
  Object.assign(mgrPlot, { isSeriesTaskCanStart: (id: number) => id === ORDER });
  const smallTalk = new Set(Object.values(play.table('role_conversation_db')).map(({ content }) => content));
  mgrDay.goToBed();
  for (let seconds = 0; mgrGameTimer.getCurDayIndex() === 2; seconds++) {
    if (seconds > 60) throw new Error(`the night does not end: ${play.dialogs()}`);
    if (play.shows('vPromptDialog/确定')) await play.tap('vPromptDialog/确定');
    await play.live({ seconds: 1 });
  }
  const heard = new Set<string>();
  for (let looks = 0; looks < 24; looks++) {
    const texts = play.texts();
    if (texts.some((text) => smallTalk.has(text)) && !heard.has(says)) heard.add('small talk');
    for (const words of [CALLS, says]) if (texts.some((text) => text.includes(words))) heard.add(words);
    await play.step(0.5);
  }
  expect([[...heard], play.dialogs()]).toEqual([[says, CALLS], []]);
});

it('on the morning after an unpaid debt 小满, the little brother, counts the days until it is due again', async () => {
  const FIRST_SUM = 30_000_120;
  const play = await newGame({ slot: 2, day: 6, hour: 20, gold: 40 });
  const { mgrHotel, mgrDay, mgrGameTimer, mgrPlot, mgrTask } = play.game;
  mgrHotel.book(1);
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrPlot.unlockNewTaskId(FIRST_SUM);
  mgrTask.getMainTaskPoltTaskId = () => FIRST_SUM;
  mgrDay.goToBed();
  await answerCall(play);
  await readStory(play);
  await play.appears('vPromptDialog/确定');
  await play.tap('vPromptDialog/确定');
  await play.until('his word', () => mgrGameTimer.getCurDayIndex() === 7 && play.texts().includes('姐，早。七个格子，划掉一个了。'), 90);
});

it("a reward of the main story that wasn't taken is delivered in the morning, and the story goes on", async () => {
  const [BRICKS, NEXT] = [30_000_020, 30_000_030];
  const play = await newGame({ slot: 2, day: 2, hour: 20, gold: 40 });
  const { mgrHotel, mgrDay, mgrGameTimer, mgrPlot, mgrTask } = play.game;
  mgrHotel.book(1);
  for (const step of [30_000_000, 30_000_010, BRICKS]) {
    mgrPlot.unlockNewTaskId(step);
    mgrTask.finishBaseTask(play.table('plot_main_task_db')[step]!.baseTaskId!);
    if (step !== BRICKS) mgrPlot.obtainTaskReward(step);
  }
  expect(mgrPlot.isTaskObtain(NEXT)).toBe(false);
  play.closeAll();
  mgrDay.goToBed();
  for (let seconds = 0; mgrGameTimer.getCurDayIndex() === 2 && seconds < 60; seconds++) {
    if (play.shows('vPromptDialog/确定')) await play.tap('vPromptDialog/确定');
    await play.live({ seconds: 1 });
  }
  expect([mgrGameTimer.getCurDayIndex(), mgrPlot.isTaskExecuting(NEXT)]).toEqual([3, true]);
  await play.until('a word about it', () => play.tips.includes('“第一班砖”的奖励：金钱+4'), 20);
  play.closeAll();
  await play.open('vTaskDialog');
  await play.tap('vTaskDialog/做完 3');
  expect(play.texts().filter((text) => ['两个人两张床', '找个姓苗的', '第一班砖'].includes(text))).toEqual([
    '第一班砖',
    '找个姓苗的',
    '两个人两张床',
  ]);
});

it.each([
  { slept: 'in her hotel', type: live_type.hotel, says: true },
  { slept: 'in his own room', type: live_type.rent_house_old, says: false },
  { slept: 'on a bench', type: 0, says: false },
])('宋姐 says good morning to a player who has slept $slept: $says', async ({ type, says }) => {
  const play = await newGame({ slot: 1, day: 5, hour: 7.1 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.game.mgrNight.staysAt = type;
  play.world.transmitToFunc('NPCHotel', -50);
  await play.live({ seconds: 3 });
  expect(play.texts().some((text) => firstWords.NPCHotel.some((words) => words === text))).toBe(says);
});
