/*
 * Turns `keepsakeThings` into item rows that share one kind and source text.
 */
import { goods } from '#content/goods/goods';
import { keepsakeThings } from '#content/goods/keepsakes';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', goods('keepsake', '街坊', keepsakeThings));
