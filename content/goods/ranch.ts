/*
 * Builds the animals of the ranch and the rules by which they breed. For cattle and sheep,
 * `kindsOf` crosses each herd with the genes, levels and genders, and scales the herd's base
 * values by breed and level. Hens have no genes and get their rows from a short list of their own.
 * `combinations` then gives, for each pair of parental genes, the weighted genes of the young. The
 * ids come from `idOf`, and the order of the finished list matters too, because the experiments
 * number their rows by it.
 */
import type { ItemAmount } from '@/game/bag/rows';
import { RANCH_ANIM_TYPE, RANCH_GENDER, type RanchAnimType, type RanchGender } from '@/game/ranch/codes';
import type { GeneOutcome, RanchCattleRow, RanchGrowingCombieRow, RanchItemRow } from '@/game/ranch/rows';
import { farmTools } from './farmTools';
import { EGG } from './groceries';

/**
 * Each kind has a block of 1000 ids. The highest that `idOf` reaches is 350 plus the gender, so
 * the blocks don't meet.
 */
const [CATTLE, SHEEP, CHICKEN] = [119_001_000, 119_002_000, 119_003_000];
export const [MILK, WOOL] = [119_004_001, 119_004_002];
/** 元 that 穆伯, the owner of the ranch, pays for each piece. It is never more than the price in a shop. */
export const producePrices: Record<number, number> = { [MILK]: 8, [WOOL]: 11, [EGG]: 0.8 };

/** Genes: A gives much milk or wool, B grows large, and one of each makes a spotted animal. */
export const GENES = ['AA', 'AB', 'BB'] as const;
/**
 * `breeds` is keyed by this type, so a new gene must get a breed in each herd before the code
 * compiles.
 */
export type Gene = (typeof GENES)[number];
/**
 * Levels count from 1, while the `gives` lists count from 0. A new level also needs an entry in
 * `bloods`, which the compiler demands, and one more number in each `gives`, which it doesn't.
 */
export const LEVELS = [1, 2, 3, 4, 5] as const;
type Level = (typeof LEVELS)[number];

/**
 * The fields taken over from the row are base values. `pregnantTime`, `animType` and
 * `weightToNextStages` go into the rows unchanged, `ageLimit` grows with the level, and the last
 * of `weightUpSpeeds` depends on the gene.
 */
type Herd = Pick<RanchCattleRow, 'animType' | 'pregnantTime' | 'outMilkTimes' | 'ageLimit' | 'weightToNextStages' | 'weightUpSpeeds'> & {
  first: number;
  kind: string;
  produce: number;
  /** The breed for each gene. `coat`: figure. `gives`: milk or wool of a grown animal, by level. `weight`: most weight in 斤. */
  breeds: Record<Gene, { name: string; coat: string; gives: readonly number[]; weight: number; des: string; type: string }>;
  /**
   * Becomes `basicWeights`. Its first number also sets the two lower weight floors: 92 gives 73.6
   * and 92.
   */
  born: [number, number];
  /**
   * Base for `meatPrices`, multiplied by the worth of the level: 2.6 at level 5 gives 4.42 in all
   * three places.
   */
  meat: number;
  /**
   * Price at level 2, where the worth is 1. The pairs at the end of the file cost a little less
   * than two such animals, 2300 against 2 times 1200, so change them together.
   */
  price: number;
};

/**
 * Append new herds at the end: a herd put in front would shift the ids of the experiments.
 */
const herds: Herd[] = [
  {
    first: CATTLE,
    animType: RANCH_ANIM_TYPE.cattle,
    kind: '牛',
    produce: MILK,
    pregnantTime: 72,
    outMilkTimes: 2,
    ageLimit: 960,
    born: [92, 108],
    weightToNextStages: [150, 230],
    weightUpSpeeds: [3, 2.4, 0.2],
    meat: 2.6,
    price: 1200,
    breeds: {
      AA: { name: '奶牛', coat: 'cow', gives: [3, 4, 5, 6, 7], weight: 360, des: '黑白分明，奶也分明：早上一桶，下午一桶。', type: '产奶' },
      AB: { name: '花牛', coat: 'cowPied', gives: [3, 3, 4, 4, 5], weight: 450, des: '一半像爹，一半像娘，中间那块谁也不像。', type: '奶肉兼顾' },
      BB: { name: '黄牛', coat: 'cowBrown', gives: [2, 2, 2, 3, 3], weight: 560, des: '长得慢，站得稳，挡在路上谁也绕不过去。', type: '长肉' },
    },
  },
  {
    first: SHEEP,
    animType: RANCH_ANIM_TYPE.sheep,
    kind: '羊',
    produce: WOOL,
    pregnantTime: 48,
    outMilkTimes: 1,
    ageLimit: 960,
    born: [28, 36],
    weightToNextStages: [54, 82],
    weightUpSpeeds: [1.2, 0.9, 0.08],
    meat: 3,
    price: 700,
    breeds: {
      AA: { name: '绵羊', coat: 'sheep', gives: [2, 3, 4, 5, 6], weight: 130, des: '一朵云长了四条腿，一年四季都在想剪头发。', type: '产毛' },
      AB: {
        name: '奶茶羊',
        coat: 'sheepPied',
        gives: [2, 2, 3, 3, 4],
        weight: 160,
        des: '颜色介于爹和娘之间，脾气介于吃和睡之间。',
        type: '毛肉兼顾',
      },
      BB: { name: '棕羊', coat: 'sheepBrown', gives: [1, 2, 2, 2, 3], weight: 195, des: '毛不多，主意多。门没关好的时候，是它开的。', type: '长肉' },
    },
  },
];

