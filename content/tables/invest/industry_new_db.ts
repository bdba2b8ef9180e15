/*
 * Hands the imported `news` list unchanged to `rows` for `industry_new_db`.
 */
import { news } from '#content/goods/trades';
import { rows } from '@/cfg';

export default rows('industry_new_db', 'common', news);
