/*
 * Follows the chess club through its manager: three daily opponents with one prize, and a ladder
 * of stages that the first prize unlocks. Many wins are reported straight to the manager and
 * `nextDay` moves the clock, while dialogs are opened where taps, tips or a whole game matter. The
 * opponents, the ladder and the story's tasks depend on each other, so the order of prize, task
 * and new day decides what a step finds. The last tests close the page in the middle of a game,
 * hold the story back and damage the record.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { closePage, reopen } from '../../../test/closedPage';
import { addTargets, type Board, KING } from './ChessCommon';
import type { ChessPlay } from './ChessPlay';
import { STAGE_TARGET_COUNTS } from './mgrChinessChessChallenge';
import { winChess } from './playChess';

let play: Play;
const club = () => play.game.mgrChinessChessChallenge;
const CHESSMAN = 117_020_001;
const pieces = () => play.game.mgrBag.getItemAmount(CHESSMAN);
/**
 * Beaten opponents stay in this list until the next refresh, so `beatAll` may report a win over
 * one of them a second time.
 */
const waiting = () => Object.keys(club().getAllDailyNpc()).map(Number);
const beatAll = () => {
  for (const npcId of waiting()) club().challengeSuccess(npcId);
};
/**
 * 36,000 seconds are 10:00, the hour at which the tests start. Only the daily opponents are
 * refreshed here; a test that needs the next stage of the ladder calls `tryRefreshStageInfor`
 * itself.
 */
const nextDay = () => {
  play.game.mgrGameTimer.setDayAndTime(play.game.mgrGameTimer.getCurDayIndex() + 1, 36_000);
  club().tryRefreshDailyChallenge();
};
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 20, hour: 10, gold: 0 });
});

it('the club is open to every visitor, and has no ladder for the player before a first prize', async () => {
  // An hour at which no neighbour comes with an invitation.
  play.game.mgrGameTimer.setDayAndTime(20, 19 * 3600);
  const { x, y } = play.game.mgrGame.getNpcPos('BuildingQishe');
  play.game.mgrGame.setRolePos({ x, y: y - 60 });
  play.game.mgrDirector.enterScene('vGameScene');
  await play.settle();
  await play.step(2);
  await play.tap('进去');
  await play.appears('vStoryDialog/今日挑战', 10);
  expect([play.shows('vStoryDialog/自制残局'), play.shows('vStoryDialog/擂台')]).toEqual([true, false]);
  await play.tap('vStoryDialog/今日挑战');
  await play.appears('vChineseChessChallebgeDailyDialog', 10);
});

it('three opponents wait each day, and beating them all is paid once', async () => {
  await play.open('vChineseChessChallebgeDailyDialog');
  const first = waiting();
  expect(new Set(first).size).toBe(3);
  await play.tap('挑战');
  await play.appears('vChineseChessFightDialog', 10);
  // The clock must not move while the dialog of the game is open, so thinking costs the player no
  // part of the day.
  const satDown = play.game.mgrGameTimer.getCurTime();
  await play.step(5);
  expect(play.game.mgrGameTimer.getCurTime()).toBe(satDown);
  await winChess(play, 'vChineseChessFightDialog');
  // A win counts at once, even if the dialog is closed before the win is shown.
  expect(club().getLeftToWin()).toBe(2);
  await play.step(3);
  expect({ dialogs: play.dialogs(), gold: play.gold, canObtain: play.shows('vChineseChessChallebgeDailyDialog/buttonObtain') }).toEqual({
    dialogs: ['vChineseChessChallebgeDailyDialog'],
    gold: 0,
    canObtain: false,
  });
  // Reports all three, the beaten one included. The prize for the day is 60 gold and 2 chessmen,
  // and a second request for it changes nothing.
  beatAll();
  play.closeAll();
  await play.open('vChineseChessChallebgeDailyDialog');
  expect(waiting()).toEqual(first);
  await play.tap('领奖');
  expect({ gold: play.gold, pieces: pieces(), canTakeReward: club().canObtainDailyReward() }).toEqual({ gold: 60, pieces: 2, canTakeReward: false });
  club().tryObtainDailyReward();
  expect(play.gold).toBe(60);
  expect(await play.faults()).toEqual([]);
});

