/*
 * Hands the rivers from goods/river unchanged to their table.
 */
import { rivers } from '#content/goods/river';
import { rows } from '@/cfg';

export default rows('salvage_river_db', 'common', rivers);
