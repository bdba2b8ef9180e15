/*
 * Registers the feeding experiments defined together with their effects and rewards in ranchTable.
 */
import { experiments } from '#content/goods/ranchTable';
import { rows } from '@/cfg';

export default rows('ranch_experiment_db', 'common', experiments);
