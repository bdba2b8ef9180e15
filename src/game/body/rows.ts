export interface PlayerAttriRow {
  /** 1 power, 2 skill. */
  id: number;
  name: string;
  desc: string;
  /** `%n` is replaced by `effectParam`. */
  effectDesc: string;
  effectParam: number;
  icon: string;
  titleTex: string;
}

/** A reason for which item amounts change, with its event for the statistics. */
export interface ItemChangePointEventRow {
  id: number;
  /** Reason of the change. */
  desc: '购买' | '购买消耗' | '广告发奖' | '广告播放次数';
  pointEventId: string;
}

/** One level of an attribute. */
export interface BaseAttriRow {
  id: number;
  attriId: number;
  /** Counts from 1. */
  level: number;
  /** Experience needed for the next level. */
  needExp: number;
}

declare module '@/cfg' {
  interface Tables {
    base_attri_db: BaseAttriRow;
    item_change_point_event_db: ItemChangePointEventRow;
    player_attri_db: PlayerAttriRow;
  }
}
