import type { ItemAmount } from '@/game/bag/rows';

// ——— words of the tables

export const prop_type = { effect: 1, throw: 2, closer: 3 } as const;
export type PropType = (typeof prop_type)[keyof typeof prop_type];

/** 0 deals no damage: percent of the attacker's power, or of what the foe has left. */
export const damage_type = { self_power: 1, enemy_percentage: 2 } as const;

/** The first three happen at once, the others are kept for some rounds. Their order is the order in which they are asked. */
export const happy_fight_buff_type = {
  /** [n] props fall out. */
  lose: 1,
  /** [p] percent of its hp goes: that of its holder, or of the other one. */
  glove: 2,
  /** [p] percent of all times its holder is out at once. */
  fist: 3,
  /** [p] percent of its holder's blows miss. */
  miss: 4,
  /** [p] percent more damage. */
  damage: 5,
  /** [p, r]: with p percent a hit is cut by r percent. */
  baqi: 6,
  /** Its holder lets its rounds pass. */
  stop: 7,
  /** [p] percent more power, or less. */
  power: 8,
  /** [p] points more dodge, or less. */
  dodge: 9,
} as const;
export type BuffType = (typeof happy_fight_buff_type)[keyof typeof happy_fight_buff_type];

/** What a robot was made for comes back in the ring: rows of `happy_fight_robot_skill_db`. */
export const robot_skill = { delivery_arrive: 1, act_cute: 2, sky_sound: 3, knowledge_is_power: 4, money_is_power: 5 } as const;
export const happy_fight_prop_grade = { simple: 1, good: 2, best: 3 } as const;
export type PropGrade = (typeof happy_fight_prop_grade)[keyof typeof happy_fight_prop_grade];
/** Saves know these numbers. */
export const HAPPY_FIGHT_BAG_GRID_STATE = { lock: 1, canUnlock: 2, unlock: 3 } as const;
export type BagGridState = (typeof HAPPY_FIGHT_BAG_GRID_STATE)[keyof typeof HAPPY_FIGHT_BAG_GRID_STATE];

/** The training dummy among the robots; 1 to 5 can be chosen. */
export const DUMMY = 9999;
/** The story in which 小光 shows what he has mended. */
export const MEETING = 333_001_010;
/** The steps that he asks for: to come and see, and then the first fight. */
export const [COME_AND_SEE, FIRST_FIGHT] = [233_001_010, 233_001_020];
export const CHOICE = [1, 2, 3, 4, 5] as const;

/** Props with a rule of their own. */
export const PROP = {
  nagging: 10001509,
  onePunch: 10001511,
  armour: 10001514,
  friends: 10001515,
  lyingFlat: 10001516,
  shadowlessLeg: 10001517,
  propBoom: 10001519,
  darkness: 10001606,
  lidPrize: 10001608,
} as const;

// ——— robots

export interface RobotRow {
  id: number;
  name: string;
  /** Picture of its face. */
  header: string;
  /** Row of `spine_db`. */
  spine: string;
  /** Row of `happy_fight_robot_skill_db`; 0 has none. */
  initSkill: number;
  /** Rich text. */
  introduction: string;
}
/** Each robot has a row for each level from 1 to the same top. */
export interface RobotLevelRow {
  id: number;
  robotId: number;
  level: number;
  hp: number;
  /** A prop deals some percent of it. */
  power: number;
  /** Percent of all blows that miss it: 40 at most, or a fight has no end. */
  dodge: number;
  /** How often its turn comes, against the other's. Above 0. */
  speed: number;
  /** Experience to leave this level. */
  needExp: number;
  levelReward: ItemAmount;
}
export interface HappyFightRobotSkillRow {
  id: number;
  icon: string;
  name: string;
  desc: string;
}

// ——— props

export type Cell = readonly [x: number, y: number];
export interface HappyFightPropRow {
  /** The prop's item. */
  id: number;
  propType: PropType;
  /** Its shape in the bag: counted from 1, y upward; its lowest x and y are 1. */
  grids: readonly Cell[];
  name: string;
  /** Its name as a picture, for the ring. */
  nameIcon: string;
  icon: string;
  /** 3 is the rarest. */
  grade: PropGrade;
  /** How it lies in a hand: degrees, and size. */
  angle: number;
  scale: number;
  /** Where the hand is on its picture, from the lower left; its middle when left out. */
  grip?: readonly [x: number, y: number];
  /** Degrees by which its picture is turned to fit its cells. */
  bagTurn?: number;
  /** Colour of its cells in the bag. */
  tint: string;
  /** How the one that is hit takes it, on top of its hit: a name of `jolts`. Judges nothing. */
  jolt?: string;
}

/** What props of every kind have on each of their levels, 1 to 5. */
export interface PropLevelRow {
  id: number;
  propId: number;
  level: number;
  /** Holds %p1, p1 … for the numbers of `richTextParams`. */
  richTextDesc: string;
  richTextParams: readonly number[];
  /** What one attempt to reach the next level takes. */
  upgradeCost: readonly ItemAmount[];
  /** Percent of attempts that succeed. */
  upgradeRatio: number;
  /** How the robot moves when it uses it. */
  useAnim: string;
  /** One of `damage_type`; 0 deals none. */
  damageType: number;
  /** Percent. */
  damageValue: number;
}
export type CloserPropLevelRow = PropLevelRow;

