import { stallBegins } from '#content/goods/series/stall';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [stallBegins(6)]);
