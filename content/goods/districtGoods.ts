/*
 * Builds the rows for the player's shops: ingredients with their prices, the goods each shop
 * sells, and the strategies for a day. Ingredient prices feed two results, the supply list and the
 * price of each good, so both move together when a price changes. A good's price is worked
 * backwards from the cost of its shop, so that a day's sales bring in a planned share of that cost
 * on top of the ingredients. Strategies stand apart and share just the numbers of the kinds of
 * goods. Everything is computed once on import, so the shops and grocery prices must be ready by
 * then.
 */
import { EGG, FLOUR, groceryPrices, ROCK_SUGAR, SAUSAGE, SCALLION, SHRIMP, SOY_SAUCE } from '#content/goods/groceries';
import type { BuildMapCommodityRow, BuildMapMarketRow, BuildMapSupplyRow } from '@/game/district/rows';
import { BACK_IN, MORE, shops } from './district';

/** Kinds of goods. Some strategies work only if a shop has a good of a certain kind on its shelves. */
const GOODS_TYPE = { hot: 1, sweet: 2, toy: 3, picture: 4, ride: 5, care: 6 } as const;

/**
 * Names and ids in these lists pair up by position: a name added on the left needs its id at the
 * same place on the right, or the names after it take the wrong ids. The names serve both as keys
 * of the prices and in the recipes.
 */
const [BOTTLE, CARTON, IRON] = [101, 102, 103];
const [MILK, HONEY_WATER, GINGER] = [104001501, 104001505, 104001605];
const [SOAP, SPONGE, THREAD, YARN, BATTERY, PENCIL] = [104003105, 104003107, 104003111, 104003112, 104003013, 104003122];
const [SCREW, SPRING, LEAF, FEATHER, ROSE] = [104003201, 104003205, 104003402, 104003403, 104002001];

/** 元 for which 小兰 brings missing ingredients: as much as new ones cost in town. */
const prices = new Map<number, number>([
  ...[FLOUR, EGG, SCALLION, SAUSAGE, SHRIMP, ROCK_SUGAR, SOY_SAUCE].map((id) => [id, groceryPrices.get(id)!] as const),
  [BOTTLE, 0.5],
  [CARTON, 0.8],
  [IRON, 1.2],
  [MILK, 5],
  [HONEY_WATER, 6],
  [GINGER, 5],
  [SOAP, 3],
  [SPONGE, 3],
  [THREAD, 5],
  [YARN, 10],
  [BATTERY, 4],
  [PENCIL, 1],
  [SCREW, 1],
  [SPRING, 3],
  [LEAF, 1],
  [FEATHER, 1],
  [ROSE, 12],
]);
/**
 * One row for each id, in the order of the entries above. If an id is entered twice, the map keeps
 * the later price.
 */
export const supplies: readonly BuildMapSupplyRow[] = [...prices].map(([id, price]) => ({ id, price }));

/**
 * `made` repeats an id for each piece needed, so two eggs are written as [EGG, EGG]. `minutes`
 * must be above zero, because the sales of a day are divided by it.
 */
