import { priceOf } from '#content/goods/goods';
import type { AdEventRow } from '@/game/ads/rows';
import type { DropItem, DropRow, ItemTemplateRow } from '@/game/bag/rows';
import type { JinrenBaseConfigRow, JinrenEventRow, JinrenPointRow, JinrenStageRow, RewardAmounts } from '@/game/cleaning/rows';
import type { FarmOrderRow, FarmRipeItemRow } from '@/game/farm/rows';
import type { HouseTypeRow } from '@/game/housing/rows';
import type {
  BuildingMaterialsShopRow,
  BuildingMaterialsTaskRow,
  ProcessingPlantMergeRow,
  SteelWorkshopBaseConfigRow,
  SteelWorkshopRebatesRow,
} from '@/game/materials/rows';
import { ENVELOPE, STEEL_PRICE } from '@/game/materials/steelPrice';
import type { StallItemRow } from '@/game/onlineShop/rows';
import type { MoneyTreeBaseConfigRow } from '@/game/parks/rows';
import { PET_SKILL_TYPE, type PetSkillRow } from '@/game/pets/rows';
import type { PigConfigRow } from '@/game/pigs/rows';
import type { NpcShopRow } from '@/game/shop/rows';
import type { PlotMainTaskRow } from '@/game/story/rows';
import type { LiveStreamingAnchorFansRow, LiveStreamingShoppingTrolleyRow } from '@/game/streaming/rows';
import type { StallBaseConfigRow } from '@/game/streetstall/rows';
import type { SupermarketShopRow } from '@/game/supermarket/rows';
import type { BaseTaskRow } from '@/game/tasks/rows';
import type { TravelerPlaceRow } from '@/game/trains/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import type { CopRow } from '@/zvframework/services/mgrCop';
import { StoneReader } from './rawStones';
import { gather, homesOf, type Source } from './readTables';
import { bestLane } from './sweptLanes';

/** A way to get money without work, and the 元 that it brings in a game day. */
export interface Way {
  what: string;
  aDay: number;
}
/** 元 that a way without work may bring in a game day, at most. */
export const MOST = 20;

/** Pieces of one item that a player carries to a buyer in a day. */
const LOAD = 30;
/** Game days that a player lives on a real day. */
const DAYS_A_SITTING = 4;
/** Game days over which a gain is spread that comes once in a life. */
const SPREAD_DAYS = 30;
const REAL_DAY = 86_400;
/** Game minutes of a day, from 7:00 to 21:00. */
const MINUTES = 14 * 60;
/** 元 that a calf brings at a time, on average. */
const COIN = 50;
/** Part of the price in town that a dealer pays for goods of the shopping app. */
const DEALER = 0.5;

/** Items that the sweeper brings home, in the order of `rewardAmounts`. */
const SWEPT = [ItemConst.ITEM_ID_GOLD, 101, 102, 103, 104];

/** 元 that each video brings. A new video that pays without work has to be added here. */
const VIDEOS: Record<string, number> = {
  video_free_gold: 500,
  // The price of an old hen, less the 60 元 that she has cost.
  video_add_fly_sky_anim_money: 1940,
  // A day's profit from a share and a shop, if it is certain instead of likely.
  video_ask_experts: 113,
  // The price that the video saves the player, who can then sell the item.
  video_taobao_limit: 60,
};

/** The rows of all tables, by the name of their table. */
class Economy {
  readonly tables;
  private readonly items: ReadonlyMap<number, ItemTemplateRow>;

  constructor(sources: readonly Source[]) {
    this.tables = gather(sources, homesOf('slot1'));
    this.items = new Map(this.all<ItemTemplateRow>('item_template_db').map((item) => [item.id, item]));
  }
  all<T>(name: string): T[] {
    return Object.values(this.tables[name] ?? {}) as T[];
  }
  nameOf(id: number): string {
    return this.items.get(id)?.name ?? String(id);
  }
  /** Returns 元 for a new piece. */
  priceOf(id: number): number {
    const item = this.items.get(id);
    return item ? priceOf(item) : 0;
  }
  /** Returns 元 that a buyer pays for a piece. */
  worthOf(id: number): number {
    return id === ItemConst.ITEM_ID_GOLD ? 1 : (this.items.get(id)?.sellItemAmount ?? 0);
  }
}

const sum = (amounts: readonly number[]): number => amounts.reduce((all, one) => all + one, 0);

