/*
 * Passes the base rows of the home series to base_task_db.
 */
import { home } from '#content/goods/series/home';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', home.base);
