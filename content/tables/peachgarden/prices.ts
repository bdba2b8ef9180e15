/*
 * Registers the prepared prices by purity as they are.
 */
import { purityPrices } from '#content/goods/ores';
import { rows } from '@/cfg';

export default rows('peach_garden_purity_price_db', 'common', purityPrices);
