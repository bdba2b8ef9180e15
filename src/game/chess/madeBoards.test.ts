/*
 * Covers boards that players make: laying one out in the editor, saving, trying and publishing it,
 * playing those of others, and collecting prizes for making them. Saved boards live in the manager
 * behind `boards()`, while `edited()` reads the unsaved grid inside the editor. In the dialogs, a
 * board has to be saved and then beaten by its maker before it can be sent. The host's answer
 * comes later, so the tests step the game before they look at `bUploaded`. Several tests skip the
 * editor and add boards with `addSelfMadeMap`.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import type { BoardEntry } from './boardEntry';
import { type Grid, gridOf } from './grid';
import { tapSquares } from './playChess';

let play: Play;
const boards = () => play.game.mgrChineseChessSelfMade;
const begin = mornings({ slot: 1, day: 20, hour: 10, gold: 0 });
beforeEach(async () => {
  play = await begin();
});
/** A board on which red takes the king at once. */
const EASY = '...J...../........./........./...c...../........./........./........./........./........./....j....';
/**
 * `EASY`, `THIRD` and `OTHER` differ just in the column of the chariot, which is enough to make
 * them different boards.
 */
const THIRD = '...J...../........./........./.....c.../........./........./........./........./........./....j....';
const OTHER = '...J...../........./........./..c....../........./........./........./........./........./....j....';

/**
 * Squares are 54 apart around the middle at (512, 288), and y grows upwards. Column 0, row 0 lies
 * at x = 512 - 216 = 296 and y = 288 + 243 = 531.
 */
const screen = (column: number, row: number) => ({ x: 512 + (column - 4) * 54, y: 288 + (4.5 - row) * 54 });
/** Drags from one place on the screen to another. */
async function carry(from: { x: number; y: number }, to: { x: number; y: number }): Promise<void> {
  // `play.drag` takes the distance to move and not the end point.
  await play.drag(from, { x: to.x - from.x, y: to.y - from.y });
  await play.step(0.2);
}
/** Place of a piece in the boxes beside the board: king, advisor, elephant, horse, chariot, cannon, pawn. */
const box = (side: 'red' | 'black', kind: number) => ({ x: 512 + (side === 'red' ? 289 : -289), y: 288 + 184 - 67 * kind });
const edited = (): Grid => (play.view('vChineseChessSelfMadeDialog') as unknown as { editor: { map: Grid } }).editor.map;

it("a board is laid out from two boxes, and can't be published before its maker has beaten it", async () => {
  await play.open('vChineseChessSelfMadeRecordDialog');
  await play.tap('新摆一盘');
  await play.appears('vChineseChessSelfMadeDialog', 5);
  await play.tap('保存');
  expect(play.tips.at(-1)).toBe('棋盘上要有双方的将帅，至少三颗棋子!');
  // A red elephant can't stand in row 4, which is on black's half, so the grid still holds just
  // the two kings.
  await carry(box('red', 2), screen(4, 4));
  expect([play.tips.at(-1), edited().flat().filter(Boolean)]).toEqual(['这颗棋子不能放在这里哦！', ['J0', 'j0']]);
  // Column 4 of row 0 holds the black king from the start. The chariot then goes to the free
  // corner and the red king one column aside, and these three pieces are the fewest that can be
  // saved.
  await carry(box('red', 4), screen(4, 0));
  expect(play.tips).toContain('这里已经放过棋子了');
  await carry(box('red', 4), screen(0, 0));
  await carry(screen(4, 9), screen(3, 9));
  expect({ placed: edited()[0]![0], movedTo: edited()[9]![3], movedFrom: edited()[9]![4] }).toEqual({ placed: 'c0', movedTo: 'j0', movedFrom: '' });
  // For a black pawn, row 3 counts as 9 - 3 = 6, where column 2 is allowed because it is even.
  // Dropping the pawn outside the board takes it off again.
  await carry(box('black', 6), screen(2, 3));
  await carry(screen(2, 3), { x: 100, y: 300 });
  expect([play.tips.at(-1), edited()[3]![2]]).toEqual(['已撤回一颗棋子', '']);
  await play.tap('保存');
  expect(play.tips.at(-1)).toBe('保存棋局成功！');
  // The same position is refused as a copy, so the count stays at 1.
  await play.tap('保存');
  expect([play.tips.at(-1), boards().getSelfMadeCount()]).toEqual(['已制作过相同的棋局！', 1]);

  await play.tap('试一盘');
  await play.appears('vChineseChessSelfMadeUploadDialog', 5);
  await play.tap('buttonUpload');
  expect(play.tips.at(-1)).toBe('需要先挑战成功才能上传！');
  // The trial game must take no game time, so the difference below is 0.
  const time = play.game.mgrGameTimer.getCurTime();
  // The chariot on square 0 takes the king on square 4 along the empty first row. This win is what
  // unlocks the upload.
  await tapSquares(play, 0, 4);
  await play.step(3);
  expect([play.dialogs().at(-1), play.game.mgrGameTimer.getCurTime() - time]).toEqual(['vChineseChessSelfMadeUploadDialog', 0]);
  await play.tap('buttonUpload');
  await play.step(3);
  expect({ tip: play.tips.at(-1), dialogs: play.dialogs(), uploaded: boards().getSelfMadeMapInfos()[0]!.bUploaded }).toEqual({
    tip: '上传成功！',
    dialogs: ['vChineseChessSelfMadeRecordDialog'],
    uploaded: true,
  });
  expect(play.texts()).toContain('已挂出');

  // The second game starts from the same storage, and this test never asks for a save, so the
  // published state must have been stored already.
  const later = await newGame({ storage: play.machine.storage });
  await later.tap('buttonContinue1');
  await later.appears('vGameScene', 30);
  expect(later.game.mgrChineseChessSelfMade.getSelfMadeMapInfos()[0]).toMatchObject({ bUploaded: true, likeAmount: 0 });
});

