import type { SoundId } from '@/zvframework/sounds';
export interface TravelerConfigRow {
  id: number;
  /** km in a game hour. */
  trainSpeed: number;
  /** Factor for the train's speed after a video. */
  addSpeedRatior: number;
  /** Game hours from one rumour to the next. */
  msgRefreshSpacing: number;
}
/** A kind of goods, and its wagon. */
export interface TravelerGoodsTypeRow {
  id: number;
  name: string;
  icon: string;
  /** Percent of their value that the goods lose in each game hour of driving at the usual speed. */
  loss: number;
  /** Pieces that fit into the wagon. */
  maxLimit: number;
  /** `travelerType` of the items that the wagon takes. */
  travelerType: number;
  /** 元 for the wagon; 0: the player has it from the beginning. */
  unlockPrice: number;
  /** Path point of the place where the wagon's goods are found. */
  source: string;
}
export interface TravelerPlaceRow {
  id: number;
  name: string;
  /** 1: a village; otherwise a town. */
  level: number;
  /** Whether the train is at home here. */
  bBegin?: boolean;
  /** Percent that the place pays more if a rumour is true, at least and at most. */
  price: [least: number, most: number];
  /** Sound when the player taps the place. */
  sound: SoundId;
  /** Position on the map, from its middle. */
  at: [x: number, y: number];
}
export interface TravelerDisRow {
  id: number;
  places: [number, number];
  /** km */
  dis: number;
}
/** A rumour about places that pay more. */
export interface TravelerBigMsgRow {
  id: number;
  weight: number;
  /** The places said to buy, and how many of them really do. */
  places: number[];
  placeCount: number;
  /** Kinds of goods, and how many of them each place wants. */
  effects: number[];
  effectCount: number;
  /** The names of the places are in 【】. */
  desc: string;
  smallDesc: string;
}

declare module '@/cfg' {
  interface Tables {
    traveler_config_db: TravelerConfigRow;
    traveler_goods_type_db: TravelerGoodsTypeRow;
    traveler_place_db: TravelerPlaceRow;
    traveler_dis_db: TravelerDisRow;
    traveler_big_msg_db: TravelerBigMsgRow;
  }
}
