import { rows } from '@/cfg';

// A full lantern of the first level holds 140 元, 24 福结, 60 wood and 4 extra gifts; one of the last level 480, 64, 120 and 8.
export default rows('year2024_dragon_light_level_db', 'common', [
  {
    id: 1,
    cost: 10,
    dragonLightMoneyOffline: [24, 7],
    dragonLightFuJieOffline: [20, 1],
    dragonLightCloudOffline: [8, 1],
    dragonLightGiftOfflineInterval: 120,
    maxAccumulateHour: 8,
  },
  {
    id: 2,
    cost: 30,
    dragonLightMoneyOffline: [24, 8],
    dragonLightFuJieOffline: [20, 1],
    dragonLightCloudOffline: [8, 1],
    dragonLightGiftOfflineInterval: 120,
    maxAccumulateHour: 10,
  },
  {
    id: 3,
    cost: 80,
    dragonLightMoneyOffline: [20, 8],
    dragonLightFuJieOffline: [18, 1],
    dragonLightCloudOffline: [8, 1],
    dragonLightGiftOfflineInterval: 120,
    maxAccumulateHour: 12,
  },
  {
    id: 4,
    cost: 200,
    dragonLightMoneyOffline: [20, 10],
    dragonLightFuJieOffline: [15, 1],
    dragonLightCloudOffline: [8, 1],
    dragonLightGiftOfflineInterval: 120,
    maxAccumulateHour: 16,
  },
]);
