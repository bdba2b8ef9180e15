/*
 * Registers the notes about opportunities, taken unchanged from the chronicle module.
 */
import { chanceNotes } from '#content/goods/chronicle';
import { rows } from '@/cfg';

export default rows('times_news_notes_opportunity_db', 'screens', chanceNotes);
