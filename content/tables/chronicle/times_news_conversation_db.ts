/*
 * Registers the conversation lines, which point to each other through `nextIds`.
 */
import { chronicleLines } from '#content/goods/chronicle';
import { rows } from '@/cfg';

export default rows('times_news_conversation_db', 'screens', chronicleLines);
