import type { ItemTemplateRow } from '@/game/bag/rows';
import type {
  MiningOutputRow,
  OreWeightRow,
  PeachGardenMiningLevelRow,
  PeachGardenMiningSpecialItemRow,
  PeachGardenOreRow,
  PeachGardenOreTypeRow,
  PeachGardenPurityPriceRow,
} from '@/game/peachgarden/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { goods } from './goods';

const LEVELS = 10;
const levels = Array.from({ length: LEVELS }, (_, i) => i + 1);

/** Metals: name, icon, colour of the light, and 元 for a kilogram of pure metal. */
const metals: readonly (readonly [name: string, icon: string, color: number, price: number])[] = [
  ['铁矿', 'ore-iron', 0xe8804a, 9],
  ['铜矿', 'ore-copper', 0xffa05a, 14],
  ['煤精', 'ore-coal', 0xa8a0c8, 12],
  ['银矿', 'ore-silver', 0xdfe6f2, 18],
  ['晶石', 'ore-crystal', 0x8fe0f0, 21],
  ['金矿', 'ore-gold', 0xffd45e, 27],
];
export const oreTypes: PeachGardenOreTypeRow[] = metals.map(([name, icon, color], i) => ({ id: i + 1, name, icon: `icon/${icon}`, color }));

/** Price of a kilogram as a factor on the full price, from this percentage of purity on. */
const purities = [
  [0, 0.45],
  [40, 0.55],
  [60, 0.7],
  [80, 0.85],
  [95, 1],
  [100, 1.15],
] as const;
export const purityPrices: PeachGardenPurityPriceRow[] = metals.flatMap(([, , , price], type) =>
  purities.map(([purity, part], i) => ({ id: 10 * (type + 1) + i + 1, oreType: type + 1, purity, price: Math.round(price * part * 10) / 10 })),
);

/** Percent of purity below which the ore looks like stone. */
const POOR_PURITY = 40;
const iconOf = (metal: number, pureness: number): string => `${pureness < POOR_PURITY ? 'brown-' : ''}${metals[metal - 1]![1]}`;

type Ore = readonly [name: string, metal: number, pureness: number, level: number, kg: readonly [number, number], desc: string];
const ores: readonly Ore[] = [
  ['毛铁矿', 1, 38, 1, [0.8, 2.6], '生了锈，也不着急。'],
  ['红铁矿', 1, 56, 2, [1, 3], '脸红得像第一次上台。'],
  ['绿皮铜矿', 2, 34, 1, [0.7, 2.2], '长了毛，是铜的胡子。'],
  ['孔雀铜矿', 2, 55, 3, [0.8, 2.4], '敲一下，它回你一个“嗡”。'],
  ['黑煤精', 3, 42, 2, [0.6, 2], '黑得很有礼貌，擦一擦会反光。'],
  ['灰银矿', 4, 30, 3, [0.6, 1.8], '月亮掉下来的渣。'],
  ['亮银矿', 4, 52, 4, [0.7, 2], '照得见你，不太清楚，挺好看。'],
  ['蓝晶石', 5, 45, 4, [0.4, 1.4], '拿在手里，像握着一小块冬天。'],
  ['沙金矿', 6, 24, 4, [0.4, 1.3], '金子是有的，在里面开会。'],
  ['狗头金', 6, 58, 6, [0.6, 1.6], '哪一头是狗，村里争了四十年。'],
];
const itemOf = (i: number): number => 126_005_001 + i;
export const oreRows: PeachGardenOreRow[] = ores.map(([name, type, pureness, level], i) => ({
  id: i + 1,
  name,
  icon: `icon/${iconOf(type, pureness)}`,
  pureness,
  level,
  type,
  itemId: itemOf(i),
}));

type Special = readonly [name: string, icon: string, exp: number, price: number, desc: string];
const specials: readonly Special[] = [
  ['鼹鼠的矿灯', 'brown-diya-lamp', 12, 18, '他说送你了，其实是忘了。'],
  ['叶子化石', 'brown-herb', 16, 26, '一片叶子，压在石头里，压了很久，很平。'],
  ['恐龙的乳牙', 'brown-tooth', 22, 40, '那时候也有牙仙吗？'],
  ['桃木簪', 'brown-chopsticks', 18, 30, '山里没有人。那是谁掉的？'],
  ['水晶眼镜', 'glasses', 26, 48, '戴上以后，石头看起来都很值钱。'],
  ['会发光的石头', 'blue-gem-stone', 40, 90, '它不是矿。它说它是星星，刚来。'],
];
const specialId = (i: number): number => 126_005_101 + i;
export const specialRows: PeachGardenMiningSpecialItemRow[] = specials.map(([name, icon, exp, price], i) => ({
  id: specialId(i),
  name,
  icon: `icon/${icon}`,
  exp,
  price,
}));
export const minedThings: ItemTemplateRow[] = [
  ...goods(
    'wild',
    '桃源',
    ores.map(([name, type, pureness, , , desc], i) => [itemOf(i), name, iconOf(type, pureness), 0, desc, { flag: Item.ITEM_FLAG_PEACH_GARDEN_ORE }]),
  ),
  ...goods(
    'keepsake',
    '桃源',
    specials.map(([name, icon, , price, desc], i) => [specialId(i), name, icon, 2 * price, desc]),
  ),
];

/** Returns the weight of an ore in the draw. Good ores are found more often by miners of a higher level, and in the second valley. */
const often = (oreLevel: number, miner: number, area: number): number => {
  const skill = 1 + (miner - 1) * 0.5 + (area - 1) * 1.2;
  return Math.max(1, Math.round(40 * Math.exp(-((oreLevel - skill) ** 2) / 3)));
};
/** Returns the chance of an additional find in a pile. */
const specialRatio = (miner: number): number => 0.05 + 0.01 * miner;
export const outputs: MiningOutputRow[] = [1, 2].flatMap((miningAreaId) =>
  levels.map((miningLevel) => ({
    id: 100 * miningAreaId + miningLevel,
    miningAreaId,
    miningLevel,
    oreNumWeight: [
      [1, 30],
      [2, 45 + miningLevel],
      [3, 15 + 3 * miningLevel],
    ],
    oreWeight: oreRows.map(({ id, level }): [number, number] => [id, often(level, miningLevel, miningAreaId)]),
    specialRatio: specialRatio(miningLevel),
    specialWeights: specialRows.map(({ id, price }): [number, number] => [id, Math.round(1000 / price)]),
  })),
);
/** Miners of a higher level break less ore. The third number is the centre of the weights, which rises with the level. */
export const oreWeights: OreWeightRow[] = ores.flatMap(([, , , , [least, most]], i) =>
  levels.map((miningLevel) => ({
    id: 100 * (i + 1) + miningLevel,
    oreId: i + 1,
    miningLevel,
    weightRange: [least, most, -1.2 + 0.22 * (miningLevel - 1)],
  })),
);
export const miningLevels: PeachGardenMiningLevelRow[] = levels.map((id) => ({
  id,
  digSpeed: 10 + 2 * (id - 1),
  digMoveSpeed: 6 * (id - 1),
  oreWeight: 100 + 6 * (id - 1),
  digSpecialRatio: specialRatio(id),
  oreIds: oreRows.filter(({ level }) => Math.abs(level - (1 + (id - 1) * 0.5)) < 1.6).map((ore) => ore.id),
  header: 'icon/pick',
  needExp: Math.round((100 * id ** 1.5) / 10) * 10,
}));
