import { E_SEASON } from '@/world/clock/mgrGameTimer';

const { spring, summer, autumn, winter } = E_SEASON;
/** Soils of `farm_grid_type_db`. Every crop grows on the blue one. */
const [YELLOW, BLACK, SAND, BLUE] = [1, 2, 3, 4] as const;

/** Shape of a plant, which decides its golden variant. */
type Form = 'root' | 'leaf' | 'vine' | 'bush' | 'stalk' | 'flower';
type Plan = [
  no: number,
  name: string,
  icon: string,
  form: Form,
  /** Farm level from which the seeds are sold. */
  level: number,
  seasons: number[],
  soils: number[],
  /** Mornings from sowing to harvest. */
  days: 1 | 2 | 3,
  crop: string,
  seed: string,
  /** Id of the harvested item, if another file defines it already. */
  itemId?: number,
];

/** Crops of the farm. New ones go to the end, because saves remember the numbers. The year begins in winter. */
const plans: Plan[] = [
  [
    1,
    '白菜',
    'cabbage',
    'leaf',
    1,
    // The first crop grows in all seasons, so that the player can begin at any time.
    [winter, spring, summer, autumn],
    [YELLOW, BLACK],
    1,
    '一层包一层，里面没有秘密，只有白菜。',
    '谷技术员叫它小白，它还没出门呢。',
  ],
  [2, '萝卜', 'radish', 'root', 1, [winter, spring, autumn], [YELLOW, SAND], 1, '拔的时候它在下面拽着，不是错觉。', '种下去先别喊名字，会紧张。'],
  [3, '菠菜', 'spinach', 'leaf', 2, [winter, spring], [YELLOW, BLACK], 1, '吃了有力气，先有力气把它拔出来。', '种子带角，脾气也带一点。'],
  [4, '大蒜', 'garlic', 'stalk', 3, [winter, autumn], [YELLOW, SAND], 1, '话不多，开口全场安静。', '一瓣下去，一头上来，买卖公道。'],
  [5, '黄瓜', 'cucumber', 'vine', 1, [spring, summer], [YELLOW, BLACK], 1, '顶花带刺，脸上还挂着露水。', '它要爬高，给它根棍子就行。'],
  [6, '豆角', 'string-beans', 'vine', 1, [summer, autumn], [YELLOW, SAND], 1, '一条一条挂着，像晾衣服。', '埋浅点，它急着出来看热闹。'],
  [7, '胡萝卜', 'carrot', 'root', 4, [winter, autumn], [YELLOW, SAND], 1, '在地下待久了，脸都憋红了。', '和萝卜是邻居，不是亲戚。'],
  [8, '番茄', 'tomato', 'bush', 4, [spring, summer], [YELLOW, BLACK], 1, '太阳看了它一眼，它就红了。', '毛茸茸的，痒，但忍着。'],
  [9, '小青菜', 'leafy-green', 'leaf', 5, [winter, spring], [YELLOW, BLACK], 1, '长得快，因为急着下面条。', '撒一把，来一片，谁也不落单。'],
  [10, '茄子', 'eggplant', 'bush', 5, [summer, autumn], [YELLOW, BLACK], 1, '拍照的时候都叫它的名字。', '还没长，已经在练习紫了。'],
  [11, '西兰花', 'broccoli', 'leaf', 6, [winter, spring], [YELLOW, BLACK], 2, '一棵树的样子，一盘菜的命。', '它以为自己会长成森林。'],
  [12, '辣椒', 'hot-pepper', 'bush', 6, [summer, autumn], [YELLOW, SAND], 1, '小，但是说话很冲。', '摸完它，别摸眼睛。'],
  [13, '丝瓜', 'loofah', 'vine', 7, [summer], [YELLOW, BLACK], 1, '嫩的下锅，老的洗锅。', '给它一面墙，它还你一面墙的瓜。'],
  [14, '洋葱', 'onion', 'stalk', 8, [winter, spring], [YELLOW, SAND], 1, '剥开它的心，哭的是你。', '一身都是外套，不怕冷。'],
  [15, '苦瓜', 'bitter-melon', 'vine', 8, [summer], [YELLOW, BLACK], 1, '苦在前头，凉在后头。', '它不苦，是生活替它说的。'],
  [16, '冬瓜', 'winter-melon', 'vine', 9, [summer, autumn], [BLACK], 2, '夏天熟，叫冬瓜，不解释。', '小小一粒，志向是一百斤。'],
  [17, '草莓', 'strawberry', 'bush', 10, [winter, spring], [BLACK, SAND], 2, '', '种它的人，一半等不到它红透。', 104001707],
  [18, '南瓜', 'pumpkin', 'vine', 10, [autumn], [YELLOW, BLACK], 2, '坐着长大的，坐得很稳。', '藤会走路，晚上记得数一数。'],
  [19, '葡萄', 'grapes', 'vine', 11, [summer, autumn], [SAND], 2, '', '先搭架子，它最讲排场。', 104001706],
  [20, '油菜花', 'rapeseed', 'stalk', 12, [winter, spring], [YELLOW, BLACK], 2, '一开花，蜜蜂就来上班。', '一亩黄，十里香，一身花粉。'],
  [21, '西瓜', 'watermelon', 'vine', 12, [summer], [SAND], 2, '', '吐在地里的那一粒，就是它。', 104001709],
  [22, '菠萝', 'pineapple', 'leaf', 13, [summer, autumn], [SAND], 2, '', '还没长大，就已经扎手了。', 104001710],
  [23, '紫甘蓝', 'violet-cabbage', 'leaf', 14, [winter, spring, autumn], [BLACK], 2, '白菜的表姐，在城里念过书。', '小紫，谷技术员念了三遍。'],
  [24, '哈密瓜', 'melon', 'vine', 14, [summer], [SAND], 2, '', '麦麦提说，要给它唱歌。', 104001714],
  [25, '毛豆', 'soybean', 'bush', 15, [summer, autumn], [YELLOW, BLACK], 1, '夜市的啤酒在等它。', '三个一排，睡上下铺。'],
  [26, '心里美', 'red-radish', 'root', 16, [winter, autumn], [SAND], 2, '外面绿着脸，心里美着呢。', '别问它美什么，问就是美。'],
  [27, '棉花', 'cotton', 'bush', 17, [summer, autumn], [SAND], 3, '云掉在地里，捡回来做被子。', '怕冷的人，看到它就暖和。'],
  [28, '独头蒜', 'pale-garlic', 'stalk', 18, [winter, spring], [BLACK], 2, '一个人一间房，不合租。', '它喜欢安静，别和大蒜种一起。'],
  [29, '金丝瓜', 'gold-cucumber', 'vine', 19, [spring, summer], [BLACK], 2, '切开是面条，连锅都省了。', '它一直以为自己是面食。'],
  [
    30,
    '贡菊',
    'gold-blossom',
    'flower',
    20,
    [winter, spring, autumn],
    [BLACK, SAND],
    3,
    '从前送进宫里，现在送进保温杯。',
    '开花前要三天，它要打扮。',
  ],
  [31, '向日葵', 'sunflower', 'flower', 9, [summer, autumn], [YELLOW, SAND], 2, '', '它每天上班都不迟到。', 104002002],
  [32, '玫瑰', 'rose', 'flower', 11, [spring, summer], [BLACK], 2, '', '种给谁，先想好。', 104002001],
  [33, '郁金香', 'tulip', 'flower', 13, [winter, spring], [BLACK, SAND], 2, '', '站直了才肯开。', 104002003],
];

