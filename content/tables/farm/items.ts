/*
 * Builds the item rows for what the farm handles: seeds, harvested crops, genes and tools. Most
 * come from the crop and tool lists, so a new crop or tool is added there; only the gift seeds and
 * the extractor are written out here.
 */
import { crops, genes, goldenCrops, hybrids } from '#content/goods/crops';
import { farmTools } from '#content/goods/farmTools';
import { goods, type Thing } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Factor on the price of a crop that is sold without an order. */
const MARKET_FACTOR = 0.7;
/**
 * Harvested things carry their own selling price, rounded to a tenth: a price of 13 sells for 9.1
 * without an order.
 */
const harvested = (itemId: number, name: string, icon: string, price: number, desc: string): Thing => [
  itemId,
  name,
  icon,
  price,
  desc,
  { sellItemAmount: Math.round(price * MARKET_FACTOR * 10) / 10 },
];

/**
 * Every crop gets a seed row, but a row for the harvest is made only where bNewItem is set. Golden
 * crops and hybrids get one without that condition.
 */
export default rows('item_template_db', 'common', [
  ...goods('farming', '婷儿', [
    [9111, '婷儿的薄荷籽', 'seeds-herb', 0, '装在她口袋里太久，有点暖。'],
    [9115, '婷儿的雏菊籽', 'seeds-blossom', 0, '她说哪儿都能活，像你。'],
  ]),
  ...goods(
    'farming',
    '助农中心',
    crops.map(({ seedId, name, icon, seedPrice, words }) => [seedId, `${name}种子`, `seeds-${icon}`, seedPrice, words.seed]),
  ),
  ...goods(
    'fresh',
    '永兴农场',
    crops.filter(({ bNewItem }) => bNewItem).map(({ itemId, name, icon, price, words }) => harvested(itemId, name, icon, price, words.crop)),
  ),
  ...goods(
    'fresh',
    '永兴农场',
    [...Object.values(goldenCrops), ...hybrids].map(({ itemId, name, icon, price, desc }) => harvested(itemId, name, icon, price, desc)),
  ),
  ...goods(
    'farming',
    '永兴农场',
    genes.map(({ itemId, crop }) => [itemId, `${crop.name}基因`, `bottle-${crop.icon}`, 0, `一小瓶${crop.name}的脾气，别摇。`]),
  ),
  ...goods(
    'farming',
    '助农中心',
    farmTools.map(({ id, name, icon, price, desc, lies }) => [id, name, icon, price, desc, lies ? { mapIcon: `icon/${lies}` } : {}]),
  ),
  ...goods('tool', '助农中心', [
    // Given again at each start, so the player must not be able to put it away.
    [9317, '基因提取器', 'test-tube', 0, '谷技术员叫它小吸管，菜叫它大夫。', { flag: Item.ITEM_FLAG_NO_SHOW }],
  ]),
]);
