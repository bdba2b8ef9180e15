import type { SoundId } from '@/zvframework/sounds';
export interface TravelerConfigRow {
  id: number;
  /** km in a game hour. */
  trainSpeed: number;
  /** How many times faster the train is when somebody shovels. */
  addSpeedRatior: number;
  /** Game hours from one rumour to the next. */
  msgRefreshSpacing: number;
}
/** A kind of goods, and its wagon. */
export interface TravelerGoodsTypeRow {
  id: number;
  name: string;
  icon: string;
  /** Percent that is lost on the way, for as many km as the train runs in an hour. */
  loss: number;
  /** Pieces. */
  maxLimit: number;
  /** What things say that go into it. */
  travelerType: number;
  /** 元 for the wagon; the first is there. */
  unlockPrice: number;
  /** Path point to where such things are got. */
  source: string;
}
export interface TravelerPlaceRow {
  id: number;
  name: string;
  /** 1: a village; otherwise a town. */
  level: number;
  /** Where the train is at home. */
  bBegin?: boolean;
  /** Percent that is paid on top where a rumour is true. */
  price: [least: number, most: number];
  /** What one hears of it. */
  sound: SoundId;
  /** On the table, from its middle. */
  at: [x: number, y: number];
}
export interface TravelerDisRow {
  id: number;
  places: [number, number];
  /** km */
  dis: number;
}
/** What people tell each other at the station. */
export interface TravelerBigMsgRow {
  id: number;
  weight: number;
  /** The places said to buy, and how many of them really do. */
  places: number[];
  placeCount: number;
  /** Kinds of goods, and how many of them each place wants. */
  effects: number[];
  effectCount: number;
  /** The places stand in 【】. */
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
