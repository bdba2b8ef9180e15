/*
 * Plays the endings in a running game by taps and steps of time, and checks turns, gold, win
 * counts, tips and prizes. Each test starts from the morning that `begin()` sets up. The helpers
 * read the controller of the open dialog, so the dialog must be opened before they are used.
 * `layRight()` makes the solver's play for the farmer, `myTurn()` waits for the landlord's answer,
 * and `win()` repeats both until the game is over.
 */
import { beforeEach, expect, it } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { mornings } from '../../../test/sameMorning';
import { POKER_TYPE } from './DouDiZhu';
import { DouDiZhuBroke } from './DouDiZhuBroke';
import type { DouDiZhuHopeLessCtrl } from './DouDiZhuHopeLessCtrl';
import type { DouDiZhuPoker } from './DouDiZhuPoker';

// The solver with which the test plays needs a clock of its own.
usePlatform(new NodePlatform());
const TABLE = 'vDouDiZhuHopelessDialog';
let play: Play;
/**
 * The expected sums count from these 20 gold, and day 5 is the day whose four endings the first
 * test uses up.
 */
const begin = mornings({ slot: 1, day: 5, hour: 10, gold: 20 });
beforeEach(async () => {
  play = await begin();
});

/**
 * Looked up at each call, because the first test opens the dialog four times and a stored
 * controller could belong to a closed one.
 */
const ctrl = () => Reflect.get(play.view(TABLE), 'ctrl') as DouDiZhuHopeLessCtrl;
const tapCard = ({ nodeRoot }: DouDiZhuPoker) => play.tap(nodeRoot!.toWorld({ x: -34, y: 0 }));
const brokeOf = ({ dbData }: DouDiZhuPoker) => dbData.brokeValue;
/**
 * A finished game ends the wait too, since the farmer gets no further turn after the last card.
 */
const myTurn = () => play.until('the landlord has played', () => ctrl().bFarmerTurn || ctrl().bGameOver, 5);

/** Plays the cards that the solver advises, or passes if there are none. */
async function layRight(): Promise<void> {
  const { farmer, landlord } = ctrl();
  const old = farmer.getLastObj();
  // An empty third list means that the farmer leads; otherwise it holds the cards to beat. The
  // first list of the result is the play, and if it is empty the farmer passes.
  const [advice] = new DouDiZhuBroke().tryPutIn(farmer.pokers.map(brokeOf), landlord.pokers.map(brokeOf), old ? farmer.changeToOutCards(old) : []);
  if (advice.length === 0) {
    await play.tap('不要');
    return;
  }
  // A copy, because the filter below uses the list up.
  const wanted = [...advice];
  // Each chosen card strikes its value off `wanted`, so no more cards are taken than advised. With
  // the advice 9 9 and three nines in hand, the first two each remove a 9 and the third finds none
  // left. `includes` has to come first: for a missing value `indexOf` gives -1, and `splice` would
  // then remove the last entry.
  const cards = farmer.pokers.filter((card) => wanted.includes(brokeOf(card)) && wanted.splice(wanted.indexOf(brokeOf(card)), 1));
  for (const card of cards) await tapCard(card);
  await play.step(0.3);
  await play.tap('出牌');
}
async function win(): Promise<void> {
  while (!ctrl().bGameOver) {
    await layRight();
    await myTurn();
  }
}

it('each of the four endings of a day pays, and after each the player has to wait ten minutes', async () => {
  const { mgrDouDiZhu, mgrGameTimer } = play.game;
  for (let round = 1; round <= 4; round++) {
    // The rounds start at 10, 11, 12 and 13 o'clock of the same day. The hour between them exceeds
    // the 600 game seconds of waiting after a win.
    mgrGameTimer.setDayAndTime(5, (9 + round) * 3600);
    expect([mgrDouDiZhu.canPlay(), mgrDouDiZhu.checkTime()]).toEqual([true, true]);
    await play.open(TABLE);
    await win();
    // Asked right after the win, while the wait still runs. The gold goes 70, 120, 170, 220.
    expect({ gold: play.gold, wins: mgrDouDiZhu.getTodayWinCount(), mayPlayNow: mgrDouDiZhu.checkTime() }).toEqual({
      gold: 20 + 50 * round,
      wins: round,
      mayPlayNow: false,
    });
    await play.step(3);
    expect(play.dialogs()).not.toContain(TABLE);
  }
  expect(mgrDouDiZhu.canPlay()).toBe(false);
  mgrGameTimer.setDayAndTime(6, 36_000);
  // `canPlay()` notices the new day and deals again, which sets the wins of the day to 0. The
  // total stays at 4, which fills the earlier levels exactly and leaves 0 of the 3 wins that the
  // next one needs.
  expect({ canPlay: mgrDouDiZhu.canPlay(), wins: mgrDouDiZhu.getTodayWinCount(), seasonExp: mgrDouDiZhu.getWarOrderExp() }).toEqual({
    canPlay: true,
    wins: 0,
    seasonExp: [0, 3],
  });

  // A second game on the same storage shows that the gold and the total of wins were saved.
  const later = await newGame({ storage: play.machine.storage });
  await later.tap('buttonContinue1');
  await later.appears('vGameScene', 30);
  expect([later.gold, later.game.mgrDouDiZhu.getTotalWinCount()]).toEqual([220, 4]);
});

