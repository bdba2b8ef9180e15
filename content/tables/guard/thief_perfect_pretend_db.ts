/*
 * Fills thief_perfect_pretend_db with the perfect disguises, passed on unchanged.
 */
import { perfectDisguises } from '#content/goods/thieves';
import { rows } from '@/cfg';

export default rows('thief_perfect_pretend_db', 'common', perfectDisguises);
