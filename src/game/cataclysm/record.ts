import { listOf, mapOf } from '@/zvframework/tools/shape';

/** What became of something that is asked for: handed in, its reward waits; then taken. */
export const reward_state = { none: 0, submitted: 1, received: 2 } as const;
export type RewardState = (typeof reward_state)[keyof typeof reward_state];

/** The look of another player who helps in the great sale. */
export interface HelperLook {
  /** His whole mail code, such as `3_142`. */
  accountId: string;
  headwearId: number;
  clothId: number;
  hairStyleId: number;
  hairDyeId: number;
}

/** Before the water: dreams, rain, the great sale. */
export interface NightmareRecord {
  /** Stage of the survey → place of the material there. */
  stageRewardInfo: Record<number, Record<number, RewardState>>;
  showedUrgentNews: number[];
  todayFlashSaleCount: number;
  unlockedFriendSlotIds: number[];
  /** Helpers who have agreed. */
  invitedFriendInfos: HelperLook[];
  /** People whom the player has promised his help. */
  agreedInviterAccounts: string[];
  /** People who have asked for it. */
  inviterAccounts: string[];
  /** People whom the player has asked: only they can agree. */
  askedAccounts: string[];
  /** Thanks for his help that are still to be paid out. */
  bUsedHelpCount: number;
  /** `ratio`: the chance of rain for the next morning, 0 to 1. Nothing before the first storm. */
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

/** How far a damaged house is. */
export interface RebuildingInfo {
  cleanedSludgeNum: number;
  /** Loads of material that have been handed in. */
  submitCount: number;
}
export const sludge_state = { hide: 0, showing: 1 } as const;
/** The mud of one place. */
export interface SludgeInfo {
  /** Its kind: a row of `clean_street_sludge_db`. */
  sludgeId: number;
  hp: number;
  /** Real seconds since 1970: when it appeared, or was washed away. */
  startTime: number;
  state: (typeof sludge_state)[keyof typeof sludge_state];
}
export interface Skill {
  level: number;
  /** Towards the next level; may hold fractions. */
  exp: number;
}

/** The flood, and the town that is built again after it. */
export interface FloodRecord {
  // The flood itself: `flood/`
  /** Whether this is the day of the flood, and the flood has yet to come. */
  bInCountdown: boolean;
  /** Minutes of the game's clock until the flood, shown as seconds of a countdown. */
  restEnterTime: number;
  /** The day on which the player began anew; 0 before the flood. */
  newStartDay: number;
  /** Percent of the usual prices. */
  priceWave: number;

  // Houses, money and vehicles: `rebuilding/`
  rebuildingInfo: Record<number, RebuildingInfo>;
  /** House → the day on which it was finished. */
  rebuiltOn: Record<number, number>;
  /** The house for which he has gone to buy or to wash, until it has got its load; 0: none. */
  meantBuildingId: number;
  receivedContrubuteStageIds: number[];
  contributeMoeny: number;
  repairedVehicleItemIds: number[];
  bUsedDiscountTicket: boolean;

  // Work for the town: `work/`
  playMethodLevel: Record<number, Skill>;
  sludgePosInfos: Record<number, SludgeInfo>;
  /** Today's goods: when they were laid out and when five of them were taken. */
  lastGenerateGoodsDay: number;
  lastReceiveGoodsDay: number;
  todayGoodsIds: number[];
  todayReceivedGoodsIds: number[];

  // What the player counts for: `standing/`
  dayStartFinishedInfluenceIds: number[];
  dayStartWealthInfluence: number;
  limitTimeSubmittedIds: number[];

  // The stall where things are paid with things: `barter/`
  todayBarterGoodsIds: number[];
  /** Places on the stall, not goods: the same thing may lie there twice. */
  buyedBarterGoodsIdxs: number[];
  /** −1: nobody has traded yet. */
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

/** Food and clothing: what the town needs once its houses stand. */
export interface FarmlandRecord {
  /** Subsidy → the day on which it was last paid. */
  receiveDailySubsidyInfo: Record<number, number>;
  submitedIds: number[];
  receivedContrubuteStageIds: number[];
  contributeMoeny: number;
  bOpenFishingExplain: boolean;
  /** Places at which she has been heard. */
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

/** The star of the town, and what somebody's good name buys. */
export interface StandingRecord {
  /** 0 until the town begins to choose. */
  influenceStarStartDayIndex: number;
  /** Of each row of the shop, how many were bought. */
  shopBuyCountInfo: Record<number, number>;
  /** Rounds whose reward has been fetched. */
  bReceivedReward: Record<number, boolean>;
}
export const newStandingRecord = (): StandingRecord => ({
  influenceStarStartDayIndex: 0,
  shopBuyCountInfo: mapOf(0),
  bReceivedReward: mapOf(true),
});
