/*
 * Plays chess around the park's table in a headless game and checks what it does to the purse, the
 * seats, the sparring job and a passer-by. Before each test `visitPark` puts the player beside
 * table 1 at 9:30 with 12 gold and keeps the running game in `play`, which the helpers read. Some
 * tests tap through the dialogs, others hand results straight to the communication part with
 * `summitChessResult`. The last tests use `playOn` to begin from a small position, where a few
 * taps reach a win, a takeback or a bought move.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { offers } from '#content/goods/offers';
import { newGame, type Play } from '@/headless';
import { waitForAnswer } from '@/world/behaviour/actions/ListenAction';
import { ItemConst } from '@/zvframework/ItemConst';
import { type Board, readBoard } from './ChessCommon';
import type { ChessPlay } from './ChessPlay';
import { tapSquares, winChess } from './playChess';

let play: Play;
const gold = () => play.game.mgrBag.getItemAmount(2);

/**
 * `play` has to be set first, because the rest of the function works on it. The role is placed 60
 * units below the table before the scene is entered, so that the table's options are in reach when
 * `sitDown` taps them.
 */
async function visitPark(prepared: Play): Promise<void> {
  play = prepared;
  const { x, y } = play.game.mgrGame.getNpcPos('NPCChessTable', 1);
  play.game.mgrGame.setRolePos({ x, y: y - 60 });
  play.game.mgrDirector.enterScene('vGameScene');
  await play.settle();
  await play.step(1);
}
beforeEach(async () => visitPark(await newGame({ slot: 1, hour: 9.5, gold: 12 })));

const sitDown = async (words: string) => {
  await play.tap('消遣');
  await play.tap(words);
};
const win = async (dialog: string) => {
  await winChess(play, dialog);
  await play.step(3);
};

// The purse goes to 12 - 5 = 7 when the game begins and to 7 + 50 = 57 after the win. It is still
// 57 after the second game, so that game took no fee and giving up cost nothing.
it('a game costs a fee, and a win pays 50 元 once a day', async () => {
  await sitDown('下棋(5块)');
  await play.appears('vChineseChessDialog', 10);
  expect(gold()).toBe(7);
  await win('vChineseChessDialog');
  expect(gold()).toBe(57);
  // Regular 4 keeps his seat, and 0 means that the player's seat is free again.
  expect(play.game.mgrChessCommunicationPart.getTableState(1)).toEqual({ player1: 4, player2: 0 });
  await play.step(3);
  await sitDown('下棋');
  await play.appears('vChineseChessDialog', 10);
  await play.tap('认输');
  await play.tap('vPromptDialog/认输');
  await play.step(3);
  expect([gold(), play.dialogs()]).toEqual([57, []]);
});

it("a game can't begin without money for the fee, and closing the page frees the player's seat", async () => {
  // 12 - 9 leaves 3, less than the fee of 5, and the refused game must not take them. Giving the 9
  // back allows the second try.
  play.game.mgrBag.addItemAmount(2, -9, '');
  await sitDown('下棋(5块)');
  expect([play.tips.at(-1), gold()]).toEqual(['没有钱了', 3]);
  play.game.mgrBag.addItemAmount(2, 9, '');
  await sitDown('下棋(5块)');
  await play.appears('vChineseChessDialog', 10);
  // The record is written while the player still sits at the table, so the seat must be found free
  // in the game that is loaded from it.
  play.game.mgrRecord.forceRecord();
  await play.step(1);
  const later = await newGame({ storage: play.machine.storage });
  await later.tap('buttonContinue1');
  await later.appears('vGameScene', 30);
  expect(later.game.mgrChessCommunicationPart.getTableState(1)).toEqual({ player1: 4, player2: 0 });
});

// A win is worth 50 and a loss costs 5. Four wins count as three, so the first case pays 150 - 5 =
// 145. Five losses would cost 25, but the purse holds 12, so the second case takes 12 and leaves
// 0.
it.each([
  ['three wins at most, less his losses', [true, false, true, true, true], 145, ['陪练费', '145']],
  ['and takes no more for his seats than he has', [false, false, false, false, false], -12, ['座位费', '12']],
])('a sparring job pays after five games: %s', async (_rule, results, reward, says) => {
  const chess = play.game.mgrChessCommunicationPart;
  // The job is taken through its verb, without the talk that offers it. The fifth result settles
  // it, and the step after the loop lets the dialog open.
  chess.verbs['chess.takeJob'].run({ verb: 'chess.takeJob' }, { npcTag: '' });
  for (const bWin of results) chess.summitChessResult(bWin);
  await play.step(1);
  expect({ gold: gold(), job: chess.getJobState(), dialogs: play.dialogs() }).toEqual({
    gold: 12 + reward,
    job: 'LOCK',
    dialogs: ['vChineseSettlementDialog'],
  });
  await play.until('it is said what for', () => play.texts().includes(says[0]!), 3);
  expect(play.texts()).toContain(says[1]);
});

