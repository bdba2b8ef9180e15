import { expect, it } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import type { DiDiCustomerRow } from '../rows';
import { drawReview } from './review';

usePlatform(new NodePlatform({ files: {} }));
const sour = { goodWeight: 28, nothingWeight: 47, badWeight: 25 } as DiDiCustomerRow;

it.each([
  { ride: 'a smooth one', bUrgent: false, urgentRestTime: 0, jolts: [], may: ['好评', '未'], says: /急刹|稳/ },
  { ride: 'in time, however wild', bUrgent: true, urgentRestTime: 0.1, jolts: ['bend', 'brake'], may: ['好评', '未'], says: /赶上|准/ },
  { ride: 'late, however smooth', bUrgent: true, urgentRestTime: 0, jolts: [], may: ['好评', '差评', '未'], says: /迟到|赶时间|晚/ },
  { ride: 'a wild one', bUrgent: false, urgentRestTime: 0, jolts: ['brake', 'bend'], may: ['好评', '差评', '未'], says: /拐|颠/ },
] as const)('even a sour passenger judges only what has happened on the ride: $ride', ({ may, says, bUrgent, urgentRestTime, jolts }) => {
  const reviews = Array.from({ length: 300 }, () => drawReview(sour, { bUrgent, urgentRestTime, jolts: [...jolts] }).says);
  const kinds = ['好评', '差评', '未'].filter((kind) => reviews.some((review) => review.match(/^顾客(给了你一个)?(好评|差评|未)/)?.[2] === kind));
  expect(kinds.sort()).toEqual([...may].sort());
  expect(reviews.filter((review) => review.includes('“') && !says.test(review))).toEqual([]);
});
