/*
 * Holds the one row of settings for refitting cars.
 */
import { rows } from '@/cfg';

export default rows('car_modify_config_db', 'common', [{ id: 1, modifyCost: 500, maxModifyCarNum: 5, initSlotRatio: 0.1, addSlotRatio: 0.05 }]);
