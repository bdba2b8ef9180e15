/*
 * Plays the anniversary festival in a headless game and checks its calendar, rewards, shop, dinner
 * and card games. `feast` starts a life on a chosen date and `look` runs the festival's check;
 * `comeBack` loads the same storage in a second game, often at a later date. Tests that skip
 * `look` after loading check what loading alone does. Dates belong to the simulated machine, so
 * the results don't depend on the real day.
 */
import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import type { OptionRow } from '@/game/options/rows';
import { newGame, type Play } from '@/headless';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { closePage } from '../../../test/closedPage';
import { FIRST_TASK } from './mgrAnniversary2023';

const { ITEM_ID_GOLD: GOLD, ITEM_ID_ANNIVERSARY_WORK_TICKET: WORK, ITEM_ID_ANNIVERSARY_GOOD_TICKET: GOOD, ITEM_ID_ANNIVERSARY_NPC_BOOK: BOOK } = Item;
const TRY_IT = 42_863;
/**
 * Months count from 0, so 6 is July. The same holds for the other dates here: `new Date(2027, 7,
 * 2)` is 2 August.
 */
const july = (day: number, hour = 12, minute = 0): number => new Date(2027, 6, day, hour, minute).getTime();
const held = (play: Play, id: number): number => play.game.mgrBag.getItemAmount(id);

/** Runs the festival's check, which the town makes once a second, after closing all other dialogs. */
async function look(play: Play): Promise<void> {
  play.game.mgrGuide.forceFinishGuide(GUIDE.opening);
  // Other invitations open first.
  for (let others = 0; others < 20 && (others === 0 || play.dialogs().length > 0); others++) {
    // Closing one dialog can let the next one open, so this repeats until a round leaves none, at
    // least once and at most 20 times.
    play.closeAll();
    await play.step(0.4);
  }
  play.game.mgrAnniversary2023.tyrUpdate();
}
/** Starts a life on its ninth day, on a day of the festival. `told`: the player has heard of the festival. */
async function feast(now = july(3), slot: 1 | 2 = 1, told = true): Promise<Play> {
  const play = await newGame({ slot, day: 9, hour: 13, now });
  const { mgrPlot, mgrTask } = play.game;
  // These steps hear of the festival, finish the visit to the television and take its reward.
  // Without them the life has no part in the festival yet, which some tests need.
  if (told) {
    mgrPlot.unlockNewTaskId(FIRST_TASK);
    mgrTask.finishBaseTask(629_021_310);
    mgrPlot.obtainTaskReward(FIRST_TASK);
    await play.step(1);
  }
  await look(play);
  return play;
}
async function comeBack(play: Play, now = play.machine.now()): Promise<Play> {
  // Gives the first game two more seconds before its storage goes to the second one. The clock
  // stays the same unless a date is given.
  await play.step(2);
  const again = await newGame({ storage: play.machine.storage, now });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  await again.step(1);
  await look(again);
  return again;
}
/**
 * The first stage that answers true gives the name, and 'closed' means that none did.
 */
const stageOf = ({ game: { mgrAnniversary2023: feast } }: Play): string =>
  (feast.isStageWorkIng() && 'work') || (feast.isStageHappyIng() && 'happy') || (feast.isStageOver() && 'over') || 'closed';

// Pairs of neighbouring moments pin the borders: work begins on 1 July at 0:00 and gives way to
// the happy stage on 15 July at 0:00, which lasts to the end of the month. The button outlives the
// festival by some days of August and is gone on the 8th.
it.each([
  { now: new Date(2027, 5, 30, 23, 59).getTime(), stage: 'closed', button: false },
  { now: july(1, 0), stage: 'work', button: true },
  { now: july(14, 23, 59), stage: 'work', button: true },
  { now: july(15, 0), stage: 'happy', button: true },
  { now: july(31, 23, 59), stage: 'happy', button: true },
  { now: new Date(2027, 7, 1).getTime(), stage: 'over', button: true },
  { now: new Date(2027, 7, 8, 1).getTime(), stage: 'closed', button: false },
])('is $stage at $now', async ({ now, stage, button }) => {
  const play = await feast(now);
  expect([stageOf(play), play.game.mgrAnniversary2023.isButtonShown()]).toEqual([stage, button]);
});

