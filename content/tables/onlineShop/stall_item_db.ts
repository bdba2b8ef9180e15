import { cloaks } from '#content/goods/cloaks';
import { priceOf } from '#content/goods/goods';
import { PHONE_PRICE } from '#content/goods/savedFor';
import { rows } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { ItemTemplateRow } from '@/game/bag/rows';
import type { StallItemRow } from '@/game/onlineShop/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import clothes from '../bag/clothes';
import furniture from '../bag/furniture';
import presents from '../bag/presents';
import tools from '../bag/tools';
import boxes from './items';

/** Goods that are also sold in the flash sale. */
const wanted = [
  107000001, 104002201, 104002203, 104002211, 104002212, 104002213, 104002114, 104003117, 104003120, 104003126, 104002407, 112001001, 112001007,
  112001008,
];
/** All goods of the app, by the words with which customers in the street ask for them. */
const kinds: Record<string, number[]> = {
  吃的: [112001001, 112001002, 112001003, 112001004, 112001005, 112001006, 112001008, 112001009],
  用的: [
    ...[112001007, 104003101, 104003104, 104003110, 104003112, 104003114, 104003115, 104003116, 104003120, 104003121, 104003125, 104003127],
    ...[104003128, 104003001, 104003002, 104003003, 104003004, 104003005, 104003006, 104003007, 104003009, 104003010, 104003014, 104003015],
    ...[104003016, 104003126, 107000001, 104003008, 104003109, 104003113, 104003118, 104003119, 104003206],
  ],
  玩的: [...[104002102, 104002103, 104002104, 104002105, 104002106, 104002107, 104002108, 104002109, 104002110, 104002111, 104002113, 104002114]],
  穿的: [201, ...cloaks.map(([id]) => id)],
  戴的: [
    ...[104002201, 104002202, 104002203, 104002204, 104002205, 104002206, 104002209, 104002212, 104002213, 104002214, 104002215, 104002216],
    ...[104002301, 104002302, 104002303],
  ],
  听的: [104002406, 104002407, 104002408, 104003117, 104003208],
  读的: [104002402, 104002403, 104002404, 104002405],
  摆的: [
    ...[104002001, 104002005, 104002007, 104002008, 104002009, 104002010, 104002207, 104002208, 104002210, 104002211, 104002217, 104002218],
    ...[104004003, 104004007, 104004008, 104004011, 104004013, 104004015, 104004016, 104004021, 104004022, 104004023],
  ],
};

/** Goods that the wind moves most: degrees a second by which it turns them, and how often it brings such a piece to the stall. */
const light = new Map<number, [degrees: number, weight?: number]>([
  [104002102, [45, 10]],
  [104002206, [40, 14]],
  [104002108, [40, 14]],
  [104002001, [40, 12]],
  [104002010, [40, 8]],
  [201, [35, 16]],
  [104002403, [35, 8]],
  [104002209, [35, 6]],
  [104004022, [35, 6]],
  [104002216, [35, 3]],
  [104002201, [35, 2]],
  [104002104, [28, 8]],
  [104002405, [28, 8]],
  [104003101, [28, 8]],
  [104004015, [28]],
  [104002208, [28]],
  [104005101, [28]],
  [104005102, [28]],
]);
/** Degrees a second by which the wind turns all other goods, by class: expensive ones are heavy and only rock. */
const heavy = [20, 14, 7, 5];

const items = new Map([boxes, clothes, furniture, presents, tools].flatMap(({ rows }) => rows as ItemTemplateRow[]).map((item) => [item.id, item]));

/** Classes of goods: the price from which each begins, and the least and most pieces in an offer. */
const classes: [from: number, least: number, most: number][] = [
  [0, 3, 6],
  [31, 2, 4],
  [67, 1, 2],
  [200, 1, 1],
];

function sold(id: number, typeUse: string): StallItemRow {
  const item = items.get(id);
  if (!item) throw new Error(`the shopping app sells ${id}, and there is no such thing`);
  const price = priceOf(item);
  const quality = classes.findLastIndex(([from]) => price >= from) + 1;
  const [, minAmount, maxAmount] = classes[quality - 1]!;
  const [addflyAngleSecond, windWeight] = light.get(id) ?? [heavy[quality - 1]!];
  return {
    id,
    name: item.name,
    icon: item.icon,
    type: wanted.includes(id) ? 1 : 0,
    quality,
    typeUse,
    addflyAngleSecond,
    ...(windWeight && { bWindy: true, windWeight }),
    minAmount,
    maxAmount,
    minPrice: Math.round(price * 0.9),
    maxPrice: Math.round(price * 1.1),
    ...(id === ItemConst.ITEM_ID_NEW_PHONE && { fixedPrice: PHONE_PRICE }),
    consumeStatisId: ITEM_REASON_DB_ID.purchase,
  };
}

export default rows(
  'stall_item_db',
  'later',
  Object.entries(kinds).flatMap(([typeUse, ids]) => ids.map((id) => sold(id, typeUse))),
);
