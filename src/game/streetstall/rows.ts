import type { BargainMoment } from './bargaining';

/** A street vendor's title, by customers served. */
export interface StallTitleLevelRow {
  id: number;
  name: string;
  /** Its picture, and the small one beside the progress. */
  icon: string;
  levelIcon: string;
  /** Customers to the next title. */
  upgradeNum: number;
  /** More people in the street at once. */
  customerExtraNum: number;
  /** By so many percent of his first price somebody raises it. */
  raisePricePersent: number;
  /** Factor on the chance that he does. */
  raisePricesExtraRatio: number;
  /** Percent of refusing customers who can be held back, and a factor on it. */
  detainmentRatio: number;
  detainmentExtraRatio: number;
}

/** A customer in the street. */
export interface StallCustomerRow {
  /** His figure in `spine_db`. */
  id: string;
  /** How often he comes, and how much oftener for each thing on the stall that he likes. */
  baseWeight: number;
  addWeight: number;
  favoriteItemIds: number[];
  /** Factors on the chances that he raises his price and can be held back; none counts as 1. The pairs hold for single goods. */
  raisePricesExtraCurrencyRatio?: number;
  raisePricesInfo: [itemId: number, factor: number][];
  detainmentExtraCurrencyRatio?: number;
  detainmentInfo: [itemId: number, factor: number][];
  /** Pays more than anybody, and can only be spoken to while he stands still. */
  bRich?: boolean;
  /** Comes to vendors with this title. */
  titleLevel: number;
  /** His habit, known once the player has heard his third price. */
  habit: string;
}

export interface BargainDialogueRow {
  id: number;
  spineId: string;
  /** −1 while the kind of goods is looked for, 0 before the first price, then its number. */
  round: number;
  type: BargainMoment;
  /** %n is the thing, %p the price, %t the kind. */
  dialogue: string;
}

export interface StallBaseConfigRow {
  id: number;
  /** What lies on the cloth at the first visit. */
  giveItemIds: number[];
  /** Places on the stall that a video opens. */
  adPosIds: number[];
  stallOnlineGridCount: number;
  /** Grids that a video opens, counted from 0. */
  stallOnlineNeedAdUnlockGrids: number[];
  /** Most pieces on one grid. */
  stallOnlineSellCount: number;
  /** Game minutes between two attempts to sell. */
  stallOnlineSellSpace: [least: number, most: number];
  /** Lowest chance of an attempt. */
  stallOnlineSellMinRatio: number;
  /** Percent on the usual price. */
  stallOnlinePriceParam: [step: number, least: number, most: number];
  /** Game hours of the two kinds of leases. */
  stallRentTime: number;
  stallRentTime1: number;
}

/** What people say about prices in the network; both ends are percent of the usual one and belong to the band. */
export interface StallOnlineSellLevelRow {
  id: number;
  min: number;
  max: number;
  icon: string;
  colorStr: string;
  desc: string;
}

declare module '@/cfg' {
  interface Tables {
    stall_title_level_db: StallTitleLevelRow;
    stall_customer_db: StallCustomerRow;
    bargain_dialogue_db: BargainDialogueRow;
    stall_base_config_db: StallBaseConfigRow;
    stall_online_sell_level_db: StallOnlineSellLevelRow;
  }
}
