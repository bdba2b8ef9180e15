import { cfg } from '@/cfg';
import { listOf } from '@/zvframework/tools/shape';

export const MAP_EVENT_OPERATE = { none: 0, option1: 1, option2: 2 } as const;
export type MapEventOperate = (typeof MAP_EVENT_OPERATE)[keyof typeof MAP_EVENT_OPERATE];

/** An event in the new district. Times are game seconds. */
export interface MapEventInfo {
  eventId: number;
  startTime: number;
  /** Game seconds at which the player answered; 0 before. */
  handleTime: number;
  operate: MapEventOperate;
  /** Number of the good or bad result, 1 or 2; 0 for none. */
  resultGood: number;
  resultBad: number;
  badOperate: MapEventOperate;
  /** Whether the event was missed: it had no answer in time. */
  bOverTime: boolean;
  /** The player's answer to a missed event: 1 accepts its effect, 2 has cancelled it. */
  overTimeOperate: MapEventOperate;
}

const none = MAP_EVENT_OPERATE.none as MapEventOperate;
export const newEvent = (eventId: number, startTime: number): MapEventInfo => ({
  eventId,
  startTime,
  handleTime: 0,
  operate: none,
  resultGood: 0,
  resultBad: 0,
  badOperate: none,
  bOverTime: false,
  overTimeOperate: none,
});

export const newRecord = () => ({
  eventInfos: listOf(newEvent(0, 0)),
  lastRefreshTime: 0,
  redPointCount: 0,
  fightNpcIds: listOf(0),
  fightNpcArrivedIds: listOf(0),
});
export type EventRecord = ReturnType<typeof newRecord>;

/** Returns the record without events that no longer exist or whose answer has no result. */
export function mended(record: EventRecord): EventRecord {
  const isSound = ({ eventId, operate, resultGood, resultBad }: MapEventInfo): boolean =>
    cfg.get_build_map_environ_db(eventId) !== undefined &&
    [resultGood, resultBad].every((result) => [0, 1, 2].includes(result)) &&
    operate > 0 === resultGood + resultBad > 0;
  const known = record.fightNpcIds.filter((id, i, all) => cfg.get_pedestrain_new_map_db(id) && all.indexOf(id) === i);
  const fightNpcIds = known.length === 2 ? known : [];
  return {
    ...record,
    eventInfos: record.eventInfos.filter(isSound),
    redPointCount: Math.max(0, Math.floor(record.redPointCount)),
    fightNpcIds,
    fightNpcArrivedIds: fightNpcIds.filter((id) => record.fightNpcArrivedIds.includes(id)),
  };
}
