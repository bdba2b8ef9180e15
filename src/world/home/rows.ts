/** The side that a piece faces: the room, or left or right along the wall behind it. */
export const furniture_type = { front: 1, left: 2, right: 3 } as const;
export type FurnitureType = (typeof furniture_type)[keyof typeof furniture_type];
/** How the player uses a piece. Others are only looked at. */
export const furniture_interactive_type = { sit: 1, lie: 2 } as const;

/** Where a piece goes: onto the floor, onto a wall, or over a whole floor or wall. */
export const FURNITURE_USE_TYPE = { onFloor: 1, onWall: 2, floor: 3, wall: 4 } as const;

/** Size in squares of the floor. */
export type Squares = readonly [columns: number, rows: number];

/** A piece of furniture. Its id is also that of the item that the player buys and carries home. */
export interface FurnitureRow {
  id: number;
  name: string;
  icon: string;
  /** Prices in 元: of a new piece, and of one that the player sells. */
  price: number;
  sellPrice: number;
  desc: string;
  /** One of `FURNITURE_USE_TYPE`. */
  type: number;
  /** For floors and wallpapers: the picture of the whole floor or wall. */
  img?: string;
  /** `prosperous`: comfort that the piece adds to the house in the country. `maxAmount`: how many of it may be there. */
  prosperous: number;
  maxAmount: number;
  /**
   * Shelf in the shop, or 0 for none. 1: beds, 2: seats, 3: tables and cupboards, 4: kitchen and bath, 5: lamps and ornaments, 6: floors and
   * wallpapers.
   */
  shelf: number;
  /** The piece's picture from each side. With `bBanRotate` there is only the first one. */
  prefabFront: string;
  prefabLeft?: string;
  prefabRight?: string;
  bBanRotate?: boolean;
  /** Height of the picture, in units of the scene. */
  height: number;
  /** Floor that the piece takes when it faces the room, and when it is turned to the side. */
  grid: Squares;
  gridTurned?: Squares;
  /** Whether the piece is a carpet, which lies under everything else. */
  bCarpet?: boolean;
  /** One of `furniture_interactive_type`. */
  interactiveType?: number;
  /** Whether the player can cook on the piece. */
  bStove?: boolean;
  /** Whether people eat at the piece. */
  bTable?: boolean;
  /** Whether the piece gives light in the evening. */
  bLamp?: boolean;
}

/** A house that the player can own, rent or visit. */
export interface HouseRow {
  id: number;
  /** One of `house_type`. */
  type: number;
  name: string;
  /** Plan of each floor: names of `homePlans`. */
  prefab: string;
  prefab2?: string;
  /** The house from the street, as a small and a large picture. */
  icon: string;
  icon2: string;
  /** Whether people live there, so that it isn't for sale. */
  bNotAllowBuy?: boolean;
}
export interface HouseDecorationBaseConfigRow {
  id: 1;
  /** Side of a square of the floor. Furniture snaps to these squares. */
  gridWidth: number;
}

/** An event of a night at home. One row is drawn each night. */
export interface HouseBuyEventRow {
  id: number;
  /** 0 nothing special, 1 a small event, 2 a big one. */
  type: 0 | 1 | 2;
  /** Homes in which the event can happen: numbers of `live_type`. */
  liveTypes: number[];
  /** Family members who have to sleep there too: the parents, or the parents and 小禾, the son's sister. */
  with?: 'family' | 'sister';
  Condition: string;
  /** Thoughts of the player on the way to the door, of which one is shown. */
  dialogs: string[];
  /** Whether a neighbour is heard who is still awake. */
  bNoise?: boolean;
  /** Changes of mood, fullness, health and 元. */
  feelNum?: number;
  fullNum?: number;
  healthNum?: number;
  goldNum?: number;
  /** The text in the morning. */
  desc: string;
  buffId?: number;
  /** Harm to one of the parents, as a number for `mgrHouseBuy.parentsFall`. */
  fallType?: number;
  /** Chats of which one waits on the phone in the morning. */
  chatIds?: number[];
}
/** A line that father, mother or sister says at home. */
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
