/*
 * Registers the cat's rewards as common rows of cat_reward_db.
 */
import { catRewards } from '#content/goods/pets';
import { rows } from '@/cfg';

export default rows('cat_reward_db', 'common', catRewards);
