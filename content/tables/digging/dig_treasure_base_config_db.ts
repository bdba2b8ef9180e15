import { rows } from '@/cfg';

// A new detector lasts for twenty pulses.
export default rows('dig_treasure_base_config_db', 'common', [
  { id: 1, treasureNumRange: [2, 4], detectionRadius: 900, exposeRadius: 260, costDurability: 5 },
]);
