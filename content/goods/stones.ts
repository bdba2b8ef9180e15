import {
  GAMBLE_STONE_SELL_TYPE,
  GAMBLE_STONES_FLAW_TYPE,
  type GambleJadeEffectRow,
  type GambleJadePictureRow,
  type GambleJadeTypeRow,
  type GambleRawStoneRow,
  type GambleStoneFlawRow,
} from '@/game/stones/rows';
import { bargainsAbout } from './haggles';

type Pair = [number, number];
const TYPE = GAMBLE_STONES_FLAW_TYPE;

// ——— jade: 元 a kilogram, each breed 2.4 times the last
export const breeds = [
  ['豆种', 100],
  ['芙蓉种', 240],
  ['糯种', 580],
  ['冰种', 1400],
  ['高冰种', 3300],
  ['玻璃种', 8000],
  ['龙石种', 19_000],
] as const;
export const jadeTypes: GambleJadeTypeRow[] = breeds.map(([name, price], i) => ({ id: i + 1, name, price }));

const EFFECT = 727_012_000;
/** Colours of jade: weight in the draw, and the least and the greatest factor on the price. */
export const colours = [
  ['white', '冬瓜白', 30, 0.6, 0.8, '白得像没睡醒', '清清白白。炖汤的人看了会多看一眼。'],
  ['oil', '油青', 25, 0.75, 0.95, '青得有点油', '像雨天的河，看久了想回家。'],
  ['yellow', '黄翡', 15, 0.9, 1.1, '黄得像烤红薯', '暖暖的一块。冬天更好卖。'],
  ['violet', '春紫', 14, 1, 1.25, '紫得有点害羞', '晚霞落进石头里，没找到出口。'],
  ['green', '阳绿', 11, 1.4, 1.75, '绿得像刚下过雨', '春天提前到了，还带了雨伞。'],
  ['emperor', '帝王绿', 5, 1.9, 2.2, '绿得大家都站起来了', '看见它的人，都会先把手擦干净。'],
] as const;
export type Colour = (typeof colours)[number][0];
const colourId = (i: number): number => EFFECT + 1 + i;
export const colourIdOf = (colour: Colour): number => colourId(colours.findIndex(([name]) => name === colour));

/** First id of the cracks in jade. */
const CRACKS = EFFECT + 11;
/** Returns the id of a crack: 0 for whole jade, 3 for shattered one. */
export const jadeCrack = (i: 0 | 1 | 2 | 3): number => CRACKS + i;
const cracks = [
  ['', '完好', 45, 1, 1.1, '从头到尾没有裂', '它一路滚下山，也没跟谁计较。'],
  ['crack1', '小裂', 30, 0.8, 0.9, '有一道小裂', '头发丝那么细，偏偏谁都看得见。'],
  ['crack2', '大裂', 17, 0.6, 0.7, '裂得有点想法', '从这头到那头，走的是近路。'],
  ['crack3', '碎裂', 8, 0.4, 0.5, '裂成了一张地图', '上面好像还标了菜市场。'],
] as const;
export const COTTON = EFFECT + 21;

const effect = (id: number, name: string, priceRepair: [number, number], desc1: string, introduce: string, icon = ''): GambleJadeEffectRow => ({
  id,
  name,
  desc1,
  introduce,
  priceRepair,
  icon: icon && `game/stones/${icon}`,
});
export const jadeEffects: GambleJadeEffectRow[] = [
  ...colours.map(([, name, , least, most, line, words], i) => effect(colourId(i), name, [least, most], line, words)),
  ...cracks.map(([icon, name, , least, most, line, words], i) => effect(CRACKS + i, name, [least, most], line, words, icon)),
  effect(COTTON, '棉', [0.75, 0.9], '里头飘着棉花', '像谁在石头里晒了一床被子。'),
];

