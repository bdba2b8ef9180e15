/*
 * Registers the conversation lines derived from the news, under 'later' instead of 'common'.
 */
import { newsLines } from '#content/goods/news';
import { rows } from '@/cfg';

export default rows('radio_station_conversation_db', 'later', newsLines);
