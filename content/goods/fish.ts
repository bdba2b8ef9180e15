/*
 * Turns two short lists, one of fish and one of other things pulled from the water, into the rows
 * that the seaside game reads. `rowOf` makes the row that describes a catch, and `poolRows`
 * spreads the same entries over the four waters. The two tables meet in the id of the catch, so an
 * entry has to go into the lists and not into one table alone.
 */
import type { FishRow } from '@/game/seaside/rows';

export const ROD = { bamboo: 126001001, glass: 126001002, carbon: 126001003 } as const;
export const BAIT = { worm: 126001011, corn: 126001012 } as const;

/**
 * Pairs of first and last hour. It is a list so that a fish can have a pause in its day: `early`
 * leaves out 11 to 17.
 */
type Hours = [number, number][];
/**
 * Rows without hours of their own share this one array, so changing it in place for one fish would
 * change it for the others.
 */
const allDay: Hours = [[0, 24]];
const allYear: [number, number] = [1, 365];
const early: Hours = [
  [5, 11],
  [17, 24],
];
const evening: Hours = [[16, 24]];

/**
 * A water that is left out means that the fish isn't found there.
 */
interface Waters {
  river?: number;
  pond?: number;
  pier?: number;
  lake?: number;
}
/**
 * A fish. `weight`: kg. `price`: 元 a kilogram. `waters`: weight in the draw of each water. `desc`: text of the item. `habit`: text in the fish book.
 * Prices are set so that a common fish of middling size sells for 20 to 45 元, and a rare one for many times as much.
 */
type Fish = [
  id: number,
  name: string,
  icon: string,
  weight: [number, number],
  price: number,
  waters: Waters,
  desc: string,
  habit: string,
  more?: { hours?: Hours; days?: [number, number]; strength?: number },
];

/**
 * At middling size 鲫鱼 weighs 0.55 kg and brings 0.55 × 40 = 22 元, while 金鳞 weighs 1.05 kg and
 * brings about 200.
 */
export const fish: readonly Fish[] = [
  [
    126002001,
    '鲫鱼',
    'crucian-carp',
    [0.2, 0.9],
    40,
    { river: 30, pond: 24, lake: 18 },
    '熬汤最白。它自己不知道。',
    '哪儿有水草哪儿有它，早晚都吃。',
  ],
  [126002002, '鲤鱼', 'carp', [0.6, 3.4], 17, { river: 20, pond: 10, lake: 14 }, '一直想跳龙门，先跳上了你的钩。', '贴着水底走，爱吃带甜味的。'],
  [126002003, '草鱼', 'grass-carp', [1, 5.5], 13, { river: 12, lake: 12 }, '吃草长大，力气却像吃肉的。', '天热的时候浮上来找草。'],
  [126002004, '鲢鱼', 'silver-carp', [1, 4.6], 11, { river: 10, lake: 16 }, '胆子小，跳得高。', '中上层游着，听见响动就跳。'],
  [126002005, '鳊鱼', 'bream', [0.4, 1.6], 28, { river: 16, lake: 10 }, '侧面看很大，正面看没有。', '成群走，来一条就还有第二条。'],
  [126002006, '鲶鱼', 'catfish', [0.6, 4], 15, { river: 12, pond: 4 }, '胡子比花爷的还长。', '白天睡在石头缝里，傍晚出来。', { hours: evening }],
  [126002007, '泥鳅', 'loach', [0.04, 0.14], 130, { river: 8, pond: 12 }, '抓住过它的人都说：差一点。', '钻泥。下雨前最忙。'],
  [
    126002008,
    '鲈鱼',
    'perch',
    [0.4, 2.2],
    28,
    { river: 6, pier: 22, lake: 10 },
    '清蒸，八分钟，多一分都是对不起它。',
    '追小鱼，早晚两顿。',
    { hours: early },
  ],
  [126002009, '黑鱼', 'snakehead', [0.8, 3.8], 26, { river: 12, lake: 16 }, '瞪着你，好像是你不对。', '守着一片水草，谁来都咬。', { strength: 2 }],
  [
    126002010,
    '鳜鱼',
    'mandarinfish',
    [0.5, 2],
    52,
    { river: 12, pond: 4, lake: 16 },
    '桃花流水那首诗里有它。',
    '只吃活的，躲在石头后面等。',
    { strength: 2 },
  ],
  [126002011, '黄鳝', 'eel', [0.15, 0.6], 80, { river: 5, pond: 6 }, '它不是蛇。它说了很多遍了。', '天黑以后才出洞。', { hours: evening }],
  [126002012, '锦鲤', 'koi', [0.4, 2.4], 34, { pond: 14 }, '转发它没用，放过它也许有用。', '公园里的老住户，见人就张嘴。'],
  [126002013, '金鱼', 'goldfish', [0.05, 0.22], 110, { pond: 18 }, '记性不好，所以每天都很新鲜。', '谁家放生的，认得塑料袋的声音。'],
  [126002014, '白条', 'minnow', [0.03, 0.12], 130, { river: 14, pond: 8, lake: 12 }, '小是小，一咬就像有大事。', '水面上一闪一闪的都是它。'],
  [126002015, '鲭鱼', 'mackerel', [0.3, 1.3], 32, { pier: 30 }, '背上的花纹每条都不一样，它们自己分得清。', '成群贴着码头过，来得快去得快。'],
  [126002016, '带鱼', 'hairtail', [0.3, 1.6], 32, { pier: 18 }, '站着睡觉，和公交车上的人一样。', '傍晚追着灯光上来。', { hours: evening }],
  [126002017, '三文鱼', 'salmon', [1.2, 4.8], 21, { pier: 14 }, '走了很远的路，是来吃晚饭的。', '天冷的月份才路过永河口。', { strength: 2 }],
  [
    126002018,
    '金枪鱼',
    'tuna',
    [5, 28],
    8,
    { pier: 8 },
    '它停不下来，一停就沉。跟花爷说过这事，他说：啊？',
    '外海的过客，细竿子拉不住。',
    { strength: 3 },
  ],
  [
    126002019,
    '金鳞',
    'golden-fish',
    [0.6, 1.5],
    190,
    { river: 4, pond: 3, pier: 3, lake: 4 },
    '老一辈说它会数钱。它确实在看你的口袋。',
    '见过的人都说见过，问在哪儿都不说。',
    { strength: 3 },
  ],
];

