import type { AdEventRow } from '@/game/ads/rows';
import type { DropItem, DropRow, ItemTemplateRow } from '@/game/bag/rows';
import type { FarmOrderRow, FarmRipeItemRow } from '@/game/farm/rows';
import type { HouseTypeRow } from '@/game/housing/rows';
import type { StallItemRow } from '@/game/onlineShop/rows';
import type { MoneyTreeBaseConfigRow } from '@/game/parks/rows';
import type { NpcShopRow } from '@/game/shop/rows';
import type { LiveStreamingAnchorFansRow, LiveStreamingShoppingTrolleyRow } from '@/game/streaming/rows';
import type { StallBaseConfigRow } from '@/game/streetstall/rows';
import type { SupermarketShopRow } from '@/game/supermarket/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import { COMMON, gather, type Source } from './readTables';

/** Money for which nobody has worked, and what it comes to in a day of the game. */
export interface Way {
  what: string;
  aDay: number;
}
/** 元 a day that a walk and some taps may bring. */
export const MOST = 20;

/** Pieces of one thing that somebody carries about for it in a day. */
const LOAD = 30;
/** Days of the game in one of the calendar. */
const DAYS_A_SITTING = 4;
/** Days over which something is spread that comes once in a life. */
const ONCE = 30;
const REAL_DAY = 86_400;
/** Part of what a dealer gives for goods of the web. */
const DEALER = 0.5;

/** What a video brings, in 元. Whoever adds one that pays without work adds it here. */
const VIDEOS: Record<string, number> = {
  video_free_gold: 500,
  // For an old hen, which has cost 60.
  video_add_fly_sky_anim_money: 1940,
  // A day's profit of a share and of a shop that is certain instead of likely.
  video_ask_experts: 141,
};

