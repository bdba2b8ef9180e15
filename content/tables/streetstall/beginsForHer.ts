/*
 * Supplies the slot2 triggers that begin the stall and web shop series.
 */
import { stallBegins } from '#content/goods/series/stall';
import { webShopBegins } from '#content/goods/series/webShop';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [stallBegins(6), webShopBegins(53)]);