/** Effects of each level of breeding: words in the name, and factors on worth and life. `matings`: how often the animal can mate. */
const bloods: Record<Level, { before: string; desLv: string; worth: number; life: number; matings: number }> = {
  1: { before: '憨憨', desLv: '憨厚', worth: 0.85, life: 1, matings: 3 },
  2: { before: '', desLv: '普通', worth: 1, life: 1, matings: 4 },
  3: { before: '良种', desLv: '良种', worth: 1.15, life: 1.1, matings: 5 },
  4: { before: '名种', desLv: '名种', worth: 1.35, life: 1.2, matings: 6 },
  5: { before: '神', desLv: '神品', worth: 1.7, life: 1.4, matings: 8 },
};
/** Percent of young whose level is that of their parents, one higher, and one lower. */
const [LIKE, BETTER, WORSE] = [78, 14, 8];
/**
 * Level 3 gives 8 for level 2, 78 for level 3 and 14 for level 4. At either end the share of the
 * neighbour that doesn't exist is dropped, so the numbers add up to 92 for level 1 and to 86 for
 * level 5.
 */
const passedOn = (lv: Level) =>
  Object.fromEntries(LEVELS.map((of) => [`lv${of}`, of === lv ? LIKE : of === lv + 1 ? BETTER : of === lv - 1 ? WORSE : 0])) as Pick<
    RanchCattleRow,
    'lv1' | 'lv2' | 'lv3' | 'lv4' | 'lv5'
  >;

/**
 * Rounds to two decimals, so that products don't carry long fractions into the table: 0.08 * 1.8 =
 * 0.144 becomes 0.14.
 */
const half = (value: number): number => Math.round(value * 100) / 100;
const { male, female } = RANCH_GENDER;
/**
 * Hundreds hold the gene, tens the level and units the gender: cattle with AB at level 3 have
 * 119_001_230 plus the gender. The order of `GENES` is therefore part of each id. Every type other
 * than cattle is counted as sheep, so don't call this for chickens.
 */
export const idOf = (animType: RanchAnimType, gene: Gene, lv: Level, gender: RanchGender): number =>
  (animType === RANCH_ANIM_TYPE.cattle ? CATTLE : SHEEP) + 100 * (GENES.indexOf(gene) + 1) + 10 * lv + gender;

const MANURE = farmTools.find(({ name }) => name === '农家肥')!.id;
/** Values that are the same for all animals. */
const feelings: Pick<
  RanchCattleRow,
  | 'baseFulls'
  | 'baseFells'
  | 'fullUpSpeeds'
  | 'fullDownSpeeds'
  | 'fellDownSpeeds'
  | 'touchAddFells'
  | 'outShitItems'
  | 'outShitTime'
  | 'outMilkRewardPoint'
  | 'outMilkRewardScale'
  | 'outMilkPublishPoint'
  | 'outMilkPublishScale'
> = {
  baseFulls: [60, 80, 100],
  baseFells: [60, 80, 100],
  fullUpSpeeds: [9, 11, 12],
  fullDownSpeeds: [1.8, 2.4, 3],
  fellDownSpeeds: [1, 1.4, 1.8],
  touchAddFells: 16,
  outShitItems: [
    [MANURE, 1],
    [MANURE, 1],
    [MANURE, 1],
  ],
  outShitTime: [12, 9, 6],
  outMilkRewardPoint: [0.6, 0.6],
  outMilkRewardScale: 0.25,
  outMilkPublishPoint: [0.2, 0.2],
  outMilkPublishScale: 0.5,
};

