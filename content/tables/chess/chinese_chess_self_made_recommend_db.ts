import { rows } from '@/cfg';

/** Most recommended boards have many likes; some are new, so that they find players. */
export default rows('chinese_chess_self_made_recommend_db', 'common', [
  { id: 1, rateRange: [0, 25], weight: 45 },
  { id: 2, rateRange: [25, 60], weight: 35 },
  { id: 3, rateRange: [60, 100], weight: 20 },
]);
