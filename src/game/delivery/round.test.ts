/*
 * Checks planRound on a made-up street, where each place is a number of minutes and the player
 * starts at 0. Every case hands it meals, the distance function and sometimes an order already
 * under way, then compares the stops, the total minutes and the delay with values worked out by
 * hand. Unless a case says otherwise, a meal is already carried, has 60 minutes left and never
 * gets cold, so each case sets only what it is about.
 */
import { expect, it } from 'vitest';
import { type Meal, planRound } from './round';

/** Places along one street, by their distance in minutes. */
const street: Record<string, number> = { '': 0, corner: -0.5, near: 2, beside: 3, middle: 5, far: 9, back: -3, behind: -6 };
/**
 * Places on opposite sides of the player add up: from back (-3) to far (9) it is 12 minutes.
 */
const between = (from: string, to: string) => Math.abs(street[from]! - street[to]!);
const meal = (orderId: number, door: string, more: Partial<Meal> = {}): Meal => ({ orderId, door, cooked: 0, left: 60, ...more });

// Columns: name, meals, order under way, expected stops, minutes, delay, and the orders that
// arrive cold. An order with a pot can appear twice among the stops, first for fetching and then
// for delivery. In the case of the much shorter way, going to the corner first takes 0.5 + 9.5 =
// 10 minutes and adds 8 for the cold meal, so it costs 18; going far first costs 9 + 9.5 = 18.5.
it.each<[string, Meal[], number | undefined, number[], number, number, number[]?]>([
  ['brings what lies on his way first', [meal(1, 'far'), meal(2, 'near')], undefined, [2, 1], 9, 0],
  ['turns back for who would wait too long', [meal(1, 'far'), meal(2, 'back', { left: 4 })], undefined, [2, 1], 15, 0],
  ['fetches on his way what he brings farther on', [meal(1, 'far', { pot: 'near' }), meal(2, 'middle')], undefined, [1, 2, 1], 9, 0],
  ['does not stand before a pot that is not ready', [meal(1, 'near', { pot: 'near', cooked: 8 }), meal(2, 'middle')], undefined, [2, 1, 1], 8, 0],
  [
    'does not leave a pot that is nearly ready, only to come back',
    [meal(1, 'middle', { pot: 'near', cooked: 3.5 }), meal(2, 'beside')],
    undefined,
    [1, 2, 1],
    6.5,
    0,
  ],
  [
    'fetches another meal rather than wait as long for this one',
    [meal(1, 'far', { pot: 'near', cooked: 8 }), meal(2, 'near', { pot: 'middle' })],
    undefined,
    [2, 1, 2, 1],
    15,
    0,
  ],
  [
    'fetches what is ready rather than wait a little for this one',
    [meal(1, 'beside', { pot: 'near', cooked: 4 }), meal(2, 'behind', { pot: 'back' })],
    undefined,
    [2, 2, 1, 1],
    15,
    0,
  ],
  [
    'would rather let a meal cool down than bring one late',
    [meal(1, 'back', { hot: 6 }), meal(2, 'near', { left: 7.5 })],
    undefined,
    [2, 1],
    7,
    0,
    [1],
  ],
  ['goes on to where he is under way', [meal(1, 'far'), meal(2, 'near')], 1, [1, 2], 16, 0],
  ['keeps hot what he carries', [meal(1, 'far', { hot: 10 }), meal(2, 'behind')], undefined, [1, 2], 24, 0],
  [
    'thinks of how long a meal stays hot before he has fetched it',
    [meal(1, 'far', { pot: 'near', staysHot: 8 }), meal(2, 'middle', { pot: 'middle', cooked: 8 })],
    undefined,
    [1, 1, 2, 2],
    13,
    0,
  ],
  [
    'does not let a meal cool down before the pot from which another one comes',
    [meal(1, 'far', { pot: 'near', staysHot: 9 }), meal(2, 'middle', { pot: 'near', cooked: 8 })],
    undefined,
    [1, 1, 2, 2],
    19,
    0,
  ],
  ['lets a meal cool down for a way that is much shorter', [meal(1, 'far', { hot: 9.5 }), meal(2, 'corner')], undefined, [2, 1], 10, 0, [1]],
  ['knows what he cannot make in time', [meal(1, 'far', { left: 6 })], undefined, [1], 9, 3],
])('a rider %s', (_, meals, first, next, minutes, late, cold = []) => {
  // Only the ids of cold orders are compared, not their minutes; object keys are strings, so they
  // become numbers again. lateBy is left to the test below.
  const { coldBy, ...round } = planRound(meals, between, first);
  expect([round, Object.keys(coldBy).map(Number)]).toEqual([expect.objectContaining({ next, minutes, late }), cold]);
});
// Order 2 is brought after 3 minutes, in time. The way back to order 1 ends at minute 15, which is
// 6 more than its 9, and an order in time gets no entry at all.
it('a round tells by how many minutes each order is late', () => {
  expect(planRound([meal(1, 'far', { left: 9 }), meal(2, 'back', { left: 4 })], between).lateBy).toEqual({ 1: 6 });
});