/** All ways that the tables leave open, the best first. */
export function freeMoney(sources: readonly Source[]): Way[] {
  const tables = gather(sources, [...COMMON, 'screens']);
  const all = <T>(name: string): T[] => Object.values(tables[name] ?? {}) as T[];
  const items = new Map(all<ItemTemplateRow>('item_template_db').map((item) => [item.id, item]));

  // ——— bought here, sold there

  /** Thing → the least it costs, and how many of it there are at that price in a day. */
  const shops = new Map<number, { price: number; most: number }>();
  const offer = (id: number, price: number, most: number) => {
    if (price > 0 && price < (shops.get(id)?.price ?? Infinity)) shops.set(id, { price, most });
  };
  for (const { itemId, price } of all<NpcShopRow>('npc_shop_db')) if (itemId) offer(itemId, price, LOAD);
  for (const { itemIds, basePrice, priceFluctuationRange, dailyLimit } of all<SupermarketShopRow>('supermarket_shop_db'))
    if (itemIds.length === 1) offer(itemIds[0]![0], (basePrice + priceFluctuationRange[0]!) / itemIds[0]![1], dailyLimit * itemIds[0]![1]);

  // Whoever knows an anchor best pays least.
  const fans = all<LiveStreamingAnchorFansRow>('live_streaming_anchor_fans_db');
  for (const { anchorId, type, shopItem, price, limitAmount } of all<LiveStreamingShoppingTrolleyRow>('live_streaming_shopping_trolley_db'))
    if (type === 1)
      offer(shopItem, (price * Math.min(...fans.filter((row) => row.anchorId === anchorId).map((row) => row.discountAmount))) / 100, limitAmount);

  const ripe = all<FarmRipeItemRow>('farm_ripe_item_db');
  const buyers: [who: string, things: { id: number; price: number }[]][] = [
    ['the ranch', all('ranch_produce_db')],
    ['the market', ripe.map(({ id }) => ({ id, price: items.get(id)?.sellItemAmount ?? 0 }))],
    ['the timber yard', all<{ id: number; sellPrice: number }>('felling_wood_db').map(({ id, sellPrice: price }) => ({ id, price }))],
    ['the furniture shop', all<{ id: number; sellPrice: number }>('furniture_db').map(({ id, sellPrice: price }) => ({ id, price }))],
    ['a dealer', all<StallItemRow>('stall_item_db').map(({ id, maxPrice }) => ({ id, price: DEALER * maxPrice }))],
  ];
  const trade = buyers.flatMap(([who, things]) =>
    things.map(({ id, price }): Way => {
      const from = shops.get(id);
      return { what: `${items.get(id)?.name ?? id} from a shop to ${who}`, aDay: from ? (price - from.price) * Math.min(from.most, LOAD) : 0 };
    }),
  );

  // What customers order and the shops have, beside crops of one's own.
  const ordered = new Map(ripe.map(({ id, price }) => [id, price]));
  const orders = all<FarmOrderRow>('farm_order_db').map(({ id, orderItemIds, orderItemTypeNum, orderItemNum: [least, most], orderCd }): Way => {
    const gains = orderItemIds.map((itemId) => {
      const from = shops.get(itemId);
      return from && from.most >= least ? Math.max(0, (ordered.get(itemId) ?? 0) - from.price) : 0;
    });
    const mean = gains.reduce((sum, gain) => sum + gain, 0) / gains.length;
    return { what: `shop goods for the farm's customer ${id}`, aDay: (mean * orderItemTypeNum * (least + most)) / 2 / orderCd };
  });
  const customers = { what: "shop goods for all of the farm's customers", aDay: orders.reduce((sum, { aDay }) => sum + aDay, 0) };

  // ——— what grows by itself

  const houses = all<HouseTypeRow>('house_type_db').map(
    ({ propertyName, totalPrice, sellPrice2 }): Way => ({
      what: `${propertyName} bought before the new district and sold after it`,
      aDay: (sellPrice2 - totalPrice) / ONCE,
    }),
  );

  const [stall] = all<StallBaseConfigRow>('stall_base_config_db');
  const goods = all<StallItemRow>('stall_item_db').filter(({ maxAmount }) => maxAmount >= (stall?.stallOnlineSellCount ?? 0));
  const price = goods.reduce((sum, { minPrice, maxPrice }) => sum + (minPrice + maxPrice) / 2, 0) / Math.max(1, goods.length);
  const perShelf = stall ? (stall.stallOnlineSellCount * price * stall.stallOnlinePriceParam[2]!) / 100 : 0;
  const shelves = stall ? stall.stallOnlineGridCount - stall.stallOnlineNeedAdUnlockGrids.length : 0;

  const [tree] = all<MoneyTreeBaseConfigRow>('money_tree_base_config_db');
  const falls = all<DropRow>('drop_db').find(({ dropId }) => dropId === tree?.dropId);
  const fallen = Object.entries(falls ?? {}).flatMap(([column, item]) => (/^dropItem\d/.test(column) ? [item as DropItem] : []));
  const worthOf = (id: number): number => (id === ItemConst.ITEM_ID_GOLD ? 1 : (items.get(id)?.sellItemAmount ?? 0));
  const perDraw =
    fallen.reduce((sum, [id, least, most, weight]) => sum + (worthOf(id) * weight * (least + most)) / 2, 0) /
    Math.max(
      1,
      fallen.reduce((sum, [, , , weight]) => sum + weight, 0),
    );
  const moneyTree: Way = {
    what: 'the money tree',
    aDay: tree ? (perDraw * tree.shakeCount * (tree.dropMoneyNum[0] + tree.dropMoneyNum[1])) / 2 / tree.shakeDropCd : 0,
  };

  const videos = all<AdEventRow>('ad_event_db').flatMap(({ id, cd }): Way[] => {
    const worth = id === 'video_stall_online_sell' ? perShelf * (stall?.stallOnlineGridCount ?? 0) : VIDEOS[id];
    return worth ? [{ what: `${id}`, aDay: (worth * Math.min(3, REAL_DAY / (cd || 1))) / DAYS_A_SITTING }] : [];
  });

  return [...trade, customers, ...houses, moneyTree, { what: 'the shelves of the web shop', aDay: perShelf * shelves }, ...videos]
    .filter(({ aDay }) => aDay >= 1)
    .sort((a, b) => b.aDay - a.aDay);
}
