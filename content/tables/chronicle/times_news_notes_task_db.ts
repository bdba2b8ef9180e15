/*
 * Registers the task notes, the third kind beside family and opportunity.
 */
import { taskNotes } from '#content/goods/chronicle';
import { rows } from '@/cfg';

export default rows('times_news_notes_task_db', 'screens', taskNotes);
