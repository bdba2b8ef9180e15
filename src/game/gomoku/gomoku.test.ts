/*
 * Plays gomoku through the headless game, tapping the board and the buttons as a player would and
 * checking stones, gold, dialogs and tournament days. The helpers read the module's `play`, which
 * is set anew before each test, so a test that reopens the page must assign the new game to it.
 * Board state that the dialogs keep to themselves is read with `Reflect.get`. Whole games are
 * played by a second `GoBangAI` on the player's side, while other tests call the dialog's `finish`
 * directly to get a result without playing.
 */
import { beforeEach, expect, it } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { newGame, type Play } from '@/headless';
import { atOnce } from '@/kit/thinking';
import { ItemConst } from '@/zvframework/ItemConst';
import { closePage, reopen } from '../../../test/closedPage';
import { mornings } from '../../../test/sameMorning';
import { GoBangAI } from './GoBangAI';
import { cellAt, ROLE, type SearchBoard } from './SearchBoard';

// The test chooses the player's moves with a `GoBangAI` of its own, which needs a clock.
usePlatform(new NodePlatform());
let play: Play;
/**
 * Later sums start from these 20 gold, and later dates from day 5: a first win recorded now opens
 * the tournament on day 6.
 */
const begin = mornings({ slot: 1, day: 5, hour: 10, gold: 20 });
beforeEach(async () => {
  play = await begin();
});

/** Whether the game is open. The town may have opened other dialogs. */
const inGame = () => play.dialogs().some((name) => name.startsWith('vChess'));
/**
 * The centre cell (7, 7) lies at (512, 288) and the lines are 34 units apart. Rows count against
 * y, so cell (6, 8) is tapped at (546, 322).
 */
const tapCell = (row: number, col: number) => play.tap({ x: 512 + (col - 7) * 34, y: 288 + (7 - row) * 34 });
/** Stones on the board; the player's are 1. */
const stones = (dialog: string): Map<number, { camp: number }> =>
  Reflect.get(Reflect.get(play.view(dialog), 'board') as object, 'showingBoard') as never;
/**
 * The waits below take true to mean that the reply has been laid and the player may move again.
 */
const bPlaying = (dialog: string): boolean => Reflect.get(Reflect.get(play.view(dialog), 'board') as object, 'bPlaying') as never;

/** Plays the moves of a computer that thinks four moves ahead, until one side has five. */
async function playOut(dialog: string): Promise<void> {
  const mind = new GoBangAI(4);
  // `turn` takes the opponent's move and returns its own, so the first stone has to be put by
  // hand. It goes in as `ROLE.com` because this mind plays the player's side and sees itself as
  // the computer.
  (Reflect.get(mind, 'board') as SearchBoard).put(cellAt(7, 7), ROLE.com);
  await tapCell(7, 7);
  for (let turn = 0; turn < 60; turn++) {
    await play.until('the other side has answered', () => bPlaying(dialog), 5);
    // The map keeps the order in which stones were laid, so the last one of camp -1 is the newest
    // reply. Its key is row * 15 + col: 112 gives row 7, column 7.
    const reply = [...stones(dialog)].findLast(([, { camp }]) => camp === -1)![0];
    const { row, col } = atOnce(mind.turn(Math.floor(reply / 15), reply % 15));
    await tapCell(row, col);
    if (Reflect.get(play.view(dialog), 'bOver')) return;
  }
}

it('a won game is paid at once, even if the page closes before the result is shown', async () => {
  await play.open('vChessDialog', { depth: 2 });
  await playOut('vChessDialog');
  // 20 + 54, checked before the result dialog has appeared.
  expect(play.gold).toBe(74);
  // `later` is a second game begun from the saved storage. It must show 74 as well: less would
  // mean that the payment was not saved, more that it was made twice.
  const later = await newGame({ storage: closePage(play) });
  await later.tap('buttonContinue1');
  await later.appears('vGameScene', 30);
  expect(later.gold).toBe(74);

  // The first game still runs, and closing its result must not pay the 54 again.
  await play.appears('vChessWinDialog', 6);
  await play.step(0.5);
  expect(play.texts()).toContain('+54');
  await play.tap('收好');
  await play.step(1);
  expect([inGame(), play.gold]).toEqual([false, 74]);
});