it("a lost game can be played again the same day, and a prize that wasn't taken comes in the morning", async () => {
  await play.open('vChineseChessChallebgeDailyDialog');
  const [npcId] = waiting();
  await play.tap('挑战');
  await play.appears('vChineseChessFightDialog', 10);
  await play.tap('认输');
  await play.tap('vPromptDialog/认输');
  await play.step(3);
  // Giving up leaves the opponent open and all three still to win, whereas a win closes him for
  // the day.
  expect([club().isCanChallengeNpc(npcId!), club().getLeftToWin()]).toEqual([true, 3]);
  beatAll();
  expect(club().isCanChallengeNpc(npcId!)).toBe(false);
  // The prize is due but not taken when the day ends. The refresh pays its 60 gold by itself and
  // sets up three new opponents, so nothing is left waiting.
  nextDay();
  expect({ gold: play.gold, leftToWin: club().getLeftToWin(), hasReward: club().hasDailyReward() }).toEqual({
    gold: 60,
    leftToWin: 3,
    hasReward: false,
  });
});

it("the player can't exchange the opponents for a video while a prize waits", async () => {
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET, 1, '');
  await play.open('vChineseChessChallebgeDailyDialog');
  // While the prize waits, the exchange is refused before the ticket is spent. The new day pays
  // the prize out, and then the same ticket buys three other opponents.
  beatAll();
  await play.tap('换一批对手');
  expect([play.tips.at(-1), play.game.mgrBag.getItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET)]).toEqual(['先把奖领了，再换人!', 1]);
  play.closeAll();
  nextDay();
  await play.open('vChineseChessChallebgeDailyDialog');
  const before = waiting();
  await play.tap('换一批对手');
  await play.tap('用券');
  expect([waiting().length, waiting().join() === before.join()]).toEqual([3, false]);
});

it('the first prize puts the player on the ladder, which opens at most one stage a day', async () => {
  const { mgrPlot, mgrTask } = play.game;
  expect(mgrPlot.isTaskObtain(59020)).toBe(false);
  club().tryRefreshDailyChallenge();
  beatAll();
  club().tryObtainDailyReward();
  expect(mgrPlot.isTaskObtain(59020)).toBe(true);

  // The id of the base task rises by 10 with each task: 59020 uses 617,020,110 and 59022 uses
  // 617,020,130.
  const finish = (taskId: number) => {
    mgrTask.finishBaseTask(617_020_110 + 10 * (taskId - 59020));
    mgrPlot.obtainTaskReward(taskId);
  };
  finish(59020);
  for (const [stage, targets] of STAGE_TARGET_COUNTS.entries()) {
    club().tryRefreshStageInfor();
    expect([club().getStage(), club().getStageNpcs().length]).toEqual([stage, targets]);
    // The field shrinks from stage to stage: 16, 8, 4 and at last 1.
    expect(club().getPool()).toHaveLength([16, 8, 4, 1][stage]!);
    // An opponent who has won may be asked again the next day.
    club().getCurChallangeNpcInfor(club().getStageNpcs()[0]!).bChallenge = true;
    club().curStageChallengeOver(Number(club().getStageNpcs()[0]), false);
    nextDay();
    expect(club().getCurChallangeNpcInfor(club().getStageNpcs()[0]!).bChallenge).toBe(false);
    // Half of the opponents, rounded up, are enough for a stage. With the 4 of the first stage,
    // success is still false before the second win and true after it.
    for (const npcId of club()
      .getStageNpcs()
      .slice(0, Math.ceil(targets / 2))) {
      expect(club().isCurStageSuccess()).toBe(false);
      club().curStageChallengeOver(Number(npcId), true);
    }
    expect(club().isCurStageSuccess()).toBe(true);
    // Refreshing the ladder again and again doesn't change its stage before the next day.
    for (let looks = 0; looks < 12; looks++) club().tryRefreshStageInfor();
    expect(club().getStage()).toBe(stage);
    // Two tasks of the story lie between one stage and the next. For stage 1, the reward of 59023
    // is taken after the win, and then 59024 is finished.
    mgrPlot.obtainTaskReward(59021 + 2 * stage);
    if (stage < 3) finish(59022 + 2 * stage);
    nextDay();
    // Stage 3 is the last, so there is no next one to check.
    if (stage === 3) continue;
    club().tryRefreshStageInfor();
    expect(club().getStage()).toBe(stage + 1);
  }
  expect([club().isChampion(), mgrPlot.getTaskState(59027)]).toEqual([true, 4]);
  await play.open('vChineseChessChallengeStageDialog');
  const { pool } = play.view('vChineseChessChallengeStageDialog') as unknown as { pool: { datas: number[] } };
  // Negative ids are left out of the comparison. After the last stage the one id that remains is
  // 0.
  expect(pool.datas.filter((npcId) => npcId >= 0)).toEqual([0]);
});

