import { ORNAMENTS } from '#content/goods/district';
import { rows } from '@/cfg';

export default rows('build_map_decorate_type_name_db', 'common', [
  { id: ORNAMENTS.plant, name: '花草' },
  { id: ORNAMENTS.rest, name: '歇脚' },
  { id: ORNAMENTS.light, name: '灯火' },
  { id: ORNAMENTS.fun, name: '开心' },
]);
