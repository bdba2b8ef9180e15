/*
 * Generates nine picture pieces, ids 1 to 9, each with the icon that bears its number.
 */
import { rows } from '@/cfg';

export default rows(
  'qixi_jigsaw_db',
  'common',
  Array.from({ length: 9 }, (_, i) => ({ id: i + 1, icon: `game/qixi/piece${i + 1}` })),
);
