/*
 * Makes the coach's tips the only row of the test settings.
 */
import { testTips } from '#content/goods/driving/coach';
import { rows } from '@/cfg';

export default rows('driving_test_config_db', 'common', [testTips]);
