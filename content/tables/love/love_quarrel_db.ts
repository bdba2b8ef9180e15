/*
 * Supplies the quarrels, the top of a chain through questions to options.
 */
import { quarrels } from '#content/goods/love/quarrels';
import { rows } from '@/cfg';

export default rows('love_quarrel_db', 'common', quarrels);
