import type { PearlComposeItemRow } from '@/game/seaside/rows';
import type { Thing } from './goods';
import { PEARL } from './mussels';

const { grey, milk, pink, violet, black, gold, moon } = PEARL;
const id = (n: number): number => 126_004_200 + n;

/** Percent for the three results of making a jewel: it breaks, it succeeds, it turns out very well. `lucky`: the same with a lucky pearl. */
const easy = { odds: [14, 76, 10], lucky: [2, 80, 18] } as const;
const hard = { odds: [24, 64, 12], lucky: [6, 70, 24] } as const;

/** Jewels: id, name, icon, 元 for the finished piece, 元 for the work, the pearls in it, the chances, and the description. */
const pieces: readonly [number, string, string, number, number, [pearlId: number, amount: number][], typeof easy | typeof hard, string][] = [
  [id(1), '白珠手链', 'jewel-bracelet', 35, 6, [[milk, 5]], easy, '戴着洗碗也不掉，就是舍不得洗碗了。'],
  [id(2), '粉珠耳环', 'jewel-earrings', 40, 8, [[pink, 2]], easy, '左边那只说，右边那只更好看。'],
  [
    id(3),
    '珍珠发簪',
    'jewel-hairpin',
    88,
    12,
    [
      [milk, 3],
      [violet, 1],
      [pink, 1],
    ],
    easy,
    '插上它，头发就不好意思乱了。',
  ],
  [
    id(4),
    '月光胸针',
    'jewel-brooch',
    250,
    20,
    [
      [moon, 2],
      [violet, 1],
      [grey, 4],
    ],
    hard,
    '停电的时候，大家都愿意站你旁边。',
  ],
  [
    id(5),
    '黑珠领针',
    'jewel-pin',
    324,
    30,
    [
      [black, 2],
      [pink, 1],
    ],
    hard,
    '别上它，说话都少了两成。',
  ],
  [
    id(6),
    '珍珠项链',
    'jewel-necklace',
    540,
    60,
    [
      [gold, 1],
      [milk, 4],
      [pink, 2],
    ],
    hard,
    '中间那颗盯人，戴的人得镇得住它。',
  ],
  [
    id(7),
    '海风小冠',
    'jewel-crown',
    1540,
    120,
    [
      [gold, 2],
      [black, 3],
      [violet, 4],
    ],
    hard,
    '戴上它逛菜场，葱都多给一根。',
  ],
];
export const jewelThings: Thing[] = pieces.map(([itemId, name, icon, price, , , , desc]) => [itemId, name, icon, price, desc]);
/** A piece that breaks leaves two grey pearls. One that turns out very well comes as a pair. */
export const jewelRows: PearlComposeItemRow[] = pieces.map(([itemId, name, icon, sellPrice, composePrice, needItems, { odds, lucky }]) => ({
  ...{ id: itemId, name, icon: `icon/${icon}`, sellPrice, composePrice, needItems },
  ...{ failWeight: odds[0], successWeight: odds[1], superSuccessWeight: odds[2] },
  ...{ failWeight2: lucky[0], successWeight2: lucky[1], superSuccessWeight2: lucky[2] },
  ...{ failItems: [grey, 2], superSuccessItems: [itemId, 2] },
}));
