/*
 * Supplies the heroines' tastes, each linking a character to a dish.
 */
import { tastes } from '#content/goods/love/dinner';
import { rows } from '@/cfg';

export default rows('love_menu_favority_db', 'common', tastes);
