import { rows } from '@/cfg';

// Three videos.
export default rows('new_year_2023_config_db', 'common', [{ id: 1, commonAddCount: 300 }]);
