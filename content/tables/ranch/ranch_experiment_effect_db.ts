/*
 * Registers the effects to which the experiments refer by id.
 */
import { experimentEffects } from '#content/goods/ranchTable';
import { rows } from '@/cfg';

export default rows('ranch_experiment_effect_db', 'common', experimentEffects);
