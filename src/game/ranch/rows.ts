import type { ItemAmount } from '@/game/bag/rows';
import type { ExperimentResultType, RanchAnimType, RanchGender } from './codes';

/** A value for each stage of life: child, young, adult. */
type PerStage<T> = [child: T, young: T, adult: T];

/** The only row has the id 1. */
export interface RanchConfigRow {
  id: number;
  /** Hours of the day at which animals want to be touched, and at which there is something to collect. */
  cattleTouchTime: number[];
  cattleOutMilkTime: number[];
  /** 元 for a tuft. */
  grassPrice: number;
  /** Tufts on the whole grassland. */
  grassMaxAmount: number;
  /** Places in the birth house. */
  breedCapacity: number;
  /** The best blood there is. */
  cattleLvMax: number;
  /** While this plot task is under way, cows bear that kind; 0 none. */
  matingPlot: number;
  matingCattleId: number;
  /** Thieves come once this plot task is done. */
  nightUnlockPlot: number;
  /** Percent of the nights in which nobody comes. */
  nightEvent: number;
  /** What a mother has left after a birth, as a part of full. */
  birthCowFull: number;
  birthCowFell: number;
  /** What the water pool adds to fullness each hour, as a part of full, and the phonograph to the mood. */
  adWaterPullUp: number;
  adPhonographToFellUp: number;
  /** Game hours between two chances for something to go wrong on the grass, and that chance. */
  matterGrassInterval: number;
  matterGrassRatio: number;
  /** The most dung that lies on the meadow. */
  dungMost: number;
}

/** A kind of animal, by its item. */
export interface RanchCattleRow {
  id: number;
  animType: RanchAnimType;
  gender: RanchGender;
  /** Two letters, one from each parent. */
  gene: string;
  /** 1 to `cattleLvMax`. */
  geneLv: number;
  /** How much of itself it passes on: 1 is usual. */
  inheritLv: number;
  /** Weights for the blood of its young. */
  lv1: number;
  lv2: number;
  lv3: number;
  lv4: number;
  lv5: number;
  name: string;
  /** Of a child, and of a grown one. */
  icon: string;
  iconAdult: string;
  /** The coat that it wears on the map. */
  prefab: string;
  des: string;
  /** How good it is, what kind it is, and how it earns its grass. */
  desLv: string;
  typeDes: string;
  desMo: string;
  /** 元. */
  consume: number;
  /** Sold in the farm store, while the condition holds. */
  bBuy: boolean;
  unlockMsg: string;
  /** 元 for a dead one. */
  deadPrice: number;
  /** Game hours that it lives, and that it can live at most. */
  ageLimit: number;
  ageExtreme: number;
  matingTimes: number;
  /** Game hours. */
  pregnantTime: number;
  /** Collections in a day. */
  outMilkTimes: number;
  touchAddFells: number;
  /** 斤: of a newborn one, and at most. */
  basicWeights: [least: number, most: number];
  weightLimit: number;
  /** 斤 an hour; what it keeps when it starves; and the weight with which the next stage begins. */
  weightUpSpeeds: PerStage<number>;
  weightFloors: PerStage<number>;
  weightToNextStages: [young: number, adult: number];
  canExperimentAmount: number;
  /** Looks as if it had just remembered something else. */
  bPoorQuality: boolean;
  baseFulls: PerStage<number>;
  baseFells: PerStage<number>;
  /** An hour: out on the grass, and elsewhere; and the mood that a shed costs. */
  fullUpSpeeds: PerStage<number>;
  fullDownSpeeds: PerStage<number>;
  fellDownSpeeds: PerStage<number>;
  /** 元 for a 斤. */
  meatPrices: PerStage<number>;
  outMilkItems: PerStage<ItemAmount>;
  /** What it leaves on the meadow, and after how many hours of grazing. */
  outShitItems: PerStage<ItemAmount>;
  outShitTime: PerStage<number>;
  /** Parts of the full scales [fullness, mood]: above the first it gives so much more, below the second only this part. */
  outMilkRewardPoint: [full: number, fell: number];
  outMilkRewardScale: number;
  outMilkPublishPoint: [full: number, fell: number];
  outMilkPublishScale: number;
}
export interface RanchAnimTypeRow {
  /** `RANCH_ANIM_TYPE` */
  id: number;
  /** 牛, 羊, 鸡. */
  name: string;
  /** On the ranch that was built anew. */
  capacity: number;
  /** Tufts an hour. */
  useGrassSpeed: number;
}
/** A shed at one of its levels. */
export interface RanchCowshedRow {
  id: number;
  animType: RanchAnimType;
  lv: number;
  capacity: number;
  name: string;
  /** Taken to reach this level. */
  material: ItemAmount[];
}

