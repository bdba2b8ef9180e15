/*
 * Supplies the restaurants, which the parents' dinners refer to by id.
 */
import { restaurants } from '#content/goods/love/dinner';
import { rows } from '@/cfg';

export default rows('restaurant_db', 'screens', restaurants);
