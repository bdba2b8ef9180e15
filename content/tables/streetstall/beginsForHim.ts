/*
 * Supplies the slot1 triggers, with other numbers than those for slot2.
 */
import { stallBegins } from '#content/goods/series/stall';
import { webShopBegins } from '#content/goods/series/webShop';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [stallBegins(4), webShopBegins(63)]);
