/*
 * Publishes the drivers' conversations from the goods folder as a table.
 */
import { conversations } from '#content/goods/drivers';
import { rows } from '@/cfg';

export default rows('security_conversion_db', 'common', conversations);