/** Things in the water that aren't fish. */
const finds: readonly Fish[] = [
  [101, '塑料瓶', 'plastic-bottle', [0.02, 0.05], 0, { river: 5, pond: 4, pier: 4, lake: 2 }, '瓶子里没有信。你看了两遍。', '顺水漂，哪儿都有。'],
  [103, '废铁', 'scrap-iron', [0.3, 1.2], 0, { river: 3, pier: 3 }, '沉得像条大鱼。心情也是。', '河底的老住户。'],
  [
    126002031,
    '旧靴子',
    'hiking-boot',
    [0.4, 0.9],
    0,
    { river: 3, pond: 3, pier: 2, lake: 3 },
    '只有一只。另一只大概也在找它。',
    '右脚的多，左脚的少，没人知道为什么。',
  ],
];

/**
 * The position decides the number of the pool, from river 1 to lake 4, so add new waters at the
 * end.
 */
const pools = ['river', 'pond', 'pier', 'lake'] as const;

/**
 * The `= {}` at the end is needed because most entries have no `more`, and taking fields out of
 * undefined would throw.
 */
const rowOf = ([id, name, icon, weightRange, price, , desc, habit, { hours = allDay, days = allYear, strength = 1 } = {}]: Fish): FishRow => {
  // Finds are told from fish only by their price of 0, so a real fish must cost something.
  const bFish = price > 0;
  const [least, most] = weightRange;
  // For 草鱼, 1 to 5.5 kg, the fight starts at 1 + 4.5 × 0.68 = 4.06, rounded to 4.1 kg, and the rod
  // loses round(5.5 / 3) = 2. The loss stays between 1 and 3: 金枪鱼 would come to 9 but costs 3.
  return {
    id,
    name,
    desc,
    habit,
    icon: `icon/${icon}`,
    fishPrefab: `icon/${icon}`,
    bFish,
    weightRange,
    // Only the heaviest third of a kind fights, and no fish under 1 kg.
    specialOpeForWeight: Math.max(1, Math.round((least + (most - least) * 0.68) * 10) / 10),
    baseRatio: 0.5,
    addRatio: 0.25,
    eatDuration: [1.4, 2.4],
    dayOfYears: days,
    hoursOfDay: hours,
    consumeDurability: Math.min(3, Math.max(1, Math.round(most / 3))),
    strength,
  };
};
export const catches: readonly FishRow[] = [...fish, ...finds].map(rowOf);
/**
 * Finds have no entry here, so looking one up gives undefined and not 0.
 */
export const priceOfFish = Object.fromEntries(fish.map(([id, , , , price]) => [id, price]));
/**
 * 鲈鱼 gives three rows: pool 1 with weight 6, pool 3 with 22 and pool 4 with 10. A weight of 0
 * gives no row, just like a missing one.
 */
export const poolRows = pools.flatMap((name, i) =>
  [...fish, ...finds].flatMap(([fishId, , , , , waters]) => (waters[name] ? [{ pool: i + 1, fishId, weight: waters[name]! }] : [])),
);
