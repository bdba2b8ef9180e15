/*
 * Sets up the well-paid shifts: first stage 10000 is stage 1 plus 9999.
 */
import { rows } from '@/cfg';

export default rows('diversion_special_config_db', 'common', [{ id: 1, storyId: 309_002_040, firstStageId: 10_000, restDays: 3 }]);
