/*
 * Builds the fixed content of a game-studio simulation: effects, colleagues, games with their
 * themes, talents, and builders for budget plans and offers of help. An effect is a tuple that
 * starts with a code and goes on with its arguments. The budget and offer builders make their
 * effects by calling the small functions at the top, so the codes stand in one place. The tables
 * of ids come before the lists that use them, because constants are evaluated from top to bottom.
 */
import { PERSON_TYPE, type PersonType } from '@/game/producer/flow';
import type { ProducerEffect, ProducerGameThemeRow, ProducerPersonRow } from '@/game/producer/rows';

/**
 * These values become the keys of `strengths`, so they must differ from each other.
 */
const { programmer, painter, designer } = PERSON_TYPE;

// ——— effects and their descriptions

/** Adds to the quality: how good the game looks and sounds. */
export const looks = (points: number): ProducerEffect => [1, points];
/** Adds to the efficiency: how smoothly the work runs, and how soon it is done. */
export const runs = (points: number): ProducerEffect => [2, points];
/** Adds to the hidden score: wit, surprise and soul. */
export const soul = (points: number): ProducerEffect => [3, points];
/** Adds to the costs, in percent of what was spent so far. */
export const costs = (percent: number): ProducerEffect => [4, 1, percent];
/**
 * Has the shape of `costs` under another code: 20 percent gives [5, 1, 20].
 */
export const earns = (percent: number): ProducerEffect => [5, 1, percent];
/**
 * Names only a type, with code 7. For one particular person use `colleagueJoins`, which has code 6
 * and takes an id.
 */
export const joins = (type: PersonType): ProducerEffect => [7, type, 1];
/**
 * Shares its code with `joins`. Only the sign of the last number tells the two apart.
 */
export const leaves = (type: PersonType): ProducerEffect => [7, type, -1];
/** Adds this colleague to the team. */
export const colleagueJoins = (id: number): ProducerEffect => [6, id, 1];
/** Changes the income from online sales, in percent. */
export const sells = (percent: number): ProducerEffect => [8, percent];

// ——— colleagues

/** Grades of colleagues: beginners, reliable people, and famous ones. */
const grades = [
  { price: 18_000, typeWeight: 62 },
  { price: 38_000, typeWeight: 100 },
  { price: 76_000, typeWeight: 148 },
] as const;
/**
 * Score ranges as [least, most]. Each type has its high range, 17 to 23, in a different slot, so a
 * team of one type is weak in the other two. The grade doesn't change these ranges, only the price
 * and `typeWeight`.
 */
const strengths = {
  [programmer]: { scoreRange1: [5, 9], scoreRange2: [17, 23], scoreRange3: [5, 9] },
  [painter]: { scoreRange1: [17, 23], scoreRange2: [5, 9], scoreRange3: [6, 10] },
  [designer]: { scoreRange1: [6, 10], scoreRange2: [5, 9], scoreRange3: [17, 23] },
} as const;
/**
 * Merges the values of the grade and of the type into one row. The two spreads share no key, so
 * their order doesn't matter. The field `looks` of the row holds figures and has nothing to do
 * with the effect function of that name.
 */
const person = (
  id: number,
  type: PersonType,
  grade: 0 | 1 | 2,
  name: string,
  desc: string,
  figures: readonly string[],
  says: readonly string[],
): ProducerPersonRow => ({
  id,
  name,
  type,
  ...grades[grade],
  ...strengths[type],
  desc,
  words: says,
  looks: figures,
});
/**
 * These ids are also the argument of `colleagueJoins`, so a number must keep its person.
 */
export const COLLEAGUE = { rookie: 1, underDesk: 2, keyboard: 3, trainee: 4, oneTree: 5, prize: 6, talker: 7, tables: 8, dreamer: 9 } as const;
/**
 * Three people for each type, in rising grade. A trait that only one of them has is added around
 * the call, as with `bBelowDesk`, which keeps the parameters of `person` short.
 */
