import { rows } from '@/cfg';

const works: Record<number, [least: number, most: number]> = {
  // Hours of work
  1: [5, 8],
  2: [5, 8],
  3: [3, 5],
  4: [4, 6],
  5: [4, 6],
  6: [5, 8],
  11: [5, 8],
  13: [5, 8],
  16: [5, 8],
  17: [5, 8],
  // Somebody was served, or beaten, or bought out
  7: [3, 6],
  8: [3, 6],
  12: [3, 6],
  18: [3, 6],
  // Done in a minute
  10: [1, 3],
  14: [0, 1],
  15: [0, 1],
};

export default rows(
  'dragon_boat_work_db',
  'common',
  Object.entries(works).map(([id, [addCount, addCount1]]) => ({ id: Number(id), addCount, addCount1 })),
);
