/*
 * Drives the gift, level, shop and coupon panels of one anchor's stream: it reads the anchor's
 * state from game.mgrLiveStreaming, writes it into labels and lists, and passes taps back as
 * gifts, claimed rewards or purchases. The fields hold what is selected now, and the refresh
 * methods redraw from them, so a handler changes its field first and refreshes afterwards. A sent
 * gift ends in _afterSendToDo, which also redraws levels and prices. A purchase runs from
 * openBuyPanel through refreshShopInforPanle to buy, with the coupon list feeding disposeCouponId
 * in between. A subclass supplies the speech, comments and effects of the show itself.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { priced } from '@/kit/purse';
import { spend } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import type { VideoSeen } from '@/zvframework/messages';
import { dialog } from '@/zvframework/view/view';
import { LEVEL_REWARD_STATE } from '../mgrLiveStreaming';
import type { CouponEntry, vLiveStreamingCouponItem } from '../views/vLiveStreamingCouponItem';
import type prefab from '../views/vLiveStreamingDialog.prefab';
import type { vLiveStreamingGiftItem } from '../views/vLiveStreamingGiftItem';
import { levelColors, type vLiveStreamingLevelItem } from '../views/vLiveStreamingLevelItem';
import type { vLiveStreamingShopItem } from '../views/vLiveStreamingShopItem';
import { billOf, discountText, isStone, priceForFan, priceText, productIcon, shortName } from './prices';

/**
 * Marks the video as one for a gift. The same id starts the video and recognises its result in
 * onFilm, so the two places must agree.
 */
const GIFT_FILM = AD_EVENT_DB_ID.kvideo_live_streaming_gift;

/** The panels over a stream: gifts, levels, the shop and its coupons. The show goes on behind them. */
export abstract class StreamPanels extends dialog<typeof prefab, { anchorId?: number }>() {
  anchorId = 1;
  /** The product that is shown now. */
  curShopId = 1;
  /**
   * The gift that was tapped last; every gift cell receives it when it is filled.
   */
  curGriftId = 0;
  /**
   * The level whose reward the small level button shows and claims. refreshLeftLevelInfor sets it.
   */
  needReclevel = 0;
  /**
   * The product in the buy panel. It can differ from curShopId, because the shop list opens the
   * panel for any of its products.
   */
  shopItemId = 0;
  buyAmount = 1;
  couponAmount = 0;
  /**
   * The index field of the marked coupon entry, not its place in the sorted list; -1 means that
   * none is marked.
   */
  choooseCouponIteIndex = -1;
  /**
   * Item id of the coupon that counts towards the price, 0 for none. A mark in the list changes it
   * only when the player confirms.
   */
  disposeCouponId = 0;
  /**
   * List price times amount, before discounts. calcShopItemPrice must set it before
   * _clacShopItemTotalPrices reads it.
   */
  allPrice = 0;
  fansDiscountPrice = 0;
  couponDiscountPrice = 0;
  private coupons: CouponEntry[] = [];

  abstract playEmergencyAnchorBubble(text: string, seconds: number, bubbleId: number, bSpecial: boolean, done?: () => void): void;
  abstract addBulletScence(kind: 1 | 2, bubbleId: number, audienceId?: number): void;
  abstract playGiftEffect(giftId: number): void;
  /** Lets the anchor say thank you in their own words, after the line that all anchors share. */
  abstract thankAgain(): void;

  /**
   * Connects prices and cells to this panel. The callbacks read the fields when they run, so a
   * later change of anchor, product or selection needs no new connection, only a refresh.
   */
  protected buildLists(): void {
    priced(this.buttonNormalShopBuy, () => priceForFan(this.anchorId, this.curShopId));
    priced(this.buttonBuyShopItem, () => this._clacShopItemTotalPrices());
    this.nodeGriftList.setCells('vLiveStreamingGiftItem', (cell: vLiveStreamingGiftItem, giftId: number) => {
      cell.context.fOnClick = (id) => this.onClickGiftItem(id);
      cell.fillData(giftId, this.curGriftId, this.anchorId);
    });
    this.nodeShopItemList.setCells('vLiveStreamingShopItem', (cell: vLiveStreamingShopItem, shopId: number) => {
      cell.context.fOnBuy = (id) => this.openBuyPanel(id);
      cell.fillData(shopId, this.anchorId);
    });
    this.nodeCouponList.setCells('vLiveStreamingCouponItem', (cell: vLiveStreamingCouponItem, entry: CouponEntry) => {
      cell.context.fOnClick = (index) => this.chooseCoupon(index);
      cell.fillData(entry, this.choooseCouponIteIndex);
    });
    this.nodeLevelLIst.setCells('vLiveStreamingLevelItem', (cell: vLiveStreamingLevelItem, rowId: number) => {
      cell.context.fOnObtain = (level) => this.obtainLevel(level);
      cell.fillData(rowId, this.anchorId);
    });
  }
  /** Shows one panel at a time, with its close button. */
  protected showPanel(shown?: 'gift' | 'level' | 'shop' | 'buy'): void {
    // Without an argument no name matches, so every panel here closes. The reward popup is left
    // alone; it has its own close button.
    this.nodeGift.active = this.buttonGiveUp.node.active = shown === 'gift';
    this.nodeLeftLevel.active = this.buttonLeftLevelClose.node.active = shown === 'level';
    this.nodeLeftShop.active = this.buttonLeftShopClose.node.active = shown === 'shop';
    this.nodeBuyShopItem.active = this.buttonShopItemBuyColse.node.active = shown === 'buy';
    // The coupon list belongs to the buy panel, so each change of panel closes it, and a newly
    // opened buy panel starts without it.
    this.showCoupons(false);
  }