/** Something that helps nature along, by its item. */
export interface RanchItemRow {
  id: number;
  name: string;
  icon: string;
  des: string;
  price: number;
  shop: boolean;
  /** How much more the young one takes after a parent; 0 nothing. */
  toGegeFatherScale: number;
  toGegeMotherScale: number;
  /** Added to the weights of its blood. */
  geneLv1: number;
  geneLv2: number;
  geneLv3: number;
  geneLv4: number;
  geneLv5: number;
}
/** Several animals that are sold together, by the item of the pack. */
export interface RanchItemspRow {
  id: number;
  consume: number;
  item: ItemAmount[];
  unlockMsg: string;
}
export interface RanchToolRow {
  id: number;
  price: number;
  icon: string;
  /** What one use takes. */
  perDurability: number;
}

/** Gene letters with a marker: `m` from the mother, `f` from the father. */
type Token = string;
export type GeneOutcome = [tokens: Token[], weight: number];
/** What two parents can have, by their genes. */
export interface RanchGrowingCombieRow {
  id: number;
  geneMMini: string;
  geneFMini: string;
  /** Tokens that make a young one take after a parent. */
  geneFather: Token[];
  geneMother: Token[];
  willBe1?: GeneOutcome;
  willBe2?: GeneOutcome;
  willBe3?: GeneOutcome;
  willBe4?: GeneOutcome;
  willBe5?: GeneOutcome;
  willBe6?: GeneOutcome;
  willBe7?: GeneOutcome;
  willBe8?: GeneOutcome;
}

/** What happens to a kind of animal that is fed a hybrid. */
export interface RanchExperimentRow {
  id: number;
  cattleId: number;
  itemId: number;
  /** Game hours. */
  needTime: number;
  /** Rows of `ranch_experiment_effect_db`. */
  effect: number[];
}
export interface RanchExperimentEffectRow {
  id: number;
  /** 斤, days of life, pieces of each collection. */
  type1: 'wight' | 'hp' | 'output';
  valus1: [least: number, most: number];
}
export interface RanchExperimentRewardRow {
  id: number;
  type: ExperimentResultType;
  /** 1 to 5. */
  level: number;
  value: number;
  rewrd: ItemAmount[];
  rewardDesc: string;
}

/** By the item: 元 that somebody pays for what animals give. */
export interface RanchProduceRow {
  id: number;
  price: number;
}
/** 1 drought, 2 poor soil, 3 pests. */
export interface GrasslandMatterRow {
  id: number;
  /** Seconds of work. */
  cleanNeedTime: number;
}
export interface GrasslandMatterPosRow {
  id: number;
  pathPoint: string;
}
export interface RanchTipsRow {
  id: number;
  name: string;
  desc: string;
  /** It is about sheds, which the flood has taken for good. */
  bSheds?: true | undefined;
}

declare module '@/cfg' {
  interface Tables {
    ranch_config_db: RanchConfigRow;
    ranch_cattle_db: RanchCattleRow;
    ranch_anim_type_db: RanchAnimTypeRow;
    ranch_cowshed_db: RanchCowshedRow;
    ranch_item_db: RanchItemRow;
    ranch_itemsp_db: RanchItemspRow;
    ranch_tool_db: RanchToolRow;
    ranch_growing_combie_db: RanchGrowingCombieRow;
    ranch_experiment_db: RanchExperimentRow;
    ranch_experiment_effect_db: RanchExperimentEffectRow;
    ranch_experiment_reward_db: RanchExperimentRewardRow;
    grassland_matter_db: GrasslandMatterRow;
    grassland_matter_pos_db: GrasslandMatterPosRow;
    ranch_tips_db: RanchTipsRow;
    ranch_produce_db: RanchProduceRow;
  }
}
