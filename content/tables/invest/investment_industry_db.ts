/*
 * Hands the imported `industries` list unchanged to `rows` for `investment_industry_db`.
 */
import { industries } from '#content/goods/trades';
import { rows } from '@/cfg';

export default rows('investment_industry_db', 'common', industries);
