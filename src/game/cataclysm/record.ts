import { listOf, mapOf } from '@/zvframework/tools/shape';

/** State of something that the town asks for. `submitted`: handed in, and its reward can be taken. */
export const reward_state = { none: 0, submitted: 1, received: 2 } as const;
export type RewardState = (typeof reward_state)[keyof typeof reward_state];

/** The look of another player who helps in the great sale. */
export interface HelperLook {
  /** The whole mail code, such as `3_142`. */
  accountId: string;
  headwearId: number;
  clothId: number;
  hairStyleId: number;
  hairDyeId: number;
}

/** What happens before the flood: nightmares, rain and the great sale. */
export interface NightmareRecord {
  /** State of each material: by stage of the survey, then by place in that stage. */
  stageRewardInfo: Record<number, Record<number, RewardState>>;
  showedUrgentNews: number[];
  todayFlashSaleCount: number;
  unlockedFriendSlotIds: number[];
  /** Other players who have agreed to help. */
  invitedFriendInfos: HelperLook[];
  /** Mail codes of players whom this player has promised to help. */
  agreedInviterAccounts: string[];
  /** Mail codes of players who have asked for help. */
  inviterAccounts: string[];
  /** Mail codes of players whom this player has asked for help: only they can agree. */
  askedAccounts: string[];
  /** Rewards for helping others that are still to be paid out. */
  bUsedHelpCount: number;
  /** `ratio`: chance of rain on the next morning, 0 to 1. null before the first storm. */
  rainstormInfo: { bRain: boolean; ratio: number } | null;
  bOpenExplain: boolean;
  randomInviteCount: number;
  bUsedSkipTicket: boolean;
  bCompensate2024_08_02: boolean;
}
export const newNightmareRecord = (): NightmareRecord => ({
  stageRewardInfo: mapOf(mapOf<RewardState>(reward_state.none)),
  showedUrgentNews: listOf(0),
  todayFlashSaleCount: 0,
  unlockedFriendSlotIds: listOf(0),
  invitedFriendInfos: listOf({ accountId: '', headwearId: 0, clothId: 0, hairStyleId: 0, hairDyeId: 0 }),
  agreedInviterAccounts: listOf(''),
  inviterAccounts: listOf(''),
  askedAccounts: listOf(''),
  bUsedHelpCount: 0,
  rainstormInfo: null,
  bOpenExplain: false,
  randomInviteCount: 0,
  bUsedSkipTicket: false,
  bCompensate2024_08_02: false,
});

/** Progress of a damaged house. */
export interface RebuildingInfo {
  cleanedSludgeNum: number;
  /** Loads of material that have been handed in. */
  submitCount: number;
}
export const sludge_state = { hide: 0, showing: 1 } as const;
/** The mud at one place. */
export interface SludgeInfo {
  /** Kind of the mud: an id in `clean_street_sludge_db`. */
  sludgeId: number;
  hp: number;
  /** Real seconds since 1970 at which the mud appeared, or was washed away. */
  startTime: number;
  state: (typeof sludge_state)[keyof typeof sludge_state];
}
export interface Skill {
  level: number;
  /** Experience towards the next level; may have fractions. */
  exp: number;
}

/** The flood, and the rebuilding of the town. */
export interface FloodRecord {
  // The flood itself: `flood/`
  /** Whether this is the day of the flood, and the flood has yet to come. */
  bInCountdown: boolean;
  /** Minutes of the game's clock until the flood, shown as seconds of a countdown. */
  restEnterTime: number;
  /** The first day after the flood; 0 before it. */
  newStartDay: number;
  /** Prices in percent of the usual ones. */
  priceWave: number;

  // Houses, money and vehicles: `rebuilding/`
  rebuildingInfo: Record<number, RebuildingInfo>;
  /** Day on which each house was finished. */
  rebuiltOn: Record<number, number>;
  /** The house for which the player has gone to buy or to wash, until the house gets its load; 0 for none. */
  meantBuildingId: number;
  receivedContrubuteStageIds: number[];
  contributeMoeny: number;
  repairedVehicleItemIds: number[];
  bUsedDiscountTicket: boolean;