type Good = readonly [name: string, icon: string, type: keyof typeof GOODS_TYPE, minutes: number, made: readonly number[], des: string];
/** Goods by shop, in the order in which the shop learns to make them: two at the first level, then one with each further level. */
const goods: Readonly<Record<number, readonly Good[]>> = {
  1: [
    ['鲜肉馄饨', 'dumpling', 'hot', 20, [FLOUR, SCALLION], '一碗十二个。第十三个是看你顺眼。'],
    ['葱油拌面', 'spaghetti', 'hot', 15, [FLOUR, SCALLION], '拌三十下。二十九下不香，三十一下太累。'],
    ['蛋皮汤', 'pot-of-food', 'hot', 15, [EGG, EGG], '蛋皮切得细，是老板数着钱切的。'],
    ['红油抄手', 'hot-pepper', 'hot', 20, [FLOUR, SOY_SAUCE], '先辣到嘴，再辣到心，最后辣到汗毛。'],
    ['香肠大馄饨', 'hot-dog', 'hot', 20, [FLOUR, SAUSAGE, SAUSAGE], '皮包不住，露出来的那截叫诚意。'],
    ['虾仁十全碗', 'shrimp', 'hot', 30, [FLOUR, SHRIMP], '十样东西，八样是虾，两样是汤。'],
  ],
  2: [
    ['冰糖绿豆沙', 'beans', 'sweet', 20, [ROCK_SUGAR], '沙沙的，像午睡刚醒的声音。'],
    ['红糖冰粉', 'ice', 'sweet', 15, [ROCK_SUGAR], '滑得很，勺子追着它跑。'],
    ['桂花小圆子', 'moon-cake', 'sweet', 20, [FLOUR, ROCK_SUGAR], '一个一个搓的，搓到第三百个都认得了。'],
    ['双皮奶', 'glass-of-milk', 'sweet', 20, [MILK], '两层皮，没有一层是厚脸皮。'],
    ['杨枝甘露', 'mango', 'sweet', 20, [MILK, ROCK_SUGAR], '名字像诗，喝起来像暑假。'],
    ['八宝糖水缸', 'honey-pot', 'sweet', 30, [HONEY_WATER, MILK], '第八宝是什么，老板说是缘分。'],
  ],
  3: [
    ['纸燕子', 'kite', 'toy', 20, [CARTON, CARTON], '剪刀形的尾巴，剪不断风。'],
    ['瓶盖风车', 'cyclone', 'toy', 15, [BOTTLE, BOTTLE], '没风的时候，跑起来就有了。'],
    ['会响的鸽子', 'dove', 'toy', 20, [FEATHER, CARTON], '飞过去的时候，全街都抬头。'],
    ['三节大蜈蚣', 'dragon', 'toy', 20, [CARTON, THREAD], '三节，三十只脚，三个人才放得起来。'],
    ['夜光风筝', 'glowing-star', 'toy', 20, [CARTON, BATTERY], '晚上放。有人打电话问气象台那是什么。'],
    ['降落伞信使', 'parachute', 'toy', 30, [THREAD, FEATHER, CARTON], '把话写在上面，放手。落在谁家算谁的。'],
  ],
  4: [
    ['笑着的证件照', 'identification-card', 'picture', 20, [PENCIL], '唯一一张你愿意给别人看的证件照。'],
    ['立等可取', 'camera', 'picture', 15, [CARTON], '甩三下就出来。第四下是甩给路人看的。'],
    ['老街合影', 'framed-picture', 'picture', 20, [LEAF, CARTON, PENCIL], '背景是老街，画布背面是新区。'],
    ['全家都睁眼', 'eyes', 'picture', 20, [BATTERY], '拍了四十张，终于。三叔还是闭着，他说那是笑。'],
    ['补一张婚纱照', 'wedding', 'picture', 30, [ROSE], '结婚三十年，头一回穿上。他比她先哭。'],
    ['飞起来那一刻', 'rainbow', 'picture', 30, [BATTERY, SPRING, CARTON], '弹簧在脚下，画面里看不出来。'],
  ],
  5: [
    ['线头小熊', 'teddy-bear', 'toy', 20, [THREAD], '左眼是扣子，右眼也是，但它看得见你。'],
    ['长耳兔', 'rabbit-face', 'toy', 20, [THREAD], '耳朵长，秘密都记得住。'],
    ['毛线鸭', 'duck', 'toy', 30, [YARN], '捏一下，嘎。老板自己配的音。'],
    ['大白鹅抱枕', 'swan', 'toy', 30, [YARN, FEATHER], '抱着它睡，没有谁敢进你的梦。'],
    ['会打呼的熊', 'sleeping-face', 'toy', 30, [YARN, BATTERY], '给一个人住的人。屋里有个呼吸声。'],
    ['等身大熊', 'bear', 'toy', 60, [YARN, YARN, THREAD], '搬回家要两个人，再加熊自己。'],
  ],
  6: [
    ['木马一圈', 'carousel-horse', 'ride', 20, [SCREW, SCREW], '出发和到站是同一个地方，没有人抱怨。'],
    ['旋转茶杯', 'teacup-without-handle', 'ride', 15, [SCREW, SCREW], '下来的人都会说同一句话：地怎么在动。'],
    ['慢吞吞火车', 'locomotive', 'ride', 20, [IRON, BATTERY], '比走路慢一点，所以大家都上来歇着。'],
    ['弹簧大象', 'elephant', 'ride', 20, [SPRING, SPRING], '限重八十斤。大象自己不算。'],
    ['小摩天轮', 'ferris-wheel', 'ride', 30, [IRON, SCREW, BATTERY], '最高处三米二，看得见自己家的阳台。'],
    ['包场一小时', 'circus-tent', 'ride', 60, [BATTERY, BATTERY, SPRING], '整个乐园都是你的。木马们有点紧张。'],
  ],
  7: [
    ['换根伞骨', 'umbrella', 'care', 20, [IRON], '断过的地方，以后最结实。'],
    ['补个伞面', 'umbrella-with-rain-drops', 'care', 20, [THREAD], '补丁剪成一朵云，雨不好意思漏了。'],
    ['不会翻的伞', 'wind-face', 'care', 20, [SPRING, IRON], '风来了，翻的是风。'],
    ['红叶油纸伞', 'maple-leaf', 'care', 30, [LEAF, LEAF, CARTON], '撑开是秋天，收起来也是。'],
    ['双人伞', 'two-hearts', 'care', 30, [IRON, SPRING, THREAD], '中间故意短一寸，靠近点就不湿。'],
    ['传家的那把', 'crown', 'care', 60, [THREAD, SPRING, IRON], '爷爷的柄，爸爸的骨，你的面。'],
  ],
  8: [
    ['泡一池', 'bathtub', 'care', 20, [SOAP], '鸭子先试水温，它点头你再下。'],
    ['搓个背', 'sponge', 'care', 20, [SPONGE], '搓完轻三两，心事占二两。'],
    ['姜汤泡脚', 'foot', 'care', 30, [GINGER], '从脚底暖上来，走到哪儿都算到家。'],
    ['鸭子合唱池', 'duck', 'care', 20, [SOAP, BATTERY], '二十只，四个声部，一个跑调。'],
    ['玫瑰浴', 'rose', 'care', 30, [ROSE], '花瓣盖到下巴，电话响了也不接。'],
    ['看星星的池子', 'night-with-stars', 'care', 60, [SOAP, HONEY_WATER, SPONGE], '顶棚能打开。上次打开的时候下雨了，也很好。'],
  ],
};
/**
 * Level of a good by its position in the shop's list; a seventh good would have no level and its
 * income would be NaN. The shares in partOfDay build on this pattern: the two goods of level 1
 * bring half each, which makes 1, level 2 adds MORE - 1, level 3 adds (MORE - 1) * MORE, and so
 * on. A shop with all goods up to level n thus earns MORE ** (n - 1) times its first income.
 */
