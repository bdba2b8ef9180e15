import type { NightRow } from '@/game/nights/rows';

type Changes = [feel: number, full: number, health: number];
/** A text, with a condition if it isn't always true. */
type Said = string | readonly [says: string, when: string];

/** 小满, the sister's little brother, is missing. She thinks of nothing else then. */
export const MISSING = 'BROTHER==2';
/** The night after the parents' house has been bought back. */
const HOME = 'BOUGHTBACK==1';
const home: Said = ['小满睡着了还在数：门，墙，屋顶，枣树。数完一遍，笑一下，再数一遍。', HOME];
/** The player has paid a debt on this evening, and thinks of nothing else. */
const PAID = 'PAIDOFF==1&&BROTHER!=2&&BOUGHTBACK==0';
const paid: Record<'slept' | 'awake' | 'dreamt', Said> = {
  slept: ['还上了一笔。这一觉，一个数也没数。', PAID],
  awake: ['还上了一笔，高兴得睡不着。天快亮才想起来：哦，可以睡了。', PAID],
  dreamt: ['梦见有人在后头喊你。回头一看，是来说声谢谢的。', PAID],
};
/** Thoughts while falling asleep; `;` separates two lines. */
export const paidThought: Said = ['还上了。翻个身都轻了……;床也听见了。', PAID];
export const missedAtTheDoor: Said = ['小满还没回来。门不锁，灯也不关。', MISSING];
/** 小满 hasn't eaten on the first day. Later the neighbours feed him. */
const UNFED = 'BROTHER==1&&SHARED==0&&DAY==1';
export const supperMissed: readonly Said[] = [
  ['小满，饿不饿？;不饿。是肚子在学火车。', UNFED],
  ['晚饭吃了没？;吃了一整个。还是一半的香。', 'BROTHER==1&&SHARED==0&&DAY>1'],
];
const missedAllNight: Said = ['楼梯每响一声，你就坐起来一回。天一亮，接着去找小满。', MISSING];

/** Returns rows of one type. One of them is drawn each night. */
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

/**
 * Returns the texts for the end of a night in a room of this grade. They change mood, fullness and health: by the full values after a good night, by
 * half after a sleepless one, and by one and a half times as much after dreams.
 */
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
