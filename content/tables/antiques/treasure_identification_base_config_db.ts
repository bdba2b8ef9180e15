/*
 * Holds the single settings row for identifying and auctioning treasures.
 */
import { rows } from '@/cfg';

export default rows('treasure_identification_base_config_db', 'screens', [
  { id: 1, auctionNpcNumRange: [5, 7], failDeductionRatio: 0.05, successDeductionRatio: 0.08, fakeFine: 300 },
]);
