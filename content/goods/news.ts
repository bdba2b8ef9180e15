/*
 * Holds the radio's weekly news with its effects and studio talk, and turns it into two tables
 * that are linked by ids. A news row points to the first line of its talk, and each line points to
 * the next. All these ids are worked out from an item's position in `news`, so the order of the
 * entries matters: one inserted in the middle renumbers the news and lines after it.
 */
import { RADIO_STATION_EFFECT_TYPE as E } from '@/game/radio/effects';
import type { RadioStationConversationRow, RadioStationNewsRow } from '@/game/radio/rows';

/**
 * The ids go into the news rows, the names into the lines of talk.
 */
export const hosts = { ye: { id: 1, name: '小叶' }, cong: { id: 2, name: '葱葱' }, who: { id: 3, name: '神秘人' } } as const;
type Host = keyof typeof hosts;

/**
 * One item as it is written by hand. Ids, picture path and coloured summary are added when the
 * rows are built.
 */
interface News {
  /** Weight in the draw of the week's news. */
  weight: number;
  /**
   * The variant picks the strength of an effect. `DELIVERY_WORK_SPEED` stands with variant 1
   * beside +15% and with variant 2 beside -10%. The list may be empty, as in `quiet`.
   */
  effects: [effectId: number, variant: number][];
  tip: string;
  /**
   * Spoken in this order. At least one line is needed, because the news row points to the first
   * without checking that it exists. Speakers should be 小叶 and the item's guest, since the row
   * names only those two as hosts.
   */
  says: [who: Host, line: string][];
  /**
   * Tells the week in plain words; exact figures belong in `good` and `bad`, which are text only
   * and must be kept in step with `effects` by hand.
   */
  desc: string;
  /** Shown in green and in red: what gets better, and what gets worse. */
  good?: string;
  /**
   * If this and `good` are both missing, the summary says 一切照旧.
   */
  bad?: string;
  /** The person in the studio beside 小叶; 葱葱 if missing. */
  guest?: Host;
}

/**
 * Both colours are written into the rich text of `highlightDesc`.
 */
const GREEN = '#2f7d28';
const RED = '#b53321';

