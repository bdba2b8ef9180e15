/*
 * Turns the wholesale list into fresh goods. `breakfast_material_db.ts` reads its own prices from
 * the same list.
 */
import { wholesale } from '#content/goods/breakfast';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', goods('fresh', '早餐摊进货', [...wholesale]));
