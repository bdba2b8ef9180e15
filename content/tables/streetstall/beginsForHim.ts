import { stallBegins } from '#content/goods/series/stall';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [stallBegins(4)]);
