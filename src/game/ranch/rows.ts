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
  /** 元 for a tuft of grass. */
  grassPrice: number;
  /** Tufts on the whole grassland. */
  grassMaxAmount: number;
  /** Places in the birth house. */
  breedCapacity: number;
  /** The highest level of an animal. */
  cattleLvMax: number;
  /** While the task `matingPlot` is under way, cows bear the kind `matingCattleId`; 0 for none. */
  matingPlot: number;
  matingCattleId: number;
  /** Thieves come once this task is done. */
  nightUnlockPlot: number;
  /** Percent of the nights without thieves. */
  nightEvent: number;
  /** Fullness and mood of a mother after a birth, as parts of full. */
  birthCowFull: number;
  birthCowFell: number;
  /**
   * `adWaterPullUp`: fullness that an hour with a water pool adds, as a part of full. `adPhonographToFellUp`: points of mood that an hour with the
   * phonograph adds.
   */
  adWaterPullUp: number;
  adPhonographToFellUp: number;
  /** `matterGrassInterval`: game hours between two draws for trouble on the grass. `matterGrassRatio`: chance of trouble in each draw, 0 to 1. */
  matterGrassInterval: number;
  matterGrassRatio: number;
  /** Highest number of pieces of dung on the meadow. */
  dungMost: number;
}

/** A kind of animal. Its item has the same id. */
export interface RanchCattleRow {
  id: number;
  animType: RanchAnimType;
  gender: RanchGender;
  /** Two letters, one from each parent. */
  gene: string;
  /** Level, 1 to `cattleLvMax`. */
  geneLv: number;
  /** How strongly it passes on its genes: 1 is usual. */
  inheritLv: number;
  /** Weights for the level of its young. */
  lv1: number;
  lv2: number;
  lv3: number;
  lv4: number;
  lv5: number;
  name: string;
  /** Pictures of a young and of a grown animal. */
  icon: string;
  iconAdult: string;
  /** The coat that it wears on the map. */
  prefab: string;
  des: string;
  /** Texts. `desLv`: quality of the animal. `typeDes`: its kind. `desMo`: how it earns money. */
  desLv: string;
  typeDes: string;
  desMo: string;
  /** Price in 元. */
  consume: number;
  /** Whether the farm store sells it. `unlockMsg`: the condition for that. */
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
  /** How often a day it gives milk, wool or eggs. */
  outMilkTimes: number;
  touchAddFells: number;
  /** In 斤: the weight of a newborn one, and the highest weight. */
  basicWeights: [least: number, most: number];
  weightLimit: number;
  /**
   * In 斤. `weightUpSpeeds`: gain an hour. `weightFloors`: lowest weight of a starving animal. `weightToNextStages`: weight with which the next stage
   * begins.
   */
  weightUpSpeeds: PerStage<number>;
  weightFloors: PerStage<number>;
  weightToNextStages: [young: number, adult: number];
  canExperimentAmount: number;
  /** Whether it has a silly face. */
  bPoorQuality: boolean;
  baseFulls: PerStage<number>;
  baseFells: PerStage<number>;
  /**
   * Points an hour. `fullUpSpeeds`: fullness gained on the grass. `fullDownSpeeds`: fullness lost elsewhere. `fellDownSpeeds`: mood lost in a shed.
   */
  fullUpSpeeds: PerStage<number>;
  fullDownSpeeds: PerStage<number>;
  fellDownSpeeds: PerStage<number>;
  /** 元 for a 斤 of meat. */
  meatPrices: PerStage<number>;
  outMilkItems: PerStage<ItemAmount>;
  /** Dung that it leaves on the meadow, and the hours between two pieces. */
  outShitItems: PerStage<ItemAmount>;
  outShitTime: PerStage<number>;
  /**
   * An animal above both values of `outMilkRewardPoint`, as parts of full, gives more by `outMilkRewardScale`. One below either value of
   * `outMilkPublishPoint` gives only the part `outMilkPublishScale`.
   */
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
  /** Highest number of them on the rebuilt ranch. */
  capacity: number;
  /** Tufts of grass an hour. */
  useGrassSpeed: number;
}
/** A shed at one of its levels. */
export interface RanchCowshedRow {
  id: number;
  animType: RanchAnimType;
  lv: number;
  capacity: number;
  name: string;
  /** Items that the player gives for this level. */
  material: ItemAmount[];
}

/** An item that helps with breeding. */
export interface RanchItemRow {
  id: number;
  name: string;
  icon: string;
  des: string;
  price: number;
  shop: boolean;
  /** Factor by which the young takes more after a parent; 0 for no effect. */
  toGegeFatherScale: number;
  toGegeMotherScale: number;
  /** Added to the weights for the level of the young. */
  geneLv1: number;
  geneLv2: number;
  geneLv3: number;
  geneLv4: number;
  geneLv5: number;
}
/** A pack of several animals. Its item has the same id. */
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
  /** Durability that one use takes. */
  perDurability: number;
}

/** Gene letters with a marker: `m` from the mother, `f` from the father. */
type Token = string;
export type GeneOutcome = [tokens: Token[], weight: number];
/** Genes that the young of two parents can have. */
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

/** An experiment: a kind of animal is fed a hybrid crop. */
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
  /** Unit of the values: 斤, days of life, or items in each collection. */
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

/** 元 for an item that animals give. `id`: the item. */
export interface RanchProduceRow {
  id: number;
  price: number;
}
/** Trouble on the grass: 1 drought, 2 poor soil, 3 pests. */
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
  /** Whether the tip is about sheds, which the flood has taken for good. */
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