it('unclaimed rewards are paid once, even to a player who comes back months later', async () => {
  const play = await feast();
  const { mgrTask, mgrPlot } = play.game;
  // Finishes a job without claiming it; the next line begins the story. Both are left open, so
  // that the return has something to pay.
  mgrTask.commitData('MSG_TAKE_GARBAGE', 10);
  mgrPlot.unlockNewTaskId(42_874);
  const tickets = held(play, WORK);
  // Month 1 is February, long after the button has gone.
  const later = await comeBack(play, new Date(2028, 1, 3, 12).getTime());
  const { mgrPlot: plot } = later.game;
  // Two tickets for the litter, ten for trying things out, twenty for the story and five for its first step.
  expect({
    stage: stageOf(later),
    ticketsGained: held(later, WORK) - tickets,
    books: held(later, BOOK),
    storyStepDone: plot.isTaskFinished(42_875),
  }).toEqual({ stage: 'over', ticketsGained: 37, books: 1, storyStepDone: true });
  // A second check must not pay again, so the totals stay at 37 tickets and one book.
  await look(later);
  expect([held(later, WORK) - tickets, held(later, BOOK)]).toEqual([37, 1]);
  later.machine.setDate(new Date(2028, 6, 5, 12).getTime());
  await look(later);
  // Even in July 2028 this life remains in 'over', unlike the player further down who came too
  // late for 2027 and can join in 2028.
  expect(stageOf(later)).toBe('over');
});

it('the festival goes on at once after loading, before the player has a quiet moment', async () => {
  const play = await feast(july(20));
  // `look` is left out on purpose: the button and the limited task have to work with what loading
  // has prepared.
  const again = await newGame({ storage: closePage(play), now: july(21) });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  await again.tap('vHud/buttonAnniversary');
  await again.tap('vAnniversaryActivityDialog/buttonLimitTake');
  // No tips means that the game refused nothing, and the task's reward counts as taken.
  expect([again.tips, again.game.mgrPlot.isTaskObtain(again.game.mgrAnniversary2023.getCurLimitTask()!.taskId)]).toEqual([[], true]);
});

it('a player who returns after the festival and goes straight to the machine is told that the ticket is a bookmark', async () => {
  const play = await feast(july(20));
  const again = await newGame({ storage: closePage(play), now: new Date(2027, 8, 10).getTime() });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  // Opens the end of the machine's game directly, again without the festival's check in between.
  await again.open('vFlappyBirdGameEndDialog', { curScore: 6 });
  expect(again.texts()).toContain('永兴节券 1 张。节过完了，当书签。');
});

// On 2 August the festival is over but its chests can still be opened, so the tickets keep their
// worth. On 20 August they don't.
it.each([
  { when: 'while the chests are still open', now: new Date(2027, 7, 2, 12), bBookmarks: false },
  { when: 'weeks later', now: new Date(2027, 7, 20, 12), bBookmarks: true },
])('a player who comes back $when is told that the tickets are bookmarks: $bBookmarks', async ({ now, bBookmarks }) => {
  const play = await feast(july(20));
  play.game.mgrTask.commitData('MSG_TAKE_GARBAGE', 10);
  const later = await comeBack(play, now.getTime());
  await later.live({ seconds: 3 });
  expect(later.tips.includes('永兴节收摊了。剩下的券，当书签吧')).toBe(bBookmarks);
});

it('no story of the festival stays on the task card when it is over, even one that was begun late', async () => {
  const play = await feast(july(20), 1, false);
  const { mgrPlot } = play.game;
  // Keys that are whole numbers come in ascending order, so this is the story with the lowest id.
  const story = Number(Object.keys(play.table('anniversary_limit_task_db'))[0]);
  // The player has never been to the television.
  for (const start of [FIRST_TASK, story]) mgrPlot.unlockNewTaskId(start);
  const later = await comeBack(play, new Date(2027, 7, 2, 12).getTime());
  const { mgrPlot: plot } = later.game;
  // A story is a chain of tasks, so it counts as finished only when its last task is, not the one
  // it starts with.
  const open = [FIRST_TASK, story].filter((start) => !plot.isTaskFinished(plot.getEndTaskId(start)));
  expect({ stage: stageOf(later), open }).toEqual({ stage: 'over', open: [] });
});

