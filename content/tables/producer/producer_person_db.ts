/*
 * Publishes the shared list of colleagues as the table of people.
 */
import { colleagues } from '#content/goods/producer';
import { rows } from '@/cfg';

export default rows('producer_person_db', 'later', colleagues);
