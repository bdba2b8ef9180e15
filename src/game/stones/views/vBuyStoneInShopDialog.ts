/*
 * Shows the day's raw stones and lets the player choose, inspect and buy one, or swap the stock by
 * watching a video. The stock lives in `mgrGambleStones`; the dialog itself keeps just the
 * selected slot and reads the rest again in `refresh`. A tap on a cell goes through `choose`, and
 * both ways of buying end in `handOver`.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { watchPurse } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { buyStone } from '../buyStone';
import type prefab from './vBuyStoneInShopDialog.prefab';
import type { vBuyStoneInShopItem } from './vBuyStoneInShopItem';

const VIDEO = AD_EVENT_DB_ID.kvideo_gamble_buy_stone_refresh;

/** The shop for raw stones: the player looks at those of the day, and buys them. */
export class vBuyStoneInShopDialog extends dialog<typeof prefab>() {
  /**
   * Slot in the shop, not the id of a stone; -1 means that nothing is selected.
   */
  private selected = -1;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    watchPurse(this.labelMoney);
    // Must come before `fillStock`, which takes its slots from the stock as it is at that moment.
    game.mgrGambleStones.tryRefreshShop();
    this.nodeStones.setCells('vBuyStoneInShopItem', (cell: vBuyStoneInShopItem, shopIndex: number) => {
      cell.context.fOnClick = (index) => this.choose(index);
      cell.fillData(shopIndex, this.selected);
    });
    // The message is shared by all videos, so the id is compared before the stock is replaced.
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.restock(),
    });
    this.fillStock();
    this.offerVideo();
  }
  /**
   * Also runs after a restock, as the video may no longer be available then. The offer is reported
   * for statistics just when the button is shown.
   */
  private offerVideo(): void {
    this.nodeRefresh.active = game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    if (this.nodeRefresh.active) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  /**
   * The selection is dropped because the old slot now holds a different stone.
   */
  private restock(): void {
    game.mgrGambleStones.refreshRawStoneInShop();
    this.choose(-1);
    this.fillStock();
    this.offerVideo();
    this.keeper.say('后院还有一堆。一口价，都是。', 'smile');
  }
  private fillStock(): void {
    this.nodeStones.setDatas(Object.keys(game.mgrGambleStones.dailySellStonesInfor).map(Number));
    this.refresh();
  }
  /**
   * With no selection, or a stone that is already bought, the hints take the place of the buttons
   * to look and buy. The button for cutting depends on the bag alone, so it is set before the
   * early return.
   */
  private refresh(): void {
    const { mgrGambleStones } = game;
    const { stoneInfor: stone, bBuy } = this.selected < 0 ? { bBuy: false } : mgrGambleStones.getDailySellStoneInfor(this.selected);
    this.nodeStones.refreshActiveCells();
    this.nodeChosen.active = Boolean(stone) && !bBuy;
    this.nodeNothing.active = !this.nodeChosen.active;
    this.buttonCut.node.active = mgrGambleStones.getAllStones().length > 0;
    if (!stone) return;
    this.labelName.string = cfg.get_gamble_raw_stone_db(stone.stoneId)?.name ?? '';
    this.labelWeight.string = `${stone.weight.toFixed(1)}kg`;
    this.labelBuy.string = `${formatNumToStr(stone.price)}元`;
  }
  /**
   * A bought stone can still be selected; it gets a remark from the keeper but no buttons.
   */
  private choose(index: number): void {
    this.selected = index;
    this.refresh();
    if (index < 0) return;
    const { stoneInfor, bBuy } = game.mgrGambleStones.getDailySellStoneInfor(index);
    if (bBuy) this.keeper.say('这块跟人走了。它看着挺高兴。', 'smile');
    else if (stoneInfor) this.keeper.say(`一口价，${stoneInfor.price}块。……拿近了看，还有一口。`, 'talk');
  }

  onTouchButtonLook(): void {
    if (this.selected < 0) return;
    // The stone may have been bought or haggled over in the other dialog, so its state is read
    // again on return. This dialog may itself be gone by then, hence the check of `isValid`.
    const fOnDialogClose = () => {
      if (!this.isValid) return;
      if (game.mgrGambleStones.getDailySellStoneInfor(this.selected).bBuy) this.handOver();
      else this.refresh();
    };
    game.mgrDirector.openDialog('vGambleStoneViewDetailsDialog', { shopIndex: this.selected, fOnDialogClose });
  }
  onTouchButtonBuy(): void {
    if (this.selected >= 0) buyStone(this.selected, () => this.handOver());
  }
  private handOver(): void {
    this.keeper.say('拿稳。切开之前，它都是传家宝。', 'happy');
    this.refresh();
    // During a trial of the stone game the player goes on to the saw.
    if (game.mgrZevEduRovAdido.isOnTrialStone()) game.mgrDirector.openDialog('vGambleStoneCutDialog');
  }
  onTouchButtonCut(): void {
    this.stepTo('vGambleStoneCutDialog');
  }
  /**
   * Just starts the video. The stock changes later, when the message of success arrives.
   */
  onTouchButtonRefresh(): void {
    game.mgrAd.triggerAdEvent(VIDEO);
  }
}
