import type { OptionRow } from '@/game/options/rows';
import { story } from '../talk';

export const AT_RENTAL = 322_003_010;
export const AT_STATION = 322_003_020;
const [CLOSE, FILL, TEN, THIRTY] = [522_003_010, 522_003_020, 522_003_030, 522_003_040];

const petrol = (id: number, name: string, gold?: number): OptionRow => ({
  id,
  name,
  effects: [{ do: 'send', message: 'MSG_DIDI_ADD_FUEL', ...(gold && { payload: gold }) }],
});
/** What can be had on the way: an end of the shift, and petrol. */
export const placeOptions: OptionRow[] = [
  { id: CLOSE, name: '还车', effects: [{ do: 'send', message: 'MSG_DIDI_CLOSE' }] },
  petrol(FILL, '加满'),
  petrol(TEN, '加十块', 10),
  petrol(THIRTY, '加三十块', 30),
];

export const placeStories = [
  ...story(AT_RENTAL, [
    [
      'shuxin/smile',
      '收工了？车停这儿就行。……它今天话多，听着挺高兴。',
      [
        ['还车', '钥匙给你。', 0, CLOSE],
        ['再跑一会儿', '再跑两单就来。', 0, 0],
      ],
    ],
  ]),
  ...story(AT_STATION, [
    [
      'xiaofei/happy',
      '加油！……我是说，加多少？外卖送完了，顺手帮这儿看会儿枪。',
      [
        ['加满', '加满。', 0, FILL],
        ['加三十块', '三十块的。', 0, THIRTY],
        ['加十块', '先来十块。', 0, TEN],
        ['不加了', '就路过，来看看你。', 0, 0],
      ],
    ],
  ]),
];
