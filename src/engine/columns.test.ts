/*
 * Sends rows through columns and JSON text and back, since stored columns must survive both.
 */
import { expect, it } from 'vitest';
import { fromColumns, toColumns } from './columns';

it.each<{ what: string; rows: object[] }>([
  { what: 'whole numbers, some missing', rows: [{ id: 7, price: 3 }, { id: 9 }, { id: 8, price: -2 }] },
  { what: 'whole numbers among others', rows: [{ rate: 1 }, { rate: 0.5 }, { rate: 3 }] },
  { what: 'numbers and texts in one column', rows: [{ next: 3 }, { next: '4' }, { next: 0 }] },
  {
    what: 'lists and rows in rows',
    rows: [
      { id: 'a', open: [8, 17], with: { null: null } },
      { id: 'b', open: [], hidden: false },
    ],
  },
  { what: 'no rows', rows: [] },
])('$what come back unchanged from columns', ({ rows }) => {
  // The ids 7, 9, 8 travel as the steps 7, 2, -1; the prices 3, missing, -2 as 3, null, -5,
  // because a gap leaves the running sum alone.
  expect(fromColumns(JSON.parse(JSON.stringify(toColumns(rows))))).toEqual(rows);
});

it('a row with null is refused, because null would come back as a missing value', () => {
  expect(() => toColumns([{ id: 1, price: null }])).toThrow('price');
});
