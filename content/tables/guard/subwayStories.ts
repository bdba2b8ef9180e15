/*
 * Adds the passengers' stories from the goods folder to the story table.
 */
import { passengerStories } from '#content/goods/passengerRows';
import { rows } from '@/cfg';

export default rows('story_db', 'later', passengerStories);
