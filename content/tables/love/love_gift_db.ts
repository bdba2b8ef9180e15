/*
 * Hands the imported `gifts` unchanged to `rows` for `love_gift_db`.
 */
import { gifts } from '#content/goods/love/gifts';
import { rows } from '@/cfg';

export default rows('love_gift_db', 'common', gifts);