/** News of the week on the radio. The key is also the picture in the studio window: `game/radio/<key>`. */
export const news: Record<string, News> = {
  rain: {
    weight: 4,
    effects: [[E.MONNEY_RAIN, 1]],
    tip: '今天局部有钱！',
    says: [
      ['ye', '今日天气：多云，局部有钱。每阵六分钟，请市民带伞出门，伞面朝下。'],
      ['cong', '带伞？……带反了？'],
      ['ye', '带反了才对。落在地上的，谁弯腰算谁的。'],
      ['cong', '我腰不好。我可以躺着吗？'],
    ],
    desc: '这一周，天上会掉钱。每隔三小时左右一阵，一阵六分钟。',
    good: '户外下钱雨，落地可捡',
  },
  mussels: {
    weight: 10,
    effects: [
      [E.MUSSEL_PRICE, 1],
      [E.MUSSEL_RATIO, 1],
    ],
    tip: '蚌今年胖，还便宜！',
    says: [
      ['ye', '永河今年的蚌，个个张不开嘴，因为里面太满。'],
      ['cong', '贝婆婆怎么说？'],
      ['ye', '贝婆婆敲了三下，把价钱也敲下来了。'],
    ],
    desc: '蚌多价低，壳里的好珠子也多了些。',
    good: '蚌价 -5%，紫珠以上的好珠子 +20%',
  },
  growth: {
    weight: 10,
    effects: [[E.CROP_GROW_SPEED, 1]],
    tip: '地里半夜有响动……',
    says: [
      ['ye', '有听众来电，说半夜听见地里有声音。'],
      ['cong', '贼？'],
      ['ye', '是萝卜在长个子。谷技术员说，这周的土特别想干活。'],
    ],
    desc: '暖风吹一周，庄稼长得比人勤快。',
    good: '作物成熟时间 -20%',
  },
  harvest: {
    weight: 10,
    effects: [[E.CROP_HARVEST_AMOUNT, 1]],
    tip: '今年的瓜都是双胞胎',
    says: [
      ['ye', '各块田报来的数字，我念了两遍，没有念错。'],
      ['cong', '那瓜呢？'],
      ['ye', '瓜也没有长错。每一窝，都比账上多一个。'],
      ['cong', '多的那个给主持人吗？'],
    ],
    desc: '丰收周。收庄稼的时候，篮子带大一号。',
    good: '每次收获多 1 个',
  },
  blessing: {
    weight: 7,
    effects: [[E.BLESSING_CATTLE, 1]],
    tip: '牛棚上空有彩虹',
    says: [
      ['ye', '青草牧场上空出了彩虹，停了好一会儿。'],
      ['cong', '等公交？'],
      ['ye', '穆伯说，这种天气出生的花牛，自己会把头抬得很高。'],
    ],
    desc: '福气落在牛棚里。这周出生的小花牛，可能有最好的血统。',
    good: '花牛生崽，可能直接是五级基因',
  },
  fish: {
    weight: 6,
    effects: [[E.FISHING_AMOUNT, 1]],
    tip: '鱼今天成双成对',
    says: [
      ['ye', '码头消息：永河的鱼这周谈恋爱，出门都是两条。'],
      ['cong', '那钓上来一条，另一条怎么办？'],
      ['ye', '鲁伯说，跟着就上来了。很感人。'],
      ['cong', '……我这周吃素。'],
    ],
    desc: '鱼都成双。钓上来一条，就是两条。',
    good: '钓鱼每次多得 1 条',
  },
  chess: {
    weight: 9,
    effects: [[E.CHESS_EARNINGS, 1]],
    tip: '棋桌边排起队了',
    says: [
      ['ye', '段老师宣布：本周下棋，赢的人多拿四成。'],
      ['cong', '输的人呢？'],
      ['ye', '输的人可以说“我让他的”。'],
    ],
    desc: '棋周。街心公园的棋桌从早坐到晚，彩头也厚。',
    good: '下棋赢来的报酬 +40%',
  },
  tailwind: {
    weight: 10,
    effects: [[E.DELIVERY_WORK_SPEED, 1]],
    tip: '骑手跑得比影子快',
    says: [
      ['ye', '本周刮顺风。往哪儿送，就往哪儿刮。'],
      ['cong', '这不科学。'],
      ['ye', '小飞刚从窗外过去了。……又过去了。'],
      ['cong', '他的影子还没到。'],
    ],
    desc: '顺风周。送外卖的时候，脚底下有人推。',
    good: '送外卖时速度 +15%',
  },
  headwind: {
    weight: 9,
    effects: [
      [E.DELIVERY_WORK_EARNINGS, 1],
      [E.DELIVERY_WORK_SPEED, 2],
    ],
    tip: '大风天，谁都不想出门',
    says: [
      ['ye', '大风。全城的人都不想下楼，全城的人都饿了。'],
      ['cong', '这两件事加起来是什么？'],
      ['ye', '是配送费。'],
    ],
    desc: '顶风送饭，慢一点，可每一单都多给。',
    good: '外卖报酬 +25%',
    bad: '送外卖时速度 -10%',
  },
  treasures: {
    weight: 9,
    effects: [
      [E.SECONDHAND_SUCCEED, 1],
      [E.SECONDHAND_PRICE, 1],
      [E.GARBAGE_COLLECTION_PRICE, 2],
    ],
    tip: '奶奶的收音机涨价了',
    says: [
      ['ye', '复古风刮到永兴。昨天没人要的，今天叫“有味道”。'],
      ['cong', '我这件毛衣穿了九年。'],
      ['ye', '那叫没洗。'],
      ['cong', '……叫有味道。'],
    ],
    desc: '旧东西翻身。修得好，卖得贵，废品站也跟着高兴。',
    good: '旧货修理成功率 +20%，旧货售价 +15%，废品收购价 +15%',
  },
  scrap: {
    weight: 10,
    effects: [[E.GARBAGE_COLLECTION_PRICE, 1]],
    tip: '瓶子比水还贵',
    says: [
      ['ye', '废品涨价。老柴废品站门口，排了四十个人。'],
      ['cong', '都是卖废品的？'],
      ['ye', '三十个卖废品。十个是来看看自己值多少。'],
    ],
    desc: '纸壳、瓶子、铁皮都涨了。先别扔，先称称。',
    good: '废品收购价 +30%',
  },
  hands: {
    weight: 9,
    effects: [[E.GARBAGE_COLLECTION_SPEED, 1]],
    tip: '全城大扫除，手要快',
    says: [
      ['ye', '大扫除周开始了。环卫所教大家一个新动作。'],
      ['cong', '看着就像弯腰。'],
      ['ye', '是弯腰。但是快。'],
    ],
    desc: '全城都学会了新动作，捡东西一眨眼。',
    good: '捡东西、用东西只要一半时间',
  },
  cattle: {
    weight: 8,
    effects: [[E.CRAZY_ANIMAL, 1]],
    tip: '牛跑了，带着时刻表',
    guest: 'who',
    says: [
      ['ye', '青草牧场的牛跑了。它们正在牧场北边的草坡上看公交时刻表。'],
      ['who', '我看见了。第一头问我，末班车几点。'],
      ['ye', '您怎么回答的？'],
      ['who', '……我说，哞。'],
      ['ye', '看见的市民请慢慢走近。它只跑一回，跑完就忘了为什么。'],
    ],
    desc: '牛在牧场北边的草坡上。把它们带回来，穆伯付钱。',
    good: '带回一头牛，酬谢 50 元',
  },
  quiet: {
    weight: 3,
    effects: [],
    tip: '本周没有新闻',
    says: [
      ['ye', '本周没有新闻。'],
      ['cong', '这也是新闻。'],
      ['ye', '猫翻了个身。好，现在有了。'],
    ],
    desc: '什么都没有发生。大家都松了一口气，然后有点想念。',
  },
  vases: {
    weight: 8,
    effects: [
      [E.ANTIQUE_UP_RATIO, 1],
      [E.ANTIQUE_EARNINGS, 1],
    ],
    tip: '腌菜坛子可能是国宝',
    says: [
      ['ye', '省里来人收老物件。全城的腌菜坛子都被擦了三遍。'],
      ['cong', '我妈把我爸也擦了。'],
      ['ye', '值多少？'],
      ['cong', '白先生看了，说：他嘛，年头是够，就是……'],
    ],
    desc: '古董好卖，修的人手也稳。',
    good: '修古董的把握 +10%，古董售价 +10%',
  },
};

