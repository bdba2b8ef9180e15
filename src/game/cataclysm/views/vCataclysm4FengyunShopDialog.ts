import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, COP_DB_ID } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Timer } from '@/zvframework/Timer';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { vCata4FengyunShopItem } from './vCata4FengyunShopItem';
import type prefab from './vCataclysm4FengyunShopDialog.prefab';

const FILM = AD_EVENT_DB_ID.kvideo_extra_fengyun_coin;
const COIN = ItemConst.ITEM_ID_FENGYU_COIN;
const REFRESH = 0.5;
/** Goods that testers get, if the host allows it. */
const TEST_GOODS = [COIN, ItemConst.ITEM_ID_MANOR_SHOVEL, ItemConst.ITEM_ID_HOUSE_COIN];
const TEST_AMOUNT = 10_000;

/** The shop where the player spends the coins of the contest. */
export class vCataclysm4FengyunShopDialog extends dialog<typeof prefab>() {
  private bStatised = false;

  override onResourceLoaded(): void {
    if (game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1) {
      for (const itemId of TEST_GOODS) game.mgrBag.addItemAmount(itemId, TEST_AMOUNT, '');
    }
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onFilm });
    this.nodeList.setCells('vCata4FengyunShopItem', (cell: vCata4FengyunShopItem, shopId: number) => {
      cell.fOnClick = (chosen) => this.ask(chosen);
      cell.fillData(shopId);
    });
    const shown = Object.values(cfg.get_influential_man_shop_db_map()).filter(({ id, showCondition }) =>
      Condition.holds(showCondition, `influential_man_shop_db ${id}`),
    );
    this.nodeList.setDatas(shown.map(({ id }) => id));
    this.showFilm();
    this.showAmount();
    Timer.callLoop(REFRESH, () => this.showAmount(), this);
  }
  private showAmount(): void {
    this.labelAmount.string = formatNumToStr(game.mgrBag.getItemAmount(COIN));
  }
  private ask(shopId: number): void {
    game.mgrDirector.openDialog('vCataclysm4FengyunConfirmDialog', { shopId, fOnExchange: () => this.nodeList.refreshActiveCells() });
  }

  // ——— videos for coins

  private showFilm(): void {
    const { mgrHouseManor, mgrAd, mgrSdk } = game;
    const rest = mgrHouseManor.getRestAdFengYunCoinCount();
    const bOffered = rest > 0 && mgrAd.preCheckCanTriggerAdEvent(FILM);
    this.buttonAd.node.active = bOffered;
    this.nodeFilm.active = bOffered;
    if (!bOffered) return;
    if (!this.bStatised) mgrSdk.statisVideoPointEvent(FILM, 1);
    this.bStatised = true;
    this.labelRestAdCount.string = String(rest);
    this.labelMaxAdCount.string = `/${mgrHouseManor.baseConfig.adFengYunCoinCount}`;
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(FILM, undefined, true);
  }
  private onFilm({ adEventId }: VideoSeen): void {
    if (adEventId !== FILM) return;
    game.mgrBag.giveAndShow([[COIN, game.mgrCataclysm4.baseConfig.adCoins]]);
    game.mgrHouseManor.addAdFengYunCount();
    this.showFilm();
  }
}
