/*
 * Runs the notice board: it asks mgrForecast for the posters and shows the list, the result or the
 * empty page when the answer arrives. Votes are started in the cells or in vVoteDialog and end in
 * the messages sent by told, which make this dialog update its counts, ask for the board again and
 * redraw the progress. A free vote takes a detour: the cell starts a video, and this dialog casts
 * the vote once the video has been seen.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { hex } from '@/kit/style';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { dialog } from '@/zvframework/view/view';
import type { BoardEntry } from '../mgrForecast';
import { INK, vote } from '../told';
import type prefab from './vNextForecastDialog.prefab';
import type { vNextForecastRewardItem } from './vNextForecastRewardItem';
import type { vVoteInfoItem } from './vVoteInfoItem';

/**
 * vVoteInfoItem starts the video under the same id. The two must match, or the free vote isn't
 * cast.
 */
const VIDEO = AD_EVENT_DB_ID.kvideo_free_vote_forecast;

/** The notice board with ten posters, on which the player votes. */
export class vNextForecastDialog extends dialog<typeof prefab>() {
  private itemInfoArrToList: BoardEntry[] = [];
  /**
   * True until the first vote. It decides whether an answer fills the list anew or only refills
   * its cells.
   */
  private bNeedRefresh = true;
  /**
   * The uid that cells compare with their own to highlight a poster.
   */
  private maxVoteId = '';

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrForecast } = game;
    // The turn needs a row in the table of turns, because its dates are read below without a
    // check. A missing row of rewards only leaves the list of rewards empty.
    const turn = mgrForecast.caclCurTurnBatch();
    this.nodeRewardList
      .setCells('vNextForecastRewardItem', (item: vNextForecastRewardItem, index: number) => item.fillData(index, (taken) => this.take(taken)))
      .setDatas(mgrForecast.getCurentBatchVotedRewardInForecastRewardDb(turn)?.rewards.map((_, index) => index) ?? []);
    // The callback reads maxVoteId at each fill, so refilled cells get the current value.
    this.nodeVoteList.setCells('vVoteInfoItem', (item: vVoteInfoItem, entry: BoardEntry) => item.fillData(entry, this.maxVoteId));
    const { startTime, voteEndTime } = mgrForecast.getRankBatchInNextTurnDb(turn)!;
    // Only month and day are shown: [2026, 11, 1] gives 11.1.
    this.labelNextTime.string = `投票时间：${startTime[1]}.${startTime[2]} - ${voteEndTime[1]}.${voteEndTime[2]}`;
    MsgHandler.registerListeners(this, {
      MSG_OPEN_FORECAST_DIALOG: (answer?: { itemInfoArrToList: BoardEntry[]; bCurrentTurnState: boolean }) => this.onBoard(answer),
      MSG_REFRESH_RANK_ITEM_LIST: () => {
        // From now on answers keep the entries already in the list, so the posters don't change
        // places after a vote.
        this.bNeedRefresh = false;
        this.showCounts();
        mgrForecast.sendMsgToGetRankInfo();
      },
      MSG_CHANGE_ALL_VOTE_CNT: () => {
        this.showCounts();
        this.nodeVoteList.refreshActiveCells();
      },
      MSG_CHANGE_REWARD_PROGRESS: () => this.showProgress(),
      MSG_AD_EVENT_SUCCESSD: ({ adEventId, userData }: VideoSeen<{ uid?: string }>) => {
        // Videos watched for tickets send this message too. Only the video for a free vote, with
        // the uid of its poster, may count here.
        if (adEventId !== VIDEO || !userData?.uid) return;
        // Marked before the vote, because a vote sends the refresh messages, and the refilled
        // cells then ask whether a video vote is still possible.
        mgrForecast.markVoteLookAd();
        vote(userData.uid, true);
        game.mgrTip.showMsgTip('投票成功');
      },
    });
    // Asked only after the listeners are registered, so that even an immediate answer reaches
    // onBoard.
    mgrForecast.sendMsgToGetRankInfo();
    this.showCounts();
    this.showProgress();
  }
  /** Opening the board counts as today's visit, which is one of the tasks. */
  override update(): void {
    // While the list of today's tasks is empty, the visit isn't reported; a later update tries
    // again.
    if (this.isResourceLoaded() && game.mgrForecast.getTodayTaskIds().length > 0) game.mgrTask.commitData('MSG_DAILY_LOG', 1);
  }

  private showCounts(): void {
    const { mgrForecast, mgrTask, mgrTip } = game;
    this.labelCurrentVoteCnt.string = String(mgrForecast.getAllVoteCnt());
    this.labelBeenVoteAmount.string = String(mgrForecast.getReportVoteCnt());
    // Counts tasks that are finished but not yet taken. With three tasks, two finished and one of
    // these taken, the badge shows 1. The index is the place in today's list, which
    // isTaskVoteTaken expects.
    const waiting = mgrForecast.getTodayTaskIds().filter((id, index) => mgrTask.isBaseTaskFinised(id) && !mgrForecast.isTaskVoteTaken(index));
    mgrTip.setCountBadgeValue(this.buttonGetVote.node, waiting.length);
  }
  private showProgress(): void {
    const { mgrForecast } = game;
    // Without a row of rewards the divisor is 1, so that the bar still gets a number.
    const most = mgrForecast.getCurentBatchVotedRewardInForecastRewardDb(mgrForecast.caclCurTurnBatch())?.maxVote ?? 1;
    // With a maxVote of 20, 7 votes fill 0.35 of the bar, and 25 votes are capped at 1.
    this.progressBarReward.progress = Math.min(1, mgrForecast.getReportVoteCnt() / most);
    this.nodeRewardList.refreshActiveCells();
  }
  /**
   * Called by a reward's cell when tapped. The cells are redrawn only if mgrForecast gave the
   * reward.
   */
  private take(index: number): void {
    if (game.mgrForecast.obtainVoteReward(index)) this.nodeRewardList.refreshActiveCells();
  }

  private onBoard(answer?: { itemInfoArrToList: BoardEntry[]; bCurrentTurnState: boolean }): void {
    // A failed request leaves the page as it was.
    if (!answer) {
      console.log('尝试打开下期预测界面失败');
      return;
    }
    this.itemInfoArrToList = answer.itemInfoArrToList;
    // Set before the list is filled below, because the cells use it during the fill.
    this.maxVoteId = game.mgrForecast.getMaxPlayerVoteId();
    const bEmpty = this.itemInfoArrToList.length === 0;
    // Exactly one of the three pages shows: the empty page if there are no entries, otherwise the
    // list during the vote or the result after it.
    this.nodeEmpty.active = bEmpty;
    this.nodeVote.active = answer.bCurrentTurnState && !bEmpty;
    this.nodeResult.active = !answer.bCurrentTurnState && !bEmpty;
    if (!answer.bCurrentTurnState) this.showResult();
    else if (this.bNeedRefresh) this.nodeVoteList.setDatas(this.itemInfoArrToList);
    else this.nodeVoteList.refreshActiveCells();
  }
  private showResult(): void {
    const [first, ...others] = this.itemInfoArrToList;
    if (!first) return;
    // Scores are strings, so they are compared as numbers; as text, "9" would beat "10". In a tie
    // the earlier entry stays: of 5, 8 and 8 the second wins.
    const best = others.reduce((leader, one) => (Number(one.score) > Number(leader.score) ? one : leader), first);
    // An entry must belong to a known poster here, since there is no fallback for a missing row.
    const item = game.mgrForecast.getItemInfoInNextForecastDb(game.mgrForecast.getItemId(best))!;
    this.labelName.string = item.name;
    this.labelName.node.color = hex(item.bLove ? INK.love : INK.work);
    this.labelDesc.string = item.describe;
    this.labelGetVote.string = `获得票数：${best.score}`;
    this.nodeResultLove.active = item.bLove;
    this.nodeResultWork.active = !item.bLove;
  }

  onTouchButtonFill(): void {
    // The answer arrives in onBoard, as it does after opening.
    game.mgrForecast.sendMsgToGetRankInfo();
  }
  onTouchButtonGetVote(): void {
    game.mgrDirector.openDialog('vGetVoteDialog');
  }
  onTouchButtonResult(): void {
    game.mgrDirector.openDialog('vNextForecastResultDialog');
  }
  onTouchButtonDesAct(): void {
    game.mgrDirector.openDialog('vDesForecastActivityDialog');
  }
}