it('giving up while the landlord thinks loses the game, and the landlord makes no further play', async () => {
  await play.open(TABLE);
  await tapCard(ctrl().farmer.pokers[0]!);
  await play.step(0.3);
  await play.tap('出牌');
  // No time passes between the play and this tap, so the landlord has not answered yet.
  await play.tap('认输');
  await play.tap('vPromptDialog/认输');
  const { landlord } = ctrl();
  // Counted after giving up: if the landlord still laid cards in the next 1.2 seconds, the number
  // would drop.
  const held = landlord.pokers.length;
  await play.step(1.2);
  expect({ pokers: landlord.pokers.length, gold: play.gold, wins: play.game.mgrDouDiZhu.getTodayWinCount() }).toEqual({
    pokers: held,
    gold: 20,
    wins: 0,
  });
  await play.step(1);
  expect(play.dialogs()).not.toContain(TABLE);
});

it("the player is told why the selected cards can't be played, and a tap beside them deselects all", async () => {
  await play.open(TABLE);
  const { farmer } = ctrl();
  const held = farmer.pokers.length;
  await play.tap('出牌');
  await tapCard(farmer.pokers[0]!);
  await tapCard(farmer.pokers.at(-1)!);
  await play.tap('出牌');
  await play.step(2);
  // The first tip belongs to the tap with nothing selected, the second to the two cards that form
  // no combination.
  expect(play.tips.slice(-2)).toEqual(['你没有选中任何牌', '牌型错误']);
  await play.tap({ x: 250, y: 120 });
  expect([farmer.pokers.length, farmer.pokers.some(({ bSelect }) => bSelect)]).toEqual([held, false]);
  expect(await play.faults()).toEqual([]);
});

it('the game goes on when the solver gives the landlord an illegal play', async () => {
  await play.open(TABLE);
  const { landlord, aiBroke } = ctrl();
  // The highest and the lowest card together are no combination.
  const nonsense = [landlord.pokers[0]!, landlord.pokers.at(-1)!].map(brokeOf);
  // biome-ignore lint/correctness/useYield: he knows at once
  aiBroke.ponder = function* () {
    return [nonsense, []];
  };
  await tapCard(ctrl().farmer.pokers[0]!);
  await play.step(0.3);
  await play.tap('出牌');
  await myTurn();
  // `myTurn()` also accepts a finished game, so the turn itself is checked here. The empty tips
  // show that the player hears nothing of the illegal play.
  expect([ctrl().bFarmerTurn, play.tips]).toEqual([true, []]);
});

it('a video lets the player make two plays in a row, once', async () => {
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET, 2, '');
  await play.open(TABLE);
  await play.tap('连出两轮');
  await play.tap('用券');
  // The second ticket could pay for another use, so the one left at the end proves that this tap
  // took nothing.
  await play.tap('连出两轮');
  const { farmer, landlord, oldPokerList } = ctrl();
  for (const left of [1, 2]) {
    await tapCard(farmer.pokers[0]!);
    await play.step(0.3);
    await play.tap('出牌');
    // After the first play the landlord's pass is the latest entry and the farmer moves again.
    // After the second, the farmer's single card is the latest and the landlord is to move.
    expect([oldPokerList.at(-1)!.type, ctrl().bFarmerTurn]).toEqual(left === 1 ? [POKER_TYPE.pass, true] : [POKER_TYPE.one, false]);
  }
  expect([landlord.lastSendObj?.type, play.game.mgrBag.getItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET)]).toEqual([POKER_TYPE.pass, 1]);
});

it('each prize of the washing line is paid once, even if the dialog is closed before the video ends', async () => {
  const { mgrDouDiZhu, mgrBag } = play.game;
  for (let won = 0; won < 2; won++) mgrDouDiZhu.addWinCount();
  expect([mgrDouDiZhu.getWarOrderLevel(), mgrDouDiZhu.getWarOrderExp()]).toEqual([1, [0, 2]]);
  const held = () => [104001010, 104001304].map((id) => mgrBag.getItemAmount(id));
  await play.open('vDouDizhuWarOrderDialog');
  await play.tap('领取');
  play.closeAll();
  // The first level is refused because it is already recorded as taken, the third because two wins
  // only reach level 1.
  expect({ held: held(), firstAgain: mgrDouDiZhu.getNormalReward(1), thirdTooEarly: mgrDouDiZhu.getNormalReward(3) }).toEqual({
    held: [4, 0],
    firstAgain: false,
    thirdTooEarly: false,
  });
  // The event comes twice with the dialog closed. The manager listens for it itself and pays the
  // first one only, so the second item ends at 2.
  for (const _ of [1, 2]) play.game.mgrAd.triggerAdEvent('video_douzizhu_warorder', { level: 1 }, true);
  await play.live({ seconds: 40 });
  expect([held(), mgrDouDiZhu.isAdRewardGeted(1)]).toEqual([[4, 2], true]);
});

it.each(['NPCGodizhulaotou', 'BuildingPark'])('the endings are offered by %s', async (name) => {
  const { mgrGame, mgrGameTimer, mgrDirector } = play.game;
  mgrGameTimer.setDayAndTime(6, 19 * 3600);
  const { x, y } = mgrGame.getNpcPos(name);
  mgrGame.setRolePos({ x, y: y - 60 });
  mgrDirector.enterScene('vGameScene');
  await play.settle();
  await play.step(7);
  // The first visit begins with a story.
  if (play.shows('跳过')) await play.tap('跳过');
  await play.step(2);
  for (const [answer, view] of [
    ['残局', TABLE],
    ['闯关奖励', 'vDouDizhuWarOrderDialog'],
  ] as const) {
    // A person is addressed with one button and a building with another, but both lead to the same
    // answers.
    await play.tap(name.startsWith('NPC') ? '说话' : '看看');
    await play.appears(`vStoryDialog/${answer}`, 10);
    await play.tap(`vStoryDialog/${answer}`);
    await play.appears(view, 10);
    play.closeAll();
    await play.step(1);
  }
});
