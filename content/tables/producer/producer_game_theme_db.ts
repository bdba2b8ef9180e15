/*
 * Publishes the shared list of game themes as a table.
 */
import { themes } from '#content/goods/producer';
import { rows } from '@/cfg';

export default rows('producer_game_theme_db', 'common', themes);
