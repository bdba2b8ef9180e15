import type { ChatRow } from '@/game/story/rows';
import { chat, type Message } from './chat';
import { type Talk, talk, who } from './weChat';

const FIRST = 120_201;
/**
 * Good nights in the son's life, by evening: the mother's question, which "睡了" answers, and her reply. The reply asks nothing, so that the talk can
 * end.
 */
const nights = [
  ['睡了没有？', '好。门锁了也再看一眼。'],
  ['躺下了？', '睡了还会打字？……行，妈当你是说梦话。'],
  ['你爸问，你睡了没有。', '跟你爸说了。他“嗯”了一声，翻个身，这才真睡。'],
  ['这么晚了，睡了没有？', '被子盖脚。头自己会找枕头，脚不会。'],
  ['灯关了没有？睡了？', '好。今天要是少吃了一顿，明天补两顿。'],
  ['小禾问，哥睡了没有。', '小禾替你把灯关了。她说两边一起关，才算。'],
  ['我们这儿都睡了。你呢？', '鸡也睡了。有一只站着睡，随你爸。'],
  ['就等你这两个字了。睡了？', '字收到了。比前两天胖了点，看来吃得不错。'],
  ['睡了没有？我坐这儿等着呢。', '隔壁老三问我跟谁聊，笑成那样。我说，跟一个睡着的人。'],
  ['起风了。你睡了没有？', '那边下不下雨都把窗关上。雨不认门，专走窗。'],
  ['又一天。睡了？', '睡吧。天亮了它自己会叫你，它比我准时。'],
  ['睡了没有？睡了就说一声。', '那明天见。也见不着，就是顺嘴。'],
] as const;

/**
 * News that the son can tell on the evening of the day on which he has finished a step, the most important first: the wall that his bricks have
 * become, things bought from his own wage, and his first days of each kind of work.
 */
const news = [
  [206_110_010, '今天我盖了一截楼', '一截！……我跟你爸说了。他问有没有窗户，我说有，你累了能往外看看。'],
  [206_004_840, '信封有带扣子的口袋了', '那件衣裳买得好。剩下七个口袋，别都装活，留一个装吃的。'],
  [206_004_850, '我又有笛子了', '……你爸听见了，没说话。他让我把门开条缝，说兴许能听见。'],
  [1052, '今天搬了砖', '沉不沉？……行，你说不沉就不沉。手拿热水泡一泡，别跟它犟。'],
  [1055, '学了样不费胳膊的活', '那今晚胳膊归你自己。枕着睡，别枕麻了。'],
  [206_101_020, '今天去端盘子了', '没摔吧？……摔了也不要紧。家里的碗也摔，它自己想下地。'],
  [1059, '今天替人跑了趟腿', '人家谢你没有？谢了就好。没谢也好，路你认得了。'],
] as const;
/** The son's answers on any evening. */
const SLEEPS = ['睡了', '睡了，您也睡'] as const;
/**
 * `SHORT`: rows of a good night without news. `LONG`: greatest number of rows of a good night with news. `CHOICE`: greatest number of pieces of news
 * from which the player can choose.
 */
const [SHORT, LONG, CHOICE] = [2, 5, 2];
const TOLD = FIRST + SHORT * nights.length;
const choices = news.flatMap((one, i) => [[one], ...news.slice(i + 1).map((other) => [one, other])]);

/**
 * Good nights after the mother has called about a debt: her question and her last words. The first debt of the life has words of its own, paid or put
 * off.
 */
const afterCalls = [
  ['你爸没睡，在翻他的工具箱。你睡了没有？', '睡吧。今晚这觉，不欠老乡的。'],
  ['茶又续上了，老乡说七天不长。你睡了没有？', '睡吧。账天亮再算，夜里算不准。'],
  ['钱的事说完了，说正事。睡了没有？', '睡吧。今晚不许再数钱，数羊。'],
  ['人家肯等，你就别躺着算了。睡了没有？', '睡吧。七天里头，就数觉不能欠。'],
] as const;

