type Pair = [least: number, most: number];

/** Something that is carried out of a flat: its kind, its weight in kg, what is written on it, and what one thinks while lifting it. */
export type MovingThing = [itemId: number, weight: number, label?: string, says?: string];

/** A family that moves, and what it owns. */
export interface HouseMovingTaskRow {
  id: number;
  placeName: string;
  /** What has to be said at the door. */
  secretSignal: string;
  /** Asked at the door; 0 is the question for everybody. */
  storyId: number;
  /** 1–5. Only the first has no stairs. */
  floor: number;
  /** Wallpaper and floor of the flat: pictures of `game/moving`. */
  prefabName: string;
  /** The front of the house. */
  placeOutPrefabName: string;
  /** Movers, with the one who counts. */
  employeesNum: number;
  /** 元 for all of them together. */
  reward: number;
  addExp: number;
  /** Game minutes that the work takes, and seconds that the van waits. */
  needMins: number;
  /** Game minutes that the offer stays, and until the next one. */
  duration: Pair;
  nextTaskCd: Pair;
  /** Experience that somebody needs before he is sent there. */
  fromExp: number;
  things: MovingThing[];
  /** The owner of the flat, what he says to people who come in, and when it is empty. */
  owner: string;
  hello: string;
  bye: string;
  /** What became of them, on the bill. */
  ending: string;
}

/** What a mover says, by the occasion. */
export interface MoverWords {
  /** He has counted a piece. `%n` is how many are in the van. */
  count: string[];
  /** He takes one, and one that only he can carry. */
  take: string[];
  heavy: string[];
  /** Somebody was quicker. */
  robbed: string[];
  /** He makes himself thin on the stairs. */
  pass: string[];
}
export interface HouseMovingWorkerRow extends MoverWords {
  id: number;
  name: string;
  spineId: string;
  /** Stage units a second. */
  speed: number;
  /** In the phone and on the bill. */
  headIcon: string;
  overHead: string;
  /** Seconds that he sulks when somebody has taken his piece. */
  sulks: number;
}

export interface HouseMovingItemRow {
  id: number;
  name: string;
  /** A `HOUSE_MOVING_ITEM_TYPE`. */
  type: number;
  /** A picture of `game/moving`. */
  icon: string;
  /** Breaks under whoever runs out of strength with it. */
  bFragile?: boolean;
  /** Has room for words. */
  bLabel?: boolean;
  /** Lies on the floor and has to be rolled up: what it looks like before. */
  carpet?: string;
  /** What it is taken apart into, and kg of each part. */
  packageItem?: number;
  packageWeight?: number;
}

export interface HouseMovingLevelRow {
  id: number;
  needExp: number;
  /** 1: not left by experience alone. */
  bAdvanced: number;
  /** kg */
  limitLoad: number;
  /** Stage units a second. */
  speed: number;
  maxPower: number;
  /** A second. */
  powerConsumeSpeed: number;
  powerRecoverySpeed: number;
}

export interface HouseMovingBaseConfigRow {
  id: number;
  /** On the way there. */
  loadingTips: string[];
  /** Behind the doors of the stairwell, and in the lift. */
  neighbours: string[];
  riders: string[];
  /** Owners who are moved once more. */
  again: string[];
}

/** Somebody close moves house, and the player helps. */
export interface LoveHouseMovingRow {
  id: number;
  npcId: number;
  /** Groups of `love_house_moving_npc_dialogue_db`. */
  enterDialogGroup: number;
  exitDialogGroup: number;
  /** Where, and what she owns: a row of `house_moving_task_db`. */
  taskId: number;
}

declare module '@/cfg' {
  interface Tables {
    house_moving_task_db: HouseMovingTaskRow;
    house_moving_worker_db: HouseMovingWorkerRow;
    house_moving_item_db: HouseMovingItemRow;
    house_moving_level_db: HouseMovingLevelRow;
    house_moving_base_config_db: HouseMovingBaseConfigRow;
    love_house_moving_db: LoveHouseMovingRow;
  }
}
