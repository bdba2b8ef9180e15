type Pair = [least: number, most: number];

/** A thing in a flat: its kind, its weight in kg, the words written on it, and what the player says when they lift it. */
export type MovingThing = [itemId: number, weight: number, label?: string, says?: string];

/** A family with its flat and its things. */
export interface HouseMovingTaskRow {
  id: number;
  placeName: string;
  /** The password at the door. */
  secretSignal: string;
  /** The story at the door; 0 for the usual one. */
  storyId: number;
  /** The family's floor, 1 to 5. Only the first floor needs no stairs. */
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
  /** Game minutes that the move takes. After as many real seconds the van leaves. */
  needMins: number;
  /** Ranges of game minutes: how long the offer stands, and the pause until the next one. */
  duration: Pair;
  nextTaskCd: Pair;
  /** Experience from which the player is offered this family. */
  fromExp: number;
  things: MovingThing[];
  /** The owner's figure, greeting, and goodbye in the empty flat. */
  owner: string;
  hello: string;
  bye: string;
  /** The last line on the bill, about the family. */
  ending: string;
}

/** Lines of a mover, by occasion. */
export interface MoverWords {
  /** Said after loading a piece. `%n` is the number of pieces in the van. */
  count: string[];
  /** Said when taking a piece, and when taking a heavy one. */
  take: string[];
  heavy: string[];
  /** Said when another mover took the piece first. */
  robbed: string[];
  /** Said when passing the player on the stairs. */
  pass: string[];
}
export interface HouseMovingWorkerRow extends MoverWords {
  id: number;
  name: string;
  spineId: string;
  /** Design units per second. */
  speed: number;
  /** Portraits on the phone and beside the wage. */
  headIcon: string;
  overHead: string;
  /** Seconds that the mover stays angry when another one took the piece first. */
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
  /** For a thing that is taken apart: the item that each of its parts becomes, and the weight of a part in kg. */
  packageItem?: number;
  packageWeight?: number;
}

export interface HouseMovingLevelRow {
  id: number;
  needExp: number;
  /** 1: experience alone doesn't bring the next level. */
  bAdvanced: number;
  /** Most kg that the player can carry at once. */
  limitLoad: number;
  /** Design units per second. */
  speed: number;
  maxPower: number;
  /** Strength used up on the stairs, and gained back elsewhere, per second. */
  powerConsumeSpeed: number;
  powerRecoverySpeed: number;
}

export interface HouseMovingBaseConfigRow {
  id: number;
  /** Lines shown on the way to the family. */
  loadingTips: string[];
  /** `neighbours`: lines of neighbours behind their doors. `riders`: lines of neighbours in the lift. */
  neighbours: string[];
  riders: string[];
  /** Greetings of families that move for a second time. */
  again: string[];
}

/** The move of a friend, with the player's help. */
export interface LoveHouseMovingRow {
  id: number;
  npcId: number;
  /** Dialog groups for the greeting and the thanks: `love_house_moving_npc_dialogue_db`. */
  enterDialogGroup: number;
  exitDialogGroup: number;
  /** The row of `house_moving_task_db` with the friend's flat and things. */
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
