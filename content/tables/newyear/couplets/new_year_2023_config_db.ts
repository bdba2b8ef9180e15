import { rows } from '@/cfg';

// Red packets that a player can get in a day: 100 for each of three videos.
export default rows('new_year_2023_config_db', 'common', [{ id: 1, commonAddCount: 300 }]);
