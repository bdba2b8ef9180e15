/*
 * Plays the task series in which the player borrows a stove, once for each life, and checks the
 * dialog that offers it. The steps run in order: accept, shop, cook, sell. Each reward up to the
 * cooking step is collected before the next step is played, and the managers are called directly
 * where taps are not the point.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const EGG_CAKE = 110002010;

it.each([
  { slot: 1, day: 8, first: 210002010 },
  { slot: 2, day: 4, first: 210002110 },
] as const)('宋姐 lends the player in life $slot her stove on day $day, unless they can cook already', async ({ slot, day, first }) => {
  // Starts one day early, so that the same game shows the series closed on the eve and open on the
  // day itself.
  const play = await newGame({ slot, day: day - 1, hour: 9, gold: 30 });
  const { mgrPlot, mgrGameTimer, mgrSuperMarket, mgrBag, mgrICook } = play.game;
  expect(mgrPlot.isSeriesTaskCanStart(first)).toBe(false);
  mgrGameTimer.setDayAndTime(day, 9 * 3600);
  expect(mgrPlot.isSeriesTaskCanStart(first)).toBe(true);
  mgrPlot.unlockNewTaskId(first);
  await play.step(1);
  play.closeAll();
  const somebody = new Townsman(onNoScreen(play));
  await somebody.ask('BuildingHotel', '您的碗空着');
  await somebody.readStory();
  await play.step(1);
  mgrPlot.obtainTaskReward(first);
  play.closeAll();

  // Task ids within a series lie ten apart: with 210002010 as `first`, step 1 is 210002020.
  const done = (step: number) => mgrPlot.isTaskFinished(first + 10 * step);
  mgrSuperMarket.getShopItems();
  for (const shopId of [1001, 1002, 1004]) mgrSuperMarket.checkOut(shopId, 3, 1);
  expect(done(1)).toBe(true);
  mgrPlot.obtainTaskReward(first + 10);
  // Has to follow the purchases, since `makeFood` cooks nothing while an ingredient is missing.
  mgrICook.makeFood(EGG_CAKE);
  expect(done(2)).toBe(true);
  mgrPlot.obtainTaskReward(first + 20);
  play.closeAll();
  await play.open('vCookSellDialog');
  await play.tap('vCookSellDialog/鸡蛋饼');
  await play.tap('出 售');
  expect([done(3), mgrBag.getItemAmount(EGG_CAKE)]).toEqual([true, 0]);
  // Clears the series but not the cooking practice, so the refusal below does not come from a
  // finished task.
  mgrPlot.resetTask(first);
  expect(mgrPlot.isSeriesTaskCanStart(first)).toBe(false);
});

it('the invitation shows who asks and where to find them', async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 9 });
  play.closeAll();
  await play.open('vSeriesTaskReceiveDialog', { taskId: 210002010 });
  const { keeper } = play.view('vSeriesTaskReceiveDialog');
  // Reads the field by name, which bypasses the type checker's access rules.
  expect(Reflect.get(keeper, 'look')).toMatchObject({ who: 'NPCHotel' });
  expect(play.texts()).toContain('去好再来宾馆找宋姐');
});
