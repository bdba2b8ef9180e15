/*
 * Publishes the robots' props; their levels lie in three other tables.
 */
import { propRows } from '#content/goods/robotProps';
import { rows } from '@/cfg';

export default rows('happy_fight_prop_db', 'common', propRows);
