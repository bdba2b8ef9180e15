import { cfg } from '@/cfg';
import { gameDay } from '@/zvframework/DayCount';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';

interface ShopRecord {
  week: number;
  /** Place on the shelf → purchases there this week. */
  counts: Record<number, number>;
}

const DAYS = 7;
/** Full weeks since the start of this life. The first game day is a Monday. */
const thisWeek = (): number => Math.floor((gameDay() - 1) / DAYS);
const NO_LIMIT = -1;

/** The shop that takes the neighbours' coins. Its shelf changes on Mondays. */
export class mgrTrustShop extends GameManager {
  static override readonly RECORD_KEY = 'mgrTrustShop';
  private static record: ShopRecord;

  static override onLoad(): void {
    mgrTrustShop.record = mgrTrustShop.read<ShopRecord>({ week: 0, counts: mapOf(0) });
  }

  /** The offer in each place of the shelf this week. */
  static getShopIds(): number[] {
    const places: number[][] = [];
    cfg.forDb_trust_shop_db((_id, { id, slot }) => {
      (places[slot] ??= []).push(id);
    });
    return places.map((ids) => ids[thisWeek() % ids.length]!);
  }
  static getDaysLeft(): number {
    return DAYS - ((gameDay() - 1) % DAYS);
  }
  static getShopItemBuyCount(index: number): number {
    return mgrTrustShop.record.week === thisWeek() ? (mgrTrustShop.record.counts[index] ?? 0) : 0;
  }
  static isSoldOut(shopId: number, index: number): boolean {
    const { maxBuyCount } = cfg.get_trust_shop_db(shopId)!;
    return maxBuyCount !== NO_LIMIT && mgrTrustShop.getShopItemBuyCount(index) >= maxBuyCount;
  }

  static buyShopItem(shopId: number, index: number): boolean {
    const { mgrBag, mgrTip } = game;
    const { price, items, ownItems } = cfg.get_trust_shop_db(shopId)!;
    const [coin, amount] = price;
    const refusal =
      (mgrTrustShop.getShopIds()[index] !== shopId && '货架刚换过，再看看吧') ||
      (mgrTrustShop.isSoldOut(shopId, index) && '这周的换完了，星期一再来') ||
      (ownItems.some((itemId) => mgrBag.getItemAmountIncludeWarehouse(itemId) > 0) && '你已经有一件了') ||
      (mgrBag.getItemAmount(coin) < amount && '委托币不够，再帮几个忙吧');
    if (refusal) return mgrTip.refuse(refusal);
    mgrBag.addItemAmount(coin, -amount, '');
    const { record } = mgrTrustShop;
    if (record.week !== thisWeek()) Object.assign(record, { week: thisWeek(), counts: {} });
    record.counts[index] = (record.counts[index] ?? 0) + 1;
    mgrTrustShop.save(record);
    mgrBag.giveAndShow(items);
    return true;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrTrustShop: typeof mgrTrustShop;
  }
}
