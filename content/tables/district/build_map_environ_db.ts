import { districtEvents } from '#content/goods/districtEvents';
import { rows } from '@/cfg';

export default rows('build_map_environ_db', 'common', districtEvents);