it('a game on the ladder goes on after the page was closed, and still counts as the game of that day', async () => {
  club().tryRefreshStageInfor();
  const npcId = Number(club().getStageNpcs()[0]);
  club().tryBeginCurStageChallenge(npcId, () => {});
  await play.appears('vChineseChessFightDialog/buttonGiveUp', 20);
  // Both helpers look the dialog up through `play` at each call, because the page is closed and
  // `play` is replaced further down.
  const board = () => Reflect.get(play.view('vChineseChessFightDialog'), 'board') as ChessPlay;
  const map = () => Reflect.get(board(), 'map') as Board;
  // Collects moves of pieces above `KING` to empty squares, so that the chosen move takes nothing
  // and can't end the game by taking a king.
  const moves = [...map().entries()].flatMap(([from, piece]) => {
    const targets: number[] = [];
    if (piece > KING) addTargets(map(), from, targets);
    return targets.filter((to) => map()[to] === 0).map((to) => ({ from, to }));
  });
  // `playerMoves` is called directly, with the board as `this`, to move without taps. The page is
  // closed only after black's answer, so that no move is under way in the position that is
  // compared.
  Reflect.get(board(), 'playerMoves').call(board(), moves[0]);
  await play.until('black has answered', () => board().moves.length === 2 && !board().bThinks, 20);
  const left = [...map()];
  play = await reopen(closePage(play));
  await play.appears('vChineseChessFightDialog/buttonGiveUp', 20);
  // `bChallenge` must still be true, or closing the page would give the player a second game on
  // the same day.
  expect([[...map()], club().getCurChallangeNpcInfor(npcId).bChallenge]).toEqual([left, true]);
});

it("the next stage doesn't open before its step of the story", () => {
  club().tryRefreshStageInfor();
  // The wins and the new day are both there, but no step of the story has been taken, and that
  // alone keeps the ladder at stage 0.
  for (const npcId of club().getStageNpcs()) club().curStageChallengeOver(Number(npcId), true);
  nextDay();
  club().tryRefreshStageInfor();
  expect(club().getStage()).toBe(0);
});

it('a damaged record keeps those opponents that can be read', async () => {
  club().tryRefreshDailyChallenge();
  // Opponent 49 is kept although his map id is 9999, while the entry of 12345 and the text under
  // 82 are dropped. `lastRefreshTime` is the current time, so that no daily refresh replaces what
  // was read.
  play.game.mgrGameTimer.setData('mgrChinessChessChallenge', {
    dailyNpcInfor: { 49: { mapId: 9999, bBeaten: false }, 12345: { mapId: 1, bBeaten: false }, 82: 'tea' },
    allChallengeNpcInfor: 'nobody',
    lastRefreshTime: play.game.mgrGameTimer.getCurTime(),
  });
  club().loadRecord();
  club().loadDefault();
  await play.open('vChineseChessChallebgeDailyDialog');
  expect(waiting()).toEqual([49]);
  await play.open('vChineseChessChallengeStageDialog');
  // The ladder's part of the record is a text instead of entries, and the first stage must still
  // come up with its 4 opponents.
  expect(club().getStageNpcs().length).toBe(4);
});
