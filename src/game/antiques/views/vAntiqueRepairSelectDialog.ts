/*
 * Runs the repair shop around one piece of state, `curUid`, the antique now chosen. `fillData`
 * rebuilds the list and normally selects its first entry; `select` stores the uid, then redraws
 * the cells and the details. `repair` spends one of the day's tries and opens the repair dialog,
 * whose callbacks either refresh the details or rebuild the list without the broken thing. A
 * finished video resets the day's count and goes straight on to `repair`.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { watchPurse } from '@/kit/purse';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { percentOf, showProgress } from '../repairs';
import { seenOn } from '../seen';
import type prefab from './vAntiqueRepairSelectDialog.prefab';
import type { vAntiqueRepairSelectItem } from './vAntiqueRepairSelectItem';

const VIDEO = AD_EVENT_DB_ID.kvideo_antique_repair_count;
/**
 * Has to differ from every real uid, as `select` ignores a uid equal to `curUid`.
 */
const NONE = -1;

/** Lists the antiques that can be repaired, and shows the chosen one. */
export class vAntiqueRepairSelectDialog extends dialog<typeof prefab>() {
  private curUid = NONE;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeList.setCells('vAntiqueRepairSelectItem', (cell: vAntiqueRepairSelectItem, uuid: number) => {
      cell.context.fOnClick = (chosen) => this.select(chosen);
      // Reads `curUid` at the time the cell is filled, so a new choice is marked only after the
      // cells are refreshed.
      cell.fillData(uuid, this.curUid);
    });
    CustomTween.scaleForever(this.nodeTitle, 1, 0.03);
    watchPurse(this.labelMoney);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId !== VIDEO) return;
        game.mgrTip.showMsgTip('已补充修复次数');
        game.mgrAntique.resetTodayRepairCount();
        // Comes after the reset, so that the label and buttons show the new count; the repair then
        // starts without a second tap.
        this.showDetail();
        this.repair();
      },
    });
    this.fillData();
  }

  /** `bBroke`: the chosen thing was destroyed. Then none is chosen until the player taps the next one. */
  private fillData(bBroke = false): void {
    const uuids = game.mgrAntique.getAllRepairUid();
    this.nodeList.setDatas(uuids);
    // Cleared before `select`, which would otherwise return early if the first entry was already
    // the chosen one, leaving the details hidden.
    this.curUid = NONE;
    this.showChosen(!bBroke && uuids.length > 0);
    if (uuids.length > 0 && bBroke) this.keeper.say('碎得很……还修的话，点一件给我。', 'sad');
    else if (uuids.length > 0) this.select(uuids[0]!);
    else game.mgrTip.alertPrompt('提示', '当前没有可修复的古董，请鉴定更多古董后再来', '确定', () => this.closeDialog());
  }
  private showChosen(bChosen: boolean): void {
    this.nodeDetail.active = this.thing.node.active = this.nodeFlip.active = bChosen;
  }
  private select(uuid: number): void {
    if (uuid === this.curUid) return;
    this.curUid = uuid;
    this.showChosen(true);
    // `curUid` is already set here, so the redraw moves the mark from the old cell to the new one.
    this.nodeList.refreshActiveCells();
    this.showDetail();
  }
  private showDetail(): void {
    const { mgrAd, mgrAntique, mgrSdk } = game;
    const { treasureItemId = 0, price = 0 } = mgrAntique.getTreasure(this.curUid)?.param ?? {};
    const row = cfg.get_antique_item_db(treasureItemId);
    // Without a row the details keep what they showed before.
    if (!row) return;
    this.thing.show(row.icon, seenOn(row.id, mgrAntique.getMarks(this.curUid)), row.backIcon);
    this.labelName.string = cfg.get_treasure_identification_item_db(row.id)?.name ?? '';
    this.labelPrice.string = formatNumToStr(price);
    showProgress(this, this.curUid);
    const bOver = percentOf(this.curUid) >= 100;
    this.nodeOver.active = bOver;
    this.nodeRepair.active = !bOver;
    const [used, allowed] = mgrAntique.getTodayRepairCount();
    this.labelToday.string = `今日剩余次数:${allowed - used}次`;
    // With 2 of 2 tries used and a video ready, the video button replaces the repair button. With
    // no video ready the repair button stays, and a tap on it gets the keeper's refusal in
    // `repair`.
    const bVideo = !bOver && used >= allowed && mgrAd.preCheckAdNoCd(VIDEO);
    if (bVideo) mgrSdk.statisVideoPointEvent(VIDEO, 1);
    this.buttonAd.node.active = bVideo;
    this.buttonRepair.node.active = !bVideo;
  }

  private repair(): void {
    const { mgrAntique, mgrDirector } = game;
    if (!mgrAntique.canTodayRepair()) {
      this.keeper.say('今天这双手，修不动……', 'tired');
      return;
    }
    if (!mgrAntique.canRepair(this.curUid, true)) return;
    // The try is spent after both checks, so a refusal costs nothing, but before the dialog opens,
    // so it is gone whether the repair succeeds or fails.
    mgrAntique.useTodayRepairCount();
    this.showDetail();
    mgrDirector.openDialog('vAntiqueRepairDialog', {
      uid: this.curUid,
      fOnSuc: () => {
        this.showDetail();
        this.nodeList.refreshActiveCells();
      },
      // The antique is gone, so the list is read anew and nothing is preselected.
      fOnFail: () => this.fillData(true),
    });
  }

  onTouchButtonRepair(): void {
    this.repair();
  }
  onTouchButtonAd(): void {
    // Only starts the video; the repair follows in the listener for its success.
    game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  onTouchButtonFlip(): void {
    this.thing.flip();
  }
}
