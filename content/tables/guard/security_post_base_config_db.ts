import { rows } from '@/cfg';

// A shift of two hours brings about 80 元 to a player who looks closely.
export default rows('security_post_base_config_db', 'screens', [
  {
    id: 1,
    limitSpecialNpcNum: 4,
    dogInterval: 25,
    leadDogRatio: 0.5,
    captureRightAmount: 12,
    captureWrongAmount: 10,
    notCapturedFine: 4,
    leadDogReward: 8,
    stopShitReward: 6,
    shitFine: 4,
    shitDuration: 20,
  },
]);
