/*
 * Tests how `DropTable` draws from handmade rows, and what `mgrDrop2` adds to that. A fake bag
 * answers from the set `held`, so a test decides what the player owns by filling it. Most tests
 * build their own table, while the last one goes through the config tables and `onLoad`.
 */
import { expect, it, vi } from 'vitest';
import { cfg } from '@/cfg';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { type DropInfo, DropTable } from './DropTable';
import { mgrDrop2 } from './mgrDrop2';
import type { DropRow } from './rows';

usePlatform(new NodePlatform({ files: {} }));
const held = new Set<number>();
Object.assign(game, { mgrBag: { getItemAmount: (id: number) => (held.has(id) ? 1 : 0) } });
/**
 * Three draws from two items: a mode that allows repeats shows in the result.
 */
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
/**
 * Sorted because the order of the draws is random.
 */
const ids = (table: DropTable) =>
  table
    .drop('box')
    .map(({ itemId }) => itemId)
    .sort();

it('a pool with mode `L` gives each item once in a life, also after a restart', () => {
  const info: DropInfo = {};
  const save = vi.fn();
  const rows = () => [row('L')];
  const table = new DropTable(rows, info, save);
  expect({ first: ids(table), second: ids(table), canDropMore: table.isCanDrop('box'), saves: save.mock.calls.length }).toEqual({
    first: [11, 12],
    second: [],
    canDropMore: false,
    saves: 2,
  });
  // The copy stands for saved data that was loaded again: what was already given must be found in
  // `info` alone, not in the first table.
  const later = new DropTable(rows, structuredClone(info), save);
  expect(ids(later)).toEqual([]);
});

it.each([
  { what: 'only what is missing', rows: [row('G')], has: [11], gives: [12] },
  { what: 'one thing once, in whatever amounts it may come', rows: [row('G', { dropItem2: [11, 5, 5, 1] })], has: [], gives: [11] },
  { what: 'as often as it comes', rows: [row('N', { dropItem2: [12, 1, 1, 0] })], has: [11], gives: [11, 11, 11] },
  { what: 'nothing without luck', rows: [row('N', { dropProbability: 0 })], has: [], gives: [] },
])('gives $what', ({ rows, has, gives }) => {
  // The set is shared by all cases, so it must not keep items of the case before.
  held.clear();
  for (const id of has) held.add(id);
  expect(
    ids(
      new DropTable(
        () => rows,
        {},
        () => {},
      ),
    ),
  ).toEqual(gives);
});

it('drawn items go into the bag only if the caller wants it', () => {
  const addItemAmount = vi.fn();
  Object.assign(game, { mgrItems: { addItemAmount }, mgrGameTimer: { getData: () => undefined } });
  // The 0 in the entry of item 12 keeps it from being drawn, so the single draw is certain to give
  // two of item 11.
  cfg.setAllDbs({ drop2_db: { 1: row('N', { dropAmount: 1, dropItem1: [11, 2, 2, 1, '', 3], dropItem2: [12, 1, 1, 0] }) } });
  mgrDrop2.onLoad();
  const dropped = [{ itemId: 11, amount: 2, category: 3 }];
  expect([mgrDrop2.drop('box'), addItemAmount.mock.calls]).toEqual([dropped, []]);
  expect([mgrDrop2.drop('box', true), addItemAmount.mock.calls]).toEqual([dropped, [[11, 2, '']]]);
});
