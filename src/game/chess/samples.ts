/*
 * Supplies sample data with which the chess views and scenes can be shown without playing first.
 * Views get a context, cells get the arguments for filling them, fills change the game's state,
 * and scenes first prepare the town and then open a dialog. The helpers change the managers of the
 * running game, so their calls must come before the dialog that reads the result.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { type BoardEntry, SCORE_SCALE } from './boardEntry';
import { gridOf } from './grid';
import { PLAYER } from './mgrChessCommunicationPart';

/**
 * Returns a function, so nothing is prepared until the scene is asked for. The town must be ready
 * before `prepare` changes the game or opens a dialog.
 */
const inTown = (prepare: () => void) => async (): Promise<void> => {
  await prepareScene('town');
  prepare();
};
/** Opens today's opponents in the club. `wins`: how many of them the player has beaten. */
function clubAfter(wins: number): void {
  const { mgrChinessChessChallenge: club } = game;
  club.tryRefreshDailyChallenge();
  // The ids are object keys and thus text, while challengeSuccess gets a number. The list is cut
  // before the first win is entered, so these calls don't change which opponents are visited.
  for (const npcId of Object.keys(club.getAllDailyNpc()).slice(0, wins)) club.challengeSuccess(Number(npcId));
  game.mgrDirector.openDialog('vChineseChessChallebgeDailyDialog');
}
/** Opens the ladder, with one game lost and `wins` games won. */
function ladder(wins: number): void {
  const { mgrChinessChessChallenge: club } = game;
  club.tryRefreshStageInfor();
  const [lost, ...others] = club.getStageNpcs();
  // The first opponent is only marked as challenged; the wins below go through
  // curStageChallengeOver instead.
  club.getCurChallangeNpcInfor(lost!).bChallenge = true;
  for (const npcId of others.slice(0, wins)) club.curStageChallengeOver(Number(npcId), true);
  // Two wins lead to six more refreshes, after the results have been entered and before the dialog
  // opens.
  for (let games = 0; games < 3 * wins; games++) club.tryRefreshStageInfor();
  game.mgrDirector.openDialog('vChineseChessChallengeStageDialog');
}

/**
 * Ten rows of nine squares, from black's edge to red's. The first board becomes the player's
 * published one, and the second also serves as the neighbour's.
 */
const made = [
  '...SJ..../........./.......m./..m....../c......../........./..p....../......p../........c/....j....',
  '..X.J..../....S..../........./.P......./........./......z../.c......./....x..../........./....j....',
];
/** Makes two boards for the player, one of them published and liked. */
function makeBoards(): void {
  const { mgrChineseChessSelfMade: boards } = game;
  // Several samples call this, and without the check each call would add the two boards again.
  if (boards.getSelfMadeMapInfos().length > 0) return;
  for (const board of made) boards.addSelfMadeMap(gridOf(board));
  Object.assign(boards.getSelfMakeMapInfoByIdx(0)!, { bUploaded: true, likeAmount: 12, challengeCount: 41 });
}
/**
 * The score holds two numbers in one, 1012 in units of SCORE_SCALE and 41 below that, and is kept
 * as text. A new entry is made for each call, so samples don't share one object.
 */
const neighbours = (): BoardEntry => ({
  uid: 'town_4_1_1',
  score: String(1012 * SCORE_SCALE + 41),
  startScore: String(1000 * SCORE_SCALE),
  map: JSON.stringify(gridOf(made[1]!)),
  roleUid: 'town_4_1',
});

export default {
  views: {
    vChineseChessSelfMadeDialog: () => {
      makeBoards();
      return { mapInfo: game.mgrChineseChessSelfMade.getSelfMakeMapInfoByIdx(0) };
    },
    vChineseChessSelfMadeUploadDialog: () => {
      makeBoards();
      return { mapInfo: game.mgrChineseChessSelfMade.getSelfMakeMapInfoByIdx(1) };
    },
    vChineseChessSelfMadeRewardItem: () => ({ rewardId: 1 }),
    vChineseChessSelfMadeRecordRewardItem: () => ({ rewardId: 1 }),
    vChineseChessSelfMadeChallengeDialog: () => ({ rankUserItem: neighbours() }),
    vChineseChessDialog: () => ({ pos: 1 }),
    vChineseChessFightDialog: () => ({ npcId: 82, mapName: 'initMap45' }),
    vChineseSettlementDialog: () => ({ reward: 145, winCount: 4, loseCount: 1 }),
  },
  cells: {
    // The values follow the parameters of fillData: item 2, sixty of it, and not taken yet.
    vChineseChessChallangeRewardItem: () => [2, 60, true],
    vChineseChessChallengeHeadIcon: () => [82],
    vChineseChessSelfMadePreview: () => [gridOf(made[0]!)],
    vChineseChessSelfMadeRankItem: () => [neighbours()],
  },
  fills: {
    vChineseChessSelfMadeRecordDialog: makeBoards,
    // Seats both players at table 1, the table that the context of this dialog names with `pos`.
    vChineseChessDialog: () => Object.assign(game.mgrChessCommunicationPart.getTableState(1), { player1: PLAYER, player2: 4 }),
  },
  scenes: {
    chessClubOne: inTown(() => clubAfter(1)),
    chessClubWon: inTown(() => clubAfter(3)),
    chessLadder: inTown(() => ladder(1)),
    chessLadderDone: inTown(() => ladder(2)),
    chessMemory: inTown(() => game.mgrDirector.openDialog('vChineseChessFightDialog', { npcId: 1, mapName: 'initMap3', player2: 4 })),
  },
} satisfies Samples;