export const jadePictures: GambleJadePictureRow[] = breeds.flatMap((_, b) =>
  colours.map(([colour], c) => ({
    id: 100 * (b + 1) + c + 1,
    typeId: b + 1,
    colourId: colourId(c),
    itemId: 127_011_000 + 10 * (b + 1) + c + 1,
    colorTex: `game/jades/${colour}${b + 1}`,
    cottonTex: `game/jades/${colour}${b + 1}cotton`,
  })),
);

// ——— marks on the skin, and their meaning for the inside

/**
 * First breed of jade in each class of stones. A class has four breeds, with the weights in `BREEDS`: most jade is worth at most as much as two
 * stones, and one stone in a hundred brings six times its price.
 */
const FIRST_BREED = [1, 3, 4] as const;
type Class = 0 | 1 | 2;
const BREEDS = [32, 62, 5.5, 0.5] as const;
const breedsOf = (of: Class, weights: readonly number[]): Pair[] =>
  weights.flatMap((weight, i): Pair[] => (weight > 0 ? [[FIRST_BREED[of] + i, weight]] : []));

interface Skin {
  name: string;
  /** Added to the weights of the four breeds. */
  breeds?: readonly number[];
  /** Added to the weights of the colours, in their order. */
  colours?: readonly number[];
  /** Added to the weights of the cracks, in their order. */
  cracks?: readonly number[];
  cotton?: number;
}
export const marks = {
  band: { name: '蟒带', breeds: [0, 20, 3, 0.5] },
  moss: { name: '松花', colours: [0, 0, 0, 0, 22, 6] },
  silk: { name: '细沙', breeds: [0, 15, 2, 0.5], cracks: [40] },
  ringworm: { name: '黑癣', colours: [0, 0, 0, 0, 24, 8], cracks: [0, 0, 50, 40] },
  rust: { name: '铁锈', colours: [30, 0, 50], cracks: [0, 20] },
  pores: { name: '粗皮', breeds: [40] },
  pit: { name: '凹坑', cracks: [0, 20, 50, 20] },
  mist: { name: '白雾', colours: [60, 20], cotton: 45 },
} as const satisfies Record<string, Skin>;
export type Mark = keyof typeof marks;
export const markNames = Object.keys(marks) as Mark[];

const FLAW = 727_011_000;
export const CRACK = FLAW + 900;
const [TRUE_POINT, FALSE_POINT] = [FLAW + 901, FLAW + 902];
const markId = (of: Class, mark: Mark): number => FLAW + 100 * of + markNames.indexOf(mark) + 1;
/** Returns the ids of a mark for all classes of stones. */
export const markIds = (mark: Mark | 'crack'): number[] => (mark === 'crack' ? [CRACK] : ([0, 1, 2] as const).map((of) => markId(of, mark)));

const effectsOf = (first: number, weights: readonly number[] = []): Pair[] =>
  weights.flatMap((weight, i): Pair[] => (weight > 0 ? [[first + i, weight]] : []));
const flaw = (
  id: number,
  type: GAMBLE_STONES_FLAW_TYPE,
  icon: string,
  of: Class,
  { name, breeds = [], colours, cracks, cotton = 0 }: Skin,
  bargainBeginIds: number[] = [],
): GambleStoneFlawRow => ({
  id,
  type,
  name,
  icon: icon && `game/stones/${icon}`,
  dimension: 1,
  priceRepair: [1, 1],
  breedIds: breedsOf(of, breeds),
  colourIds: effectsOf(colourId(0), colours),
  blemishIds: effectsOf(CRACKS, cracks),
  cottonRatio: cotton,
  bargainBeginIds,
});
export const stoneFlaws: GambleStoneFlawRow[] = [
  ...([0, 1, 2] as const).flatMap((of) =>
    markNames.map((mark) => flaw(markId(of, mark), TYPE.DEFECT, `mark-${mark}`, of, marks[mark], bargainsAbout(mark))),
  ),
  flaw(CRACK, TYPE.CRACK, '', 0, { name: '裂缝', cracks: [0, 20, 60, 40] }, bargainsAbout('crack')),
  flaw(TRUE_POINT, TYPE.REAL_POINT, 'point', 0, { name: '玉点' }),
  flaw(FALSE_POINT, TYPE.FEAK_POINT, 'point', 0, { name: '假玉点' }),
];

