import type { ItemTemplateRow } from '@/game/bag/rows';
import type { GARBAGE_TYPE } from '@/zvframework/Const';
import type { PigGender } from './codes';

type GarbageType = (typeof GARBAGE_TYPE)[keyof typeof GARBAGE_TYPE];
type Weighed = [what: number, weight: number];

export interface PigConfigRow {
  id: number;
  /** Fullness, 0–1, at which a pig grows at its usual speed. */
  fullDefault: number;
  /** Game minutes in which an empty pig gets full. */
  eatTime: number;
  /** Game days of each state of a sow. */
  estrusWaitTime: number;
  eastrusDurTime: number;
  pregnantDurTime: number;
  nurturingDurTime: number;
  /** Meat quality of a new pig, 0–100. */
  meatQualityInit: number;
  /** Game hours between two growths in the village, and the things that may grow there. */
  garbageCd: number;
  garbages: [itemId: number, chance: number, type: GarbageType, most: number][];
  /** Sows that can be pregnant at the same time. */
  breedCapacity: number;
  /** Game days that mating costs a boar. */
  matingPassTime: number;
  /** The pig in the blind box. */
  initPigId: number;
  initChildPigRange: [least: number, most: number];
  initChildPigIds: number[];
  wildBordPigId: number;
  /** Game hours between two visits of the wild boar, and the hours of the day for them. */
  wildBordPigMatingCd: number;
  wildBordPigMatingHourMin: number;
  wildBordPigMatingHourMax: number;
  /** Open orders at most, and game hours between two new ones. */
  orderMax: number;
  orderCd: number;
  /** Capacity of the trough in 斤. */
  troughFoodsLimit: number;
  /** Chance of a pig without a bed to stay, and the most that leave in a night. */
  noHomeLeaveRatio: number;
  noHomeLeaveMax: number;
  /** Game hours of hunger after which a pig may leave, then the chance to stay and the limit for a night, as above. */
  hungerLeaveTime: number;
  hungerLeaveRatio: number;
  hungerLeaveMax: number;
}
/** A kind of pig: breed and sex. Its id is also the id of an item. */
export interface PigAnimRow {
  id: number;
  type: number;
  gender: PigGender;
  name: string;
  desc: string;
  headIcon: string;
  /** Figure in `spine_db`, for the map and for screens. */
  spineId: string;
  prefab: string;
  /** Weights in 斤. */
  weightBorn: number;
  weightStageYoung: number;
  weightStageAdult: number;
  weightMax: number;
  /** Fullness of a newborn, 0–1. */
  fullBorn: number;
  /** Game days of each stage. Child and young end by weight instead. All lists have a value for each stage. */
  stageTime: number[];
  /** 斤 gained per game hour at usual fullness. */
  stageWeightSpeed: number[];
  /** Change of that speed for an empty and for a full pig, as a share. */
  weightSpeedRange: [empty: number, full: number];
  /** Change of fullness per hour, outside and at rest. */
  fullSpeedPlay: number;
  fullSpeedOther: number;
  /** 斤 of feed for a full meal. */
  stageEatFoods: number[];
  /** Price in 元: for a 斤 of a grown pig, or for a whole young one. */
  stagePrice: number[];
  matingOutPigCounts: Weighed[];
  /** Weight of this parent when the kinds of the piglets are drawn. */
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
  /** Number of beds. */
  capacity: number;
  bDefault: boolean;
  /** Farm level from which it can be built, and the text for that. */
  level: number;
  conditionDesc: string;
}
export interface PigShopRow {
  id: number;
  /** 1 for pigs, 2 for feed. */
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
  /** Sales in 元 that complete the level. */
  needSalesVolume: number;
}
export interface PigOrderRow {
  id: number;
  title: string;
  condition: string;
  weight: number;
  needTypes: number[];
  /** Possible stages, counted from 1, and the possible numbers of pigs for each. */
  needStages: number[];
  stageToCount: number[][];
  /** Bonus of each grade as a share of the price, with its weight in the draw. */
  starAdd: [bonus: number, weight: number][];
}
/** The litter of two kinds that are both in the list. */
export interface PigMatingRow {
  id: number;
  pigIds: number[];
  outPigCounts: Weighed[];
  outPigIds: Weighed[];
}
export interface PigCookRow {
  id: number;
  items: number[];
  /** Shares of the ideal recipe in percent. */
  idealRatios: number[];
  /** Foods, the best first; food k is for scores from `scores[k + 1]` to `scores[k]`. */
  targetIds: number[];
  scores: number[];
}
/** A kind of feed, which is an item as well. */
export interface PigFoodRow extends ItemTemplateRow {
  bigIcon: string;
  /** Description at the trough; the pot shows that of the item. */
  foodsDesc: string;
  bCanCook: boolean;
  /** Days until cooked food spoils. */
  qualityGuaranteeHours: number;
  /** Meat quality gained by a meal. */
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
