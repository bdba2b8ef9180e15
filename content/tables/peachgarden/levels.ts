/*
 * Registers the prepared mining levels as they are.
 */
import { miningLevels } from '#content/goods/ores';
import { rows } from '@/cfg';

export default rows('peach_garden_mining_level_db', 'common', miningLevels);
