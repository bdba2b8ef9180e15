/*
 * Registers the progress rows, which tie news and places together by id.
 */
import { progressRows } from '#content/goods/chronicle';
import { rows } from '@/cfg';

export default rows('times_progress_db', 'common', progressRows);
