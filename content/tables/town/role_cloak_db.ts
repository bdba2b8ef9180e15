/*
 * Derives four animation names from a cloak's look; in front, moving and standing share one.
 */
import { cloaks } from '#content/goods/cloaks';
import { rows } from '@/cfg';

export default rows(
  'role_cloak_db',
  'common',
  cloaks.map(([id, , , look]) => ({
    id,
    ...{ backMoveAnim: `${look}-blown`, frontMoveAnim: `${look}-clasp` },
    ...{ backIdleAnim: `${look}-hanging`, frontIdleAnim: `${look}-clasp` },
  })),
);
