/*
 * Fills delivery_db with `orders`, whose rewards have to stay between 10 and 45.
 */
import { orders } from '#content/goods/meals';
import { rows } from '@/cfg';

export default rows('delivery_db', 'common', orders);
