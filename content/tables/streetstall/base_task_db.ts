/*
 * Joins the base rows of both stall series and of the single web shop series.
 */
import { stallForHer, stallForHim } from '#content/goods/series/stall';
import { webShop } from '#content/goods/series/webShop';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...stallForHim.base, ...stallForHer.base, ...webShop.base]);
