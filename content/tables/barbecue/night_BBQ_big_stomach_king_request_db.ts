import { SKEWER } from '#content/goods/barbecue';
import { rows } from '@/cfg';

/** The king, a guest with a huge appetite, may order up to three pieces of any food. */
export default rows(
  'night_BBQ_big_stomach_king_request_db',
  'common',
  Object.values(SKEWER).map((foodId) => ({ id: foodId, foodId, amount: [1, 3], price: 5 })),
);
