import { rows } from '@/cfg';

// Two hours of streaming a day bring a beginner's wage. After that the gifts are used up, and only fans and heat grow.
export default rows('outdoor_live_base_config_db', 'screens', [
  {
    id: 1,
    rewardNeedTaskCount: 3,
    giftEvery: 15,
    giftsADay: 6,
    debutRewards: [
      [104_001_502, 1],
      [104_001_001, 3],
      [104_001_002, 2],
      [104_001_008, 1],
      [104_001_201, 1],
      [104_001_202, 2],
      [128_011_001, 1],
    ],
  },
]);
