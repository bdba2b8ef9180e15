/*
 * Fills the table of parts from the list that items and drops use too.
 */
import { carParts } from '#content/goods/cars';
import { rows } from '@/cfg';

export default rows('car_part_db', 'later', carParts);