const kindsOf = (herd: Herd): RanchCattleRow[] =>
  GENES.flatMap((gene) =>
    LEVELS.flatMap((lv) =>
      [male, female].map((gender): RanchCattleRow => {
        const breed = herd.breeds[gene];
        const blood = bloods[lv];
        // Sheep of both genders give wool, but only cows give milk.
        const bGives = herd.animType === RANCH_ANIM_TYPE.sheep || gender === female;
        // An animal that gives nothing still gets the item with amount 0, so the list has the same
        // form for all.
        const gives = (amount: number): ItemAmount => [herd.produce, bGives ? amount : 0];
        // Amount when the animal is content. A cow with AA at level 3 has 5, and `outMilkItems`
        // becomes 0, 3 and 5, with the half rounded up.
        const full = breed.gives[lv - 1]!;
        const icon = (child: string) => `icon/herd-${breed.coat}-${lv}-${gender === female ? 'she' : 'he'}${child}`;
        const { pregnantTime, weightToNextStages, weightUpSpeeds, animType, born } = herd;
        // The breed's `weight` holds for level 2; for 360 the limit runs from 342 at level 1 to
        // 414 at level 5. Only AA and BB up to level 2 are for sale, so a spotted animal or a
        // higher level has to be bred. `matingTimes` is counted for males and is 0 for females.
        return {
          ...feelings,
          ...passedOn(lv),
          id: idOf(animType, gene, lv, gender),
          animType,
          gender,
          gene,
          geneLv: lv,
          inheritLv: half(0.9 + lv * 0.1),
          name: `${blood.before}${gender === male ? '公' : ''}${breed.name}`,
          icon: icon('-child'),
          iconAdult: icon(''),
          prefab: breed.coat,
          des: lv === 1 ? `它还在想自己是什么。反正先吃。` : breed.des,
          desLv: blood.desLv,
          typeDes: `${breed.type}的${herd.kind}`,
          desMo: bGives ? (animType === RANCH_ANIM_TYPE.sheep ? '剪毛、长肉' : '挤奶、长肉') : '配种、长肉',
          consume: Math.round((herd.price * blood.worth) / 10) * 10,
          bBuy: lv <= 2 && gene !== 'AB',
          unlockMsg: gene === 'BB' ? 'RANCHANIMALS>=2' : '',
          deadPrice: Math.round(herd.price * 0.15 * blood.worth),
          ageLimit: Math.round(herd.ageLimit * blood.life),
          ageExtreme: Math.round(herd.ageLimit * blood.life * 1.5),
          matingTimes: gender === male ? blood.matings : 0,
          pregnantTime,
          outMilkTimes: bGives ? herd.outMilkTimes : 0,
          basicWeights: born,
          weightLimit: Math.round(breed.weight * (0.9 + lv * 0.05)),
          weightUpSpeeds: [weightUpSpeeds[0], weightUpSpeeds[1], half(weightUpSpeeds[2] * (gene === 'BB' ? 1.8 : gene === 'AB' ? 1.4 : 1))],
          weightFloors: [born[0] * 0.8, born[0], weightToNextStages[0]],
          weightToNextStages,
          canExperimentAmount: 3,
          bPoorQuality: lv === 1,
          meatPrices: [1, 1, 1].map((one) => half(one * herd.meat * blood.worth)) as [number, number, number],
          outMilkItems: [gives(0), gives(Math.ceil(full / 2)), gives(full)],
        };
      }),
    ),
  );

const hens: [no: number, name: string, coat: string, icon: string, gives: number, price: number, des: string][] = [
  [1, '母鸡', 'chicken', 'hen', 4, 60, '下完蛋要通报全场，下一个就好像下了十个。'],
  [2, '芦花鸡', 'chickenSpeckled', 'hen-speckled', 6, 110, '一身芝麻。它自己也不知道数到第几颗了。'],
];
/**
 * Hens don't mate, so the values for inheritance are the same for both. `no` serves as the end of
 * the id, as the level, and as a part of the weight limit, which is 7 or 8. The middle amount of
 * eggs is fixed at 2 and isn't half of `gives`.
 */
