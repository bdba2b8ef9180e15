type Range = [least: number, most: number];
type Amount = [itemId: number, amount: number];

/** Effects of modules, by their number in the rows. */
export const MODULE_EFFECT_TYPE = {
  /** Adds days to all other modules on the vehicle. */
  ADD_DURATION_TIME: 1,
  /** Any value but 0 keeps all modules on the vehicle from running down. */
  DURATION_TIME_INFINITE: 2,
  /** Adds map units a second. */
  ADD_ROLE_MOVE_SPEED: 3,
  AUTOMATIC_COLLECT_FECES: 4,
  AUTOMATIC_COLLECT_GARBAGE: 5,
  AUTOMATIC_COLLECT_ORE: 6,
} as const;
export type ModuleEffectType = (typeof MODULE_EFFECT_TYPE)[keyof typeof MODULE_EFFECT_TYPE];

/** Types of modules. A vehicle carries one of each. */
export const VEHICLE_MODULE_TYPE = { EFFECT: 1, FUNCTION: 2, ENDURANCE: 3 } as const;
export type VehicleModuleType = (typeof VEHICLE_MODULE_TYPE)[keyof typeof VEHICLE_MODULE_TYPE];

export interface DisassemblyBaseConfigRow {
  id: number;
  /** The tool that is used up when something is taken apart. */
  disassemblyNeedItemId: number;
  luckScrewId: number;
  /** Percent of chance that one lucky screw adds, and that a video adds. */
  addLickAmount: number;
  adAddLuckAmount: number;
  /** Item that the player gets after a failure. */
  compoundFaildItmeId: number;
}
/** A material that may come out of a second-hand thing. Each thing has several rows, in the order of its plan. */
export interface SecondHandItemDisassemblyRow {
  id: number;
  /** Row of `second_hand_item_db`. */
  itemId: number;
  materialId: number;
  /** Chance in percent. */
  materialSuccess: number;
  materialAmounts: Range;
  /** Tools that the thing uses up. Only its first row counts. */
  needItemAmount: number;
}
/** An animal found inside a thing. */
export interface DisassemblyGuestRow {
  /** Row of `second_hand_item_db`. */
  id: number;
  /** Colour of the thing's case. */
  shell: number;
  picture: string;
  /** `says`: 小光's list of parts. `answer`: what the player says to it. */
  says: string;
  answer: string;
}
export interface SecondHandDisassemblyMaterialRow {
  /** Id as an item in the bag. */
  id: number;
  name: string;
  icon: string;
  /** 元 for one piece. */
  sellItemAmount: number;
}
export interface VehicleModuleRow {
  /** Id as an item in the bag. */
  id: number;
  name: string;
  /** The effect in a few words. */
  desc: string;
  icon: string;
  type: VehicleModuleType;
  /** The plan that the player needs. It isn't used up. */
  unlockItemId: number;
  needMaterials: Amount[];
  /** `success`: chance in percent to put it together. `faildGetAmount`: how much the player gets of `compoundFaildItmeId` after a failure. */
  success: number;
  faildGetAmount: Range;
  /** Chance in percent to fit the module to a vehicle, and how much the player gets of `compoundFaildItmeId` after a failure. */
  equitSlotSuccess: number;
  equitFaildGetAmount: Range;
  /** Game days for which the module works. */
  durationTime: number;
  effectId: number;
}
export interface VehicleModuleEffectRow {
  id: number;
  effectType: ModuleEffectType;
  value: number;
}
/** The place of a module on a vehicle that faces left, measured from the rider's feet. */
export interface VehicleModuleEffectPosRow {
  id: number;
  itemId: number;
  /** The `effectType` of the module. */
  effectValue: ModuleEffectType;
  /** `pos`: middle of the module. `pos2`: where its puffs of air come out. */
  pos: [x: number, y: number];
  pos2: [x: number, y: number];
}
export interface SecondHandDisassemblyShopRow {
  id: number;
  shopItem: Amount;
  price: Amount;
  icon: string;
  /** Sold until the player has this many of an item; empty for what is sold each day. */
  ownItems: Amount | [];
  /** Pieces a day, if `ownItems` is empty. */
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
