/*
 * Passes the shared antiqueFlaws on unchanged as the common rows of antique_flaw_db.
 */
import { antiqueFlaws } from '#content/goods/antiques';
import { rows } from '@/cfg';

export default rows('antique_flaw_db', 'common', antiqueFlaws);
