/*
 * Turns the photo things of the deeds into item rows.
 */
import { photoThings } from '#content/goods/deeds';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', goods('paper', '我的Tollmark', photoThings));
