/*
 * Publishes the cars from the drivers' goods unchanged as a table.
 */
import { cars } from '#content/goods/drivers';
import { rows } from '@/cfg';

export default rows('security_car_db', 'screens', cars);
