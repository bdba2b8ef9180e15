/*
 * Sets three results of purifying: from row 1 to row 3 the weight change grows while the gain in
 * pureness shrinks.
 */
import { rows } from '@/cfg';

export default rows('peach_garden_purify_result_db', 'common', [
  { id: 1, weightChange: [0, 2], purenessChange: [12, 18] },
  { id: 2, weightChange: [4, 9], purenessChange: [6, 11] },
  { id: 3, weightChange: [20, 32], purenessChange: [2, 6] },
]);
