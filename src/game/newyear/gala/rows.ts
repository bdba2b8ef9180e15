import type { FeastDate } from '../rows';
import type { props } from './boards';

/** An evening of the gala: its date and its script. Each row plays once. */
export interface Year2024GalaTimeRow {
  id: number;
  galaStartTime: FeastDate;
  scriptId: number;
}
export interface Year2024GalaScriptRow {
  id: number;
  /** Title in the programme. */
  title: string;
  /** Scenery on the stage that evening. */
  props?: readonly (keyof typeof props)[];
  /** Groups of behaviours. All of a group begin together. The next group follows when they are done and the longest `duration` has passed. */
  behaviors: readonly (readonly number[])[];
}
/** Reactions of the audience: they clap, laugh, hold their breath, or turn round to the player. */
export type Crowd = 'clap' | 'laugh' | 'wow' | 'turn';
export interface Year2024GalaBehaviorRow {
  id: number;
  /** The performer; 0 for the stage itself. */
  performerId: number;
  cmdName: '幕布收起' | '幕布盖下' | '选项互动' | '连续点击' | '设置位置' | '移动位置' | '播放气泡' | '播放动作' | '选项回复';
  /** Arguments of the command; lists in them are separated by `,`. */
  cmdContent: readonly string[];
  /** Seconds of pause after the behaviour. */
  duration: number;
  crowd?: Crowd;
  /** Words that someone in the audience calls. */
  calls?: string;
}
export interface Year2024GalaPerformersRow {
  id: number;
  performerId: number;
  spineId: string;
  /** Height of the speech bubble above the feet. Only for performers smaller than a person. */
  paoHeight?: number;
  /** The performer who shares a costume with this one. */
  sewnTo?: number;
}
/** An answer of the player, or the performer's reply to it with its rewards. */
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