it('a board that the player deletes and makes again counts once towards the prizes', () => {
  const count = boards().getSelfMadeCount();
  // Four boards are added and deleted again, but they have only two layouts, so the count rises by
  // 2. Deleting a board doesn't lower it, and repeating a layout doesn't raise it.
  for (const board of [EASY, OTHER, EASY, EASY]) {
    boards().addSelfMadeMap(gridOf(board));
    boards().tryDeleteSelfMakeMapByIdx(0);
  }
  expect(boards().getSelfMadeCount() - count).toBe(2);
});

const uidOf = (index: number): string => boards().getSelfMakeMapInfoByIdx(index)!.mapUID;

it("a second quick tap doesn't delete the next board", async () => {
  for (const map of [EASY, THIRD, OTHER]) boards().addSelfMadeMap(gridOf(map));
  await play.open('vChineseChessSelfMadeRecordDialog');
  await play.live({ seconds: 1 });
  // Keeps the place of the button and not the button itself, since the next board moves up to the
  // same point after a deletion. The tap that follows at once must do nothing, and after a second
  // of waiting the same tap deletes again.
  const { at } = play.inReach().find(({ name }) => name.endsWith('buttonDelete'))!;
  await play.tap(at);
  await play.tap(at);
  expect(boards().getSelfMadeMapInfos()).toHaveLength(2);
  await play.live({ seconds: 1 });
  await play.tap(at);
  expect(boards().getSelfMadeMapInfos()).toHaveLength(1);
});

it("a board that was changed while it was being published isn't marked as published", async () => {
  boards().addSelfMadeMap(gridOf(EASY));
  // The first call still waits for the host when the second comes, so the second is refused. The
  // answer then belongs to a layout that has been replaced, and the board has to be published
  // again.
  boards().uploadMap(uidOf(0));
  boards().uploadMap(uidOf(0));
  expect(play.tips.at(-1)).toBe('有正在上传的棋局，请稍后');
  boards().addModifySelfMadeMap(uidOf(0), gridOf(OTHER));
  await play.step(3);
  expect(boards().getSelfMadeMapInfos()[0]).toMatchObject({ bUploaded: false, map: gridOf(OTHER) });
  boards().uploadMap(uidOf(0));
  await play.step(3);
  expect(boards().getSelfMadeMapInfos()[0]!.bUploaded).toBe(true);
});

it('a board is published under an id that no other player or earlier life can have', async () => {
  const { mgrSdk } = play.game;
  const { uuid } = mgrSdk;
  // The board is made while the player's id is '0' and published once the real one is back. The
  // published id must start with the real one.
  mgrSdk.uuid = '0';
  boards().addSelfMadeMap(gridOf(EASY));
  mgrSdk.uuid = uuid;
  boards().uploadMap(uidOf(0));
  await play.step(3);
  const published = uidOf(0);
  expect([published.startsWith(`${uuid}_`), boards().getSelfMadeMapInfos()[0]!.bUploaded]).toEqual([true, true]);
  // The record is empty again, as in a new life.
  play.game.mgrGameTimer.setData('mgrChineseChessSelfMade', {});
  boards().loadRecord();
  await play.step(2);
  boards().addSelfMadeMap(gridOf(OTHER));
  // The new board has place 0 in its list too, so an id built from the place alone would collide
  // with the published one.
  expect(uidOf(0)).not.toBe(published);
});

