/*
 * Keeps the loan, waiting and lottery numbers in one row; the ratios are fractions, so 0.12 means
 * 12 in a hundred.
 */
import { rows } from '@/cfg';

export default rows('house_buy_base_config_db', 'common', [
  {
    id: 1,
    housingLoanDuration: 3,
    buyHouseWaitDayNum1: 1,
    buyHouseWaitDayNum2: 2,
    flowingWater5: 300,
    flowingWater10: 900,
    lotteryQualificationNum: 30,
    eventInitRatio: 0.12,
    eventAddRatio: 0.04,
    bigEventNeedCount: 3,
  },
]);
