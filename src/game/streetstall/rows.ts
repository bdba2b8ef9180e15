import type { BargainMoment } from './bargaining';

/** A street vendor's title, by customers served. */
export interface StallTitleLevelRow {
  id: number;
  name: string;
  /** Icon of the title, and the small one beside the progress. */
  icon: string;
  levelIcon: string;
  /** Customers to serve until the next title. */
  upgradeNum: number;
  /** Additional people in the street at the same time. */
  customerExtraNum: number;
  /** Percent of the first price by which a customer raises an offer. */
  raisePricePersent: number;
  /** Factor of the chance that a customer raises an offer. */
  raisePricesExtraRatio: number;
  /** Percent of refusing customers who can be called back, and a factor of it. */
  detainmentRatio: number;
  detainmentExtraRatio: number;
}

/** A customer in the street. */
export interface StallCustomerRow {
  /** Id of the figure in `spine_db`. */
  id: string;
  /** Weight of the customer in the draw, and what each of their favourite goods on the stall adds to it. */
  baseWeight: number;
  addWeight: number;
  favoriteItemIds: number[];
  /** Factors of the chances that the customer raises an offer and can be called back; a missing one counts as 1. The pairs hold for single goods. */
  raisePricesExtraCurrencyRatio?: number;
  raisePricesInfo: [itemId: number, factor: number][];
  detainmentExtraCurrencyRatio?: number;
  detainmentInfo: [itemId: number, factor: number][];
  /** Whether the customer pays more than all others, and can only be spoken to while standing still. */
  bRich?: boolean;
  /** The lowest title of a vendor to whom the customer comes. */
  titleLevel: number;
  /** The customer's habit. The player learns it by hearing their third price. */
  habit: string;
}

export interface BargainDialogueRow {
  id: number;
  spineId: string;
  /** Number of the price: 0 before the first one, and −1 while the customer asks for a kind of goods. */
  round: number;
  type: BargainMoment;
  /** `%n`: the good. `%p`: the price. `%t`: the kind of goods. */
  dialogue: string;
}

export interface StallBaseConfigRow {
  id: number;
  /** Goods that the player is given at the first visit. */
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
  /** Percent on top of the usual price. */
  stallOnlinePriceParam: [step: number, least: number, most: number];
  /** Game hours of the two kinds of leases. */
  stallRentTime: number;
  stallRentTime1: number;
}

/** The neighbours' opinion about prices in the online shop. `min`, `max`: percent of the usual price, both included. */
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
