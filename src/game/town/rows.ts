/** One level of a vehicle, in order: the first row is level 1. */
export interface VehicleRow {
  id: number;
  itemId: number;
  /** `distance`: map units that the player must have ridden before the next level. `upNeedItems`: what that level costs. */
  distance: number;
  upNeedItems: [itemId: number, amount: number][];
  /** Map units a second; a walker does 160. */
  speed: number;
  speedDesc: string;
  desc: string;
  icon?: string;
  /** `fragmentIds`: the parts it is built from. `repairCost`: what repairing it costs after the flood. */
  fragmentIds: number[];
  repairCost: [itemId: number, amount: number][];
  moduleSlotAmount: number;
  /** 元 for opening a slot. The first slot is open, and the last is opened by a video. */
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
  /** Where a child sits behind the rider: map units behind the rider's feet, and above them. */
  rearSeat?: readonly [behind: number, above: number];
}

export interface RoleClothRow {
  /** Item id. */
  id: number;
  /** Skin of the role's figure. */
  skinName: string;
  /** 1: sold in the shop 新衣裳. All others can only be won. */
  type: number;
  /** 元 */
  price: number;
  adEventId?: string;
  /** Buffs that hold while it is worn. */
  buffIds: number[];
}
export interface RoleHeadwearRow {
  /** Item id. */
  id: number;
  slotName: string;
  attName: string;
  /** Whether it is a real hat, under which the hair lies flat. */
  bCoversHair?: boolean;
}
/** Pictures of a cloak, for the slots `cloakBack` and `cloakFront`. */
export interface RoleCloakRow {
  /** Item id. */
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

/** A person, house or thing that answers when the player comes close. */
export interface FixNpcFeedbackRow {
  id: number;
  npcTag: string;
  /** The name over the head. */
  npcName: string;
  /** The house at whose door a person stands. The player can ask them all that can be asked inside. */
  keeps?: string;
  /** Condition under which it is there; '' for always. */
  Condition: string;
  /** Hours at which a house is open, or a person is there. Undefined for the whole day. */
  open?: readonly [from: number, to: number];
  /** Whether the house has several counters: then a player who leaves one of them is still inside. */
  bCounters?: boolean;
  /** Whether it is a thing without a door, and so without hours: a fence, a ladder, a bowl. */
  bThing?: boolean;
  /** Icon and text of the large button, where the player neither speaks nor goes in. */
  deed?: readonly [icon: string, says: string];
  /** Who the person is, shown after the name for players who don't remember it. */
  who?: string;
  /** Text that the map adds: on which days it is worth going there. */
  note?: string;
  /** Distance in map units within which it answers. */
  interactiveDisX: number;
  interactiveDisY: number;
  titleOffsetX: number;
  titleOffsetY: number;
  /** The point from which that distance is measured, seen from the actor. */
  effX: number;
  effY: number;
  dialogueOffsetX: number;
  dialogueOffsetY: number;
  statisPoint: number;
  /** Whether the patrol may fine it. */
  bCanPunish: boolean;
  /** LOVE_FOOD: a place to eat on a date. */
  category: string[];
  /** Whether the person takes leaflets, with which chance, and what they say to it. */
  bCanLoveFlyer: boolean;
  receiveFlyerRatio: number;
  receiveFlyerDialuges: string[];
  rejectFlyerDialogues: string[];
}

/** A place outside the city, with the path points inside and outside its door. */
export interface MapAreaRow {
  id: number;
  areaName: string;
  indoorPos: string;
  outdoorPos: string;
}

/** A way during which the screen fades out and in again. */
export interface Currency2LoadingRow {
  id: number;
  /** Path point at its end. */
  targetPos: string;
}

/** A button of the HUD that comes later in the game. */
export interface MainFunctionUnlockRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** Condition for its announcement. */
  Condition: string;
  /** The view that has the button or that it opens. The button doesn't come before that view exists. */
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
