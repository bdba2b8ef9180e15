/*
 * Names the animations of the storm cloak for front and back, moving and idle.
 */
import { GIFT } from '#content/goods/standing';
import { rows } from '@/cfg';

/**
 * Prefix of the animation names. The front uses the clasp in both states.
 */
const look = 'storm';

export default rows('role_cloak_db', 'common', [
  { id: GIFT.cloak, backMoveAnim: `${look}-blown`, frontMoveAnim: `${look}-clasp`, backIdleAnim: `${look}-hanging`, frontIdleAnim: `${look}-clasp` },
]);
