/*
 * Defines the one long-term job, with hours 7 to 14 and a bond of 300.
 */
import { rows } from '@/cfg';

export default rows('contracter_engineering_long_term_db', 'common', [
  { id: 1, startWorkTime: 7, endWorkTime: 14, bond: 300, estimatedIncome: '每小时40到120元，本钱已经扣了' },
]);