/** Returns the 元 for the harvest of a bed, by the level at which the crop becomes known: 8, 12, 25 and 56 at level 1, 4, 10 and 20. */
const worthAt = (level: number): number => 8 + 1.3 * (level - 1) + 0.065 * (level - 1) ** 2;
/** Factor on the worth of a harvest, by the days that it takes. Slower crops bring a little more, although they need less work. */
const WORTH_BY_DAYS = { 1: 1, 2: 1.3, 3: 1.6 } as const;
const PIECES = 4;
const tenths = (price: number): number => Math.round(price * 10) / 10;

const SEED = 111_001_000;
const CROP = 111_002_000;
export const crops = plans.map(([no, name, icon, form, level, seasons, soils, days, crop, seed, itemId = CROP + no]) => {
  const worth = worthAt(level) * WORTH_BY_DAYS[days];
  return {
    no,
    name,
    icon,
    form,
    level,
    seasons,
    soils: [...soils, BLUE],
    days,
    seedId: SEED + no,
    itemId,
    bNewItem: itemId === CROP + no,
    /** Prices in 元: `worth` for a harvest, `price` for a piece of it, `seedPrice` for a seed. */
    worth,
    price: tenths(worth / PIECES),
    seedPrice: tenths(worth / 8),
    words: { crop, seed },
  };
});
export type Crop = (typeof crops)[number];

