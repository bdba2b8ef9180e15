/*
 * Registers her start of the beggar's series in slot2, with the same 28 as in `wayIn`.
 */
import { almsBegin } from '#content/goods/series/alms';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', almsBegin(28));
