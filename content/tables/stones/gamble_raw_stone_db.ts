/*
 * Passes the shared raw stones to their table, under `later` instead of `common`.
 */
import { rawStones } from '#content/goods/stones';
import { rows } from '@/cfg';

export default rows('gamble_raw_stone_db', 'later', rawStones);
