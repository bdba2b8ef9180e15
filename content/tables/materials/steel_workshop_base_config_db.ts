/*
 * Sets the steel workshop's daily amounts, its closing hour 20 and its speed.
 */
import { rows } from '@/cfg';

export default rows('steel_workshop_base_config_db', 'screens', [{ id: 1, dailyTotal: [4, 10], endHour: 20, useSpeed: 0.02 }]);
