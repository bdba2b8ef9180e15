import type { AchievementRow, BaseTaskRow } from '@/game/tasks/rows';
import { offer } from './offers';

const GOLD = 2;
const FIRST = 704_001_010;
const FIRST_BASE = 604_001_010;

/**
 * An achievement, which the game shows as a stamp. `wanted`: the count that earns it. `gold`: the reward in 元. Up to 20 元 the player gets something
 * to eat instead, because the first stamps come by themselves.
 */
type Stamp = readonly [name: string, wanted: number, gold: number];
interface Family extends Pick<AchievementRow, 'category' | 'theme' | 'mainTitle'>, Pick<BaseTaskRow, 'exeMsg' | 'symbol'> {
  param?: string;
  /** Text of the achievement. `%c` stands for the count so far, `%m` for the wanted one. */
  desc: string;
  /** Whether the stamps have secret names until they are earned. */
  hidden?: true;
  stamps: readonly Stamp[];
}

const work = { category: 'WORKING', theme: 1, mainTitle: '干活' } as const;
const people = { category: 'SOCIAL_INTERCOURSE', theme: 2, mainTitle: '街坊' } as const;
const home = { category: 'RENT_BOARD', theme: 3, mainTitle: '住处' } as const;
const free = { category: 'LEISURE_TIME', theme: 4, mainTitle: '闲着' } as const;
const other = { category: 'NONE', theme: 5, mainTitle: '其他' } as const;

const HIDDEN = '隐藏';

const sum = { symbol: 'ACCUMULATE' } as const;
const reach = { symbol: 'GREATOREQUAL' } as const;
/** Counts how often the player has asked for something at a person or house. `who`: row of `fix_NPC_feedback_db`. */
const visits = (who: number) => ({ exeMsg: 'MSG_NPC_INTERACTIVE', param: String(who), ...sum }) as const;
/** Counts how often the player has used this offer. */
const had = (what: string) => ({ exeMsg: 'MSG_USE_OFFER', param: String(offer(what)), ...sum }) as const;
/** Counts the pieces of an item that the player has bought or been given. */
const got = (itemId: number) => ({ exeMsg: 'MSG_GOT_ITEM', param: String(itemId), ...sum }) as const;
const job = (jobId: number) => ({ exeMsg: 'MSG_FINISH_JOB', param: String(jobId), ...sum }) as const;

