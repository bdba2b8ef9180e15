import type { Thanks } from '@/zvframework/mgrTip';

type Amounts = [itemId: number, amount: number][];

// ——— before the flood

export interface CataclysmStageRow {
  /** Stage of the disaster, 1 to 4. */
  id: number;
  /** Chance of another storm on the day after one, 0 to 1. Each dry day adds `dailyAddRainstormRatio` to it. */
  startRainstormRatio: number;
  dailyAddRainstormRatio: number;
}
/** A stage of the doctor's survey about the dreams. */
export interface NightmareStageRow {
  id: number;
  /** At most eight materials. */
  materialIds: number[];
  /** The task that follows when the player has handed in all materials. */
  task: string;
}
export interface NightmareTaskMaterialRow {
  id: number;
  material: [itemId: number, amount: number];
  rewardDropId: number;
  /** The doctor's words when he gets the material. */
  npcWord: string;
}
/** News in the morning, each shown once. */
export interface CataclysmNewsRow {
  id: number;
  condition: string;
  title: string;
  text: string;
}
/** Settings of the great sale. */
export interface CataclysmBaseConfigRow {
  id: number;
  /** Reward for helping another player once. */
  helpDropId: number;
  dailyFlashSaleCount: number;
  dailyRandomInvite: number;
  /** What each helper takes, as a share of what the player takes. */
  teamAmountRatio: number;
  /** Seconds of a sale. `adFlashSaleDuration`: seconds for which a video takes goods from near shelves by itself. */
  saleTime: number;
  adFlashSaleDuration: number;
  /** Design units a second. */
  npcMoveSpeed: number;
  /** Seconds that another customer needs to take one piece. */
  npcTakeInterval: number;
  shelvesFieldGoodsAmount: number;
}

// ——— the night in the tent

export interface LightEventTentRow {
  id: number;
  /** 0: said on the way to the tent. 1: the result of the night. */
  type: 0 | 1;
  condition: string;
  value: string;
  /** Change of mood, fullness and health. */
  stateChange?: number[];
}

// ——— the town that is built again

/** Whether a house has to be washed, to get material, or both. */
export const rebuilding_type = { all: 1, clean: 2, submit: 3 } as const;
type Phase = 1 | 2 | 3 | 4 | 5;
export type RebuildingBuildingRow = {
  /** Id of the house, as in the plan of the city; 35 is the farm, 36 the ranch. */
  id: number;
  /** Name on the map; '' for farm and ranch. */
  prefab: string;
  name: string;
  icon: string;
  /** Picture of the rebuilt house. */
  picture: string;
  desc: string;
  type: (typeof rebuilding_type)[keyof typeof rebuilding_type];
  /** Heaps of mud that have to be washed away. `sludgePosIds`: places where they lie. */
  sludgeNum: number;
  sludgePosIds: number[];
  /** Loads of material: each has a `needMaterialsPhase…` and a `rewardPhase…`. */
  needSubmitCount: number;
  unlockCondition: string;
  lockDesc: string;
  /** The person who lives or works in the house, and their words when it is rebuilt. */
  thanks: Thanks;
} & { [P in Phase as `needMaterialsPhase${P}` | `rewardPhase${P}`]?: Amounts } & {
  [key: `needMaterialsPhase${number}` | `rewardPhase${number}`]: Amounts | undefined;
};
export interface RebuildingQuestionRow {
  id: number;
  /** 1: about houses. 2: about food and clothing. */
  type: 1 | 2;
  question: string;
  answer: string;
}
/** A stage of the donations for the town. */
export interface ContributionStageRow {
  id: number;
  stageId: number;
  icon: string;
  desc: string;
  /** At most four rewards. */
  rewards: Amounts;
  condition: string;
  /** Points of contribution that the condition asks for. */
  points: number;
  /** The thanks of the people who are helped by the money for this stage. */
  thanks: string;
  bLast: boolean;
}
export interface Cataclysm2BaseConfigRow {
  id: number;
  /** 元 that must be donated in all for the badge. */
  contributeGetNeedMoney: number;
  /** How often the barter stall can be refreshed in a day. */
  dailyRefreshCount: number;
  /** Water that the truck uses in a second. */
  useWaterSpeed: number;
}

// ——— work for the town