// The tapped point is 140 above the player, so about 30 above the table's own position.
// `isSomebodyAt` has to be true there, or the test would prove nothing. `touchMap` must still give
// back the target that the player already had.
it("a tap on the score doesn't send the player to a person behind it", async () => {
  play.game.mgrChessCommunicationPart.verbs['chess.takeJob'].run({ verb: 'chess.takeJob' }, { npcTag: '' });
  const role = play.world.role!;
  const table = play.world.allNpcs.NPCChessTable![1]!;
  role.setPosition(table.x, table.y - 110);
  await play.step(0.3);
  const at = { x: role.x, y: role.y + 140 };
  // The player is walking to the stool.
  const { target } = role;
  expect([play.world.isSomebodyAt(at), play.world.touchMap(at)]).toEqual([true, target]);
});

it('no sparring job begins in the rain, and its pay is not changed by the radio', async () => {
  const { GameProxy, mgrChessCommunicationPart: chess, mgrWeather } = play.game;
  // Taps 开工 only if it shows up, so the same helper also serves for a refusal, where the state
  // stays as it was.
  const ask = async () => {
    GameProxy.tryUseOption(offers.spar!);
    await play.settle();
    if (play.shows('开工')) await play.tap('开工');
    return chess.getJobState();
  };
  const before = chess.getJobState();
  const rain = vi.spyOn(mgrWeather, 'isRainOrSnow').mockReturnValue(true);
  expect(await ask()).toBe(before);
  rain.mockRestore();
  // Seats regular 4 at table 1 by hand, so that the job doesn't have to wait for him to come back.
  chess.setTableState(1, 1, 4);
  expect(await ask()).not.toBe(before);
  // The pay of a sparring job is fixed. The radio only changes the pay of other games.
  vi.spyOn(play.game.mgrRadioStation, 'settlement').mockReturnValue(70);
  expect(chess.getReward()).toBe(50);
  // Three wins use up the paid wins of the job, so a fourth would earn 0.
  for (let i = 0; i < 3; i++) chess.summitChessResult(true);
  expect(chess.getReward()).toBe(0);
});

it('the regulars sit down again after rain, and no sparring job begins before', async () => {
  const { mgrChessCommunicationPart: chess, mgrGameTimer, mgrWeather } = play.game;
  // `test` returns the reason for a refusal, or null when the job can be taken.
  const spar = () => chess.verbs['chess.takeJob'].test!({ verb: 'chess.takeJob' }, { npcTag: '' });
  // Flattens both tables into four seats: index 0 is the first seat of table 1, index 3 the second
  // seat of table 2. With both regulars back, these hold 4 and 14.
  const whoSits = () => [1, 2].map((pos) => chess.getTableState(pos)).flatMap(({ player1, player2 }) => [player1, player2]);
  const rain = vi.spyOn(mgrWeather, 'isRainOrSnow').mockReturnValue(true);
  await play.until('everybody has got up', () => whoSits().every((who) => who === 0), 20);
  await play.live({ minutes: 1 });
  // The clock is set to exactly noon, so the check of the hour below means that both regulars are
  // back within 1.1 hours.
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex(), 12 * 3600);
  rain.mockRestore();
  // Dry weather is fixed as well, since the real weather could bring rain again and send the
  // regulars away.
  vi.spyOn(mgrWeather, 'isRainOrSnow').mockReturnValue(false);
  expect(spar()).toBe('棋盘摆着，人还没来。过会儿再问。');
  await play.until('both are back', () => whoSits()[0] === 4 && whoSits()[3] === 14, 120);
  expect(mgrGameTimer.getHour()).toBeLessThan(13.1);
  expect(spar()).toBeNull();
});

// The second argument marks the festival game. It pays nothing here, so the purse stays at 12. The
// next ordinary win makes it 62, and the one after that adds nothing.
it("a win in a festival game doesn't use up the paid win of the day", () => {
  const chess = play.game.mgrChessCommunicationPart;
  chess.summitChessResult(true, true);
  expect(gold()).toBe(12);
  chess.summitChessResult(true);
  expect(gold()).toBe(62);
  chess.summitChessResult(true);
  expect(gold()).toBe(62);
});

// Two wins and a loss are 100 - 5 = 95. A job without a game ends silently, with no pay and no
// dialog, but its state must be LOCK all the same.
it.each([
  { results: [true, true, false], pays: 95, tells: ['赢了2盘，输了1盘。三盘都记在本子上了。'] },
  { results: [], pays: 0, tells: [] },
])('an unfinished sparring job of $results.length games is settled the next morning', async ({ results, pays, tells }) => {
  const chess = play.game.mgrChessCommunicationPart;
  chess.verbs['chess.takeJob'].run({ verb: 'chess.takeJob' }, { npcTag: '' });
  for (const bWin of results) chess.summitChessResult(bWin);
  play.game.mgrGameTimer.tryOpenNewDay();
  // Read after the day has changed, so that the difference holds the settlement alone.
  const before = gold();
  chess.settleYesterday();
  await play.settle();
  await play.step(1);
  expect({ pays: gold() - before, state: chess.getJobState() }).toEqual({ pays, state: 'LOCK' });
  expect(play.texts()).toEqual(expect.arrayContaining(tells));
  expect(play.shows('vChineseSettlementDialog')).toBe(tells.length > 0);
});

