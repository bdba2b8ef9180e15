/*
 * Turns one list of river finds into bag items, into rows for salvaging and into the contents of
 * four places. The three tables are joined by item id, so a find needs its number in `tempers` to
 * turn up at a place. The iron box and the bicycle get salvage rows here too, but no bag items.
 */
import type { ItemTemplateRow } from '@/game/bag/rows';
import type { SalvageItemDropRow } from '@/game/salvage/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { goods } from './goods';

/** Depths at which a find lies: [level, weight]. */
const [TOP, MIDDLE, BOTTOM] = [
  [
    [1, 3],
    [2, 1],
  ],
  [
    [2, 2],
    [3, 2],
    [4, 1],
  ],
  [
    [5, 1],
    [6, 3],
  ],
] as const;

/**
 * The order counts: the maps below pick values by position and skip others with bare commas.
 */
type Find = readonly [
  id: number,
  name: string,
  icon: string,
  worth: number,
  kg: number,
  prefab: string,
  size: [number, number],
  depth: typeof TOP | typeof MIDDLE | typeof BOTTOM,
  desc: string,
];

/** Finds from the river. `worth`: 元; 0 for scrap, which is paid by its weight. */
const finds: readonly Find[] = [
  [123001001, '旧轮胎', 'wheel', 0, 8, 'tyre', [150, 150], TOP, '跑了很多地方，最后选了河底。'],
  [123001002, '老电视', 'television', 0, 12, 'television', [170, 170], TOP, '里面住着一只螃蟹，收不到台，但有直播。'],
  [123001003, '购物车', 'shopping-cart', 0, 14, 'cart', [168, 168], TOP, '逃出超市的那一辆。轮子还是往左偏。'],
  [123001004, '文件柜', 'file-cabinet', 0, 16, 'cabinet', [168, 168], TOP, '三个抽屉，装着三抽屉水。'],
  [123001005, '路牌', 'stop-sign', 0, 6, 'stop', [140, 140], TOP, '“停”。它自己先停了。'],
  [123001006, '船锚', 'anchor', 0, 20, 'anchor', [150, 150], BOTTOM, '船走了，它没走，尽职。'],
  [123001007, '进水的传真机', 'fax-machine', 1.5, 4, 'fax', [136, 136], MIDDLE, '还吐着半张纸，上面写着“收到请回”。'],
  [123001008, '炒锅', 'cooking', 1.6, 3, 'pan', [126, 126], MIDDLE, '锅底朝上，里面扣着一条很生气的鱼。'],
  [123001009, '老电话', 'telephone', 2, 2, 'telephone', [112, 112], MIDDLE, '拿起来听，是海的声音。其实是水。'],
  [123001010, '小号', 'trumpet', 3.5, 1.5, 'trumpet', [126, 126], MIDDLE, '吹一口气，先出来的是虾。'],
  [123001011, '跑调的吉他', 'guitar', 2.8, 2, 'guitar', [156, 156], TOP, '弦断了三根，剩下的三根和好了。'],
  [123001012, '茶壶', 'teapot', 2.2, 1, 'teapot', [108, 108], MIDDLE, '泡了三年，应该很浓。'],
  [123001013, '第二名的奖杯', 'trophy', 3, 1.2, 'trophy', [106, 106], BOTTOM, '第一名的没扔。'],
  [123001014, '泡过的闹钟', 'alarm-clock', 1.8, 0.6, 'clock', [100, 100], MIDDLE, '停在七点一刻。总算有一天没迟到。'],
  [123001015, '左脚的靴子', 'hiking-boot', 0.8, 1, 'boot', [104, 104], TOP, '右脚那只还在跟人过日子。'],
  [123001016, '高跟鞋', 'high-heeled-shoe', 1, 0.4, 'shoe', [96, 96], TOP, '十二点以后才掉的，应该有人在找。'],
  [123001017, '哑了的收音机', 'radio', 2.4, 1.5, 'radio', [112, 112], MIDDLE, '晒干以后只会说一句：“以上就是今天的节目。”'],
  [123001018, '漏雨的伞', 'umbrella', 0.6, 0.7, 'umbrella', [124, 124], TOP, '它尽力了。'],
  [123001019, '不服气的金鱼', 'tropical-fish', 2.6, 0.3, 'fish', [96, 96], TOP, '捞上来的时候它正在讲道理。'],
];
/** The most wanted finds. Their items stand in other files. */
const prizes: readonly (readonly [id: number, prefab: string, size: [number, number], kg: number])[] = [
  [Item.ITEM_ID_BICYCLE, 'bicycle', [184, 184], 14],
  [Item.ITEM_ID_IRON_BOX, 'chest', [150, 123], 5],
];

/**
 * Bag items for the finds. The icon gets the prefix `wet-`, so a find needs its own picture under
 * that name.
 */
export const riverThings: ItemTemplateRow[] = goods(
  'wild',
  '江滨',
  finds.map(([id, name, icon, worth, , , , , desc]) => [id, name, `wet-${icon}`, worth, desc]),
);
/**
 * Copies the pairs, because the depth constants are read-only and shared by many finds. Each row
 * gets arrays of its own.
 */
const levels = (depth: readonly (readonly [number, number])[]): SalvageItemDropRow['levels'] => depth.map(([level, weight]) => [level, weight]);
/**
 * Two kinds of weight meet here: `weight` in a row is the find's kilograms, while the second
 * number of a level pair is the odds of that depth. Among the prizes the box lies at BOTTOM, and
 * the bicycle at TOP, with odds of 3 to 1 for level 1 over level 2.
 */
export const riverDrops: SalvageItemDropRow[] = [
  ...finds.map(([id, , , , weight, prefab, size, depth]) => ({ id, levels: levels(depth), prefab, size, weight })),
  ...prizes.map(([id, prefab, size, weight]) => ({ id, levels: levels(id === Item.ITEM_ID_IRON_BOX ? BOTTOM : TOP), prefab, size, weight })),
];

/** Percent of finds that are boxes, and bicycles. */
const [BOX, BIKE] = [25, 0.6] as const;
/** Numbers of the things that can be found in each of the four places: below the market, the school and the workshops, and at the old landing. */
const tempers: readonly (readonly number[])[] = [
  [3, 8, 12, 15, 16, 18, 1, 5],
  [10, 11, 13, 14, 17, 19, 16, 2],
  [1, 2, 4, 5, 6, 7, 9, 17],
  [6, 8, 9, 10, 12, 13, 15, 19],
];
/**
 * What box and bicycle leave over is split evenly: (100 - 25 - 0.6) / 8 = 9.3 percent for each of
 * eight finds. The shares add up to 100 for a list of another length too, but an empty list would
 * leave just the two prizes. A number is the end of an id: 8 stands for 123001008.
 */
export const rivers = tempers.map((numbers, i) => ({
  id: i + 1,
  items: [
    ...numbers.map((n): [number, number] => [123001000 + n, (100 - BOX - BIKE) / numbers.length]),
    [Item.ITEM_ID_IRON_BOX, BOX] as [number, number],
    [Item.ITEM_ID_BICYCLE, BIKE] as [number, number],
  ],
}));
