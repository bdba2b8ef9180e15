/*
 * Supplies the replies that quarrel questions list in `optionIds`.
 */
import { replies } from '#content/goods/love/quarrels';
import { rows } from '@/cfg';

export default rows('love_quarrel_option_db', 'later', replies);
