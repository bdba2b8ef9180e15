/*
 * Holds the settings of the night barbecue in a single row. Hours count on past midnight, so
 * `closeTime` 25 is one in the morning.
 */
import { rows } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';

export default rows('night_BBQ_base_config_db', 'common', [
  {
    id: 1,
    fromDay: 10,
    openTimes: [18, 21],
    closeTime: 25,
    generateCustomerInterval: [5, 9],
    bigStomachKingNeedCount: 12,
    redTempDuration: 8,
    redTempEggInterval: 2,
    redTempEggRatio: 0.5,
    adEventId: AD_EVENT_DB_ID.kvideo_bbq_auto,
    autoTime: 60,
  },
]);
