import { sludge } from '#content/city/plan';
import { rows } from '@/cfg';

export default rows(
  'clean_street_sludge_pos_db',
  'slot1',
  sludge.map(([type], i) => ({ id: i + 1, type, generateInterval: 600 })),
);