// ——— kinds of stones, named after their skin

/** A kind of stone: name, colour and outline of the skin, 元 a kilogram, range of kilograms, its most frequent mark, and description. */
type Kind = readonly [name: string, skin: string, outline: number, unitPrice: number, weights: [number, number], own: Mark, desc: string];
const shelf: readonly Kind[] = [
  ['土豆皮', '#c9a26a', 0, 10, [3, 6], 'pores', '削了皮也不能炒。有人试过。'],
  ['馒头皮', '#e6d8bc', 1, 10, [4, 8], 'mist', '圆的，白的，冷的。'],
  ['红薯皮', '#a8584a', 2, 10, [3, 7], 'rust', '放进炉子三个小时，还是石头。'],
  ['芋头皮', '#8f7a86', 3, 20, [2, 4], 'mist', '手摸了会痒，心也是。'],
  ['核桃皮', '#a47c54', 4, 20, [2, 5], 'pit', '里面有仁没仁，都得砸。'],
  ['芝麻皮', '#6f6a72', 0, 20, [3, 5], 'pores', '黑点数到三百，天就黑了。'],
  ['豆沙皮', '#8a4a52', 1, 20, [3, 6], 'silk', '看着甜。看看就好。'],
  ['冬瓜皮', '#7f9a6a', 2, 20, [4, 8], 'moss', '外头已经绿了，里头再说。'],
  ['茶蛋皮', '#7a5a44', 3, 30, [2, 4], 'ringworm', '裂纹是煮出来的，人家说。'],
  ['锅底皮', '#57535f', 4, 30, [2, 5], 'ringworm', '敲一敲，像有人喊吃饭。'],
  ['小米皮', '#dcb85a', 0, 30, [3, 5], 'silk', '一粒一粒的，很有耐心。'],
  ['石榴皮', '#c0564a', 1, 40, [2, 4], 'rust', '都说多子多福，先看有没有籽。'],
  ['雪梨皮', '#cfcf8a', 2, 40, [2, 4], 'band', '水头足不足，皮不肯说。'],
  ['乌鸡皮', '#45424f', 3, 50, [2, 4], 'moss', '黑到骨子里。补不补，看命。'],
];
const hammer: readonly Kind[] = [
  ['老象皮', '#9a9490', 4, 100, [4, 9], 'pores', '皱纹很深，见过大场面。'],
  ['蟒纹皮', '#7f8a5a', 0, 160, [4, 9], 'band', '一圈一圈，绕得人想跟着走。'],
  ['脱沙皮', '#d8a878', 1, 240, [4, 10], 'silk', '沙子走了，手感留下了。'],
  ['黑乌沙', '#3a3846', 2, 300, [5, 10], 'moss', '天黑以后，谁也找不到它。'],
];
const treasure: readonly Kind[] = [
  ['龙鳞皮', '#4f7a72', 3, 500, [10, 18], 'band', '摸到第三片的人，都不说话了。'],
  ['满月皮', '#d6d2e4', 4, 700, [12, 24], 'silk', '抬它的人说：轻点，别吵醒。'],
];
const classes = [shelf, hammer, treasure] as const;
/** The stone that 葛老爷子, an old card player, has carried about for twenty years. It is never for sale, and always holds jade. */
const present: Kind = ['葛爷的石头', '#8a7060', 4, 40, [2, 2], 'moss', '揣了二十年，捂得比他还热。'];

