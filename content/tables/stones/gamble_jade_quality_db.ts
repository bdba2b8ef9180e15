/*
 * Splits a scale from 0 to 99 into five bands with an icon each. Neighbours share a bound, so
 * moving an edge means changing two rows.
 */
import { rows } from '@/cfg';

export default rows('gamble_jade_quality_db', 'common', [
  { id: 1, area: [0, 0.4], icon: 'game/stones/quality1' },
  { id: 2, area: [0.4, 0.75], icon: 'game/stones/quality2' },
  { id: 3, area: [0.75, 1.1], icon: 'game/stones/quality3' },
  { id: 4, area: [1.1, 1.7], icon: 'game/stones/quality4' },
  { id: 5, area: [1.7, 99], icon: 'game/stones/quality5' },
]);