// The purse holds 12 - 512 = -500. The limit that keeps seat fees from exceeding the purse must
// not lift such a debt to 0.
it('a debt stays as it is overnight without a sparring job', async () => {
  play.game.mgrBag.addItemAmount(2, -512, '');
  play.game.mgrChessCommunicationPart.settleYesterday();
  expect(gold()).toBe(-500);
});

it('a passer-by stops for a game from his memory, and walks on after it', async () => {
  const walker = [...play.world.dynamicActors.values()].find(({ interactiveName }) => interactiveName === 'Pedestrain4')!;
  // The uuid ties the offer to this one walker and not just to his name.
  play.game.GameProxy.tryUseOption(offers.memoryChess!, walker.interactiveName, { uid: walker.uuid });
  // The player stands in the walker's way, so the walker speaks to them. This mustn't make him walk on before the game.
  play.world.role!.setPosition(walker.x, walker.y);
  await play.step(0.5);
  waitForAnswer(walker);
  await play.appears('vChineseChessFightDialog', 10);
  await play.step(3);
  expect(play.dialogs()).toEqual(['vChineseChessFightDialog']);
  expect(play.texts()).toContain('遛弯的大爷');
  await win('vChineseChessFightDialog');
  await play.step(0.5);
  expect([play.dialogs(), walker.database!.getData('bMemory')]).toEqual([[], false]);
});

/** Begins a game with this position. A ticket replaces the video, so that its reward comes at once. */
async function playOn(rows: Record<number, string>): Promise<{ board: ChessPlay; pieces: () => Board; ends: boolean[] }> {
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET, 1, '');
  play.game.mgrDirector.openDialog('vChineseChessFightDialog', { npcId: 1, player2: 4 });
  await play.appears('vChineseChessFightDialog', 10);
  await play.step(0.5);
  const { board } = Reflect.get(globalThis, 'vChineseChessFightDialog') as { board: ChessPlay };
  const ends: boolean[] = [];
  // Rows that aren't given are empty, which makes 90 squares in all. `ends` gets an entry each
  // time the game reports its end, so a second report would show.
  board.tryStart(readBoard(Array.from({ length: 10 }, (_, row) => rows[row] ?? '.'.repeat(9)).join('')), (bWin) => ends.push(bWin));
  // `pieces` copies the private `map`, so a position that a test has kept stays unchanged while
  // the game goes on.
  return { board, pieces: () => (Reflect.get(board, 'map') as Board).slice(), ends };
}

it.each(['video_chess_regrat', 'video_chess_restart'])('a won game stays won when the video %s ends right afterwards', async (video) => {
  const { ends } = await playOn({ 0: '...J.....', 3: '...c.....', 9: '.....j...' });
  // Square 30 is row 3, column 3, and square 3 is the king's in the same column, so the chariot
  // takes him with the first move.
  await tapSquares(play, 30, 3);
  expect(ends).toEqual([true]);
  play.game.mgrAd.useAdTicket(video);
  await play.step(1);
  expect(ends).toEqual([true]);
});

it('one move is taken back while the computer thinks, and two once it has answered', async () => {
  const { board, pieces } = await playOn({ 0: '...J.....', 2: '........Z', 5: 'c........', 9: '.....j...' });
  const begun = pieces();
  await tapSquares(play, 45, 54);
  await play.step(1.5);
  const answered = pieces();
  // The takeback comes before black's answer, so it removes the red move alone. The wait after it
  // would reveal an answer that was still on its way. The second takeback then removes black's
  // earlier answer and red's first move together.
  await tapSquares(play, 54, 63);
  expect(board.bThinks).toBe(true);
  board.regret();
  await play.step(1.5);
  expect(pieces()).toEqual(answered);
  board.regret();
  expect(pieces()).toEqual(begun);
});

it('the player can buy one move of the other side at a time, and keeps it after taking back a move', async () => {
  const { board, pieces } = await playOn({ 0: '...J.....', 3: '...c.....', 9: '....j....' });
  const tickets = () => play.game.mgrBag.getItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET);
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET, 1, '');
  // `playOn` brought one ticket and the test another, so 2 - 1 = 1 is left after buying. The
  // second tap is refused before a ticket is spent, because the bought move hasn't been made yet.
  await play.tap('buttonRestart');
  await play.tap('用券');
  expect({ owed: board.bCanOpenrateBlack, left: tickets() }).toEqual({ owed: true, left: 1 });
  await play.tap('buttonRestart');
  expect({ says: play.tips.at(-1), left: tickets() }).toEqual({ says: '先替他走了这一步！', left: 1 });
  // No move has been made, so there is nothing to take back: the three pieces stay and the bought
  // move is still owed.
  board.regret();
  expect(board.bCanOpenrateBlack).toBe(true);
  expect(pieces().filter(Boolean)).toHaveLength(3);
});
