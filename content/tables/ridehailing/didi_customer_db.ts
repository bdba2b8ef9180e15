/*
 * Publishes the customers; story_db takes their stories from the same module.
 */
import { passengerRows } from '#content/goods/ridehailing/passengers';
import { rows } from '@/cfg';

export default rows('didi_customer_db', 'screens', passengerRows);