export const colleagues: ProducerPersonRow[] = [
  person(
    COLLEAGUE.rookie,
    programmer,
    0,
    '新手程序',
    '会写“你好，世界”，世界还没回。',
    ['StudioRookie', 'p16'],
    ['这个红色的字是什么？', '我删了一行，好像好了。', '师傅，分号丢了。', '昨晚梦见括号没关。'],
  ),
  {
    ...person(
      COLLEAGUE.underDesk,
      programmer,
      1,
      '桌底程序',
      '住在桌子底下，有门牌。',
      ['StudioSleeper', 'p11'],
      ['呼……编译中……', '呼……别关灯……哦，没开。', '呼……第三行……错了……', '呼……面放这儿……'],
    ),
    bBelowDesk: true,
  },
  person(
    COLLEAGUE.keyboard,
    programmer,
    2,
    '键盘老手',
    '打字像下雨，停了就是修好了。',
    ['StudioVeteran', 'p4'],
    ['我写这行的时候，你们还没电脑。', '能跑，就别碰。', '这个错，我认识它爸。', '嘀嘀嗒嗒，好了。'],
  ),
  person(
    COLLEAGUE.trainee,
    painter,
    0,
    '实习美术',
    '画圆很圆，画方也有点圆。',
    ['StudioTrainee', 'p8'],
    ['这个圆，圆吗？', '我能画只猫在角落吗？', '颜料和酱油放错了。', '云画好了，有点饿。'],
  ),
  person(
    COLLEAGUE.oneTree,
    painter,
    1,
    '画树美术',
    '一棵树，三周了，还差叶子。',
    ['StudioPainter', 'p12'],
    ['这片叶子还在想。', '树根也要画，虽然看不见。', '快了，秋天前。', '它今天心情不好，我陪陪它。'],
  ),
  person(
    COLLEAGUE.prize,
    painter,
    2,
    '得奖美术',
    '奖杯拿来插笔。',
    ['StudioPrize', 'p19'],
    ['少即是多。再少一点。', '这个蓝，得等到四点。', '评委哭了，我也没想到。', '往左半寸。……你往左半寸。'],
  ),
  person(
    COLLEAGUE.talker,
    designer,
    0,
    '话多策划',
    '点子多，标点少。',
    ['StudioTalker', 'p2'],
    ['我有个点子，还有半个！', '你先听我说完，我也想听。', '如果主角是把椅子呢？', '刚才说到哪儿了？不重要！'],
  ),
  person(
    COLLEAGUE.tables,
    designer,
    1,
    '表格策划',
    '连午饭都有三个版本。',
    ['StudioTables', 'p1'],
    ['第七页第三行，写着呢。', '我给午饭做了个表。', '红色是急，深红是已经晚了。', '按公式，你现在该眨眼了。'],
  ),
  person(
    COLLEAGUE.dreamer,
    designer,
    2,
    '做梦策划',
    '案子都是梦里写的，所以不能叫醒。',
    ['StudioDreamer', 'p17'],
    ['我梦见结局了，醒早了。', '等我睡十分钟，写个大纲。', '这段对白是枕头说的。', '嘘，灵感怕光。'],
  ),
];

// ——— games

export const GAME = { parkour: 1, shopkeeping: 2, riddles: 3, raising: 4, horror: 5, online: 6 } as const;
/**
 * Adds the folder to the icon, so callers pass the bare name: 'bus' becomes 'icon/bus'.
 */
const theme = (id: number, type: number, name: string, icon: string, hero: string, desc: string): ProducerGameThemeRow => ({
  id,
  type,
  name,
  icon: `icon/${icon}`,
  hero,
  desc,
});
/**
 * Numbered across all games and not anew within each, so a theme is known by its id alone. The ids
 * start at 1 because event rows carry 0 in `gameTheme` when they name no theme.
 */