  /** Whether a panel is open: the anchor asks nothing meanwhile. */
  protected get bChoosing(): boolean {
    return [this.nodeGift, this.nodeLeftLevel, this.nodeLeftShop, this.nodeBuyShopItem, this.nodeObtainLevelReward].some(({ active }) => active);
  }

  // ——— gifts

  private refreshGifts(): void {
    const { mgrLiveStreaming } = game;
    // Counts only the gifts of today against the limit that the perks of this anchor grant. The
    // label below shows 0 if the difference is negative.
    const left = mgrLiveStreaming.getPerks(this.anchorId).giftAmount - mgrLiveStreaming.getDayLimitSeedAmountByAnchorId(this.anchorId);
    const gifts = Object.values(cfg.get_live_streaming_gift_db_map());
    const { dailyADSendAmount } = mgrLiveStreaming.getAnchorInfor(this.anchorId);
    const most = mgrLiveStreaming.baseConfig.adGiftSendAmount;
    // Each video gift has its own daily allowance, and a gift missing from the record counts as
    // unsent. With an allowance of 3 and two such gifts, one of them sent once, the sum is 2 + 3 =
    // 5.
    const films = gifts.filter(({ bAd }) => bAd).reduce((sum, { id }) => sum + most - (dailyADSendAmount[id] ?? 0), 0);
    this.labelGiftTip.string = `今天还能送${Math.max(0, left)}次，免费的${films}次`;
    this.nodeGriftList.setDatas(gifts.map(({ id }) => id));
  }
  onTouchButtonSendGift(): void {
    this.showPanel('gift');
    this.refreshGifts();
  }
  onTouchButtonGiveUp(): void {
    this.showPanel();
  }
  onClickGiftItem(giftId: number): void {
    const { mgrAd, mgrDirector, mgrLiveStreaming, mgrTip } = game;
    const { anchorId } = this;
    this.curGriftId = giftId;
    // Runs after curGriftId is set, so that the cells are filled with the new selection.
    this.refreshGifts();
    if (cfg.get_live_streaming_gift_db(giftId)!.bAd) {
      // Nothing is sent here. The video only starts if the gift may still be given, and onFilm
      // asks again before it sends.
      if (mgrLiveStreaming.trySendADGifToAnchor(anchorId, giftId)) mgrAd.triggerAdEvent(GIFT_FILM, { giftId }, true);
      else mgrTip.showMsgTip('今天的送完了，明天再来!');
      return;
    }
    // The dialog gets _afterSendToDo as its callback, so for these gifts this class handles only
    // what follows the confirmation.
    if (mgrLiveStreaming.isCanSeedGift(anchorId, giftId))
      mgrDirector.openDialog('vLiveStreamingSendGiftEnsureDialog', { giftId, anchorId, fEnsure: () => this._afterSendToDo(giftId) });
  }
  /** Called after a video. Sends the gift, if videos pay for it and the player may still give it today. */
  onFilm({ adEventId, userData }: VideoSeen<{ giftId?: number }>): void {
    // Another video's event leaves gift undefined, and so does a missing or unknown gift id; the
    // next line then returns.
    const gift = adEventId === GIFT_FILM ? cfg.get_live_streaming_gift_db(userData?.giftId ?? 0) : undefined;
    if (!gift?.bAd || !game.mgrLiveStreaming.trySendADGifToAnchor(this.anchorId, gift.id)) return;
    game.mgrLiveStreaming.sendGiftToAnchor(this.anchorId, gift.id);
    this._afterSendToDo(gift.id);
  }
  _afterSendToDo(giftId: number): void {
    // The callback can arrive from a dialog after this view is gone, and its nodes must not be
    // touched then.
    if (!this.isValid) return;
    const { bubbleId, roleBubbleId } = cfg.get_live_streaming_gift_db(giftId)!;
    const thanks = cfg.get_live_streaming_anchor_bubble_db(bubbleId)!;
    this.refreshGifts();
    // A gift can change experience and level, so the bar, the rewards and the fan prices are
    // redrawn together.
    this.refreshLevels(true);
    this.showPanel();
    this.playEmergencyAnchorBubble(thanks.desc, thanks.stopTime, bubbleId, true);
    this.thankAgain();
    this.playGiftEffect(giftId);
    this.addBulletScence(1, roleBubbleId);
  }

