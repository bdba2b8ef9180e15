/*
 * Passes the farm news on to the table its comments refer to.
 */
import { newsRows } from '#content/goods/farmNews';
import { rows } from '@/cfg';

export default rows('farm_news_db', 'common', newsRows);
