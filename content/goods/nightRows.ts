import type { NightRow } from '@/game/nights/rows';

type Changes = [feel: number, full: number, health: number];
/** Some things are said only when it rains, or in one of the two lives. */
type Said = string | readonly [says: string, when: string];

/** While 小满 is missing nothing else goes through his sister's head. */
export const MISSING = 'BROTHER==2';
/** The parents' house is theirs again: no other night is like this one. */
const HOME = 'BOUGHTBACK==1';
const home: Said = ['小满睡着了还在数：门，墙，屋顶，枣树。数完一遍，笑一下，再数一遍。', HOME];
/** Whoever has paid tonight thinks of nothing else. */
const PAID = 'PAIDOFF==1&&BROTHER!=2&&BOUGHTBACK==0';
const paid: Record<'slept' | 'awake' | 'dreamt', Said> = {
  slept: ['还上了一笔。这一觉，一个数也没数。', PAID],
  awake: ['还上了一笔，高兴得睡不着。天快亮才想起来：哦，可以睡了。', PAID],
  dreamt: ['梦见有人在后头喊你。回头一看，是来说声谢谢的。', PAID],
};
/** Spoken half asleep. */
export const paidThought: Said = ['还上了。翻个身都轻了……;床也听见了。', PAID];
export const missedAtTheDoor: Said = ['小满还没回来。门不锁，灯也不关。', MISSING];
/** The town has not fed him yet, and neither has she; later somebody always does. */
const UNFED = 'BROTHER==1&&SHARED==0&&DAY==1';
export const supperMissed: readonly Said[] = [
  ['小满，饿不饿？;不饿。是肚子在学火车。', UNFED],
  ['晚饭吃了没？;吃了一整个。还是一半的香。', 'BROTHER==1&&SHARED==0&&DAY>1'],
];
const missedAllNight: Said = ['楼梯每响一声，你就坐起来一回。天一亮，接着去找小满。', MISSING];

/** Rows of one type, one of which is drawn each night. */
export const night = (type: number, values: readonly Said[], stateChange?: Changes): Omit<NightRow, 'id'>[] =>
  values.map((said) => {
    const [value, condition] = typeof said === 'string' ? [said, ''] : said;
    return {
      type,
      value,
      condition,
      ...([MISSING, HOME, UNFED, PAID].includes(condition) && { bAlone: true }),
      ...(stateChange && { stateChange }),
    };
  });

/** What a room of a grade does: a good night, half of it without sleep, half as much again with dreams. */
export function closings(
  grade: number,
  [feel, full, health]: Changes,
  peaceful: readonly Said[],
  sleepless: readonly Said[],
  dreams: readonly Said[],
) {
  const part = (share: number): Changes => [Math.round(feel * share), Math.round(full * share), Math.round(health * share)];
  const first = 10 * (grade - 1);
  return [
    ...night(first + 5, [...peaceful, home, paid.slept], part(1)),
    ...night(first + 6, [...sleepless, home, paid.awake, missedAllNight], part(0.5)),
    ...night(first + 7, [...dreams, home, paid.dreamt], part(1.5)),
  ];
}
export const numbered = (rows: readonly Omit<NightRow, 'id'>[]): NightRow[] => rows.map((row, i) => ({ id: i + 1, ...row }));
