/*
 * Holds the tables for mussels and the pearls in them, and derives two kinds of output from each:
 * short item tuples (`Thing`) and full rows for the seaside game. `PEARL` and `MUSSEL` give the
 * ids by which the tables refer to each other. The tuples are read by position, so a column added
 * or moved in a table must be changed in the mappings below it too.
 */
import type { MusselItemRow, MusselRow } from '@/game/seaside/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import type { Thing } from './goods';

/**
 * `chipped` and `lucky` have no entry in `pearls`; their rows are written out separately.
 */
export const PEARL = {
  grey: 126004101,
  milk: 126004102,
  pink: 126004103,
  violet: 126004104,
  black: 126004105,
  gold: 126004106,
  rainbow: 126004107,
  moon: 126004108,
  chipped: 126004109,
  lucky: 8111,
} as const;
export const MUSSEL = { river: 126004001, fan: 126004002, black: 126004003, old: 126004004, moon: ItemConst.ITEM_ID_MOONLIGHT_MUSSEL } as const;

/** Pearls: id, name, icon, price in 元, stages of light before the shell opens, and description. */
const pearls: readonly [id: number, name: string, icon: string, price: number, level: number, desc: string][] = [
  [PEARL.grey, '灰珠', 'pearl-grey', 1.5, 1, '它也努力过了。'],
  [PEARL.milk, '白珠', 'pearl-milk', 5, 1, '圆得很认真。'],
  [PEARL.pink, '粉珠', 'pearl-pink', 14, 2, '蚌脸红的那天长出来的。'],
  [PEARL.violet, '紫珠', 'pearl-violet', 38, 3, '傍晚掉进海里，没捞全。'],
  [PEARL.black, '黑珠', 'pearl-black', 110, 4, '不说话，也没人敢压它的价。'],
  [PEARL.gold, '金珠', 'pearl-gold', 330, 5, '贝婆婆盯了它十年，它盯了贝婆婆十一年。'],
  [PEARL.rainbow, '彩珠', 'pearl-rainbow', 1200, 5, '雨停的时候，有一截彩虹没赶上。'],
  [PEARL.moon, '月光珠', 'pearl-moon', 70, 4, '关了灯，它替你值夜班。'],
];
/**
 * Skips the fifth column, the stages of light, which an item tuple has no place for.
 */
export const pearlThings: Thing[] = pearls.map(([id, name, icon, price, , desc]) => [id, name, icon, price, desc]);
const [CHIPPED, LUCKY] = ['缺角珠', '幸运珠'];
/**
 * Kept apart from `pearlThings` and priced at 0. `pearlRows` takes the description from index 4 of
 * this tuple.
 */
export const lostPearl: Thing = [PEARL.chipped, CHIPPED, 'pearl-chipped', 0, '缺了一个角，所以一眼就认得出来。'];
/**
 * Unlike the item tuples, these rows need the `icon/` prefix and use one picture for both the
 * closed and the open state. The lucky pearl appears only here, not among the tuples.
 */
export const pearlRows: MusselItemRow[] = [
  ...pearls.map(([id, name, icon, sellPrice, level, desc]) => ({ id, name, desc, icon: `icon/${icon}`, openIcon: `icon/${icon}`, sellPrice, level })),
  { id: PEARL.chipped, name: CHIPPED, desc: lostPearl[4], icon: 'icon/pearl-chipped', openIcon: 'icon/pearl-chipped', sellPrice: 0, level: 3 },
  {
    id: PEARL.lucky,
    name: LUCKY,
    desc: '握在手里，好事就不好意思不来。',
    icon: 'icon/nazar-amulet',
    openIcon: 'icon/nazar-amulet',
    sellPrice: 30,
    level: 3,
  },
];

/**
 * Pairs of a value and its chance. The chances in each list below add up to 100, so raising one
 * means lowering another. For the river mussel, the numbers 1, 2 and 3 at 40, 40 and 20 make 1.8
 * pearls on average.
 */
