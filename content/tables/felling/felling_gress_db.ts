/*
 * Two sets of finds, weighted three to one. The inner weights of each add up to 100.
 */
import { rows } from '@/cfg';

export default rows('felling_gress_db', 'common', [
  {
    id: 1,
    weight: 3,
    dropItems: [
      [2, 30],
      [3, 30],
      [4, 20],
      [5, 20],
    ],
  },
  {
    id: 2,
    weight: 1,
    dropItems: [
      [4, 30],
      [5, 40],
      [6, 30],
    ],
  },
]);
