/*
 * Lists the neighbours that mgrTrust lets through, keeps one of them chosen and has a notice of
 * theirs put up after a video. chooseNpcId ties this together: choose writes it, the cells read it
 * for their frame, and the success listener passes it to doAssignRefresh. The button only starts
 * the video; the refresh waits for the message.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTrustAssignDialog.prefab';
import type { vTrustAssignItem } from './vTrustAssignItem';

const VIDEO = AD_EVENT_DB_ID.kvideo_assign_trust_agein;

/** Lets the player choose which neighbour hangs up the next notice, for a video. */
export class vTrustAssignDialog extends dialog<typeof prefab>() {
  private chooseNpcId = -1;
  private neighbours!: ReuseList<number, vTrustAssignItem>;

  override onResourceLoaded(): void {
    const { mgrTrust } = game;
    this.neighbours = this.nodeList.setCells('vTrustAssignItem', (item: vTrustAssignItem, npcId: number) => {
      item.fOnClick = (chosen) => this.choose(chosen);
      item.fillData(npcId, this.chooseNpcId);
    });
    // Only choose can show the button, so no video starts while chooseNpcId is still -1.
    this.buttonRefresh.node.active = false;
    const npcIds = Object.values(cfg.get_trust_npc_db_map())
      .map(({ id }) => id)
      .filter(mgrTrust.isCurNpcHaveCanReceiveTask);
    const first = npcIds.find((npcId) => mgrTrust.isCanAssignRefresh(npcId, false));
    if (first) this.choose(first);
    // The first choice is made by now, so the first fill already frames the right face.
    this.neighbours.setDatas(npcIds);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // Other videos send the same message, so the id has to match. Once the dialog is closing,
        // a further message does not refresh again.
        if (adEventId !== VIDEO || this.bClosing) return;
        mgrTrust.doAssignRefresh(this.chooseNpcId);
        this.closeDialog();
      },
    });
  }

  private choose(npcId: number): void {
    // A refused neighbour leaves the earlier choice, portrait and button as they were.
    if (!game.mgrTrust.isCanAssignRefresh(npcId)) return;
    this.chooseNpcId = npcId;
    this.neighbours.refreshActiveCells();
    const { name, storyHeadIcon } = cfg.get_trust_npc_db(npcId)!;
    this.spriteHeadIcon.loadSpriteFrameAdaptDouble(storyHeadIcon);
    this.labelName.string = name;
    const canWatch = game.mgrAd.preCheckAdNoCd(VIDEO);
    this.buttonRefresh.node.active = canWatch;
    if (canWatch) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  onTouchButtonRefresh(): void {
    game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
}
