/*
 * Registers the base rows that the station series has built.
 */
import { station } from '#content/goods/series/station';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', station.base);
