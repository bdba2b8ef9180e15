/*
 * Holds the single settings row of this lottery: two score values.
 */
import { rows } from '@/cfg';

export default rows('lottery2_base_config_db', 'common', [{ id: 1, lottery2NeedScore: 40, perAddScore: 8 }]);