  // ——— levels

  protected refreshLevels(bRebuild: boolean): void {
    // The order matters: refreshLeftLevelInfor chooses needReclevel, and loadNormalLevelInfro then
    // draws the button for that level.
    this.setLevelInfor();
    this.refreshLeftLevelInfor(bRebuild);
    this.loadNormalLevelInfro();
    // A higher fan level lowers the prices.
    this.loadNormalShopInfor();
  }
  setLevelInfor(): void {
    const { mgrLiveStreaming } = game;
    const { level, exp } = mgrLiveStreaming.getAnchorInfor(this.anchorId);
    const next = mgrLiveStreaming.getLevelData(this.anchorId, level + 1);
    this.labelTopLevel.string = `Lv ${level} `;
    this.labelLeftLevel.string = `当前等级：Lv ${level} `;
    // Without a next level the bar is full. Otherwise it shows the share reached: 30 of 120
    // experience gives 0.25, and the label below says that 90 are missing.
    this.barTopLevel.progress = this.barLeftLevel.progress = next ? Math.min(1, exp / next.needExp) : 1;
    this.labelLeftExp.string = next ? `距离下一等级还差：${next.needExp - exp} 经验` : '已达到最大等级';
  }
  refreshLeftLevelInfor(bRebuild: boolean): void {
    const { mgrLiveStreaming } = game;
    // Sorted by level, so that the first match below is the lowest open reward and states[i]
    // belongs to rewards[i].
    const rewards = Object.values(mgrLiveStreaming.getRewardDataByAnchor(this.anchorId)).sort((a, b) => a.level - b.level);
    const states = rewards.map(({ level }) => mgrLiveStreaming.getObtainRewardState(this.anchorId, level));
    const { canObtain, unlockNow } = LEVEL_REWARD_STATE;
    const focus = states.findIndex((state) => state === canObtain || state === unlockNow);
    // If no reward can be claimed or is next, focus is -1, rewards[-1] is undefined, and the
    // manager's highest level is used instead.
    this.needReclevel = rewards[focus]?.level ?? mgrLiveStreaming.calcCurObtainMaxLevel(this.anchorId);
    // Every refresh closes the reward popup, so whoever wants to show it must do so after
    // refreshing.
    this.nodeObtainLevelReward.active = false;
    // Without a rebuild the existing cells are redrawn, and the list is neither given new data nor
    // moved.
    if (!bRebuild) {
      this.nodeLevelLIst.refreshActiveCells();
      return;
    }
    this.nodeLevelLIst.setDatas(rewards.map(({ id }) => id));
    // The list begins with the last reward that was reached, above the next one.
    if (focus < 0) this.nodeLevelLIst.jumpToTail();
    else this.nodeLevelLIst.jumpToIndex(states[focus] === unlockNow ? Math.max(0, focus - 1) : focus, 0);
  }
  loadNormalLevelInfro(): void {
    const { mgrLiveStreaming } = game;
    const row = mgrLiveStreaming.getLevelData(this.anchorId, this.needReclevel);
    this.buttonLevelInfor.node.active = row?.bHaveReward ?? false;
    // Levels without a reward hide the button, and the rest of the drawing is skipped.
    if (!row?.bHaveReward) return;
    const state = mgrLiveStreaming.getObtainRewardState(this.anchorId, row.level);
    this.spriteNormalLevel.loadSpriteFrameAdaptDouble(row.icon);
    this.labelNormalLevelName.string = row.name;
    const { canObtain, reward } = LEVEL_REWARD_STATE;
    this.labelNormalLevel.string = state === canObtain ? '可以领了!' : state === reward ? '已领取' : `到 Lv ${row.level} 有礼物`;
    this.labelNormalLevel.node.color = levelColors[state];
    this.buttonNormalLevelObtain.node.active = state === canObtain;
  }
  private obtainLevel(level: number): void {
    const { mgrLiveStreaming } = game;
    // If the manager refuses the claim, nothing on the screen changes.
    if (!mgrLiveStreaming.tryObatainLevelReward(this.anchorId, level)) return;
    const { icon, name, desc } = mgrLiveStreaming.getLevelData(this.anchorId, level)!;
    this.refreshLevels(true);
    this.spriteObtainLevel.loadSpriteFrameAdaptDouble(icon);
    this.labelObtainLevelName.string = name;
    this.labelObtainLevelDesc.string = desc;
    // Must follow refreshLevels, which hides this popup.
    this.nodeObtainLevelReward.active = true;
  }
  onTouchButtonLevel(): void {
    this.showPanel('level');
    this.refreshLeftLevelInfor(true);
  }
  onTouchButtonLevelInfor(): void {
    this.onTouchButtonLevel();
  }
  onTouchButtonLeftLevelClose(): void {
    this.showPanel();
  }
  onTouchButtonNormalLevelObtain(): void {
    this.obtainLevel(this.needReclevel);
  }
  onTouchButtonCloseObtainLevelReward(): void {
    this.nodeObtainLevelReward.active = false;
  }

