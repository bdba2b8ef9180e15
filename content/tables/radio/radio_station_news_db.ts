/*
 * Registers the news rows prepared beside the news texts, without changing them.
 */
import { newsRows } from '#content/goods/news';
import { rows } from '@/cfg';

export default rows('radio_station_news_db', 'common', newsRows);
