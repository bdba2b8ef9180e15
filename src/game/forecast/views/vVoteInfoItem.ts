/*
 * Shows a poster with its votes and offers a vote by ticket or by video. The vote button asks in a
 * prompt, a tap on the text asks in vVoteDialog, and both need a ticket. The video button needs
 * none: the board casts that vote after the video.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { hex } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { BoardEntry } from '../mgrForecast';
import { INK, vote } from '../told';
import type prefab from './vVoteInfoItem.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_free_vote_forecast;

export class vVoteInfoItem extends view<typeof prefab>() {
  /**
   * Replaced at each fill; the handlers below take the uid from it.
   */
  private entry: BoardEntry = { uid: '', score: '0' };

  @requireResourceLoaded
  fillData(entry: BoardEntry, chosen: string): void {
    this.entry = entry;
    const { mgrForecast, mgrSdk } = game;
    const item = mgrForecast.getItemInfoInNextForecastDb(mgrForecast.getItemId(entry));
    if (!item) return;
    this.labelName.string = item.name;
    this.labelName.node.color = hex(item.bLove ? INK.love : INK.work);
    this.labelDesc.string = item.describe;
    this.nodeLove.active = item.bLove;
    this.nodeWork.active = !item.bLove;
    // Read by uid and not from the entry, because the list keeps its old entries after a vote.
    this.labelVoteCnt.string = String(mgrForecast.getItemScore(entry.uid));
    this.nodeChoose.active = entry.uid === chosen;
    // While a video vote is possible, its button takes the place of the one for tickets.
    const bFilm = mgrForecast.isCanVoteLookAd();
    this.buttonVote.node.active = !bFilm;
    this.buttonVoteAd.node.active = bFilm;
    if (bFilm) mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  /**
   * Also tells the player when there are none, so callers just return.
   */
  private hasTickets(): boolean {
    const bHas = game.mgrForecast.getAllVoteCnt() > 0;
    if (!bHas) game.mgrTip.showMsgTip('没票了');
    return bHas;
  }
  onTouchButtonVote(): void {
    if (!this.hasTickets()) return;
    // Kept before the prompt opens: the cell may be refilled meanwhile, and the vote must go to
    // the poster named in the question.
    const { uid } = this.entry;
    game.mgrTip.alertPrompt2('提示', `确定要投给${this.labelName.string}吗？`, '取消', '确定', null, () => vote(uid));
  }
  onTouchButtonPoster(): void {
    if (!this.hasTickets()) return;
    game.mgrDirector.openDialog('vVoteDialog', { itemInfoName: this.labelName.string, itemUid: this.entry.uid });
  }
  onTouchButtonVoteAd(): void {
    // The uid travels with the video event and comes back to the board in userData.
    game.mgrAd.triggerAdEvent(VIDEO, { uid: this.entry.uid }, true);
  }
}
