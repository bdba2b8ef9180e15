/** The side to which a piece looks: into the room, or along the wall behind it. */
export const furniture_type = { front: 1, left: 2, right: 3 } as const;
export type FurnitureType = (typeof furniture_type)[keyof typeof furniture_type];
/** What one can do with a piece; all others are looked at. */
export const furniture_interactive_type = { sit: 1, lie: 2 } as const;

/** What becomes of a piece: it stands on the floor, hangs on the wall, or is laid or papered over the whole of it. */
export const FURNITURE_USE_TYPE = { onFloor: 1, onWall: 2, floor: 3, wall: 4 } as const;

/** Squares of the floor. */
export type Squares = readonly [columns: number, rows: number];

/** A piece of furniture; its id is that of the item which one buys and carries home. */
export interface FurnitureRow {
  id: number;
  name: string;
  icon: string;
  /** 元: new, and when it is sold again. */
  price: number;
  sellPrice: number;
  desc: string;
  /** One of `FURNITURE_USE_TYPE`. */
  type: number;
  /** What floors and walls look like with it. */
  img?: string;
  /** How much more comfortable the house in the country is with it, and how many of it may be there. */
  prosperous: number;
  maxAmount: number;
  /** Where it stands in the shop, 0 nowhere, from 1: beds, seats, tables and cupboards, kitchen and bath, lamps and ornaments, what covers floors and walls. */
  shelf: number;
  /** Its picture from each side. With `bBanRotate` there is only the first. */
  prefabFront: string;
  prefabLeft?: string;
  prefabRight?: string;
  bBanRotate?: boolean;
  /** How high it is drawn, in units of the scene. */
  height: number;
  /** What it takes of the floor, looking into the room and turned. */
  grid: Squares;
  gridTurned?: Squares;
  /** Lies under everything else. */
  bCarpet?: boolean;
  /** One of `furniture_interactive_type`. */
  interactiveType?: number;
  /** One can cook on it. */
  bStove?: boolean;
  /** A table: there is something to eat beside it. */
  bTable?: boolean;
  /** Burns in the evening. */
  bLamp?: boolean;
}

/** A house that one can own, rent or visit. */
export interface HouseRow {
  id: number;
  /** One of `house_type`. */
  type: number;
  name: string;
  /** Its plan, one a floor: names of `homePlans`. */
  prefab: string;
  prefab2?: string;
  /** From the street, small and large. */
  icon: string;
  icon2: string;
  /** Somebody lives there. */
  bNotAllowBuy?: boolean;
}
export interface HouseDecorationBaseConfigRow {
  id: 1;
  /** Side of a square of the floor, on which furniture snaps. */
  gridWidth: number;
}

/** What may happen in a night at home. One row of each night is drawn. */
export interface HouseBuyEventRow {
  id: number;
  /** 0 nothing special, 1 a small event, 2 a big one. */
  type: 0 | 1 | 2;
  /** Where it can happen: numbers of `live_type`. */
  liveTypes: number[];
  /** Who of the family has to sleep there too: father and mother, or 小禾 beside them. */
  with?: 'family' | 'sister';
  Condition: string;
  /** What goes through the player's head on the way to the door; one of them. */
  dialogs: string[];
  /** Somebody next door makes it known that he is awake. */
  bNoise?: boolean;
  /** What the night does to the body, and to the purse. */
  feelNum?: number;
  fullNum?: number;
  healthNum?: number;
  goldNum?: number;
  /** Told in the morning. */
  desc: string;
  buffId?: number;
  /** One of the parents comes to harm: `mgrHouseBuy.parentsFall` knows how. */
  fallType?: number;
  /** One of them waits on the phone in the morning. */
  chatIds?: number[];
}
/** What father, mother and sister say at home. */
export interface ParentsDialogueRow {
  id: number;
  /** One of `house_role_type`. */
  type: number;
  Condition: string;
  content: string;
}

declare module '@/cfg' {
  interface Tables {
    furniture_db: FurnitureRow;
    house_db: HouseRow;
    house_decoration_base_config_db: HouseDecorationBaseConfigRow;
    house_buy_event_db: HouseBuyEventRow;
    parents_dialogue_db: ParentsDialogueRow;
  }
}
