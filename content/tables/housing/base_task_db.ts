/*
 * Registers the base rows of the house series; its plot rows go to a table of their own.
 */
import { house } from '#content/goods/series/house';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', house.base);
