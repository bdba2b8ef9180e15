import type { ItemAmount } from '@/game/bag/rows';

// ——— constants of the tables

export const prop_type = { effect: 1, throw: 2, closer: 3 } as const;
export type PropType = (typeof prop_type)[keyof typeof prop_type];

/** What a prop's damage is a percentage of: the attacker's power, or the hp that the opponent has left. 0 deals no damage. */
export const damage_type = { self_power: 1, enemy_percentage: 2 } as const;

/** Buffs of robots. The first three act at once, the others last for some rounds. `p`, `n`, `r` are their parameters. */
export const happy_fight_buff_type = {
  /** The robot loses [n] props. */
  lose: 1,
  /** The robot or its opponent, drawn by chance, loses [p] percent of its hp. */
  glove: 2,
  /** With a chance of [p] percent the robot loses all of its hp. */
  fist: 3,
  /** [p] percent of the robot's attacks miss. */
  miss: 4,
  /** The robot deals [p] percent more damage. */
  damage: 5,
  /** [p, r]: with a chance of p percent a hit does r percent less damage. */
  baqi: 6,
  /** The robot misses its rounds. */
  stop: 7,
  /** The robot has [p] percent more power, or less if negative. */
  power: 8,
  /** The robot dodges [p] percent more attacks, or fewer if negative. */
  dodge: 9,
} as const;
export type BuffType = (typeof happy_fight_buff_type)[keyof typeof happy_fight_buff_type];

/** The skill that each robot has from the start: rows of `happy_fight_robot_skill_db`. */
export const robot_skill = { delivery_arrive: 1, act_cute: 2, sky_sound: 3, knowledge_is_power: 4, money_is_power: 5 } as const;
export const happy_fight_prop_grade = { simple: 1, good: 2, best: 3 } as const;
export type PropGrade = (typeof happy_fight_prop_grade)[keyof typeof happy_fight_prop_grade];
/** The numbers stand in saves. */
export const HAPPY_FIGHT_BAG_GRID_STATE = { lock: 1, canUnlock: 2, unlock: 3 } as const;
export type BagGridState = (typeof HAPPY_FIGHT_BAG_GRID_STATE)[keyof typeof HAPPY_FIGHT_BAG_GRID_STATE];

/** Id of the training dummy among the robots. The player can choose robots 1 to 5. */
export const DUMMY = 9999;
/** The talk in which 小光 shows the robots that he has repaired. */
export const MEETING = 333_001_010;
/** Steps of 小光's story: to visit him, and to play the first fight. */
export const [COME_AND_SEE, FIRST_FIGHT] = [233_001_010, 233_001_020];
export const CHOICE = [1, 2, 3, 4, 5] as const;

/** Props with rules of their own. */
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
  /** Picture of the robot's face. */
  header: string;
  /** Row of `spine_db`. */
  spine: string;
  /** Row of `happy_fight_robot_skill_db`; 0 for none. */
  initSkill: number;
  /** Rich text. */
  introduction: string;
}
/** Each robot has a row for each level, from 1 to the same highest one. */
export interface RobotLevelRow {
  id: number;
  robotId: number;
  level: number;
  hp: number;
  /** Damage of a blow is a percentage of this. */
  power: number;
  /** Percent of attacks that miss the robot: 40 at most, or fights wouldn't end. */
  dodge: number;
  /** How often its turn comes, compared with the opponent's. Above 0. */
  speed: number;
  /** Experience that the next level needs. */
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
  /** Its shape in the bag: cells counted from 1, y upwards. The lowest x and y are 1. */
  grids: readonly Cell[];
  name: string;
  /** Picture of its name, shown in the ring. */
  nameIcon: string;
  icon: string;
  /** 3 for the rarest. */
  grade: PropGrade;
  /** How the robot holds it: `angle` in degrees, and `scale`. */
  angle: number;
  scale: number;
  /** The point of its picture where the robot holds it, from the lower left, 0 to 1. Undefined for the middle. */
  grip?: readonly [x: number, y: number];
  /** Degrees by which its picture is turned to fit its cells in the bag. */
  bagTurn?: number;
  /** Colour of its cells in the bag. */
  tint: string;
  /** Name in `jolts` of the movement of a robot that it hits. It doesn't change the damage. */
  jolt?: string;
}

/** What all kinds of props have on each of their levels, 1 to 5. */
export interface PropLevelRow {
  id: number;
  propId: number;
  level: number;
  /** Description, in which %p1, p1 … stand for the numbers of `richTextParams`. */
  richTextDesc: string;
  richTextParams: readonly number[];
  /** Price of one attempt to reach the next level. */
  upgradeCost: readonly ItemAmount[];
  /** Percent of attempts that succeed. */
  upgradeRatio: number;
  /** Animation of the robot that uses it. */
  useAnim: string;
  /** One of `damage_type`; 0 for no damage. */
  damageType: number;
  /** Damage in percent. */
  damageValue: number;
}
export type CloserPropLevelRow = PropLevelRow;

