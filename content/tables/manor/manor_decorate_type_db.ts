import { ORNAMENTS } from '#content/goods/district';
import { rows } from '@/cfg';

// The same kinds as in the new district, because its ornaments can stand on this land, too.
export default rows('manor_decorate_type_db', 'common', [
  { id: ORNAMENTS.plant, name: '花草' },
  { id: ORNAMENTS.rest, name: '歇脚' },
  { id: ORNAMENTS.light, name: '灯火' },
  { id: ORNAMENTS.fun, name: '开心' },
]);
