type Range = [least: number, most: number];
type Amount = [itemId: number, amount: number];

/** What a module does, as the rows name it. */
export const MODULE_EFFECT_TYPE = {
  /** Days more for all other modules of the vehicle. */
  ADD_DURATION_TIME: 1,
  /** Any value but 0: none of its modules runs down. */
  DURATION_TIME_INFINITE: 2,
  /** Map units a second. */
  ADD_ROLE_MOVE_SPEED: 3,
  AUTOMATIC_COLLECT_FECES: 4,
  AUTOMATIC_COLLECT_GARBAGE: 5,
  AUTOMATIC_COLLECT_ORE: 6,
} as const;
export type ModuleEffectType = (typeof MODULE_EFFECT_TYPE)[keyof typeof MODULE_EFFECT_TYPE];

/** A vehicle carries one of each. */
export const VEHICLE_MODULE_TYPE = { EFFECT: 1, FUNCTION: 2, ENDURANCE: 3 } as const;
export type VehicleModuleType = (typeof VEHICLE_MODULE_TYPE)[keyof typeof VEHICLE_MODULE_TYPE];

export interface DisassemblyBaseConfigRow {
  id: number;
  /** What taking something apart uses up. */
  disassemblyNeedItemId: number;
  luckScrewId: number;
  /** Points of chance for each lucky screw, and for a video. */
  addLickAmount: number;
  adAddLuckAmount: number;
  /** What one has of it when it went wrong. */
  compoundFaildItmeId: number;
}
/** One thing that may come out of a second-hand thing; several rows for each, in the order of the plan. */
export interface SecondHandItemDisassemblyRow {
  id: number;
  /** Of `second_hand_item_db`. */
  itemId: number;
  materialId: number;
  /** Points of chance, 0 to 100. */
  materialSuccess: number;
  materialAmounts: Range;
  /** Tools that it takes; the first row of a thing counts. */
  needItemAmount: number;
}
/** An animal found inside a thing. */
export interface DisassemblyGuestRow {
  /** Of `second_hand_item_db`. */
  id: number;
  /** The colour of its case. */
  shell: number;
  picture: string;
  /** 小光 reads out the list of parts, and the player has something to say about it. */
  says: string;
  answer: string;
}
export interface SecondHandDisassemblyMaterialRow {
  /** What it is in the bag. */
  id: number;
  name: string;
  icon: string;
  /** 元 apiece. */
  sellItemAmount: number;
}
export interface VehicleModuleRow {
  /** What it is in the bag. */
  id: number;
  name: string;
  /** What it does, in a few words. */
  desc: string;
  icon: string;
  type: VehicleModuleType;
  /** The plan one has to have. It stays. */
  unlockItemId: number;
  needMaterials: Amount[];
  /** Points of chance to put it together, and what is left when it fails. */
  success: number;
  faildGetAmount: Range;
  /** The same for fitting it to a vehicle. */
  equitSlotSuccess: number;
  equitFaildGetAmount: Range;
  /** Days of the game. */
  durationTime: number;
  effectId: number;
}
export interface VehicleModuleEffectRow {
  id: number;
  effectType: ModuleEffectType;
  value: number;
}
/** Where a module sits on a vehicle that drives to the left, from the rider's feet. */
export interface VehicleModuleEffectPosRow {
  id: number;
  itemId: number;
  /** Its `effectType`. */
  effectValue: ModuleEffectType;
  /** Its middle, and where its breath or its light comes out. */
  pos: [x: number, y: number];
  pos2: [x: number, y: number];
}
export interface SecondHandDisassemblyShopRow {
  id: number;
  shopItem: Amount;
  price: Amount;
  icon: string;
  /** Sold until one holds so many of that thing; empty for what is sold each day. */
  ownItems: Amount | [];
  /** A day, for all else. */
  dailyAmount: number;
}

declare module '@/cfg' {
  interface Tables {
    disassembly_base_config_db: DisassemblyBaseConfigRow;
    second_hand_item_disassembly_db: SecondHandItemDisassemblyRow;
    disassembly_guest_db: DisassemblyGuestRow;
    second_hand_disassembly_material_db: SecondHandDisassemblyMaterialRow;
    vehicle_module_db: VehicleModuleRow;
    vehicle_module_effect_db: VehicleModuleEffectRow;
    vehicle_module_effect_pos_db: VehicleModuleEffectPosRow;
    second_hand_disassembly_shop_db: SecondHandDisassemblyShopRow;
  }
}
