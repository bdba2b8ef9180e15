import { rows } from '@/cfg';

/** Items that the shop deals in without putting them on a shelf: 雨伞、肥皂、牙刷、卫生纸. */
const underTheCounter = [104003101, 104003105, 104003106, 104003108];

export default rows(
  'supermarket_extra_recycle_db',
  'common',
  underTheCounter.map((id) => ({ id })),
);
