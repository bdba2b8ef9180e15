/*
 * Plays a headless game in the days after the flood and checks that the small wishes on the card
 * can really be bought. The tests start on day 102, bring the state of the flood about through the
 * cataclysm managers, and then jump to day 110. Methods that would start other events are replaced
 * on the managers first, since they would otherwise interfere during the simulated seconds. Where
 * something is bought, a Townsman asks for it in the words of the option, and the result is read
 * from the managers or from the open dialogs.
 */
import { expect, it } from 'vitest';
import { sonDebts } from '#content/tables/story/son.story';
import { newGame } from '@/headless';
import { Shopper } from '../../../test/Shopper';
import { onNoScreen, Townsman } from '../../../test/Townsman';

it('after the flood, everything for which the card has the player save is sold where the card leads', async () => {
  const [FLOOD, TODAY] = [102, 110];
  const play = await newGame({ slot: 1, day: FLOOD, hour: 10 });
  const { mgrPlot, mgrCataclysm, mgrDay, mgrGameTimer, mgrGame, mgrStory, mgrPerform } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrDay.isQuietDay = () => true;
  // A scene in the street would take the player back to where it began.
  mgrPerform.isSeenToday = () => true;
  const { playStory } = mgrStory;
  // Stories are silenced just for the jump to stage 3. The method goes back onto the same object
  // afterwards, so it keeps its `this` and stories can play during the purchases.
  mgrStory.playStory = () => null;
  mgrCataclysm._debugEnterStage(3);
  mgrStory.playStory = playStory;
  mgrGameTimer.setDayAndTime(TODAY, 10 * 3600);
  const hand = new Townsman(onNoScreen(play), true);
  // Shopper gets this function too. It reports whether any dialog is open after the question, not
  // whether something was bought.
  const visit = async (place: string, words: string) => {
    const { x, y } = mgrGame.getWayTo(place)!;
    play.world.transmitToPos(x, y - 20);
    await hand.ask(place, words);
    return play.dialogs().length > 0;
  };
  const shopper = new Shopper(play, hand, visit);
  const rent = async () => {
    await visit('BuildingRentedhouse', '看看房子');
    for (const button of ['vRentDialog/buttonRent3', 'vRentDialog/buttonRent', 'vPromptDialog/确定']) await play.tap(button);
    // The manager is asked for house 3, because taps alone don't prove that the contract came
    // about.
    return play.game.mgrRentHouse.isRent(3);
  };
  const tasks = play.table('plot_main_task_db');
  const had: string[] = [];
  const refused: string[] = [];
  // With each bought thing the next wish comes, here without waiting for the morning.
  mgrPlot.doneToday = () => [];
  // Ends when no wish with a price is being carried out. The four seconds give the game time to
  // bring the next one.
  for (;;) {
    play.gold = 9000;
    await play.live({ seconds: 4 });
    const wish = Object.values(play.table('small_wish_db')).find(({ id, price }) => price && mgrPlot.isTaskExecuting(id));
    if (!wish) break;
    const { title, baseTaskId, receiveTaskPathPointId: place } = tasks[wish.id]!;
    const { exeMsg, param } = play.table('base_task_db')[baseTaskId!]!;
    // The purse follows the price, so a wish that costs more than 9000 can be paid for as well.
    play.gold = 2 * wish.price!;
    const got = exeMsg === 'MSG_RENT_HOUSE' ? await rent() : await shopper.buy(Number(param), wish.price!, place);
    (got ? had : refused).push(title!);
    play.closeAll();
    // A refused wish is finished by force. Otherwise the next round would find it again and the
    // loop would not end.
    if (!got) play.game.mgrPlot.finishSeriesTask(wish.id);
  }
  expect(refused).toEqual([]);
  // Without this, a run in which no wish came at all would pass with an empty `refused`.
  expect(had.length).toBeGreaterThan(8);
  expect(had).toContain('四面都有墙');
}, 60_000);

it('while a debt is due within days, the card shows a small wish with its price, until it is bought', async () => {
  const [FLOOD, TODAY, CARDS] = [102, 110, 206_004_880];
  const play = await newGame({ slot: 1, day: FLOOD, hour: 10, gold: 900 });
  const { mgrPlot, mgrTask, mgrCataclysm2, mgrGameTimer, mgrHouseBuy, mgrStory, mgrSpecialEvent } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  // The phone call about this debt, for the neighbours' tents, has already come.
  Object.assign(mgrSpecialEvent, { hasCome: () => true });
  Object.assign(mgrStory, { playStory: () => null });
  // With the son's debts settled, the debt for the tents is the one expected first in getDebts.
  for (const { baseTaskId } of sonDebts) mgrTask.finishBaseTask(baseTaskId);
  mgrHouseBuy.enterFirstPhase();
  mgrCataclysm2.setNewStartDay();
  mgrGameTimer.setDayAndTime(TODAY, 10 * 3600);
  mgrTask.tryResetRunningState();
  await play.closeAll();
  await play.live({ seconds: 4 });
  expect([mgrTask.getDebts()[0]?.title, mgrPlot.dream, mgrTask.tellStep(CARDS)]).toEqual(['街坊的帐篷', CARDS, '给葛老爷子买副牌，36块，钱够了']);
  await play.live({ seconds: 10 });
  expect(mgrPlot.isTaskExecuting(CARDS)).toBe(true);
}, 30_000);

it('a gift that the player buys from the neighbour who gets it is handed over on the spot', async () => {
  const [FLOOD, TODAY, CARDS] = [102, 110, 206_004_880];
  const play = await newGame({ slot: 1, day: FLOOD, hour: 10, gold: 900 });
  const { mgrPlot, mgrCataclysm2, mgrGameTimer, mgrGame, mgrPerform } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  Object.assign(mgrPerform, { isSeenToday: () => true });
  mgrCataclysm2.setNewStartDay();
  mgrGameTimer.setDayAndTime(TODAY, 10 * 3600);
  mgrPlot.unlockNewTaskId(CARDS);
  play.closeAll();
  const { x, y } = mgrGame.getWayTo('NPCGodizhulaotou')!;
  play.world.transmitToPos(x, y - 20);
  await new Townsman(onNoScreen(play), true).ask('NPCGodizhulaotou', '买副新牌[36块]');
  // The player asks once. After the box with the bought cards is closed, the neighbour's story has
  // to open without a second question.
  await play.appears('vGotItemDialog', 5);
  play.closeAll();
  await play.appears('vStoryDialog/滑！滑得我抓了一手，掉了半手！', 10);
}, 30_000);
