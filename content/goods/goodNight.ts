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
