/*
 * Makes a table of the sea creatures that are defined with the goods.
 */
import { seaCreatures } from '#content/goods/seaCreatures';
import { rows } from '@/cfg';

export default rows('go_sea_creature_db', 'common', seaCreatures);
