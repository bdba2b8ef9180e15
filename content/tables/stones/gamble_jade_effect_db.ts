/*
 * Passes the shared jade effects unchanged to their table, under `common`.
 */
import { jadeEffects } from '#content/goods/stones';
import { rows } from '@/cfg';

export default rows('gamble_jade_effect_db', 'common', jadeEffects);
