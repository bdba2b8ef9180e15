import { rows } from '@/cfg';

// Two hours bring about 90 元 to a player who gives orders in time.
export default rows('security_parking_config_db', 'common', [
  {
    id: 1,
    gameDuration: 150,
    baseReward: 20,
    finishReward: 4,
    failedPunish: 2,
    accidentNotDealPunish: 4,
    accidentDealGoodPunish: 1,
    accidentDealBadPunish: 3,
    complaintPunish: 5,
    fightRaito: 0.5,
    stopFightRaito: 0.6,
    continueFightRatio: 0.5,
    sorryQuarrelRatio: 0.7,
    complaintRaito: 0.4,
  },
]);
