/*
 * Runs the shop for points. Loading the view starts the animation, tells the list how to fill its
 * cells, fills it and starts a loop that keeps the texts current. A full fill happens on loading
 * and when the turn changes; the other updates go through the cheaper refresh. Taps on an offer
 * pass its id from the cell to the confirm dialog, whose callback updates the visible cells and
 * the balance.
 */
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLoyaltyDialog.prefab';
import type { vLoyaltyItem } from './vLoyaltyItem';

/**
 * The interval handed to the loop that runs look.
 */
const LOOKS = 0.5;
const greetings = ['这里不收钱，钱会伤感情。', '慢慢看，它们也攒了很久。', '攒够了再来，攒不够也来。', '王冠？先试试帽子。'];

/** The shop for points. */
export class vLoyaltyDialog extends dialog<typeof prefab>() {
  /**
   * The turn whose offers the list now shows; look compares it with the current one.
   */
  private curTurn = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    show(this.spriteHeader, game.mgrGameRole.getRoleRes(GAME_ROLE_DIF_RES_DB_ID.kvLoyaltyDialog_role) ?? 'portrait/role/smile');
    CustomTween.rotateForever(this.nodeRecycleRotate, 8);
    this.keeper.say(randomOne(greetings)!);
    this.nodeList.setCells('vLoyaltyItem', (item: vLoyaltyItem, shopId: number) => {
      // Cells get their tap handler here on each filling, so a cell knows only its shop id.
      item.context.fOnClick = (id) => this.ask(id);
      item.fillData(shopId);
    });
    this.fill();
    Timer.callLoop(LOOKS, () => this.look(), this);
    if (game.mgrLoyalty.isHaveLoginReward()) game.mgrDirector.openDialog('vLoyaltyLoginDialog', { fOnDialogClose: () => this.refresh() });
  }
  private fill(): void {
    const { mgrLoyalty } = game;
    // Must be stored with the list, or look would fill it again on every round.
    this.curTurn = mgrLoyalty.getCurTurn();
    this.nodeList.setDatas(mgrLoyalty.getShopIds());
    this.labelRewardAd.string = `看任意广告都可额外获得${mgrLoyalty.config.adRewardCount}积分`;
    this.refresh();
  }
  private look(): void {
    if (game.mgrLoyalty.isUseTurn() && game.mgrLoyalty.getCurTurn() !== this.curTurn) this.fill();
    else this.refresh();
  }
  private refresh(): void {
    // Other dialogs hold this method as a callback, which may arrive when this view is gone.
    if (!this.isValid) return;
    const { mgrBag, mgrLoyalty } = game;
    this.labelLoyalty.string = formatNumToStr(mgrBag.getItemAmount(ItemConst.ITEM_ID_LOYALTY));
    this.nodeTurnTime.active = mgrLoyalty.isUseTurn();
    this.labelTurnTime.string = `剩余：${mgrLoyalty.getTurnEndTimeStr()}`;
  }

  private ask(shopId: number): void {
    const fOnExchange = () => {
      this.nodeList.refreshActiveCells();
      this.refresh();
    };
    game.mgrDirector.openDialog('vLoyaltyConfirmDialog', { shopId, fOnExchange });
  }
  onTouchButtonRecycle(): void {
    game.mgrDirector.openDialog('vLoyaltySellDialog', { fOnDialogClose: () => this.refresh() });
  }
}