// A family is a row of stamps for the same action. The page shows one stamp of it at a time: the next appears when the reward of the last has been
// taken. New families go to the end of the list, and new stamps to the end of their family, because saves refer to stamps by their ids: ten for each
// family.
const families: readonly Family[] = [
  {
    ...work,
    exeMsg: 'MSG_MOVE_A_BRICK',
    ...sum,
    desc: '搬过 %c/%m 块砖',
    stamps: [
      ['第一面墙', 100, 10],
      ['一间小屋', 1000, 30],
      ['半条街', 5000, 80],
      ['砖见了都让路', 20_000, 200],
    ],
  },
  {
    ...work,
    exeMsg: 'MSG_MOVE_BRICK_A_CAR',
    ...sum,
    desc: '装满 %c/%m 个吊篮',
    stamps: [
      ['满了，起！', 10, 10],
      ['吊篮认得你', 100, 30],
      ['天上都是砖', 600, 100],
    ],
  },
  {
    ...work,
    ...job(2),
    desc: '给雷叔干完 %c/%m 班',
    stamps: [
      ['当场结清', 1, 10],
      ['常来的', 10, 25],
      ['雷叔的嗓子', 50, 80],
      ['工地的钟', 200, 200],
    ],
  },
  {
    ...work,
    exeMsg: 'MSG_MOVE_BRICK_LEVEL',
    ...reach,
    desc: '搬砖升到 %m 级',
    stamps: [
      ['不砸脚了', 3, 20],
      ['手里有数', 6, 60],
      ['砖是自己飞的', 10, 200],
    ],
  },
  {
    ...work,
    exeMsg: 'MSG_FINISH_SHIFT',
    ...sum,
    desc: '干完 %c/%m 份活',
    stamps: [
      ['什么都试试', 5, 10],
      ['闲不住', 50, 40],
      ['打工人', 300, 150],
    ],
  },
  {
    ...work,
    ...job(5),
    desc: '看过 %c/%m 次网吧',
    stamps: [
      ['天黑过两次', 5, 15],
      ['键盘是热的', 30, 60],
    ],
  },
  {
    ...work,
    ...job(4),
    desc: '看过 %c/%m 次澡堂',
    stamps: [
      ['手牌别丢', 5, 15],
      ['蒸熟了', 30, 60],
    ],
  },
  {
    ...work,
    ...job(6),
    desc: '发过 %c/%m 次传单',
    stamps: [
      ['了解一下', 5, 15],
      ['全街都了解了', 30, 60],
    ],
  },
  {
    ...home,
    exeMsg: 'MSG_SELECT_HOTEL',
    ...sum,
    desc: '在宾馆订过 %c/%m 夜',
    stamps: [
      ['住不住？住', 1, 5],
      ['三号房的人', 10, 30],
      ['宋姐留了灯', 40, 80],
    ],
  },
  {
    ...home,
    exeMsg: 'MSG_RENT_HOUSE',
    ...reach,
    desc: '住进更好的出租屋',
    stamps: [
      ['有门的房子', 1, 30],
      ['有窗的房子', 2, 60],
      ['有阳台的房子', 3, 120],
    ],
  },
  {
    ...home,
    exeMsg: 'MSG_HOUSING_COST',
    ...sum,
    desc: '花在睡觉上的钱 %c/%m 元',
    stamps: [
      ['梦要门票', 100, 10],
      ['梦要月票', 1000, 40],
      ['房东请你喝茶', 10_000, 150],
    ],
  },
  {
    ...home,
    exeMsg: 'MSG_PAY_LOAN',
    ...sum,
    desc: '还掉 %c/%m 元的债',
    stamps: [
      ['第一笔', 200, 20],
      ['腰直了一点', 3000, 80],
      ['腰直了一半', 9000, 150],
      ['谁也不欠', 16_000, 300],
    ],
  },
  {
    ...other,
    exeMsg: 'MSG_MONEY_NUM',
    ...reach,
    desc: '口袋里有过 %c/%m 元',
    stamps: [
      ['两只手都数完', 200, 10],
      ['口袋变重', 1000, 30],
      ['换个大口袋', 10_000, 100],
      ['口袋有人看着', 100_000, 300],
    ],
  },
  {
    ...other,
    exeMsg: 'MSG_SURVIVAL_DAYS',
    ...reach,
    desc: '在永兴的第 %c/%m 天',
    stamps: [
      ['天亮了', 2, 5],
      ['一个礼拜', 7, 20],
      ['一个月', 30, 60],
      ['一百天', 100, 150],
      ['一整年', 365, 365],
    ],
  },
  {
    ...free,
    ...got(104_001_002),
    desc: '拿到过 %c/%m 个肉包',
    stamps: [
      ['第一口是皮', 10, 5],
      ['袁嫂多给一个', 100, 30],
    ],
  },
  {
    ...free,
    ...got(104_001_001),
    desc: '拿到过 %c/%m 个馒头',
    stamps: [
      ['没有馅也行', 20, 5],
      ['馒头的朋友', 200, 30],
    ],
  },
  {
    ...free,
    ...got(104_001_008),
    desc: '拿到过 %c/%m 个烤红薯',
    stamps: [
      ['先暖左手', 5, 5],
      ['丑的都给我', 50, 30],
    ],
  },
  {
    ...free,
    ...got(104_001_201),
    desc: '拿到过 %c/%m 个糖人',
    stamps: [
      ['是一匹马', 3, 5],
      ['十二生肖', 12, 20],
    ],
  },
  {
    ...free,
    ...got(104_001_202),
    desc: '拿到过 %c/%m 份爆米花',
    stamps: [
      ['捂耳朵', 3, 5],
      ['啊？你说什么', 30, 20],
    ],
  },
  { ...free, exeMsg: 'MSG_PLAYER_STATE', param: '2', ...reach, desc: '吃到饱腹 %m', stamps: [['扶墙出来', 100, 10]] },
  {
    ...free,
    ...had('bench'),
    desc: '在街心公园坐过 %c/%m 回',
    stamps: [
      ['避开第三根', 5, 10],
      ['长椅的形状', 30, 40],
    ],
  },
  {
    ...free,
    ...visits(129),
    desc: '去电玩城玩过 %c/%m 回',
    stamps: [
      ['再投两个币', 5, 10],
      ['娃娃在等你', 30, 40],
    ],
  },
  {
    ...free,
    ...had('cat'),
    desc: '摸过 %c/%m 回猫',
    stamps: [
      ['它同意了', 3, 10],
      ['经理的秘书', 20, 40],
    ],
  },
  {
    ...free,
    ...had('song'),
    desc: '听阿澈唱过 %c/%m 首',
    stamps: [
      ['又押韵了', 3, 10],
      ['头号听众', 20, 40],
    ],
  },
  {
    ...people,
    ...visits(104),
    desc: '找苗姐办过 %c/%m 回事',
    stamps: [
      ['看了一眼', 5, 10],
      ['看了第二眼', 40, 50],
    ],
  },
  {
    ...people,
    ...visits(16),
    desc: '光顾袁嫂 %c/%m 回',
    stamps: [
      ['破皮的归你', 5, 10],
      ['蒸汽里的熟人', 40, 50],
    ],
  },
  {
    ...people,
    ...visits(17),
    desc: '光顾汤婶 %c/%m 回',
    stamps: [
      ['加辣', 5, 10],
      ['不用问了', 40, 50],
    ],
  },
  {
    ...people,
    ...visits(19),
    desc: '光顾邱师傅 %c/%m 回',
    stamps: [
      ['（啪！）', 5, 10],
      ['案板的知己', 40, 50],
    ],
  },
  {
    ...people,
    ...visits(20),
    desc: '光顾暖叔 %c/%m 回',
    stamps: [
      ['先伸手', 5, 10],
      ['炉边有你的位', 40, 50],
    ],
  },
  {
    ...people,
    ...visits(21),
    desc: '光顾唐老爹 %c/%m 回',
    stamps: [
      ['回答是兔子', 5, 10],
      ['听懂糖话', 40, 50],
    ],
  },
  {
    ...people,
    ...visits(22),
    desc: '光顾花爷 %c/%m 回',
    stamps: [
      ['几点？不远', 5, 10],
      ['一起喊大声点', 40, 50],
    ],
  },
  {
    ...people,
    exeMsg: 'MSG_FINISH_STROY',
    symbol: 'EQUAL',
    desc: '从老七那儿听到一句值钱的',
    stamps: [['一只红手套', 306_001_320, 20]],
  },
  {
    ...people,
    exeMsg: 'MSG_FINISH_STROY',
    symbol: 'EQUAL',
    desc: '在柴叔的秤上站过',
    stamps: [['算一百一', 306_001_310, 20]],
  },
  {
    ...other,
    exeMsg: 'MSG_POINT_SAVE_RECORD',
    ...sum,
    desc: '在街上的星星边存过 %c/%m 次',
    stamps: [
      ['记下来', 1, 5],
      ['天天记', 50, 50],
    ],
  },
  { ...other, exeMsg: 'MSG_LOSE_SLEEP', symbol: 'EQUAL', hidden: true, desc: '睁着眼睛到天亮', stamps: [['数到第几只', 1, 15]] },
  {
    ...other,
    exeMsg: 'MSG_MONEY_STOLEN_AMOUNT',
    ...sum,
    hidden: true,
    desc: '被人偷走 %c/%m 元',
    stamps: [
      ['长椅的房租', 1, 15],
      ['小偷认得你', 200, 60],
    ],
  },
  { ...other, exeMsg: 'MSG_LOSE_SLEEP', symbol: 'CONTINUE_ACCUMULATE', hidden: true, desc: '连着失眠 %c/%m 夜', stamps: [['羊都睡了', 3, 60]] },
  {
    ...work,
    exeMsg: 'MSG_TAKE_GARBAGE',
    ...sum,
    desc: '捡起 %c/%m 件废品',
    stamps: [
      ['弯一弯腰', 20, 10],
      ['街上亮了一点', 200, 40],
      ['瓶子见了你就躺下', 1000, 120],
    ],
  },
  {
    ...work,
    exeMsg: 'MSG_SALE_GARBAGE',
    ...sum,
    desc: '卖废品挣到 %c/%m 元',
    stamps: [
      ['秤说了算', 20, 10],
      ['半个柴叔', 500, 60],
    ],
  },
  {
    ...free,
    exeMsg: 'MSG_FISHING',
    ...sum,
    desc: '从水里拉上来 %c/%m 回东西',
    stamps: [
      ['不一定是鱼', 5, 10],
      ['水边的板凳', 50, 40],
      ['鱼都听说过你', 300, 120],
    ],
  },
  {
    ...free,
    exeMsg: 'MSG_FISHING_WEIGHT',
    ...reach,
    desc: '钓到一条 %m kg 的',
    stamps: [
      ['这么大', 1, 10],
      ['真的有这么大', 4, 60],
    ],
  },
  {
    ...free,
    exeMsg: 'MSG_SHAKE_TREE',
    ...sum,
    desc: '摇过 %c/%m 回树',
    stamps: [
      ['树先动的', 10, 10],
      ['树看见你就掉叶子', 100, 40],
    ],
  },
  {
    ...people,
    exeMsg: 'MSG_FINISH_TRUST_TASK',
    ...sum,
    desc: '帮街坊办成 %c/%m 件事',
    stamps: [
      ['顺手的事', 3, 10],
      ['腿比嘴快', 30, 50],
      ['半条街的亲戚', 150, 150],
    ],
  },
  {
    ...other,
    exeMsg: 'MSG_BUY_IN_TAOBAO',
    ...sum,
    desc: '网上买过 %c/%m 回东西',
    stamps: [
      ['拆的时候最值', 3, 10],
      ['纸壳大户', 40, 50],
    ],
  },
  {
    ...work,
    exeMsg: 'MSG_STALL_SELL_ITEM',
    ...sum,
    desc: '摆摊卖出 %c/%m 件',
    stamps: [
      ['开张大吉', 10, 10],
      ['半条街的袜子', 100, 30],
      ['江南路掌柜', 600, 100],
    ],
  },
  {
    ...other,
    exeMsg: 'MSG_WIND_SCRAPE_AWAY_ITEM_NUM',
    ...sum,
    desc: '被大风刮走 %c/%m 件货',
    hidden: true,
    stamps: [
      ['风也要进货', 5, 10],
      ['风的老主顾', 30, 30],
    ],
  },
  {
    ...free,
    exeMsg: 'MSG_GAMBLE_STONE_CUT_JADE',
    ...sum,
    desc: '切出 %c/%m 块翡翠',
    stamps: [
      ['见绿', 1, 10],
      ['观众起立', 10, 30],
      ['解说说不动了', 60, 100],
    ],
  },
  {
    ...free,
    exeMsg: 'MSG_FINISH_TREASURE_AUCTION',
    ...sum,
    desc: '送 %c/%m 件宝物上台',
    stamps: [
      ['坐下，一次', 1, 10],
      ['苍蝇认得你', 10, 50],
    ],
  },
  {
    ...free,
    exeMsg: 'MSG_FINISH_SAND_TABLE_ALL_STAGE',
    ...sum,
    desc: '沙盘上二十八场架，都吵赢了',
    stamps: [['一桌子都服了', 1, 200]],
  },
];

