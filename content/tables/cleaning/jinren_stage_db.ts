/*
 * Registers the stages that jinren_point_db names by `stageId`.
 */
import { stageRows } from '#content/goods/sweeping';
import { rows } from '@/cfg';

export default rows('jinren_stage_db', 'common', stageRows);
