import { cfg } from '@/cfg';
import { HOUR } from '@/zvframework/tools/time';
import { type BuildMapEnvironRow, MAP_EVENT_EFFECT_TYPE } from '../rows';
import { MAP_EVENT_OPERATE, type MapEventInfo } from './record';

/** How long a street remembers. */
const LASTS = 24 * HOUR;
/** How long the street holds it against the owner that he never came. */
export const FORGOTTEN = 72 * HOUR;

/** What an event does to the street, however it ended. */
export interface Effect {
  type: number;
  /** Theme of the shops that feel it, 0 for all. */
  buildType: number;
  /** Percent. */
  value: number;
  /** Game seconds in which it began. */
  since: number;
}

export const rowOf = ({ eventId }: MapEventInfo): BuildMapEnvironRow => cfg.get_build_map_environ_db(eventId)!;
export const timeOutOf = (info: MapEventInfo): number => info.startTime + HOUR * rowOf(info).duration;

/** What somebody gets in his hand is his at once; guests and money change for a day. */
export const isEffectWork = (type: number, seconds: number): boolean =>
  (type === MAP_EVENT_EFFECT_TYPE.flow || type === MAP_EVENT_EFFECT_TYPE.income) && seconds < LASTS;

/** Null as long as nothing has come of it. */
export function effectOf(info: MapEventInfo): Effect | null {
  const row = rowOf(info);
  const { resultGood, resultBad, handleTime: since } = info;
  if (resultGood === 1 || resultGood === 2)
    return {
      type: row[`goodRewardType${resultGood}`],
      buildType: row[`goodEffectBuildType${resultGood}`],
      value: row[`goodParma${resultGood}`],
      since,
    };
  if (resultBad === 1 || resultBad === 2)
    return {
      type: row[`badPunishType${resultBad}`],
      buildType: row[`badEffectBuildType${resultBad}`],
      value: row[`badParma${resultBad}`],
      since,
    };
  if (!info.bOverTime) return null;
  return { type: row.bypassType, buildType: row.bypassBuildType, value: row.bypassParma, since: timeOutOf(info) };
}

/** Whether it can be forgotten. */
export function isEventOver(info: MapEventInfo, now: number): boolean {
  const effect = effectOf(info);
  if (!effect) return false;
  if (info.bOverTime && info.overTimeOperate !== MAP_EVENT_OPERATE.option1)
    return info.overTimeOperate === MAP_EVENT_OPERATE.option2 || now - effect.since >= FORGOTTEN;
  return !isEffectWork(effect.type, now - effect.since);
}

/** Whether it reaches shops of that theme; −1 asks for what reaches any. */
export const isOneEffectAdd = (asked: number, buildType: number): boolean => asked === -1 || buildType === 0 || buildType === asked;
