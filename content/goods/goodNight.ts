import { chat } from './chat';

const FIRST = 120_201;
/** The mother's answers to the player's good-night message, evening by evening. None is a question, because the talk ends there. */
const answers = [
  '好。门锁了也再看一眼。',
  '睡了还会打字？……行，妈当你是说梦话。',
  '跟你爸说了。他“嗯”了一声，翻个身，这才真睡。',
  '被子盖脚。头自己会找枕头，脚不会。',
  '好。今天要是少吃了一顿，明天补两顿。',
  '小禾替你把灯关了。她说两边一起关，才算。',
  '鸡也睡了。有一只站着睡，随你爸。',
  '字收到了。比前两天胖了点，看来吃得不错。',
  '隔壁老三问我跟谁聊，笑成那样。我说，跟一个睡着的人。',
  '那边下不下雨都把窗关上。雨不认门，专走窗。',
  '睡吧。天亮了它自己会叫你，它比我准时。',
  '那明天见。也见不着，就是顺嘴。',
] as const;

/** On his first evening he can tell her of the wall that his bricks have become, if he has been shown it. */
const WALL = { shown: 206_110_010, chatId: FIRST + 2 * answers.length } as const;
const ofTheWall = ['今天我盖了一截楼', '一截！……我跟你爸说了。他问有没有窗户，我说有，你累了能往外看看。'] as const;

export const goodNights = [
  ...answers.flatMap((answer, i) => chat(FIRST + 2 * i, 'mother', [['', ['睡了', '睡了，您也睡']], [answer]])),
  ...chat(WALL.chatId, 'mother', [['', [ofTheWall, ['睡了，您也睡', '好。']]], ['门锁了也再看一眼。']]),
];
/** `isDone`: whether he has done a step. */
export const goodNightOf = (day: number, isDone: (taskId: number) => boolean): number =>
  day === 1 && isDone(WALL.shown) ? WALL.chatId : FIRST + 2 * ((day - 1) % answers.length);

/** What 小满 says when the town puts out its lights, evening by evening, and 宋姐 to whoever sleeps upstairs. */
export const lastWords = {
  brother: [
    '我不困。是路灯先困的。',
    '我数到九，钟也数到九。它今天没跑。',
    '脚说不走了。我没意见。',
    '你先打的哈欠，传给我的。',
    '今天记了一页半。剩下半页，明天用。',
    '灯都关了，就剩月亮没人管。',
    '鞋先脱了。它说它也上了一天班。',
  ],
  song: [
    '灯给你留一盏，别跟电表说。',
    '上楼轻点，三楼刚睡着。',
    '床叫一声是欢迎，叫两声是你翻身。',
    '热水在门口，凉了不怪壶。',
    '鞋提着上楼，楼梯爱学舌。',
    '明早的粥，今晚就泡上了。',
  ],
} as const;
