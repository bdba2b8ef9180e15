import type { ItemTemplateRow } from '@/game/bag/rows';
import type { Year2024FireworksRow } from '@/game/fireworks/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import { goods, type Thing } from './goods';

export const [CAT, STARS, TOWN, WILLOW] = [10_000_260, 10_000_261, 10_000_267, 10_000_272] as const;
export const [SPARKLER, COLOURED] = [10_000_268, 10_000_269] as const;
export const [BAOZI, FISH, DOG, LUCK, HEART, UMBRELLA, BIKE, RABBIT] = [1, 2, 3, 4, 5, 6, 7, 8].map((i) => 129_011_000 + i) as [
  number,
  number,
  number,
  number,
  number,
  number,
  number,
  number,
];
/** Secret fireworks. The player can't buy them: they appear when certain others are lit together. */
export const [DRAGON, LION, TRAIN, FAMILY, DINNER, NIGHT] = [1, 2, 3, 4, 5, 6].map((i) => 129_011_100 + i) as [
  number,
  number,
  number,
  number,
  number,
  number,
];

/**
 * A firework. `price`: in 福结, the knots that are money at the New Year's fair. `draws`: its picture in `art/effects/lights.ts`. `offsetY`: the height
 * of the picture.
 */
type Rocket = readonly [id: number, name: string, icon: string, price: number, draws: string, offsetY: number, desc: string];

const rockets: readonly Rocket[] = [
  [CAT, '冲天炮', 'firecracker', 2, 'cat', 265, '点完就跑，别回头看它看你。'],
  [BAOZI, '包子花', 'tube-baozi', 2, 'baozi', 250, '放完更饿。价钱里不含包子。'],
  [DOG, '旺旺炮', 'tube-dog-face', 3, 'dog', 285, '不响。它就张张嘴。'],
  [UMBRELLA, '天上有伞', 'tube-umbrella', 3, 'umbrella', 300, '下来的全是光，淋了不感冒。'],
  [STARS, '满天星', 'blue-fireworks', 4, 'stars', 290, '抬头的人，脸都是亮的。'],
  [BIKE, '飞车', 'tube-bicycle', 4, 'bike', 270, '铃在天上响过一声，真的。'],
  [LUCK, '倒福', 'tube-red-envelope', 5, 'luck', 280, '说明书印反了，反倒对了。'],
  [FISH, '年年有鱼', 'tube-tropical-fish', 5, 'fish', 275, '鱼在天上，猫在地上，都看着。'],
  [WILLOW, '金柳花', 'gold-firecracker', 5, 'willow', 310, '落下来的时候，像有人梳头。'],
  [HEART, '一箭穿心', 'tube-heart-with-arrow', 6, 'heart', 290, '谁放的？没人承认，脸都红着。'],
  [RABBIT, '月兔', 'tube-rabbit-face', 6, 'rabbit', 295, '它在找月亮，找着就回去。'],
  [TOWN, '永兴大礼花', 'fireworks', 10, 'town', 320, '整条街数到三，齐声说哇。'],
];
const sparklers: readonly Rocket[] = [
  [SPARKLER, '仙女棒', 'sparkler', 1, 'Quor_sparkler', 0, '画个圈，圈里都是今年。'],
  [COLOURED, '彩色仙女棒', 'violet-sparkler', 2, 'Quor_sparkler2', 0, '画个圈，再画个你。'],
];
const secrets: readonly Rocket[] = [
  [DRAGON, '龙', 'tube-dragon', 30, 'dragon', 265, '没人点它。它自己来的。'],
  [LION, '醒狮', 'tube-lion', 30, 'lion', 265, '它一睁眼，锣都忘了敲。'],
  [TRAIN, '回家的车', 'tube-locomotive', 30, 'train', 265, '不用买票，抬头就到。'],
  [FAMILY, '一家人', 'tube-red-heart', 30, 'family', 265, '天上笑，地上也笑，差不多大。'],
  [DINNER, '年夜饭', 'tube-pot-of-food', 30, 'dinner', 265, '好大一锅。可惜筷子短。'],
  [NIGHT, '小镇的夜', 'tube-houses', 30, 'night', 265, '每扇窗都亮着，数一数，有你那扇。'],
];

/** Uses the price in 福结 as the price in 元, so that a firework sells for about as much as it was worth. */
const things = (list: readonly Rocket[]): Thing[] =>
  list.map(([id, name, icon, price, , , desc]) => [id, name, icon, price, desc, { flag: ItemConst.ITEM_FLAG_SEASON }]);
export const fireworkItems: ItemTemplateRow[] = [
  ...goods('toy', '新年街', things([...rockets, ...sparklers])),
  ...goods('toy', '新年街', things(secrets.map(([id, name, icon, , draws, high, desc]) => [id, name, icon, 0, draws, high, desc]))),
];

const RISE_SECONDS = 1;
const PICTURE_SECONDS = 3.3;
const rows = (type: Year2024FireworksRow['type'], list: readonly Rocket[], row: Partial<Year2024FireworksRow>): Year2024FireworksRow[] =>
  list.map(([id, , , buyPriceOther, draws, offsetY]) => ({
    id,
    type,
    buyPriceOther,
    animName: `sky_${draws}`,
    effTime: RISE_SECONDS,
    effDurTime: PICTURE_SECONDS,
    offsetY,
    emitTime: [[0, RISE_SECONDS]],
    destroyTime: RISE_SECONDS + 0.3,
    ...row,
  }));
export const fireworkRows: Year2024FireworksRow[] = [
  ...rows(1, rockets, {}),
  ...rows(2, sparklers, { effTime: 0, effDurTime: 8, emitTime: [] }).map((row, i) => ({ ...row, animName: sparklers[i]![4] })),
  // Secret fireworks have three trails, which start 0.2 seconds apart, so they burst later than others.
  ...rows(3, secrets, {
    effTime: 1.6,
    effDurTime: 5.3,
    emitTime: [
      [0, 1.6],
      [0.2, 1.6],
      [0.4, 1.6],
    ],
    destroyTime: 2,
  }),
];
