/*
 * Publishes the firework rows from the goods folder unchanged as a table.
 */
import { fireworkRows } from '#content/goods/fireworks';
import { rows } from '@/cfg';

export default rows('year2024_fireworks_db', 'common', fireworkRows);
