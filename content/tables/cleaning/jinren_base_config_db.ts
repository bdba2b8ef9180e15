/*
 * Holds one row with the settings for power, time and rewards, plus the streets.
 */
import { streets } from '#content/goods/sweeping';
import { rows } from '@/cfg';

export default rows('jinren_base_config_db', 'common', [
  { id: 1, startPower: 100, gridPower: 5, supplyPower: 25, gridTime: 50, countRewardCount: 20, streets },
]);
