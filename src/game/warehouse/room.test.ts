import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import type { vWarehouseMoveDialog } from './views/vWarehouseMoveDialog';

it('walks in front of the racks, and has them brought one at a time', async () => {
  const play = await newGame({ slot: 2, day: 3 });
  await play.open('vWarehouseMoveDialog', {});
  const room = Reflect.get(globalThis, 'vWarehouseMoveDialog') as vWarehouseMoveDialog;
  const x = () => room.nodeRoot.children.find(({ name }) => name === 'role')!.x;
  const before = x();
  await play.key('d', 1);
  expect(x()).toBeGreaterThan(before + 90);
  // The wall holds him up.
  await play.key('d', 8);
  expect(x()).toBeLessThan(480);

  await play.tap('buttonType2');
  expect(play.shows('buttonType3')).toBe(false);
  await play.step(1);
  await play.tap('buttonType3');
  expect(play.shows('nodeActive3')).toBe(false);
});