it.each(['vChessDialog', 'vChessFightDialog'] as const)('a game in %s goes on with the same stones after the page was closed', async (board) => {
  await play.open(board);
  await play.step(1);
  await tapCell(7, 7);
  await play.until('the other side has answered', () => bPlaying(board), 5);
  // Keeps the order as well as the places and camps, since the latest stones are found by order.
  const laid = [...stones(board)].map(([at, { camp }]) => [at, camp]);
  play = await reopen(closePage(play));
  await play.appears(`${board}/buttonGiveUp`, 20);
  expect([...stones(board)].map(([at, { camp }]) => [at, camp])).toEqual(laid);
  // The opponent must know the restored stones: this move gets a reply only then.
  const free = laid.some(([at]) => at === 6 * 15 + 6) ? 8 : 6;
  await play.step(1);
  // Only the centre and one reply are laid so far. If the reply took (6, 6), whose key is 96, then
  // (8, 8) must be free.
  await tapCell(free, free);
  // Two restored stones, the new one and its reply.
  await play.until('the other side has answered', () => stones(board).size === 4, 5);
  await giveUp();
  // A game that was given up must not come back as an unfinished one.
  play = await reopen(closePage(play));
  await play.live({ seconds: 5 });
  expect(inGame()).toBe(false);
});

/**
 * The first tap only opens a prompt, and the second confirms there. Tests may call this although
 * it is defined below some of them, because they run after the whole module has been evaluated.
 */
const giveUp = async () => {
  await play.tap('认输');
  await play.tap('vPromptDialog/认输');
  await play.step(1);
};

it('the boy offers a game, and the tournament for a fee to a player who has beaten him', async () => {
  const { mgrChessParkFight, mgrGame, mgrGameTimer, mgrHotel } = play.game;
  // Records day 5 as the first win. `isInvited` needs an earlier day than today, so the clock has
  // to move on to day 6 before the boy offers the tournament.
  mgrChessParkFight.meetWinner();
  // At this hour no neighbour comes with an invitation.
  mgrGameTimer.setDayAndTime(6, 19 * 3600);
  mgrHotel.setTodaySelectType(1);
  const { x, y } = mgrGame.getNpcPos('NPCGoBangGenius');
  mgrGame.setRolePos({ x, y: y - 60 });
  play.game.mgrDirector.enterScene('vGameScene');
  await play.settle();
  await play.step(2);
  // The order matters, as the gold carries over: the plain game leaves 20, then the fee of 10
  // leaves 10.
  for (const [answer, view, gold] of [
    ['下一盘', 'vChessDialog', 20],
    ['五子棋大赛[10块]', 'vChessFightDialog', 10],
  ] as const) {
    await play.tap('说话');
    await play.appears(`vStoryDialog/${answer}`, 10);
    await play.tap(`vStoryDialog/${answer}`);
    await play.appears(view, 10);
    expect(play.gold).toBe(gold);
    play.closeAll();
    await play.step(1);
  }
});

it('王老板 plays in the club once a day, and pays the sum that the result shows', async () => {
  play = await newGame({ slot: 1, day: 79, hour: 19, gold: 20 });
  const { mgrGame } = play.game;
  const { x, y } = mgrGame.getNpcPos('BuildingQishe');
  mgrGame.setRolePos({ x, y: y - 60 });
  play.game.mgrDirector.enterScene('vGameScene');
  await play.settle();
  await play.step(2);
  // Closes the talk with which 婷儿 has come.
  play.closeAll();
  const words = 'vStoryDialog/找王老板下五子棋';
  await play.tap('进去');
  await play.appears(words, 10);
  await play.tap(words);
  await play.appears('vChessDialog', 10);
  // A day with a bonus on games.
  play.game.mgrBuff.getSalaryAfaterBuff = (_, gold) => 1.5 * gold;
  // Ends the game as won without playing it. The method is fetched from the view, so the view has
  // to be passed again as `this`.
  Reflect.apply(Reflect.get(play.view('vChessDialog'), 'finish') as () => void, play.view('vChessDialog'), [true]);
  await play.appears('vChessWinDialog', 6);
  await play.step(0.5);
  // 162 is 1.5 times 108. The gold and the text must both include the bonus.
  expect([play.gold, play.texts().includes('+162')]).toEqual([20 + 162, true]);
  await play.tap('收好');
  await play.step(1);
  await play.tap('进去');
  await play.appears('vStoryDialog/今日挑战', 10);
  // On the same day the menu opens without his game, and the gold stays at 182.
  expect([play.shows(words), play.gold]).toEqual([false, 182]);
});

