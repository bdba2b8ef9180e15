/*
 * Supplies the one settings row for investments, with two story ids taken from `alms.story`.
 */
import { ADVICE, PURSE_SHUT } from '#content/tables/invest/alms.story';
import { rows } from '@/cfg';

export default rows('investment_base_config_db', 'common', [
  { id: 1, setUpPrincipal: 5000, dailyRent: 30, unlockedStoryId: ADVICE, cancelGiveStoryId: PURSE_SHUT, investRange: [500, 5000] },
]);
