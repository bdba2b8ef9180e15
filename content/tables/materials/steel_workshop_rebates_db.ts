import { rows } from '@/cfg';

export default rows(
  'steel_workshop_rebates_db',
  'common',
  [2, 3, 4, 5].map((rebates, i) => ({ id: i + 1, rebates })),
);