/** Returns a crop by its name, so that orders and recipes need no ids. */
export function cropOf(name: string): Crop {
  const crop = crops.find((one) => one.name === name);
  if (!crop) throw new Error(`nothing called ${name} grows here: see content/goods/crops.ts`);
  return crop;
}

/**
 * Golden variants of the crops. About one harvest in thirty is golden, and one in four on a bed with the best care. A golden harvest sells for as
 * much as two ordinary ones.
 */
export const goldenCrops: Record<Form, { itemId: number; name: string; icon: string; price: number; desc: string }> = {
  root: { itemId: 111_003_001, name: '金萝卜', icon: 'gold-radish', price: 36, desc: '拔它的时候，整块地都在使劲。' },
  leaf: { itemId: 111_003_002, name: '金白菜', icon: 'gold-cabbage', price: 36, desc: '夜里会发光，兔子不敢下嘴。' },
  vine: { itemId: 111_003_003, name: '金葫芦瓜', icon: 'gold-winter-melon', price: 48, desc: '沉得藤都跪下了。' },
  bush: { itemId: 111_003_004, name: '金番茄', icon: 'gold-tomato', price: 48, desc: '太阳看了它两眼。' },
  stalk: { itemId: 111_003_005, name: '金蒜', icon: 'gold-garlic', price: 40, desc: '臭得很贵。' },
  flower: { itemId: 111_003_006, name: '金玫瑰', icon: 'gold-rose', price: 60, desc: '送出去之前，先自己看一会儿。' },
};

/** Crossings of two crops. The second one gives the gene. */
const HYBRID = 111_005_000;
const GENE = 111_004_000;
const pairs: [no: number, crop: string, gene: string, name: string, icon: string, desc: string][] = [
  [1, '萝卜', '白菜', '各有所爱', 'green-radish', '上半截白菜，下半截萝卜，谁也别争。'],
  [2, '白菜', '大蒜', '蒜蓉白菜', 'garlic-cabbage', '不用炒，掰开就是一盘。'],
  [3, '大蒜', '洋葱', '泪蒜', 'violet-garlic', '剥它之前，先想好为什么哭。'],
  [4, '番茄', '茄子', '双茄记', 'violet-tomato', '都叫茄，终于见了面。'],
  [5, '黄瓜', '辣椒', '火黄瓜', 'red-cucumber', '降火还是上火，它没想好。'],
  [6, '西瓜', '冬瓜', '东西瓜', 'blue-watermelon', '是瓜，也是个东西。'],
  [7, '苦瓜', '葡萄', '苦尽甘来', 'gold-bitter-melon', '前半根苦，后半根甜，别拿反。'],
  [8, '草莓', '葡萄', '葡莓', 'violet-strawberry', '一串一串的草莓，吃着像数钱。'],
  [9, '胡萝卜', '辣椒', '胡辣萝卜', 'red-carrot', '兔子吃了一口，跑出去三里地。'],
  [10, '南瓜', '西瓜', '南西瓜', 'green-pumpkin', '方向感不好的人，别种。'],
];
export const hybrids = pairs.map(([no, crop, gene, name, icon, desc]) => {
  const of = cropOf(crop);
  // Three times the price of the plain crop, because taking out the gene was work.
  return { no, crop: of, geneId: GENE + cropOf(gene).no, name, icon, desc, itemId: HYBRID + no, price: Math.round(of.price * 3) };
});
/** Crops whose gene can be taken out. */
export const genes = [...new Set(pairs.map(([, , gene]) => gene))].map((name) => {
  const crop = cropOf(name);
  return { itemId: GENE + crop.no, crop };
});

/** Factor on the market price when crops are delivered for an order. */
export const ORDERED = 1.5;
/** All things that can be harvested, with their picture on the field. */
export const ripeThings = [
  ...crops.map(({ itemId, name, icon, price }) => ({ id: itemId, name, icon, price })),
  ...Object.values(goldenCrops).map(({ itemId, name, icon, price }) => ({ id: itemId, name, icon, price })),
  ...hybrids.map(({ itemId, name, icon, price }) => ({ id: itemId, name, icon, price })),
];

/** For steps in which the player has to grow something. Nothing grows from the flood until the town meeting is over. */
export const whileGrowing = { waits: [['GROWS==1', '地还没醒，开完大会才长']] } as const;
