/** One level of a vehicle, in order: the first row is level 1. */
export interface VehicleRow {
  id: number;
  itemId: number;
  /** Ridden map units that allow the next level, and what it costs. */
  distance: number;
  upNeedItems: [itemId: number, amount: number][];
  /** Map units a second; a walker does 160. */
  speed: number;
  speedDesc: string;
  desc: string;
  icon?: string;
  /** The parts it is made of, and what mending costs after the flood. */
  fragmentIds: number[];
  repairCost: [itemId: number, amount: number][];
  moduleSlotAmount: number;
  /** 元 for a slot between the first, which is open, and the last, which a video opens. */
  unlockNeedMonry: number;
  /** Animations of the rider, and of the vehicle before and behind the rider. */
  roleMoveAnim: string;
  roleIdleAnim: string;
  roleMoveAnimDelivery: string;
  roleMoveAnimSecurity: string;
  roleMoveAnimLoveLeaflet: string;
  backMoveAnim: string;
  frontMoveAnim: string;
  backIdleAnim: string;
  frontIdleAnim: string;
  playMoveAnimRatio: number;
  /** Where a child sits behind the rider: map units behind his feet, and above them. */
  rearSeat?: readonly [behind: number, above: number];
}

export interface RoleClothRow {
  /** The item. */
  id: number;
  /** Skin of the role's figure. */
  skinName: string;
  /** 1 hangs in the shop 新衣裳; others are won. */
  type: number;
  /** 元 */
  price: number;
  adEventId?: string;
  /** Hold while it is worn. */
  buffIds: number[];
}
export interface RoleHeadwearRow {
  /** The item. */
  id: number;
  slotName: string;
  attName: string;
  /** A real hat, which presses the hair down. */
  bCoversHair?: boolean;
}
/** Pictures of the slots `cloakBack` and `cloakFront`. */
export interface RoleCloakRow {
  /** The item. */
  id: number;
  backMoveAnim: string;
  frontMoveAnim: string;
  backIdleAnim: string;
  frontIdleAnim: string;
}
export interface EmoteRow {
  id: number;
  /** Face of the role's figure. */
  attName: string;
}

/** Somebody or something that answers when the player comes close. */
export interface FixNpcFeedbackRow {
  id: number;
  npcTag: string;
  /** Over the head. */
  npcName: string;
  /** The house at whose door somebody stands: what can be asked inside can be asked of him, too. */
  keeps?: string;
  /** When it is there; always when empty. */
  Condition: string;
  /** Hours at which a house is open, or somebody is there, where it is not the whole day. */
  open?: readonly [from: number, to: number];
  /** A house with several counters: whoever leaves one of them is still inside. */
  bCounters?: boolean;
  /** Has no door, and so no hours: a fence, a ladder, a bowl. */
  bThing?: boolean;
  /** Icon and word of the player's large button, where he neither speaks nor goes in. */
  deed?: readonly [icon: string, says: string];
  /** Who he is, after his name, for a player who can't place it. */
  who?: string;
  /** What the map says as well: on which days it is worth the way. */
  note?: string;
  /** How near, in map units. */
  interactiveDisX: number;
  interactiveDisY: number;
  titleOffsetX: number;
  titleOffsetY: number;
  /** Where the distance is measured from; 0, 0 the actor itself. */
  effX: number;
  effY: number;
  dialogueOffsetX: number;
  dialogueOffsetY: number;
  statisPoint: number;
  /** The patrol may fine it. */
  bCanPunish: boolean;
  /** LOVE_FOOD: a place to eat on a date. */
  category: string[];
  /** Takes leaflets, with this chance and these words. */
  bCanLoveFlyer: boolean;
  receiveFlyerRatio: number;
  receiveFlyerDialuges: string[];
  rejectFlyerDialogues: string[];
}

/** A place off the city, by the path points of its door. */
export interface MapAreaRow {
  id: number;
  areaName: string;
  indoorPos: string;
  outdoorPos: string;
}

/** A way that fades out and in again. */
export interface Currency2LoadingRow {
  id: number;
  /** Path point at its end. */
  targetPos: string;
}

/** A button of the world screen that comes later. */
export interface MainFunctionUnlockRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** When it comes. */
  Condition: string;
  /** Where it is or what it opens: it does not come before that is there. */
  view: string;
}

declare module '@/cfg' {
  interface Tables {
    vehicle_db: VehicleRow;
    role_cloth_db: RoleClothRow;
    role_headwear_db: RoleHeadwearRow;
    role_cloak_db: RoleCloakRow;
    emote_db: EmoteRow;
    fix_NPC_feedback_db: FixNpcFeedbackRow;
    map_area_db: MapAreaRow;
    currency2_loading_db: Currency2LoadingRow;
    main_function_unloack_db: MainFunctionUnlockRow;
  }
}