/** The effect of a prop beside the robots. */
interface EffectShow {
  selfBuffIds: readonly number[];
  /** Buffs for the opponent if it is hit. */
  enemyBuffIds: readonly number[];
  /** 0 for none, 1 a figure of `spine_db`, 2 a node of `anim_node_db`, 3 a prefab. */
  effType: 0 | 1 | 2 | 3;
  effName: string;
  effSpineAnim: string;
  effPrefabUrl: string;
  /** Seconds for which a prefab stays. */
  effDuration: number;
  /** Where the effect begins: 1 in the middle, 2 at the opponent, 0 at the robot itself. */
  effStartPos: 0 | 1 | 2;
  /** Pixels by which the effect is moved, towards the opponent and up. */
  effOffset: readonly [x: number, y: number];
  /** Whether the effect flies to the opponent. */
  bEffMove: boolean;
}
export interface EffectPropLevelRow extends PropLevelRow, EffectShow {
  /** Whether the prop works from the start of the fight and is never taken out. */
  bPassive: boolean;
  /** Whether the robot uses it without holding it. */
  bNoUseProp: boolean;
  /** Whether the prop disappears from the hand as soon as it is used. */
  bHideProp: boolean;
  /** Seconds until the effect appears. */
  showEffDelayTime: number;
  /** Seconds after which sparks fly from the opponent. */
  attackedEffDelayTimes: readonly number[];
}
export interface ThrowPropLevelRow extends PropLevelRow, EffectShow {
  /** 1 if the prop itself flies, 2 if it stays in the hand and `throwIcon` flies. */
  throwType: 1 | 2;
  throwIcon: string;
  /** Angle of the thing that flies, in degrees. */
  angle: number;
  /** Only for the bottle with a prize under its lid: three damage values, and an effect for each. */
  boomDamageArr: readonly number[];
  boomEffPrefabUrls: readonly string[];
}

export interface HappyFightBuffRow {
  id: number;
  type: BuffType;
  params: readonly number[];
  /** Chance that the buff works, 0 to 1; 0 for always. */
  triggerRatio: number;
  /** Rounds of the robot that has the buff; −1 for the whole fight. */
  effectRound: number;
  bDebuff: boolean;
  /** Animation of the robot while it has the buff and does nothing else. */
  idleAnim: string;
  /** Line of the robot that gets the buff. */
  says?: string;
}

// ——— ladder, prizes, tower, tasks, supply

/** A tier of the ranking. `level`: its first rank level, a multiple of five plus one. */
export interface HappyFightRankLevelRow {
  id: number;
  level: number;
  name: string;
  icon: string;
}
export interface HappyFightLotteryRow {
  id: number;
  /** Turns follow one another from 1 on and begin again after the last. */
  turnIdx: number;
  /** 1 for the ordinary pool, 2 for the special one. */
  level: number;
  cost: ItemAmount;
  dropId: number;
  /** Whether one of ten draws is replaced by a rare prop. */
  b10Replace: boolean;
  title: string;
  desc: string;
  /** Up to three prizes that the machine shows. */
  upItems: readonly number[];
}
/** A floor of the tower, always with the same opponent. */
export interface HappyFightTowerRow {
  id: number;
  title: string;
  desc: string;
  /** Line that the player hears through the door. */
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
  /** Icon and number in the list. The reward itself comes from `dropId`. */
  icon: string;
  count: number;
  title: string;
}
export interface HappyFightRobotSupplyRow {
  id: number;
  needItems: readonly ItemAmount[];
  rewardItem: ItemAmount;
  rewardExp: number;
  /** The complaint of the robot that asks for these things. */
  desc: string;
}

/** Settings of robot fights. The table has one row. */
export interface HappyFightBaseConfigRow {
  id: number;
  bagGridLenX: number;
  bagGridLenY: number;
  /** Cells that are open from the start. */
  defaultBagGrids: readonly Cell[];
  supplyGridCount: number;
  dailySupplyDoubleCount: number;
  /** Food orders that must be filled for each of the three extra rewards. */
  supplyAccumulateNeed: readonly number[];
  supplyAccumulateReward1: readonly ItemAmount[];
  supplyAccumulateReward2: readonly ItemAmount[];
  supplyAccumulateReward3: readonly ItemAmount[];
  /** Price of replacing a food order. */
  supplyRefreshCost: ItemAmount;
  /** Lowest grade that counts as rare. */
  lotteryRareGrade: PropGrade;
  /** Real hours of a turn of the prize machine. */
  lotteryTurnHours: number;
  /** Values at which the bars in the lists are full. */
  maxHp: number;
  maxPower: number;
  maxDodge: number;
  maxSpeed: number;
  /** Damage of a plain blow, in percent of the robot's power. */
  attackDamageRate: number;
  /** Fights a game day: training, and ranked ones that bring `rankExp` experience. */
  dailyTrainCount: number;
  dailyRankExpCount: number;
  rankExp: number;
  /** Coins for each time that the damage of a training fight reaches the robot's own power. */
  trainRate: number;
  /** Props that come with the first robot. */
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
