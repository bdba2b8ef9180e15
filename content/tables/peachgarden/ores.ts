/*
 * Registers the prepared rows of ores as they are.
 */
import { oreRows } from '#content/goods/ores';
import { rows } from '@/cfg';

export default rows('peach_garden_ore_db', 'common', oreRows);