it('the tournament has three rounds, one a day, and pays its champion once', async () => {
  const { mgrChessParkFight: fight, mgrGameTimer } = play.game;
  fight.meetWinner();
  // The first win was today, day 5, and only an earlier one counts.
  expect(fight.isInvited()).toBe(false);
  // The games need not be on consecutive days.
  for (const [won, day] of [6, 7, 9].entries()) {
    mgrGameTimer.setDayAndTime(day, 36_000);
    expect({ invited: fight.isInvited(), offered: fight.isShowChessFightOption(), round: fight.getCurChessRound() }).toEqual({
      invited: true,
      offered: true,
      round: won + 1,
    });
    await play.open('vChessFightDialog');
    Reflect.apply(Reflect.get(play.view('vChessFightDialog'), 'finish') as () => void, play.view('vChessFightDialog'), [true]);
    // After the first two wins, `winDays` holds today and closes the offer until another day. The
    // third win adds the reward of 500 to the 20.
    expect([fight.isShowChessFightOption(), play.gold]).toEqual([false, won === 2 ? 520 : 20]);
    await play.appears('vChessWinDialog', 6);
    await play.step(0.5);
    await play.tap('vChessWinDialog/button2');
    await play.step(1);
    expect(inGame()).toBe(false);
  }
  expect(fight.joinLeftDay()).toBe(7);
  // The tournament ended on day 9, and 7 - (16 - 9) leaves no day to wait. The rounds won were
  // reset, so it begins with round 1 again.
  mgrGameTimer.setDayAndTime(16, 36_000);
  expect([fight.isShowChessFightOption(), fight.getCurChessRound()]).toEqual([true, 1]);
});

it('giving up a round ends the tournament for a week', async () => {
  const { mgrChessParkFight: fight, mgrGameTimer } = play.game;
  // With one round won, the player stands in round 2, so round 1 at the end shows that giving up
  // has reset the count.
  fight.winChessFight();
  mgrGameTimer.setDayAndTime(6, 36_000);
  await play.open('vChessFightDialog');
  await giveUp();
  expect(play.texts().join()).toContain('你被淘汰了');
  await play.tap('下次再来');
  await play.step(1);
  expect({ inGame: inGame(), daysLeft: fight.joinLeftDay(), round: fight.getCurChessRound() }).toEqual({ inGame: false, daysLeft: 7, round: 1 });
  mgrGameTimer.setDayAndTime(13, 36_000);
  expect(fight.isShowChessFightOption()).toBe(true);
});

it('for a ticket each, the player takes back a stone with its reply, or makes two moves at once', async () => {
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET, 2, '');
  await play.open('vChessDialog', { depth: 2 });
  const amount = () => stones('vChessDialog').size;
  await play.tap('悔棋');
  // With nothing to take back, a tip appears and no dialog asks for a ticket.
  expect([play.tips.at(-1), play.dialogs()]).toEqual(['还没有棋可以悔呢！', ['vChessDialog']]);
  await tapCell(7, 7);
  await play.step(1);
  await play.tap('悔棋');
  await play.tap('用券');
  // Both the player's stone and its reply are gone.
  expect(amount()).toBe(0);
  await play.tap('连下两步');
  await play.tap('用券');
  await play.tap('连下两步');
  // A second purchase is refused while the first is unused, so no ticket is lost.
  expect([play.tips.at(-1), play.dialogs()]).toEqual(['你已经可以连下两步了!', ['vChessDialog']]);
  await tapCell(7, 7);
  await play.step(1);
  // No reply may come between the two moves. After the second, the count is 3: two stones and one
  // reply.
  expect(amount()).toBe(1);
  await tapCell(7, 8);
  await play.step(1);
  expect(amount()).toBe(3);
  expect(play.game.mgrBag.getItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET)).toBe(0);
});

it.each([
  { beside: 20, places: 1 },
  { beside: 21, places: 0 },
])('a tap $beside units beyond the outermost lines places $places stone', async ({ beside, places }) => {
  for (const [dx, dy] of [
    [1, 0],
    [-1, 0],
    [0, 1],
    [0, -1],
    [1, 1],
    [-1, -1],
  ] as const) {
    await play.open('vChessDialog', { depth: 2 });
    // The outermost lines are 7 * 34 = 238 units from the centre, so the taps land 258 or 259
    // units away. The last two directions test opposite corners, where both coordinates are beyond
    // the lines.
    const edge = 7 * 34 + beside;
    await play.tap({ x: 512 + dx * edge, y: 288 + dy * edge });
    // Counts the player's stones only, as a reply may already be on the board.
    const own = [...stones('vChessDialog').values()].filter(({ camp }) => camp === 1);
    expect({ dx, dy, placed: own.length }).toEqual({ dx, dy, placed: places });
    play.closeAll();
    await play.settle();
  }
});
