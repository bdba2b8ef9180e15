/*
 * Maps two animation node ids to prefabs under 2d/anim_node.
 */
import { rows } from '@/cfg';

export default rows('anim_node_db', 'common', [
  { id: '131_shubiao_dianji', prefabFileName: '2d/anim_node/131_shubiao_dianji' },
  { id: 'streak', prefabFileName: '2d/anim_node/streak' },
]);
