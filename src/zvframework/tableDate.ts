import { getTimeByParam } from './tools/texts';

/** Year, month from 1, day, hour, as tables write dates. */
export type TableDate = readonly [year: number, month: number, day: number, hour?: number];

export const dateTime = (date: TableDate): number => getTimeByParam(...date);
