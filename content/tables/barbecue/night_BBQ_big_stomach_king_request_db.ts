import { SKEWER } from '#content/goods/barbecue';
import { rows } from '@/cfg';

/** Whatever there is, and rather more than one of it. */
export default rows(
  'night_BBQ_big_stomach_king_request_db',
  'common',
  Object.values(SKEWER).map((foodId) => ({ id: foodId, foodId, amount: [1, 3], price: 5 })),
);
