/*
 * Plays evenings in a headless game and checks what is told at the fire and what the task card
 * says about it. The first test runs through two weeks, then through four Wednesdays after the
 * flood, and last through the wording of the card on the following days. The second starts a new
 * game for each row and looks for one invitation.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { readStory } from '../../../test/readStory';

it("the card names tonight's guest at the fire, who tells new things each week and knows of the flood", async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 17.5 });
  const { mgrGameTimer, mgrPlot, mgrTask, mgrOptions, mgrCataclysm, GameProxy } = play.game;
  const steps = play.table('plot_main_task_db');
  const offer = Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '火边坐坐')!;
  const [fire] = offer.effects;
  // Stops with a clear message if the offer changes, and lets the compiler know that `fire` has an
  // `id`.
  if (fire?.do !== 'story') throw new Error('nothing is told at the fire');
  const heard = () => mgrOptions.heardFrom(`story${fire.id}`).map((id) => play.table('story_db')[id]!.conversation ?? id);
  // Jumps to half past five, lets the town settle, closes what has opened by itself, and reads the
  // story to its end. Afterwards the offer has to be gone for that day.
  const spendEvening = async (day: number) => {
    mgrGameTimer.setDayAndTime(day, 17.5 * 3600);
    await play.live({ seconds: 4 });
    play.closeAll();
    GameProxy.tryUseOption(offer, 'NPCSweetPotate', {});
    await readStory(play);
    await play.live({ seconds: 2 });
    // The day is compared with itself only so that a failure shows which evening it was.
    expect([day, GameProxy.isOffered(offer)]).toEqual([day, false]);
  };
  for (let day = 30; day < 44; day++) await spendEvening(day);
  // Days 30 to 43 are 14 evenings, so a single repeated text would make the set smaller.
  expect(new Set(heard()).size).toBe(14);

  mgrCataclysm._debugEnterStage(3);
  const first = mgrGameTimer.getCurDayIndex() + 1;
  // The first Wednesday from tomorrow on. On a Friday (5) it adds (10 - 5 - 1) % 7 = 4 to
  // Saturday. Starting from 10 instead of 3 keeps the remainder from going below zero.
  const wednesday = first + ((10 - mgrGameTimer.getWeekDay() - 1) % 7);
  for (let week = 0; week < 4; week++) await spendEvening(wednesday + 7 * week);
  expect(heard()).toContain('钥匙我都带出来了。门没带出来。');
  expect(heard().join()).not.toContain('楼梯还响');
  const onCard = mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => steps[curTaskId]!.title);
  expect(onCard).toContain('宋姐在火边');
  // Done, but its reward isn't fetched: in the morning the card must not say "tonight" any more.
  const fireside = mgrPlot.getAllNeedShowTaskIds().find(({ curTaskId }) => steps[curTaskId]!.title === '宋姐在火边')!.curTaskId;
  mgrPlot.resetTask(fireside);
  mgrPlot.unlockNewTaskId(fireside);
  mgrTask.finishBaseTask(steps[fireside]!.baseTaskId!);
  const called = () => mgrPlot.preTitleOf(fireside);
  const seen = [called()];
  for (let i = 0; i < 2; i++) {
    mgrGameTimer.tryOpenNewDay();
    seen.push(called());
  }
  // One title before the first night and one after each of the two new days.
  expect(seen).toEqual(['今晚：', '昨晚：', '那晚：']);
}, 60_000);

it.each([
  { day: 110, full: 40, title: '四张桌子拼一张' },
  { day: 111, full: 55, title: '汤婶在火边' },
])('after the flood a player with fullness $full is invited to an evening with others on day $day: $title', async ({ day, full, title }) => {
  // Starts a day or two early, so that the flood stage is set before the evening in question.
  const play = await newGame({ slot: 1, day: 109, hour: 12, gold: 100 });
  const { mgrGameTimer, mgrPlot, mgrCataclysm } = play.game;
  mgrCataclysm._debugEnterStage(3);
  mgrGameTimer.setDayAndTime(day, 17.2 * 3600);
  // Set after the jump in time, so that the jump can't change it.
  play.body.full = full;
  await play.live({ seconds: 4 });
  const titles = mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => play.table('plot_main_task_db')[curTaskId]!.title);
  expect(titles).toContain(title);
});
