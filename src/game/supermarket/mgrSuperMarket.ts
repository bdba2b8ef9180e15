import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { isOneDay } from '@/zvframework/tools/texts';
import { checkOut } from './checkout';
import type { SupermarketShopRow } from './rows';
import { SuperMarketGoodsType } from './SuperMarketGoodsType';

const TYPES = Object.values(SuperMarketGoodsType);

/** An offer on a shelf today, with its prices. */
export interface ShopItem {
  shopId: number;
  /** Packs left. */
  amount: number;
  /** 元 for a pack, unrounded: today's price, and the price as a bargain. */
  basePrice: number;
  discountPrice: number;
  order: number;
}
interface Shelf {
  normalShops: ShopItem[];
  discountShops: ShopItem[];
}
interface SuperMarketRecord {
  shopDatas: Record<number, Shelf>;
  /** Packs that the player has ever bought, by offer. */
  shopBuyCountInfo: Record<number, number>;
  /** Game time of the last draw. */
  lastShopRefreshTime: number;
}

const BARGAINS_PER_SHELF = 2;
/** Price factor while the river rises, because everybody buys everything. */
const PANIC_PRICE_FACTOR = 5;

const newShelf = (): Shelf => {
  const items = () => listOf({ shopId: 0, amount: 0, basePrice: 0, discountPrice: 0, order: 0 });
  return { normalShops: items(), discountShops: items() };
};

/** Prices and stock of 满满超市. They are drawn anew each day, when the player first looks at them. */
export class mgrSuperMarket extends GameManager {
  static override readonly RECORD_KEY = 'mgrSuperMarket';
  private static record: SuperMarketRecord;

  static override onLoad(): void {
    mgrSuperMarket.loadRecord();
    mgrSuperMarket.checkTable();
  }
  static loadRecord(): void {
    mgrSuperMarket.record = mgrSuperMarket.read<SuperMarketRecord>({
      shopDatas: mapOf(newShelf()),
      shopBuyCountInfo: mapOf(0),
      lastShopRefreshTime: 0,
    });
  }
  static saveRecord(): void {
    mgrSuperMarket.save(mgrSuperMarket.record);
  }
  private static checkTable(): void {
    cfg.forDb_supermarket_shop_db((id, row) => {
      const { itemIds, priceWeight, qualityGuaranteeHours, discountQualityGuaranteeHours, priceFluctuationRange } = row;
      if ([priceWeight, qualityGuaranteeHours, discountQualityGuaranteeHours].some(({ length }) => length !== itemIds.length))
        console.error('超市表数据不一致!', id);
      if (priceFluctuationRange.length !== 2) console.error('超市表priceFluctuationRange字段配置错误!', id);
    });
  }

  // ——— the day's shelves

  static getShopItems(): Record<number, Shelf> {
    const { shopDatas, lastShopRefreshTime } = mgrSuperMarket.record;
    if (Object.keys(shopDatas).length === 0 || !isOneDay(lastShopRefreshTime, game.mgrGameTimer.getCurTime())) mgrSuperMarket.loadShopData();
    return mgrSuperMarket.record.shopDatas;
  }

  static loadShopData(): void {
    const offers = Object.values(cfg.get_supermarket_shop_db_map()).filter(({ type }) => TYPES.some((one) => one === type));
    const bargains = TYPES.flatMap((type) =>
      mgrSuperMarket.getDiscountFood(
        [],
        offers.filter((offer) => offer.type === type).map(({ id, discountWeight }) => ({ id, weight: discountWeight })),
        BARGAINS_PER_SHELF,
      ),
    );
    const { record } = mgrSuperMarket;
    record.shopDatas = {};
    for (const offer of offers) {
      const { id, type, order, dailyLimit, discountDailyLimit } = offer;
      const shelf = (record.shopDatas[type] ??= newShelf());
      const bBargain = bargains.includes(id);
      const item = { shopId: id, amount: bBargain ? discountDailyLimit : dailyLimit, ...mgrSuperMarket.drawPrices(offer), order };
      (bBargain ? shelf.discountShops : shelf.normalShops).push(item);
    }
    record.lastShopRefreshTime = game.mgrGameTimer.getCurTime();
    mgrSuperMarket.saveRecord();
  }
  private static drawPrices({ basePrice, priceFluctuationRange: [low, high], discountRatio }: SupermarketShopRow) {
    const today = basePrice + random(Math.round(10 * low), Math.round(10 * high)) / 10;
    return { basePrice: today, discountPrice: (today * random(...discountRatio)) / 10 };
  }
  /** Draws different offers by their weight, until `most` are picked or none is left. */
  static getDiscountFood(picked: number[], candidates: { id: number; weight: number }[], most: number): number[] {
    let left = candidates;
    while (picked.length < most && left.length > 0) {
      // If no offer has a weight, the first one is taken.
      const next = RoundTableProbability(left, 'weight') ?? left[0]!;
      picked.push(next.id);
      left = left.filter((one) => one !== next);
    }
    return picked;
  }

