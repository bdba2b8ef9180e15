/*
 * Holds the one row of settings for the train.
 */
import { rows } from '@/cfg';

export default rows('traveler_config_db', 'common', [{ id: 1, trainSpeed: 100, addSpeedRatior: 2, msgRefreshSpacing: 12 }]);
