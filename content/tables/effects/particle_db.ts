/*
 * Makes a row per particle; only a duration above zero sets bPlayOnce.
 */
import { particles } from '#content/particles/particles';
import { rows } from '@/cfg';

export default rows(
  'particle_db',
  'common',
  Object.entries(particles).map(([id, { duration }]) => ({ id, name: id, filename: `particle/${id}`, bPlayOnce: duration > 0 })),
);
