/*
 * Registers the base task rows that the massage series has already built.
 */
import { massage } from '#content/goods/series/massage';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', massage.base);
