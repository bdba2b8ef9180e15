import type { ItemAmount } from '@/game/bag/rows';

/** A model of car; the item has the same number. */
export interface CarRow {
  id: number;
  carId: number;
  name: string;
  /** Picture of a new car, from the side. */
  icon: string;
  desc: string;
  characteristicDesc: string;
  /** Advice for rebuilding the car. */
  carProps: string;
  /** 元 */
  price: number;
  /** Map units a second. */
  maxSpeed: number;
  /** Acceleration: the larger, the sooner the car reaches its top speed. */
  addSpeed: number;
  /** Percent of a tank for 1000 map units; 0: the car needs no petrol. */
  useGas: number;
  /** The car builds itself up beside the player instead of driving there. */
  beNanometre?: boolean;
  /** The car leaves fading copies of itself behind. */
  bePhantom?: boolean;
  /** The car is not for sale. */
  bHide?: boolean;
  /** What the launch shows of the car: a picture of its name, rumours about it, and two photographs. */
  nameIcon: string;
  keyWords: string[];
  publicizePic1: string;
  publicizePic2: string;
  /** Two rows of `car_guess_question_db`; two right answers bring `guessDropId`. */
  questions: number[];
  guessDropId: number;
  /** Body and paint of a new car: rows of `car_part_db`. */
  appearancePartId: number;
  colorPartId: number;
  /** Coupons with which the car costs 70, 80 and 90 %. */
  couponDiscount7: number;
  couponDiscount8: number;
  couponDiscount9: number;
  /** Drops for taking the car apart, without and with a video. */
  disassembleDropId: number;
  adDisassembleDropId: number;
  /** Chances in percent that the workshop shows before a car is taken apart: of a rare item, of a car part, and what a video adds to each. */
  disassembleRareRatio: number;
  modifyPartRatio: number;
  disassembleRareAddRatio: number;
  adModifyPartAddRatio: number;
  /** Items from which the car can be built. */
  mergeNeedMaterials?: ItemAmount[];
}

/** A place to which a car can drive by itself. */
export interface CarAutoDriveTargetRow {
  id: number;
  pointName: string;
  name: string;
  icon: string;
}

export interface CarModifyConfigRow {
  id: number;
  /** 元 for building one part in. */
  modifyCost: number;
  /** Most rebuilt cars that the player may own, those in the warehouse included. */
  maxModifyCarNum: number;
  /** Chance that a locked slot opens at the first try, and what each miss adds. */
  initSlotRatio: number;
  addSlotRatio: number;
}
/** How a car looks with a body and a coat of paint; there is a row for each pair. */
export interface CarAppearanceRow {
  id: number;
  appearancePartId: number;
  colorPartId: number;
  /** The car from the side, and from above. */
  carIcon: string;
  mapIcon: string;
  keyName: string;
}

declare module '@/cfg' {
  interface Tables {
    car_appearance_db: CarAppearanceRow;
    car_modify_config_db: CarModifyConfigRow;
    car_db: CarRow;
    car_auto_drive_target_db: CarAutoDriveTargetRow;
  }
}