type Chances = [number, number][];
/**
 * Short names for the table below. `moon` is the pearl here; the mussel of that name is
 * `MUSSEL.moon`.
 */
const { grey, milk, pink, violet, black, gold, rainbow, moon, lucky } = PEARL;
/**
 * Mussels: id, look, name, icon, weight in the draw for the stall, range of the price in 元, chances for the number of pearls and for each pearl, and
 * the pearl that is certain after some openings without it. On average the pearls are worth eleven twelfths of the price.
 */
const kinds: readonly [
  id: number,
  look: 'river' | 'fan' | 'black' | 'old' | 'moon',
  name: string,
  icon: string,
  weight: number,
  price: [number, number],
  num: Chances,
  pearls: Chances,
  best: [pearl: number, after: number] | null,
  desc: string,
][] = [
  [
    MUSSEL.river,
    'river',
    '河蚌',
    'mussel',
    60,
    [13, 17],
    [
      [1, 40],
      [2, 40],
      [3, 20],
    ],
    [
      [grey, 39],
      [milk, 40],
      [pink, 17],
      [violet, 3],
      [lucky, 1],
    ],
    [violet, 12],
    '嘴很严。敲一敲，里面说：没人。',
  ],
  [
    MUSSEL.fan,
    'fan',
    '花边蚌',
    'mussel-fan',
    28,
    [36, 44],
    [
      [1, 20],
      [2, 45],
      [3, 35],
    ],
    [
      [milk, 50],
      [pink, 36],
      [violet, 12],
      [black, 1],
      [lucky, 1],
    ],
    [black, 12],
    '出门前一定要照镜子，所以总在水底。',
  ],
  [
    MUSSEL.black,
    'black',
    '黑蝶蚌',
    'mussel-black',
    10,
    [108, 132],
    [
      [2, 40],
      [3, 40],
      [4, 20],
    ],
    [
      [milk, 20],
      [pink, 40],
      [violet, 30],
      [black, 8],
      [gold, 1],
      [lucky, 1],
    ],
    [gold, 12],
    '夜里才肯开口，说的都是要紧话。',
  ],
  [
    MUSSEL.old,
    'old',
    '老蚌',
    'mussel-old',
    2,
    [370, 430],
    [
      [3, 40],
      [4, 40],
      [5, 20],
    ],
    [
      [pink, 22],
      [violet, 42],
      [black, 30],
      [gold, 4],
      [lucky, 2],
    ],
    [rainbow, 8],
    '比贝婆婆还大两岁。她管它叫老师傅。',
  ],
  [
    MUSSEL.moon,
    'moon',
    '月光蚌',
    'oyster',
    0,
    [0, 0],
    [
      [2, 50],
      [3, 50],
    ],
    [
      [pink, 30],
      [violet, 44],
      [moon, 25],
      [lucky, 1],
    ],
    null,
    '',
  ],
];
/** The moonlight mussel is left out here, because another file defines its item. */
export const musselThings: Thing[] = kinds
  .filter(([id]) => id !== MUSSEL.moon)
  .map(([id, , name, icon, , , , , , desc]) => [id, name, icon, 0, desc]);
/**
 * `best` is split into two fields: the river mussel gets `needBlessingValue: 12` and the violet
 * pearl as `blessingItem`. With `null`, the value is 0 and `blessingItem` is left out. The rainbow
 * pearl stands in no list of chances, so in this table it comes only from the old mussel's `best`.
 * Only the old mussel carries `bTop`.
 */
export const musselRows: MusselRow[] = kinds.map(([id, look, name, icon, weight, priceRange, numWeight, itemWeight, best]) => ({
  ...{ id, look, name, icon: `icon/${icon}`, weight, priceRange, numWeight, itemWeight },
  ...{ needBlessingValue: best?.[1] ?? 0, ...(best && { blessingItem: best[0] }), ...(id === MUSSEL.old && { bTop: true }) },
}));
