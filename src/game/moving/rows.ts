type Pair = [least: number, most: number];

/** A thing in a flat: its kind, its weight in kg, the words written on it, and the player's words when he lifts it. */
export type MovingThing = [itemId: number, weight: number, label?: string, says?: string];

/** A family with its flat and its things. */
export interface HouseMovingTaskRow {
  id: number;
  placeName: string;
  /** The password at the door. */
  secretSignal: string;
  /** The story at the door; 0: the usual one. */
  storyId: number;
  /** 1 to 5. Only the first floor needs no stairs. */
  floor: number;
  /** Wallpaper and floor of the flat: pictures of `game/moving`. */
  prefabName: string;
  /** Picture of the house. */
  placeOutPrefabName: string;
  /** Number of movers, including the one at the van. */
  employeesNum: number;
  /** 元 for all movers together. */
  reward: number;
  addExp: number;
  /** Game minutes of the work, which are also the seconds until the van leaves. */
  needMins: number;
  /** Range of game minutes of the offer, and until the next one. */
  duration: Pair;
  nextTaskCd: Pair;
  /** Experience needed for this family. */
  fromExp: number;
  things: MovingThing[];
  /** The owner's figure, his greeting, and his goodbye in the empty flat. */
  owner: string;
  hello: string;
  bye: string;
  /** A last line about the family, with the wage. */
  ending: string;
}

/** A mover's words, by occasion. */
export interface MoverWords {
  /** After loading a piece. `%n` is the number of pieces in the van. */
  count: string[];
  /** When he takes a piece, and a heavy one. */
  take: string[];
  heavy: string[];
  /** When another mover was faster. */
  robbed: string[];
  /** When he passes the player on the stairs. */
  pass: string[];
}
export interface HouseMovingWorkerRow extends MoverWords {
  id: number;
  name: string;
  spineId: string;
  /** Units per second. */
  speed: number;
  /** Portraits on the phone and beside the wage. */
  headIcon: string;
  overHead: string;
  /** Seconds of anger when another mover was faster. */
  sulks: number;
}

export interface HouseMovingItemRow {
  id: number;
  name: string;
  /** A `HOUSE_MOVING_ITEM_TYPE`. */
  type: number;
  /** A picture of `game/moving`. */
  icon: string;
  /** Whether the thing breaks when the player has no strength left. */
  bFragile?: boolean;
  /** Whether the thing can have words on it. */
  bLabel?: boolean;
  /** The picture of a carpet before it is rolled up. */
  carpet?: string;
  /** The item of its parts after taking it apart, and the weight of each in kg. */
  packageItem?: number;
  packageWeight?: number;
}

export interface HouseMovingLevelRow {
  id: number;
  needExp: number;
  /** 1: experience alone doesn't bring the next level. */
  bAdvanced: number;
  /** kg */
  limitLoad: number;
  /** Units per second. */
  speed: number;
  maxPower: number;
  /** Per second. */
  powerConsumeSpeed: number;
  powerRecoverySpeed: number;
}

export interface HouseMovingBaseConfigRow {
  id: number;
  /** Words on the way to the family. */
  loadingTips: string[];
  /** Words of neighbours behind their doors, and in the lift. */
  neighbours: string[];
  riders: string[];
  /** Greetings of families that move again. */
  again: string[];
}

/** The move of a friend, with the player's help. */
export interface LoveHouseMovingRow {
  id: number;
  npcId: number;
  /** Groups of `love_house_moving_npc_dialogue_db`. */
  enterDialogGroup: number;
  exitDialogGroup: number;
  /** The family's row with her flat and her things: `house_moving_task_db`. */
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
