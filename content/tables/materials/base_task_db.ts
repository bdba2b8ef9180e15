/*
 * Registers the base task rows that the works series has already built.
 */
import { works } from '#content/goods/series/works';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', works.base);
