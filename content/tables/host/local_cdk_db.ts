/*
 * Holds one code row, whose key text brings a reward pair of item id and number.
 */
import { rows } from '@/cfg';

/** 馒头 */
const BUN = 104001001;

export default rows('local_cdk_db', 'common', [{ id: 1, key: '永兴你好', rewards: [[BUN, 3]] }]);
