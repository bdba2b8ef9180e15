import type { ItemTemplateRow } from '@/game/bag/rows';
import type { GARBAGE_TYPE } from '@/zvframework/Const';
import type { PigGender } from './codes';

type GarbageType = (typeof GARBAGE_TYPE)[keyof typeof GARBAGE_TYPE];
type Weighed = [what: number, weight: number];

export interface PigConfigRow {
  id: number;
  /** Fullness, 0–1, at which a pig grows as its kind does. */
  fullDefault: number;
  /** Game minutes in which an empty pig eats its fill. */
  eatTime: number;
  /** Game days of each state of a sow. */
  estrusWaitTime: number;
  eastrusDurTime: number;
  pregnantDurTime: number;
  nurturingDurTime: number;
  /** 0–100, of a new pig. */
  meatQualityInit: number;
  /** Game hours after something has grown in the village, and what may grow there. */
  garbageCd: number;
  garbages: [itemId: number, chance: number, type: GarbageType, most: number][];
  /** Sows that may be with young at the same time. */
  breedCapacity: number;
  /** Game days that courting costs a boar. */
  matingPassTime: number;
  /** The pig in the box. */
  initPigId: number;
  initChildPigRange: [least: number, most: number];
  initChildPigIds: number[];
  wildBordPigId: number;
  /** Game hours between two visits, and the hours in which he comes. */
  wildBordPigMatingCd: number;
  wildBordPigMatingHourMin: number;
  wildBordPigMatingHourMax: number;
  /** Open orders at once, and game hours between two new ones. */
  orderMax: number;
  orderCd: number;
  /** 斤 */
  troughFoodsLimit: number;
  /** Chance to stay in spite of it, and how many may go in a night. */
  noHomeLeaveRatio: number;
  noHomeLeaveMax: number;
  /** Game hours with an empty belly. */
  hungerLeaveTime: number;
  hungerLeaveRatio: number;
  hungerLeaveMax: number;
}
/** A kind of pig: breed and sex. The id is an item's. */
export interface PigAnimRow {
  id: number;
  type: number;
  gender: PigGender;
  name: string;
  desc: string;
  headIcon: string;
  /** A figure of `spine_db`, on the map and on screens. */
  spineId: string;
  prefab: string;
  /** 斤 */
  weightBorn: number;
  weightStageYoung: number;
  weightStageAdult: number;
  weightMax: number;
  /** 0–1 */
  fullBorn: number;
  /** Lists with a value for each stage. Game days; those of child and young end by weight. */
  stageTime: number[];
  /** 斤 a game hour at usual fullness. */
  stageWeightSpeed: number[];
  /** What an empty and a full belly add to that, as a part of it. */
  weightSpeedRange: [empty: number, full: number];
  /** Fullness an hour out on the ground, and at rest. */
  fullSpeedPlay: number;
  fullSpeedOther: number;
  /** 斤 that a full meal takes. */
  stageEatFoods: number[];
  /** 元 a 斤 from adult on, a head before. */
  stagePrice: number[];
  matingOutPigCounts: Weighed[];
  /** How strongly piglets take after it. */
  matingWeight: number;
}
export interface PigTypeRow {
  id: number;
  name: string;
}
export interface PigHouseRow {
  id: number;
  name: string;
  price: number;
  /** Beds. */
  capacity: number;
  bDefault: boolean;
  /** Farm level from which it may be built, and how that is said. */
  level: number;
  conditionDesc: string;
}
export interface PigShopRow {
  id: number;
  /** 1 pigs, 2 feed. */
  type: 1 | 2;
  items: [itemId: number, amount: number][];
  price: number;
  condition: string;
  conditionDesc: string;
  des: string;
  des2: string;
  des3: string;
  icon: string;
}
export interface PigFarmLvRow {
  id: number;
  /** 元 of all sales that complete the level. */
  needSalesVolume: number;
}
export interface PigOrderRow {
  id: number;
  title: string;
  condition: string;
  weight: number;
  needTypes: number[];
  /** Counted from 1, and for each the numbers of pigs that may be wanted. */
  needStages: number[];
  stageToCount: number[][];
  /** A bonus for each grade, as a part of the price. */
  starAdd: [bonus: number, weight: number][];
}
/** What comes of two who are both in the list. */
export interface PigMatingRow {
  id: number;
  pigIds: number[];
  outPigCounts: Weighed[];
  outPigIds: Weighed[];
}
export interface PigCookRow {
  id: number;
  items: number[];
  /** Percent */
  idealRatios: number[];
  /** The best first; food k for scores from `scores[k + 1]` to `scores[k]`. */
  targetIds: number[];
  scores: number[];
}
/** It lies in the bag as well. */
export interface PigFoodRow extends ItemTemplateRow {
  bigIcon: string;
  /** What is said of it at the trough; at the pot, what everybody says. */
  foodsDesc: string;
  bCanCook: boolean;
  /** Days that it keeps once it is cooked. */
  qualityGuaranteeHours: number;
  /** Points of meat quality for a meal of it. */
  meatQuality: number;
}

declare module '@/cfg' {
  interface Tables {
    pig_config_db: PigConfigRow;
    pig_anim_db: PigAnimRow;
    pig_type_db: PigTypeRow;
    pig_house_db: PigHouseRow;
    pig_shop_db: PigShopRow;
    pig_farm_lv_db: PigFarmLvRow;
    pig_order_db: PigOrderRow;
    pig_mating_db: PigMatingRow;
    pig_cook_db: PigCookRow;
    pig_food_db: PigFoodRow;
  }
}