const LEVELS = [1, 1, 2, 3, 4, 5] as const;

/** Game hours of an ordinary day that pass while the player walks about. */
const STROLL_HOURS = 4;
/** Times a day that the player skips hours. Each skip sells one piece of each good. */
const SKIPS_A_DAY = 6;
/**
 * Pieces of one good sold in a day. At 20 minutes a piece, 240 / 20 = 12 sell during the stroll
 * and 6 through skips, 18 in all; at 60 minutes it is 4 + 6 = 10.
 */
const soldADay = (minutes: number): number => (60 * STROLL_HOURS) / minutes + SKIPS_A_DAY;
/** Returns what a good of this level adds to a day's income, as a part of the income at the first level. */
const partOfDay = (level: number): number => (level === 1 ? 1 / 2 : (MORE - 1) * MORE ** (level - 2));

/**
 * Turns a recipe into pairs of id and amount, in order of first appearance: [FLOUR, SAUSAGE,
 * SAUSAGE] gives flour once and sausage twice.
 */
const count = (ids: readonly number[]): [number, number][] => [...new Set(ids)].map((id) => [id, ids.filter((other) => other === id).length]);

/**
 * Each shop needs an entry in `goods`, or the import fails here. Position decides both level and
 * id, so a good inserted in the middle renumbers those after it. Ids leave ten places for each
 * shop: the first good of shop 3 gets 715_001_030.
 */
export const goodsRows: readonly BuildMapCommodityRow[] = shops.flatMap(({ id: buildId, cost }) =>
  goods[buildId]!.map(([name, icon, type, minutes, made, des], i) => {
    const level = LEVELS[i]!;
    // Repeated ids are paid for each time, so two cartons cost 1.6. An ingredient without a price
    // would turn the sum, and with it the income, into NaN.
    const material = made.reduce((sum, itemId) => sum + prices.get(itemId)!, 0);
    // The income of one piece repays its ingredients and adds its part of the day's profit, spread
    // over the pieces sold. Suppose cost / BACK_IN is 180: the paper swallow of shop 3, at level 1
    // and 20 minutes, carries 90 a day over 18 sales, so 1.6 + 5 = 6.6 is rounded to 7. Slow goods
    // sell fewer pieces and so cost more each.
    return {
      id: 715_001_000 + 10 * buildId + i,
      buildId,
      level,
      name,
      des,
      icon: `icon/${icon}`,
      type: GOODS_TYPE[type],
      income: Math.round(material + ((cost / BACK_IN) * partOfDay(level)) / soldADay(minutes)),
      minutes,
      materialItems: count(made),
    };
  }),
);

