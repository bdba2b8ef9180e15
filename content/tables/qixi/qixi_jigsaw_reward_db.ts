/*
 * Lists three rewards for collected pieces, at 3, 6 and 9. The last threshold equals the number of
 * rows in qixi_jigsaw_db.
 */
import { rows } from '@/cfg';

const [SCARF, CANDLE, FRAME] = [104002201, 104002207, 104002210];

export default rows('qixi_jigsaw_reward_db', 'common', [
  { id: 1, icon: 'icon/candle', needNum: 3, rewards: [[CANDLE, 1]] },
  { id: 2, icon: 'icon/scarf', needNum: 6, rewards: [[SCARF, 1]] },
  {
    id: 3,
    icon: 'icon/two-hearts',
    needNum: 9,
    rewards: [
      [129_041_010, 1],
      [FRAME, 1],
    ],
  },
]);
