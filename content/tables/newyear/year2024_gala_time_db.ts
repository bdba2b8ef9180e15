import { rows } from '@/cfg';

const EVENINGS = 8;

// The gala has a show every evening at eight, beginning on New Year's Eve.
export default rows(
  'year2024_gala_time_db',
  'common',
  Array.from({ length: EVENINGS }, (_, i) => ({ id: i + 1, galaStartTime: [i - 1, 20] as const, scriptId: i + 1 })),
);
