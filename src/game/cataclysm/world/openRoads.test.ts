import { expect, it } from 'vitest';
import type { Point } from '@/engine/geometry';
import { newGame } from '@/headless';
import { pointOn } from '@/world/nav/alongWay';
import { lengthOf } from '@/zvframework/tools/geometry';

/** Map units from the middle of a road to the side of the widest car, and between two checks along its way. */
const [SIDE, STEP] = [45, 15] as const;

it.each([
  ['before the flood', 1],
  ['while the town is built again', 3],
  ['while its fields are', 4],
])('no car is led through a barrier %s', async (_, stage) => {
  const play = await newGame({ slot: 1, day: 103, hour: 9 });
  const { world } = play;
  const { mgrCar, mgrCataclysm, mgrGame } = play.game;
  mgrCataclysm._debugEnterStage(stage);
  await play.closeAll();
  await play.live({ seconds: 3 });
  const barriers = [...world.staticActors.values()].filter(({ name, extraActive }) => /^luzhang/.test(name) && extraActive);
  expect(barriers.length).toBeGreaterThan(0);
  expect(barriers.filter((barrier) => !world.isBlocked(barrier))).toEqual([]);

  const isClosed = (way: readonly Point[]) =>
    Array.from({ length: Math.ceil(lengthOf(way) / STEP) }, (_, i) => pointOn(way, i * STEP)).some(({ at, angle }) => {
      const [dx, dy] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
      return [-SIDE, 0, SIDE].some((aside) => world.isBlocked({ x: at.x - dy * aside, y: at.y + dx * aside }));
    });
  // The lane to the manor is closed by a fence at this time, so cars don't use it.
  const crossings = Object.entries(mgrGame.carCrossPoints[mgrGame.mapId]!).filter(([name]) => !/^home_(start|1a)$/.test(name));
  const targets = Object.keys(play.table('car_auto_drive_target_db')).map(Number);
  const mud = [...world.staticActors.values()].filter(({ name }) => name.startsWith('CleanItemType'));
  const closed = crossings.filter(([, from]) => {
    const called = mgrCar.findEnterPath(from.x, from.y).path.map(({ point }) => point);
    const driven = targets.map((target) => mgrCar.findPath(from.x, from.y, target).path.map(({ point }) => point));
    return [called, ...driven].some(isClosed);
  });
  expect(closed.map(([name]) => name)).toEqual([]);
  const washed = mud.filter((lump) => isClosed(mgrCar.findRoad({ x: 150, y: 280 }, lump)));
  expect(washed.map(({ name, id }) => `${name} ${id}`)).toEqual([]);
});
