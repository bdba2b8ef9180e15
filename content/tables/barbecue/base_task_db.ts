/*
 * Puts the base tasks of the barbecue series into their table.
 */
import { barbecue } from '#content/goods/series/barbecue';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', barbecue.base);
