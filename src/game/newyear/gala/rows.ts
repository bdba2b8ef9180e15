import type { FeastDate } from '../rows';
import type { props } from './boards';

/** When somebody plays, and what. Each row plays once. */
export interface Year2024GalaTimeRow {
  id: number;
  galaStartTime: FeastDate;
  scriptId: number;
}
export interface Year2024GalaScriptRow {
  id: number;
  /** As it stands on the programme. */
  title: string;
  /** What stands on the boards that evening, beside the players. */
  props?: readonly (keyof typeof props)[];
  /** Behaviours that begin together; the next ones begin when all are done and the longest of their durations has passed. */
  behaviors: readonly (readonly number[])[];
}
/** What the rows before the stage do: clap, laugh, hold their breath, or turn round to the player. */
export type Crowd = 'clap' | 'laugh' | 'wow' | 'turn';
export interface Year2024GalaBehaviorRow {
  id: number;
  /** 0 for the stage itself. */
  performerId: number;
  cmdName: '幕布收起' | '幕布盖下' | '选项互动' | '连续点击' | '设置位置' | '移动位置' | '播放气泡' | '播放动作' | '选项回复';
  /** What it means depends on the command; lists in it have `,` between them. */
  cmdContent: readonly string[];
  /** Seconds. */
  duration: number;
  crowd?: Crowd;
  /** What somebody before the stage calls. */
  calls?: string;
}
export interface Year2024GalaPerformersRow {
  id: number;
  performerId: number;
  spineId: string;
  /** From the feet to what he says, where he is smaller than a person. */
  paoHeight?: number;
  /** Somebody to whom he is sewn. */
  sewnTo?: number;
}
/** An answer of the player, or what somebody says to it and what that brings. */
export interface Year2024GalaHudongOptionRow {
  id: number;
  optionTitle: string;
  rewards: readonly (readonly [itemId: number, amount: number])[];
}

declare module '@/cfg' {
  interface Tables {
    year2024_gala_time_db: Year2024GalaTimeRow;
    year2024_gala_script_db: Year2024GalaScriptRow;
    year2024_gala_behavior_db: Year2024GalaBehaviorRow;
    year2024_gala_performers_db: Year2024GalaPerformersRow;
    year2024_gala_hudong_option_db: Year2024GalaHudongOptionRow;
  }
}
