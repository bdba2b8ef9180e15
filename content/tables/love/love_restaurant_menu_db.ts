/*
 * Supplies the dishes that restaurants list in `menus`.
 */
import { dishes } from '#content/goods/love/dinner';
import { rows } from '@/cfg';

export default rows('love_restaurant_menu_db', 'common', dishes);
