import type { BuffType } from '@/zvframework/E_BUFF_TYPE';

export interface BuffRow {
  id: number;
  /** The value that the buff changes, such as a speed or the wage of a job. */
  type: BuffType;
  name: string;
  /** Rich text. */
  desc: string;
  icon: string;
  /** Percent added; negative for a loss. */
  percent: number;
  /** Game hours. */
  duration: number;
  /** Whole game days, until midnight; counts before `duration`. */
  dayDuration?: number;
  /** Whether the buff lasts as long as its source is worn or kept. */
  bPersist?: boolean;
}

/** Whether a parameter is added to the value, or is a percentage of it. */
export type GAME_VIP_EFFECT_TYPE = 'FIX' | 'PERCENT';
/** One level of one kind of VIP. A level holds its whole effect: levels don't add up. */
export interface GameVipRow {
  id: number;
  vipId: number;
  level: number;
  /** Three parallel lists: names of `GAME_VIP_EFFECT`, how each parameter counts, and the parameters. Prices need negative percentages. */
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
