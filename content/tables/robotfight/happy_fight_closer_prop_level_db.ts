/*
 * Publishes the levels of props with `propType` 3, five for each.
 */
import { closerLevels } from '#content/goods/robotProps';
import { rows } from '@/cfg';

export default rows('happy_fight_closer_prop_level_db', 'common', closerLevels);
