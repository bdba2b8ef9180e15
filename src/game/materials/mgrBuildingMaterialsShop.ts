import { cfg, rowsBy } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { formatNumToStr, isOneDay } from '@/zvframework/tools/texts';
import type { BuildingMaterialsShopRow } from './rows';

interface ShopItemInfo {
  /** Units bought today. */
  buyAmount: number;
  /** Change of today's price, in percent. */
  rollingPrices: number;
}
interface MaterialsRecord {
  shopItemInfors: Record<number, ShopItemInfo>;
  /** Game time of the last change of prices. */
  refreshTime: number;
}

type Pieces = readonly [itemId: number, pieces: number];

const rowsOfItem = rowsBy('building_materials_shop_db', ({ itemId }) => itemId[0]);

/** The shop for building materials: today's prices and purchases. */
export class mgrBuildingMaterialsShop extends GameManager {
  static override readonly RECORD_KEY = 'mgrBuildingMaterialsShop';
  private static record: MaterialsRecord;

  static override onLoad(): void {
    mgrBuildingMaterialsShop.loadRecord();
  }
  static loadRecord(): void {
    const shopItemInfors = mapOf({ buyAmount: 0, rollingPrices: 0 });
    mgrBuildingMaterialsShop.record = mgrBuildingMaterialsShop.read<MaterialsRecord>({ shopItemInfors, refreshTime: 0 });
  }
  static saveRecord(): void {
    mgrBuildingMaterialsShop.save(mgrBuildingMaterialsShop.record);
  }

  // ——— the day's prices

  static tryRefreshShopItem(): boolean {
    const { record } = mgrBuildingMaterialsShop;
    const now = game.mgrGameTimer.getCurTime();
    if (isOneDay(record.refreshTime, now)) return false;
    record.refreshTime = now;
    mgrBuildingMaterialsShop.refreshShopItem();
    mgrBuildingMaterialsShop.saveRecord();
    return true;
  }
  static refreshShopItem(): void {
    const { shopItemInfors } = mgrBuildingMaterialsShop.record;
    cfg.forDb_building_materials_shop_db((_, { id, rollingPrices }) => {
      shopItemInfors[id] = { buyAmount: 0, rollingPrices: random(...rollingPrices) };
    });
  }
  private static infoOf(shopItemId: number): ShopItemInfo {
    return (mgrBuildingMaterialsShop.record.shopItemInfors[shopItemId] ??= { buyAmount: 0, rollingPrices: 0 });
  }
  static getShopItemRollingPrices(shopItemId: number): number {
    return mgrBuildingMaterialsShop.infoOf(shopItemId).rollingPrices;
  }
  static getShopItemBuyAmount(shopItemId: number): number {
    return mgrBuildingMaterialsShop.infoOf(shopItemId).buyAmount;
  }
  /** The price of a unit, in whole 元. */
  static calcItemPrice(shopItemId: number, bRetail: boolean): number {
    const { retailPrice, tradePrice } = cfg.get_building_materials_shop_db(shopItemId)!;
    const [, price] = bRetail ? retailPrice : tradePrice;
    return Math.ceil((price * (100 + mgrBuildingMaterialsShop.getShopItemRollingPrices(shopItemId))) / 100);
  }

  // ——— buying