/** What is seen besides the robots. */
interface EffectShow {
  selfBuffIds: readonly number[];
  /** For the foe, when it is reached. */
  enemyBuffIds: readonly number[];
  /** 0 none, 1 a figure of `spine_db`, 2 a node of `anim_node_db`, 3 a prefab. */
  effType: 0 | 1 | 2 | 3;
  effName: string;
  effSpineAnim: string;
  effPrefabUrl: string;
  /** Seconds that a prefab stays. */
  effDuration: number;
  /** 1 in the middle, 2 at the foe, else at the user. */
  effStartPos: 0 | 1 | 2;
  /** Pixels towards the foe's side and up. */
  effOffset: readonly [x: number, y: number];
  /** It flies to the foe. */
  bEffMove: boolean;
}
export interface EffectPropLevelRow extends PropLevelRow, EffectShow {
  /** It works from the beginning, and is never taken out. */
  bPassive: boolean;
  /** It isn't held in the hand. */
  bNoUseProp: boolean;
  /** It leaves the hand as soon as it is used. */
  bHideProp: boolean;
  /** Seconds until the effect is seen. */
  showEffDelayTime: number;
  /** Seconds after which sparks fly from the foe. */
  attackedEffDelayTimes: readonly number[];
}
export interface ThrowPropLevelRow extends PropLevelRow, EffectShow {
  /** 1: it flies itself; 2: it stays in the hand, and `throwIcon` flies. */
  throwType: 1 | 2;
  throwIcon: string;
  /** Degrees of what flies. */
  angle: number;
  /** Only for the bottle with prizes under its lid: three values of damage, and a prefab for each. */
  boomDamageArr: readonly number[];
  boomEffPrefabUrls: readonly string[];
}

export interface HappyFightBuffRow {
  id: number;
  type: BuffType;
  params: readonly number[];
  /** Part of all times that it works, 0 to 1; 0 is always. */
  triggerRatio: number;
  /** Rounds of its holder; −1 the whole fight. */
  effectRound: number;
  bDebuff: boolean;
  /** How its holder stands meanwhile. */
  idleAnim: string;
  /** What its holder says when it gets it. */
  says?: string;
}

// ——— ladder, prizes, tower, tasks, supply

/** A tier of the ladder by its first level: always a multiple of five, plus one. The last one is the kings'. */
export interface HappyFightRankLevelRow {
  id: number;
  level: number;
  name: string;
  icon: string;
}
export interface HappyFightLotteryRow {
  id: number;
  /** Turns follow one another, 1, 2, 3 …, and begin again. */
  turnIdx: number;
  /** 1 the ordinary pool, 2 the special one. */
  level: number;
  cost: ItemAmount;
  dropId: number;
  /** One of ten draws becomes a rare prop. */
  b10Replace: boolean;
  title: string;
  desc: string;
  /** Up to three that are shown. */
  upItems: readonly number[];
}
/** A floor of the block of flats, always with the same opponent. */
export interface HappyFightTowerRow {
  id: number;
  title: string;
  desc: string;
  /** What one hears through the door. */
  says: string;
  robotId: number;
  level: number;
  props: readonly (readonly [propId: number, level: number])[];
  firstRewards: readonly ItemAmount[];
  repeatRewards: readonly ItemAmount[];
}
export interface HappyFightTaskRow {
  id: number;
  baseTaskId: number;
  bDayRefresh: boolean;
  dropId: number;
  /** What stands in the list; the reward itself is the drop. */
  icon: string;
  count: number;
  title: string;
}
export interface HappyFightRobotSupplyRow {
  id: number;
  needItems: readonly ItemAmount[];
  rewardItem: ItemAmount;
  rewardExp: number;
  /** What hurts, as the robot says it. */
  desc: string;
}

/** One row. */
export interface HappyFightBaseConfigRow {
  id: number;
  bagGridLenX: number;
  bagGridLenY: number;
  /** Open from the start. */
  defaultBagGrids: readonly Cell[];
  supplyGridCount: number;
  dailySupplyDoubleCount: number;
  /** Supplies after which each stage can be taken. */
  supplyAccumulateNeed: readonly number[];
  supplyAccumulateReward1: readonly ItemAmount[];
  supplyAccumulateReward2: readonly ItemAmount[];
  supplyAccumulateReward3: readonly ItemAmount[];
  /** The price of exchanging this supply for another. */
  supplyRefreshCost: ItemAmount;
  /** Lowest grade that counts as rare. */
  lotteryRareGrade: PropGrade;
  /** Real hours of a turn of the prize machine. */
  lotteryTurnHours: number;
  /** Full bars. */
  maxHp: number;
  maxPower: number;
  maxDodge: number;
  maxSpeed: number;
  /** Percent of its power that a plain blow deals. */
  attackDamageRate: number;
  /** A game day's fights: training, and those on the ladder that teach the robot something. */
  dailyTrainCount: number;
  dailyRankExpCount: number;
  rankExp: number;
  /** Coins for each time that a training fight deals the robot's own power. */
  trainRate: number;
  /** What lies in a new robot. */
  firstProps: readonly number[];
}

declare module '@/cfg' {
  interface Tables {
    robot_db: RobotRow;
    robot_level_db: RobotLevelRow;
    happy_fight_robot_skill_db: HappyFightRobotSkillRow;
    happy_fight_prop_db: HappyFightPropRow;
    happy_fight_effect_prop_level_db: EffectPropLevelRow;
    happy_fight_throw_prop_level_db: ThrowPropLevelRow;
    happy_fight_closer_prop_level_db: CloserPropLevelRow;
    happy_fight_buff_db: HappyFightBuffRow;
    happy_fight_rank_level_db: HappyFightRankLevelRow;
    happy_fight_lottery_db: HappyFightLotteryRow;
    happy_fight_tower_db: HappyFightTowerRow;
    happy_fight_task_db: HappyFightTaskRow;
    happy_fight_robot_supply_db: HappyFightRobotSupplyRow;
    happy_fight_base_config_db: HappyFightBaseConfigRow;
  }
}