/** Returns all ways that the tables leave open, the best first. */
export function freeMoney(sources: readonly Source[]): Way[] {
  const economy = new Economy(sources);
  const shops = cheapest(economy);
  const reader = new StoneReader(economy.tables);
  const sweeps = sweeper(economy);
  return [
    ...trade(economy, shops),
    ...byTrain(economy),
    lists(economy),
    farmOrders(economy, shops),
    ...houses(economy),
    moneyTree(economy),
    calf(economy),
    underOaks(economy),
    steelDriver(economy),
    sweeps,
    ...shortShifts(economy),
    ...webShop(economy),
    ...videos(economy, { video_jinren_immediate_finish: sweeps.aDay }),
    { what: 'raw stones that promise more than they cost', aDay: reader.inTheShop() },
    { what: 'raw stones under the hammer', aDay: reader.underTheHammer() },
  ]
    .filter(({ aDay }) => aDay >= 1)
    .sort((a, b) => b.aDay - a.aDay);
}

// ——— goods bought in one place and sold in another

/** Item id → its lowest price, and the pieces that a day offers at that price. */
type Shops = ReadonlyMap<number, { price: number; most: number }>;
function cheapest(economy: Economy): Shops {
  const shops = new Map<number, { price: number; most: number }>();
  const offer = (id: number, price: number, most: number) => {
    if (price > 0 && price < (shops.get(id)?.price ?? Infinity)) shops.set(id, { price, most });
  };
  for (const { itemId, price } of economy.all<NpcShopRow>('npc_shop_db')) if (itemId) offer(itemId, price, LOAD);
  for (const { itemIds, basePrice, priceFluctuationRange, dailyLimit } of economy.all<SupermarketShopRow>('supermarket_shop_db'))
    if (itemIds.length === 1) offer(itemIds[0]![0], (basePrice + priceFluctuationRange[0]!) / itemIds[0]![1], dailyLimit * itemIds[0]![1]);

  // The best friend of a streamer pays least.
  const fans = economy.all<LiveStreamingAnchorFansRow>('live_streaming_anchor_fans_db');
  for (const { anchorId, type, shopItem, price, limitAmount } of economy.all<LiveStreamingShoppingTrolleyRow>('live_streaming_shopping_trolley_db'))
    if (type === 1)
      offer(shopItem, (price * Math.min(...fans.filter((row) => row.anchorId === anchorId).map((row) => row.discountAmount))) / 100, limitAmount);
  return shops;
}

function trade(economy: Economy, shops: Shops): Way[] {
  const priced = (table: string) => economy.all<{ id: number; sellPrice: number }>(table).map(({ id, sellPrice: price }) => ({ id, price }));
  const buyers: [who: string, things: { id: number; price: number }[]][] = [
    ['the ranch', economy.all('ranch_produce_db')],
    ['the market', economy.all<FarmRipeItemRow>('farm_ripe_item_db').map(({ id }) => ({ id, price: economy.worthOf(id) }))],
    ['the timber yard', priced('felling_wood_db')],
    ['the furniture shop', priced('furniture_db')],
    ['a dealer', economy.all<StallItemRow>('stall_item_db').map(({ id, maxPrice }) => ({ id, price: DEALER * maxPrice }))],
  ];
  return buyers.flatMap(([who, things]) =>
    things.map(({ id, price }): Way => {
      const from = shops.get(id);
      return { what: `${economy.nameOf(id)} from a shop to ${who}`, aDay: from ? (price - from.price) * Math.min(from.most, LOAD) : 0 };
    }),
  );
}

/**
 * Goods that the plant makes from materials of the builders' yard, sold where the train is paid best. Materials that the yard doesn't sell take work,
 * so they count with their full price.
 */
function byTrain(economy: Economy): Way[] {
  const yard = new Map(economy.all<BuildingMaterialsShopRow>('building_materials_shop_db').map((row) => [row.itemId[0], row]));
  const rise = Math.max(0, ...economy.all<TravelerPlaceRow>('traveler_place_db').map(({ price: [least, most] }) => (least + most) / 2));
  return economy.all<ProcessingPlantMergeRow>('processing_plant_merge_db').map(({ id, recipe }) => {
    const parts = recipe.map(([part, amount]) => {
      const { itemId: [, unit] = [0, 1], tradePrice: [, price] = [0, economy.priceOf(part)], limitAmount = LOAD } = yard.get(part) ?? {};
      return { cost: (amount * price) / unit, most: Math.floor((limitAmount * unit) / amount) };
    });
    const gain = economy.worthOf(id) * (1 + rise / 100) - sum(parts.map(({ cost }) => cost));
    return { what: `${economy.nameOf(id)} made of the yard's goods, by train`, aDay: gain * Math.min(LOAD, ...parts.map(({ most }) => most)) };
  });
}

