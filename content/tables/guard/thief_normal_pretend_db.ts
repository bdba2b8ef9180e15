/*
 * Fills thief_normal_pretend_db with the ordinary disguises, passed on unchanged.
 */
import { normalDisguises } from '#content/goods/thieves';
import { rows } from '@/cfg';

export default rows('thief_normal_pretend_db', 'common', normalDisguises);
