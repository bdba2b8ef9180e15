/*
 * Checks that both readers of a look turn damaged or short text into null or zeros instead of
 * throwing.
 */
import { expect, it } from 'vitest';
import { lookOfList, lookOfRank } from './look';

const bare = { headwearId: 0, clothId: 0, emoteId: 0, hairStyle: 0, hairDyeId: 0 };

it.each([
  { says: '[[1,7],[2,103],[4,12],[5,3]]', is: { ...bare, headwearId: 7, clothId: 103, hairStyle: 12, hairDyeId: 3 } },
  { says: '[]', is: bare },
  { says: '[null,[2],["2",9],[2,-4]]', is: bare },
  { says: '{"2":103}', is: null },
  { says: '', is: null },
  { says: '[[2,103]', is: null },
])('a look that another player has sent as $says is read, or ignored if it is damaged', ({ says, is }) => {
  expect(lookOfList(says)).toEqual(is);
});

it('the last ids of a look on a ranking may be missing', () => {
  expect(lookOfRank('7_103_12_3')).toEqual({ headwearId: 7, clothId: 103, hairStyle: 12, hairDyeId: 3, emoteId: 0 });
  // Splitting an empty text gives one empty part, which counts as 0, and the other four ids take
  // their default of 0.
  expect(lookOfRank('')).toEqual(bare);
});
