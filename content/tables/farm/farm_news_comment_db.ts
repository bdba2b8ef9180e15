/*
 * Passes the comments under the farm news on to their table.
 */
import { commentRows } from '#content/goods/farmNews';
import { rows } from '@/cfg';

export default rows('farm_news_comment_db', 'common', commentRows);
