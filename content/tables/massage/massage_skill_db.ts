/*
 * Defines three massage skills; only the third has ratios and cupping start values.
 */
import { rows } from '@/cfg';

export default rows('massage_skill_db', 'screens', [
  { id: 1, item: 1, consumeTime: 60 },
  { id: 2, item: 1, consumeTime: 75 },
  { id: 3, item: 2, consumeTime: 60, b1Ratio: 3, b2Ratio: 1, cuppingStartValues: [11, 7] },
]);
