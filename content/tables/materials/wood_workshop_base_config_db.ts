/*
 * Sets the wood prices and amounts that the story's tips quote to players.
 */
import { rows } from '@/cfg';

export default rows('wood_workshop_base_config_db', 'common', [
  { id: 1, dailyWoodNum: [8, 12], dailyWoodPrice: [300, 600], dailyCheckTime: 3, cuttingPrice: 6, forTown: 0.2, endHour: 20 },
]);
