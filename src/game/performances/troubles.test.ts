import { beforeEach, expect, it, vi } from 'vitest';
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { Actor } from '@/world/actors/Actor';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { mgrPerform } from './mgrPerform';
import type { PerformBehaviorRow } from './rows';

const here = { x: 0, y: 0 };
const there = { x: 300, y: 0 };
let way = [here, there];
class Somebody extends Actor {
  override get moveSpeed(): number {
    return this.name === 'lazy' ? 0 : 100;
  }
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const nothing = () => {};
  Object.assign(game, {
    mgrGame: {
      getPathPointData: (name: string) => ({ there })[name],
      nearestFree: nothing,
      setTempSkin: nothing,
      setVehicleNoneTag: nothing,
    },
    mgrPlayerState: { addStateByType: nothing, feed: nothing, lend: nothing, takeBack: nothing },
    mgrGarbage: { clearTemp: nothing },
    mgrTask: { commitData: nothing },
    mgrGameTimer: { getCurDayIndex: () => 1, getData: nothing, setData: nothing },
    mgrRecord: { _requestFlush: nothing },
  });
  vi.spyOn(MapData, 'findPath').mockImplementation(() => way);
  mgrPerform.onLoad();
  for (const name of ['walker', 'lazy']) mgrPerform.registerPerform(new Somebody(name, 0, new Node()));
});

const walk = { npcTag: 'walker', cmdName: '移动位置', cmdContent: ['there'] } as const;
it.each([
  { trouble: 'a row is missing', row: null, lasts: 0 },
  { trouble: 'nobody knows the command', row: { ...walk, cmdName: '飞' }, lasts: 0 },
  { trouble: 'somebody is not in town', row: { ...walk, npcTag: 'nobody' }, lasts: 0 },
  { trouble: 'a place is not on the map', row: { ...walk, cmdContent: ['moon'] }, lasts: 0 },
  { trouble: 'somebody without faces should make one', row: { ...walk, cmdName: '播放表情', cmdContent: ['3'] }, lasts: 0 },
  { trouble: 'no way leads there', row: walk, lasts: 0, walled: true },
  { trouble: 'somebody never gets there', row: { ...walk, npcTag: 'lazy' }, lasts: 15 },
  { trouble: 'nothing is wrong', row: walk, lasts: 3 },
])('a scene ends when $trouble', ({ row, lasts, walled = false }) => {
  way = walled ? [] : [here, there];
  const behavior = row && ({ id: 1, duration: 0, ...row } as unknown as PerformBehaviorRow);
  cfg.setAllDbs({ perform_script_db: { 7: { id: 7, behaviors: [[1], []] } }, perform_behavior_db: behavior ? { 1: behavior } : {} });
  const ends = vi.fn();
  mgrPerform.playScript(7, ends);
  let seconds = 0;
  for (; mgrPerform.isPerforming() && seconds < 60; seconds += 0.1) mgrPerform.updatePerforming(0.1);
  expect(seconds).toBeGreaterThanOrEqual(lasts);
  expect(seconds).toBeLessThan(lasts + 0.5);
  expect(ends).toHaveBeenCalledOnce();
});