// Both players have the first task open at the end. Only the one who finished its step at the
// television is owed its 10 tickets, and for both the task must leave the card.
it.each([
  { who: 'has seen the television and not taken his tickets', bSeen: true, tickets: 10 },
  { who: 'has never gone there', bSeen: false, tickets: 0 },
])('a player who $who has $tickets tickets at the end, and no festival task left', async ({ bSeen, tickets }) => {
  const play = await feast(july(30), 1, false);
  play.game.mgrPlot.unlockNewTaskId(FIRST_TASK);
  if (bSeen) play.game.mgrTask.finishBaseTask(629_021_310);
  const later = await comeBack(play, new Date(2027, 7, 2, 12).getTime());
  await later.live({ seconds: 3 });
  // This is the list of tasks that need showing; the filter keeps the two festival tasks that
  // could be left behind.
  const open = later.game.mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => curTaskId);
  expect([held(later, WORK), open.filter((taskId) => taskId === FIRST_TASK || taskId === TRY_IT)]).toEqual([tickets, []]);
});

// Differs from the case above in two ways: the second task is open too, and the check isn't called
// after loading, so loading itself has to end the festival.
it('the festival is over right after loading for a player who had only heard of it', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 13, now: july(31, 20) });
  play.game.mgrPlot.unlockNewTaskId(FIRST_TASK);
  play.game.mgrPlot.unlockNewTaskId(TRY_IT);
  const again = await newGame({ storage: closePage(play), now: new Date(2027, 9, 2, 10).getTime() });
  await again.tap('buttonContinue1');
  await again.appears('vHud', 60);
  const open = again.game.mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => curTaskId);
  expect([stageOf(again), open.filter((taskId) => taskId === FIRST_TASK || taskId === TRY_IT)]).toEqual(['over', []]);
});

it('pays nothing to a player who has never heard of the festival', async () => {
  const play = await feast(july(3), 1, false);
  // The litter is collected, but a player who hasn't heard of the festival isn't owed anything for
  // it.
  play.game.mgrTask.commitData('MSG_TAKE_GARBAGE', 10);
  play.machine.setDate(new Date(2027, 7, 1, 12).getTime());
  await look(play);
  expect({ stage: stageOf(play), tickets: held(play, WORK), books: held(play, BOOK) }).toEqual({ stage: 'over', tickets: 0, books: 0 });
});

it('a player who joins in the second half keeps the task that they have just begun', async () => {
  const { mgrPlot } = (await feast(july(20))).game;
  // 20 July lies in the happy stage. Entering it must not clear away a task that taking the first
  // reward has just started.
  expect(mgrPlot.isTaskExecuting(TRY_IT)).toBe(true);
});

it('a player who comes too late for this festival can join the next one', async () => {
  const play = await feast(new Date(2027, 7, 3, 12).getTime());
  expect(stageOf(play)).toBe('over');
  // The first visit falls in the days after the festival, so nothing was played in 2027 and the
  // next July starts again with 'work'.
  play.machine.setDate(new Date(2028, 6, 2, 12).getTime());
  await look(play);
  expect(stageOf(play)).toBe('work');
});

it('pays the task of a job once, then sets the next one', async () => {
  const play = await feast();
  const { mgrAnniversary2023: feastOf, mgrTask } = play.game;
  const before = held(play, WORK);
  // Nothing is collected yet, so a claim gives undefined instead of false.
  expect(feastOf.receiveNormalTaskReward(2)).toBeUndefined();
  mgrTask.commitData('MSG_TAKE_GARBAGE', 40);
  // Properties are evaluated from top to bottom: the red point is counted before the claim, and
  // the second claim comes after it. It fails because 40 pieces finish the first task but not the
  // next one.
  expect({ redPoints: feastOf.getRedPointCount(), paid: feastOf.receiveNormalTaskReward(2), paidAgain: feastOf.receiveNormalTaskReward(2) }).toEqual({
    redPoints: 1,
    paid: true,
    paidAgain: undefined,
  });
  mgrTask.commitData('MSG_TAKE_GARBAGE', 20);
  // The 20 further pieces finish the second task; both together have paid 6 tickets.
  expect([feastOf.receiveNormalTaskReward(2), held(play, WORK) - before]).toEqual([true, 6]);
});

