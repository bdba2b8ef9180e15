/*
 * Fills a shelf with up to three goods and passes touches on. fillData stores the ids in the
 * context and sets up each slot from the good's table row, its unlock state and the number left.
 * The touch handlers later find the id again by the slot's index: a click on a card goes to the
 * owner's callback, a click on a supply button starts the video ad.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMuseumShop.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_museum_shop_supply;
/**
 * The order matters: the position in this list is the index into the ids, and the handlers below
 * use the same indexes 0 to 2.
 */
const slots = ['01', '02', '03'] as const;

/** A shelf of the museum's shop, with three goods. */
export class vMuseumShop extends view<typeof prefab, { fOnClick?(shopId: number): void; arr?: readonly number[] }>() {
  @requireResourceLoaded
  fillData(arr: readonly number[], selectedId: number): void {
    this.context.arr = arr;
    // A short last shelf is filled up with id 0. Two ids leave slot 03 with 0, and a slot whose id
    // has no row is hidden.
    slots.forEach((n, i) => this.fillSlot(n, arr[i] ?? 0, selectedId));
  }
  private fillSlot(n: (typeof slots)[number], shopId: number, selectedId: number): void {
    const { mgrAd, mgrMuseum, mgrSdk, mgrShader } = game;
    const row = cfg.get_museum_shop_db(shopId);
    this[`button${n}`].node.active = row !== undefined;
    // Turned off before the early return, because the button is not a child of the card and would
    // otherwise stay visible from an earlier filling.
    this[`buttonSupply${n}`].node.active = false;
    if (!row) return;
    const bUnlocked = mgrMuseum.isShopItemUnlock(shopId);
    const left = mgrMuseum.getShopItemCount(shopId);
    this[`active${n}`].active = shopId === selectedId;
    this[`icon${n}`].loadSpriteFrameAdaptDouble(row.icon);
    this[`have${n}`].active = left > 0 && bUnlocked;
    this[`name${n}`].string = row.name;
    this[`price${n}`].string = String(row.price);
    const bRefill = left <= 0 && !row.bCanNotSupply && mgrAd.preCheckAdNoCd(VIDEO);
    // For an unlocked good with none left, either this text or the supply button is shown, never
    // both.
    this[`no${n}`].active = left <= 0 && bUnlocked && !bRefill;
    this[`restBg${n}`].active = bUnlocked;
    this[`rest${n}`].string = String(left);
    this[`lockTag${n}`].active = !bUnlocked;
    this[`labelLock${n}`].string = bUnlocked ? '' : row.lockDesc;
    const paint = bUnlocked ? mgrShader.setNormal : mgrShader.setGray;
    for (const sprite of [this[`bg${n}`], this[`icon${n}`]]) paint(sprite);
    this[`buttonSupply${n}`].node.active = bRefill;
    if (bRefill) mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  private choose(touch: Touch, i: number): void {
    const shopId = this.context.arr?.[i];
    if (touch.isClick() && shopId) this.context.fOnClick?.(shopId);
  }
  private supply(touch: Touch, i: number): void {
    const shopId = this.context.arr?.[i];
    // The id goes along with the ad, so the refill does not depend on which good is selected when
    // the video ends.
    if (touch.isClick() && shopId) game.mgrAd.triggerAdEvent(VIDEO, { shopId }, true);
  }
  onTouchButton01(touch: Touch): void {
    this.choose(touch, 0);
  }
  onTouchButton02(touch: Touch): void {
    this.choose(touch, 1);
  }
  onTouchButton03(touch: Touch): void {
    this.choose(touch, 2);
  }
  onTouchButtonSupply01(touch: Touch): void {
    this.supply(touch, 0);
  }
  onTouchButtonSupply02(touch: Touch): void {
    this.supply(touch, 1);
  }
  onTouchButtonSupply03(touch: Touch): void {
    this.supply(touch, 2);
  }
}
