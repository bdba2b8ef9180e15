import { expect, it, vi } from 'vitest';
import { addRows, cfg, copyTables, madeOf, type TableSet, type Tables, tablesOf } from './cfg';
import { toColumns } from './engine/columns';

const text = (rows: object[]) => `food_db ${JSON.stringify(toColumns(rows))}`;
const names = (set: TableSet) => Object.values(set.food_db!).map((row) => Reflect.get(row, 'name'));

it.each(['before', 'after'])('a life that changes its rows leaves those of the next alone, also when they were looked at %s', (when) => {
  const common = tablesOf(text([{ id: 1, name: '包子' }]));
  addRows(common, tablesOf(text([{ id: 2, name: '面' }])));
  if (when === 'before') names(common);
  const [first, next] = [copyTables(common), copyTables(common)];
  for (const row of Object.values(first.food_db!)) Reflect.set(row, 'name', '糊了');
  expect([names(first), names(next), names(common)]).toEqual([
    ['糊了', '糊了'],
    ['包子', '面'],
    ['包子', '面'],
  ]);
});

it('what is made of a table is made once for a life, and anew for one with other rows', () => {
  const count = vi.fn((rows: readonly object[]) => rows.length);
  const dishes = madeOf('food_db' as keyof Tables, count);
  const menus = [[{ id: 1 }], [{ id: 1 }, { id: 2 }]].map((rows) => tablesOf(text(rows)));
  const counted = menus.map((menu) => {
    cfg.setAllDbs(menu);
    return [dishes(), dishes()];
  });
  expect([counted, count.mock.calls.length]).toEqual([
    [
      [1, 1],
      [2, 2],
    ],
    2,
  ]);
});