it.each([
  { tickets: 19, left: 19, opened: false, says: '永兴券不足!' },
  { tickets: 20, left: 0, opened: true, says: undefined },
])('a player with $tickets tickets opens a chest that costs 20: $opened', async ({ tickets, left, opened, says }) => {
  const play = await feast(july(16));
  // Adds the difference, which may be negative, so the player holds exactly the wanted number
  // whatever the start has given.
  play.game.mgrBag.addItemAmount(GOOD, tickets - held(play, GOOD), '');
  const got = play.game.mgrAnniversary2023.exchangeShopItem(1);
  // With 19 tickets the purchase fails and keeps all 19; with 20 it succeeds and leaves 0. That
  // shows that the price is checked before it is taken.
  expect([got !== undefined, held(play, GOOD)]).toEqual([opened, left]);
  if (says) expect(play.tips.at(-1)).toBe(says);
});

it('an empty chest costs nothing', async () => {
  const play = await feast(july(16));
  play.game.mgrBag.addItemAmount(GOOD, 20 - held(play, GOOD), '');
  const { drop } = play.game.mgrDrop;
  // Replaces the draw so that the chest yields nothing. The original is put back at the end, after
  // the check that all 20 tickets are still there.
  Object.assign(play.game.mgrDrop, { drop: () => [] });
  expect({ exchanged: play.game.mgrAnniversary2023.exchangeShopItem(1), good: held(play, GOOD), tip: play.tips.at(-1) }).toEqual({
    exchanged: undefined,
    good: 20,
    tip: '空宝箱!',
  });
  Object.assign(play.game.mgrDrop, { drop });
});

it("sells tickets for all the player's money, but not for more", async () => {
  const play = await feast();
  const { mgrAnniversary2023: feastOf } = play.game;
  const before = held(play, WORK);
  play.gold = 5000;
  // 1000 tickets at 5 gold each take exactly 5000. The last property runs after that purchase,
  // with no gold left, and must be refused.
  expect({
    bought: feastOf.buyTickets(1000),
    ticketsGained: held(play, WORK) - before,
    goldLeft: held(play, GOLD),
    boughtWithoutGold: feastOf.buyTickets(1),
  }).toEqual({ bought: true, ticketsGained: 1000, goldLeft: 0, boughtWithoutGold: false });
});

it("a player who keeps the money for tonight's bed can choose fewer tickets", async () => {
  const play = await feast();
  play.game.mgrGameTimer.setDayAndTime(9, 18 * 3600);
  // The picker starts at 10 tickets, which cost 50 and would leave 10 of the 60 gold, so the game
  // asks first. Declining keeps both the money and the choice.
  play.gold = 60;
  await play.open('vAnniversaryBuyTicketDialog');
  await play.tap('vAnniversaryBuyTicketDialog/buttonOk');
  await play.tap('vPromptDialog/先留着');
  const { picker } = play.view('vAnniversaryBuyTicketDialog')!;
  expect([picker.value, play.gold]).toEqual([10, 60]);
  picker.value = 8;
  const before = held(play, WORK);
  await play.tap('vAnniversaryBuyTicketDialog/buttonOk');
  // 8 tickets cost 40 and leave 20. This time no question comes, and the dialog closes by itself.
  expect([held(play, WORK) - before, play.gold, play.shows('vAnniversaryBuyTicketDialog')]).toEqual([8, 20, false]);
});

it.each([
  { tickets: 2, discount: false, left: 2, eaten: 0, says: '打工券数量不足!需要3张哦!' },
  { tickets: 3, discount: false, left: 0, eaten: 1, says: '使用打工券3张' },
  { tickets: 3, discount: true, left: 1, eaten: 1, says: '使用打工券2张' },
])('a melon costs 3 tickets, or 2 with a discount: $tickets in hand, discount $discount', async ({ tickets, discount, left, eaten, says }) => {
  const play = await feast();
  const { mgrBag, mgrBuff, GameProxy } = play.game;
  const melon = play.table('fix_NPC_option_db')[529_021_110]!;
  mgrBag.addItemAmount(WORK, tickets - held(play, WORK), '');
  // This buff lowers the price from 3 tickets to 2, so 3 in hand leave 1.
  if (discount) mgrBuff.addBuff(704_002_119);
  const melons = held(play, 104_001_709);
  GameProxy.tryUseOption(melon);
  // The count of this item grows by one with each melon, which is how the test sees that one was
  // eaten. With 2 tickets nothing changes and the tip names the price.
  expect({ left: held(play, WORK), eaten: held(play, 104_001_709) - melons, says: play.tips.at(-1) }).toEqual({ left, eaten, says });
});