  // ——— a single offer

  private static find(shopId: number, list: keyof Shelf): ShopItem | undefined {
    return Object.values(mgrSuperMarket.record.shopDatas)
      .flatMap((shelf) => shelf[list])
      .find((item) => item.shopId === shopId);
  }
  private static itemOf(shopId: number): ShopItem | undefined {
    return mgrSuperMarket.find(shopId, 'discountShops') ?? mgrSuperMarket.find(shopId, 'normalShops');
  }
  static isDiscount(shopId: number): boolean {
    return mgrSuperMarket.find(shopId, 'discountShops') !== undefined;
  }
  static getShopItemRestNum(shopId: number): number {
    return mgrSuperMarket.itemOf(shopId)?.amount ?? 0;
  }
  static isHaveShopAmount(shopId: number): boolean {
    return mgrSuperMarket.getShopItemRestNum(shopId) > 0;
  }
  /** 元 for a pack today, before the factor for all prices. */
  static getShopItemPrice(shopId: number): number {
    const item = mgrSuperMarket.itemOf(shopId);
    if (!item) return 0;
    return mgrSuperMarket.isDiscount(shopId) ? item.discountPrice : item.basePrice;
  }

  /** Takes packs from the shelf. Returns false if there aren't enough. */
  static consumeShopItem(shopId: number, count: number): boolean {
    const item = mgrSuperMarket.itemOf(shopId);
    if (!item || item.amount < count) return game.mgrTip.refuse('超市库存不足!');
    item.amount -= count;
    mgrSuperMarket.saveRecord();
    return true;
  }

  static readonly checkOut = checkOut;
  /** Counts what the player has bought, for offers with a limit. */
  static buyShopItem(shopId: number, count: number): void {
    mgrSuperMarket.record.shopBuyCountInfo[shopId] = mgrSuperMarket.getShopItemBuyCount(shopId) + count;
    mgrSuperMarket.saveRecord();
  }
  static getShopItemBuyCount(shopId: number): number {
    return mgrSuperMarket.record.shopBuyCountInfo[shopId] ?? 0;
  }
  /** Returns how many packs the player can still buy today. */
  static getMostToBuy(shopId: number): number {
    const { foreverLimit } = cfg.get_supermarket_shop_db(shopId) ?? {};
    const rest = mgrSuperMarket.getShopItemRestNum(shopId);
    return foreverLimit ? Math.max(0, Math.min(rest, foreverLimit - mgrSuperMarket.getShopItemBuyCount(shopId))) : rest;
  }

  // ——— prices for other features

  static getPriceMultiplier(): number {
    const { mgrCataclysm, mgrCataclysm2 } = game;
    if (mgrCataclysm.isPanic()) return PANIC_PRICE_FACTOR;
    return mgrCataclysm2.isAterCataclysm() ? mgrCataclysm2.priceWave / 100 : 1;
  }
  /** 元 that one item usually costs; 0 if the shop has no offer with this item alone. */
  static calcItemPrice(itemId: number): number {
    const offer = Object.values(cfg.get_supermarket_shop_db_map()).find(({ itemIds }) => itemIds.length === 1 && itemIds[0]![0] === itemId);
    return offer ? offer.basePrice / offer.itemIds[0]![1] : 0;
  }
  static getAllSellItemIds(): number[] {
    const packed = Object.values(cfg.get_supermarket_shop_db_map()).flatMap(({ itemIds }) => itemIds.map(([itemId]) => itemId));
    return [...new Set(packed), ...Object.values(cfg.get_supermarket_extra_recycle_db_map()).map(({ id }) => id)];
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrSuperMarket: typeof mgrSuperMarket;
  }
}
