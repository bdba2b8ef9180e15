/*
 * Fills the table of vote shares from the car event.
 */
import { votes } from '#content/goods/carEvent';
import { rows } from '@/cfg';

export default rows('car_vote_prgress_db', 'common', votes);
