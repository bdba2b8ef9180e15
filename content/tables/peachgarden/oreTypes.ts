/*
 * Registers the prepared types of ore as they are.
 */
import { oreTypes } from '#content/goods/ores';
import { rows } from '@/cfg';

export default rows('peach_garden_ore_type_db', 'common', oreTypes);
