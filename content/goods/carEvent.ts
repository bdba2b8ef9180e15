import type { BulletRow, GuessQuestionRow, VoteRow } from '@/game/cars/publicity/rows';
import { CAR } from './cars';

/**
 * Quiz about the cars of the show, which still stand under a cloth. Two questions for each car: the question, both answers, and the index of the
 * right one.
 */
const asked: readonly [carId: number, questions: readonly (readonly [title: string, answers: readonly [string, string], right: 0 | 1])[]][] = [
  [
    CAR.sedan,
    [
      ['它关门是什么声音?', ['嘭，很贵', '哐，很便宜'], 0],
      ['一百二十匹马住在哪儿?', ['后备厢', '引擎盖底下'], 1],
    ],
  ],
  [
    CAR.jeep,
    [
      ['它主要用来做什么?', ['翻山', '买菜'], 1],
      ['车顶的行李里装的是什么?', ['别问', '帐篷'], 0],
    ],
  ],
  [
    CAR.racer,
    [
      ['它开过去，谁会慢一步?', ['它的影子', '它的喇叭'], 0],
      ['坐在里面，听得见什么?', ['整个“啪”', '半个“啪”'], 1],
    ],
  ],
];
const FIRST = 718_004_000;
const idOf = (car: number, question: number): number => FIRST + 10 * car + question;

export const questionsOf = (carId: number): number[] => {
  const car = asked.findIndex(([id]) => id === carId);
  return car < 0 ? [] : asked[car]![1].map((_, question) => idOf(car, question));
};
export const guessQuestions: GuessQuestionRow[] = asked.flatMap(([, questions], car) =>
  questions.map(([title, answers, right], question) => ({ id: idOf(car, question), title, answers: [...answers], rightAnswer: answers[right] })),
);

/** Percent of the town's votes for the first answer: in the first real hour, and its changes in the following hours. */
const opinions: readonly [carId: number, optionIndex: 0 | 1, first: number, steps: readonly number[]][] = [
  [CAR.sedan, 0, 31, [17, 9, 6, 3, -2, 4]],
  [CAR.sedan, 1, 66, [-24, -11, -5, 2, -3, -2]],
  [CAR.jeep, 0, 83, [-35, -12, -6, 3, -4, -1]],
  [CAR.jeep, 1, 22, [28, 14, 5, -3, 4, 1]],
  [CAR.racer, 0, 45, [12, -8, 14, 6, -2, 3]],
  [CAR.racer, 1, 74, [-30, 6, -14, -4, 2, -3]],
];
type Hours = Pick<VoteRow, `hour${number}` & keyof VoteRow>;
export const votes: VoteRow[] = opinions.map(([carId, optionIndex, first, steps], i) => {
  let share = first;
  const hours = Object.fromEntries(
    Array.from({ length: 24 }, (_, hour) => [`hour${hour + 1}`, hour === 0 ? first : (share += steps[hour - 1] ?? 0)]),
  );
  return { id: i + 1, carId, optionIndex, ...(hours as unknown as Hours) };
});

/** Shouts in the hall, by stage and slot. `duration`: real hours; the last slot of a stage lasts until the stage ends. */
const shouts: readonly [stageId: number, index: number, duration: number, says: readonly string[]][] = [
  [
    1,
    1,
    0.02,
    [
      '布底下露出来一个轮子!',
      '我赌它是圆的',
      '程哥，掀一个角就行',
      '我妈问能不能装下三袋米',
      '前排的帽子摘一下',
      '别挤，闻着像新的',
      '那块布多少钱?',
      '掀了掀了!……没掀',
    ],
  ],
  [
    1,
    2,
    9,
    [
      '还没掀?',
      '我饭都吃完了',
      '布在动！是风',
      '我已经看出来了，是车',
      '谁家小孩钻进去了',
      '喇叭响了一声，是我手机',
      '程哥擦汗了，稳了',
      '再等一会儿，茶还热着',
    ],
  ],
  [
    2,
    1,
    0.3,
    [
      '我选第一个，凭感觉',
      '感觉上回骗了我八十',
      '都选买菜，我就放心了',
      '翻山！一定是翻山!',
      '问题里有个“啪”，邱师傅来了',
      '听我的，反着选',
      '我两个都想选',
      '马住哪儿？住宾馆行不行',
      '雷叔说这题是送分的',
    ],
  ],
  [
    2,
    2,
    9,
    ['大家都改主意了?', '我跟大家走', '大家在哪儿', '选完手心出汗', '折扣券能炒菜吗', '答案肯定写在车底下', '苗姐说她早知道了', '别改了，再改就忘了'],
  ],
  [
    3,
    1,
    9,
    [
      '掀了!!!',
      '真好看，我在哪儿付一半',
      '四个门！我猜对了!',
      '是买菜，我就说是买菜',
      '影子真的慢半步',
      '程哥哭了',
      '我只买得起那块布',
      '能坐坐吗？就坐坐',
      '多少钱?……那我再看看布',
    ],
  ],
  [
    4,
    1,
    999,
    [
      '我买了一把钥匙扣',
      '今天也来坐十分钟',
      '小轿关门那一声，值了',
      '越野车后面装了两百斤土豆',
      '攒着呢，先攒到轮子了',
      '谁在按喇叭？按得真好',
      '谢师傅说能修，先买',
      '我爸围着它转了三圈，没说话',
    ],
  ],
];
export const bullets: BulletRow[] = shouts.flatMap(([stageId, index, duration, says], slot) =>
  says.map((text, i) => ({ id: 100 * (slot + 1) + i, stageId, index, duration, text })),
);
