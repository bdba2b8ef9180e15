/*
 * Makes an animation row for each firework whose `animName` begins with `sky_`: `sky_x` gets the
 * prefab `light/x`.
 */
import { fireworkRows } from '#content/goods/fireworks';
import { rows } from '@/cfg';

const SKY = 'sky_';

export default rows(
  'anim_node_db',
  'common',
  fireworkRows
    .filter(({ animName }) => animName.startsWith(SKY))
    .map(({ animName }) => ({ id: animName, prefabFileName: `light/${animName.slice(SKY.length)}` })),
);