/** A job that rebuilds the town; ids as in `play_method`. */
export interface PlayMethodRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  startDesc: string;
  /** Whole hours between which the job can begin. `workUseTime`: game hours that it takes. */
  openStartTime: number;
  openEndTime: number;
  workUseTime: number;
  full: number;
  health: number;
  /** For jobs that take time, fullness and health while they last: what they usually take, shown beforehand. */
  usual?: { hours: number; effort: readonly [feel: number, full: number, health: number] };
  /** Items that the job may bring, shown beforehand. */
  rewards: number[];
  /** 元 an hour for a clumsy and for a skilled player, if the job pays money. */
  hour?: readonly [clumsy: number, steady: number];
  unlockCondition: string;
  lockDesc: string;
  workPlace: string;
  pathPoint: string;
  /** For players with gloves: the chance of a gift box for each delivery, 0 to 1. `dropId`: what is in it. */
  dropRatio: number;
  dropId: number;
}
/** A level of skill in such a job; levels count from 1 without gaps. */
export interface SkillLevelRow {
  id: number;
  level: number;
  /** Experience needed for the next level. */
  needExp: number;
  /** Medal that the player gets for reaching this level. */
  medalId?: number;
}
export interface CleanStreetLevelRow extends SkillLevelRow {
  /** Seconds of water in the tank. */
  maxWater: number;
}
/** The value that a medal improves while the player carries it; '' if the medal only looks good. */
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
  /** Item id. */
  id: number;
  methodId: number;
  addType: MedalBuff;
  /** Percent, or seconds for `fishing_buff4`. */
  addValue: number;
  effDesc: string;
}
export interface CleanStreetSludgePosRow {
  /** Id of the place, as in the plan of the city. */
  id: number;
  /** Shape of the heap, 1 to 5. */
  type: number;
  /** Real seconds until washed mud comes back. */
  generateInterval: number;
}
export interface CleanStreetSludgeRow {
  id: number;
  hp: number;
  /** Drops for washing the heap away: they may bring a prop. */
  dropId: number;
  addCleanValue: number;
  /** Whether this is the large heap: each shift has one, and it never comes back after washing. */
  bHuge?: boolean;
}
export interface CleanStreetPropRow {
  /** Item id. */
  id: number;
  /** Seconds that the effect of the prop lasts. */
  duration: number;
}
export interface CleanStreetPropGridRow {
  id: number;
  unlockLevel: number;
}
export interface CleanStreetRewardRow {
  id: number;
  /** Both ends are included. Each value must belong to a row. */
  cleanValueRange: [from: number, to: number];
  rewardDropId: number;
}

// ——— influence and its rewards

/** Sources of influence: main line, collections, jobs, the present round of the contest, wealth. */
export const influence_type = { main: 1, collect: 2, work: 3, other: 4, wealth: 5 } as const;
export const collect_type = { pet: 1, vehecle: 2, cloth: 3, special: 4 } as const;
type Kind<T> = T[keyof T];

/** Something that gives the player influence. */
export interface InfluenceGetRow {
  id: number;
  type: Exclude<Kind<typeof influence_type>, 5>;
  collectType?: Kind<typeof collect_type>;
  /** For collections and jobs: counts while the bag holds this item. */
  itemId?: number;
  value: number;
  /** For all other types: the entry counts while this condition holds. */
  condition?: string;
  /** Weaker condition that is enough once the entry counts, so that influence doesn't change with every meal. */
  keeps?: string;
  /** Contest round in which the entry counts. */
  phase?: number;
  /** Text and face of the entry. Items show their own name and icon. */
  name?: string;
  icon?: string;
}
export interface InfluencePhaseRow {
  id: number;
  /** Influence at which this phase begins. */
  from: number;
  name: string;
  icon: string;
  /** Background of the plate that shows the influence. */
  bg: string;
}
export interface InfluenceGoodsRow {
  id: number;
  condition: string;
  bMust: boolean;
  weight: number;
  item: [itemId: number, amount: number];
}
/** A round of the contest; rounds count from 1. */
export interface InfluenceLimitTimePhaseRow {
  id: number;
  /** Id of the host's ranking. */
  rankingId: string;
}
/** An item that the town can use in this round. */
export interface InfluenceLimitTimeSubmitRow {
  id: number;
  needItem: [itemId: number, amount: number];
  phase: number;
  /** Influence that the item gives until the round ends. */
  value: number;
  /** Who needs the item. */
  name: string;
}
/** An invented opponent in the contest, for when the host doesn't answer. */
export interface InfluenceLocalRankingRow {
  id: number;
  phase: number;
  influence: number;
}
export interface InfluenceRankingRewardRow {
  id: number;
  phase: number;
  /** Ranks with this reward, in percent of all players: above the first number, up to the second. */
  rankingRate: [above: number, upTo: number];
  rewards: Amounts;
}
export interface Cataclysm4BaseConfigRow {
  id: number;
  /** Days of the whole contest. `roundDays`: days of one round. */
  contestDays: number;
  roundDays: number;
  /** Coins for a video. */
  adCoins: number;
}
export interface InfluentialManShopRow {
  id: number;
  showCondition: string;
  /** How many can be bought in all; −1 for any number. */
  maxBuyCount: number;
  price: [itemId: number, amount: number];
  /** What the player gets for one price. */
  rewardItemIds: Amounts;
}

// ——— barter

export interface BarterGoodsRow {
  id: number;
  shopId: number;
  level: 1 | 2 | 3 | 4;
  item: [itemId: number, amount: number];
  /** Up to four prices, of which the player pays one. */
  changeItems: Amounts;
}

// ——— food and clothing

export interface SubmitMaterialsRow {
  id: number;
  submitItem: [itemId: number, amount: number];
  /** At most four rewards. */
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
  // A trip on the boat. Durations are in seconds.
  roundTime: number;
  originalFishNumRange: [least: number, most: number];
  originalBoxNumRange: [least: number, most: number];
  /** Seconds until another fish or box appears, while there are fewer than `maxFishAmount` or `maxBoxNum`. */
  generateFishDuration: number;
  addBoxDuration: number;
  maxFishAmount: number;
  maxBoxNum: number;
  /** Seconds for which the whole sea is lit. `frozenDration`: for which it is frozen. */
  ultrasoundDuration: number;
  frozenDration: number;
}
/** A point on the middle line of the flooded river, beginning at the sea. */
export interface YellowRiverRow {
  id: number;
  x: number;
  y: number;
  /** Width from bank to bank. */
  width: number;
  /** Whether a bridge leads from this point to the next. */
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
