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

/** What stands on a shelf today, and what it costs. */
export interface ShopItem {
  shopId: number;
  /** Packs left. */
  amount: number;
  /** 元 for a pack, unrounded: today, and as a bargain. */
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
  /** Packs that were ever bought, by offer. */
  shopBuyCountInfo: Record<number, number>;
  /** Game time of the last draw. */
  lastShopRefreshTime: number;
}

const BARGAINS = 2;
/** While the river rises everybody buys everything. */
const PANIC = 5;

const newShelf = (): Shelf => {
  const items = () => listOf({ shopId: 0, amount: 0, basePrice: 0, discountPrice: 0, order: 0 });
  return { normalShops: items(), discountShops: items() };
};

/** Prices and stock of 满满超市: drawn anew at the first look each day. */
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
        BARGAINS,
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
  /** Draws until `most` are picked or nobody is left. */
  static getDiscountFood(picked: number[], candidates: { id: number; weight: number }[], most: number): number[] {
    let left = candidates;
    while (picked.length < most && left.length > 0) {
      // Without any weight left, the first in line.
      const next = RoundTableProbability(left, 'weight') ?? left[0]!;
      picked.push(next.id);
      left = left.filter((one) => one !== next);
    }
    return picked;
  }

  // ——— one offer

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
  /** Of a pack today, before the waves that go through all prices. */
  static getShopItemPrice(shopId: number): number {
    const item = mgrSuperMarket.itemOf(shopId);
    if (!item) return 0;
    return mgrSuperMarket.isDiscount(shopId) ? item.discountPrice : item.basePrice;
  }

  /** Takes packs from the shelf; `false` when there are not so many. */
  static consumeShopItem(shopId: number, count: number): boolean {
    const item = mgrSuperMarket.itemOf(shopId);
    if (!item || item.amount < count) return game.mgrTip.refuse('超市库存不足!');
    item.amount -= count;
    mgrSuperMarket.saveRecord();
    return true;
  }

  static readonly checkOut = checkOut;
  /** Notes what was bought; for offers that one may have only so often. */
  static buyShopItem(shopId: number, count: number): void {
    mgrSuperMarket.record.shopBuyCountInfo[shopId] = mgrSuperMarket.getShopItemBuyCount(shopId) + count;
    mgrSuperMarket.saveRecord();
  }
  static getShopItemBuyCount(shopId: number): number {
    return mgrSuperMarket.record.shopBuyCountInfo[shopId] ?? 0;
  }
  /** What a player can take today. */
  static getMostToBuy(shopId: number): number {
    const { foreverLimit } = cfg.get_supermarket_shop_db(shopId) ?? {};
    const rest = mgrSuperMarket.getShopItemRestNum(shopId);
    return foreverLimit ? Math.max(0, Math.min(rest, foreverLimit - mgrSuperMarket.getShopItemBuyCount(shopId))) : rest;
  }

  // ——— prices for others

  static getPriceMultiplier(): number {
    const { mgrCataclysm, mgrCataclysm2 } = game;
    if (mgrCataclysm.isPanic()) return PANIC;
    return mgrCataclysm2.isAterCataclysm() ? mgrCataclysm2.priceWave / 100 : 1;
  }
  /** What one of a thing usually costs. Ask only for things that stand on a shelf by themselves. */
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
