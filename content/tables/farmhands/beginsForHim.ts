/*
 * Fills slot1 with the farmhands' start conditions, including family.
 */
import { farmhandsBegin } from '#content/goods/series/farmhands';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', farmhandsBegin({ family: 38, first: 38, warden: 83, lesson: 88 }));
