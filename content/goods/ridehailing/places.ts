/*
 * Holds the talks at the car rental and at the petrol station, and the options that their answers
 * trigger. An answer names an option by its id, and the option sends a message to the ride-hailing
 * game. `returnPlaces` tells which talk belongs to which outcome of a shift.
 */
import type { OptionRow } from '@/game/options/rows';
import type { ShiftMood } from '@/game/ridehailing/rows';
import { story } from '../talk';

export const AT_RENTAL = 322_003_010;
/** Words of 舒心, who lends the car, at the end of a shift, by how the shift went. */
const returns = {
  fined: [322_003_030, 'shuxin', '回来了？它一路没吭声。闯红灯那一下，把它也吓着了。'],
  idle: [322_003_040, 'shuxin/smile', '后座还是凉的。没载着人？不要紧，它也想出门透透气。'],
  late: [322_003_050, 'shuxin/smile', '这么晚。门口的灯我给你留着呢，它认得。今天就到这儿？'],
  busy: [322_003_060, 'shuxin/happy', '后座热乎乎的，今天坐过好几位吧？它可都记着呢。'],
  poor: [322_003_070, 'shuxin', '今天街上人少，它也听出来了。要交钥匙，还是再去转转？'],
} as const satisfies Partial<Record<ShiftMood, readonly [storyId: number, who: string, says: string]>>;
/**
 * Object.entries widens the keys to plain strings; the cast restores the moods.
 */
export const returnPlaces = Object.entries(returns).map(([after, [storyId]]) => ({ after: after as keyof typeof returns, storyId }));
export const AT_STATION = 322_003_020;
const [CLOSE, FILL, TEN, THIRTY] = [522_003_010, 522_003_020, 522_003_030, 522_003_040];

/**
 * Without `gold` the message has no payload, as for 加满. An amount of 0 would be dropped in the
 * same way.
 */
const petrol = (id: number, name: string, gold?: number): OptionRow => ({
  id,
  name,
  effects: [{ do: 'send', message: 'MSG_DIDI_ADD_FUEL', ...(gold && { payload: gold }) }],
});
/** Options at the rental and at the petrol station. */
export const placeOptions: OptionRow[] = [
  { id: CLOSE, name: '还车', effects: [{ do: 'send', message: 'MSG_DIDI_CLOSE' }] },
  petrol(FILL, '加满'),
  petrol(TEN, '加十块', 10),
  petrol(THIRTY, '加三十块', 30),
];

/**
 * The usual return and the five special ones share both answers. An answer that ends with 0 names
 * no row of `placeOptions`, so it only closes off the choice.
 */
export const placeStories = [
  ...[[AT_RENTAL, 'shuxin/smile', '收工了？车停这儿就行。……它今天话多，听着挺高兴。'] as const, ...Object.values(returns)].flatMap(
    ([id, who, says]) =>
      story(id, [
        [
          who,
          says,
          [
            ['还车', '钥匙给你。', 0, CLOSE],
            ['再跑一会儿', '再跑两单就来。', 0, 0],
          ],
        ],
      ]),
  ),
  ...story(AT_STATION, [
    [
      'xiaofei/happy',
      '加油！……我是说，加多少？一升一块。外卖送完了，顺手帮这儿看会儿枪。',
      [
        ['加满', '加满。', 0, FILL],
        ['加三十块', '三十块的。', 0, THIRTY],
        ['加十块', '先来十块。', 0, TEN],
        ['不加了', '就路过，来看看你。', 0, 0],
      ],
    ],
  ]),
];
