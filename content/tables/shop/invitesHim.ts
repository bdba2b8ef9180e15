import { shopsBegin } from '#content/goods/series/shops';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', shopsBegin.his);