  /** The row under which the shop sells an item now. */
  private static offerOf(itemId: number): BuildingMaterialsShopRow | undefined {
    const shop = mgrBuildingMaterialsShop;
    return rowsOfItem(itemId).find((row) => shop.isOnBoard(row) && shop.isUnlocked(row.id));
  }
  /** Units needed for this many pieces, and their price; undefined if the shop doesn't have enough today. */
  private static inShares([itemId, pieces]: Pieces): { id: number; shares: number; bRetail: boolean; price: number } | undefined {
    const shop = mgrBuildingMaterialsShop;
    shop.tryRefreshShopItem();
    const row = shop.offerOf(itemId);
    if (!row) return undefined;
    const { id, canTradeAmount, limitAmount } = row;
    const shares = Math.ceil(pieces / row.itemId[1]);
    const bRetail = shares < canTradeAmount;
    const bThere = shop.getShopItemBuyAmount(id) + shares <= limitAmount;
    return bThere ? { id, shares, bRetail, price: shares * shop.calcItemPrice(id, bRetail) } : undefined;
  }
  /** 元 for all these things now; null if the shop doesn't have them all today. */
  static priceOfLot(things: readonly Pieces[]): number | null {
    const lots = things.map(mgrBuildingMaterialsShop.inShares);
    return lots.reduce<number | null>((sum, lot) => (sum === null || !lot ? null : sum + lot.price), 0);
  }
  /** 元 for these things at today's price, even if the shop has too few: for comparing what is missing. */
  static worthOf(things: readonly Pieces[]): number {
    return things.reduce((sum, [itemId, pieces]) => {
      const [row] = rowsOfItem(itemId);
      return row ? sum + (pieces / row.itemId[1]) * mgrBuildingMaterialsShop.calcItemPrice(row.id, false) : sum;
    }, 0);
  }
  /** Names things with their amounts: "优质木材×4". */
  static nameLot(things: readonly Pieces[]): string {
    return things.map(([itemId, pieces]) => `${cfg.get_item_template_db(itemId)?.name}×${pieces}`).join('、');
  }
  /** Why the player can't buy all these things today; '' if they can. */
  static whyNoLot(things: readonly Pieces[]): string {
    const { offerOf, priceOfLot } = mgrBuildingMaterialsShop;
    const foreign = things.filter(([itemId]) => !offerOf(itemId)).map(([itemId]) => cfg.get_item_template_db(itemId)?.name);
    if (foreign.length > 0) return `建材店不卖${foreign.join('、')}`;
    const price = priceOfLot(things);
    if (price === null) return mgrBuildingMaterialsShop.tellLeft(things);
    const lacking = Math.ceil(price - game.mgrBag.gold);
    return lacking > 0 ? `建材店买齐要${formatNumToStr(price)}元，还差${formatNumToStr(lacking)}元` : '';
  }
  /** Tells how many pieces are left today of things that the shop is short of, for a player who can get the rest elsewhere. */
  private static tellLeft(things: readonly Pieces[]): string {
    const shop = mgrBuildingMaterialsShop;
    const left = things.flatMap((thing): Pieces[] => {
      const { id, itemId, limitAmount } = shop.offerOf(thing[0])!;
      const pieces = (limitAmount - shop.getShopItemBuyAmount(id)) * itemId[1];
      return shop.inShares(thing) || pieces <= 0 ? [] : [[thing[0], pieces]];
    });
    return `建材店今天${left.length > 0 ? `只剩${shop.nameLot(left)}` : '卖完了'}，明天进货`;
  }
  /** Buys all these things, or says why not. A short message is enough, because the player is already carrying them somewhere. */
  static buyLot(things: readonly Pieces[]): boolean {
    const why = mgrBuildingMaterialsShop.whyNoLot(things);
    if (why) return game.mgrTip.refuse(why);
    for (const thing of things) {
      const { id, shares, bRetail } = mgrBuildingMaterialsShop.inShares(thing)!;
      mgrBuildingMaterialsShop.takeShares(id, shares, bRetail);
    }
    game.mgrTip.showMsgTip(`买到${mgrBuildingMaterialsShop.nameLot(things)}`);
    return true;
  }
  private static isOnBoard({ id, since }: BuildingMaterialsShopRow): boolean {
    return Condition.holds(since, `building_materials_shop_db ${id}`);
  }
  static isUnlocked(shopItemId: number): boolean {
    return Condition.tryAnalysisCondition(cfg.get_building_materials_shop_db(shopItemId)?.condion);
  }
  /** All things, with those that the player may buy first. */
  static getshopItems(): number[] {
    const ids = Object.values(cfg.get_building_materials_shop_db_map())
      .filter(mgrBuildingMaterialsShop.isOnBoard)
      .map(({ id }) => id);
    const isOpen = mgrBuildingMaterialsShop.isUnlocked;
    return [...ids.filter(isOpen), ...ids.filter((id) => !isOpen(id))];
  }
  static canBuyShopItme(shopItemId: number, count: number, bRetail: boolean): boolean {
    const row = cfg.get_building_materials_shop_db(shopItemId);
    if (!row) {
      console.error(`商品id为：${shopItemId}的商品在building_materials_shop中不存在`);
      return false;
    }
    const bought = mgrBuildingMaterialsShop.getShopItemBuyAmount(shopItemId);
    const cost = mgrBuildingMaterialsShop.calcItemPrice(shopItemId, bRetail) * count;
    const refusals: [boolean, string][] = [
      [!Number.isInteger(count) || count < 1, '先想好要几份'],
      [bought >= row.limitAmount, '达到最大购买数量'],
      [bought + count > row.limitAmount, '超出最大购买限制'],
      [bRetail && count > row.retailMaxAmount, '超过单次购买的最大数量'],
      [!bRetail && count < row.canTradeAmount, '没有达到最大起售数量'],
      [game.mgrBag.gold < cost, '金钱不足'],
    ];
    const why = refusals.find(([bRefused]) => bRefused)?.[1];
    if (why) game.mgrTip.showMsgTip(why);
    return !why;
  }
  static buyShopItem(shopItemId: number, count: number, bRetail: boolean): void {
    const [thing, pieces] = mgrBuildingMaterialsShop.takeShares(shopItemId, count, bRetail);
    game.mgrTip.addGotItemTip(thing, pieces);
    game.mgrTip.showMsgTip('购买成功');
  }
  /** Pays, and returns the item and how many pieces came into the bag. */
  private static takeShares(shopItemId: number, count: number, bRetail: boolean): Pieces {
    const { mgrBag } = game;
    const { itemId, retailPrice, tradePrice } = cfg.get_building_materials_shop_db(shopItemId)!;
    const [currency] = bRetail ? retailPrice : tradePrice;
    const [thing, pieces] = itemId;
    mgrBag.payAll([[currency, mgrBuildingMaterialsShop.calcItemPrice(shopItemId, bRetail) * count]]);
    mgrBag.addItemAmount(thing, pieces * count, '');
    mgrBuildingMaterialsShop.infoOf(shopItemId).buyAmount += count;
    mgrBuildingMaterialsShop.saveRecord();
    return [thing, pieces * count];
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBuildingMaterialsShop: typeof mgrBuildingMaterialsShop;
  }
}
