/*
 * Hands the imported `favourites` unchanged to `rows` for `love_treat_favority_db`.
 */
import { favourites } from '#content/goods/love/meals';
import { rows } from '@/cfg';

export default rows('love_treat_favority_db', 'common', favourites);
