import { expect, it, vi } from 'vitest';
import { addRows, cfg, changeRows, madeOf, type TableSet, type Tables, tablesOf } from './cfg';
import { toColumns } from './engine/columns';

const text = (rows: object[]) => `food_db ${JSON.stringify(toColumns(rows))}`;
const names = (set: TableSet) => Object.values(set.food_db!).map((row) => Reflect.get(row, 'name'));

it.each(['before', 'after'])('changing rows for one life leaves other lives alone, if the table was first read %s the change', (when) => {
  const common = tablesOf(text([{ id: 1, name: '包子' }]));
  addRows(common, tablesOf(text([{ id: 2, name: '面' }])));
  if (when === 'before') names(common);
  const [first, next]: TableSet[] = [{}, {}];
  for (const life of [first!, next!]) addRows(life, common);
  changeRows(first!, 'food_db', (row) => ({ ...row, name: '糊了' }));
  expect({ first: names(first!), next: names(next!), common: names(common) }).toEqual({
    first: ['糊了', '糊了'],
    next: ['包子', '面'],
    common: ['包子', '面'],
  });
});

it('a table is built once for several games, and code that writes into it gets an error', () => {
  // The loader of the headless game defines the same value and may already have run in this process.
  if (!('madeForAllGames' in globalThis)) Object.defineProperty(globalThis, 'madeForAllGames', { value: new Map(), configurable: true });
  const rows = text([{ id: 1, name: '包子', likes: [[7, 2]] }]);
  const [table, next] = [tablesOf(rows), tablesOf(rows)].map(({ food_db }) => food_db!);
  expect(next).toBe(table);
  const bun = table![1] as { name: string; likes: number[][] };
  for (const write of [() => (bun.name = '糊了'), () => bun.likes[0]!.push(3), () => Object.assign(table!, { 2: bun })])
    expect(write).toThrow(TypeError);
});

it('a value made from a table is made once for a life, and again for a life with other rows', () => {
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