it('the player sits down at the long table once and receives the book of guests', async () => {
  const play = await feast(july(28, 20, 1));
  const { mgrAnniversary2023: feastOf } = play.game;
  await look(play);
  await play.appears('vPromptDialog');
  await play.step(1);
  await play.tap('vPromptDialog/这就去');
  await play.appears('vAnniversaryDinnerDialog', 20);
  // The dinner runs by itself between its steps, so the test waits for words on the screen, with
  // generous limits, instead of fixed times.
  await play.until('the egg', () => play.texts().includes('点击砸开金蛋'), 60);
  await play.tap('vAnniversaryDinnerDialog/buttonEgg');
  await play.appears('vGotItemDialog', 10);
  await play.step(2);
  play.view('vGotItemDialog').closeDialog();
  await play.until('the question', () => play.texts().includes('举杯共饮'), 90);
  // Kept before the tap, because the next lines need this view for a second press.
  const dialog = play.view('vAnniversaryDinnerDialog');
  await play.tap('vAnniversaryDinnerDialog/举杯共饮');
  // Presses the same button again right after the tap. The dinner must still give a single book.
  dialog.onTouchButton1({ isClick: () => true } as never);
  await play.until('the photograph is in the bag', () => !play.dialogs().includes('vAnniversaryDinnerDialog'), 30);
  // The closed dinner shows that the player can't sit down a second time.
  expect([held(play, BOOK), feastOf.isDinnerOpen()]).toEqual([1, false]);
}, 60_000);

it('the dinner ends even when it has no guests', async () => {
  const play = await feast();
  // Empties the table of guests. The egg must still appear and the dialog must still close,
  // without waiting for a guest to speak.
  play.game.mgrGameRole.allCfg!.anniversary_dinner_db = {};
  play.game.mgrDirector.openDialog('vAnniversaryDinnerDialog');
  await play.until('the egg', () => play.texts().includes('点击砸开金蛋'), 60);
  await play.tap('vAnniversaryDinnerDialog/buttonEgg');
  await play.appears('vGotItemDialog', 10);
  await play.step(2);
  play.view('vGotItemDialog').closeDialog();
  await play.until('the player is home', () => !play.dialogs().includes('vAnniversaryDinnerDialog'), 30);
});

it("the television programme runs by itself, then leads to the festival's page", async () => {
  const play = await feast();
  play.game.mgrDirector.openDialog('vTvDialog', { groupId: 1 });
  await play.appears('vAnniversaryNoticeDialog', 90);
  await play.step(1);
  // The notice must be the only dialog, so the programme has closed itself, and no faults were
  // recorded on the way.
  expect([play.dialogs(), await play.faults()]).toEqual([['vAnniversaryNoticeDialog'], []]);
  await play.tap('vAnniversaryNoticeDialog/buttonSure');
  await play.appears('vAnniversaryActivityDialog');
}, 60_000);

it("the sister's festival has stalls too, and they disappear when it is over", async () => {
  const play = await feast(july(5), 2);
  // If the stall doesn't exist this gives undefined, so the comparison fails with a clear value
  // instead of an exception.
  const seen = (): number | undefined => play.world.allNpcs.NPCSnackPark?.[0]?.opacity;
  const { x, y } = play.game.mgrGame.getWayTo('NPCSnackPark')!;
  // The player stands at the stall for both readings, so the change from 255 to 0 comes from the
  // date and not from the distance.
  play.world.transmitToPos(x, y);
  await play.step(2);
  expect(seen()).toBe(255);
  play.machine.setDate(new Date(2027, 7, 2).getTime());
  await look(play);
  await play.step(1);
  expect(seen()).toBe(0);
});