const henKinds = hens.map(
  ([no, name, coat, icon, gives, price, des]): RanchCattleRow => ({
    ...feelings,
    ...passedOn(2),
    inheritLv: 1,
    id: CHICKEN + no,
    animType: RANCH_ANIM_TYPE.chicken,
    gender: female,
    gene: '',
    geneLv: no,
    name,
    icon: 'icon/hatching-chick',
    iconAdult: `icon/${icon}`,
    prefab: coat,
    des,
    desLv: no === 1 ? '普通' : '良种',
    typeDes: '下蛋的鸡',
    desMo: '捡蛋',
    consume: price,
    bBuy: true,
    unlockMsg: no === 1 ? '' : 'RANCHANIMALS>=4',
    deadPrice: 20,
    ageLimit: 720,
    ageExtreme: 1080,
    matingTimes: 0,
    pregnantTime: 0,
    outMilkTimes: 2,
    basicWeights: [1, 1],
    weightLimit: 6 + no,
    weightUpSpeeds: [0.05, 0.05, 0.01],
    weightFloors: [0.8, 1.5, 3],
    weightToNextStages: [2, 3.4],
    canExperimentAmount: 0,
    bPoorQuality: false,
    meatPrices: [6, 6, 6],
    outMilkItems: [
      [EGG, 0],
      [EGG, 2],
      [EGG, gives],
    ],
  }),
);

/**
 * Holds 30 cattle, then 30 sheep, then the hens.
 */
export const herdKinds: RanchCattleRow[] = [...herds.flatMap(kindsOf), ...henKinds];

/** Returns the genes that a young animal can have, with their weights: usually one letter from each parent, sometimes both from one. */
const outcomes = (mother: Gene, father: Gene): GeneOutcome[] => {
  // Marks each letter with its parent, so that AB from the mother becomes Am and Bm. Sorting
  // compares the gene letter first, so A stays before B whichever parent it came from. For AA with
  // BB the four pairs give AB a weight of 80, and 10 each remain for AA and BB.
  const [m, f] = [mother, father].map((gene, i) => [...gene].map((letter) => letter + (i ? 'f' : 'm')));
  const mixed = ([a, b]: string[]): string[] => [a!, b!].sort();
  const pairs = m!.flatMap((one) => f!.map((other) => mixed([one, other])));
  // The four pairs of letters are equally likely. In addition all letters can come from one parent.
  return [...pairs.map((tokens): GeneOutcome => [tokens, 20]), [m!, 10], [f!, 10]];
};
/**
 * Ids run from 1 to 9 by mother, then father: AB with BB is 1 * 3 + 2 + 1 = 6.
 */
export const combinations: RanchGrowingCombieRow[] = GENES.flatMap((mother, i) =>
  GENES.map((father, j) => {
    // Six entries, spread over `willBe1` to `willBe6`: four mixed pairs, then both letters of the
    // mother, then both of the father. Equal pairs stay separate, and their weights add up.
    const list = outcomes(mother, father);
    return {
      id: i * GENES.length + j + 1,
      geneMMini: mother,
      geneFMini: father,
      geneFather: [...new Set([...father].map((letter) => `${letter}f`))],
      geneMother: [...new Set([...mother].map((letter) => `${letter}m`))],
      ...Object.fromEntries(list.map((outcome, k) => [`willBe${k + 1}`, outcome])),
    };
  }),
);

/** Items that influence breeding. */
export const props: readonly [id: number, name: string, icon: string, price: number, des: string, more: Partial<RanchItemRow>][] = [
  [119_005_001, '像爹草', 'blue-herb', 160, '小的多半随爹', { toGegeFatherScale: 4 }],
  [119_005_002, '像娘草', 'red-herb', 160, '小的多半随娘', { toGegeMotherScale: 4 }],
  [119_005_003, '良种饲料', 'green-sheaf-of-rice', 120, '更容易生出良种', { geneLv3: 44 }],
  [119_005_004, '名种饲料', 'violet-sheaf-of-rice', 320, '更容易生出名种', { geneLv4: 44 }],
  [119_005_005, '神草', 'gold-four-leaf-clover', 900, '说不定能生出神品', { geneLv5: 24 }],
];
/** Pairs of animals that are sold together. */
export const pairs: readonly [id: number, name: string, icon: string, price: number, des: string, item: ItemAmount[]][] = [
  [
    119_006_001,
    '牛郎织女',
    'red-heart-with-ribbon',
    2300,
    '一公一母，已经说好了。',
    [
      [idOf(RANCH_ANIM_TYPE.cattle, 'AA', 2, male), 1],
      [idOf(RANCH_ANIM_TYPE.cattle, 'AA', 2, female), 1],
    ],
  ],
  [
    119_006_002,
    '两只羊',
    'blue-heart-with-ribbon',
    1300,
    '分开卖，两只都不吃饭。',
    [
      [idOf(RANCH_ANIM_TYPE.sheep, 'AA', 2, male), 1],
      [idOf(RANCH_ANIM_TYPE.sheep, 'AA', 2, female), 1],
    ],
  ],
];
