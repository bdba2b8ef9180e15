import type { Thanks } from '@/zvframework/mgrTip';

type Amounts = [itemId: number, amount: number][];

// ——— before the water

export interface CataclysmStageRow {
  /** 1 to 4. */
  id: number;
  /** Chance of another storm after one, 0 to 1, and what each dry day adds to it. */
  startRainstormRatio: number;
  dailyAddRainstormRatio: number;
}
/** What the doctor asks about water dreams, stage by stage. */
export interface NightmareStageRow {
  id: number;
  /** At most eight. */
  materialIds: number[];
  /** What he wants to be done when he has them all. */
  task: string;
}
export interface NightmareTaskMaterialRow {
  id: number;
  material: [itemId: number, amount: number];
  rewardDropId: number;
  /** What he says when he gets it. */
  npcWord: string;
}
/** What the town has to know in the morning, each once. */
export interface CataclysmNewsRow {
  id: number;
  condition: string;
  title: string;
  text: string;
}
/** Of the great sale. */
export interface CataclysmBaseConfigRow {
  id: number;
  /** The thanks for one help. */
  helpDropId: number;
  dailyFlashSaleCount: number;
  dailyRandomInvite: number;
  /** What each helper brings, as a share of what the player takes. */
  teamAmountRatio: number;
  /** Seconds. */
  saleTime: number;
  adFlashSaleDuration: number;
  /** Units a second. */
  npcMoveSpeed: number;
  /** Seconds for one unit. */
  npcTakeInterval: number;
  shelvesFieldGoodsAmount: number;
}

// ——— the night in the tent

export interface LightEventTentRow {
  id: number;
  /** 0 said on the way to the tent, 1 what came of the night. */
  type: 0 | 1;
  condition: string;
  value: string;
  /** Mood, fullness, health. */
  stateChange?: number[];
}

// ——— the town that is built again

/** Whether a house wants to be washed, to get material, or both. */
export const rebuilding_type = { all: 1, clean: 2, submit: 3 } as const;
type Phase = 1 | 2 | 3 | 4 | 5;
export type RebuildingBuildingRow = {
  /** As in the plan of the city; 35 is the farm, 36 the ranch. */
  id: number;
  /** Its name on the map; farm and ranch have none. */
  prefab: string;
  name: string;
  icon: string;
  /** The house as it will stand there. */
  picture: string;
  desc: string;
  type: (typeof rebuilding_type)[keyof typeof rebuilding_type];
  /** Lumps of mud to be washed away, and the places where they lie. */
  sludgeNum: number;
  sludgePosIds: number[];
  /** Loads of material: each has a `needMaterialsPhase…` and a `rewardPhase…`. */
  needSubmitCount: number;
  unlockCondition: string;
  lockDesc: string;
  /** The person who lives or works there, and his words when it stands again. */
  thanks: Thanks;
} & { [P in Phase as `needMaterialsPhase${P}` | `rewardPhase${P}`]?: Amounts } & {
  [key: `needMaterialsPhase${number}` | `rewardPhase${number}`]: Amounts | undefined;
};
export interface RebuildingQuestionRow {
  id: number;
  /** 1 houses, 2 food and clothing. */
  type: 1 | 2;
  question: string;
  answer: string;
}
/** What is reached with money for the town. */
export interface ContributionStageRow {
  id: number;
  stageId: number;
  icon: string;
  desc: string;
  /** At most four. */
  rewards: Amounts;
  condition: string;
  /** What the condition counts. */
  points: number;
  /** The people whom the money on the way to it has reached, and what they say to it. */
  thanks: string;
  bLast: boolean;
}
export interface Cataclysm2BaseConfigRow {
  id: number;
  /** 元 in all for the badge. */
  contributeGetNeedMoney: number;
  /** How often the goods of the barter stall may be changed in a day. */
  dailyRefreshCount: number;
  /** Water a second. */
  useWaterSpeed: number;
}

// ——— work for the town

