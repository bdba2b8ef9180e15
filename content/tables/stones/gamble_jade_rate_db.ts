/*
 * Splits a scale from -9 to 999 into six bands with an icon each, the lowest two wholly below
 * zero. Neighbours share a bound, so an edge is changed in two rows.
 */
import { rows } from '@/cfg';

export default rows('gamble_jade_rate_db', 'common', [
  { id: 1, area: [-9, -0.7], icon: 'game/stones/rate1' },
  { id: 2, area: [-0.7, -0.05], icon: 'game/stones/rate2' },
  { id: 3, area: [-0.05, 0.15], icon: 'game/stones/rate3' },
  { id: 4, area: [0.15, 1], icon: 'game/stones/rate4' },
  { id: 5, area: [1, 4], icon: 'game/stones/rate5' },
  { id: 6, area: [4, 999], icon: 'game/stones/rate6' },
]);
