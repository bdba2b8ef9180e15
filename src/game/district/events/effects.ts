import { cfg } from '@/cfg';
import { HOUR } from '@/zvframework/tools/time';
import { type BuildMapEnvironRow, MAP_EVENT_EFFECT_TYPE } from '../rows';
import { MAP_EVENT_OPERATE, type MapEventInfo } from './record';

/** Game seconds that the effect of an event lasts. */
const EFFECT_SECONDS = 24 * HOUR;
/** Game seconds that the effect of a missed event lasts. */
export const FORGOTTEN = 72 * HOUR;

/** The effect of an event on the district, whether it was answered or missed. */
export interface Effect {
  type: number;
  /** Kind of shops that are affected; 0 for all. */
  buildType: number;
  value: number;
  /** Game seconds at which the effect began. */
  since: number;
}

export const rowOf = ({ eventId }: MapEventInfo): BuildMapEnvironRow => cfg.get_build_map_environ_db(eventId)!;
export const timeOutOf = (info: MapEventInfo): number => info.startTime + HOUR * rowOf(info).duration;

/** Whether an effect is still on. Only changes of guests and income last; things and money are given at once. */
export const isEffectWork = (type: number, seconds: number): boolean =>
  (type === MAP_EVENT_EFFECT_TYPE.flow || type === MAP_EVENT_EFFECT_TYPE.income) && seconds < EFFECT_SECONDS;

/** Returns the effect of an event, or null while it waits for an answer. */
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

/** Whether the event can be removed from the list. */
export function isEventOver(info: MapEventInfo, now: number): boolean {
  const effect = effectOf(info);
  if (!effect) return false;
  if (info.bOverTime && info.overTimeOperate !== MAP_EVENT_OPERATE.option1)
    return info.overTimeOperate === MAP_EVENT_OPERATE.option2 || now - effect.since >= FORGOTTEN;
  return !isEffectWork(effect.type, now - effect.since);
}

/** Whether an effect applies to shops of the kind `asked`. −1: to any kind at all. */
export const isOneEffectAdd = (asked: number, buildType: number): boolean => asked === -1 || buildType === 0 || buildType === asked;
