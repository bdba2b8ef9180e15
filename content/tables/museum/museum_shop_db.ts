/*
 * Registers the ready-made `museumShop` as common rows of `museum_shop_db`.
 */
import { museumShop } from '#content/goods/museumShop';
import { rows } from '@/cfg';

export default rows('museum_shop_db', 'common', museumShop);
