/*
 * Passes the shared antiqueThings on unchanged as rows of item_template_db.
 */
import { antiqueThings } from '#content/goods/antiques';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', antiqueThings);