/** A kind of work that rebuilds the town: ids as in `play_method`. */
export interface PlayMethodRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  startDesc: string;
  /** Whole hours between which it can begin, and how many game hours it takes. */
  openStartTime: number;
  openEndTime: number;
  workUseTime: number;
  full: number;
  health: number;
  /** What work comes to as a rule that takes its hours, food and health as they go by: told beforehand. */
  usual?: { hours: number; effort: readonly [feel: number, full: number, health: number] };
  /** Items that it may bring, to show beforehand. */
  rewards: number[];
  /** 元 that an hour brings to clumsy and to steady hands, where work is paid. */
  hour?: readonly [clumsy: number, steady: number];
  unlockCondition: string;
  lockDesc: string;
  workPlace: string;
  pathPoint: string;
  /** With gloves: the chance of a gift box for each delivery, 0 to 1, and what is in one. */
  dropRatio: number;
  dropId: number;
}
/** A level of such a work; they count from 1 without gaps. */
export interface SkillLevelRow {
  id: number;
  level: number;
  /** To leave it. */
  needExp: number;
  /** For reaching it. */
  medalId?: number;
}
export interface CleanStreetLevelRow extends SkillLevelRow {
  /** Seconds of water in the tank. */
  maxWater: number;
}
/** What a medal makes better, while the player carries it; '' is worn for its looks. */
type Buff = `${'cleam' | 'move_brick' | 'steel' | 'wood' | 'farm'}_buff${1 | 2 | 3}` | `fishing_buff${1 | 2 | 3 | 4}`;
export const medal_buff_type: { readonly [buff in Buff]: buff } = {
  cleam_buff1: 'cleam_buff1',
  cleam_buff2: 'cleam_buff2',
  cleam_buff3: 'cleam_buff3',
  move_brick_buff1: 'move_brick_buff1',
  move_brick_buff2: 'move_brick_buff2',
  move_brick_buff3: 'move_brick_buff3',
  steel_buff1: 'steel_buff1',
  steel_buff2: 'steel_buff2',
  steel_buff3: 'steel_buff3',
  wood_buff1: 'wood_buff1',
  wood_buff2: 'wood_buff2',
  wood_buff3: 'wood_buff3',
  fishing_buff1: 'fishing_buff1',
  fishing_buff2: 'fishing_buff2',
  fishing_buff3: 'fishing_buff3',
  fishing_buff4: 'fishing_buff4',
  farm_buff1: 'farm_buff1',
  farm_buff2: 'farm_buff2',
  farm_buff3: 'farm_buff3',
};
export type MedalBuff = Buff | '';
export interface MedalRow {
  /** The item. */
  id: number;
  methodId: number;
  addType: MedalBuff;
  /** Percent, or seconds for `fishing_buff4`. */
  addValue: number;
  effDesc: string;
}
export interface CleanStreetSludgePosRow {
  /** As in the plan of the city. */
  id: number;
  /** 1 to 5: how it lies there. */
  type: number;
  /** Real seconds until mud is back where it was washed away. */
  generateInterval: number;
}
export interface CleanStreetSludgeRow {
  id: number;
  hp: number;
  /** A prop, sometimes. */
  dropId: number;
  addCleanValue: number;
  /** One in a shift, and none that grows by itself. */
  bHuge?: boolean;
}
export interface CleanStreetPropRow {
  /** The item. */
  id: number;
  /** Seconds. */
  duration: number;
}
export interface CleanStreetPropGridRow {
  id: number;
  unlockLevel: number;
}
export interface CleanStreetRewardRow {
  id: number;
  /** Both ends belong to it; no value may lie between two rows. */
  cleanValueRange: [from: number, to: number];
  rewardDropId: number;
}

// ——— what somebody counts for, and what he gets for it

/** Main line, collections, work, the present round of the contest, wealth. */
export const influence_type = { main: 1, collect: 2, work: 3, other: 4, wealth: 5 } as const;
export const collect_type = { pet: 1, vehecle: 2, cloth: 3, special: 4 } as const;
type Kind<T> = T[keyof T];

/** Something for which the town looks up to somebody. */
export interface InfluenceGetRow {
  id: number;
  type: Exclude<Kind<typeof influence_type>, 5>;
  collectType?: Kind<typeof collect_type>;
  /** For collection and work: it counts while the bag holds it. */
  itemId?: number;
  value: number;
  /** For all others: it counts while this holds. */
  condition?: string;
  /** Once it counts, this is enough: nobody's name goes up and down with every meal. */
  keeps?: string;
  /** Of the contest: the round in which it counts. */
  phase?: number;
  /** What is said of him, and whose face says it. Things speak for themselves. */
  name?: string;
  icon?: string;
}
export interface InfluencePhaseRow {
  id: number;
  /** From so much influence on. */
  from: number;
  name: string;
  icon: string;
  /** Skin of the plate on which the influence stands. */
  bg: string;
}
export interface InfluenceGoodsRow {
  id: number;
  condition: string;
  bMust: boolean;
  weight: number;
  item: [itemId: number, amount: number];
}
/** A round of the contest; they follow each other from 1 on. */
export interface InfluenceLimitTimePhaseRow {
  id: number;
  /** The host's board. */
  rankingId: string;
}
/** What the town could use in this round. */
export interface InfluenceLimitTimeSubmitRow {
  id: number;
  needItem: [itemId: number, amount: number];
  phase: number;
  /** Influence, until the round is over. */
  value: number;
  /** The person it is for. */
  name: string;
}
/** Somebody else in the contest, for when the host has nothing to say. */
export interface InfluenceLocalRankingRow {
  id: number;
  phase: number;
  influence: number;
}
export interface InfluenceRankingRewardRow {
  id: number;
  phase: number;
  /** The first so many percent: above the one, up to the other. */
  rankingRate: [above: number, upTo: number];
  rewards: Amounts;
}
export interface Cataclysm4BaseConfigRow {
  id: number;
  /** Days of the whole contest, and of one of its rounds. */
  contestDays: number;
  roundDays: number;
  /** Coins for a film. */
  adCoins: number;
}
export interface InfluentialManShopRow {
  id: number;
  showCondition: string;
  /** In all; −1 for any number. */
  maxBuyCount: number;
  price: [itemId: number, amount: number];
  /** For one. */
  rewardItemIds: Amounts;
}

