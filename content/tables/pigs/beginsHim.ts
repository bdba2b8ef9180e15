/*
 * Registers in slot1 the conditions that begin the pig series.
 */
import { pigsBegin } from '#content/goods/series/pigs';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', pigsBegin(59));