it('the litter task leads the player to the next piece even when the main street is clean', async () => {
  const play = await feast(july(5));
  const { mgrGarbage, mgrGame } = play.game;
  const { x, y } = mgrGame.getWayTo('walkMain3')!;
  // The entries are copied before the loop, so collecting pieces doesn't disturb it. Keys of an
  // object are strings, hence `Number(uuid)` below.
  const lying = Object.entries(mgrGarbage.garbages);
  // Clears a circle with a radius of 500 around the spot on the main street, so the search has to
  // look farther away.
  for (const [uuid, piece] of lying) if (Math.hypot(piece.x - x, piece.y - y) < 500) mgrGarbage.collect(Number(uuid));
  const { workId } = Object.values(play.table('anniversary_normal_task_db')).find(({ title }) => title.includes('捡十件废品'))!;
  await play.open('vAnniversaryActivityDialog');
  // The task isn't finished, so the reward button sends the player off instead of paying; the walk
  // gets 60 seconds.
  play.view('vAnniversaryActivityDialog').onClickReward(workId);
  await play.live({ seconds: 60 });
  expect(play.tips.at(-1)).toMatch(/^地上有/);
}, 30_000);

it('marks the card game that pays tickets, and says when the player can win some again', async () => {
  const IN_PARK = 42_865;
  const KEEPER = 'NPCGodizhulaotouPark';
  const { mgrPlot, mgrOptions, GameProxy } = (await feast(july(5))).game;
  mgrPlot.unlockNewTaskId(IN_PARK);
  // Only options that the keeper offers at this moment are candidates for the mark.
  const meant = mgrPlot.getMeant(KEEPER, mgrOptions.offersOf(KEEPER).filter(GameProxy.isOffered));
  expect(meant).toMatchObject({ name: '赢张永兴节券' });
  // Undefined means that nothing holds the task up. After the game has been used, the same
  // question gives the reason and says when to come again.
  expect(mgrPlot.whyTaskWaits(IN_PARK)).toBeUndefined();
  mgrOptions.use(meant as OptionRow);
  expect(mgrPlot.whyTaskWaits(IN_PARK)).toBe('赢张永兴节券: 今天做过了，明天再来');
});

// The amounts differ from game to game, and the tickets are the ones that open chests, paid here
// already on 5 July, during the work stage.
it.each([
  { keeper: 'NPCGodizhulaotouPark', option: '赢张永兴节券', game: 'vDouDiZhuHopelessDialog', tickets: 6 },
  { keeper: 'NPCGoBangGeniusPark', option: '下一盘，赢券', game: 'vChessDialog', tickets: 8 },
  { keeper: 'NPCChessCommunicationPartPark', option: '摆一盘，赢券', game: 'vChineseChessDialog', tickets: 10 },
] as const)(
  '$keeper pays $tickets tickets for a won game, once a day; after a loss the player may try again',
  async ({ keeper, option, game, tickets }) => {
    const play = await feast(july(5));
    const { mgrGame } = play.game;
    const before = held(play, GOOD);
    const ask = async (): Promise<void> => {
      const { x, y } = mgrGame.getWayTo(keeper)!;
      // Invitations can cover the screen or the action button, so this closes them and returns to
      // the keeper until the button is free.
      do {
        play.closeAll();
        play.world.transmitToPos(x, y);
        await play.step(1);
      } while (!play.shows('vHud/buttonAction') || play.dialogs().length > 0);
      await play.tap('vHud/buttonAction');
      await play.step(2);
    };
    // The loss has to come first: it pays 0 and leaves the option open, while the win uses it up
    // for the day.
    for (const bWin of [false, true]) {
      await ask();
      await play.until(option, () => play.texts().includes(option), 10);
      await play.tap(option);
      await play.appears(game);
      await play.step(1);
      // Ends the game with the chosen result instead of playing it.
      (play.view(game) as unknown as { finish(bWin: boolean): void }).finish(bWin);
      await play.step(8);
      play.closeAll();
      await play.step(2);
      // The gain is measured from the start of the test, so it also shows that the loss paid
      // nothing.
      expect(held(play, GOOD) - before).toBe(bWin ? tickets : 0);
    }
    await ask();
    // After the win the keeper is asked a third time, and the option must be gone.
    expect(play.texts()).not.toContain(option);
  },
  60_000,
);