/** Places on the picture of a stone that fit all outlines: `DEFECTS` for marks, `POINTS` for points of jade. */
const DEFECTS: [number, number][] = [
  [-52, 26],
  [-8, 44],
  [44, 30],
  [58, -14],
  [-54, -22],
];
const POINTS: [number, number][] = [
  [-30, -44],
  [22, -40],
  [26, 4],
  [-24, 4],
  [10, -62],
  [70, 8],
];
/** Weights of the marks in the draw. */
const MARK_WEIGHTS: Record<Mark, number> = { band: 8, moss: 8, silk: 10, ringworm: 14, rust: 15, pores: 16, pit: 15, mist: 14 };
/**
 * Factors on the amount of jade, by class. With them a stone brings back 85 percent of its price on average; at an auction after two or three bids.
 */
const JADE_FACTORS = [2.6, 2.8, 2.7] as const;
const sum = (of: Class): number => BREEDS.reduce((all, weight, i) => all + (weight / 100) * breeds[FIRST_BREED[of] - 1 + i]![1], 0);

export const stoneKinds = classes
  .flatMap((kinds, of) => kinds.map((kind) => ({ kind, of: of as Class })))
  .concat({ kind: present, of: 0 })
  .map((one, i) => ({ ...one, picture: `stone${i + 1}` }));
const usual: GambleRawStoneRow[] = stoneKinds.map(({ kind: [name, , outline, unitPrice, weights, own], of, picture }, i) => ({
  id: 727_010_001 + i,
  name,
  itemId: 127_010_001 + i,
  icon: `game/stones/${picture}`,
  crackIcon: `game/stones/split${outline % 2}`,
  stoneHoleTex: `game/stones/${picture}rim`,
  stoneHoleBlackTex: `game/stones/face${outline}`,
  quality: of + 1,
  weights,
  unitPrice,
  sellType: of === 0 ? GAMBLE_STONE_SELL_TYPE.BOOTH : GAMBLE_STONE_SELL_TYPE.AUCTION,
  refreshWeight: [10, 10, 3][of]!,
  // After two or three bids only a stone with a good skin is worth more than its price.
  auctionIncrease: [5, 8, 7][of]!,
  defectAmount: [
    [0, 14],
    [1, 40],
    [2, 32],
    [3, 14],
  ],
  defectIds: markNames.map((mark): Pair => [markId(of, mark), MARK_WEIGHTS[mark] + (mark === own ? 14 : 0)]),
  defectPoses: DEFECTS,
  crackPos: [4, -16],
  // Stones at an auction can't be examined with a lamp.
  jadeAmount:
    of === 0
      ? [
          [0, 86],
          [1, 11],
          [2, 3],
        ]
      : [[0, 1]],
  jadeIds: [
    [TRUE_POINT, 50],
    [FALSE_POINT, 50],
  ],
  jadePoses: POINTS,
  jadeiteProbability: [35, 55],
  jadeWeight: Math.round((100 * JADE_FACTORS[of] * unitPrice) / sum(of)) / 100,
  breedIds: breedsOf(of, BREEDS),
  colourIds: colours.map(([, , weight], c): Pair => [colourId(c), weight]),
  blemishIds: cracks.map(([, , weight], c): Pair => [CRACKS + c, weight]),
  jadeCrackPoses: [
    [CRACKS + 1, -14, 10, 0.8],
    [CRACKS + 2, 4, 0, 1],
    [CRACKS + 3, 0, 0, 1],
  ],
}));

export const PRESENT = usual.at(-1)!.itemId;
export const rawStones: GambleRawStoneRow[] = usual.map((row) =>
  row.itemId === PRESENT
    ? {
        ...row,
        ...{ refreshWeight: 0, jadeiteProbability: [100, 100], jadeWeight: 0.2 },
        // The skin and the lamp both show what is in this stone, so that the player learns to read stones.
        ...{ jadeAmount: [[1, 1]], defectAmount: [[1, 1]], defectIds: [[markId(0, 'moss'), 1]] },
        ...{ breedIds: [[2, 1]], colourIds: [[colourIdOf('green'), 1]], blemishIds: [[jadeCrack(1), 1]] },
      }
    : row,
);
