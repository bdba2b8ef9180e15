/*
 * Holds one settings row; ore is exposed at a smaller radius than it is detected.
 */
import { rows } from '@/cfg';

export default rows('peach_garden_base_config_db', 'common', [{ id: 1, detectionRadius: 620, exposeRadius: 300 }]);
