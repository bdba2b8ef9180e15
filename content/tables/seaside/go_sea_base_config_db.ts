import { SEA } from '#content/goods/seaCreatures';
import { rows } from '@/cfg';

// An outing takes two hours and has one big wave. It comes early enough that the player can lose something, and has time to win it back.
export default rows('go_sea_base_config_db', 'common', [
  {
    id: 1,
    outingTime: 7200,
    smallLangIntervals: [12, 20],
    smallLangRange: [0.25, 0.7],
    bigLangIntervals: [60, 80],
    bigLangWarning: 10,
    bigLangCreature1Weights: [
      [SEA.crab, 96],
      [SEA.goldCrab, 4],
    ],
    bigLangCreature2Weights: [
      [SEA.razorClam, 88],
      [SEA.scallop, 12],
    ],
    abnormalTime: 5,
    greatRewardId: 10003391,
  },
]);
