/*
 * Makes item rows of the shared furniture list, all with one `access`.
 */
import { furnitureThings } from '#content/goods/furniture';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', goods('furniture', '住得下家具', furnitureThings));
