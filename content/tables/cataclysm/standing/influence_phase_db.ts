/*
 * Lists five grades of standing and the influence from which each begins.
 */
import { rows } from '@/cfg';

/**
 * The first begins at 0, so a player without influence has a grade too. The starts rise with the
 * ids.
 */
export default rows('influence_phase_db', 'slot1', [
  { id: 1, from: 0, name: '路过的', icon: 'icon/footprints', bg: 'toast' },
  { id: 2, from: 120, name: '熟面孔', icon: 'icon/waving-hand', bg: 'plate' },
  { id: 3, from: 350, name: '老街坊', icon: 'icon/handshake', bg: 'plate' },
  { id: 4, from: 700, name: '大红人', icon: 'icon/star', bg: 'plateRed' },
  { id: 5, from: 1300, name: '永兴之光', icon: 'icon/glowing-star', bg: 'plateRed' },
]);
