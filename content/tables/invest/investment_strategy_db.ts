/*
 * Hands the imported `strategies` list to `rows` for `investment_strategy_db`, under 'later'.
 */
import { strategies } from '#content/goods/trades';
import { rows } from '@/cfg';

export default rows('investment_strategy_db', 'later', strategies);
