/*
 * Runs the exchange of museum points for goods. The selected id is the centre: select stores it,
 * redraws the shelves and fills the panel, and the amount picker reports changes from which the
 * cost is computed. A purchase clears the selection, and a watched supply video refills a good and
 * selects the current one again to bring the numbers up to date. The balance is not tied to these
 * steps but is read again at intervals.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { dialog } from '@/zvframework/view/view';
import type { vMuseumShop } from './vMuseumShop';
import type prefab from './vMuseumShopDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_museum_shop_supply;
/**
 * Has to equal the number of slots in vMuseumShop; more ids in a row would not be shown.
 */
const IN_A_ROW = 3;
/** Seconds between two updates of the points. */
const EVERY = 0.2;

/** The museum's shop, which takes museum points. */
export class vMuseumShopDialog extends dialog<typeof prefab>() {
  /**
   * 0 means that nothing is selected.
   */
  private _curShopId = 0;
  private min = 0;
  private max = 0;
  private curMakeCount = 0;
  /**
   * Starts full, so that the first update after loading writes the balance without a wait.
   */
  private waited = EVERY;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
    this.nodeList.setCells('vMuseumShop', (cell: vMuseumShop, ids: readonly number[]) => {
      cell.context.fOnClick = (clicked) => this.onClickItem(clicked);
      cell.fillData(ids, this._curShopId);
    });
    this.amount.fOnChanged = (amount) => {
      this.curMakeCount = amount;
      this.refreshCost();
    };
    const ids = Object.values(cfg.get_museum_shop_db_map()).map(({ id }) => id);
    // Cuts the ids into rows. Seven ids give ceil(7 / 3) = 3 rows, with 3, 3 and 1 of them.
    this.nodeList.setDatas(Array.from({ length: Math.ceil(ids.length / IN_A_ROW) }, (_, i) => ids.slice(IN_A_ROW * i, IN_A_ROW * (i + 1))));
    this.select(0);
  }
  override update(dt: number): void {
    this.waited += dt;
    if (this.waited < EVERY || !this.isResourceLoaded()) return;
    this.waited = 0;
    this.labelCoin.string = String(game.mgrBag.getItemAmount(ItemConst.ITEM_ID_MUSEUM_INTEGRAL));
  }

  private onClickItem(shopId: number): void {
    // A second click on the same good is ignored, which keeps the amount already picked.
    if (shopId !== this._curShopId) this.select(shopId);
  }
  private select(shopId: number): void {
    // Must be set before the cells are refreshed, since they receive it as the id to highlight.
    this._curShopId = shopId;
    this.nodeList.refreshActiveCells();
    const row = cfg.get_museum_shop_db(shopId);
    this.nodeItem.active = row !== undefined;
    this.nodeNothing.active = row === undefined;
    if (!row) return;
    const { mgrMuseum } = game;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.labelPrice.string = String(row.price);
    this.labelDesc.string = row.desc;
    this.labelTag.string = `「${row.tag}」`;
    this.nodeRatio.active = shopId === mgrMuseum.baseConfig.blindBoxShopId;
    this.max = mgrMuseum.getShopItemCount(shopId);
    // With 5 left the range is 1 to 5 and starts at 1; with none left it is 0 to 0.
    this.min = this.max > 0 ? 1 : 0;
    this.labelMin.string = String(this.min);
    this.labelMax.string = String(this.max);
    this.amount.setRange(this.min, this.max, this.min);
  }
  private refreshCost(): void {
    this.labelBuy.string = String(this.curMakeCount);
    this.labelCost.string = String(this.curMakeCount * (cfg.get_museum_shop_db(this._curShopId)?.price ?? 0));
  }
  private onVideo({ adEventId, userData }: VideoSeen<{ shopId?: number }>): void {
    const row = cfg.get_museum_shop_db(userData?.shopId ?? 0);
    // Other video ads send the same message, so the event id is compared first.
    if (adEventId !== VIDEO || !row || row.bCanNotSupply) return;
    game.mgrMuseum.doSupplyShopBuyCount(row.id);
    game.mgrTip.showMsgTip(`已成功补充${row.name}`);
    // The refilled good need not be the selected one. Selecting again updates the shelves in both
    // cases, and puts the amount back to its minimum.
    this.select(this._curShopId);
  }

  onTouchButtonConfirm(): void {
    if (this.bClosing || !this._curShopId) return;
    // The selection is cleared only if the purchase succeeds; otherwise the good stays in the
    // panel.
    if (game.mgrMuseum.doBuyShopItem(this._curShopId, Math.max(1, this.curMakeCount))) this.select(0);
  }
  onTouchButtonRatio(): void {
    game.mgrDirector.openDialog('vMuseumShopRatioDialog');
  }
}
