/*
 * Publishes the levels of props with `propType` 1, five for each.
 */
import { effectLevels } from '#content/goods/robotProps';
import { rows } from '@/cfg';

export default rows('happy_fight_effect_prop_level_db', 'common', effectLevels);
