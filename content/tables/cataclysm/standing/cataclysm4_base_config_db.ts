/*
 * Sets the contest to 15 days in rounds of 5, which makes three rounds.
 */
import { rows } from '@/cfg';

export default rows('cataclysm4_base_config_db', 'slot1', [{ id: 1, contestDays: 15, roundDays: 5, adCoins: 20 }]);
