import { rows } from '@/cfg';

export default rows('cataclysm3_base_config_db', 'slots', [
  {
    id: 1,
    contributeGetNeedMoney: 20_000,
    // A boat trip of two minutes allows some twenty casts: a dozen fish for a patient player.
    roundTime: 120,
    originalFishNumRange: [7, 10],
    originalBoxNumRange: [1, 2],
    generateFishDuration: 6,
    addBoxDuration: 40,
    maxFishAmount: 11,
    maxBoxNum: 3,
    ultrasoundDuration: 10,
    frozenDration: 8,
  },
]);
