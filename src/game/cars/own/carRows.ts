import type { ItemAmount } from '@/game/bag/rows';

/** A model of car; the item has the same number. */
export interface CarRow {
  id: number;
  carId: number;
  name: string;
  /** Picture of a new one, from the side. */
  icon: string;
  desc: string;
  characteristicDesc: string;
  /** Advice for rebuilding it. */
  carProps: string;
  /** 元 */
  price: number;
  /** Map units a second. */
  maxSpeed: number;
  /** How hard it pulls: the larger, the sooner it is at its best. */
  addSpeed: number;
  /** Percent of a tank for 1000 units; 0 drives on good will. */
  useGas: number;
  /** Builds itself up on the spot instead of driving there. */
  beNanometre?: boolean;
  /** Leaves a trail of itself. */
  bePhantom?: boolean;
  /** The car is not for sale. */
  bHide?: boolean;
  /** At its launch: its name as it is painted, what is whispered about it, and two photographs. */
  nameIcon: string;
  keyWords: string[];
  publicizePic1: string;
  publicizePic2: string;
  /** Two rows of `car_guess_question_db`; two right answers bring `guessDropId`. */
  questions: number[];
  guessDropId: number;
  /** What it looks like as it leaves the works: rows of `car_part_db`. */
  appearancePartId: number;
  colorPartId: number;
  /** Coupons with which it costs 70, 80 and 90 %. */
  couponDiscount7: number;
  couponDiscount8: number;
  couponDiscount9: number;
  /** What is left of it when it is taken apart, without and with a video. */
  disassembleDropId: number;
  adDisassembleDropId: number;
  /** Percent, as the workshop promises them. */
  disassembleRareRatio: number;
  modifyPartRatio: number;
  disassembleRareAddRatio: number;
  adModifyPartAddRatio: number;
  /** Of what it can be put together. */
  mergeNeedMaterials?: ItemAmount[];
}

/** Where a car drives by itself. */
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
  /** The most rebuilt cars that one may own, at home and in the warehouse. */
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
  /** From the side, and from above. */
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