/**
 * First ids of the good nights that are saved in the messenger. `KEPT_CALLS` is added for those after a call about a debt. These talks never begin by
 * themselves.
 */
const FIRST_KEPT = 12_000;
const KEPT_CALLS = 500;
/** By evening: the mother's question when the son has news, and her last words. */
const evenings = [
  ['睡了没有？今天怎么样？', '门锁了也再看一眼。'],
  ['忙完了？今天有什么新鲜的？', '行，睡吧。剩下的话，明天还热着。'],
  ['就等你了。今天过得怎么样？', '灯关了吧。妈这边也关了。'],
] as const;
/** The son's answer if he doesn't tell his news, and the mother's reply. */
const QUIET = ['睡了，您也睡', '好。'] as const;
/**
 * Ids for each piece of news on each evening. The first `BLOCK` pieces come first and later ones behind all others, so that the ids in older saves
 * stay right.
 */
const BLOCK = 4;
const told = [...news.slice(0, BLOCK - 1), [0, ...QUIET] as const, ...news.slice(BLOCK - 1)];
const keptAt = (evening: number, i: number): number => nights.length + BLOCK * (evenings.length * Math.floor(i / BLOCK) + evening) + (i % BLOCK);
const kept = (i: number, asks: string, says: readonly string[], answer: string, ...ends: readonly string[]): Talk =>
  talk(FIRST_KEPT + i, who.mother, [asks, says.map((one) => ['说一声', one, answer] as const), ...ends], { Condition: 'DAY<0' });
export const keptNights: readonly Talk[] = [
  ...nights.map(([asks, answer], i) => kept(i, asks, SLEEPS, answer)),
  ...evenings.flatMap(([asks, ends], e) => told.map(([, says, answer], i) => kept(keptAt(e, i), asks, [says], answer, ends))),
  ...afterCalls.map(([asks, answer], i) => kept(KEPT_CALLS + i, asks, SLEEPS, answer)),
];
/** Marks the rows with the mother's reply, so that her question and her reply are saved in the messenger. */
const keeping = (rows: readonly ChatRow[], answers: readonly string[], placeOf: (answer: number) => number): ChatRow[] =>
  rows.map((row) => {
    const i = answers.indexOf(row.conversation ?? '');
    return i < 0 ? row : { ...row, keeps: [who.mother, FIRST_KEPT + placeOf(i)] };
  });

/** Returns a chat in which the mother writes below the last messages. */
const write = (id: number, ...messages: readonly Message[]): ChatRow[] =>
  chat(id, 'mother', messages).map((row) => (row.id === id ? { ...row, bBelow: true } : row));

const tellsAt = (evening: number, choice: number): number => TOLD + LONG * (choices.length * evening + choice);
const AFTER = tellsAt(evenings.length, 0);
/** Returns a plain good night: the mother asks, the son says that he goes to sleep. */
const short = (id: number, [asks, answer]: readonly [string, string], place: number) =>
  keeping(write(id, [asks, SLEEPS], [answer]), [answer], () => place);
export const goodNights = [
  ...nights.flatMap((night, i) => short(FIRST + SHORT * i, night, i)),
  ...afterCalls.flatMap((night, i) => short(AFTER + SHORT * i, night, KEPT_CALLS + i)),
  ...evenings.flatMap(([asks, ends], e) =>
    choices.flatMap((some, i) => {
      const rows = write(tellsAt(e, i), [asks, [...some.map(([, says, answer]) => [says, answer] as const), QUIET]], [ends]);
      const answers = told.map(([, , answer]) => answer);
      return keeping(rows, answers, (answer) => keptAt(e, answer));
    }),
  ),
];
/** Returns the chat for this evening. `isDoneToday`: whether the son has finished a step on this day. */
export function goodNightOf(day: number, isDoneToday: (taskId: number) => boolean): number {
  const done = news.filter(([taskId]) => isDoneToday(taskId)).slice(0, CHOICE);
  const choice = choices.findIndex((some) => some.length === done.length && some.every((one) => done.includes(one)));
  return choice < 0 ? FIRST + SHORT * ((day - 1) % nights.length) : tellsAt((day - 1) % evenings.length, choice);
}
/** Returns the chat for an evening on which the mother has called about a debt. */
export const goodNightAfter = ({ bFirst, bPaid }: { bFirst: boolean; bPaid: boolean }): number =>
  AFTER + SHORT * (2 * Number(!bFirst) + Number(!bPaid));

