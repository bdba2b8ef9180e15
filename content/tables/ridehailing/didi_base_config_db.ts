/*
 * Holds a single row: the fuel price and the urgent rides' numbers.
 */
import { rows } from '@/cfg';

export default rows('didi_base_config_db', 'screens', [
  { id: 1, fuelPrice: 1, urgentRatio: 0.6, urgentTimePerKilometer: 52, urgentSuccessRatio: 0.25, urgentFailRatio: 0.05 },
]);
