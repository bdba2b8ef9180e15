/*
 * Supplies one settings row for the radio station, with a detection radius of 7.
 */
import { rows } from '@/cfg';

export default rows('radio_station_base_config_db', 'common', [{ id: 1, detectionRadius: 7 }]);
