import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { LIVE_STREAMING_SHOP_TYPE } from '../mgrLiveStreaming';
import type { LiveStreamingShoppingTrolleyRow } from '../rows';

const SIGNS = 8;
const MANY = 10_000;
const WAN = '万';

export const shortName = (name: string): string => (name.length > SIGNS ? `${name.slice(0, SIGNS)}...` : name);
export const priceText = (price: number): string => (price >= MANY ? `${(price / MANY).toFixed(1)}${WAN}` : String(Math.round(price)));

export const isStone = ({ type }: LiveStreamingShoppingTrolleyRow): boolean => type === LIVE_STREAMING_SHOP_TYPE.GAMBLE_STONE;
export const productIcon = (row: LiveStreamingShoppingTrolleyRow): string =>
  (isStone(row) ? cfg.get_gamble_raw_stone_db(row.shopItem)?.icon : cfg.get_item_template_db(row.shopItem)?.icon) ?? '';

export const discountText = (anchorId: number): string => {
  const off = 100 - game.mgrLiveStreaming.getPerks(anchorId).discountAmount;
  return off > 0 ? `减少${off}%` : '';
};

/** 元 for one product, with the player's discount as a fan. */
export function priceForFan(anchorId: number, shopId: number): number {
  const row = cfg.get_live_streaming_shopping_trolley_db(shopId);
  const { getListPrice, getPerks } = game.mgrLiveStreaming;
  return billOf(row ? getListPrice(row) : 0, getPerks(anchorId).discountAmount, 0).pay;
}

/** `fans`: the saving of a fan who pays `percent` of the price. `pay`: the rest after the coupon, never below 0. */
export function billOf(total: number, percent: number, coupon: number): { fans: number; pay: number } {
  const fans = Math.round((total * (100 - percent)) / 100);
  return { fans, pay: Math.max(0, total - fans - coupon) };
}
