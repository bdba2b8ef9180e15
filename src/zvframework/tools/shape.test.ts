/*
 * Tests that saved data is brought into the shape of a new game's defaults. Each case in the table
 * feeds in one kind of damaged or unusual save, and a separate test guards the defaults against
 * changes through a result.
 */
import { expect, it } from 'vitest';
import { inShape, listOf, mapOf } from './shape';

/**
 * Builds new defaults on each call, so that a changed list can't leak into another expectation.
 */
const fresh = () => ({
  day: 1,
  name: '',
  bOpen: false,
  place: null as unknown,
  body: [70, 60],
  cars: mapOf({ level: 0, bSold: false }),
  seen: listOf(0),
});

it.each([
  ['nothing was saved', undefined, fresh()],
  ['a list was saved', [1], fresh()],
  ['numbers came back as texts', { day: '12', seen: ['3'] }, { ...fresh(), day: 12, seen: [3] }],
  [
    'amounts are no numbers',
    { day: Number.NaN, body: [Number.POSITIVE_INFINITY, 5], seen: [null, 4, 'x'] },
    { ...fresh(), body: [70, 5], seen: [4] },
  ],
  ['kinds are mixed up', { day: {}, name: 3, bOpen: 'yes', body: 5, cars: [], seen: {} }, fresh()],
  ['entries are spoilt', { cars: { 1: { level: 4 }, 2: 7, 3: null, 4: [] } }, { ...fresh(), cars: { 1: { level: 4, bSold: false } } }],
  ['a later version knows more', { later: [1], place: { x: 1 } }, { ...fresh(), later: [1], place: { x: 1 } }],
])('when %s, the rest of the save is kept', (_, saved, expected) => {
  expect(inShape(saved, fresh())).toEqual(expected);
});

it('two readings share no data', () => {
  // Both pushes use the same defaults: first the whole save is missing, then just one list has the
  // wrong type. If either result shared its list with the defaults, the last comparison would find
  // an extra 1.
  const defaults = fresh();
  inShape(undefined, defaults).seen.push(1);
  inShape({ seen: 'x' }, defaults).seen.push(1);
  expect(inShape(undefined, defaults)).toEqual(fresh());
});