export const THEME = {
  offWork: 1,
  lastBus: 2,
  takeaway: 3,
  buns: 4,
  netBar: 5,
  bathhouse: 6,
  sock: 7,
  fridge: 8,
  password: 9,
  boss: 10,
  cat: 11,
  cactus: 12,
  monday: 13,
  blindDate: 14,
  unread: 15,
} as const;
export const themes: ProducerGameThemeRow[] = [
  theme(THEME.offWork, GAME.parkour, '下班', 'briefcase', 'pig', '六点整，门开了。跑。'),
  theme(THEME.lastBus, GAME.parkour, '末班车', 'bus', 'dogWhite', '它看见你了，它没停。'),
  theme(THEME.takeaway, GAME.parkour, '追外卖', 'takeout-box', 'catGrey', '他拿错了，你饿了。'),
  theme(THEME.buns, GAME.shopkeeping, '包子铺', 'baozi', 'pigYoung', '从一个蒸笼到两个蒸笼。'),
  theme(THEME.netBar, GAME.shopkeeping, '网吧', 'computer-mouse', 'dogBlack', '在游戏里开网吧，玩游戏。'),
  theme(THEME.bathhouse, GAME.shopkeeping, '澡堂', 'bathtub', 'duck', '水温是一门学问。'),
  theme(THEME.sock, GAME.riddles, '另一只袜子', 'socks', 'cat', '它们本来是一双。'),
  theme(THEME.fridge, GAME.riddles, '谁动了冰箱', 'ice', 'catBlack', '布丁不见了，人人都有勺子。'),
  theme(THEME.password, GAME.riddles, '忘了密码', 'key', 'dog', '提示：你最好的朋友。他也忘了。'),
  theme(THEME.boss, GAME.raising, '养老板', 'necktie', 'cow', '喂他咖啡，别喂他灵感。'),
  theme(THEME.cat, GAME.raising, '不理人的猫', 'cat-face', 'catWhite', '第三十天，它看了你一眼。'),
  theme(THEME.cactus, GAME.raising, '仙人掌', 'cactus', 'sheep', '玩法是忍住不浇水。'),
  theme(THEME.monday, GAME.horror, '星期一', 'alarm-clock', 'bull', '它每周都来。'),
  theme(THEME.blindDate, GAME.horror, '相亲', 'bouquet', 'rooster', '对面坐着你的初中数学老师。'),
  theme(THEME.unread, GAME.horror, '九十九条未读', 'bell', 'chicken', '最后一条是：在吗？'),
];

/**
 * Starts at 1 for the same reason as the themes: an event without a talent has 0 in `talentId`.
 */
export const TALENT = { coffee: 1, haggle: 2, draws: 3, ears: 4, lucky: 5, early: 6, cooks: 7, memory: 8, jokes: 9, repair: 10 } as const;

/** Returns a plan for a budget. All plans add to the same three scores, in different parts. */
export const budget = (id: number, put: number, desc: string, points: readonly [number, number, number]) => ({
  id,
  put,
  desc,
  weight: 100,
  param: [looks(points[0]), runs(points[1]), soul(points[2])],
});

/**
 * Fits functions such as `looks`, `runs` and `soul`, which turn points into an effect. `offers`
 * splits the points between two of them: 10 points with `most` at 0.7 give 7 to the first and 3 to
 * the second, unrounded. `money` and `points` need an entry for each description, or the row gets
 * undefined and NaN. The third offer of type 2 has id 23, and an eleventh would take the first id
 * of type 3.
 */
type Help = (points: number) => ProducerEffect;
/** Returns offers in four sizes, from a chance helper to specialists. `most`: part of the points that go to the first kind of help. */
export const offers =
  (money: readonly number[], points: readonly number[], most: number) =>
  <const T extends number>(type: T, typeName: string, [mostly, also]: readonly [Help, Help], descs: readonly string[]) =>
    descs.map((desc, i) => ({
      id: 10 * type + i + 1,
      type,
      typeName,
      desc,
      put: money[i]!,
      param: [mostly(points[i]! * most), also(points[i]! * (1 - most))],
      weight: 100,
    }));