/**
 * What is changed and by how many percent; a negative number lowers it.
 */
type Change = readonly [BuildMapMarketRow['effect1'], number];
/**
 * `second` is null if a strategy has a single effect. `needs` names shops by number and goods by
 * kind; without it, the row gets two empty lists.
 */
type Idea = readonly [
  name: string,
  icon: string,
  first: Change,
  second: Change | null,
  weight: number,
  needs?: { shops?: readonly number[]; goods?: readonly (keyof typeof GOODS_TYPE)[] },
];
const said: Readonly<Record<BuildMapMarketRow['effect1'], string>> = { flow: '客流', sellSpeed: '出货', price: '单价' };

/**
 * Strategies for a day. Each gives more than it takes, but suits another situation: higher prices for nearly empty shelves, more guests for full
 * ones.
 */
const cheap: readonly Idea[] = [
  ['门口加板凳', 'chair', ['flow', 16], ['price', -4], 10],
  ['喇叭喊一天', 'loudspeaker', ['flow', 22], ['price', -8], 10],
  ['价签写大点', 'admission-tickets', ['sellSpeed', 18], ['price', -4], 10],
  ['先尝后买', 'lollipop', ['flow', 14], null, 8, { goods: ['sweet'] }],
  ['今天不讲价', 'shushing-face', ['price', 12], ['flow', -8], 10],
  ['排队送故事', 'open-book', ['sellSpeed', 12], ['flow', 4], 8],
  ['雨天借伞', 'umbrella-with-rain-drops', ['flow', 18], null, 6, { shops: [7] }],
];
/**
 * These become rows with `free` false, those above rows with `free` true.
 */
const dear: readonly Idea[] = [
  ['人形馄饨', 'dumpling', ['flow', 20], ['sellSpeed', 5], 10, { shops: [1] }],
  ['老板亲自唱', 'microphone', ['price', 15], ['flow', -8], 10],
  ['风筝拉广告', 'kite', ['flow', 26], null, 8, { shops: [3], goods: ['toy'] }],
  ['买二送笑脸', 'clapping-hands', ['sellSpeed', 22], null, 10],
  ['熊当店长', 'teddy-bear', ['price', 12], ['flow', 8], 8, { shops: [5] }],
  ['锅盖打节拍', 'drum', ['sellSpeed', 16], ['flow', 8], 8, { goods: ['hot'] }],
  ['照片墙上榜', 'framed-picture', ['price', 16], null, 6, { goods: ['picture'] }],
  ['整街放音乐', 'musical-notes', ['flow', 18], null, 10],
  ['木马游街', 'carousel-horse', ['flow', 30], ['price', -6], 6, { shops: [6] }],
  ['鸭子剪彩', 'duck', ['price', 10], ['sellSpeed', 10], 6, { shops: [8] }],
  ['限量十份', 'hourglass-not-done', ['price', 22], ['sellSpeed', -10], 8],
];
/**
 * Takes the first id and the price flag, and returns a function for `map`, which supplies the idea
 * and its index. The text keeps the letters n and m in place of numbers, while param1 and param2
 * carry the values. With no second effect, param2 is 0 and the key effect2 is left out altogether.
 */
const strategy =
  (first: number, free: boolean) =>
  ([name, icon, [effect1, param1], second, weight, needs]: Idea, i: number): BuildMapMarketRow => ({
    id: first + i,
    name,
    icon: `icon/${icon}`,
    des: `${said[effect1]}n%${second ? `，${said[second[0]]}m%` : ''}`,
    param1,
    effect1,
    param2: second?.[1] ?? 0,
    ...(second && { effect2: second[0] }),
    free,
    weight,
    unlockBuildId: needs?.shops ?? [],
    unlockCommodityType: (needs?.goods ?? []).map((type) => GOODS_TYPE[type]),
  });
/**
 * The two id ranges start 100 apart, so the first list can hold 100 strategies before its ids run
 * into the second.
 */
export const strategies: readonly BuildMapMarketRow[] = [...cheap.map(strategy(715_002_001, true)), ...dear.map(strategy(715_002_101, false))];
