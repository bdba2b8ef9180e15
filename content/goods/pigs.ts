import { PIG_GENDER } from '@/game/pigs/codes';
import type { PigAnimRow } from '@/game/pigs/rows';

/** Ingredients of pig food. */
export const [CORN, SILAGE, BRAN] = [10_003_450, 10_003_451, 10_003_452] as const;
/** Results of cooking pig food, the best first. */
export const [GOLDEN, TASTY, PLAIN, MUSH] = [119_040_101, 119_040_102, 119_040_103, 119_040_104] as const;
export const [GRASS, TRUFFLE] = [119_040_111, 119_040_112] as const;

export const BREED = { white: 1, spotted: 2, black: 3, wild: 4 } as const;
type Breed = (typeof BREED)[keyof typeof BREED];

/** Returns the item of a pig. Sow and boar of a breed have neighbouring ids. */
export const pigOf = (breed: Breed, gender: 'sow' | 'boar' = 'sow'): number => 119_040_000 + 2 * breed - (gender === 'sow' ? 1 : 0);

interface Kind {
  breed: Breed;
  sow: readonly [name: string, desc: string];
  boar: readonly [name: string, desc: string];
  figure: string;
  /** `worth`: factor on all prices. `pace`: factor on growth. */
  worth: number;
  pace: number;
  /** Weights of litters with three, four, five and six piglets. */
  litter: readonly number[];
}
const kinds: Kind[] = [
  {
    breed: BREED.white,
    sow: ['白猪', '脾气好，胃口好，两样都写在肚子上。'],
    boar: ['白公猪', '见谁都打招呼，一天打三遍。'],
    figure: 'pig',
    worth: 1,
    pace: 1,
    litter: [3, 4, 3, 0],
  },
  {
    breed: BREED.spotted,
    sow: ['花猪', '每块花都不一样，它自己数过。'],
    boar: ['花公猪', '走路挑干净的地方走，身上从来不干净。'],
    figure: 'pigSpotted',
    worth: 1.15,
    pace: 0.95,
    litter: [2, 4, 4, 1],
  },
  {
    breed: BREED.black,
    sow: ['黑猪', '肉香，话少，夜里只看得见两只眼睛。'],
    boar: ['黑公猪', '站着不动像块石头，一喊开饭像块飞石。'],
    figure: 'pigBlack',
    worth: 1.4,
    pace: 0.85,
    litter: [4, 4, 2, 0],
  },
  {
    breed: BREED.wild,
    sow: ['野花猪', '爹从山上来。它见了篱笆，总想问一句为什么。'],
    boar: ['野猪', '带着花来，从不走大门。'],
    figure: 'pigWild',
    worth: 1.75,
    pace: 0.9,
    litter: [5, 3, 1, 0],
  },
];

const rounded = (values: readonly number[], factor: number): number[] => values.map((value) => Math.round(value * factor * 100) / 100);

/** All pigs. They are grown up after about a week, old after 20 more days, and live for another 10. */
export const pigKinds: PigAnimRow[] = kinds.flatMap(({ breed, sow, boar, figure, worth, pace, litter }) =>
  ([sow, boar] as const).map(
    ([name, desc], i): PigAnimRow => ({
      id: pigOf(breed, i === 0 ? 'sow' : 'boar'),
      type: breed,
      gender: i === 0 ? PIG_GENDER.female : PIG_GENDER.male,
      name,
      desc,
      headIcon: `icon/pig-${Object.keys(BREED)[breed - 1]}${i === 0 ? '' : '-boar'}`,
      spineId: figure,
      prefab: figure,
      weightBorn: 6,
      weightStageYoung: 20,
      weightStageAdult: 50,
      weightMax: 90,
      fullBorn: 0.6,
      stageTime: [3, 5, 20, 10],
      stageWeightSpeed: rounded([0.2, 0.25, 0.06], pace),
      weightSpeedRange: [-0.7, 0.3],
      fullSpeedPlay: -0.06,
      fullSpeedOther: -0.03,
      stageEatFoods: [1, 2.5, 4, 3, 0],
      stagePrice: [Math.round(150 * worth), Math.round(260 * worth), Math.round(80 * worth) / 10, Math.round(60 * worth) / 10, 1],
      matingOutPigCounts: litter.flatMap((weight, j): [number, number][] => (weight > 0 ? [[3 + j, weight]] : [])),
      // Low, so that only one piglet in three takes after a wild parent
      matingWeight: breed === BREED.wild ? 5 : 10,
    }),
  ),
);