/** Words of 小满, the sister's little brother, after a call about a debt: late in the evening, and in the morning. */
export const afterCall = {
  paid: { late: '那一行办完了。本子轻了一点。', early: '姐，早！今天醒来，少欠一笔。' },
  waits: { late: '七个格子画好了，明天划第一个。', early: '姐，早。七个格子，划掉一个了。' },
} as const;
/** Last words of the day, when the lights of the town go out: by 小满, and by 宋姐 to the guests of her hotel. */
export const lastWords = {
  NPCBrother: [
    '我不困。是路灯先困的。',
    '我数到九，钟也数到九。它今天没跑。',
    '脚说不走了。我没意见。',
    '你先打的哈欠，传给我的。',
    '今天记了一页半。剩下半页，明天用。',
    '灯都关了，就剩月亮没人管。',
    '鞋先脱了。它说它也上了一天班。',
    '天黑了也没关系，我们有两个人。',
    '我把今天数了一遍，没少什么。',
    '姐，明天也是新的吗？那先睡。',
    '哈欠排着队呢，下一个是你的。',
    '我的影子先躺下了。',
    '眼睛说打烊了，我再看你一眼。',
  ],
  NPCHotel: [
    '灯给你留一盏，别跟电表说。',
    '上楼轻点，三楼刚睡着。',
    '床叫一声是欢迎，叫两声是你翻身。',
    '热水在门口，凉了不怪壶。',
    '鞋提着上楼，楼梯爱学舌。',
    '明早的粥，今晚就泡上了。',
    '枕头拍过了，它不记仇。',
    '走廊灯怕黑，我陪它站会儿。',
    '被子有点薄，梦做厚点。',
  ],
} as const;

/** First words from the second morning on, by day: by 小满, by 宋姐 at her door, and by 段老师 beside the benches of the park. */
export const firstWords = {
  NPCBrother: [
    '早！今天的第一条：你醒了。打勾。',
    '姐，我昨晚没说梦话。是梦先开的口。',
    '姐，早。我醒了两遍，第一遍不算。',
    '姐，你刚才笑了。梦见什么了？',
    '姐，早！太阳比我早一点点。',
    '姐，早。我把昨天折好，放枕头底下了。',
    '姐，你的头发睡成了一个问号。',
    '早！我先替你尝了尝空气，好的。',
    '姐，早。床说它还想再躺会儿。',
    '姐，我梦见吃馄饨，醒来嘴是空的。',
    '早！鞋带我系好了，两个都是活的。',
  ],
  NPCHotel: [
    '早。床认得你了。',
    '早。鞋给你摆正了，路你自己走。',
    '醒了？三号房还在打呼噜，你赢了。',
    '早。被子叠成这样，它都不敢皱。',
    '早。脸上有枕头印，挺精神。',
    '早。楼梯今天没叫，给你面子。',
    '早。热水在左边那把壶里。',
    '醒了？门口的风，我替你挡了一半。',
    '早。昨晚的梦，不收过夜费。',
  ],
  NPCChessCommunicationPart: [
    '早。落枕无悔。',
    '醒了？昨晚这一步，走得有点硬。',
    '早。长椅也睡了个好觉。',
    '醒了？露水先走了一步。',
    '早。腰要是响，那是它在复盘。',
  ],
} as const;
