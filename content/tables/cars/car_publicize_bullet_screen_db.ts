/*
 * Fills the table of shouted comments from the car event.
 */
import { bullets } from '#content/goods/carEvent';
import { rows } from '@/cfg';

export default rows('car_publicize_bullet_screen_db', 'later', bullets);
