import { expect, it } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { newDayCount, realDay, usedToday, useToday } from './DayCount';

it('a count begins anew on each real day, also during play', () => {
  const machine = new NodePlatform({ now: new Date(2024, 4, 6, 23, 30).getTime(), files: {} });
  usePlatform(machine);
  const videos = newDayCount();
  useToday(videos, 1, realDay());
  useToday(videos, 2, realDay());
  expect(usedToday(videos, realDay())).toBe(3);
  machine.pass(3_600_000);
  expect(usedToday(videos, realDay())).toBe(0);
  expect(useToday(videos, 1, realDay())).toBe(1);
  expect(JSON.parse(JSON.stringify(videos))).toEqual(videos);
});