// In the first case the host refuses. In the second, `getUserNumInRank` does nothing, so no answer
// ever comes from it.
it.each([
  ['says no', () => ({})],
  ['says nothing', () => ({ getUserNumInRank: () => {} })],
])('a board can be published later if the host %s', async (_what, silence) => {
  const { mgrSdk } = play.game;
  const usual = { getUserNumInRank: mgrSdk.getUserNumInRank };
  boards().addSelfMadeMap(gridOf(EASY));
  play.machine.agree = () => false;
  Object.assign(mgrSdk, silence());
  boards().uploadMap(uidOf(0));
  // Long enough for the upload to give up without an answer. Afterwards no upload may still count
  // as running, or the next try would be refused.
  await play.step(16);
  expect([play.tips.at(-1), boards().getSelfMadeMapInfos()[0]!.bUploaded]).toEqual(['请检查网络或稍后再试', false]);
  play.machine.agree = (_, usually) => usually;
  Object.assign(mgrSdk, usual);
  boards().uploadMap(uidOf(0));
  await play.step(3);
  expect(boards().getSelfMadeMapInfos()[0]!.bUploaded).toBe(true);
});

it('forty boards of other players are listed; the player can like each once, and beaten boards are marked', async () => {
  await play.open('vChineseChessSelfMadeRankDialog');
  await play.tap('热门');
  await play.until('the boards have come', () => play.shows('vChineseChessSelfMadeRankItem'), 5);
  await play.step(0.5);
  const { boards: list } = play.view('vChineseChessSelfMadeRankDialog') as unknown as { boards: { datas: BoardEntry[] } };
  expect(list.datas.length).toBe(40);
  // Asking for other boards right after a list has come is refused for a while.
  await play.tap('换一批');
  expect(play.tips.at(-1)).toBe('冷却中...');

  await play.tap('vChineseChessSelfMadeRankItem');
  await play.appears('vChineseChessSelfMadeChallengeDialog', 5);
  const game = play.view('vChineseChessSelfMadeChallengeDialog');
  // The entry is taken from the context of the open game, so that the numbers before and after
  // belong to the very board that is played.
  const entry = (game.context as unknown as { rankUserItem: BoardEntry }).rankUserItem;
  const before = boards().analyAndGetMapInfo(entry);
  await play.tap('喜欢');
  await play.tap('喜欢');
  // Ends the game through its private `finish`, because the test doesn't know how to win the board
  // that happens to be first in the list.
  Reflect.apply(Reflect.get(game, 'finish') as () => void, game, [true]);
  await play.step(3);
  expect({ dialogs: play.dialogs(), won: boards().isWinedMap(entry), challengeCount: boards().getChallengeCount() }).toEqual({
    dialogs: ['vChineseChessSelfMadeRankDialog'],
    won: true,
    challengeCount: 1,
  });
  expect(boards().analyAndGetMapInfo(entry)).toMatchObject({ likeAmount: before.likeAmount + 1, challengeCount: before.challengeCount + 1 });
  expect(await play.faults()).toEqual([]);
});

it('each prize for making boards is given once', async () => {
  await play.open('vChineseChessSelfMadeRecordRewardDialog');
  // The three calls tap the same point, so one prize answers in turn that it isn't reached, is
  // given, and has been taken.
  const take = async () => {
    await play.step(0.7);
    await play.tap({ x: 195, y: 336 });
  };
  await take();
  expect(play.tips.at(-1)).toBe('尚未达成');
  // A new board, which counts.
  boards().addSelfMadeMap(gridOf(THIRD));
  await take();
  // Opening the dialog anew shows that the prize is remembered outside the dialog. The 2 chessmen
  // of the single payment must not become 4.
  play.closeAll();
  await play.open('vChineseChessSelfMadeRecordRewardDialog');
  await take();
  expect([play.tips.at(-1), play.game.mgrBag.getItemAmount(117_020_001)]).toEqual(['已领取', 2]);
});

it("a board that isn't saved is closed only after a question", async () => {
  const close = async () => {
    await play.tap('vChineseChessSelfMadeDialog/buttonClose');
    await play.step(1);
    return play.dialogs();
  };
  await play.open('vChineseChessSelfMadeDialog', {});
  // An untouched board has nothing to lose and closes at once. One placed chariot is enough to
  // bring the question, and 接着摆 leads back to the editor with the chariot still in its corner.
  expect(await close()).toEqual([]);
  await play.open('vChineseChessSelfMadeDialog', {});
  await carry(box('red', 4), screen(0, 0));
  expect(await close()).toEqual(['vChineseChessSelfMadeDialog', 'vPromptDialog']);
  await play.tap('vPromptDialog/接着摆');
  expect(edited()[0]![0]).toBe('c0');
  // Two kings and a chariot are the three pieces that saving needs. Once they are saved, closing
  // asks nothing.
  await play.tap('vChineseChessSelfMadeDialog/buttonSave');
  expect(await close()).toEqual([]);
});
