/*
 * Registers the family notes under 'screens', separately from the news itself.
 */
import { familyNotes } from '#content/goods/chronicle';
import { rows } from '@/cfg';

export default rows('times_news_notes_family_db', 'screens', familyNotes);