/** Items given in place of a reward of at most `upTo` 元. */
const treats: readonly [upTo: number, itemId: number][] = [
  [5, 104_001_202],
  [10, 104_001_201],
  [15, 104_001_008],
  [20, 104_001_014],
];
const rewardOf = (gold: number): [itemId: number, amount: number] => {
  const treat = treats.find(([upTo]) => gold <= upTo);
  return treat ? [treat[1], 1] : [GOLD, gold];
};

const idOf = (family: number, stamp: number): number => FIRST + 10 * family + stamp;
const baseOf = (family: number, stamp: number): number => FIRST_BASE + 10 * family + stamp;

/** The hidden stamp for 100 million 元 in the purse. */
const MONEY = { id: 202, baseId: 604_000_202, wanted: 100_000_000 } as const;

export const achievements: readonly AchievementRow[] = [
  {
    id: MONEY.id,
    title: '钟楼买不买？;口袋里有过一个亿',
    type: 'HIDE',
    baseTaskId: MONEY.baseId,
    rewards: [[GOLD, 1]],
    mainTitle: HIDDEN,
    category: 'NONE',
    theme: 5,
  },
  ...families.flatMap(({ category, theme, mainTitle, desc, hidden, stamps }, family) =>
    stamps.map(
      ([name, , gold], stamp): AchievementRow => ({
        id: idOf(family, stamp),
        title: `${name};${desc}`,
        type: hidden ? 'HIDE' : 'NORMAL',
        baseTaskId: baseOf(family, stamp),
        rewards: [rewardOf(gold)],
        mainTitle: hidden ? HIDDEN : mainTitle,
        category,
        theme,
        ...(stamps[stamp + 1] && { nextId: idOf(family, stamp + 1) }),
      }),
    ),
  ),
];

/** Returns the base task that counts towards the stamp with this name. */
export function baseOfStamp(name: string): number {
  const row = achievements.find(({ title }) => title.startsWith(`${name};`));
  if (!row) throw new Error(`no stamp is called "${name}": see content/goods/achievements.ts`);
  return row.baseTaskId;
}

export const achievementBases: readonly BaseTaskRow[] = [
  { id: MONEY.baseId, exeMsg: 'MSG_MONEY_NUM', param: '', symbol: 'GREATOREQUAL', exeValue: MONEY.wanted, bDefaultUnlcok: 1 },
  ...families.flatMap(({ exeMsg, param = '', symbol, stamps }, family) =>
    stamps.map(
      ([, wanted], stamp): BaseTaskRow => ({
        id: baseOf(family, stamp),
        exeMsg,
        param,
        symbol,
        exeValue: wanted,
        bDefaultUnlcok: 1,
      }),
    ),
  ),
];
