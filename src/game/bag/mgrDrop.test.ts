import { expect, it, vi } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { type DropInfo, DropTable } from './DropTable';
import type { DropRow } from './rows';

usePlatform(new NodePlatform({ files: {} }));
const held = new Set<number>();
Object.assign(game, { mgrBag: { getItemAmount: (id: number) => (held.has(id) ? 1 : 0) } });
const row = (noneRepeatMode: DropRow['noneRepeatMode'], more: Partial<DropRow> = {}): DropRow => ({
  id: 1,
  dropId: 'box',
  dropProbability: 100,
  dropAmount: 3,
  noneRepeatMode,
  dropItem1: [11, 1, 1, 1],
  dropItem2: [12, 2, 2, 1],
  ...more,
});
const ids = (table: DropTable) =>
  table
    .drop('box')
    .map(({ itemId }) => itemId)
    .sort();

it('gives each thing of a life-long pool once, also after the next start', () => {
  const info: DropInfo = {};
  const save = vi.fn();
  const table = new DropTable(info, save);
  table.add(row('L'));
  expect([ids(table), ids(table), table.isCanDrop('box'), save.mock.calls.length]).toEqual([[11, 12], [], false, 1]);
  const later = new DropTable(structuredClone(info), save);
  later.add(row('L'));
  expect(ids(later)).toEqual([]);
});

it.each([
  { what: 'only what is missing', rows: [row('G')], has: [11], gives: [12] },
  { what: 'as often as it comes', rows: [row('N', { dropItem2: [12, 1, 1, 0] })], has: [11], gives: [11, 11, 11] },
  { what: 'nothing without luck', rows: [row('N', { dropProbability: 0 })], has: [], gives: [] },
])('gives $what', ({ rows, has, gives }) => {
  held.clear();
  for (const id of has) held.add(id);
  const table = new DropTable({}, () => {});
  for (const one of rows) table.add(one);
  expect(ids(table)).toEqual(gives);
});
