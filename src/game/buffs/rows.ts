import type { BuffType } from '@/zvframework/E_BUFF_TYPE';

export interface BuffRow {
  id: number;
  /** What it changes. */
  type: BuffType;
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

/** Added to the value, or a part of it. */
export type GAME_VIP_EFFECT_TYPE = 'FIX' | 'PERCENT';
/** One level of one kind of VIP. A level holds its whole effect: levels don't add up. */
export interface GameVipRow {
  id: number;
  vipId: number;
  level: number;
  /** `GAME_VIP_EFFECT` names, with a kind of value and a value each. Prices need negative percentages. */
  effects: string[];
  types: GAME_VIP_EFFECT_TYPE[];
  params: number[];
  /** One or two lines. */
  descs: string;
}

declare module '@/cfg' {
  interface Tables {
    buff_db: BuffRow;
    game_vip_db: GameVipRow;
  }
}
