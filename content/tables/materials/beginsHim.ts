/*
 * Adds the conditions from `worksGoOn` to 'slot1', starting the call with 52.
 */
import { worksGoOn } from '#content/goods/series/works';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', worksGoOn(52));
