/*
 * Supplies the parents' dinners, whose ids must be those of restaurants.
 */
import { familyTables } from '#content/goods/love/parents';
import { rows } from '@/cfg';

export default rows('love_restaurant_with_parent_db', 'screens', familyTables);