  // ——— the shop

  protected fillShop(): void {
    // The list gets a copy, so it does not hold the anchor's own array.
    this.nodeShopItemList.setDatas([...game.mgrLiveStreaming.getAnchorInfor(this.anchorId).curLiveStreamingShops]);
  }
  loadNormalShopInfor(): void {
    const row = cfg.get_live_streaming_shopping_trolley_db(this.curShopId);
    // An unknown product id hides the whole product card instead of showing old data.
    this.nodeNormalShop.active = row !== undefined;
    if (!row) return;
    this.spriteNormalShop.loadSpriteFrameAdaptDouble(productIcon(row));
    this.labelNormalShopName.string = shortName(row.name);
    // This is the price before discounts; the buy button shows the fan price through the callback
    // set in buildLists.
    this.labelNormalShopPrice.string = priceText(game.mgrLiveStreaming.getListPrice(row));
    const bSoldOut = game.mgrLiveStreaming.getLeftAmount(this.anchorId, row.id) === 0;
    this.labelNormalShopDiscount.string = bSoldOut ? '售罄' : discountText(this.anchorId);
  }
  onTouchButtonShop(): void {
    this.showPanel('shop');
    this.fillShop();
  }
  onTouchButtonLeftShopClose(): void {
    this.showPanel();
  }
  onTouchButtonNormalShopBuy(): void {
    if (game.mgrLiveStreaming.getLeftAmount(this.anchorId, this.curShopId) > 0) this.openBuyPanel(this.curShopId);
    else game.mgrTip.showMsgTip('当前商品已售罄');
  }