// ——— things for things

export interface BarterGoodsRow {
  id: number;
  shopId: number;
  level: 1 | 2 | 3 | 4;
  item: [itemId: number, amount: number];
  /** Up to four prices; one of them is paid. */
  changeItems: Amounts;
}

// ——— food and clothing

export interface SubmitMaterialsRow {
  id: number;
  submitItem: [itemId: number, amount: number];
  /** At most four. */
  rewards: Amounts;
  condition: string;
  lockDesc: string;
}
export interface CataclysmSubsidyRow {
  id: number;
  condition: string;
  rewards: Amounts;
  name: string;
}
export interface Cataclysm3BaseConfigRow {
  id: number;
  contributeGetNeedMoney: number;
  // An evening on the boat, in seconds
  roundTime: number;
  originalFishNumRange: [least: number, most: number];
  originalBoxNumRange: [least: number, most: number];
  /** Between two that come in later, as long as there are fewer than `max…`. */
  generateFishDuration: number;
  addBoxDuration: number;
  maxFishAmount: number;
  maxBoxNum: number;
  /** How long the whole sea is lit, and how long it is frozen. */
  ultrasoundDuration: number;
  frozenDration: number;
}
/** A point of the river's middle while it is swollen, the sea first. */
export interface YellowRiverRow {
  id: number;
  x: number;
  y: number;
  /** From bank to bank. */
  width: number;
  /** From there to the next point lies a bridge. */
  bBridge: boolean;
}

declare module '@/cfg' {
  interface Tables {
    cataclysm_stage_db: CataclysmStageRow;
    nightmare_stage_db: NightmareStageRow;
    nightmare_task_material_db: NightmareTaskMaterialRow;
    cataclysm_news_db: CataclysmNewsRow;
    cataclysm_base_config_db: CataclysmBaseConfigRow;
    light_event_tent_db: LightEventTentRow;
    rebuilding_buildings_db: RebuildingBuildingRow;
    rebuilding_question_db: RebuildingQuestionRow;
    rebuilding_contribution_stage_db: ContributionStageRow;
    food_and_clothing_contribution_stage_db: ContributionStageRow;
    cataclysm2_base_config_db: Cataclysm2BaseConfigRow;
    play_method_db: PlayMethodRow;
    clean_street_level_db: CleanStreetLevelRow;
    move_brick_level_db: SkillLevelRow;
    steel_level_db: SkillLevelRow;
    wood_level_db: SkillLevelRow;
    fishing_level_db: SkillLevelRow;
    seed_synthesis_level_db: SkillLevelRow;
    ranch_level_db: SkillLevelRow;
    medal_db: MedalRow;
    clean_street_sludge_pos_db: CleanStreetSludgePosRow;
    clean_street_sludge_db: CleanStreetSludgeRow;
    clean_street_prop_db: CleanStreetPropRow;
    clean_street_prop_grid_db: CleanStreetPropGridRow;
    clean_street_reward_db: CleanStreetRewardRow;
    influence_get_db: InfluenceGetRow;
    influence_phase_db: InfluencePhaseRow;
    influence_goods_db: InfluenceGoodsRow;
    influence_limit_time_phase_db: InfluenceLimitTimePhaseRow;
    influence_limit_time_submit_db: InfluenceLimitTimeSubmitRow;
    influence_local_ranking_db: InfluenceLocalRankingRow;
    influence_ranking_reward_db: InfluenceRankingRewardRow;
    influential_man_shop_db: InfluentialManShopRow;
    cataclysm4_base_config_db: Cataclysm4BaseConfigRow;
    barter_goods_db: BarterGoodsRow;
    submit_materials_db: SubmitMaterialsRow;
    cataclysm_subsidy_db: CataclysmSubsidyRow;
    cataclysm3_base_config_db: Cataclysm3BaseConfigRow;
    yellow_river_db: YellowRiverRow;
  }
}
