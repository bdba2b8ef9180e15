import { cfg } from '@/cfg';
import { listOf } from '@/zvframework/tools/shape';

export const MAP_EVENT_OPERATE = { none: 0, option1: 1, option2: 2 } as const;
export type MapEventOperate = (typeof MAP_EVENT_OPERATE)[keyof typeof MAP_EVENT_OPERATE];

/** Something that happens in the new district. Times are game seconds. */
export interface MapEventInfo {
  /** Row of `build_map_environ_db`. */
  eventId: number;
  startTime: number;
  /** When the player chose; 0 before. */
  handleTime: number;
  operate: MapEventOperate;
  /** Which good or bad end it came to, 1 or 2. */
  resultGood: number;
  resultBad: number;
  badOperate: MapEventOperate;
  /** Nobody came in time. */
  bOverTime: boolean;
  /** What the player said to that: 1 he knows, 2 he has made up for it. */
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

/** Without what no table knows any more, and without answers that lead to no end. */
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