/**
 * Materials on the lists of the building materials factory, bought at the builders' yard. The yard doesn't sell all of them. A player can carry only
 * `LOAD` pieces of the others in a day, which limits how often the lists can be filled.
 */
function lists(economy: Economy): Way {
  const yard = new Map(
    economy.all<BuildingMaterialsShopRow>('building_materials_shop_db').map(({ itemId: [id, pieces], tradePrice }) => [id, tradePrice[1] / pieces]),
  );
  const tasks = economy.all<BuildingMaterialsTaskRow>('building_materials_task_db');
  const wanted = tasks.flatMap(({ taskDemands }) => taskDemands);
  const cost = sum(wanted.map(([id, amount]) => amount * (yard.get(id) ?? economy.priceOf(id))));
  const paid = sum(tasks.flatMap(({ rewardItems }) => rewardItems).map(([id, amount]) => amount * economy.worthOf(id)));
  const foreign = sum(wanted.map(([id, amount]) => (yard.has(id) ? 0 : amount)));
  return { what: "the works' lists, bought at the yard", aDay: (paid - cost) / Math.max(1, foreign / LOAD) };
}

/** Goods from shops for the farm's customers, who also buy the player's own crops. */
function farmOrders(economy: Economy, shops: Shops): Way {
  const ordered = new Map(economy.all<FarmRipeItemRow>('farm_ripe_item_db').map(({ id, price }) => [id, price]));
  const gains = economy.all<FarmOrderRow>('farm_order_db').map(({ orderItemIds, orderItemTypeNum, orderItemNum: [least, most], orderCd }) => {
    const each = orderItemIds.map((itemId) => {
      const from = shops.get(itemId);
      return from && from.most >= least ? Math.max(0, (ordered.get(itemId) ?? 0) - from.price) : 0;
    });
    return ((sum(each) / each.length) * orderItemTypeNum * (least + most)) / 2 / orderCd;
  });
  return { what: "shop goods for all of the farm's customers", aDay: sum(gains) };
}

// ——— money that grows by itself

const houses = (economy: Economy): Way[] =>
  economy.all<HouseTypeRow>('house_type_db').map(({ propertyName, totalPrice, sellPrice2 }) => ({
    what: `${propertyName} bought before the new district and sold after it`,
    aDay: (sellPrice2 - totalPrice) / SPREAD_DAYS,
  }));

function moneyTree(economy: Economy): Way {
  const what = 'the money tree';
  const [tree] = economy.all<MoneyTreeBaseConfigRow>('money_tree_base_config_db');
  if (!tree) return { what, aDay: 0 };
  const falls = economy.all<DropRow>('drop_db').find(({ dropId }) => dropId === tree.dropId);
  const fallen = Object.entries(falls ?? {}).flatMap(([column, item]) => (/^dropItem\d/.test(column) ? [item as DropItem] : []));
  const weights = sum(fallen.map(([, , , weight]) => weight));
  const perDraw = sum(fallen.map(([id, least, most, weight]) => (economy.worthOf(id) * weight * (least + most)) / 2)) / Math.max(1, weights);
  return { what, aDay: (perDraw * tree.shakeCount * (tree.dropMoneyNum[0] + tree.dropMoneyNum[1])) / 2 / tree.shakeDropCd };
}

function calf(economy: Economy): Way {
  const days = economy.all<PetSkillRow>('pet_skill_db').flatMap(({ type, descValue }) => (type === PET_SKILL_TYPE.coin ? descValue : []));
  return { what: "the calf's coins", aDay: COIN / Math.min(...days) };
}

/** Finds of the pigs, which cost nothing. In each minute of the day something may come up, and then for some hours nothing does. */
function underOaks(economy: Economy): Way {
  const [pigs] = economy.all<PigConfigRow>('pig_config_db');
  const finds = pigs?.garbages.map(([itemId, chance]) => economy.worthOf(itemId) * Math.min(24 / pigs.garbageCd, MINUTES * chance)) ?? [];
  return { what: 'what pigs find under their oaks', aDay: sum(finds) };
}

