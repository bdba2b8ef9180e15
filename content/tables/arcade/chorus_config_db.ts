/*
 * Holds the single settings row for the chorus, filed under 'screens'.
 */
import { rows } from '@/cfg';

export default rows('chorus_config_db', 'screens', [
  { id: 1, type1Score: 10, type2Score: 15, scoreCharge: 30, firstLength: 5, mostLength: 9, winShare: 0.8, waitTime: 4, noteTime: 2 },
]);
