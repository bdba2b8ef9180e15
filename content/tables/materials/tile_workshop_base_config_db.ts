/*
 * Tunes the tile workshop. Glaze starts at 50, inside the range of orders, and rises faster (8)
 * than it falls (6).
 */
import { rows } from '@/cfg';

export default rows('tile_workshop_base_config_db', 'screens', [
  {
    id: 1,
    transportSpeed: 60,
    initConcentration: 50,
    generateInterval: 5,
    concentrationIncreaseSpeed: 8,
    concentrationReduceSpeed: 6,
    needNumRange: [4, 8],
    orderConcentrationRange: [30, 80],
    cost: 3,
    endHour: 20,
  },
]);
