/*
 * Registers the news, each of which can open a conversation.
 */
import { chronicleNews } from '#content/goods/chronicle';
import { rows } from '@/cfg';

export default rows('times_news_db', 'common', chronicleNews);