  /**
   * Each opening starts with one piece and no coupon, so no choice carries over from the product
   * before.
   */
  private openBuyPanel(shopId: number): void {
    this.shopItemId = shopId;
    this.buyAmount = 1;
    this.disposeCouponId = 0;
    this.showPanel('buy');
    this.refreshShopInforPanle();
  }
  refreshShopInforPanle(): void {
    const row = cfg.get_live_streaming_shopping_trolley_db(this.shopItemId)!;
    const left = game.mgrLiveStreaming.getLeftAmount(this.anchorId, this.shopItemId);
    this.spriteBuyShopItem.loadSpriteFrameAdaptDouble(productIcon(row));
    this.labelBuyShopItemName.string = row.name;
    this.labelBuyShopItemLeft.string = isStone(row) ? '只有这一块' : `还能买${left}件`;
    this.nodeAmount.active = !isStone(row) && left > 1;
    this.labelBuyAmount.string = String(this.buyAmount);
    // These steps depend on each other: the coupons and allPrice come first, then the total, which
    // also sets both discount fields, and only then the labels that read them.
    this.fillCouponItem();
    this.calcShopItemPrice();
    const pay = this._clacShopItemTotalPrices();
    this.refreshCouponItemInfor();
    this.labelAllPrice.string = priceText(this.allPrice);
    this.labelFansDiscount.string = `-${this.fansDiscountPrice}`;
    this.labelCurOverPrice.string = priceText(pay);
  }
  calcShopItemPrice(): void {
    const row = cfg.get_live_streaming_shopping_trolley_db(this.shopItemId)!;
    // A stone is a single piece, so the amount is ignored. A list price of 200 with amount 3 gives
    // 600, but 200 for a stone.
    this.allPrice = game.mgrLiveStreaming.getListPrice(row) * (isStone(row) ? 1 : this.buyAmount);
  }
  /** Returns the price after all discounts. */
  _clacShopItemTotalPrices(): number {
    // Also stores both discounts for the labels, so it is more than a getter. Without a matching
    // coupon row the coupon takes off 0.
    this.couponDiscountPrice = cfg.get_live_streaming_anchor_dipose_db(this.disposeCouponId)?.diposeAmount ?? 0;
    const { fans, pay } = billOf(this.allPrice, game.mgrLiveStreaming.getPerks(this.anchorId).discountAmount, this.couponDiscountPrice);
    this.fansDiscountPrice = fans;
    return pay;
  }
  /** One entry for each coupon in the bag, the best first. */
  fillCouponItem(): void {
    const offOf = ({ itemId }: CouponEntry) => cfg.get_live_streaming_anchor_dipose_db(itemId)!.diposeAmount;
    this.coupons = game.mgrLiveStreaming
      .getCouponItemId(this.anchorId)
      .flatMap((itemId) => Array.from({ length: game.mgrBag.getItemAmount(itemId) }, () => itemId))
      .map((itemId, index) => ({ itemId, index }))
      .sort((a, b) => offOf(b) - offOf(a));
    this.couponAmount = this.coupons.length;
  }
  refreshCouponItemInfor(): void {
    const bUsed = this.disposeCouponId > 0;
    this.nodeUseCoupon.active = bUsed;
    this.nodeNotUseCoupon.active = !bUsed;
    this.buttonUse.node.active = this.couponAmount > 0;
    this.labelUseCoupon.string = `-${this.couponDiscountPrice}`;
    this.labelCouponAmount.string = this.couponAmount > 0 ? `${this.couponAmount}张可用` : '无优惠券';
  }
  private changeAmount(by: number): void {
    const most = game.mgrLiveStreaming.getLeftAmount(this.anchorId, this.shopItemId);
    // Keeps the amount between 1 and what is left: with 3 left, adding to 3 stays at 3. The lower
    // bound is applied last, so even with nothing left the amount is 1.
    this.buyAmount = Math.max(1, Math.min(most, this.buyAmount + by));
    this.refreshShopInforPanle();
  }
  onTouchButtonAdd(): void {
    this.changeAmount(1);
  }
  onTouchButtonSub(): void {
    this.changeAmount(-1);
  }
  onTouchButtonShopItemBuyColse(): void {
    this.showPanel();
  }
  onTouchButtonBuyShopItem(): void {
    // The total is worked out for spend and again in buy, from the fields as they are at that
    // moment.
    spend(this._clacShopItemTotalPrices(), () => this.buy());
  }
  private buy(): void {
    const { shopItemId: shopId, buyAmount: amount } = this;
    // On a refusal the panel stays open with its amount and coupon unchanged.
    if (!game.mgrLiveStreaming.tryBuyShopItem(this.anchorId, shopId, amount, this._clacShopItemTotalPrices(), this.disposeCouponId)) return;
    this.showPanel();
    // The product card may show the item just bought, so its sold-out label is renewed.
    this.loadNormalShopInfor();
    game.mgrDirector.openDialog('vLiveStreamingGotItemDialog', { shopId, amount });
  }

  // ——— coupons

  private showCoupons(bShown: boolean): void {
    this.nodeCoupon.active = this.buttonNodeCouponColse.node.active = bShown;
  }
  private chooseCoupon(index: number): void {
    // A second tap deselects the coupon.
    this.choooseCouponIteIndex = index === this.choooseCouponIteIndex ? -1 : index;
    // Only the mark moves here; the price changes in onTouchButtonUseCoupon, and closing the list
    // keeps the coupon applied before.
    this.nodeCouponList.refreshActiveCells();
  }
  onTouchButtonUse(): void {
    // Finds the mark again from the applied coupon, which drops a mark that was never confirmed.
    // Among equal coupons the first in the list is marked.
    this.choooseCouponIteIndex = this.coupons.find(({ itemId }) => itemId === this.disposeCouponId)?.index ?? -1;
    this.nodeCouponList.setDatas(this.coupons);
    this.showCoupons(true);
  }
  onTouchButtonUseCoupon(): void {
    // With nothing marked, -1 matches no entry and the id becomes 0, so confirming an empty choice
    // removes the coupon.
    this.disposeCouponId = this.coupons.find(({ index }) => index === this.choooseCouponIteIndex)?.itemId ?? 0;
    this.showCoupons(false);
    this.refreshShopInforPanle();
  }
  onTouchButtonNodeCouponColse(): void {
    this.showCoupons(false);
  }
}