/** Bribes of the steel driver, for a player who orders all the steel of each day and takes every envelope. */
function steelDriver(economy: Economy): Way {
  const percents = economy.all<SteelWorkshopRebatesRow>('steel_workshop_rebates_db').map(({ rebates }) => rebates);
  const [hall] = economy.all<SteelWorkshopBaseConfigRow>('steel_workshop_base_config_db');
  const load = ((hall?.dailyTotal[1] ?? 0) * sum(STEEL_PRICE)) / 2;
  const envelope = (load * sum(percents)) / 100 / Math.max(1, percents.length);
  return { what: "the steel driver's envelopes", aDay: (envelope * (ENVELOPE.goesWell - (1 - ENVELOPE.goesWell) / 2)) / ENVELOPE.orders };
}

/** Rewards of steps that count shifts. A single parcel is a shift as well, so what such a step pays isn't for hours of work. */
function shortShifts(economy: Economy): Way[] {
  const counts = new Set(economy.all<BaseTaskRow>('base_task_db').flatMap(({ id, exeMsg }) => (exeMsg === 'MSG_FINISH_SHIFT' ? id : [])));
  const steps = economy.all<PlotMainTaskRow>('plot_main_task_db').filter(({ baseTaskId = 0 }) => counts.has(baseTaskId));
  return steps.map(({ title, rewardItems = [] }) => ({
    what: `${title}, for shifts of a minute`,
    aDay: sum(rewardItems.map(([id, amount]) => amount * economy.worthOf(id))) / SPREAD_DAYS,
  }));
}

/**
 * The sweeper drives while the player works elsewhere. The best town counts, because a player can open the plan again and again until that town
 * comes.
 */
function sweeper(economy: Economy): Way {
  const [base] = economy.all<JinrenBaseConfigRow>('jinren_base_config_db');
  const worthOf = (amounts: RewardAmounts): number => sum(amounts.map((amount, i) => amount * economy.worthOf(SWEPT[i]!)));
  const events = new Map(economy.all<JinrenEventRow>('jinren_event_db').map(({ id, rewardAmounts }) => [id, worthOf(rewardAmounts)]));
  const points = economy.all<JinrenPointRow>('jinren_point_db');
  const stages = economy.all<JinrenStageRow>('jinren_stage_db').filter(({ bRewardStage }) => !bRewardStage);
  const pays = stages.map(({ id, baseMoney, stageNeedScore }) =>
    bestLane(
      base!,
      points.filter(({ stageId }) => stageId === id),
      stageNeedScore,
      baseMoney,
      ({ rewardAmounts, eventIds }) => worthOf(rewardAmounts) + sum(eventIds.map((event) => events.get(event) ?? 0)) / Math.max(1, eventIds.length),
    ),
  );
  return { what: 'the sweeper, beside other work', aDay: Math.max(0, ...pays) };
}

/** Returns 元 that a shelf of the online shop brings in a day. */
function perShelf(economy: Economy, stall: StallBaseConfigRow): number {
  const goods = economy.all<StallItemRow>('stall_item_db').filter(({ maxAmount }) => maxAmount >= stall.stallOnlineSellCount);
  const price = sum(goods.map(({ minPrice, maxPrice }) => (minPrice + maxPrice) / 2)) / Math.max(1, goods.length);
  return (stall.stallOnlineSellCount * price * stall.stallOnlinePriceParam[2]!) / 100;
}
const webShop = (economy: Economy): Way[] =>
  economy.all<StallBaseConfigRow>('stall_base_config_db').map((stall) => ({
    what: 'the shelves of the web shop',
    aDay: perShelf(economy, stall) * (stall.stallOnlineGridCount - stall.stallOnlineNeedAdUnlockGrids.length),
  }));

function videos(economy: Economy, more: Record<string, number>): Way[] {
  const allShelves = sum(
    economy.all<StallBaseConfigRow>('stall_base_config_db').map((stall) => perShelf(economy, stall) * stall.stallOnlineGridCount),
  );
  const worths: Record<string, number> = { ...VIDEOS, ...more, video_stall_online_sell: allShelves };
  const counts = new Map(economy.all<CopRow>('cop_db').map(({ id, defaultValue }) => [id, Number(defaultValue)]));
  return economy.all<AdEventRow>('ad_event_db').flatMap(({ id, cd, remainCountCopKey = '' }): Way[] => {
    const worth = worths[id];
    const most = counts.get(remainCountCopKey) ?? Number.POSITIVE_INFINITY;
    return worth ? [{ what: id, aDay: (worth * Math.min(most, REAL_DAY / (cd || 1))) / DAYS_A_SITTING }] : [];
  });
}
