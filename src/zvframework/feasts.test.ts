import { beforeEach, expect, it } from 'vitest';
import { type FeastName, feasts } from '#content/town/feasts';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { dateShift, feastDay, feastMoment, feastWindow, isFeast, moveDate } from './feasts';

const machine = new NodePlatform({ files: {} });
usePlatform(machine);
beforeEach(() => Object.assign(dateShift, { days: 0, hours: 0, server: 0 }));
const at = (...date: [number, number, number, number?]) => machine.setDate(new Date(date[0], date[1] - 1, date[2], date[3] ?? 0).getTime());
const text = (time: number) => new Date(time).toLocaleDateString('sv');

it.each([
  ['newYear', [2026, 12, 24], false, '2027-01-20', '2027-03-01'],
  ['newYear', [2027, 1, 20], true, '2027-01-20', '2027-03-01'],
  // The festival is over. The next one is a year later, on another day of the moon's calendar.
  ['newYear', [2027, 3, 1], false, '2028-01-09', '2028-02-18'],
  ['dragonBoat', [2029, 6, 27, 23], true, '2029-06-05', '2029-06-28'],
  // As long as rewards can be fetched, it is this year's festival.
  ['anniversary', [2027, 8, 5], false, '2027-07-01', '2027-08-01'],
  ['anniversary', [2027, 8, 8], false, '2028-07-01', '2028-08-01'],
  ['qixi', [2036, 9, 11], true, '2036-08-21', '2036-09-12'],
  // Later years are not in the calendar.
  ['qixi', [2040, 8, 20], false, '2036-08-21', '2036-09-12'],
] as const)('%s on %j: open %s, from %s to %s', (name, date, open, start, end) => {
  at(...(date as unknown as [number, number, number]));
  expect([isFeast(name), ...feastWindow(name).map(text)]).toEqual([open, start, end]);
});

it('knows the day of each festival for ten years', () => {
  for (const name of Object.keys(feasts) as FeastName[]) expect(new Set<unknown>(feasts[name].days).size, name).toBe(10);
});

it('uses the date of the time server, and the shift that a tester has set', () => {
  at(2026, 12, 24, 12);
  const today = feastDay();
  dateShift.server = 86_400_000;
  expect(feastDay()).toBe(today + 1);
  moveDate(feastMoment('newYear', -1, 20));
  expect(text(feastMoment('newYear', 0))).toBe('2027-02-06');
  machine.pass(3_600_000 * 4);
  expect([isFeast('newYear'), feastDay() - today]).toEqual([true, 44]);
});
