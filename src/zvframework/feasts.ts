import { type Feast, type FeastName, feasts, firstYear } from '#content/town/feasts';
import { platform } from '@/engine/platform/platform';

const HOUR = 3_600_000;

/** Shifts of the date: days and hours by which testers have moved it, and milliseconds that the time server is ahead of the device. */
export const dateShift = { days: 0, hours: 0, server: 0 };

/**
 * Returns the real time in ms by the time server, not the device: for festivals, boards and letters. `feastDay()` is for `usedToday`. There are also
 * `isFeast('newYear')`, `feastWindow`, and `feastMoment('newYear', -1, 20)` for New Year's Eve at eight in the evening. The days of ten years are in
 * `content/town/feasts.ts`; the testers' page leads to each festival's first day and back.
 * @piece stories
 */
export const feastTime = (): number => platform.now() + dateShift.server + dateShift.days * 24 * HOUR + dateShift.hours * HOUR;
/** Returns the number of the real day by the time server, for limits on each real day: `usedToday(count, feastDay())`. */
export const feastDay = (): number => {
  const now = new Date(feastTime());
  return Math.floor(Date.UTC(now.getFullYear(), now.getMonth(), now.getDate()) / (24 * HOUR));
};

/** A moment as table rows and notices write it: year, month from 1, day and hour. */
export type CalendarDate = readonly [year: number, month: number, day: number, hour: number];
export function calendarDate(time: number, hour = new Date(time).getHours()): CalendarDate {
  const date = new Date(time);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate(), hour];
}

const lastOf = ({ over, leaves = over }: Feast): number => leaves;
const moment = (feast: Feast, year: number, days: number, hour: number): number => {
  const [month, day] = feast.days[year]!;
  return new Date(firstYear + year, month - 1, day + days, hour).getTime();
};

/** `window`: when a year's festival opens, and when it is over (excluded). `leaves`: until when its rewards can be fetched. */
interface Year {
  window: readonly [start: number, end: number];
  leaves: number;
}
/** The times of each festival, cached because they are needed in every frame. */
const years = new Map<FeastName, readonly Year[]>();
function yearsOf(name: FeastName): readonly Year[] {
  let known = years.get(name);
  if (!known) {
    const feast: Feast = feasts[name];
    const at = (year: number, days: number) => moment(feast, year, days, 0);
    known = feast.days.map((_, year) => ({ window: [at(year, -feast.opens), at(year, feast.over)], leaves: at(year, lastOf(feast)) }));
    years.set(name, known);
  }
  return known;
}
/** Returns the index of the year whose festival is on at the moment `at`, or comes next. */
function yearOf(name: FeastName, at = feastTime()): number {
  const next = yearsOf(name).findIndex(({ leaves }) => at < leaves);
  return next < 0 ? feasts[name].days.length - 1 : next;
}

/** Returns a moment of the current or the next festival: `days` after its main day, at `hour`. */
export const feastMoment = (name: FeastName, days: number, hour = 0): number => moment(feasts[name], yearOf(name), days, hour);

/** Returns when the festival opens, and when it is over (excluded). `at`: the moment for which to look, now if it is missing. */
export const feastWindow = (name: FeastName, at?: number): readonly [start: number, end: number] => yearsOf(name)[yearOf(name, at)]!.window;
export function isFeast(name: FeastName): boolean {
  const [start, end] = feastWindow(name);
  const now = feastTime();
  return now >= start && now < end;
}

/** For testers: moves the date to a moment, for everything that uses `feastTime`. */
export function moveDate(to: number): void {
  const hours = (to - platform.now() - dateShift.server) / HOUR;
  dateShift.days = Math.trunc(hours / 24);
  dateShift.hours = hours - dateShift.days * 24;
}
