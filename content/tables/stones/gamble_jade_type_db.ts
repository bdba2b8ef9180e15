/*
 * Passes the shared jade types unchanged to their table, under `common`.
 */
import { jadeTypes } from '#content/goods/stones';
import { rows } from '@/cfg';

export default rows('gamble_jade_type_db', 'common', jadeTypes);