/**
 * Keeps the order in which the entries are written. That holds for names such as `rain`; a key
 * that looks like a whole number would move to the front.
 */
const keys = Object.keys(news);
/**
 * Counts from 1, so `rain` is 1 and `mussels` is 2. As `news` is typed with plain string keys, a
 * misspelt key compiles and gives 0.
 */
export const newsId = (key: keyof typeof news): number => keys.indexOf(key) + 1;
/**
 * Leaves room for 100 lines per item. The first line of `mussels` is 2 * 100 + 0 + 1 = 201; a
 * 101st would get 301, which is the first line of `growth`.
 */
const lineId = (key: string, line: number): number => newsId(key) * 100 + line + 1;

/**
 * The guest falls back to 葱葱, so only `cattle` has the hosts 1 and 3. In `highlightDesc`, a
 * missing `good` or `bad` is filtered out before joining, which avoids a stray line break:
 * `headwind` shows a green line above a red one, `tailwind` just a green one, and `quiet` ends up
 * with an empty string and so gets the fallback.
 */
export const newsRows: RadioStationNewsRow[] = Object.entries(news).map(([key, { weight, effects, tip, desc, good, bad, guest = 'cong' }]) => ({
  id: newsId(key),
  weight,
  effects,
  conversationId: lineId(key, 0),
  hosts: [hosts.ye.id, hosts[guest].id],
  tip,
  desc,
  highlightDesc: [good && `<color=${GREEN}>${good}</color>`, bad && `<color=${RED}>${bad}</color>`].filter(Boolean).join('<br/>') || '一切照旧',
  picture: `game/radio/${key}`,
}));
/**
 * Flattens all talks into one table in which each line knows its successor. The five lines of
 * `cattle` run from 1301 to 1305; 1301 leads to 1302, and the last has `nextId` 0, which no line
 * can have as its id.
 */
export const newsLines: RadioStationConversationRow[] = Object.entries(news).flatMap(([key, { says }]) =>
  says.map(
    ([who, conversation], i): RadioStationConversationRow => ({
      id: lineId(key, i),
      talkName: hosts[who].name,
      conversation,
      nextId: i + 1 < says.length ? lineId(key, i + 1) : 0,
    }),
  ),
);
