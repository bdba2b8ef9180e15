/*
 * Puts the prepared ore weights into `later`.
 */
import { oreWeights } from '#content/goods/ores';
import { rows } from '@/cfg';

export default rows('ore_weight_db', 'later', oreWeights);
