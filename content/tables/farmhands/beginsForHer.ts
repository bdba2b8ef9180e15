/*
 * Fills slot2 with the farmhands' start conditions, without one for family.
 */
import { farmhandsBegin } from '#content/goods/series/farmhands';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', farmhandsBegin({ first: 47, warden: 63, lesson: 81 }));
