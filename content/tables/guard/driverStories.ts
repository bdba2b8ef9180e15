/*
 * Adds the drivers' stories from the goods folder to the story table.
 */
import { driverStories } from '#content/goods/drivers';
import { rows } from '@/cfg';

export default rows('story_db', 'later', driverStories);
