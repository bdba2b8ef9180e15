import { GROUPS, type Group, priceOf } from '#content/goods/goods';
import { type Grocery, groceries, SAUSAGE, SAUSAGES } from '#content/goods/groceries';
import foods from '#content/tables/bag/foods';
import presents from '#content/tables/bag/presents';
import ingredients from '#content/tables/cooking/items';
import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';
import type { SupermarketShopRow } from '@/game/supermarket/rows';
import { SuperMarketGoodsType as SHELF } from '@/game/supermarket/SuperMarketGoodsType';

/** Items are sold here if their own text names this shop as their source. */
const goods = [...ingredients.rows, ...foods.rows, ...presents.rows]
  .map((row) => row as ItemTemplateRow)
  .filter(({ access }) => access === '满满超市');

/** How a group is sold: its shelf and its place there, the word for one pack, the game days that it keeps, and packs a day. */
const ways: Partial<Record<Group, { type: number; order: number; unitName: string; keeps: number; dailyLimit: number; Condition?: string }>> = {
  staple: { type: SHELF.daily, order: 200, unitName: '份', keeps: 30, dailyLimit: 8 },
  fresh: { type: SHELF.fruit, order: 0, unitName: '个', keeps: 5, dailyLimit: 9 },
  drink: { type: SHELF.fruit, order: 200, unitName: '瓶', keeps: 20, dailyLimit: 9 },
  snack: { type: SHELF.general, order: 0, unitName: '包', keeps: 30, dailyLimit: 8 },
  // Presents, once the player knows some neighbours
  present: { type: SHELF.general, order: 200, unitName: '件', keeps: 0, dailyLimit: 2, Condition: 'DAY>=8' },
};
const units: Record<number, string> = {
  104001103: '桶',
  104001104: '罐',
  104001105: '块',
  104001106: '罐',
  104001107: '袋',
  104001303: '根',
  104001307: '块',
  104001309: '支',
  104001311: '块',
  104001501: '盒',
  104001702: '把',
  104001706: '串',
  104001707: '盒',
  104001708: '盒',
};

/** Returns the range of the daily change of a price: 8 % up or down, in steps of a 角. Goods for less than 1 元 always cost the same. */
const breath = (price: number): [number, number] => {
  const most = price < 1 ? 0 : Math.max(0.1, Math.round(0.8 * price) / 10);
  return [-most, most];
};
/** Returns the days that a bargain keeps: half as long, because it is older. */
const older = (keeps: number): number => Math.ceil(keeps / 2);

const bargain = { discountRatio: [7, 8], discountWeight: 1 } satisfies Partial<SupermarketShopRow>;

const offer = (item: ItemTemplateRow, place: number): SupermarketShopRow => {
  const group = (Object.keys(GROUPS) as Group[]).find((name) => GROUPS[name].id === item.attributionType)!;
  const { keeps, ...way } = ways[group]!;
  const price = priceOf(item);
  return {
    id: item.id,
    ...way,
    order: way.order + place,
    name: item.name,
    unitName: units[item.id] ?? way.unitName,
    icon: item.icon,
    desc: item.desc,
    itemIds: [[item.id, 1]],
    priceWeight: [1],
    qualityGuaranteeHours: [keeps],
    discountQualityGuaranteeHours: [older(keeps)],
    durability: [0],
    basePrice: price,
    priceFluctuationRange: breath(price),
    ...bargain,
    discountDailyLimit: way.dailyLimit,
  };
};
/** Returns the offer for an ingredient. Some are sold only to a player who has cooked often enough. */
const ingredient = (item: ItemTemplateRow, place: number, { thing: [, , , , desc], unit, keeps, aDay, practised }: Grocery): SupermarketShopRow => ({
  ...offer(item, place),
  ...(item.id === SAUSAGE && { id: SAUSAGES }),
  type: SHELF.daily,
  unitName: unit,
  desc,
  qualityGuaranteeHours: [keeps],
  discountQualityGuaranteeHours: [older(keeps)],
  dailyLimit: aDay,
  discountDailyLimit: aDay,
  ...(practised && { Condition: `COOKED>=${practised}` }),
});

export default rows('supermarket_shop_db', 'common', [
  ...goods.map((item, place) => {
    const grocery = groceries.find(({ thing }) => thing[0] === item.id);
    return grocery ? ingredient(item, place, grocery) : offer(item, place);
  }),
  // The gift bag of 阮姐: a breakfast, a lunch and something sweet.
  {
    id: 25,
    type: SHELF.general,
    order: 100,
    name: '阮姐的一天袋',
    unitName: '袋',
    icon: 'icon/shopping-bags',
    desc: '早饭、午饭、一块甜的。晚饭你自己想办法。',
    itemIds: [
      [104001101, 2],
      [104001106, 1],
      [104001307, 1],
      [104001501, 2],
    ],
    priceWeight: [12, 10, 9, 10],
    qualityGuaranteeHours: [4, 30, 3, 5],
    discountQualityGuaranteeHours: [2, 10, 1, 2],
    durability: [0, 0, 0, 0],
    basePrice: 38,
    priceFluctuationRange: breath(38),
    ...bargain,
    dailyLimit: 3,
    discountDailyLimit: 3,
  },
]);
