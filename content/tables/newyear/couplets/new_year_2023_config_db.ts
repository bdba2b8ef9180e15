import { rows } from '@/cfg';

// 100 red packets for each of three videos.
export default rows('new_year_2023_config_db', 'common', [{ id: 1, commonAddCount: 300 }]);
