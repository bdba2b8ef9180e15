/*
 * Registers what mining can yield, as prepared with the ores.
 */
import { outputs } from '#content/goods/ores';
import { rows } from '@/cfg';

export default rows('mining_output_db', 'common', outputs);
