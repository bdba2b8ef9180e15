/*
 * Makes a table of the fish that are defined with the goods.
 */
import { catches } from '#content/goods/fish';
import { rows } from '@/cfg';

export default rows('fish_db', 'later', catches);
