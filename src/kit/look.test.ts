import { expect, it } from 'vitest';
import { lookOfList, lookOfRank } from './look';

const bare = { headwear: 0, cloth: 0, emote: 0, hairStyle: 0, hairDye: 0 };

it.each([
  { says: '[[1,7],[2,103],[4,12],[5,3]]', is: { ...bare, headwear: 7, cloth: 103, hairStyle: 12, hairDye: 3 } },
  { says: '[]', is: bare },
  { says: '[null,[2],["2",9],[2,-4]]', is: bare },
  { says: '{"2":103}', is: null },
  { says: '', is: null },
  { says: '[[2,103]', is: null },
])('a look that others wrote as $says dresses somebody or nobody', ({ says, is }) => {
  expect(lookOfList(says)).toEqual(is);
});

it('a look on a rank board may lack its end', () => {
  expect(lookOfRank('7_103_12_3')).toEqual({ headwear: 7, cloth: 103, hairStyle: 12, hairDye: 3, emote: 0 });
  expect(lookOfRank('')).toEqual(bare);
});
