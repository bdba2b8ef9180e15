/*
 * Registers the experiment rewards defined in ranchTable, without changing them.
 */
import { experimentRewards } from '#content/goods/ranchTable';
import { rows } from '@/cfg';

export default rows('ranch_experiment_reward_db', 'common', experimentRewards);
