/*
 * Publishes the levels of props with `propType` 2, five for each.
 */
import { throwLevels } from '#content/goods/robotProps';
import { rows } from '@/cfg';

export default rows('happy_fight_throw_prop_level_db', 'common', throwLevels);