  // Work for the town: `work/`
  playMethodLevel: Record<number, Skill>;
  sludgePosInfos: Record<number, SludgeInfo>;
  /**
   * `lastGenerateGoodsDay`: day on which the free goods in `todayGoodsIds` were drawn. `lastReceiveGoodsDay`: day on which the player last took five
   * of them.
   */
  lastGenerateGoodsDay: number;
  lastReceiveGoodsDay: number;
  todayGoodsIds: number[];
  todayReceivedGoodsIds: number[];

  // The player's influence: `standing/`
  dayStartFinishedInfluenceIds: number[];
  dayStartWealthInfluence: number;
  limitTimeSubmittedIds: number[];

  // The barter stall: `barter/`
  todayBarterGoodsIds: number[];
  /** Places on the stall, not ids, because the same good may be there twice. */
  buyedBarterGoodsIdxs: number[];
  /** Refreshes left today; −1 in a new life, until the first refreshes are given. */
  refreshBarterCount: number;
}
export const newFloodRecord = (): FloodRecord => ({
  bInCountdown: false,
  restEnterTime: 0,
  newStartDay: 0,
  priceWave: 100,
  rebuildingInfo: mapOf({ cleanedSludgeNum: 0, submitCount: 0 }),
  rebuiltOn: mapOf(0),
  meantBuildingId: 0,
  receivedContrubuteStageIds: listOf(0),
  contributeMoeny: 0,
  repairedVehicleItemIds: listOf(0),
  bUsedDiscountTicket: false,
  playMethodLevel: mapOf({ level: 1, exp: 0 }),
  sludgePosInfos: mapOf<SludgeInfo>({ sludgeId: 0, hp: 0, startTime: 0, state: sludge_state.hide }),
  lastGenerateGoodsDay: 0,
  lastReceiveGoodsDay: 0,
  todayGoodsIds: listOf(0),
  todayReceivedGoodsIds: listOf(0),
  dayStartFinishedInfluenceIds: listOf(0),
  dayStartWealthInfluence: 0,
  limitTimeSubmittedIds: listOf(0),
  todayBarterGoodsIds: listOf(0),
  buyedBarterGoodsIdxs: listOf(0),
  refreshBarterCount: -1,
});

/** Food and clothing, which the town needs once its houses are rebuilt. */
export interface FarmlandRecord {
  /** Day on which each subsidy was last paid. */
  receiveDailySubsidyInfo: Record<number, number>;
  submitedIds: number[];
  receivedContrubuteStageIds: number[];
  contributeMoeny: number;
  bOpenFishingExplain: boolean;
  /** Places at which the player has heard Guyuyan; the next list is the same for Qiyue. */
  playedShadowIds: number[];
  playedQiyueShadowIds: number[];
}
export const newFarmlandRecord = (): FarmlandRecord => ({
  receiveDailySubsidyInfo: mapOf(0),
  submitedIds: listOf(0),
  receivedContrubuteStageIds: listOf(0),
  contributeMoeny: 0,
  bOpenFishingExplain: false,
  playedShadowIds: listOf(0),
  playedQiyueShadowIds: listOf(0),
});

/** The contest for the star of the town, and the shop that belongs to it. */
export interface StandingRecord {
  /** First day of the contest; 0 before it. */
  influenceStarStartDayIndex: number;
  /** Number bought, by row of the shop. */
  shopBuyCountInfo: Record<number, number>;
  /** Rounds whose reward was taken. */
  bReceivedReward: Record<number, boolean>;
}
export const newStandingRecord = (): StandingRecord => ({
  influenceStarStartDayIndex: 0,
  shopBuyCountInfo: mapOf(0),
  bReceivedReward: mapOf(true),
});
