export interface BuffRow {
  id: number;
  /** What it changes: an `E_BUFF_TYPE`. */
  type: number;
  name: string;
  /** Rich text. */
  desc: string;
  icon: string;
  /** How much more, in percent; negative for less. */
  percent: number;
  /** Game hours. */
  duration: number;
  /** Whole game days, until midnight; counts before `duration`. */
  dayDuration?: number;
  /** Lasts as long as what gives it is worn or kept. */
  bPersist?: boolean;
}

/** One level of one kind of VIP. A level holds its whole effect: levels don't add up. */
export interface GameVipRow {
  id: number;
  vipId: number;
  level: number;
  /** `GAME_VIP_EFFECT` names, with a kind of value and a value each. Prices need negative percentages. */
  effects: string[];
  types: ('FIX' | 'PERCENT')[];
  params: number[];
  /** One or two lines. */
  descs: string;
}

export interface PlayerAttriRow {
  /** 1 power, 2 skill. */
  id: number;
  name: string;
  desc: string;
  /** %n stands for `effectParam`. */
  effectDesc: string;
  effectParam: number;
  icon: string;
  titleTex: string;
}

/** A change of the player record that statistics want to hear of. */
export interface ItemChangePointEventRow {
  id: number;
  /** The reason that is given with the change. */
  desc: string;
  pointEventId: string;
}

/** One level of an attribute. */
export interface BaseAttriRow {
  id: number;
  attriId: number;
  /** From 1. */
  level: number;
  /** Experience that leads to the next. */
  needExp: number;
}

declare module '@/cfg' {
  interface Tables {
    base_attri_db: BaseAttriRow;
    item_change_point_event_db: ItemChangePointEventRow;
    buff_db: BuffRow;
    game_vip_db: GameVipRow;
    player_attri_db: PlayerAttriRow;
  }
}
